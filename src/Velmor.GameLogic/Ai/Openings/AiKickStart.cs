namespace Velmor.GameLogic;

/// <summary>The first turns of a medium bot.</summary>
public class AiKickStart(GameManager gameManager) : ScriptedOpenings(gameManager)
{
    internal override OpeningTurn[]? FindOpening(AiPlayer aiPlayer) => (aiPlayer.player.matFaction.faction, aiPlayer.player.matPlayer.matType) switch
    {
        (Faction.Dezevez, PlayerMatType.Industrial) => OpeningTables.DezevezIndustrial,
        (Faction.Dezevez, PlayerMatType.Engineering) => OpeningTables.DezevezEngineMedium,
        (Faction.Dezevez, PlayerMatType.Patriotic) => OpeningTables.DezevezPatriotMedium,
        (Faction.Dezevez, PlayerMatType.Mechanical) => OpeningTables.DezevezMech,
        (Faction.Dezevez, PlayerMatType.Agricultural) => OpeningTables.DezevezAgroMedium,
        (Faction.Raruda, PlayerMatType.Militant) => OpeningTables.RarudaMilitantMedium,
        (Faction.Rovuzu, PlayerMatType.Industrial) => OpeningTables.RovuzuIndustrial,
        (Faction.Rovuzu, PlayerMatType.Engineering) => OpeningTables.RovuzuEngine,
        (Faction.Rovuzu, PlayerMatType.Patriotic) => OpeningTables.RovuzuPatriot,
        (Faction.Rovuzu, PlayerMatType.Mechanical) => OpeningTables.RovuzuMech,
        (Faction.Rovuzu, PlayerMatType.Agricultural) => OpeningTables.RovuzuAgro,
        (Faction.Dudaror, PlayerMatType.Industrial) => OpeningTables.DudarorIndustrial,
        (Faction.Dudaror, PlayerMatType.Patriotic) => OpeningTables.DudarorPatriot,
        (Faction.Dudaror, PlayerMatType.Mechanical) => OpeningTables.DudarorMech,
        (Faction.Dudaror, PlayerMatType.Agricultural) => OpeningTables.DudarorAgro,
        (Faction.Dovida, PlayerMatType.Militant) => OpeningTables.DovidaMilitantMedium,
        (Faction.Varuza, PlayerMatType.Industrial) => OpeningTables.VaruzaIndustrial,
        (Faction.Varuza, PlayerMatType.Engineering) => OpeningTables.VaruzaEngine,
        (Faction.Varuza, PlayerMatType.Agricultural) => OpeningTables.VaruzaAgro,
        (Faction.Vuveve, PlayerMatType.Industrial) => OpeningTables.VuveveIndustrialMedium,
        (Faction.Vuveve, PlayerMatType.Engineering) => OpeningTables.VuveveEngine,
        (Faction.Vuveve, PlayerMatType.Patriotic) => OpeningTables.VuvevePatriotMedium,
        (Faction.Vuveve, PlayerMatType.Mechanical) => OpeningTables.VuveveMech,
        (Faction.Vuveve, PlayerMatType.Agricultural) => OpeningTables.VuveveAgro,
        _ => null,
    };
}
