/*
 * Runs the final count as one routine: Count shows the sixth star, gathers the players, counts
 * popularity and the categories, presents the winner and then calls back. AnimatePointsCounting
 * clears the previous run, builds one logo per entry and starts it. Logos and entries are matched
 * by faction, so a faction may occur only once in the list. The routines raise the logos' points,
 * while OnFrame moves the shown scores once isShowingScores is set.
 */
namespace Velmor.UI;

/// <summary>
/// Counts the final points up, category by category, over the row of characters: first whoever got the sixth star is seen
/// with it, then popularity says what everything is worth, and at the end the winner stays alone.
/// </summary>
public sealed partial class PointsCountingPresenter : Component
{

    readonly List<EndPointsCountingElement> enabledLogos = [];
    /// <summary>
    /// The caller's list itself, with the winner first: Gainer and the winner's showcase take
    /// stats[0].
    /// </summary>
    List<PlayerEndGameStats> stats = [];
    Action? endCallback;
    /// <summary>The shown scores run towards their targets.</summary>
    bool isShowingScores;

    static GameManager Match => GameController.GameManager;

    public void AnimatePointsCounting(List<PlayerEndGameStats> stats, Action callback)
    {
        if (stats.Count == 0)
        {
            Log.Error("Stats are empty!!");
            return;
        }
        // Has to come before the logos are made, or LogoOf could find one of the last match; it
        // also switches the object off, so SetActive(true) must follow it.
        Cleanup();
        (this.stats, endCallback) = (stats, callback);
        Object.SetActive(true);
        foreach (PlayerEndGameStats entry in stats) enabledLogos.Add(EndPointsCountingElement.Make(row, FactionOf(entry), EndGameStatsPresenter.NameOf(entry)));
        row.Transform.LocalScale = new(ScaleFor(stats.Count));
        row.Rect.AnchoredPosition = new(0, RowAtRest);
        steps.Object.SetActive(false);
        StartRoutine(Count());
    }

    /// <summary>Ends the counting wherever it is.</summary>
    public void Cleanup()
    {
        isShowingScores = false;
        Tweens.Kill(this);
        foreach (EndPointsCountingElement logo in enabledLogos) logo.Object.Destroy();
        enabledLogos.Clear();
        // The label sits inside the title, so its parent is what has to be hidden.
        winnerShowcase.Object.Parent!.SetActive(false);
        Object.SetActive(false);
    }

    static void Play(SoundEnum sound) => WorldSFXManager.PlaySound(sound, AudioSourceType.WorldSfx);

    IEnumerator Count()
    {
        EndPointsCountingElement gainer = LogoOf(Gainer);
        yield return StartRoutine(ShowGainer(gainer));
        yield return StartRoutine(GatherPlayers(gainer));
        yield return StartRoutine(CountPopularity());
        // From here on OnFrame moves the scores; the stars below are the first category to add to
        // them.
        isShowingScores = true;
        steps.Object.SetActive(true);
        yield return StartRoutine(AnimateStarsScore(gainer));
        // The number is the step lit in the steps display; 0 belongs to the stars.
        yield return StartRoutine(CountCategory(1, entry => entry.territoryPoints, PopularityTrack.TerritoryMultiplier, logo => logo.hexCounter, TickSeconds));
        yield return StartRoutine(
            CountCategory(2, entry => entry.resourcePoints, PopularityTrack.ResourceMultiplier, logo => logo.resourcesCounter, TickSeconds));
        // Structures and coins have no multiplier, so the popularity gates have done their work.
        foreach (EndPointsCountingElement logo in enabledLogos) CloseGate(logo);
        yield return StartRoutine(CountCategory(3, entry => entry.structurePoints, null, logo => logo.structureCounter, TickSeconds));
        yield return StartRoutine(CountCategory(4, entry => entry.coinPoints, null, logo => logo.coinCounter, CoinSeconds));
        steps.Object.SetActive(false);
        yield return StartRoutine(AnimateWinnerShowcase());
        // Reached only when the whole sequence has run through; Cleanup does not call back.
        endCallback?.Invoke();
    }

    /// <summary>Who placed the sixth star; when time ran out nobody has, and the winner stands in.</summary>
    PlayerEndGameStats Gainer
    {
        get
        {
            // An entry without a player has 0 stars and so cannot be found here.
            if (stats.Find(entry => StarsOf(entry) == GameManager.StarsToEndTheGame) is { } gainer) return gainer;
            Log.Info("Nobody has 6 stars! Probably all human players left the game or time run out. Taking the player with the most points.");
            return stats[0];
        }
    }

    EndPointsCountingElement LogoOf(PlayerEndGameStats entry) => enabledLogos.Find(logo => logo.faction == FactionOf(entry))!;
    PlayerEndGameStats StatsOf(EndPointsCountingElement logo) => stats.Find(entry => FactionOf(entry) == logo.faction)!;

    /// <summary>
    /// The live player comes first; the number stored in the entry serves when there is none.
    /// </summary>
    internal static Faction FactionOf(PlayerEndGameStats entry) => entry.player?.matFaction.faction ?? (Faction)entry.faction;
    static int PopularityOf(PlayerEndGameStats entry) => entry.player?.Popularity ?? entry.popularity;
    static int StarsOf(PlayerEndGameStats entry) => entry.player?.GetNumberOfStars() ?? 0;

    protected override void OnFrame()
    {
        if (!isShowingScores) return;
        // Speed times frame time keeps the pace the same at any frame rate: at 0.02 s a frame the
        // step is 0.8 points.
        foreach (EndPointsCountingElement logo in enabledLogos) logo.RunScore(ScoreIncrementSpeed * Clock.DeltaTime);
    }
}
