/*
 * Plays the reveal of a battle on the fields that ChangeLayout has set. If the second choice is
 * still open to view, HideLeftPlayerPower first shuts the left side and waits for a click;
 * otherwise ShowWinnerAnimation starts at once. That method builds a single sequence in reveal:
 * doors and card counts, then the sliders, then a hit and the winner's text with the praise beside
 * it. OnAnimationsComplete ends it and offers the button to close.
 */
namespace Velmor.UI;

// The order in which things are revealed: cards, power, winner.
public sealed partial class BattleResultPanel
{
    const float DoorsApart = 1.1f, DoorSeconds = 1.5f, CardSeconds = 0.5f, HideSeconds = 1.5f;
    const float FillUpSlider = 2, ShowWinnerSeconds = 3, FadeSeconds = 0.6f;
    const float LogoMaxSize = 1.3f, LogoMinSize = 0.7f, TotalMaxSize = 1.2f, TotalMinSize = 0.9f;

    static readonly Color gold = Color.Hex("#FFD06A");

    /// <summary>A fast game does not make the result unreadable.</summary>
    static float Scaled(float seconds) => seconds * Math.Max(1, Clock.TimeScale);

    /// <summary>Shuts the side that was chosen last, until everybody is ready to look.</summary>
    void HideLeftPlayerPower()
    {
        int total = usedPower.GetValueOrDefault(Left.Player).Total;
        reveal = Tweens.Sequence(this).Append(Left.powerSlider.RunTo(0, HideSeconds)).Join(Count(Left, total, 0, HideSeconds));
        foreach (CombatPanelCardSlot slot in Left.Slots) reveal.Join(slot.CloseDoors());
        // The button gets its handler only when the doors are shut, so the reveal can't start over
        // a half hidden side.
        reveal.Done(() => combatPanel.UpdateDoneButton(OnShowClicked, CombatPanelAction.result));
    }

    void OnShowClicked()
    {
        // Takes the handler away first; a second click would build another reveal over the running
        // one.
        combatPanel.UpdateDoneButton(null, CombatPanelAction.wait);
        ShowWinnerAnimation(leftIsHidden: true);
    }

    void ShowWinnerAnimation(bool leftIsHidden)
    {
        CombatControls[] hidden = leftIsHidden ? [Left, Right] : [Right];
        reveal = Tweens.Sequence(this);
        // Max also does the work: OpenCardSlots adds each side's doors to the sequence. The later
        // end counts for both, so the sliders start together even if one side has more cards to
        // count.
        float opened = hidden.Max(OpenCardSlots);
        foreach (CombatControls side in hidden) FillSlider(side, opened);
        reveal.Call(() => WorldSFXManager.PlaySound(SoundEnum.BigHit, AudioSourceType.WorldSfx));
        reveal.Append(combatPanel.ShowWinnerText(Winner.matFaction.faction, Verdict, Scaled(ShowWinnerSeconds)));
        // Has to follow the Append directly, because its Joins start together with the step
        // appended last, the winner's text.
        PraiseWinner();
        reveal.Done(OnAnimationsComplete);
    }

    /// <summary>From the last slot to the first; each card counts as soon as it is seen.</summary>
    /// <returns>when all are open</returns>
    float OpenCardSlots(CombatControls side)
    {
        List<CombatCard> cards = usedPower.GetValueOrDefault(side.Player).selectedCards ?? [];
        CombatPanelCardSlot[] slots = [.. side.Slots];
        int counted = 0;
        float at = 0, end = 0;
        // Cards fill the first slots, so empty ones open first. With three slots, bonuses 3 and 5
        // and normal speed, doors open at 0, 1.1 and 2.2; the total goes to 5 from 2.6 to 3.1 and
        // to 8 from 3.7 to 4.2, which is returned.
        for (int i = slots.Length - 1; i >= 0; i--, at += Scaled(DoorsApart))
        {
            reveal!.Insert(at, slots[i].OpenDoors());
            reveal.Insert(at, Tweens.Sequence(this).Call(() => WorldSFXManager.PlaySound(SoundEnum.CardIn, AudioSourceType.WorldSfx)));
            end = at + DoorSeconds;
            if (i >= cards.Count) continue;
            int before = counted;
            counted += cards[i].CombatBonus;
            reveal.Insert(end, Count(side, before, counted, CardSeconds));
            end += CardSeconds;
        }
        return end;
    }

    void FillSlider(CombatControls side, float at)
    {
        PowerSelected power = usedPower.GetValueOrDefault(side.Player);
        reveal!.Insert(at, side.powerSlider.RunTo(power.selectedPower, Scaled(FillUpSlider)));
        // Goes on from the power of the cards, where the counting in OpenCardSlots has stopped, up
        // to the total with the dial.
        reveal.Insert(at, Count(side, power.cardsPower, power.Total, Scaled(FillUpSlider)));
    }

    Tween Count(CombatControls side, int from, int to, float seconds)
    {
        // Each tween has its own captured value, which stays unrounded; only the number on display
        // is rounded.
        float shown = from;
        return Tweens.To(() => shown, total => side.SetPower((int)MathF.Round(shown = total)), to, seconds, this);
    }

    string Verdict()
    {
        // Equal totals only change the wording: who has won comes from attackerIsWinner, not from
        // these numbers.
        int won = usedPower.GetValueOrDefault(Winner).Total, lost = usedPower.GetValueOrDefault(Loser).Total;
        return string.Format(Texts.Get(won == lost ? "Battle/WonTie" : "Battle/Won"), GameController.GetNameAmongFriends(Winner.matFaction.faction), won, lost);
    }

    void PraiseWinner()
    {
        float seconds = Scaled(ShowWinnerSeconds);
        (CombatControls winner, CombatControls loser) = Left.Player == Winner ? (Left, Right) : (Right, Left);
        reveal!.Join(winner.overallPower.Transform.TweenScale(TotalMaxSize, seconds));
        reveal.Join(winner.overallPower.TweenColor(gold, Scaled(FadeSeconds)));
        reveal.Join(loser.overallPower.Transform.TweenScale(TotalMinSize, seconds));
        reveal.Join(loser.overallPower.TweenColor(Palette.Faded, Scaled(FadeSeconds)));
        reveal.Join(winner.factionLogo.Transform.TweenScale(LogoMaxSize, seconds));
        reveal.Join(loser.factionLogo.Transform.TweenScale(LogoMinSize, seconds));
        reveal.Join(loser.Lose(Scaled(FadeSeconds), Scaled(1)));
        reveal.Join(winner.Win(Scaled(1)));
    }
}
