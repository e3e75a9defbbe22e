using Velmor.Multiplayer.Messages;

namespace Velmor.Multiplayer.Data;

/// <summary>What most requests carry. Whoever reads one takes nothing for granted: a missing room id becomes the reader's own.</summary>
public class Data
{
    public Data() => RoomId = PlayerInfo.me.RoomId;
    public Data(string roomId) => RoomId = roomId;

    public string RoomId { get; set; }
}

/// <summary>Names the running match.</summary>
public class Game : Data
{
    public Game() => (Asynchronous, Ranked) = (OnlineSeats.Current.Asynchronous, OnlineSeats.Current.Ranked);
    public Game(string gameId, bool ranked, bool asynchronous) : base(gameId) => (Asynchronous, Ranked) = (asynchronous, ranked);

    public bool Asynchronous { get; set; }
    public bool Ranked { get; set; }
}

/// <summary>Steps on their way to the server, each the text of a message.</summary>
public class Action : Game
{
    public Action() { }
    public Action(string text) => Actions = [text];
    public Action(List<string> texts) => Actions = texts;

    public List<string> Actions { get; set; } = [];
}

public class ErrorLogData
{
    public ErrorLogData() { }
    public ErrorLogData(string gameVersion, string logType, string logString, string stackTrace)
        => (GameVersion, LogType, LogString, StackTrace) = (gameVersion, logType, logString, stackTrace);

    public string GameVersion { get; set; } = "";
    public string LogType { get; set; } = "";
    public string LogString { get; set; } = "";
    public string StackTrace { get; set; } = "";
}
