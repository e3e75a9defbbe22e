namespace Velmor.UI;

/// <summary>Owns the one game of the program, whatever scene is open.</summary>
public sealed class GameLogicHandler : PersistentSingleton<GameLogicHandler>
{
    readonly Game _game = new();

    public Game Game => _game;
    public GameManager? GameManager => _game.GameManager;
}
