namespace Velmor.BoardPresenter;

/// <summary>A track on the table, on which the factions' signs stand at what their players have reached.</summary>
public sealed class ScoreTrack : Component
{
    readonly Dictionary<Faction, int> shown = [];

    /// <summary>The places for signs, one per step.</summary>
    public SceneObject[] steps = [];
    /// <summary>The steps on which a player stands: one on a track of numbers, several among the stars.</summary>
    public Func<Player, IEnumerable<int>> reached = null!;

    protected override void OnEnabled() => shown.Clear();

    protected override void OnFrame()
    {
        GameManager match = GameController.GameManager;
        bool changed = false;
        foreach (Player player in match.players)
        {
            int state = reached(player).Aggregate(0, (all, step) => all | 1 << step);
            Faction faction = player.matFaction.faction;
            if (shown.TryGetValue(faction, out int before) && before == state) continue;
            shown[faction] = state;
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
