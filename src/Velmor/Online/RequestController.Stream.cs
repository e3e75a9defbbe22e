namespace Velmor.Multiplayer;

/// <summary>
/// Some calls begin the numbering of messages anew. Every call names the stream that it belongs to, so that neither side
/// takes something late for something new.
/// </summary>
public static partial class RequestController
{
    const string StreamHeader = "Velmor-Stream";
    /// <summary>In seconds. Nothing else is sent meanwhile: what a poll brought could be older or newer than the answer.</summary>
    const float LongestBeginning = 20;

    static readonly string[] beginnings =
    [
        MultiplayerController.LOGIN_SERIVCE + "SimpleLogin",
        MultiplayerController.RECONNECT_SERVICE + "Reconnect",
        MultiplayerController.GAME_SERVICE + "Reconnect",
        MultiplayerController.GAME_SERVICE + "Spectate",
        // Here it could be about the room before.
        MultiplayerController.LOBBY_SERVICE + "JoinRoom",
        MultiplayerController.LOBBY_SERVICE + "CreateAndJoinRoom",
        MultiplayerController.LOBBY_SERVICE + "LeaveRoomAndJoinLobby",
    ];

    static int stream;
    static HttpCall? beginning;

    /// <summary>Replies to a call of an earlier stream come to nobody.</summary>
    static Action<T> OfThisStream<T>(Action<T> callback)
    {
        int sentIn = stream;
        return reply =>
        {
            if (sentIn == stream) callback(reply);
        };
    }

    static void BeginStream(HttpCall call)
    {
        stream++;
        beginning = call;
        // Whoever takes a match up again must not be led out of it by what still waits from his leaving.
        if (!call.Address.EndsWith(beginnings[0], StringComparison.Ordinal)) behindLastSteps.Clear();
        // Whatever is on its way belongs to the stream before.
        gettingUpdate = false;
        sendingAction = false;
        call.TimeLimit = LongestBeginning;
    }

    static void EndBeginning(HttpCall call)
    {
        if (call == beginning) beginning = null;
    }
}
