namespace Velmor;

/// <summary>The units of all factions. Structures belong to their hexes.</summary>
static class PiecesScene
{
    const int Mechs = 4, Workers = 8;

    public static void Build(Scene scene)
    {
        var hub = scene.First<GameController>()!;
        // A piece rises to half its height, and leans by some 15° on the way to the next hex.
        (hub.jumpHeight, hub.maxRotation) = (1.3f, 4.5f);
        var all = new SceneObject("Units", ui: false);
        hub.playerUnits = [.. Enum.GetValues<Faction>().Select(faction => MakeSet(all, faction))];
    }

    static PlayerUnits MakeSet(SceneObject parent, Faction faction)
    {
        var set = new SceneObject($"{faction}", parent).Add<PlayerUnits>();
        set.faction = faction;
        set.characterObject = UnitPresenter.Make(set.Object, faction, UnitType.Character, "Character");
        set.mechObjects = [.. Enumerable.Range(1, Mechs).Select(i => UnitPresenter.Make(set.Object, faction, UnitType.Mech, $"Mech{i}"))];
        set.workerObjects = [.. Enumerable.Range(1, Workers).Select(i => UnitPresenter.Make(set.Object, faction, UnitType.Worker, $"Worker{i}"))];
        return set;
    }
}
