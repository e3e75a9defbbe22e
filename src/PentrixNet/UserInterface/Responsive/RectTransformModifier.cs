/*
 * Writes a stored place into its own rectangle, chosen by display mode or by the aspect of the
 * screen or of a reference rectangle. Events of the preferences, and a new shape of the reference
 * that OnFrame measures, only set a flag; OnFrame clears it and runs the chosen strategy once. The
 * strategy by aspect looks up the two neighbouring entries and blends them with Between, for which
 * the list must be in rising order. Apply then writes only the parts that parameters names.
 */
using PentrixNet.Foundation;
using PentrixNet.Utils;
using DisplayMode = PentrixNet.Foundation.Preferences.DisplayMode;

namespace PentrixNet.UserInterface;

/// <summary>Gives its rectangle a place for each display mode, or for shapes of the screen with all that lies between them.</summary>
public sealed class RectTransformModifier : Component
{
    /// <summary>
    /// Single bits, to be combined: FrameAndAnchors with Scale is 9 and leaves pivot and rotation
    /// untouched, while 0 writes nothing.
    /// </summary>
    [Flags]
    public enum Parameters { FrameAndAnchors = 1, Pivot = 2, Rotation = 4, Scale = 8 }
    public enum Strategy { PerAspect, PerDisplayMode }

    /// <param name="rotation">in degrees</param>
    public sealed record RectTransformSpecification(Vector2 anchoredPosition, Vector2 sizeDelta,
        float zPosition, Vector2 anchorMin, Vector2 anchorMax, Vector2 pivot, Vector3 rotation, Vector3 scale);

    /// <param name="displayMode">Unknown: for all modes that have none of their own</param>
    public sealed record DisplayModeSpecification(DisplayMode displayMode, RectTransformSpecification specification);

    /// <param name="aspect">width over height</param>
    public sealed record AspectSpecification(List<DisplayModeSpecification> displayModeSpecifications, float aspect = 1);

    /// <summary>
    /// Starts at 0, so the first shape measured counts as a change.
    /// </summary>
    float _referenceAspect;
    bool _needsUpdate;

    // Set where the object is built.
    public Parameters parameters;
    public Strategy strategy = Strategy.PerDisplayMode;
    /// <summary>Its shape counts in place of the screen's.</summary>
    public RectTransform? reference;
    public List<AspectSpecification> aspectSpecifications = [];
    public List<DisplayModeSpecification> displayModeSpecifications = [];

    public bool HasFrameAndAnchors => parameters.HasFlag(Parameters.FrameAndAnchors);
    public bool HasPivot => parameters.HasFlag(Parameters.Pivot);
    public bool HasRotation => parameters.HasFlag(Parameters.Rotation);
    public bool HasScale => parameters.HasFlag(Parameters.Scale);

    static Preferences? Prefs => CoreApplication.Instance?.Preferences;

    /// <summary>
    /// _ApplyPerAspectStrategy takes the first entry that is wide enough and the one before it as
    /// neighbours, which is right only in rising order. A list put in after the first run is not
    /// sorted again.
    /// </summary>
    protected override void OnFirstRun() => aspectSpecifications = [.. aspectSpecifications.OrderBy(entry => entry.aspect)];

    protected override void OnEnabled()
    {
        if (Prefs is not { } prefs) return;
        prefs.AspectDidChange += _SetNeedsUpdate;
        prefs.InterfaceDisplayModeDidChange += _SetNeedsUpdate;
        _SetNeedsUpdate();
    }

    protected override void OnDisabled()
    {
        if (CoreApplication.IsQuitting || !CoreApplication.HasInstance) return;
        Prefs!.AspectDidChange -= _SetNeedsUpdate;
        Prefs.InterfaceDisplayModeDidChange -= _SetNeedsUpdate;
    }

    public void _SetNeedsUpdate() => _needsUpdate = true;

    protected override void OnFrame()
    {
        // The reference is measured in every frame, as no event is bound for it. One without
        // height is passed over, since its aspect would be a division by zero.
        if (strategy == Strategy.PerAspect && reference is { } measured && !MathUtils.Approximately(measured.Height, 0))
        {
            float aspect = measured.Width / measured.Height;
            if (!MathUtils.Approximately(aspect, _referenceAspect)) (_referenceAspect, _needsUpdate) = (aspect, true);
        }
        if (!_needsUpdate) return;
        // Cleared before the work, so that a change reported while the place is being applied is
        // kept for the next frame.
        _needsUpdate = false;
        if (strategy == Strategy.PerAspect) _ApplyPerAspectStrategy();
        else _ApplyPerDisplayModeStrategy();
    }

