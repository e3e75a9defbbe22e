/*
 * Counts the points before the last turn by walking through three pages of the top menu: stars,
 * structures and score. The lesson opens the first page itself, the player presses the tabs of the
 * others, and the menu closes at the end so that the board is free for the moves.
 */
using static Velmor.Analytics.StepIDs;

namespace Velmor.UI;

/// <summary>The last turn. Everything that counts stands in the top menu.</summary>
sealed class Tutorial10 : LastTurnLesson
{
    protected override IEnumerable<LessonStep> CountThePoints()
    {
        TopMenuGuide.Open(TopMenuTab.Stars);
        string[] rows = [.. Match.players.Select(player => $"Table/Rows/{player.matFaction.faction}")];
        yield return TopMenuGuide.Read(tut11_00_introduction, [.. rows.Select(row => TopMenuGuide.On(TopMenuTab.Stars, row))]);
        yield return TopMenuGuide.PressTab(tut11_01_click_structure_toggle, TopMenuTab.Structures);
        yield return TopMenuGuide.Read(tut11_02_structure_bonus, TopMenuGuide.On(TopMenuTab.Structures, "Card"));
        yield return TopMenuGuide.PressTab(tut11_03_click_score_toggle, TopMenuTab.Score);
        // The lesson switches the details on itself, after the player has reached the page and
        // before the entries are pointed at.
        TopMenuPanelsManager.Instance.topMenuScorePresenter.detailsToggle.IsOn = true;
        yield return TopMenuGuide.Read(tut11_04_dezevez_score, ScoreOf(Faction.Dezevez));
        yield return TopMenuGuide.Read(tut11_05_rovuzu_score, ScoreOf(Faction.Rovuzu));
        TopMenuGuide.Close();
    }
}
