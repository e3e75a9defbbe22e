using System.Globalization;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Velmor.Bench;

/// <summary>
/// The connection of one device, with nothing but what its calls need: thousands of usual ones keep a processor busier than
/// the server does, and the benchmark would measure itself.
/// </summary>
sealed class PlainConnection(int port, string token) : IDisposable
{
    const int UsualReply = 2048;

    readonly Socket socket = new(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
    byte[] buffer = new byte[UsualReply];

    /// <summary>Posts the text, or asks when there is none.</summary>
    public async Task<(int Status, string Text)> Call(string path, string? xml)
    {
        if (!socket.Connected)
            await socket.ConnectAsync(IPAddress.Loopback, port);
        await socket.SendAsync(Request(path, xml));
        var (read, begin, end) = (0, 0, int.MaxValue);
        while (read < end)
        {
            if (read == buffer.Length)
                Array.Resize(ref buffer, 2 * read);
            var more = await socket.ReceiveAsync(buffer.AsMemory(read));
            if (more == 0)
                throw new IOException("The server has closed a connection.");
            read += more;
            if (begin == 0 && (begin = EndOfHead(read)) > 0)
                end = begin + LengthOfBody(begin);
        }
        var status = int.Parse(buffer.AsSpan("HTTP/1.1 ".Length, 3), CultureInfo.InvariantCulture);
        return (status, Encoding.UTF8.GetString(buffer, begin, end - begin));
    }

    public void Dispose() => socket.Dispose();

    byte[] Request(string path, string? xml)
    {
        var head = $"{(xml == null ? "GET" : "POST")} {path} HTTP/1.1\r\nHost: 127.0.0.1\r\nAuthorization: Bearer {token}\r\n";
        return Encoding.UTF8.GetBytes(xml == null
            ? $"{head}\r\n"
            : $"{head}Content-Type: application/xml; charset=utf-8\r\nContent-Length: {Encoding.UTF8.GetByteCount(xml)}\r\n\r\n{xml}");
    }

    /// <returns>0 as long as it is not all there</returns>
    int EndOfHead(int read)
    {
        var end = "\r\n\r\n"u8;
        var found = buffer.AsSpan(0, read).IndexOf(end);
        return found < 0 ? 0 : found + end.Length;
    }

    int LengthOfBody(int begin)
    {
        var name = "Content-Length: "u8;
        var head = buffer.AsSpan(0, begin);
        var number = head[(head.IndexOf(name) + name.Length)..];
        return int.Parse(number[..number.IndexOf((byte)'\r')], CultureInfo.InvariantCulture);
    }
}
