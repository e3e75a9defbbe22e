/*
 * Chooses a title and a text from the type of game, whether it is ranked and the time in minutes,
 * and shows them until Ok is pressed. Activate sets both each time, so the same popup serves one
 * game after another.
 */
namespace Velmor.Multiplayer;

/// <summary>A game has not waited any longer for this player.</summary>
public sealed class GameInterruptedPopup : Component
{
    const int MinutesInDay = 24 * 60;
    const string TooLate = "Lobby/TooLateToReturn";

    Label title = null!;
    Label? popupContentLabel;

    public static GameInterruptedPopup Make(SceneObject parent)
    {
        (SceneObject screen, SceneObject window, Label title) = LobbyDialog.Make(parent, "GameInterrupted", "Clock", TooLate);
        var popup = screen.Add<GameInterruptedPopup>();
        (popup.title, popup.popupContentLabel) = (title, LobbyDialog.Text(window));
        LobbyDialog.Answer(Skin.Answers(window), "Ok", "Common/Ok", popup.OkButton_OnClick, ButtonKind.Main);
        screen.SetActive(false);
        return popup;
    }

    /// <summary>
    /// An asynchronous game of 2880 minutes is told in days: 2880 / 1440 = 2, with any remainder
    /// dropped. At 1439 minutes, or for another type of game, the number stays in minutes.
    /// </summary>
    public void Activate(Data.GameType gameType, bool isRanked, int timeInMinutes)
    {
        Object.SetActive(true);
        // One special value of timeInMinutes means that the game does not count. It is the first
        // case of the switch too, so it wins whatever the type of game or the ranking.
        bool counts = timeInMinutes != Messages.TimeToReconnectPassedMessage.DoesNotCount;
        title.Term = counts ? TooLate : "GameScene/GameEnded";   // he may have given it up himself
        // On phones a game over days can be opened for hours only.
        bool hadDays = gameType == Data.GameType.Asynchronous && timeInMinutes >= MinutesInDay;
        (string term, int time) = (hadDays, isRanked) switch
        {
            _ when !counts => ("Lobby/InterruptedGameDoesNotCount", timeInMinutes),
            (false, false) => ("Lobby/PlayStayInterruptedDescription", timeInMinutes),
            (false, true) => ("Lobby/PlayStayInterruptedRankedDescription", timeInMinutes),
            (true, false) => ("Lobby/PlayGoInterruptedDescription", timeInMinutes / MinutesInDay),
            (true, true) => ("Lobby/PlayGoInterruptedRankedDescription", timeInMinutes / MinutesInDay),
        };
        popupContentLabel?.Write(() => LobbyDialog.Known(term).Replace("{[TIME]}", $"{time}"));
    }

    public void Deactivate() => Object.SetActive(false);
    public void OkButton_OnClick() => Deactivate();
}
