/*
 * Holds back a step that would cost somebody the seat until the question is answered. Ask keeps
 * that step as a delegate and shows the window; Leave runs it, while Stay has the lobby return to
 * the room.
 */
namespace Velmor.Multiplayer;

/// <summary>Asks before somebody who has a seat goes elsewhere: the seat would be gone, and with the last person the room.</summary>
public sealed class LeaveSeatPanel : Component
{
    Lobby lobby = null!;
    Label seat = null!;
    Action goOn = static () => { };

    public static LeaveSeatPanel Make(SceneObject parent, Lobby lobby)
    {
        (SceneObject screen, SceneObject window, _) = LobbyDialog.Make(parent, "LeaveSeat", "Exit", "Room/Leave");
        var panel = screen.Add<LeaveSeatPanel>();
        panel.lobby = lobby;
        window.Add<OpensQuietly>();
        panel.seat = LobbyDialog.Text(window);
        // The text carries the room's name, whose characters must not be read as markup.
        panel.seat.Rich = false;
        SceneObject answers = Skin.Answers(window);
        LobbyDialog.Answer(answers, "Stay", "OpenGame/BackToRoom", panel.Stay, ButtonKind.Main).Object.Add<InvokeButtonOnAndroidBack>();
        LobbyDialog.Answer(answers, "Leave", "Room/Leave", panel.Leave);
        screen.SetActive(false);
        return panel;
    }

    /// <param name="goOn">leads elsewhere</param>
    public void Ask(Data.LobbyGame room, Action goOn)
    {
        // A later Ask replaces the step of an earlier one.
        this.goOn = goOn;
        seat.Write(() => Texts.Get("OpenGame/AlreadySeated").Replace("{[GAME_NAME]}", room.Name));
        Object.SetActive(true);
    }

    void Stay()
    {
        LobbyClick.Play(SoundEnum.GuiUpperBeltClick);
        Close();
        lobby.ReturnToGameRoom();
    }

    void Leave()
    {
        LobbyClick.Play(SoundEnum.GuiUpperBeltClick);
        // Hidden before goOn runs: if that step asks again, the new question stays open.
        Close();
        goOn();
    }

    public void Close() => Object.SetActive(false);
}
