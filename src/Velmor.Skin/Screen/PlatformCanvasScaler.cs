/// <summary>Gives a canvas of the phone presentation its size in units, as soon as the safe area is known.</summary>
public sealed class PlatformCanvasScaler : Component
{
    static readonly Vector2 defaultReferenceResolution = new(568, 320);

    Canvas? canvasScaler;
    float scaleFactor;

    public event Action<float>? OnScaleFactorChanged;

    public float ScaleFactor
    {
        get => scaleFactor;
        set
        {
            if (scaleFactor == value) return;
            scaleFactor = value;
            OnScaleFactorChanged?.Invoke(value);
        }
    }

    /// <summary>Pixels per unit of the plain reference height.</summary>
    public float HeightFactor => Display.Height / defaultReferenceResolution.Y;

    /// <summary>
    /// Makes it a canvas for fingers, never narrower than its reference, where the phone presentation is shown;
    /// on the desktop it stays as it is.
    /// </summary>
    public static SceneObject FitToPhone(SceneObject canvas)
    {
        if (!PlatformManager.IsMobile) return canvas;
        var scaled = canvas.Get<Canvas>()!;
        (scaled.Scaling, scaled.ReferenceSize) = (CanvasScaling.Expand, defaultReferenceResolution * PlatformManager.DeviceScaleFactor);
        canvas.Add<PlatformCanvasScaler>();
        return canvas;
    }

    protected override void OnCreated() => canvasScaler = Object.Get<Canvas>();

    protected override void OnFirstRun() => StartRoutine(ScaleWhenSafeAreaIsKnown());

    IEnumerator ScaleWhenSafeAreaIsKnown()
    {
        do yield return Wait.EndOfFrame;
        while (!PlatformManager.IsSafeAreaInitialized);
        Area safe = PlatformManager.SafetyAreaPixels;
        if (canvasScaler != null)
            canvasScaler.ReferenceSize = defaultReferenceResolution * PlatformManager.DeviceScaleFactor / (new Vector2(safe.Width, safe.Height) / Display.Size);
        ScaleFactor = PlatformManager.DeviceScaleFactor;
    }
}
