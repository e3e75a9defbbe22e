using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography.X509Certificates;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.HttpOverrides;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.Extensions.DependencyInjection;

namespace Velmor.Server;

/// <summary>Listens for calls and hands them to the server, one at a time. It knows no rules but how large a call may be.</summary>
sealed class ServerDoor(ServerCore core) : IAsyncDisposable
{
    const int LongestBody = 64 << 10;
    /// <summary>Of the steps that a device has gathered while it was cut off.</summary>
    const int LongestBatch = 256 << 10;
    const int LongestHeaders = 16 << 10;
    /// <summary>Of one household.</summary>
    const int MostConnections = 200;

    readonly CallQueue queue = new(core);
    /// <summary>However many passwords come at once, there is time left for those who play.</summary>
    readonly SemaphoreSlim longTurns = new(Math.Max(1, Environment.ProcessorCount / 2));
    readonly WarmUp warmUp = new();
    WebApplication? application;

    public int NetworkPort { get; private set; }

    /// <param name="network">With a certificate other machines are let in at this second port.</param>
    /// <returns>the port on this machine</returns>
    public async Task<int> Open(int port, (int Port, X509Certificate2 Certificate)? network = null)
    {
        // The smallest server there is: no settings files, no routing, no log of its own.
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.WebHost.UseKestrelCore().UseKestrelHttpsConfiguration().ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Limits.MaxRequestBodySize = LongestBody;
            kestrel.Limits.MaxRequestHeadersTotalSize = LongestHeaders;
            kestrel.Limits.MaxRequestLineSize = LongestHeaders / 2;
            kestrel.Listen(IPAddress.Loopback, port);
            if (network is { } outside)
                kestrel.ListenAnyIP(outside.Port, listen =>
                {
                    // One call after another on each connection, which is all that games do.
                    listen.Protocols = HttpProtocols.Http1;
                    listen.Use(new ConnectionLimit(MostConnections).Before);
                    listen.UseHttps(outside.Certificate);
                });
        });
        application = builder.Build();
        // A web server in front of this one says for whom it calls. It is believed on this machine only.
        application.UseForwardedHeaders(new ForwardedHeadersOptions { ForwardedHeaders = ForwardedHeaders.XForwardedFor });
        application.Run(Answer);
        await application.StartAsync();
        if (network != null)
            NetworkPort = PortOf("https:");
        return PortOf("http:");
    }

    int PortOf(string scheme) => new Uri(application!.Services.GetRequiredService<IServer>().Features.GetRequiredFeature<IServerAddressesFeature>()
        .Addresses.First(address => address.StartsWith(scheme, StringComparison.Ordinal)).Replace("[::]", "localhost")).Port;

    public async ValueTask DisposeAsync()
    {
        if (application != null)
        {
            await application.StopAsync();
            await application.DisposeAsync();
        }
        queue.Dispose();
    }

    async Task Answer(HttpContext context)
    {
        warmUp.Begin();
        var reply = await ReplyTo(context);
        context.Response.StatusCode = reply.Status;
        context.Response.ContentType = reply.ContentType;
        context.Response.ContentLength = reply.Body.Length;
        await context.Response.Body.WriteAsync(reply.Body);
    }

    /// <summary>Nearly every call is a poll, which has nothing to read.</summary>
    Task<ServerReply> ReplyTo(HttpContext context) =>
        context.Features.Get<IHttpRequestBodyDetectionFeature>() is { CanHaveBody: false } ? ReplyTo(context, []) : ReadAndReply(context);

    async Task<ServerReply> ReadAndReply(HttpContext context)
    {
        var isBatch = TargetOf(context).StartsWith(Routes.GameBase + "Velmor/Action", StringComparison.Ordinal);
        if (isBatch && context.Features.Get<IHttpMaxRequestBodySizeFeature>() is { IsReadOnly: false } limit)
            limit.MaxRequestBodySize = LongestBatch;
        using var read = new MemoryStream();
        try
        {
            await context.Request.Body.CopyToAsync(read, context.RequestAborted);
        }
        catch (Microsoft.AspNetCore.Http.BadHttpRequestException e)
        {
            return ServerReply.Refusal(e.Message, e.StatusCode);
        }
        return await ReplyTo(context, read.ToArray());
    }

    Task<ServerReply> ReplyTo(HttpContext context, byte[] body)
    {
        var target = TargetOf(context);
        var (path, query) = target.IndexOf('?') is >= 0 and var end ? (target[..end], target[(end + 1)..]) : (target, "");
        var request = new ServerRequest(context.Request.Method, path, query, context.Request.Headers, body,
            SenderOf(context.Connection.RemoteIpAddress)) { Scheme = context.Request.Scheme };
        return core.TakesLong(request) ? TakeTime(request, context.RequestAborted) : queue.Take(request);
    }

    async Task<ServerReply> TakeTime(ServerRequest request, CancellationToken aborted)
    {
        await longTurns.WaitAsync(aborted);
        try
        {
            return core.Handle(request);
        }
        finally
        {
            longTurns.Release();
        }
    }

    /// <summary>As it was sent: devices escape slashes in two of them.</summary>
    static string TargetOf(HttpContext context) => context.Features.GetRequiredFeature<IHttpRequestFeature>().RawTarget;

    /// <summary>Whoever has one of the newer addresses has all that begin like it, and would be somebody else with each of them.</summary>
    internal static string SenderOf(IPAddress? address)
    {
        const int OwnPart = 8;
        if (address == null)
            return "";
        if (address.AddressFamily == AddressFamily.InterNetwork)
            return address.ToString();
        if (address.IsIPv4MappedToIPv6)
            return address.MapToIPv4().ToString();
        var bytes = address.GetAddressBytes();
        if (!address.IsIPv6LinkLocal)
            Array.Clear(bytes, OwnPart, bytes.Length - OwnPart);
        return new IPAddress(bytes).ToString();
    }
}
