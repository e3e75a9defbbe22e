namespace Velmor.GameLogic;

/// <summary>The first turns of a hard bot.</summary>
public class AiKickStartAdv(GameManager gameManager) : ScriptedOpenings(gameManager)
{
    internal override OpeningTurn[]? FindOpening(AiPlayer aiPlayer) => (aiPlayer.player.matFaction.faction, aiPlayer.player.matPlayer.matType) switch
    {
        (Faction.Dezevez, PlayerMatType.Industrial) => OpeningTables.DezevezIndustrial,
        (Faction.Dezevez, PlayerMatType.Engineering) => OpeningTables.DezevezEngineHard,
        (Faction.Dezevez, PlayerMatType.Patriotic) => OpeningTables.DezevezPatriotHard,
        (Faction.Dezevez, PlayerMatType.Mechanical) => OpeningTables.DezevezMech,
        (Faction.Dezevez, PlayerMatType.Agricultural) => OpeningTables.DezevezAgroHard,
        (Faction.Raruda, PlayerMatType.Industrial) => OpeningTables.RarudaIndustrial,
        (Faction.Raruda, PlayerMatType.Patriotic) => OpeningTables.RarudaPatriot,
        (Faction.Raruda, PlayerMatType.Mechanical) => OpeningTables.RarudaMech,
        (Faction.Raruda, PlayerMatType.Militant) => OpeningTables.RarudaMilitantHard,
        (Faction.Raruda, PlayerMatType.Innovative) => OpeningTables.RarudaInnovative,
        (Faction.Rovuzu, PlayerMatType.Industrial) => OpeningTables.RovuzuIndustrial,
        (Faction.Rovuzu, PlayerMatType.Engineering) => OpeningTables.RovuzuEngine,
        (Faction.Rovuzu, PlayerMatType.Patriotic) => OpeningTables.RovuzuPatriot,
        (Faction.Rovuzu, PlayerMatType.Mechanical) => OpeningTables.RovuzuMech,
        (Faction.Rovuzu, PlayerMatType.Agricultural) => OpeningTables.RovuzuAgro,
        (Faction.Rovuzu, PlayerMatType.Innovative) => OpeningTables.RovuzuInnovative,
        (Faction.Dudaror, PlayerMatType.Industrial) => OpeningTables.DudarorIndustrial,
        (Faction.Dudaror, PlayerMatType.Patriotic) => OpeningTables.DudarorPatriot,
        (Faction.Dudaror, PlayerMatType.Mechanical) => OpeningTables.DudarorMech,
        (Faction.Dudaror, PlayerMatType.Agricultural) => OpeningTables.DudarorAgro,
        (Faction.Dovida, PlayerMatType.Industrial) => OpeningTables.DovidaIndustrial,
        (Faction.Dovida, PlayerMatType.Engineering) => OpeningTables.DovidaEngineering,
        (Faction.Dovida, PlayerMatType.Mechanical) => OpeningTables.DovidaMech,
        (Faction.Dovida, PlayerMatType.Agricultural) => OpeningTables.DovidaAgro,
        (Faction.Dovida, PlayerMatType.Militant) => OpeningTables.DovidaMilitantHard,
        (Faction.Dovida, PlayerMatType.Innovative) => OpeningTables.DovidaInnovative,
        (Faction.Varuza, PlayerMatType.Industrial) => OpeningTables.VaruzaIndustrial,
        (Faction.Varuza, PlayerMatType.Engineering) => OpeningTables.VaruzaEngine,
        (Faction.Varuza, PlayerMatType.Agricultural) => OpeningTables.VaruzaAgro,
        (Faction.Vuveve, PlayerMatType.Industrial) => OpeningTables.VuveveIndustrialHard,
        (Faction.Vuveve, PlayerMatType.Engineering) => OpeningTables.VuveveEngine,
        (Faction.Vuveve, PlayerMatType.Patriotic) => OpeningTables.VuvevePatriotHard,
        (Faction.Vuveve, PlayerMatType.Mechanical) when aiPlayer.strategicAnalysis.objectiveBalancedWorkforce => OpeningTables.VuveveMechForRecruits,
        (Faction.Vuveve, PlayerMatType.Mechanical) => OpeningTables.VuveveMech,
        (Faction.Vuveve, PlayerMatType.Agricultural) => OpeningTables.VuveveAgro,
        _ => null,
    };
}
