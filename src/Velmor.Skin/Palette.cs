namespace Velmor;

/// <summary>The colours of all screens: walnut, brass and parchment.</summary>
public static class Palette
{
    /// <summary>Text on wood.</summary>
    public static readonly Color Light = Color.Hex("#FFF3D8");
    /// <summary>Less important text on wood.</summary>
    public static readonly Color Faded = Color.Hex("#D9BD93");
    /// <summary>Headings on wood.</summary>
    public static readonly Color Brass = Color.Hex("#FFE2A6");
    /// <summary>Text on parchment.</summary>
    public static readonly Color Ink = Color.Hex("#3A2216");
    /// <summary>What is wrong or too dear, written on parchment.</summary>
    public static readonly Color RedInk = Color.Hex("#A8241C");
    public static readonly Color Red = Color.Hex("#CF4A3A");
    /// <summary>What is wrong, written on wood.</summary>
    public static readonly Color Warning = Color.Hex("#FF7A66");
    public static readonly Color Green = Color.Hex("#8FC46A");
    public static readonly Color Walnut = Color.Hex("#2C1A11");
    /// <summary>Fills the window while there is nothing to see yet.</summary>
    public static readonly Color Night = Color.Hex("#1E1410");
    /// <summary>Lies behind a dialog that must be answered.</summary>
    public static readonly Color Shade = Color.Hex("#0A0503B0");
}
