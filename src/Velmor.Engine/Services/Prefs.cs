namespace Velmor.Engine;

/// <summary>Small values that outlive the program. Changes reach the disk at the end of the same frame.</summary>
public static class Prefs
{
    static OrderedDictionary<string, object>? values;
    static string? file;
    static bool keepsFile = true, changed, changedInPassing;

    static OrderedDictionary<string, object> Values => values ??= Read();

    public static int GetInt(string key, int whenMissing = 0) => Get(key, whenMissing);
    public static float GetFloat(string key, float whenMissing = 0) => Get(key, whenMissing);
    public static string GetText(string key, string whenMissing = "") => Get(key, whenMissing);

    /// <summary>A value of another type counts as missing.</summary>
    static T Get<T>(string key, T whenMissing) => Values.TryGetValue(key, out object? value) && value is T found ? found : whenMissing;

    public static void SetInt(string key, int value) => Set(key, value);
    public static void SetFloat(string key, float value) => Set(key, value);
    public static void SetText(string key, string value) => Set(key, value);

    /// <summary>
    /// For counters that change all the time: each write takes a moment.
    /// They reach the disk with the next other change, at the latest at the end of the program.
    /// </summary>
    public static void SetInPassing(string key, string value) => changedInPassing |= Put(key, value);
    public static void SetInPassing(string key, int value) => changedInPassing |= Put(key, value);

    /// <summary>The latest attempt to write them failed: what is chosen now may be forgotten when the program ends.</summary>
    public static bool CannotBeKept { get; private set; }

    static void Set(string key, object value) => changed |= Put(key, value);

    static bool Put(string key, object value)
    {
        if (Values.TryGetValue(key, out object? old) && old.Equals(value)) return false;
        Values[key] = value;
        return true;
    }

    public static bool Has(string key) => Values.ContainsKey(key);

    public static void Delete(string key) => changed |= Values.Remove(key);

    public static void DeleteAll()
    {
        changed |= Values.Count > 0;
        Values.Clear();
    }

    /// <summary>Writes now what would be written later anyway.</summary>
    /// <returns>whether everything is on the disk</returns>
    public static bool Save()
    {
        changed |= changedInPassing;
        WriteChanges();
        return !changedInPassing;
    }

    /// <summary>Reads and writes the file of the present profile.</summary>
    public static void UseFile() => BeginWith(null, isFileKept: true);

    /// <summary>Begins empty and never touches the disk. For tests.</summary>
    public static void UseMemory() => BeginWith([], isFileKept: false);

    /// <param name="known">null to read them from the file when somebody asks</param>
    static void BeginWith(OrderedDictionary<string, object>? known, bool isFileKept)
    {
        values = known;
        file = null;
        keepsFile = isFileKept;
        changed = changedInPassing = CannotBeKept = false;
    }

    static OrderedDictionary<string, object> Read()
    {
        file = Path.Combine(Folders.Persistent, "preferences.txt");
        if (PrefsFile.Read(file) is { } known) return known;
        file = null;   // whatever it holds, nothing replaces it
        return [];
    }

    internal static void WriteChanges()
    {
        if (!changed) return;
        (changed, changedInPassing) = (false, keepsFile);   // what cannot be written is tried again at the next change, or at the end of the program
        CannotBeKept = keepsFile;
        if (!keepsFile || file == null) return;
        try
        {
            PrefsFile.Write(file, Values);
            changedInPassing = CannotBeKept = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The preferences cannot be written: {error.Message}");
        }
    }
}
