/*
 * Runs the server process from its first line to its last, and turns the failures expected at the
 * start into a message and exit code 1. Main reads the options and passes them to Run, which loads
 * the settings, opens store, core and door, prints the addresses and lets a background task tick
 * the core once a second. Stopped holds Run until a signal or the console asks for the end. Then
 * the timer stops first and the door, the certificate, the line writer and the store are disposed
 * in that order, so the store outlives what uses it.
 */
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text.Json;
using Microsoft.AspNetCore.Connections;
using Microsoft.Data.Sqlite;

namespace Velmor.Server;

public static class Program
{
    public static async Task<int> Main(string[] arguments)
    {
        // No options with an empty problem means that only the help is wanted, which counts as
        // success; a problem is printed above the help and gives 1.
        if (ServerOptions.Read(arguments, out var problem) is not { } options)
        {
            Console.WriteLine(problem == "" ? ServerOptions.Help : $"{problem}\n{ServerOptions.Help}");
            return problem == "" ? 0 : 1;
        }
        try
        {
            await Run(options);
            return 0;
        }
        catch (JsonException e)
        {
            Console.Error.WriteLine($"{SettingsFile.PathIn(options.Data)} cannot be read: {e.Message}");
        }
        catch (SqliteException e)
        {
            Console.Error.WriteLine(SqliteStore.Explain(e, options.Data));
        }
        catch (CryptographicException e) when (options.Network)
        {
            Console.Error.WriteLine($"This system cannot make or use the key that --network needs: {e.Message}");
            Console.Error.WriteLine("Start the server on another machine, or without --network: then only games on this machine reach it.");
        }
        catch (SocketException e)
        {
            Console.Error.WriteLine($"The server may not use its port: {e.Message}. Those below 1024 belong to the system.");
        }
        catch (IOException e) when (e.InnerException is AddressInUseException)
        {
            // Has to stand before the next handler, which takes every other IOException and would
            // blame the data folder for a port in use.
            Console.Error.WriteLine($"{e.Message} Choose another with --port; that of --network is the NetworkPort in settings.json.");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"The server cannot keep its data in {options.Data}: {e.Message}");
            Console.Error.WriteLine("Name a folder that belongs to its user with --data.");
        }
        return 1;
    }

    static async Task Run(ServerOptions options)
    {
        var settings = LoadSettings(options);
        using var store = options.Memory ? new SqliteStore() : SqliteStore.In(options.Data);
        using var lines = new LineWriter(Console.Out);
        var clock = new SteadyClock(TimeProvider.System);
        var core = new ServerCore(settings, clock, store, line => lines.Write($"{DateTime.Now:yyyy-MM-dd HH:mm:ss} {line}")) { Calendar = TimeProvider.System };
        // The certificate cannot be null here: LoadSettings has made one if --network is set and
        // the settings had none.
        using var certificate = options.Network ? OwnCertificate.Load(settings.Certificate!) : null;
        await using var door = new ServerDoor(core);
        // --port replaces only the port for this machine, and only for this run; the network port
        // comes from the settings alone. The addresses below use the port that Open returns.
        var port = await door.Open(options.Port ?? settings.Port, certificate == null ? null : (settings.NetworkPort, certificate));
        var here = $"http://127.0.0.1:{port}";
        string[] elsewhere = certificate == null ? [] : [.. OwnAddresses().Select(address => $"https://{address}:{settings.NetworkPort}")];
        core.Address = elsewhere.FirstOrDefault(here);

        lines.Write("Ready. Players are asked once for the address of this server, when they play online:");
        lines.Write($"on this machine       {here}");
        foreach (var address in elsewhere)
            lines.Write($"on your own network   {address}/#{OwnCertificate.KeyOf(certificate!)}");
        // Whoever starts it as another user, or with a copy that is none, would wonder where all accounts are.
        var isNew = core.Alone(() => core.Documents.IdsBeginning("account", "", 1)).Count == 0;
        if (!options.Memory)
            lines.Write($"Its data is in {options.Data}{(isNew ? ", without any account yet" : "")}.");

        var timer = new PeriodicTimer(TimeSpan.FromSeconds(1));
        var ticking = Task.Run(async () =>
        {
            // Ticks never overlap: if one takes three seconds, those missed meanwhile become a
            // single one. Disposing the timer makes this wait return false, which ends the loop
            // without an exception.
            while (await timer.WaitForNextTickAsync())
            {
                if (!core.IsAnybodyHere)
                {
                    // Only in a second when nobody is here, and before Tick, so that the core
                    // already works with the corrected time.
                    clock.CatchUp();
                    store.Settle();
                }
                core.Tick();
            }
        });
        await Stopped(core, lines);
        timer.Dispose();
        // A tick may still be running; waiting for it keeps the store and the door from being
        // disposed under it.
        await ticking;
    }

    /// <summary>The first start with other machines let in makes the certificate.</summary>
    static ServerSettings LoadSettings(ServerOptions options)
    {
        var settings = options.Memory ? SettingsFile.New() : SettingsFile.Load(options.Data);
        if (!options.Network || settings.Certificate != null)
            return settings;
        settings = settings with { Certificate = OwnCertificate.Make() };
        // Saved so that the next start shows the same key in its address; with --memory each start
        // with --network makes a new one.
        if (!options.Memory)
            SettingsFile.Save(options.Data, settings);
        return settings;
    }

    /// <summary>Until "stop" is typed, or the system asks for the end.</summary>
    static async Task Stopped(ServerCore core, LineWriter lines)
    {
        var stop = new TaskCompletionSource();
        void Signalled(PosixSignalContext signal)
        {
            // Without this the system would end the process at once, and Run could not close
            // anything.
            signal.Cancel = true;
            // Two signals, or a signal and a typed "stop", may both get here; SetResult would
            // throw the second time.
            stop.TrySetResult();
        }
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Signalled);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Signalled);
        var console = new ServerConsole(core);
        // A background thread, because one that waits for input would otherwise keep the process
        // alive after Run is over. If the lines run out, it just ends and the server runs on until
        // a signal comes.
        new Thread(() =>
        {
            foreach (var line in Terminal.Lines())
            {
                if (console.Run(line) is not { } answer)
                {
                    stop.TrySetResult();
                    return;
                }
                lines.Write(answer);
            }
        }) { IsBackground = true, Name = "Console" }.Start();
        await stop.Task;
    }

    /// <summary>First that of the card with a way out: others lead to what runs on this machine alone.</summary>
    static IEnumerable<IPAddress> OwnAddresses() => NetworkInterface.GetAllNetworkInterfaces()
        .Where(card => card.OperationalStatus == OperationalStatus.Up)
        .Select(card => card.GetIPProperties())
        .OrderByDescending(card => card.GatewayAddresses.Count > 0)
        .SelectMany(card => card.UnicastAddresses)
        .Select(found => found.Address)
        .Where(address => address.AddressFamily == AddressFamily.InterNetwork && !IPAddress.IsLoopback(address));
}
