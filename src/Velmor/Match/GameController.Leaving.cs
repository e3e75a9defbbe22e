namespace Velmor.UI;

/// <summary>The end of the match, and the ways out of it.</summary>
public sealed partial class GameController
{
    public void GameEnded() { }
    public void ExitGame() { }
    public void ForfeitGame() { }
}
