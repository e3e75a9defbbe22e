/*
 * Plays the opening of the points counting as three coroutines that build on each other.
 * ShowGainer brings in one column alone and gives it its stars, GatherPlayers slides the columns
 * apart from behind it and adds the other stars and the popularity gates, and CountPopularity runs
 * the popularity numbers up. Where tweens run side by side, the routine waits for the constant
 * they share, so a changed duration has to reach both the tween and the wait.
 */
namespace Velmor.UI;

/// <summary>The players come in: first the one who ended the match, then all with their stars and their popularity.</summary>
public sealed partial class PointsCountingPresenter
{
    const float SixthStarLogoFadeInTime = 1, DelayBetweenShowingLogoAndSixthStar = 1, SixthStarFadeInTime = 1;
    const float DelayBetweenSixthStarAndScalingDownLogo = 0.2f, SixthStarLogoScaleDownTime = 1;
    const float LogosSlidingTime = 2, ShowStarsTime = 0.3f, LogosUpMovementTime = 1, PopularityCountingTime = 1.5f, StarScoringDelay = 0.5f;
    const float FirstSize = 5;
    static float GainerSize => PlatformManager.IsMobile ? 1.5f : 1.7f;

    IEnumerator ShowGainer(EndPointsCountingElement gainer)
    {
        foreach (EndPointsCountingElement logo in enabledLogos) logo.Object.SetActive(logo == gainer);
        gainer.Transform.SetAsLastSibling();   // the others come out from behind it
        int stars = StarsOf(StatsOf(gainer));
        // The last star of a full set is held back for PutSixthStar. With fewer stars than end the
        // match, all of them are added here and that step is skipped below.
        for (int i = 0; i < Math.Min(stars, GameManager.StarsToEndTheGame - 1); i++) gainer.AddStar(i, stars);
        UiGroup fading = gainer.Object.Get<UiGroup>()!;
        fading.Alpha = 0;
        fading.TweenAlpha(1, SixthStarLogoFadeInTime).Ease(EaseKind.ExpoOut);
        gainer.Transform.LocalScale = new(FirstSize);
        yield return gainer.Transform.TweenScale(GainerSize, SixthStarLogoFadeInTime).Ease(EaseKind.ExpoOut);
        if (stars >= GameManager.StarsToEndTheGame)
        {
            yield return Wait.Seconds(DelayBetweenShowingLogoAndSixthStar);
            yield return PutSixthStar(gainer);
        }
        yield return Wait.Seconds(DelayBetweenSixthStarAndScalingDownLogo);
        yield return gainer.Transform.TweenScale(1, SixthStarLogoScaleDownTime).Ease(EaseKind.ExpoOut);
    }

    /// <summary>It falls into its place in the fan.</summary>
    static Tween PutSixthStar(EndPointsCountingElement gainer)
    {
        SceneObject star = gainer.AddStar(GameManager.StarsToEndTheGame - 1, GameManager.StarsToEndTheGame);
        // AddStar puts a star behind the character; this one has to be seen falling from nine
        // times its size, so it moves to the front.
        star.Transform.SetAsLastSibling();
        Image picture = star.Get<Image>()!;
        picture.Color = Color.White with { A = 0 };
        picture.TweenAlpha(1, SixthStarFadeInTime / 2);
        star.Transform.LocalScale = new(9);
        Play(SoundEnum.BigHit);
        return star.Transform.TweenScale(1, SixthStarFadeInTime).Ease(EaseKind.ExpoOut);
    }

    IEnumerator GatherPlayers(EndPointsCountingElement gainer)
    {
        List<Faction> order = [.. Match.GetPlayers().Select(player => player.matFaction.faction)];
        enabledLogos.Sort((a, b) => order.IndexOf(a.faction).CompareTo(order.IndexOf(b.faction)));
        const float Step = EndPointsCountingElement.Size + LogosSpacing;
        for (int i = 0; i < enabledLogos.Count; i++)
        {
            enabledLogos[i].Object.SetActive(true);
            enabledLogos[i].playerName.Object.SetActive(enabledLogos[i] == gainer);   // where all lie upon each other, no name can be read
            // Centres the columns around 0 in steps of 130: four players stand at -195, -65, 65
            // and 195.
            enabledLogos[i].Rect.TweenAnchoredX((i - (enabledLogos.Count - 1) / 2f) * Step, LogosSlidingTime).Ease(EaseKind.CubicInOut);
        }
        yield return Wait.Seconds(LogosSlidingTime);

        foreach (EndPointsCountingElement logo in enabledLogos)
        {
            // ShowGainer has already given this one its stars; a second round would double them.
            if (logo == gainer) continue;
            logo.playerName.Object.SetActive(true);
            int stars = StarsOf(StatsOf(logo));
            for (int i = 0; i < stars; i++)
            {
                Transform star = logo.AddStar(i, stars).Transform;
                star.LocalScale = default;
                Tweens.Sequence(star).Append(star.TweenScale(1.35f, 0.85f * ShowStarsTime)).Append(star.TweenScale(1, 0.15f * ShowStarsTime));
            }
        }
        yield return Wait.Seconds(ShowStarsTime + 0.4f);

        row.Rect.TweenAnchoredY(RowAtRest + LogosUpMovement, LogosUpMovementTime).Ease(EaseKind.CubicInOut);
        foreach (EndPointsCountingElement logo in enabledLogos)
        {
            logo.multiplierText.Text = "I";
            logo.popularityGate.SetActive(true);
            logo.popularityGate.Rect.TweenAnchoredY(EndPointsCountingElement.GateShown, LogosUpMovementTime).Ease(EaseKind.CubicInOut);
        }
        yield return Wait.Seconds(LogosUpMovementTime);
    }

    IEnumerator CountPopularity()
    {
        foreach (EndPointsCountingElement logo in enabledLogos)
        {
            // Lights the lowest level first, so ShowPopularity sees a change only from the second
            // level on.
            logo.LitPopularityIconLevel = 0;
            // The players all count for the same 1.5 seconds, so a popularity of 18 runs at 12 a
            // second and one of 6 at 4.
            Tweens.To(() => 0f, value => ShowPopularity(logo, (int)MathF.Round(value)), PopularityOf(StatsOf(logo)), PopularityCountingTime, logo)
                .Ease(EaseKind.Linear);
        }
        yield return Wait.Seconds(PopularityCountingTime + StarScoringDelay);
    }

    static void ShowPopularity(EndPointsCountingElement logo, int popularity)
    {
        logo.popularityText.Text = $"{popularity}";
        int tier = PopularityTrack.PopularityTier(popularity);
        // Tiers count from 1 and lamps from 0: tier 2 lights lamp 1 and shows II. The tween calls
        // this again and again, so the return keeps hop and sound to a change of tier.
        if (tier == logo.LitPopularityIconLevel + 1) return;
        logo.LitPopularityIconLevel = tier - 1;
        logo.multiplierText.Text = new('I', tier);
        logo.Bounce();
        if (tier > 1) Play(SoundEnum.CommonCheckBoxV3);
    }
}
