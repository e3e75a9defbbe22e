/*
 * Adapts the battle lesson to the phone: the numbers of both sides are read in the top menu, and
 * power is set with a plus button instead of the slider. The order of steps stays that of
 * CombatLesson, which calls these overrides.
 */
using static Velmor.Analytics.StepIDs;

namespace Velmor.UI;

/// <summary>A battle. The top menu tells what the opponent has.</summary>
sealed class Tutorial02 : CombatLesson
{
    static Player Opponent => Match.players.First(player => !player.IsHuman);

    /// <summary>The hand of the start has a three, too.</summary>
    protected override void DealCards() { }

    protected override IEnumerable<LessonStep> CompareNumbers()
    {
        // The menu opens on the stars on purpose: were the stats shown already, the next step
        // would be fulfilled without a press.
        yield return TopMenuGuide.PressBook(tut3_02_b_open_left_top_menu, TopMenuTab.Stars);
        yield return TopMenuGuide.PressTab(tut3_03_expand_stats, TopMenuTab.Stats);
        yield return TopMenuGuide.Read(tut3_04_stats_enemy, ForBattlesOf(Opponent));
        yield return TopMenuGuide.Read(tut3_05_stats_player, ForBattlesOf(Person));
        TopMenuGuide.Close();
    }

    static Func<SceneObject?>[] ForBattlesOf(Player player) => [TopMenuGuide.StatOf(player, "Power"), TopMenuGuide.StatOf(player, "CombatCard")];

    /// <summary>
    /// CombatLesson still waits for the slider's value, which has to reach 3 by way of this button.
    /// </summary>
    protected override SceneObject? PowerControl() => Frame.Left.Object.Find("Distribution/Plus");

    protected override IEnumerable<LessonStep> ComfortTheLoser()
    {
        TopMenuGuide.Open(TopMenuTab.Stats);
        yield return TopMenuGuide.Read(tut3_19_combat_card_draw, TopMenuGuide.StatOf(Opponent, "CombatCard"));
        TopMenuGuide.Close();
    }
}
