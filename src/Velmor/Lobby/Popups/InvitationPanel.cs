using Velmor.Analytics;
using static Velmor.Multiplayer.LobbyClick;

namespace Velmor.Multiplayer;

/// <summary>A letter from somebody who asks this player into a room. It lies over the lobby and keeps nobody from going on; a newer one takes its place.</summary>
public sealed class InvitationPanel : Component
{
    const float Width = 300, Height = 132, Margin = 8, SlideSeconds = 0.25f;

    Lobby lobby = null!;
    Label inviteText = null!;
    Button accept = null!;

    public static InvitationPanel Make(SceneObject parent, Lobby lobby)
    {
        SceneObject letter = Skin.Parchment(parent, "Invitation").Place(new Vector2(0.5f, 1), new(Width, Height), new(0, -Height / 2 - Margin));
        var panel = letter.Add<InvitationPanel>();
        panel.lobby = lobby;
        Skin.Picture(letter, "Sign", "Invite").At(16, 14, 26, 26).Color = Palette.Ink;
        Label title = Skin.Title(letter, "Title", "Lobby/AnInvitation").At(50, 12, 234, 30);
        (title.Size, title.Align, title.Color, title.AutoSize, title.Wrap) = (20, Alignment.MiddleLeft, Palette.Ink, (11, 20), false);
        panel.inviteText = Skin.Text(letter, "Text", size: 13).At(18, 42, 264, 40);
        (panel.inviteText.Color, panel.inviteText.AutoSize) = (Palette.Ink, (9, 13));
        panel.accept = Skin.Button(letter, "Accept", "Lobby/Join", ButtonKind.Main).At(18, 82, 120, 40);
        Skin.Button(letter, "Decline", "Lobby/NoThanks").At(152, 87, 110, 31).Click.Bind(panel.DeclineInvitation);
        letter.SetActive(false);
        return panel;
    }

    public void Activate(Data.InvitationReceived data)
    {
        inviteText.Write(() => Texts.Get("Lobby/InvitationTemplate").Replace("{[GAME_NAME]}", RichText.Plain(data.RoomName)).Replace("{[PLAYER_NAME]}", RichText.Plain(data.Name)));
        accept.Click.RemoveAll();
        accept.Click.Add(() => AcceptInvitation(data.RoomId));
        accept.Object.SetActive(true);
        if (Object.ActiveSelf) return;
        Object.SetActive(true);
        Rect.AnchoredPosition = new(0, Height / 2);
        Rect.TweenAnchoredY(-Height / 2 - Margin, SlideSeconds).Unscaled();
    }

    void AcceptInvitation(string roomId)
    {
        Play(SoundEnum.GuiUpperBeltClick);
        AnalyticsEventData.matchLaunchMethod = MatchLaunchMethods.inviteReceived;
        lobby.JoinRoom(roomId);
        Close();
    }

    public void DeclineInvitation()
    {
        Play(SoundEnum.GuiUpperBeltClick);
        Close();
    }

    public void Close() => Object.SetActive(false);
}
