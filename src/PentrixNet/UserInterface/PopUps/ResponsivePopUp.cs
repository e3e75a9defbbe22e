/*
 * Sizes the box of a pop-up by changing the reference size and the scaling of its canvas, then
 * scales the box by the ratio of the display mode. OnCreated finds the canvas and must do so
 * before anything can be laid out. OnEnabled lays out at once, while later changes of aspect or
 * display mode only set a flag, which OnFrame answers with one LayOut. Fades run as routines on
 * the group and share a counter, by which a newer fade ends an older one.
 */
using PentrixNet.Foundation;
using PentrixNet.Utils;
using DisplayMode = PentrixNet.Foundation.Preferences.DisplayMode;

namespace PentrixNet.UserInterface;

/// <summary>Sizes the box of a pop-up for the screen and fades the whole pop-up. It stands beside the pop-up's canvas.</summary>
public sealed class ResponsivePopUp : Component
{
    public enum FadeType { In, Out }
    public enum ResponsiveScope { Global, PerDisplayMode }
    public enum ResponsiveStrategy { FixedSize, FillSpace }

    /// <param name="size">of the box as it was designed</param>
    public sealed record ResponsiveSettings(ResponsiveStrategy strategy, Vector2 size);

    const string _kModuleName = "ResponsivePopUp";
    const float fadeDuration = 0.3f;

    Canvas? canvas;
    Vector2 referenceSize;
    UiGroup? group;
    Preferences? _prefs;
    bool _needsUpdate;
    /// <summary>A new fade ends the one that is under way; together they would pull the pop-up to and fro for ever.</summary>
    int fades;

    // Set where the object is built.
    public RectTransform container = null!, _root = null!;
    public SceneObject? background;
    public ResponsiveScope responsiveScope;
    public ResponsiveSettings globalSettings = null!, smallSettings = null!, regularSettings = null!, bigSettings = null!;
    /// <summary>How much of the room the box takes.</summary>
    public float smallRatio = 0.9f, regularRatio = 0.6f, bigRatio = 0.4f;
    public bool fadeDisplay = true, fadeInWhenShown = true;

    public event Action? OnUpdateFinished;

    /// <summary>
    /// Without preferences, and in a mode that is neither Big nor Small, the regular ratio counts.
    /// Settings chooses in the same way unless the scope is Global.
    /// </summary>
    public float Ratio => _prefs?.InterfaceDisplayMode switch
    {
        DisplayMode.Big => bigRatio,
        DisplayMode.Small => smallRatio,
        _ => regularRatio,
    };

    ResponsiveSettings Settings => responsiveScope == ResponsiveScope.Global ? globalSettings : _prefs?.InterfaceDisplayMode switch
    {
        DisplayMode.Big => bigSettings,
        DisplayMode.Small => smallSettings,
        _ => regularSettings,
    };

    protected override void OnCreated()
    {
        canvas = Object.Get<Canvas>();
        if (canvas == null)
        {
            QuorLogger.Error(_kModuleName, "ResponsivePopUp must be added to the root of the pop-up, which holds its canvas");
            Object.SetActive(false);
            return;
        }
        // Kept apart because LayOut writes over the canvas's own value; reading that again would
        // let each layout build on the last.
        referenceSize = canvas.ReferenceSize;
        // With both anchors at the centre, SizeDelta is the size of the box itself, and LayOut
        // sets it as such.
        container.AnchorMin = container.AnchorMax = new(0.5f);
        container.LocalPosition = Vector3.Zero;
        _prefs = CoreApplication.Instance?.Preferences;
        // Looked for only if fading is wanted at this moment. With fadeDisplay switched on later
        // the group stays null, and _Fade logs an error and completes without fading.
        if (fadeDisplay) group = Object.Get<UiGroup>();
    }

    protected override void OnEnabled()
    {
        if (canvas == null) return;
        if (_prefs != null)
        {
            _prefs.AspectDidChange += SetNeedsUpdate;
            _prefs.InterfaceDisplayModeDidChange += SetNeedsUpdate;
        }
        LayOut(canvas);
        if (fadeInWhenShown) FadeIn(null);
    }

    protected override void OnDisabled()
    {
        if (_prefs == null || CoreApplication.IsQuitting) return;
        _prefs.AspectDidChange -= SetNeedsUpdate;
        _prefs.InterfaceDisplayModeDidChange -= SetNeedsUpdate;
    }

    protected override void OnFrame()
    {
        // Several changes within one frame cost only one layout.
        if (_needsUpdate && canvas != null) LayOut(canvas);
    }

    public void SetNeedsUpdate() => _needsUpdate = true;

    void LayOut(Canvas canvas)
    {
        _needsUpdate = false;
        ResponsiveSettings settings = Settings;
        float longest = MathF.Max(referenceSize.X, referenceSize.Y);
        if (settings.strategy == ResponsiveStrategy.FillSpace)
        {
            (canvas.Scaling, canvas.ReferenceSize) = (CanvasScaling.Shrink, new(longest));
            Vector2 screen = _root.Size;
            // Brings the longer side to longest and keeps the shape: with longest at 1000, a root
            // of 1600 by 900 gives a box of 1000 by 562.5. Only the proportions of the root count,
            // and the 1 keeps an empty root from dividing by zero.
            container.SizeDelta = screen * (longest / MathF.Max(MathF.Max(screen.X, screen.Y), 1));
        }
        else
        {
            (float width, float height) = (settings.size.X, settings.size.Y);
            canvas.Scaling = CanvasScaling.Expand;
            // The canvas takes the shape of the box, with longest on its longer side: for a box of
            // 330 by 372 and longest at 1000 it becomes about 887 by 1000.
            canvas.ReferenceSize = width >= height ? new(longest, longest * height / width) : new(longest * width / height, longest);
            container.SizeDelta = settings.size;
        }
        container.LocalScale = new Vector3(Ratio);
        // Runs inside OnEnabled too, before the fade in begins.
        OnUpdateFinished?.Invoke();
    }

    public void FadeIn(Action? completion) => _Fade(FadeType.In, completion);
    public void FadeOut(Action? completion) => _Fade(FadeType.Out, completion);

    /// <summary>
    /// Where no fade can run, the completion is called before this method returns; otherwise the
    /// routine calls it at its end.
    /// </summary>
    public void _Fade(FadeType type, Action? completion)
    {
        if (fadeDisplay && group != null)
        {
            StartRoutine(Fade(group, type, completion));
            return;
        }
        if (fadeDisplay) QuorLogger.Error(_kModuleName, "Fading in or out needs a group on the pop-up's root");
        completion?.Invoke();
    }

    IEnumerator Fade(UiGroup group, FadeType type, Action? completion)
    {
        // A later call raises the counter, so this routine finds its number outdated at its next
        // step, leaves the loop and still calls its completion. Each fade starts from its own end,
        // 0 or 1, and not from the alpha it finds.
        int own = ++fades;
        (group.Alpha, float end, float way) = type == FadeType.In ? (0, 1, 1) : (1f, 0f, -1f);
        // The exact comparison is enough because Clamp lands on 0 or 1 itself. A frame of 0.15 s
        // moves alpha by 0.15 / 0.3 = 0.5, so two of them make a whole fade.
        while (own == fades && group.Alpha != end)
        {
            // A paused game must not keep its pop-ups.
            group.Alpha = Math.Clamp(group.Alpha + way * Clock.UnscaledDeltaTime / fadeDuration, 0, 1);
            yield return null;
        }
        completion?.Invoke();
    }
}
