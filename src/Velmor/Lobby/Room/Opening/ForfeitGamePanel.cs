namespace Velmor.Multiplayer;

/// <summary>Asks before somebody gives up a game over days.</summary>
public sealed class ForfeitGamePanel : Component
{
    Lobby? lobby;
    Label text = null!;
    string gameId = "";
    bool isRanked;

    public static ForfeitGamePanel Make(SceneObject canvas)
    {
        (SceneObject screen, SceneObject window, _) = LobbyDialog.Make(canvas, "ForfeitGame", "WhiteFlag", "OpenGame/ForfeitTitle");
        var panel = screen.Add<ForfeitGamePanel>();
        panel.text = LobbyDialog.Text(window);
        panel.text.Rich = false;
        SceneObject answers = Skin.Answers(window);
        LobbyDialog.Answer(answers, "Yes", "OpenGame/Forfeit", panel.ForfeitGame, ButtonKind.Main);
        LobbyDialog.Answer(answers, "No", "Common/Cancel", panel.Close).Object.Add<InvokeButtonOnAndroidBack>();
        screen.SetActive(false);
        return panel;
    }

    public void Activate(string gameId, string gameName, bool isRanked, Lobby lobby)
    {
        (this.gameId, this.isRanked, this.lobby) = (gameId, isRanked, lobby);
        string question = Texts.Get("Lobby/ForfeitQuestion").Replace("{[GAME_NAME]}", gameName);
        text.Text = isRanked ? $"{question} {Texts.Get("Lobby/ForfeitWarning")}" : question;
        Object.SetActive(true);
    }

    public void ForfeitGame()
    {
        LobbyRestAPI.ForfeitGame(gameId, isRanked, _ => lobby.Alive()?.RefreshGameList(), static error => Log.Error($"Forfeit failed with error {error}"));
        Close();
    }

    public void Close()
    {
        LobbyClick.Play(SoundEnum.GuiUpperBeltClick);
        Object.SetActive(false);
    }
}
