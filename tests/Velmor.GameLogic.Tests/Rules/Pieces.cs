/*
 * Sets up positions for the rule tests with one call per piece. The methods that add mechs and
 * workers enter the new unit in its player's lists and hand it to At, which moves it and then
 * recomputes the ownership of the hexes, so a test can ask about control right after the call.
 * Buildings are placed without At and refresh just their own hex.
 */
namespace Velmor.GameLogic.Tests.Rules;

/// <summary>Puts pieces on the board, with the control that follows from it.</summary>
static class Pieces
{
    public static GameHex Hex(this GameManager match, int x, int y) => match.gameBoard.hexMap[x, y];

    public static Player Player(this GameManager match, Faction faction) => match.GetPlayerByFaction(faction)!;

    public static T At<T>(this T unit, GameHex hex) where T : Unit
    {
        unit.MoveTo(hex);
        hex.gameBoard.UpdateHexOwnerships();
        return unit;
    }

    public static Mech AddMech(this Player player, GameHex hex)
    {
        var mech = new Mech(player.gameManager, player, 1);
        player.matFaction.mechs.Add(mech);
        return mech.At(hex);
    }

    public static Worker AddWorker(this Player player, GameHex hex)
    {
        var worker = new Worker(player.gameManager, player, 1, -1);
        player.matPlayer.workers.Add(worker);
        return worker.At(hex);
    }

    public static Building AddBuilding(this Player player, BuildingType type, GameHex hex)
    {
        var building = new Building(type, player.gameManager) { player = player, position = hex };
        // The initializer tells the building its hex; the hex must know the building too before
        // its ownership is worked out.
        hex.Building = building;
        player.matPlayer.buildings.Add(building);
        hex.UpdateOwnership();
        return building;
    }

    public static void UnlockSkills(this Player player, params int[] skills)
    {
        // Skills are zero-based indexes; those not named keep their state.
        foreach (var skill in skills)
            player.matFaction.SkillUnlocked[skill] = true;
    }
}
