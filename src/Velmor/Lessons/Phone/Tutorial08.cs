/*
 * Puts the enlist lesson on the phone: cards of the others are read in the stats, and both bonuses
 * are chosen on slips. EnlistLesson fixes the order and supplies the conditions IsBonusAsked and
 * IsEnlisted.
 */
using static Velmor.Analytics.StepIDs;

namespace Velmor.UI;

/// <summary>A recruit. What the neighbours have stands in the top menu.</summary>
sealed class Tutorial08 : EnlistLesson
{
    protected override IEnumerable<LessonStep> LookAtCards()
    {
        TopMenuGuide.Open(TopMenuTab.Stats);
        yield return TopMenuGuide.Read(tut9_02_stats_panel, CardsOfNeighbours());
        TopMenuGuide.Close();
    }

    protected override IEnumerable<LessonStep> ChooseRecruit()
    {
        // Each calls the lambda anew whenever the control is looked up, so choices that appear on
        // the slip later are found, too.
        yield return new(tut9_04_enlist_ongoing_bonus) { Controls = [.. Each(i => ChoiceOnSlip(i)())], Until = IsBonusAsked };
        yield return new(tut9_05_enlist_one_time_bonus)
        {
            Controls = [.. Each(i => Presents?.Find($"More/Choice{i}"))],
            Until = () => TakeButton() is { ActiveInHierarchy: true },
        };
        // The choices stay usable, so the player can still change the present before accepting it.
        yield return Press(tut9_05_b_enlist_accept, TakeButton, IsEnlisted) with { AlsoUsable = [.. Each(i => Presents?.Find($"More/Choice{i}"))] };
    }

    protected override IEnumerable<LessonStep> LookAtNeighbours()
    {
        TopMenuGuide.Open(TopMenuTab.Stats);
        yield return TopMenuGuide.Read(tut9_06_enemy_bonus, CardsOfNeighbours());
        yield return TopMenuGuide.Read(tut9_07_two_players_case, CardsOfNeighbours());
        TopMenuGuide.Close();
    }

    static SceneObject? Presents => Hub.slips.Find("EnlistBonus");
    static SceneObject? TakeButton() => Presents?.Find("Button");

    /// <summary>
    /// Takes as many players as the match has besides the person, where the desktop names two fixed
    /// lines.
    /// </summary>
    static Func<SceneObject?>[] CardsOfNeighbours() =>
        [.. Match.players.Where(player => player != Person).Select(player => TopMenuGuide.StatOf(player, "CombatCard"))];
}
