namespace Velmor.GameLogic;

/// <summary>The first turns of a bot, prescribed by its faction and player mat.</summary>
public abstract class ScriptedOpenings(GameManager gameManager)
{
    protected readonly GameManager gameManager = gameManager;

    /// <summary>Adds this round's prescribed action, above everything else, when there is one.</summary>
    public void KickStart(SortedList<int, AiRecipe> actionOptions, AiPlayer aiPlayer)
    {
        var round = gameManager.TurnCount;
        if (FindOpening(aiPlayer) is not { } opening || round < 0 || round >= opening.Length)
            return;
        var turn = opening[round];
        var board = gameManager.gameBoard;
        if (turn.DeployCell is { } cell)
            aiPlayer.strategicAnalysis.preferredDeployPosition = board.hexMap[cell.X, cell.Y];
        if (turn.IsPossible(board, aiPlayer.player))
            actionOptions.Add(int.MaxValue, turn.ToRecipe(gameManager, aiPlayer));
    }

    /// <summary>What a unit that leaves the hex can carry along; null when nothing lies there.</summary>
    public OrderedDictionary<ResourceType, int>? HexResources(GameHex hex) => OpeningMove.LoadOf(hex);

    internal abstract OpeningTurn[]? FindOpening(AiPlayer aiPlayer);
}
