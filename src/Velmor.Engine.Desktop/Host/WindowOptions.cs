namespace Velmor.Engine.Desktop;

/// <summary>How the window starts.</summary>
public sealed record WindowOptions
{
    public string Title { get; init; } = "Velmor";
    public int Width { get; init; } = 1280;
    public int Height { get; init; } = 720;
    /// <summary>The size was asked for on the command line: what the game's options say about it waits until the next start.</summary>
    public bool KeepSize { get; init; }
    /// <summary>
    /// Of the board picture, 0 to 5, whatever the game's options say;
    /// null leaves the choice to them and starts with what the graphics card can do.
    /// </summary>
    public int? Quality { get; init; }
    /// <summary>Save a picture to this file and quit.</summary>
    public string? Shot { get; init; }
    /// <summary>Seconds after the first frame at which the picture is taken.</summary>
    public float ShotAfter { get; init; }
}
