namespace Velmor.UI;

/// <summary>The tabs at the right edge, from the top, as in <see cref="GameController.tabToggles"/>.</summary>
public enum PlayerTab { Recruits, Mechs, StructureBonus, Objectives, Score }
