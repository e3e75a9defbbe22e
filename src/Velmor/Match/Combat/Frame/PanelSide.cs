namespace Velmor.UI;

/// <summary>Left is the side of whoever is asked.</summary>
public enum PanelSide { Left, Right }

/// <summary>What the button under the totals is for.</summary>
public enum CombatPanelAction { fight, wait_for_opponent, result, wait, ok }
