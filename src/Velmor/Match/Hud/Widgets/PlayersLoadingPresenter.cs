/*
 * Lists the players whose map is not loaded yet while an online match waits to start. OnEnabled
 * hides the panel if there is nothing to wait for, and otherwise decides whether a countdown is
 * shown. OnFrame then rewrites the text with one LineOf for each missing player, until IsWaiting
 * turns false and the panel hides itself.
 */
using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>At the start of an online game: whose board is still being built, and how long the others wait for it.</summary>
public sealed class PlayersLoadingPresenter : Component
{
    static DateTime oldDate;

    Label textField = null!;
    int seconds, minutes;
    float secondsDifferenceToShow;
    bool playAndStayConnectingTimerActive;

    static GameManager Match => GameController.GameManager;
    static bool IsWaiting => Match is { IsMultiplayer: true, GameStarted: false } && !MultiplayerController.Instance.AllPlayersLoaded;

    public static readonly Template<PlayersLoadingPresenter> Template = new(parent =>
    {
        SceneObject panel = Skin.Panel(parent, "PlayersLoading").Place(new(0.5f, 1), new(260, 60), new(0, -130));
        var column = panel.Add<VerticalLayoutGroup>();
        column.Padding = new(16, 16, 10, 10);
        column.ControlWidth = true;
        column.ControlHeight = true;
        column.ExpandWidth = true;
        panel.Add<ContentSizeFitter>().Height = FitMode.Preferred;
        var loading = panel.Add<PlayersLoadingPresenter>();
        loading.textField = Skin.Text(panel, "Players", size: 13);
        return loading;
    });

    protected override void OnEnabled()
    {
        if (!IsWaiting)
        {
            Object.SetActive(false);
            return;
        }
        // Spectators and asynchronous games get the bare names, without a countdown.
        if (Match is not { IsAsynchronous: false, SpectatorMode: false }) return;
        // The countdown runs from the date kept by the loading screen, so time spent there already
        // counts.
        oldDate = MatchLoadingScreen.currentDate;
        playAndStayConnectingTimerActive = true;
    }

    protected override void OnFrame()
    {
        if (!IsWaiting)
        {
            Object.SetActive(false);
            return;
        }
        IEnumerable<string> missing = MultiplayerController.Instance.playersInGame.Where(static seat => !seat.MapLoaded).Select(LineOf);
        textField.Text = $"{Texts.Get("GameScene/PlayerLoading")}:\n{string.Join('\n', missing)}";
    }

    string LineOf(PlayerData seat)
    {
        string name = GameController.GetFactionName((Faction)seat.Faction);
        if (!playAndStayConnectingTimerActive) return name;
        // If the timeout were 90 seconds and 25.4 had passed, 64.6 would remain, shown as 1:04.
        // Once the time is up it stays at 0:00.
        secondsDifferenceToShow = Math.Max(0, MatchLoadingScreen.loadTimeoutForDateTimer - (float)(Clock.UtcNow - oldDate).Duration().TotalSeconds);
        return $"{Texts.Get("MainMenu/ConnectingAccount")} {GetPlayerTimer()} {name}";
    }

    /// <summary>
    /// Reads secondsDifferenceToShow, so LineOf has to set that first. Fractions of a second are
    /// cut off, not rounded.
    /// </summary>
    public string GetPlayerTimer()
    {
        minutes = (int)(secondsDifferenceToShow / 60);
        seconds = (int)(secondsDifferenceToShow - 60 * minutes);
        return $"{minutes}:{seconds:00}";
    }
}
