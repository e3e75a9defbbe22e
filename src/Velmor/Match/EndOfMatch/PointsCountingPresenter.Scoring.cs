/*
 * Turns stars, territory, resources, structures and coins into points and then presents the
 * winner, as routines that the Count sequence starts one after another. In each counting routine,
 * one child routine per logo runs at the same time, and only a single leading one is waited for
 * and heard. Points reach a logo through AddPointsToScore, while OnFrame moves the shown score.
 * The routines read stats and enabledLogos, so both must be filled beforehand, with the winner
 * first in stats.
 */
namespace Velmor.UI;

/// <summary>Everything is turned into points, one piece at a time.</summary>
public sealed partial class PointsCountingPresenter
{
    /// <summary>
    /// ScoreIncrementSpeed is in points per second, because OnFrame multiplies it by the frame's
    /// time; the times here are in seconds.
    /// </summary>
    const float ScoreIncrementSpeed = 40, PopularityValueDisappearTime = 0.3f, PopularityGateChangeMultiplierTime = 0.3f, PopularityGateDisappearTime = 0.3f;
    const float StarDisappearTime = 0.3f, StarPauseBetweenTime = 0.2f, CountedStarSize = 1.1f;
    const float RestScoringAppearTime = 0.3f, RestScoringDisappearTime = 0.2f, RestScoringPauseBetweenTime = 0.3f,
        RestScoringFirstHold = 0.5f, RestScoringLastHold = 1;
    /// <summary>Between two pieces of a category.</summary>
    const float TickSeconds = 0.25f, CoinSeconds = 0.05f;
    /// <summary>Between two sounds.</summary>
    const float ShortestBeat = 0.1f;
    const float OthersDisappearTime = 0.3f, WinnerDelay = 0.2f, WinnerMoveTime = 0.3f, WinnerEnlargeTime = 1.4f, WinnerSize = 1.35f, WinnerShowTime = 2;
    /// <summary>The delay counts from the moment when the others begin to leave.</summary>
    const float WinnerTitleDelay = 1, WinnerTitleShowTime = 0.5f;

    /// <summary>Goes on when the one who ended the match is done; whoever has more stars finishes beside it.</summary>
    IEnumerator AnimateStarsScore(EndPointsCountingElement gainer)
    {
        steps.Show(0);
        foreach (EndPointsCountingElement logo in enabledLogos)
        {
            logo.ChangeMultiplier(PopularityTrack.StarsMultiplier(PopularityOf(StatsOf(logo))), PopularityGateChangeMultiplierTime);
            logo.popularityText.TweenAlpha(0, PopularityValueDisappearTime);
        }
        // Waits 0.36 s for a change of 0.3 s, so that the new multiplier can be read before the
        // first star is counted with it.
        yield return Wait.Seconds(1.2f * PopularityGateChangeMultiplierTime);
        Routine? leading = null;
        foreach (EndPointsCountingElement logo in enabledLogos)
        {
            // Started without yielding, so that the logos count side by side; yielding here would
            // count them one after another.
            Routine counted = StartRoutine(ScoreStars(logo, isHeard: logo == gainer));
            if (logo == gainer) leading = counted;
        }
        yield return leading;
    }

    /// <param name="isHeard">all are counted at once, so that one of them gives the beat</param>
    IEnumerator ScoreStars(EndPointsCountingElement logo, bool isHeard)
    {
        int worth = PopularityTrack.StarsMultiplier(PopularityOf(StatsOf(logo)));
        // Runs from the last star to the first. One star takes 0.06 s to grow, 0.24 s to vanish
        // and 0.2 s of pause, so six stars take about 3 s.
        for (int i = logo.Stars.Count - 1; i >= 0; i--)
        {
            Transform star = logo.Stars[i].Transform;
            yield return star.TweenScale(CountedStarSize, 0.2f * StarDisappearTime);
            logo.AddPointsToScore(worth, bounce: true);
            // The remainder picks one of three neighbouring sounds: six stars, with i from 5 down
            // to 0, play offsets 2, 1, 0, 2, 1, 0. The three must therefore stay next to each
            // other in SoundEnum.
            if (isHeard) Play(SoundEnum.YouGainInfoV1 + i % 3);
            // Not waited for: the fade runs beside the shrinking below and lasts as long.
            star.Object.Get<Image>()!.TweenAlpha(0, 0.8f * StarDisappearTime);
            yield return star.TweenScale(0, 0.8f * StarDisappearTime);
            yield return Wait.Seconds(StarPauseBetweenTime);
        }
    }

