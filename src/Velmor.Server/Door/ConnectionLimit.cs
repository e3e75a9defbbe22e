using System.Net;
using Microsoft.AspNetCore.Connections;

namespace Velmor.Server;

/// <summary>So many connections at once for each sender. Each of them can hold a call that never ends, and with it memory.</summary>
sealed class ConnectionLimit(int most)
{
    readonly Lock gate = new();
    readonly Dictionary<string, int> open = [];

    public ConnectionDelegate Before(ConnectionDelegate next) => async connection =>
    {
        var sender = ServerDoor.SenderOf((connection.RemoteEndPoint as IPEndPoint)?.Address);
        try
        {
            if (Count(sender, 1) <= most)
                await next(connection);
        }
        finally
        {
            Count(sender, -1);
        }
    };

    int Count(string sender, int change)
    {
        lock (gate)
        {
            var count = open.GetValueOrDefault(sender) + change;
            if (count == 0)
                open.Remove(sender);
            else
                open[sender] = count;
            return count;
        }
    }
}
