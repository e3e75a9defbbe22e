/// <summary>Remembers which background the menu showed last.</summary>
public sealed class SaveBackgroundIndex : Component
{
    public static readonly string BackgroundPrefs = "BackgroundIndex";

    static SaveBackgroundIndex() => App.Resetting += () => BackgroundIndex = 0;

    /// <summary>The number of the background that the menu shows.</summary>
    public static int BackgroundIndex { get; set; }

    /// <summary>The name that the background has in its bundle, sharp or soft.</summary>
    public static string PictureOf(int index) => $"Background_Menu_{index:00}";

    protected override void OnApplicationQuit() => Remember();

    /// <summary>A game can also be left from the match.</summary>
    protected override void OnDestroyed() => Remember();

    static void Remember()
    {
        Prefs.SetInt(BackgroundPrefs, BackgroundIndex);
        Prefs.Save();
    }
}
