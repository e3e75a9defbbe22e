/*
 * Finds the size at which each shown label fits and gives them all the smallest of these. A change
 * of display mode, aspect, language or of the own rectangle sets the number of passes still owed.
 * While some are owed, OnLateFrame stops the running routine and starts a new one, whose passes
 * count the number down.
 */
using PentrixNet.Foundation;
using PentrixNet.Foundation.Localization;
using PentrixNet.Utils;

namespace PentrixNet.UserInterface;

/// <summary>Gives several labels one size of letters: the largest at which each of them fits.</summary>
public sealed class FontSizeHomogenizer : Component
{
    const int _minimalUpdateCount = 2;

    readonly Dictionary<Label, (float Smallest, float Largest)> ranges = [];
    int _updateCount;
    float _stabilizedFontSize;
    Routine? updating;

    /// <summary>Set where the object is built. Each label's automatic size says between which sizes it may be.</summary>
    public Label[] labels = [];

    protected override void OnCreated()
    {
        // Read before the first pass, because each pass ends with AutoSize set to null. A label of
        // fixed size 20 gets the range 10 to 20. Labels must be in the array by now: one added
        // later has no range, and the lookup in _UpdateFontSize would throw.
        foreach (Label label in labels) ranges[label] = label.AutoSize ?? (label.Size / 2, label.Size);
    }

    protected override void OnEnabled()
    {
        if (CoreApplication.Instance is { } kit)
        {
            kit.Preferences.InterfaceDisplayModeDidChange += SetNeedsFontSizeUpdate;
            kit.Preferences.AspectDidChange += SetNeedsFontSizeUpdate;
            kit.LocalizationManager.OnLanguageChanged += OnLanguageChanged;
        }
        SetNeedsFontSizeUpdate();
    }

    protected override void OnDisabled()
    {
        if (CoreApplication.IsQuitting || !CoreApplication.HasInstance) return;
        CoreApplication kit = CoreApplication.Instance!;
        kit.Preferences.InterfaceDisplayModeDidChange -= SetNeedsFontSizeUpdate;
        kit.Preferences.AspectDidChange -= SetNeedsFontSizeUpdate;
        kit.LocalizationManager.OnLanguageChanged -= OnLanguageChanged;
    }

    protected override void OnRectChanged() => SetNeedsFontSizeUpdate();
    void OnLanguageChanged(LocalizationManager _) => SetNeedsFontSizeUpdate();

    public void SetNeedsFontSizeUpdate() => _updateCount = _minimalUpdateCount;

    protected override void OnLateFrame()
    {
        if (_updateCount <= 0) return;
        updating?.Stop();
        updating = StartRoutine(UpdateFontSizes());
    }

    IEnumerator UpdateFontSizes()
    {
        while (_updateCount > 0)
        {
            _UpdateFontSize();
            yield return null;
        }
    }

    /// <summary>Passes go on until two in a row agree: sizes may depend on a layout that is still settling.</summary>
    void _UpdateFontSize()
    {
        Label[] shown = Array.FindAll(labels, label => label.IsActive);
        // The count is left as it is, so the passes stay owed until a label is shown.
        if (shown.Length == 0) return;
        foreach (Label label in shown)
        {
            label.AutoSize = ranges[label];
            label.LayoutNow();
        }
        // Labels that fit at 18, 14 and 16 all get 14.
        float smallest = shown.Min(label => label.Size);
        foreach (Label label in shown) (label.AutoSize, label.Size) = (null, smallest);
        _updateCount--;
        // With sizes 20, 18, 18 the second pass brings the count to 0 but differs from the first,
        // so one more is owed; the third agrees and ends it.
        if (_updateCount == 0 && !MathUtils.Approximately(smallest, _stabilizedFontSize, 1)) _updateCount = 1;
        _stabilizedFontSize = smallest;
    }
}
