/// <summary>A row whose children and gaps are shares of its own width.</summary>
public sealed class HorizontalPercentageLayoutGroup : HorizontalLayoutGroup
{
    public float percentageWidth = 0.3f, percentageSpacing = 0.05f;
    /// <summary>The children are as high as the row.</summary>
    public bool expandHeight;

    public override void SetLayoutHorizontal()
    {
        RecalculateSpacing();
        RescaleChildren();
        CalculateLayoutInputHorizontal();   // what was asked for came from the old sizes
        base.SetLayoutHorizontal();
    }

    public void RecalculateSpacing() => Spacing = Rect.Width * percentageSpacing;

    public void RescaleChildren()
    {
        foreach (RectTransform child in Percentages.AllChildren(Rect))
            child.SizeDelta += new Vector2(Rect.Width * percentageWidth, expandHeight ? Rect.Height : child.Height) - child.Size;
    }
}

/// <summary>A column whose children and gaps are shares of its own height.</summary>
public sealed class VerticalPercentageLayoutGroup : VerticalLayoutGroup
{
    public float percentageHeight = 0.3f, percentageSpacing = 0.05f;
    /// <summary>The children are as wide as the column.</summary>
    public bool expandWidth;

    public override void SetLayoutVertical()
    {
        RecalculateSpacing();
        RescaleChildren();
        CalculateLayoutInputVertical();
        base.SetLayoutVertical();
    }

    public void RecalculateSpacing() => Spacing = Rect.Height * percentageSpacing;

    public void RescaleChildren()
    {
        foreach (RectTransform child in Percentages.AllChildren(Rect))
            child.SizeDelta += new Vector2(expandWidth ? Rect.Width : child.Width, Rect.Height * percentageHeight) - child.Size;
    }
}

static class Percentages
{
    /// <summary>Hidden ones too: they fit when they are shown.</summary>
    public static IEnumerable<RectTransform> AllChildren(RectTransform rect) =>
        Enumerable.Range(0, rect.ChildCount).Select(rect.GetChild).OfType<RectTransform>();
}