    /// <param name="multiplier">by popularity; none for what is worth its number</param>
    IEnumerator CountCategory(int step, Func<PlayerEndGameStats, int> points, Func<int, int>? multiplier,
        Func<EndPointsCountingElement, SceneObject> counter, float tick)
    {
        steps.Show(step);
        // Max throws on an empty list; AnimatePointsCounting has turned that case away.
        int most = stats.Max(points);
        Routine? leading = null;
        foreach (EndPointsCountingElement logo in enabledLogos)
        {
            PlayerEndGameStats entry = StatsOf(logo);
            // At least 1, because the points are divided by it below; a category without a
            // multiplier also gets 1.
            int worth = Math.Max(1, multiplier?.Invoke(PopularityOf(entry)) ?? 1);
            if (multiplier != null) logo.ChangeMultiplier(worth, PopularityGateChangeMultiplierTime);
            // On a tie the first logo in the row leads, so that one logo alone gives the beat and
            // is waited for.
            bool leads = leading == null && points(entry) == most;
            // The points already contain the multiplier, so dividing gives the pieces to show: 12
            // points at 3 each are 4 pieces, and each adds 3 again. The division is whole, so the
            // points have to be a multiple of worth for the sum to come out.
            Routine counted = StartRoutine(CountPieces(logo, counter(logo), points(entry) / worth, worth, tick, bounce: multiplier != null, isHeard: leads));
            if (leads) leading = counted;
        }
        yield return leading;
        foreach (EndPointsCountingElement logo in enabledLogos) counter(logo).Transform.TweenScaleY(0, RestScoringDisappearTime);
        // Lets the counters fold for 0.2 s and leaves 0.3 s of rest before the next category
        // starts.
        yield return Wait.Seconds(RestScoringDisappearTime + RestScoringPauseBetweenTime);
    }

    static IEnumerator CountPieces(EndPointsCountingElement logo, SceneObject counter, int count, int worth, float tick, bool bounce, bool isHeard)
    {
        Label number = counter.GetInChildren<Label>()!;
        number.Text = $"{count}";
        counter.SetActive(true);
        // Flat at first, so that the tween below unfolds it from nothing.
        counter.Transform.LocalScale = new(1, 0, 1);
        yield return counter.Transform.TweenScaleY(1, RestScoringAppearTime);
        yield return Wait.Seconds(RestScoringFirstHold);
        // Coins run too fast for a sound each.
        int beat = (int)MathF.Ceiling(ShortestBeat / tick), heard = 0;
        // The count is lowered before the body runs, so the label shows what is left: 4 pieces
        // show 3, 2, 1, 0. With no pieces the loop is skipped and the 0 just stays for the holds.
        while (count-- > 0)
        {
            // With coins 0.1 / 0.05 gives a beat of 2, a sound for every second coin; with 0.25 s
            // ticks 0.4 is rounded up to 1, a sound for every piece.
            if (isHeard && heard++ % beat == 0) Play(SoundEnum.CardIn);
            number.Text = $"{count}";
            logo.AddPointsToScore(worth, bounce);
            yield return Wait.Seconds(tick);
        }
        // The loop has already waited one tick after the last piece, so that tick is taken off to
        // hold the zero for 1 s in total.
        yield return Wait.Seconds(RestScoringLastHold - tick);
    }

    /// <summary>
    /// Only starts the tweens and returns, so the next category unfolds while the gate is still
    /// closing.
    /// </summary>
    static void CloseGate(EndPointsCountingElement logo)
    {
        logo.popularityGate.Transform.TweenScaleY(0, PopularityGateDisappearTime);
        logo.popularityGate.Get<UiGroup>()!.TweenAlpha(0, PopularityGateDisappearTime);
    }

    /// <summary>The winner comes to the middle under the victory title, and the others leave.</summary>
    IEnumerator AnimateWinnerShowcase()
    {
        EndPointsCountingElement winner = LogoOf(stats[0]);
        foreach (EndPointsCountingElement logo in enabledLogos)
        {
            if (logo == winner) continue;
            logo.Transform.TweenScaleX(0, OthersDisappearTime);
            logo.Object.Get<UiGroup>()!.TweenAlpha(0, OthersDisappearTime);
        }
        yield return Wait.Seconds(WinnerDelay);
        // Later siblings are drawn on top, so the winner passes over its neighbours on the way to
        // the middle.
        winner.Transform.SetAsLastSibling();
        winner.Rect.TweenAnchoredX(0, WinnerMoveTime).Ease(EaseKind.CubicInOut);
        // Kept so that it can be waited for at the end: it runs for 1.4 s, longer than the wait
        // before the title.
        Tween growing = winner.Transform.TweenScale(WinnerSize, WinnerEnlargeTime).Ease(EaseKind.BackOut);
        yield return Wait.Seconds(WinnerTitleDelay - WinnerDelay);

        // The title takes the place of the score.
        SceneObject title = winnerShowcase.Object.Parent!, score = winner.scoreText.Object.Parent!;
        score.Transform.TweenScale(0, WinnerTitleShowTime / 2);
        // Read only now, 0.8 s after the move of 0.3 s began, so the score already stands in the
        // middle.
        title.Transform.Position = score.Transform.Position;
        // Wear colours the image on the label's parent, which is the title object shown below.
        FactionLooks.Wear(winnerShowcase, winner.faction);
        winnerShowcase.Text = Texts.Get($"GameScene/Victory{winner.faction}");
        title.SetActive(true);
        title.Transform.LocalScale = new(0, 1, 1);
        title.Transform.TweenScaleX(1, WinnerTitleShowTime);
        yield return growing;
        yield return Wait.Seconds(WinnerShowTime);
    }
}
