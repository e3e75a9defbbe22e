namespace Velmor.UI;

/// <summary>The names under which everybody reaches the end of the match and the ways out of it.</summary>
public sealed partial class GameController
{
    public MatchEnding ending = null!;

    /// <summary>A local match ended while another player's steps were shown.</summary>
    public void GameEnded() => ending.EndAfterReplay();
    public void ExitGame() => MatchExit.Exit();
    public void ForfeitGame() => MatchExit.Forfeit();
}
