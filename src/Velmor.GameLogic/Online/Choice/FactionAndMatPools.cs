namespace Velmor.GameLogic;

/// <summary>
/// The factions and player mats of a room that nobody has taken yet. Every device and the server apply the same picks in
/// the same order, so the order of the entries is the same everywhere.
/// </summary>
public sealed class FactionAndMatPools(bool expansion)
{
    /// <summary>Stands for a random one; always the last entry of both pools.</summary>
    public const int Random = MatAndFactionSelection.RandomMarker;

    public List<int> Factions { get; } = [.. MatAndFactionSelection.SetAvailableFactions(expansion), Random];
    public List<int> Mats { get; } = [.. MatAndFactionSelection.SetAvailablePlayerMats(expansion), Random];

    /// <summary>The pair is too strong together. A half that is still random never is.</summary>
    public static bool IsBanned(int faction, int mat)
        => MatAndFactionSelection.FactionIsOverpoweredWithPlayerMat((Faction)faction, (PlayerMatType)mat);

    /// <summary>Whether this pair, of which each half may be <see cref="Random"/>, can be offered to whoever chooses.</summary>
    public bool IsAllowed(int faction, int mat, bool personFollows)
        => !IsBanned(faction, mat) && !(personFollows && StrandsNext(faction, mat));

    /// <summary>
    /// Whether a finished pick is valid. A seat that only a banned pair is left for may take it, otherwise the room could
    /// never start.
    /// </summary>
    public bool MayTake(int faction, int mat, bool personFollows)
        => faction != Random && mat != Random && Factions.Contains(faction) && Mats.Contains(mat)
            && (IsAllowed(faction, mat, personFollows) || !Mats.Exists(other => other != Random && IsAllowed(faction, other, personFollows)));

    /// <summary>Replaces what is still random by free entries; the faction is drawn first.</summary>
    public (int Faction, int Mat) Draw(int faction, int mat, bool personFollows, Random random)
    {
        if (faction == Random)
            faction = DrawFaction(mat, personFollows, random);
        if (mat == Random)
            mat = DrawMat(faction, personFollows, random);
        return (faction, mat);
    }

    public int DrawFaction(int mat, bool personFollows, Random random)
        => DrawFrom(Factions, faction => IsAllowed(faction, mat, personFollows), random);

    public int DrawMat(int faction, bool personFollows, Random random)
        => DrawFrom(Mats, mat => IsAllowed(faction, mat, personFollows), random);

    public void Take(int faction, int mat)
    {
        Factions.Remove(faction);
        Mats.Remove(mat);
    }

    /// <summary>What somebody had taken who left the room.</summary>
    public void GiveBack(int faction, int mat)
    {
        Factions.Insert(Factions.Count - 1, faction);
        Mats.Insert(Mats.Count - 1, mat);
    }

    /// <summary>The pick would leave a single faction and a single mat that nobody may take together.</summary>
    public bool StrandsNext(int faction, int mat)
    {
        var factions = Factions.FindAll(other => other != faction && other != Random);
        var mats = Mats.FindAll(other => other != mat && other != Random);
        return factions.Count > 0 && mats.Count > 0 && (factions.Count == 1 || mats.Count == 1) && IsBanned(factions[0], mats[0]);
    }

    static int DrawFrom(List<int> pool, Predicate<int> isAllowed, Random random)
    {
        var real = pool.FindAll(value => value != Random);
        var allowed = real.FindAll(isAllowed);
        var candidates = allowed.Count > 0 ? allowed : real;
        return candidates[random.Next(candidates.Count)];
    }
}