    /// <summary>
    /// An entry for the very mode wins, the first if there are several; otherwise the last Unknown
    /// entry counts. The result is null if there is neither, and Apply then changes nothing.
    /// </summary>
    public static RectTransformSpecification? _FindRectTransformSpecificationForDisplayMode(List<DisplayModeSpecification> entries, DisplayMode mode) =>
        (entries.Find(entry => entry.displayMode == mode) ?? entries.FindLast(entry => entry.displayMode == DisplayMode.Unknown))?.specification;

    public void _ApplyPerDisplayModeStrategy() => Apply(_FindRectTransformSpecificationForDisplayMode(displayModeSpecifications, Prefs!.InterfaceDisplayMode));

    public void _ApplyPerAspectStrategy()
    {
        if (aspectSpecifications.Count == 0) return;
        // Until a reference has been measured its aspect is 0, which leads to the narrowest entry.
        float aspect = reference != null ? _referenceAspect : Prefs!.Aspect;
        // Beyond either end of the list the outermost entry is used as it is; nothing is extended
        // past it.
        int upper = aspectSpecifications.FindIndex(entry => entry.aspect >= aspect);
        if (upper < 0) Apply(Find(aspectSpecifications[^1]));
        else if (upper == 0) Apply(Find(aspectSpecifications[0]));
        else
        {
            (AspectSpecification below, AspectSpecification above) = (aspectSpecifications[upper - 1], aspectSpecifications[upper]);
            // Between entries for 1.0 and 2.0 an aspect of 1.25 gives the share 0.25, so widths of
            // 100 and 200 become 125. The divisor is above zero, because the entry below is
            // narrower than the aspect and the one above is not.
            Apply(Between(Find(below), Find(above), Math.Clamp((aspect - below.aspect) / (above.aspect - below.aspect), 0, 1)));
        }

        static RectTransformSpecification? Find(AspectSpecification entry) =>
            _FindRectTransformSpecificationForDisplayMode(entry.displayModeSpecifications, Prefs!.InterfaceDisplayMode);
    }

    /// <summary>
    /// If only one neighbour has a place for the mode, that one is used unblended. Angles are
    /// blended as plain numbers: half way from 350 to 10 degrees is 180, not 0, so neighbouring
    /// entries should be written without such a jump.
    /// </summary>
    static RectTransformSpecification? Between(RectTransformSpecification? from, RectTransformSpecification? to, float share) =>
        from == null || to == null ? from ?? to : new(
            Vector2.Lerp(from.anchoredPosition, to.anchoredPosition, share),
            Vector2.Lerp(from.sizeDelta, to.sizeDelta, share),
            from.zPosition + (to.zPosition - from.zPosition) * share,
            Vector2.Lerp(from.anchorMin, to.anchorMin, share),
            Vector2.Lerp(from.anchorMax, to.anchorMax, share),
            Vector2.Lerp(from.pivot, to.pivot, share),
            Vector3.Lerp(from.rotation, to.rotation, share),
            Vector3.Lerp(from.scale, to.scale, share));

    /// <summary>Without a place for this mode the rectangle stays where it is.</summary>
    void Apply(RectTransformSpecification? wanted)
    {
        if (wanted == null) return;
        RectTransform rect = Rect;
        if (HasFrameAndAnchors)
        {
            (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta) = (wanted.anchorMin, wanted.anchorMax, wanted.sizeDelta);
            // Serves for the depth only. AnchoredPosition has to follow, as it puts x and y where
            // they belong after they were set to 0 here.
            rect.LocalPosition = new(0, 0, wanted.zPosition);
            rect.AnchoredPosition = wanted.anchoredPosition;
        }
        if (HasPivot) rect.Pivot = wanted.pivot;
        if (HasRotation) rect.LocalEulerAngles = wanted.rotation;
        if (HasScale) rect.LocalScale = wanted.scale;
    }
}
