/*
 * Tells the player in a small window why a game could not be entered. Make builds the window
 * hidden and wires its one button to Close. The Open overloads all end in the one with two terms,
 * which writes the labels and then shows the window. One panel serves every refusal, so a new Open
 * overwrites the texts of the last.
 */
using static Velmor.Multiplayer.LobbyClick;

namespace Velmor.Multiplayer;

/// <summary>Says why a game cannot be joined, opened or watched, and what helps.</summary>
public sealed class JoinRoomErrorPanel : Component
{
    public const string DidNotWork = "Lobby/UnknownErrorTitle";

    Label tittleText = null!, descriptionText = null!, confirmButtonText = null!;

    public static JoinRoomErrorPanel Make(SceneObject parent)
    {
        (SceneObject screen, SceneObject window, Label title) = LobbyDialog.Make(parent, "JoinRoomError", "People", "");
        var panel = screen.Add<JoinRoomErrorPanel>();
        (panel.tittleText, panel.descriptionText) = (title, LobbyDialog.Text(window));
        panel.confirmButtonText = LobbyDialog.Answer(Skin.Answers(window), "Ok", "", panel.Close, ButtonKind.Main).Label;
        screen.SetActive(false);
        return panel;
    }

    /// <summary>
    /// RoomIsFull with the default title shows Lobby/UnknownErrorTitle above
    /// Lobby/JoinRoomErrorStatusRoomIsFull. For UnknownError the given title is dropped, and the
    /// connection is named in its place.
    /// </summary>
    public void Open(Data.JoinRoomErrorStatus status, string title = DidNotWork)
    {
        // Without a reason of the server it is the connection.
        if (status == Data.JoinRoomErrorStatus.UnknownError) Open("GameScene/ConnectionProblem", "Lobby/UnknownErrorContent");
        else Open(title, ReasonOf(status));
    }

    /// <summary>
    /// A status without an arm of its own falls to the general text, so a new status needs a line
    /// here before the player can read its reason.
    /// </summary>
    static string ReasonOf(Data.JoinRoomErrorStatus status) => status switch
    {
        Data.JoinRoomErrorStatus.RoomDoesNotExists => "Lobby/JoinRoomErrorStatusRoomNotExists",
        Data.JoinRoomErrorStatus.GameAlreadyStarted => "Lobby/JoinRoomErrorStatusGameAlreadyStarted",
        Data.JoinRoomErrorStatus.RoomIsFull => "Lobby/JoinRoomErrorStatusRoomIsFull",
        Data.JoinRoomErrorStatus.YouAreAlreadyInThisRoom => "Lobby/JoinRoomErrorStatusPlayerIsInRoom",
        Data.JoinRoomErrorStatus.PlayersAreChoosingMats => "Lobby/JoinRoomErrorStatusChoosingMats",
        Data.JoinRoomErrorStatus.YourEloIsTooLow => "Lobby/JoinRoomErrorStatusLowElo",
        Data.JoinRoomErrorStatus.YourEloIsTooHigh => "Lobby/JoinRoomErrorStatusHighElo",
        _ => "Lobby/UnknownErrorContent",
    };

    /// <param name="reason">the term that tells it</param>
    public void Open(string reason) => Open(DidNotWork, reason);

    public void Open(string title, string reason)
    {
        (tittleText.Term, descriptionText.Term, confirmButtonText.Term) = (title, reason, "Common/Ok");
        Object.SetActive(true);
    }

    public void Close()
    {
        Play(SoundEnum.GuiChatButton);
        Object.SetActive(false);
    }
}
