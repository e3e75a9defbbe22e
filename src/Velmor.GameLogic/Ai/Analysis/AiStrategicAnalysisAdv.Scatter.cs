namespace Velmor.GameLogic;

/// <summary>Late in the game some hard bots drop their plans and spread their units out, for the hexes count in the end.</summary>
public partial class AiStrategicAnalysisAdv
{
    public void ScatterCheck(AiPlayer aiPlayer, int pri)
    {
        if (ShouldScatter(aiPlayer))
            Scatter(aiPlayer, pri);
    }

    public void Scatter(AiPlayer aiPlayer, int pri)
    {
        const int ofFactory = 10;
        const int ofCrowdedHex = 6;
        var factory = gameManager.gameBoard.factory;
        var claimed = new HashSet<GameHex>();
        ClearMoves();
        foreach (var unit in moveRangeAll.Keys)
        {
            if (unit.position == factory)
                Send(unit, 0, factory, 0);
        }
        if (!IsOccupied(factory) && moveRangeAll.LastOrDefault(unit => unit.Value.ContainsKey(factory)) is { Key: { } settler, Value: { } way })
        {
            Send(settler, pri + ofFactory, factory, way[factory]);
            claimed.Add(factory);
        }
        foreach (var (unit, range) in moveRangeAll)
        {
            if (movePriority.ContainsKey(unit) || unit.position!.GetOwnerUnitCount() < 2)
                continue;
            if (range.Keys.FirstOrDefault(hex => hex.Owner == null && !claimed.Contains(hex)) is not { } target)
                continue;
            Send(unit, pri + ofCrowdedHex, target, range[target]);
            claimed.Add(target);
        }
    }

    bool ShouldScatter(AiPlayer aiPlayer)
    {
        const int nearlyAllStructures = 3;
        const int starsOfLeader = 5;
        var player = aiPlayer.player;
        return Seat(aiPlayer) switch
        {
            (Faction.Vuveve, PlayerMatType.Industrial) => player.matPlayer.buildings.Count == nearlyAllStructures && AffordsStructure()
                && !moveTarget.Values.Any(targets => targets.Exists(hex => hex.Owner != player && IsOccupied(hex))),
            (Faction.Rovuzu, PlayerMatType.Industrial) => AffordsStructure() && player.OwnedFields(false).Count(IsBuildingSite) <= 1,
            (Faction.Raruda, PlayerMatType.Militant) => gameManager.GetAIPlayers().Any(bot => bot.GetNumberOfStars() >= starsOfLeader),
            _ => false,
        };

        bool AffordsStructure() => player.Resources(false)[ResourceType.wood] >= resourceCostSingleAction[ResourceType.wood];

        bool IsBuildingSite(GameHex hex) => hex.Building == null && hex.hexType is not (HexType.capital or HexType.lake)
            && player.matPlayer.workers.Exists(worker => worker.StandsOn(hex));
    }
}
