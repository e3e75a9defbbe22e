/*
 * Slides a letter in at the top of the lobby with an invitation to a room or a friend request.
 * Both Activate methods write the text and go through Open, which sets the title, the answers and
 * the movement. Either answer closes the letter first and then acts. One object is used again for
 * each sender, so Open has to replace everything that belonged to the letter before.
 */
using Velmor.Analytics;
using static Velmor.Multiplayer.LobbyClick;

namespace Velmor.Multiplayer;

/// <summary>
/// A letter from somebody who asks this player into a room or wants to be friends. It lies over the lobby and keeps nobody
/// from going on; a newer one takes its place.
/// </summary>
public sealed class InvitationPanel : Component
{
    const float Width = 300, Height = 132, Margin = 8, SlideSeconds = 0.25f;

    Lobby lobby = null!;
    Label title = null!, inviteText = null!;
    Button accept = null!;
    /// <summary>
    /// What a refusal does besides closing the letter; null for a room, where it does nothing more.
    /// </summary>
    Action? declined;
    /// <summary>To which it is; none for somebody who wants to be friends.</summary>
    string? roomId;

    public static InvitationPanel Make(SceneObject parent, Lobby lobby)
    {
        SceneObject letter = Skin.Parchment(parent, "Invitation").Place(new Vector2(0.5f, 1), new(Width, Height), new(0, -Height / 2 - Margin));
        var panel = letter.Add<InvitationPanel>();
        panel.lobby = lobby;
        letter.Add<OpensQuietly>();
        Skin.Picture(letter, "Sign", "Invite").At(16, 14, 26, 26).Color = Palette.Ink;
        Label title = panel.title = Skin.Title(letter, "Title", "Lobby/AnInvitation").At(50, 12, 234, 30);
        title.Size = 20;
        title.Align = Alignment.MiddleLeft;
        title.Color = Palette.Ink;
        title.AutoSize = (11, 20);
        title.Wrap = false;
        panel.inviteText = Skin.Text(letter, "Text", size: 13).At(18, 42, 264, 40);
        (panel.inviteText.Color, panel.inviteText.AutoSize) = (Palette.Ink, (9, 13));
        panel.accept = Skin.Button(letter, "Accept", "Lobby/Join", ButtonKind.Main).At(18, 82, 120, 40);
        Skin.Button(letter, "Decline", "Lobby/NoThanks").At(152, 87, 110, 31).Click.Bind(panel.DeclineInvitation);
        letter.SetActive(false);
        return panel;
    }

    public void Activate(Data.InvitationReceived data)
    {
        string room = RichText.Plain(data.RoomName), name = RichText.Plain(data.Name);
        inviteText.Write(() => Invitations.Named("Lobby/InvitationTemplate", name).Replace("{[GAME_NAME]}", room));
        Open("Lobby/AnInvitation", "Lobby/Join", () => AcceptInvitation(data.RoomId), declined: null);
        // Has to come after Open, which sets roomId to null; set any earlier, it would be lost and
        // Withdraw could not find this letter.
        roomId = data.RoomId;
    }

    /// <summary>Somebody has this player among his friends, and asks for the same.</summary>
    public void Activate(PlayerInfo friend)
    {
        (string name, Guid id) = (RichText.Plain(friend.PlayerStats.Name ?? ""), friend.PlayerStats.Id);
        inviteText.Write(() => Invitations.Named("Lobby/FriendRequest", name));
        FriendsLogic friends = LobbyLogic.Instance.FriendsLogic;
        // Both answers use the id read above, and unlike with a room, a refusal is passed on.
        Open("Lobby/FriendRequestTitle", "Common/Yes", () => friends.AcceptInvitation(id), () => friends.RejectInvitation(id));
    }

    void Open(string titleTerm, string acceptTerm, Action accepted, Action? declined)
    {
        (title.Term, accept.Label.Term, this.declined, roomId) = (titleTerm, acceptTerm, declined, null);
        // Without this the answers to earlier letters would still hang on the button and run
        // together with the new one.
        accept.Click.RemoveAll();
        accept.Click.Add(() =>
        {
            Play(SoundEnum.GuiUpperBeltClick);
            // Closing comes before the answer, so that a letter opened in the course of it is not
            // closed again at once.
            Close();
            accepted();
        });
        accept.Object.SetActive(true);
        // A letter that is already open gets its new words where it is, and does not slide in a
        // second time.
        if (Object.ActiveSelf)
        {
            Object.Get<OpensQuietly>()!.BeginAnew();
            return;
        }
        Object.SetActive(true);
        // Starts with its middle 132 / 2 = 66 above the top edge, just out of sight, and slides to
        // -66 - 8 = -74, where 8 are left between the edge and the letter.
        Rect.AnchoredPosition = new(0, Height / 2);
        Rect.TweenAnchoredY(-Height / 2 - Margin, SlideSeconds).Unscaled();
    }

    /// <summary>
    /// The way into the match is noted before joining, so that it is already set when JoinRoom
    /// runs.
    /// </summary>
    void AcceptInvitation(string roomId)
    {
        AnalyticsEventData.matchLaunchMethod = MatchLaunchMethods.inviteReceived;
        lobby.JoinRoom(roomId);
    }

    public void DeclineInvitation()
    {
        Play(SoundEnum.GuiUpperBeltClick);
        Close();
        declined?.Invoke();
    }

    /// <summary>Nobody can join that room any more.</summary>
    public void Withdraw(string? closedRoom)
    {
        // A friend request holds no room id, so the closing of a named room leaves it open, as it
        // does a letter for another room.
        if (roomId == closedRoom) Close();
    }

    public void Close() => Object.SetActive(false);
}
