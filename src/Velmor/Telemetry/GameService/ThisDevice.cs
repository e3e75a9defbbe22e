using System.Text;

/// <summary>
/// Stands in where no store and no system keeps achievements: nobody signs in, and a file beside the preferences holds
/// what was achieved. Each of the two files makes good what the other has lost.
/// </summary>
public sealed class ThisDevice : IGamePlatform
{
    readonly string file = Path.Combine(Folders.Persistent, "awards.txt");
    HashSet<string>? completed;
    bool willWrite;

    static ThisDevice() => App.Resetting += () => (AchievementCompleted, ListWanted) = (null, null);

    /// <summary>Told what has just been achieved, for a notice.</summary>
    public static event Action<Achievements>? AchievementCompleted;
    /// <summary>Somebody wants to see all achievements. Whoever shows them calls back when they are closed.</summary>
    public static event Action<Action>? ListWanted;

    public event Action<AuthenticationStatus, string?>? StatusChanged { add { } remove { } }

    public bool IsAvailable => false;
    public PlatformPlayer? Player => null;
    public bool KeepsAchievements => true;

    HashSet<string> Completed => completed ??= Read();

    public void Authenticate() { }
    public void FetchIdentitySignature(Action<object> done) => done("");

    public void ReportAchievement(string id, double progress, Action<string?> done)
    {
        bool isNew = progress >= 100 && Completed.Add(id);
        if (isNew) WriteSoon();
        done(null);
        if (isNew && Enum.TryParse(id, out Achievements achievement)) AchievementCompleted?.Invoke(achievement);
    }

    public void LoadAchievements(Action<IReadOnlyList<AchievementState>?, string?> done) =>
        done([.. Enum.GetNames<Achievements>().Select(id => new AchievementState(id, Completed.Contains(id)))], null);

    public void ShowAchievements(Action closed) => ListWanted?.Invoke(closed);

    /// <summary>Whatever can still be read in a damaged file counts.</summary>
    HashSet<string> Read()
    {
        var known = Enum.GetValues<Achievements>().Where(AchievementManager.WasUnlockedHere).Select(static achievement => achievement.ToString()).ToHashSet();
        try
        {
            if (File.Exists(file)) known.UnionWith(File.ReadLines(file).Where(static line => Enum.IsDefined(typeof(Achievements), line)));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The awards cannot be read: {error.Message}");
        }
        return known;
    }

    /// <summary>Once for all that comes in the same frame.</summary>
    void WriteSoon()
    {
        if (willWrite) return;
        willWrite = true;
        MainThread.Post(() =>
        {
            willWrite = false;
            Write();
        });
    }

    void Write()
    {
        try
        {
            SafeFile.Write(file, Encoding.UTF8.GetBytes(string.Concat(Completed.Select(static id => id + "\n"))));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The awards cannot be written: {error.Message}");
        }
    }
}
