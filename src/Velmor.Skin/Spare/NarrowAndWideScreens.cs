/// <summary>Makes a panel a little smaller on screens as narrow as a tablet's.</summary>
public sealed class ScaleDownOnNarrowScreen : Component
{
    const float NarrowFrom = 0.74f;

    public float scale = 0.92f;

    protected override void OnFirstRun()
    {
        if (Display.Height / Display.Width >= NarrowFrom) Transform.LocalScale = new(scale);
    }
}

/// <summary>Folds an element of the lobby away on very wide screens, which have little height for it.</summary>
public sealed class LobbyGameTypeShrinker : Component
{
    public const float MINIMUM_WIDE_SCREEN_ASPECT_RATION = 2;

    protected override void OnFirstRun()
    {
        if (PlatformManager.ScreenAspectRatio > MINIMUM_WIDE_SCREEN_ASPECT_RATION) Rect.SizeDelta = Rect.SizeDelta with { Y = 0 };
    }
}
