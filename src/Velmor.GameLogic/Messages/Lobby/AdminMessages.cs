/*
 * Turns notices from the servers into chat entries in the player's language. Each notice is JSON
 * within JSON: the outer AdminMessage gives the order by its Counter, and its Message text is read
 * again as a ServerUpdate with one text per language. ExecuteLogic first reads the whole batch and
 * only then adds to the chat of OnlineSeats.Current.
 */
using Newtonsoft.Json;
using Velmor.GameLogic.Services;
using Velmor.Multiplayer.Data;
using Velmor.Utilities;

namespace Velmor.Multiplayer.Messages;

/// <summary>Notices of the people who run the servers.</summary>
public class AdminMessages(List<string> messages) : AnyRoomMessage
{
    /// <summary>Each the JSON of an <see cref="AdminMessage"/>.</summary>
    public List<string>? Messages { get; private set; } = messages;

    protected override void ExecuteLogic(ILobby lobby, IPlayerList playerList, IGameList gameList, IAnyGameRoom gameRoom)
    {
        List<string> notices;
        try
        {
            var inOrder = (Messages ?? []).ConvertAll(Read<AdminMessage>).OrderBy(notice => notice.Counter);
            // The spread runs the lazy ordering and inner reading here, inside the try, so that a
            // damaged inner text is caught as well.
            notices = [.. inOrder.Select(notice => InPlayersLanguage(Read<ServerUpdate>(notice.Message)))];
        }
        catch (JsonException error)
        {
            GameServices.Log.Warning($"The notices cannot be read: {error.Message}");
            return;
        }
        // Reached only when the whole batch was readable; one damaged notice keeps the others out
        // too.
        foreach (var notice in notices)
            OnlineSeats.Current.AddServerUpdate(new ChatMessage(true, false, "", "", notice));
    }

    /// <summary>
    /// Hides the inherited Read, which logs and returns null. This one throws on an empty result,
    /// so that the catch above ends the whole batch.
    /// </summary>
    static new T Read<T>(string text) where T : class =>
        GameSerializer.JsonObjectDeserializer<T>(text) ?? throw new JsonSerializationException("A notice is empty");

    static string InPlayersLanguage(ServerUpdate notice) => GameServices.Texts.Language.ToLowerInvariant() switch
    {
        "english" => notice.English,
        "french" => notice.French,
        "italian" => notice.Italian,
        "german" => notice.German,
        "spanish" => notice.Spanish,
        "polish" => notice.Polish,
        "russian" => notice.Russian,
        "brazilian portuguese" => notice.Brazilian,
        "japanese" => notice.Japanese,
        "simplified chinese" => notice.SimplifiedChinese,
        "traditional chinese" => notice.TraditionalChinese,
        _ => "",
    };
}
