namespace Velmor.Multiplayer.Notifications;

/// <summary>
/// Marks the way to online games in the menu while a game over days waits for the player. A notice is gone soon, or came while the program was closed.
/// </summary>
public sealed class WaitingTurns : Component
{
    readonly GameListLogic games = new();
    PushMessagingController messages = null!;
    /// <summary>Each visit of the menu looks anew, as a turn may have been made.</summary>
    (MainMenu? Menu, bool IsKnown) asked;

    public static WaitingTurns Make(PushMessagingController messages)
    {
        var turns = messages.Object.Add<WaitingTurns>();
        turns.messages = messages;
        turns.games.GamesInProgressLoaded += turns.Show;
        return turns;
    }

    public void LookAgain() => asked = default;

    /// <summary>The server answers again: what got lost before can be asked for.</summary>
    public void AskForMissing()
    {
        if (!games.gamesInProgressLoaded) LookAgain();
    }

    protected override void OnFrame()
    {
        if (Scenes.Active.Name != SceneController.SCENE_MENU_NAME) return;
        (MainMenu Menu, bool IsKnown) present = (MainMenu.Instance, messages.IsKnown);
        if (present == asked) return;
        asked = present;
        if (!present.IsKnown)
        {
            present.Menu.ShowTurns(0);
            return;
        }
        games.gamesInProgressLoaded = false;
        games.GetGamesInProgress(PlayerInfo.me.PlayerStats.Id);
    }

    void Show()
    {
        if (Scenes.Active.Name == SceneController.SCENE_MENU_NAME && messages.IsKnown) MainMenu.Instance.ShowTurns(games.WaitingTurns);
    }
}
