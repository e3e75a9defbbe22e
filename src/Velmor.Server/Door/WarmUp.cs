using System.Xml.Serialization;
using Velmor.Multiplayer.Data;

namespace Velmor.Server;

/// <summary>
/// The first use of each record takes some milliseconds, which no player should wait for. It begins with the first call of
/// any game, long before its player is in the lobby, and so costs an empty server no memory.
/// </summary>
sealed class WarmUp
{
    int begun;

    public void Begin()
    {
        if (begun == 0 && Interlocked.Exchange(ref begun, 1) == 0)
            new Thread(TouchRecords) { IsBackground = true, Priority = ThreadPriority.BelowNormal, Name = "Warm up" }.Start();
    }

    static void TouchRecords()
    {
        foreach (var type in typeof(LobbyRoom).Assembly.GetTypes().Where(IsRecord))
            if (type.GetConstructor([]) is { } make)
                new XmlSerializer(type).Serialize(TextWriter.Null, make.Invoke([]));
    }

    static bool IsRecord(Type type) =>
        type.Namespace == typeof(LobbyRoom).Namespace && type is { IsPublic: true, IsClass: true, IsAbstract: false, IsGenericType: false };
}
