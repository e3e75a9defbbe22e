namespace PentrixNet.Foundation;

/// <summary>The root of the kit.</summary>
public sealed partial class CoreApplication : Component
{
    static CoreApplication() => App.Resetting += () => Host = null;

    /// <summary>The game around the kit; null until it has introduced itself.</summary>
    public static IKitHost? Host { get; set; }
}
