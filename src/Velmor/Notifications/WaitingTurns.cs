namespace Velmor.Multiplayer.Notifications;

/// <summary>
/// Marks the way to online games in the menu while a game over days waits for the player. A notice is gone soon, or came while the program was closed.
/// </summary>
public sealed class WaitingTurns : Component
{
    const float SecondsBetweenTries = 10;

    readonly GameListLogic games = new();
    PushMessagingController messages = null!;
    /// <summary>Each visit of the menu looks anew, as a turn may have been made.</summary>
    (MainMenu? Menu, bool IsKnown) asked;
    double nextTry;

    public static WaitingTurns Make(PushMessagingController messages)
    {
        var turns = messages.Object.Add<WaitingTurns>();
        turns.messages = messages;
        turns.games.GamesInProgressLoaded += turns.Show;
        return turns;
    }

    public void LookAgain() => asked = default;

    protected override void OnFrame()
    {
        if (Scenes.Active.Name != SceneController.SCENE_MENU_NAME) return;
        (MainMenu Menu, bool IsKnown) present = (MainMenu.Instance, messages.IsKnown);
        bool isAnswerLost = present.IsKnown && !games.gamesInProgressLoaded && Clock.RealTime >= nextTry;
        if (present == asked && !isAnswerLost) return;
        asked = present;
        if (!present.IsKnown)
        {
            present.Menu.ShowTurns(0);
            return;
        }
        (games.gamesInProgressLoaded, nextTry) = (false, Clock.RealTime + SecondsBetweenTries);
        games.GetGamesInProgress(PlayerInfo.me.PlayerStats.Id);
    }

    void Show()
    {
        if (Scenes.Active.Name == SceneController.SCENE_MENU_NAME && messages.IsKnown) MainMenu.Instance.ShowTurns(games.WaitingTurns);
    }
}
