namespace PentrixNet.UserInterface;

/// <summary>Opens the kit's window for accounts, friends and other games.</summary>
public sealed partial class CommunityHubLauncher : Component;
