using Velmor.Multiplayer;
using Velmor.Multiplayer.Messages;
using Data = Velmor.Multiplayer.Data;

namespace Velmor.UI;

/// <summary>What all chats have in common: the lines that a match brings itself, and the way to the others.</summary>
static class ChatTalk
{
    public const int NUMBER_OF_MESSAGES_ALLOWED = 5;
    /// <summary>In seconds.</summary>
    public const float REQUIRED_MESSAGES_INTERVAL = 2, SPAM_PENALTY_DURATION = 5;

    public static string OwnName => PlayerInfo.me.PlayerStats.Name ?? "";
    public static string OwnPrefix => ChatMessage.PrefixOf(PlayerInfo.me.Faction);

    public static AntiSpamTimer NewSpamLimit() => new(NUMBER_OF_MESSAGES_ALLOWED, REQUIRED_MESSAGES_INTERVAL, SPAM_PENALTY_DURATION);
    public static string SpamWarning => $"<color=red>{Texts.Get("Lobby/ChatSpamWarning")}</color>";

    /// <summary>Who plays which faction, then a free line.</summary>
    public static IEnumerable<ChatMessage> Seats() => MultiplayerController.Instance.playersInGame.Select(SeatLine).Append(new(""));

    static ChatMessage SeatLine(PlayerData seat) =>
        new(isLobbyChat: false, isGlobalChat: false, ChatMessage.PrefixOf(seat.Faction), NameAt(seat), Texts.Get($"FactionMat/{(Faction)seat.Faction}"));

    /// <summary>After a return the seats of those who have left are called "Bot", but they may come back, too.</summary>
    static string NameAt(PlayerData seat) =>
        GameLogic.Services.GameServices.CurrentGame?.GameManager?.GetPlayerByFaction((Faction)seat.Faction)?.Name ?? seat.Name;

    /// <summary>None for lines that nobody's faction stands before.</summary>
    public static Sprite? EmblemOf(ChatMessage line) =>
        line.GetFactionPrefix() is ['^', >= '0' and <= '6' and var digit, ..] ? SkinPictures.Get($"{(Faction)(digit - '0')}Logo") : null;

    /// <summary>Names and words of people are shown as they were typed; only this device's own notices have tags.</summary>
    public static (string Name, string Text) TextsOf(ChatMessage line) =>
        (RichText.Plain(line.GetPlayerName()), line.IsNotice() ? line.GetMessage() : RichText.Plain(line.GetMessage()));

    public static void Send(ChatMessage line)
    {
        ChatHistory.Note(line);
        if (!line.IsLobbyChat())
        {
            MultiplayerController.Instance.SendMessageToOtherPlayers(line);
            return;
        }
        string body = RequestController.GenerateStringFromMessage(new Data.Message(GameSerializer.JsonMessageSerializer(line)));
        RequestController.RequestPostCall(MultiplayerController.ROOM_SERVICE + "Message", body, asJson: false, static _ => { }, null);
    }
}
