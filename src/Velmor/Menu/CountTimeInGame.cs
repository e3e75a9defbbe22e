/// <summary>Counts the seconds of play over all runs of the program. It stands still while the game does.</summary>
public sealed class CountTimeInGame : GenericSingletonClass<CountTimeInGame>
{
    public const string PREFS_SECONDS = "Seconds", PREFS_MINUTES = "Minutes", PREFS_PLAYTIME = "Playtime";

    /// <summary>Within the current minute, and within the current hour.</summary>
    public static int seconds { get; private set; }
    public static int minutes { get; private set; }
    /// <summary>All of it, in seconds.</summary>
    public static int playtime { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Instance != this) return;
        (seconds, minutes, playtime) = (Prefs.GetInt(PREFS_SECONDS), Prefs.GetInt(PREFS_MINUTES), Prefs.GetInt(PREFS_PLAYTIME));
    }

    protected override void OnFirstRun() => StartRoutine(Count());

    static IEnumerator Count()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            playtime++;
            (seconds, minutes) = (playtime % 60, playtime / 60 % 60);
        }
    }

    protected override void OnApplicationQuit()
    {
        Store(seconds, minutes, playtime);
        Prefs.Save();
    }

    /// <summary>Forgets what is stored; the running count goes on and is stored again at the end.</summary>
    public static void ResetGameTime() => Store(0, 0, 0);

    static void Store(int seconds, int minutes, int playtime)
    {
        Prefs.SetInt(PREFS_SECONDS, seconds);
        Prefs.SetInt(PREFS_MINUTES, minutes);
        Prefs.SetInt(PREFS_PLAYTIME, playtime);
    }
}
