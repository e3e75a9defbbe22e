namespace Velmor.GameLogic;

/// <summary>One turn of an opening: the top action to take, and how.</summary>
sealed record OpeningTurn(GainType Gain)
{
    /// <summary>The two resources to buy.</summary>
    public ResourceType[]? Goods { get; init; }
    public OpeningStep[] Steps { get; init; } = [];
    /// <summary>Where a mech deployed in this turn goes.</summary>
    public (int X, int Y)? DeployCell { get; private init; }

    (int X, int Y)[] Undisputed { get; init; } = [];
    (int X, int Y, int Count)? Mechs { get; init; }

    public OpeningTurn DeployOn(int x, int y) => this with { DeployCell = (x, y) };

    /// <summary>The turn is left to the bot when another player controls one of the cells.</summary>
    public OpeningTurn IfUndisputed(params (int X, int Y)[] cells) => this with { Undisputed = cells };

    /// <summary>The turn is left to the bot when there are fewer mechs on the cell.</summary>
    public OpeningTurn IfMechs(int x, int y, int count) => this with { Mechs = (x, y, count) };

    public bool IsPossible(GameBoard board, Player player)
        => board.validateOwnership(Undisputed.Select(cell => board.hexMap[cell.X, cell.Y]), player)
            && (Mechs is not { } needed || player.matFaction.mechs.Count(mech => mech.StandsOn(needed.X, needed.Y)) >= needed.Count);

    public AiRecipe ToRecipe(GameManager gameManager, AiPlayer aiPlayer) => new(aiPlayer.AiTopActions[Gain], "Kickstart")
    {
        tradeResource = Goods == null ? null : [.. Goods],
        moveAction = Gain == GainType.Move ? (_, bot) => new OpeningMove(gameManager, bot).Play(Steps) : null,
    };
}
