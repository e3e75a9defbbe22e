using Velmor.Analytics;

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
        if (error != "") ShowLoginError(error);
    }

    /// <param name="isReadable">it was written for players, so it is shown as it stands unless a better text is known</param>
    void ShowLoginError(string error, bool isReadable = false)
    {
        if (!multiplayerMenu.Object.ActiveSelf) ShowDefaultMultiplayerMenu();
        ConnectingPanel.HideConnectionWindow();
        ActivateLoginPanelButtons();
        string text = TermOf(error) is { } term ? Texts.Get(term) : isReadable ? error : Texts.Get("ErrorMessages/GenericError");
        multiplayerMenu.ShowError(text);
        Log.Warning("[AccountForms] " + text);
    }

    static string? TermOf(string error) => error switch
    {
        _ when error.StartsWith("invalid_grant", StringComparison.Ordinal) => "MainMenu/SteamError",
        "" => "MainMenu/NoInternetConnection",
        "Couldn't find linked Steam account. Please log in with your Pentrix account." => "MainMenu/NoLinkedAccount",
        _ when error.StartsWith("invalid username", StringComparison.OrdinalIgnoreCase) => "MainMenu/LoginError",
        "Game Center Problem" => "MainMenu/GameCenterNoUser",
        _ when error.Contains("12501", StringComparison.Ordinal) => "MainMenu/NotInstalledGooglePlayOnline",
        _ when error.Equals("maintenance", StringComparison.OrdinalIgnoreCase) => "MainMenu/ServerMaintenance",
        _ => null,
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
