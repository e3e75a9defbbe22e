using System.Xml.Serialization;
using Velmor.Multiplayer.Data;

namespace Velmor.Server;

/// <summary>The first use of each record takes some milliseconds, which no player should wait for.</summary>
static class WarmUp
{
    public static void Run()
    {
        foreach (var type in typeof(LobbyRoom).Assembly.GetTypes().Where(type => type.Namespace == typeof(LobbyRoom).Namespace && type is { IsPublic: true, IsClass: true, IsAbstract: false, IsGenericType: false }))
            if (type.GetConstructor([]) is { } make)
                new XmlSerializer(type).Serialize(TextWriter.Null, make.Invoke([]));
    }
}
