namespace Velmor.UI;

/// <summary>Places the sections side by side: on the desktop in their fixed columns, on phones as wide as the window allows.</summary>
public sealed class MatColumns : Component
{
    const float WidestOnPhone = 164;

    MatPlayerPresenter Mat => Object.Get<MatPlayerPresenter>()!;

    /// <summary>From 0, without headings, to 1.</summary>
    public float Tallness { get; private set; } = 1;

    public void Stretch(float tallness)
    {
        Tallness = tallness;
        foreach (MatPlayerSectionPresenter section in Mat.matSection) section.Stretch(tallness);
    }

    public void Arrange()
    {
        List<MatPlayerSectionPresenter> sections = Mat.matSection;
        float gap = MatMeasures.Now.Gap;
        float width = PlatformManager.IsMobile ? Math.Min(WidestOnPhone, (Rect.Width - (sections.Count - 1) * gap) / sections.Count) : MatMeasures.SectionWidth;
        for (int i = 0; i < sections.Count; i++)
        {
            RectTransform rect = sections[i].Rect;
            rect.AnchorMin = rect.AnchorMax = rect.Pivot = default;
            (rect.SizeDelta, rect.AnchoredPosition) = (new(width, rect.SizeDelta.Y), new(i * (width + gap), 0));
            sections[i].FitWidth(width);
        }
        Stretch(Tallness);
    }

    protected override void OnCreated() => Arrange();

    protected override void OnRectChanged()
    {
        if (PlatformManager.IsMobile) Arrange();
    }
}
