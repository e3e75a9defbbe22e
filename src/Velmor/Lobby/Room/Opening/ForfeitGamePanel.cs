/*
 * Asks for confirmation before a game is forfeited and sends the request. The same panel is filled
 * anew by each Activate, so an answer may arrive when the window is closed or asks about another
 * game; ForfeitGame checks this before it changes the window. After a failure the window stays
 * open with a message, and the player can try again.
 */
namespace Velmor.Multiplayer;

/// <summary>Asks before somebody gives up a game over days.</summary>
public sealed class ForfeitGamePanel : Component
{
    Lobby? lobby;
    Label title = null!, text = null!, failure = null!;
    Button yes = null!;
    string gameId = "";
    bool isRanked;

    public static ForfeitGamePanel Make(SceneObject canvas)
    {
        (SceneObject screen, SceneObject window, Label title) = LobbyDialog.Make(canvas, "ForfeitGame", "WhiteFlag", "OpenGame/ForfeitTitle");
        var panel = screen.Add<ForfeitGamePanel>();
        (panel.title, panel.text) = (title, LobbyDialog.Text(window));
        panel.text.Rich = false;
        panel.failure = LobbyDialog.Text(window, "Failure");
        panel.failure.Color = Palette.Warning;
        SceneObject answers = Skin.Answers(window);
        panel.yes = LobbyDialog.Answer(answers, "Yes", "OpenGame/Forfeit", panel.ForfeitGame, ButtonKind.Main);
        LobbyDialog.Answer(answers, "No", "Common/Cancel", panel.Close).Object.Add<InvokeButtonOnAndroidBack>();
        screen.SetActive(false);
        return panel;
    }

    /// <param name="isLastPlayer">all others have left for good: whoever ends it has won</param>
    public void Activate(string gameId, string gameName, bool isRanked, bool isLastPlayer, Lobby lobby)
    {
        (this.gameId, this.isRanked, this.lobby) = (gameId, isRanked, lobby);
        title.Term = isLastPlayer ? "Lobby/EndGame" : "OpenGame/ForfeitTitle";
        yes.Object.GetInChildren<Label>()!.Term = isLastPlayer ? "Lobby/EndGame" : "OpenGame/Forfeit";
        // Besides hiding an old message this switches the Yes button on again, which an earlier
        // request may have left off.
        ShowFailure("");
        Object.SetActive(true);
        // The last player sees neither the question nor the ranked warning, but the button sends
        // the same request.
        if (isLastPlayer)
        {
            text.Text = Texts.Get("Lobby/OthersHaveLeft");
            return;
        }
        string question = Texts.Get("Lobby/ForfeitQuestion").Replace("{[GAME_NAME]}", gameName);
        text.Text = isRanked ? $"{question} {Texts.Get("Lobby/ForfeitWarning")}" : question;
    }

    void ShowFailure(string term)
    {
        failure.Term = term;
        failure.Object.SetActive(term != "");
        yes.Interactable = true;
    }

    /// <summary>The question stays until the game is really given up.</summary>
    public void ForfeitGame()
    {
        LobbyClick.Play(SoundEnum.GuiUpperBeltClick);
        // Off while the answer is awaited, so that a second press does not send the request again.
        yes.Interactable = false;
        // Game A may be confirmed, closed and followed by game B before A's answer comes. Then
        // gameId is B and asked is A: the list is refreshed, but the window for B is left alone.
        string asked = gameId;
        LobbyRestAPI.ForfeitGame(gameId, isRanked, _ =>
        {
            lobby.Alive()?.RefreshGameList();
            if (IsStillAsked()) Object.SetActive(false);
        }, error =>
        {
            Log.Warning($"The game could not be given up: {error}");
            if (IsStillAsked()) ShowFailure("Lobby/CannotForfeit");
        });

        // Alive is tested first, so that Object is not read on a destroyed panel.
        bool IsStillAsked() => this.Alive() != null && Object.ActiveSelf && gameId == asked;
    }

    public void Close()
    {
        LobbyClick.Play(SoundEnum.GuiUpperBeltClick);
        Object.SetActive(false);
    }
}
