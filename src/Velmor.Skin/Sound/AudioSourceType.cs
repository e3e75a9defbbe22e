/// <summary>Which source of the game's sound player a sound is played on. Each plays one sound at a time.</summary>
public enum AudioSourceType
{
    /// <summary>Clicks on the interface inside the game scene.</summary>
    Buttons,
    /// <summary>Sounds that go on until they are faded out.</summary>
    Loops,
    EnemyMove,
    StartTurnTheme,
    /// <summary>Pieces, resources, structures, encounters and battles on the board.</summary>
    WorldSfx,
    WinTheme,
}
