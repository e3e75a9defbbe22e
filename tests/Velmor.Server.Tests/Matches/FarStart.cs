using Velmor.GameLogic;

namespace Velmor.Server.Tests.Matches;

/// <summary>Rivers keep most characters at home for long, and few people reach an objective by chance. Here they begin beyond that.</summary>
static class FarStart
{
    const int TerritoryWithManyGoods = 9, FactoryCardWithoutUpgrades = 22;

    /// <summary>The devices have to take the match up as it is then.</summary>
    public static void GoFar(this GameManager match, Random chance)
    {
        var land = match.gameBoard.hexMap.Cast<GameHex>().Where(hex => hex is { Owner: null, hasEncounter: false, hexType: <= HexType.village }).ToList();
        foreach (var player in match.players)
        {
            var places = land.FindAll(hex => hex.GetNeighboursAll().Exists(near => near.hasEncounter || near.hexType == HexType.factory));
            player.character.position = places[chance.Next(places.Count)];
            land.Remove(player.character.position);
            for (var type = ResourceType.oil; type <= ResourceType.wood; type++)
                player.matPlayer.workers[0].position!.resources[type] += 3;
            player.objectiveCards.Clear();
            player.AddObjectiveCard(new(match, TerritoryWithManyGoods));
            player.AddObjectiveCard(new(match, FactoryCardWithoutUpgrades));
        }
        match.gameBoard.UpdateHexOwnerships();
    }
}
