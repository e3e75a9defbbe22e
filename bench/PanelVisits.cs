/*
 * Groups what can be opened in a running match by a word, each group being a list of steps with a
 * name, an action that opens something and, where the step has one, an action that closes it. The
 * groups are iterators: calling one runs none of its body, and its steps are made one at a time
 * while a caller enumerates them. The steps share the one match behind the hub, so what an earlier
 * step has opened or changed is still there for a later one unless it was closed.
 */
using Velmor.Engine;
using Velmor.GameLogic;
using Velmor.UI;

namespace Velmor.Bench;

/// <summary>What <see cref="PanelBench"/> opens, one after another in the same match.</summary>
static class PanelVisits
{
    /// <summary>
    /// Enumerates in the order of insertion, so the groups come as they stand here, with the final
    /// table and awards last.
    /// </summary>
    public static readonly OrderedDictionary<string, Func<GameController, IEnumerable<(string Name, Action Open, Action? Close)>>> All = new()
    {
        ["looks"] = Look,
        ["turn"] = TakeTurn,
        ["cards"] = DrawCards,
        ["battle"] = Fight,
        ["end"] = End,
    };

    static GameManager Match => GameController.GameManager;

    static IEnumerable<(string, Action, Action?)> Look(GameController hub)
    {
        // Opens nothing, which gives a value to hold the other steps against.
        yield return ("nothing", () => { }, null);
        // The loop variable is new in each round, so both actions keep their own tab even when
        // they run later.
        foreach (Toggle tab in hub.tabToggles) yield return (tab.Object.Name, () => tab.IsOn = true, () => tab.IsOn = false);
        if (PlatformManager.IsMobile)
            foreach (TopMenuTab tab in Enum.GetValues<TopMenuTab>())
                yield return ($"page {tab}", () => TopMenuPanelsManager.Instance.ShowPanel(tab), TopMenuPanelsManager.Instance.Hide);
        yield return ("objective", () => hub.ShowObjectiveCurrentPlayer(0), hub.objectiveCardPresenter.Close);
        // Without a preview of mats the step is left out; players[1] must exist, so the match
        // needs two players or more.
        if (hub.playersFactions.matPreview is { } mat)
            yield return ("another player's mat", () => mat.Visibility(true, Match.players[1]), () => mat.Visibility(false, Match.players[1]));
        yield return ("log", () => Gallery.OpenHere("ActionLog"), null);
        yield return ("menu", () => hub.menu.ShowMenu(true), null);
        yield return ("options", hub.optionsMenu!.ShowOptionsPanel, null);
    }

    static IEnumerable<(string, Action, Action?)> TakeTurn(GameController hub)
    {
        yield return ("slip for an option of the mat", () => Gallery.OpenHere("MatOptionChosen"), null);
        yield return ("payment", () => Gallery.OpenHere("PayWood"), null);
        yield return ("new stars", () => Gallery.OpenHere("StarsEarned"), null);
    }

    static IEnumerable<(string, Action, Action?)> DrawCards(GameController hub)
    {
        yield return ("encounter card", () => Gallery.MeetEncounter(hub, 5), null);
        // The presenter is looked up when the enumeration arrives here, not when the group is
        // asked for.
        yield return ("encounter revealed", hub.encounterCardPresenter.RevealAnimation, hub.encounterCardPresenter.Close);
        yield return ("factory cards", () => Gallery.OpenHere("FactoryCards"), null);
    }

    static IEnumerable<(string, Action, Action?)> Fight(GameController hub)
    {
        // Runs when the first step is asked for, before any of the three actions: they need the
        // meeting of the two players that it prepares.
        BattleExample.Meet(Match.players[0], Match.players[1], (3, 6));
        yield return ("battlefields", () => BattleExample.Begin(hub), null);
        // The battlefield is read inside the action, at the moment of opening; the steps of this
        // group build on each other and have to keep their order.
        yield return ("battle", () => hub.Combat.Choose(hub.GetGameHexPresenter(Match.combatManager.battlefields[0])), null);
        yield return ("battle result", hub.Combat.preperationPanel.OnFightButtonClicked, null);
    }

    static IEnumerable<(string, Action, Action?)> End(GameController hub)
    {
        yield return ("final table", () => Gallery.OpenHere("ScoreTable"), null);
        yield return ("slip of awards", () => Gallery.OpenHere("AwardSlip"), null);
    }
}
