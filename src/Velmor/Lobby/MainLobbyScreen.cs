/*
 * Shows and hides the lobby screen and reacts to its tabs and to the button for opening a game.
 * The two tabs share one gameListPanel, which each switches to its own kind of rooms. Clicks are
 * also reported as navigation, with the button noted before the screen it leads to.
 */
using Velmor.Analytics;
using static Velmor.Multiplayer.LobbyClick;

namespace Velmor.Multiplayer;

/// <summary>The lobby as one finds it: games at the left, people, talk and the way to a quick game at the right.</summary>
public sealed partial class MainLobbyScreen : Component
{
    public void Activate()
    {
        Object.SetActive(true);
        lobbyTitle.Term = "MainMenu/Multiplayer";
        ActivateResumeJoinPanel();
        closeLobbyButton.SetActive(true);
    }

    public void Deactivate()
    {
        createGamePanel.Deactivate();
        Object.SetActive(false);
    }

    public void ChangeCreateGameActivity(bool newState)
    {
        if (newState)
        {
            createGamePanel.Activate();
            Play(SoundEnum.GuiUpperBeltClick);
        }
        else createGamePanel.Deactivate();
    }

    public void ActivateResumeJoinPanel()
    {
        // A toggle that is already on would report no change, so the panel is switched directly;
        // otherwise setting it runs ChangeResumeJoinActivity.
        if (resumeJoinToggle.IsOn) gameListPanel.SwitchToResumeJoinRooms();
        else resumeJoinToggle.IsOn = true;
    }

    public void CreateGame_OnClick()
    {
        Play(SoundEnum.GuiUpperBeltClick);
        Note(ScreenPreviousNavActions.click_create_game_room_button);
        Report(Screens.game_setup);
        ChangeCreateGameActivity(true);
    }

    public void CloseCreateGame_OnClick()
    {
        Note(ScreenPreviousNavActions.click_x_button);
        Report(Screens.lobby);
        ChangeCreateGameActivity(false);
    }

    public void ChangeResumeJoinActivity(bool newState) => ChangeActivity(newState, gameListPanel.SwitchToResumeJoinRooms);
    public void ChangeSpectateActivity(bool newState) => ChangeActivity(newState, gameListPanel.SwitchToSpectateRooms);

    /// <summary>
    /// Runs for the tab that goes off and for the one that goes on. The off call must come first,
    /// or it would close the panel just opened.
    /// </summary>
    void ChangeActivity(bool shown, Action open)
    {
        if (!shown)
        {
            gameListPanel.Deactivate();
            return;
        }
        gameListPanel.Activate();
        open();
        Play(SoundEnum.GuiUpperBeltClick);
    }
}
