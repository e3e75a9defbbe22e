/*
 * Shows the chat with made-up talk, in a match and in bare lobby windows for desktop and phone.
 * AddOnline registers the panels; those in a match are prepared by SetUpTalk, which lays names
 * over the online match from SetUpOnline, while the lobby ones build their own window. After a
 * short delay TalkInMatch or TalkInLobby passes its lines through Hear to MultiplayerController,
 * as if they had been received.
 */
using Velmor.Multiplayer;
using Velmor.Multiplayer.Messages;

namespace Velmor;

public static partial class Gallery
{
    /// <summary>
    /// The index is the seat. SetUpTalk walks the whole list, so it may not hold more names than
    /// SetUpOnline seats players, which is four.
    /// </summary>
    static readonly string[] seated = ["Dunja", "Aleksandra", "Jean-Baptiste", "Ελένη"];

    static void AddOnline()
    {
        // The chat is opened first and the talk begins 0.2 seconds later, so the lines arrive at
        // an open chat. MatchChatClosed sends the same lines without opening it.
        AddInMatch("MatchChat", static hub => Tweens.After(0.5f, () =>
        {
            hub.chat!.ShowChat_OnClick();
            Tweens.After(0.2f, TalkInMatch);
        }), SetUpTalk);
        AddInMatch("MatchChatClosed", static _ => Tweens.After(0.5f, TalkInMatch), SetUpTalk);
        Add("LobbyChat", static canvas =>
        {
            PlayerInfo.me.PlayerStats.Name = seated[1];
            SceneObject panel = Skin.Panel(canvas, "Talk").Place(new(0.5f), new(268, 206));
            Chat.Make(Skin.Group(panel, "Inside").Fill(9, 9, 9, 9), isGlobal: true);
            Tweens.After(0.2f, () => TalkInLobby(isGlobal: true));
        });
        Add("PhoneLobbyChat", static canvas =>
        {
            PlayerInfo.me.PlayerStats.Name = seated[1];
            SceneObject panel = Skin.Panel(canvas, "Talk").Place(new(0.5f), new(600, 400));
            panel.Add<ChatLogic>();
            ChatUIMobile.Make(Skin.Group(panel, "Inside").Fill(12, 12, 12, 12), ChatLogic.ChatType.Room);
            Tweens.After(0.2f, () => TalkInLobby(isGlobal: false));
        });
    }

    /// <summary>A match at one sitting, in which people have names.</summary>
    static void SetUpTalk()
    {
        SetUpOnline(watches: false);
        for (int i = 0; i < seated.Length; i++)
        {
            // Match and online controller keep separate player lists, so the name is written to
            // both. The clocks fall by 411 from seat to seat: 2533, 2122, 1711, 1300.
            GameController.GameManager.players[i].Name = seated[i];
            (MultiplayerController.Instance.playersInGame[i].Name, MultiplayerController.Instance.playersInGame[i].PlayerClock) = (seated[i], 2533 - 411 * i);
        }
    }

    static void TalkInMatch()
    {
        (int Seat, string Text)[] said =
        [
            (2, "Good luck, everybody!"), (0, "I only want the farm at the lake. Nobody else needs it."),
            (1, "We shall see."), (0, "<size=90>Oh no.")
        ];
        // The seat picks both the faction prefix and the name, so seat 2 speaks as Jean-Baptiste
        // with the prefix of the third online player.
        foreach ((int seat, string text) in said)
            Hear(new ChatMessage(false, false, ChatMessage.PrefixOf(MultiplayerController.Instance.playersInGame[seat].Faction), seated[seat], text));
    }

    static void TalkInLobby(bool isGlobal)
    {
        (string Name, string Text)[] said =
        [
            ("corvin_77", "Anybody for a quick three?"), ("Hana Dvořáková", "In ten minutes, yes. I have to feed the cat first."),
            ("Владимир К.", "Кто пробовал Dovida с Militant?"),
            ("Günther", "Once. Never again."), ("", "The server restarts at midnight."), ("corvin_77", "Deal."),
        ];
        foreach ((string name, string text) in said) Hear(new ChatMessage(true, isGlobal, "", name, text));
    }

    static void Hear(ChatMessage line) => MultiplayerController.Instance.ReceivedChatMessage(line);
}
