namespace PentrixNet.UserInterface;

/// <summary>Controls that are reached together without a pointer.</summary>
public sealed partial class FocusableLayer : Component;
