namespace Velmor.Engine;

/// <summary>Text resources that ship with the game.</summary>
public static class DataFiles
{
    /// <summary>The text of the resource with this name, with or without its extension; null and an error in the log if there is none.</summary>
    public static string? ReadText(string name) => Read(name, PathOf(name));

    public static TextRead ReadTextAsync(string name)
    {
        string path = PathOf(name);
        return new(Task.Run(() => Read(name, path)));
    }

    static string? Read(string name, string path)
    {
        try
        {
            return File.ReadAllText(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The resource {name} cannot be read: {error.Message}");
            return null;
        }
    }

    static string PathOf(string name)
    {
        string path = Path.Combine(Folders.Data, "Resources", name);
        return File.Exists(path) ? path : path + ".txt";
    }
}

/// <summary>A text that is being read in the background. A routine may wait for it.</summary>
public sealed class TextRead : IAwaited
{
    readonly Task<string?> task;

    internal TextRead(Task<string?> task) => this.task = task;

    public bool IsDone => task.IsCompleted;
    /// <summary>Null before it is done, and when there is none.</summary>
    public string? Text => task.IsCompletedSuccessfully ? task.Result : null;
}
