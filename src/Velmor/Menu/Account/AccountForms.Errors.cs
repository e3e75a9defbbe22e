/*
 * Shows and hides the shared connection window and turns failed sign-ins into text on the login
 * form. Refusals by the server and errors without an answer both end in ShowOnLoginPanel, and
 * signsInByItself decides how much is said and whether KnownPlayer is kept. A lost connection goes
 * another way, over the menu's error window and back to the first screen.
 */
using Multiplayer.AuthApi;
using Velmor.Analytics;
using Velmor.Multiplayer;
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.UI;

/// <summary>The window that waits for an answer, and what is said when there is none.</summary>
public sealed partial class AccountForms
{
    static ConnectionPanel ConnectingPanel => SceneController.Instance.loadingScreenLobby;

    void ShowAuthenticatingWindow() => ConnectingPanel.ShowCallApiWindow();
    void HideAuthenticatingWindow() => ConnectingPanel.HideConnectionWindow();

    public void HideSteamConnectionWindow() => ConnectingPanel.HideConnectionWindow();

    public void ShowSteamConnectionError(string error)
    {
        ConnectingPanel.HideConnectionWindow();
        // An empty error only closes the window. Passed on, it would be reported as a missing
        // internet connection.
        if (error != "") ShowLoginError(error);
    }

    /// <summary>Whoever has typed nothing yet has done nothing wrong: the form says enough.</summary>
    void ShowLoginRefusal(FailureResponse refused)
    {
        // When the device tried by itself and authentication failed, the text is empty; after a
        // typed password the same refusal shows its reason.
        bool isUnknown = refused.Error is Error.LoginErrorAuthenticationFailed or Error.LoginErrorValidationFailed;
        ShowOnLoginPanel(isUnknown && signsInByItself ? "" : AccountPanel.ReasonOf(refused));
        // The known player is offered again only if the device made the attempt and the refusal is
        // passing; otherwise the empty text clears him.
        multiplayerMenu.KnownPlayer = signsInByItself && refused.IsPassing ? Account.KnownPlayer : "";
    }

    /// <summary>Nobody has refused the sign-in that the device keeps, so it will do for the next attempt.</summary>
    void ShowLoginError(string error)
    {
        ShowOnLoginPanel(Texts.Get(TermOf(error)));
        multiplayerMenu.KnownPlayer = signsInByItself ? Account.KnownPlayer : "";
    }

    void ShowOnLoginPanel(string text)
    {
        // A form already in view is left alone, since ShowDefaultMultiplayerMenu would prepare it
        // anew.
        if (!multiplayerMenu.Object.ActiveSelf) ShowDefaultMultiplayerMenu();
        ConnectingPanel.HideConnectionWindow();
        ActivateLoginPanelButtons();
        multiplayerMenu.ShowError(text);
        if (text != "") Log.Warning("[MainMenu] " + text);
    }

    /// <summary>
    /// The first match wins, so order matters: an error that starts with "invalid username" and
    /// also contains 12501 gives LoginError. What matches nothing becomes the generic error.
    /// </summary>
    static string TermOf(string error) => error switch
    {
        _ when error == LoginController.ConnectionError => "MainMenu/ConnectionError",
        _ when error == Texts.Get("MainMenu/ServerMaintenance") => "MainMenu/ServerMaintenance",
        _ when error.StartsWith("invalid_grant", StringComparison.Ordinal) => "MainMenu/SteamError",
        "" => "MainMenu/NoInternetConnection",
        LoginController.NothingTyped => "MainMenu/FillFields",
        "Couldn't find linked Steam account. Please log in with your Pentrix account." => "MainMenu/NoLinkedAccount",
        _ when error.StartsWith("invalid username", StringComparison.OrdinalIgnoreCase) => "MainMenu/LoginError",
        "Game Center Problem" => "MainMenu/GameCenterNoUser",
        _ when error.Contains("12501", StringComparison.Ordinal) => "MainMenu/NotInstalledGooglePlayOnline",
        _ when error.Equals("maintenance", StringComparison.OrdinalIgnoreCase) => "MainMenu/ServerMaintenance",
        _ => ErrorHandler.GENERIC_ERROR,
    };

    void ShowConnectionErrorWindow()
    {
        MainMenu.Report(Screens.connection_error_popup);
        ConnectingPanel.HideConnectionWindow();
        menu.ShowError("MainMenu/NoInternetConnection", CloseErrorPanel);
    }

    void CloseErrorPanel()
    {
        MainMenu.Note(ScreenPreviousNavActions.click_ok_button);
        menu.DefaultMenu();
    }
}
