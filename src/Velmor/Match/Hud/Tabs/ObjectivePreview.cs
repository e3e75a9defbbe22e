/*
 * Builds a clickable pill with a title and a rim, and switches it between an idle and a
 * highlighted look. Both SwitchState methods go through Switch, which sets the flag, the rim, the
 * font and the text together. While highlighted, OnFrame lets the rim pulse.
 */
namespace Velmor.UI;

/// <summary>The title of an objective above the end-turn button. It glows while the objective can be claimed.</summary>
public sealed class ObjectivePreview : Component
{
    const float glowingSpeed = 4;
    static readonly Color glow = Color.Hex("#FFD36A");

    Label text = null!;
    Image rim = null!;
    string objectiveTitle = "";

    public bool IsActiveToClear { get; set; }
    public bool IsHighlighted { get; private set; }

    public static ObjectivePreview Make(SceneObject parent, int slot, Action clicked)
    {
        SceneObject pill = Skin.Pill(parent, $"ObjectiveTitle{slot}");
        pill.Get<Image>()!.TakesPointerHits = true;
        var preview = pill.Add<ObjectivePreview>();
        pill.Add<Button>().Click.Bind(clicked);
        Skin.Picture(pill, "Sign", "Objective").Place(new(0, 0.5f), new(15), new(15, 0)).TakesPointerHits = false;
        preview.text = Skin.Text(pill, "Title").Fill(26, 2, 8, 2);
        (preview.text.Wrap, preview.text.AutoSize) = (false, (7.5f, 11));
        preview.rim = Skin.Rim(pill, glow);
        // Comes last, because Switch needs both the text and the rim.
        preview.SwitchStateToIdle();
        return preview;
    }

    public void SwitchStateToIdle() => Switch(false);
    public void SwitchStateToHighlighted() => Switch(true);

    void Switch(bool highlighted)
    {
        IsHighlighted = highlighted;
        rim.Object.SetActive(highlighted);
        (text.Font, text.Color) = highlighted ? ("BodyBold", Palette.Brass) : ("Body", Palette.Faded);
        UpdateText();
    }

    public void SetText(string objectiveTitle)
    {
        this.objectiveTitle = objectiveTitle;
        UpdateText();
    }

    /// <summary>
    /// Built from the stored title and not from the shown text, so repeated calls do not pile up
    /// the mark.
    /// </summary>
    public void UpdateText() => text.Text = IsHighlighted ? objectiveTitle + " (!)" : objectiveTitle;

    protected override void OnFrame()
    {
        // The wave runs from -0.4 to 1 and is cut off at 0.25, so the rim stays dim for a while
        // but does not vanish. One pulse takes 2π / 4, about 1.6 s.
        if (IsHighlighted) rim.Color = glow with { A = Math.Max(0.25f, MathF.Sin((float)Clock.RealTime * glowingSpeed) * 0.7f + 0.3f) };
    }
}
