/*
 * Leads out of a running match and decides where to. Each way out tells the analytics why the
 * match stopped, clears the pending input, ends or hands back the multiplayer session, and then
 * loads the next scene: the lobby while the match is still connected, otherwise the menu. Exit is
 * also used when a save replaces the match, and then it loads no scene for an offline match.
 */
using Velmor.Analytics;
using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>The ways out of a match: to the menu, or to the lobby of an online game.</summary>
static class MatchExit
{
    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;

    public static void Exit()
    {
        // The reason is read from the match and the connection, so it is reported before either is
        // cleared.
        ReportExit();
        if (!Hub.GameIsLoaded) AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_exit_button;
        Hub.menu.exitGameDialog?.Object.SetActive(false);
        HumanInputHandler.Instance.Clear();
        bool testing = Match.TestingMode;
        if (testing) MultiplayerController.Instance.CloseMultiplayer();
        else if (PlaysOnline)
        {
            Hub.returnToLobby = true;
            MultiplayerController.Instance.ReturnToLobby();
            SceneController.Instance.LoadScene(SceneController.SCENE_LOBBY_NAME);
            return;
        }
        else MultiplayerController.Instance.Clear();   // after a lost connection
        // A save chosen in the Hub.menu is loaded by opening the scene again.
        if (testing || !Hub.GameIsLoaded) SceneController.Instance.LoadScene(SceneController.SCENE_MENU_NAME);
    }

    /// <summary>There is no way to the lobby now.</summary>
    public static void ToMenu()
    {
        // This has to precede Exit, which takes the way to the lobby for as long as PlaysOnline
        // holds.
        MultiplayerController.Instance.GiveConnectionUp();
        Exit();
    }

    /// <summary>
    /// A match that is already finished logs no surrender, but the way out is the same.
    /// </summary>
    public static void Forfeit()
    {
        if (!Match.GameFinished) AnalyticsEventLogger.Instance.LogMatchStop(EndReasons.surrender);
        AnalyticsEventData.UpdateMatchSessionID("");
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_yes_button;
        HumanInputHandler.Instance.Clear();
        if (Match.TestingMode || !PlaysOnline)
        {
            MultiplayerController.Instance.Clear();   // the connection may have been lost while he was asked
            SceneController.Instance.LoadScene(SceneController.SCENE_MENU_NAME);
            return;
        }
        Hub.returnToLobby = true;
        MultiplayerController.Instance.Forfeit();
        SceneController.Instance.LoadScene(SceneController.SCENE_LOBBY_NAME);
    }

    /// <summary>
    /// An online match that lost its connection counts as offline here, so its player is led to the
    /// menu and not to the lobby.
    /// </summary>
    static bool PlaysOnline => Match.IsMultiplayer && !MultiplayerController.Instance.Disconnected;

    /// <summary>
    /// The first case that fits wins: loading a save over a finished match is logged as game_load,
    /// not as game_completed. A lesson left halfway logs two entries, the step and then the match,
    /// both as quit.
    /// </summary>
    static void ReportExit()
    {
        AnalyticsEventLogger analytics = AnalyticsEventLogger.Instance;
        if (Hub.GameIsLoaded) analytics.LogMatchStop(EndReasons.game_load);
        else if (Match.GameFinished) analytics.LogMatchStop(EndReasons.game_completed);
        else if (Match.IsCampaign)
        {
            bool finished = AnalyticsEventData.playerFinishedCurrentTutorialSession;
            if (!finished) analytics.LogTutorialStep(StepStatuses.quit);
            analytics.LogMatchStop(finished ? EndReasons.game_completed : EndReasons.quit);
        }
        else analytics.LogMatchStop(Match.IsMultiplayer && MultiplayerController.Instance.RunOutOfTime ? EndReasons.time_up : EndReasons.quit);
    }
}
