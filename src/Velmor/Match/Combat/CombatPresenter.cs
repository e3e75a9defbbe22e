namespace Velmor.UI;

/// <summary>Battles on the desktop.</summary>
public sealed class CombatPresenter : CombatScreen;
