namespace Velmor.Multiplayer;

/// <summary>
/// Which server it is: the one of the command line, the one that worked last, or the one that a file names. A new address in
/// that file counts more than what was kept before it.
/// </summary>
public static partial class ServerEndpoints
{
    const string KeptKey = "Online_Server", KeptInsteadOfKey = "Online_ServerInsteadOf";
    /// <summary>In seconds. Somebody waits before a form.</summary>
    const float LongestTrial = 8;

    /// <summary>None while nobody has named one.</summary>
    public static ServerAddress? Server { get; private set; }

    /// <param name="address">from the command line</param>
    public static void Load(string? address = null)
    {
        AddressBook? file = ReadFile();
        answered = none;
        named = address != null ? new() { Server = address }
            : Prefs.Has(KeptKey) && Prefs.GetText(KeptInsteadOfKey) == ServerIn(file) ? new() { Server = Prefs.GetText(KeptKey) }
            : file ?? none;
        Server = ReadNamed();
        Apply();
        ChangeAccounts(usual: Prefs.Has(KeptKey) ? Prefs.GetText(KeptKey) : file?.Server);
        Ask(keep: address != null && file == null);
    }

    /// <summary>Each server has accounts of its own.</summary>
    /// <param name="usual">the address with which an earlier version has signed in</param>
    static void ChangeAccounts(string? usual = null)
    {
        string present = Server?.Identity ?? AuthApiEndpoint;
        if (present != "") LoginController.Instance.UseServer(present, former: ServerAddress.Read(usual ?? "", out _)?.Identity ?? present);
    }

    static string ServerIn(AddressBook? file) => file?.Server ?? file?.ServerEndpoint ?? "";

    static ServerAddress? ReadNamed()
    {
        if (named.Server is not { } text) return null;
        if (ServerAddress.Read(text, out ServerProblem problem) is { } address) return address;
        Log.Error($"The server {text}: {EnglishOf(problem)}");
        named = none;
        return null;
    }

    /// <summary>For the command line and the log.</summary>
    public static string EnglishOf(ServerProblem problem) => problem switch
    {
        ServerProblem.NoHttps => "another machine needs https.",
        ServerProblem.KeyCutOff => "the key behind # is not complete.",
        _ => "this is no address. Write it like https://example.com/.",
    };

    /// <summary>Asks the server for what is not named. To be repeated when the player wants to go online.</summary>
    /// <param name="keep">use it from now on, if it answers</param>
    public static void Ask(bool keep = false)
    {
        if (Server is not { } asked) return;
        NewCall(asked, LongestAnswer).Send(call =>
        {
            if (asked != Server) return;
            if (SettingsIn(call) is { } book) Use(asked, book, keep);
            else Log.Warning($"The server does not tell its settings: {(call.Outcome == HttpOutcome.Reply ? call.Status : call.Error)}");
        });
    }

    /// <summary>Looks for a server under an address that somebody has typed. If it is there, it is the one from now on.</summary>
    /// <returns>the call that can be given up; none if there is nobody to ask</returns>
    public static HttpCall? Try(string typed, Action<ServerProblem> done)
    {
        if (ServerAddress.Read(typed, out ServerProblem problem) is not { } address)
        {
            done(problem);
            return null;
        }
        HttpCall.TrustOnly(address.Key, Server?.Key ?? "");
        HttpCall trial = NewCall(address, LongestTrial);
        // The former server may answer there, and its key is trusted, too.
        trial.CheckCertificate = address.IsProvenBy;
        return trial.Send(call =>
        {
            AddressBook? settings = SettingsIn(call);
            if (settings is { KitClientId: not null })
            {
                named = new() { Server = address.Text };
                Use(address, settings, keep: true);
                done(ServerProblem.None);
                return;
            }
            Apply();
            if (call.Outcome != HttpOutcome.Aborted) done(ProblemOf(call.Outcome, address));
        });
    }

    static HttpCall NewCall(ServerAddress address, float longest) => new("GET", new Uri(address.Base, "settings").AbsoluteUri) { TimeLimit = longest };

    static AddressBook? SettingsIn(HttpCall call) =>
        call is { Outcome: HttpOutcome.Reply, Status: 200 } && call.Text.StartsWith('{') ? Read(call.Text, "The server's settings") : null;

    static ServerProblem ProblemOf(HttpOutcome outcome, ServerAddress address) => outcome switch
    {
        HttpOutcome.Reply => ServerProblem.NoVelmorServer,
        HttpOutcome.Unproven => address.Key == "" ? ServerProblem.KeyMissing : ServerProblem.OtherServer,
        _ => ServerProblem.Silent,
    };

    static void Use(ServerAddress address, AddressBook settings, bool keep)
    {
        (Server, answered) = (address, settings);
        Apply();
        ChangeAccounts();
        if (!keep) return;
        Prefs.SetText(KeptKey, address.Text);
        Prefs.SetText(KeptInsteadOfKey, ServerIn(ReadFile()));
    }
}
