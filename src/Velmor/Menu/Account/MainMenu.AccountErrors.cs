using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>The window that waits for an answer, and what is said when there is none.</summary>
public sealed partial class MainMenu
{
    void ShowAuthenticatingWindow() => connectingPanel.ShowCallApiWindow();
    void HideAuthenticatingWindow() => connectingPanel.HideConnectionWindow();

    /// <summary>Whoever does not want to wait any longer is back at the first screen.</summary>
    void CloseConnectionPanel()
    {
        connectingPanel.HideConnectionWindow();
        DefaultMenu();
    }

    public void HideSteamConnectionWindow() => connectingPanel.HideConnectionWindow();

    public void ShowSteamConnectionError(string error)
    {
        connectingPanel.HideConnectionWindow();
        if (error != "") ShowLoginError(error);
    }

    /// <param name="isReadable">it was written for players, so it is shown as it stands unless a better text is known</param>
    void ShowLoginError(string error, bool isReadable = false)
    {
        if (!multiplayerMenu.Object.ActiveSelf) ShowDefaultMultiplayerMenu();
        connectingPanel.HideConnectionWindow();
        ActivateLoginPanelButtons();
        string text = TermOf(error) is { } term ? Texts.Get(term) : isReadable ? error : Texts.Get("ErrorMessages/GenericError");
        multiplayerMenu.ShowError(text);
        Log.Warning("[MainMenu] " + text);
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
        Report(Screens.connection_error_popup);
        connectingPanel.HideConnectionWindow();
        errorPanel.Show("MainMenu/NoInternetConnection", CloseErrorPanel);
    }

    void CloseErrorPanel()
    {
        Note(ScreenPreviousNavActions.click_ok_button);
        DefaultMenu();
    }
}
