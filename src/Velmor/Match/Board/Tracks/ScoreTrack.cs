namespace Velmor.BoardPresenter;

/// <summary>A track on the table, on which the factions' signs stand at what their players have reached.</summary>
public sealed class ScoreTrack : Component
{
    readonly Dictionary<Faction, int[]> shown = [];

    /// <summary>The places for signs, one per step.</summary>
    public SceneObject[] steps = [];
    /// <summary>The step of each sign of a player: one on a track of numbers, one for each star.</summary>
    public Func<Player, IEnumerable<int>> reached = null!;

    protected override void OnEnabled() => shown.Clear();

    protected override void OnFrame()
    {
        GameManager match = GameController.GameManager;
        bool changed = false;
        foreach (Player player in match.players)
        {
            Faction faction = player.matFaction.faction;
            if (shown.TryGetValue(faction, out int[]? before) && before.SequenceEqual(reached(player))) continue;
            shown[faction] = [.. reached(player)];
            changed = true;
        }
        if (changed) PlaceSigns(match);
    }

    void PlaceSigns(GameManager match)
    {
        foreach (SceneObject step in steps) step.DestroyChildren();
        foreach (Player player in match.players)
            foreach (int step in reached(player))
            {
                if (step < 0 || step >= steps.Length) continue;
                Image sign = Skin.Picture(steps[step], $"{player.matFaction.faction}").Sized(ScoreTracks.SignSize, ScoreTracks.SignSize);
                sign.Sprite = GameController.factionInfo[player.matFaction.faction].logo;
            }
    }
}
