namespace Velmor.UI;

public sealed partial class LessonSpotlight
{
    /// <summary>Of the glow, from the line to the edge of the picture.</summary>
    const float FrameMargin = 14;

    public static readonly Template<LessonSpotlight> Template = new(parent =>
    {
        var light = Skin.Group(parent, "Spotlight").Add<LessonSpotlight>();
        light.DarkenUI = Skin.Group(light.Object, "DarkenUI").Add<DarkSheet>();
        light.arrow = TutorialArrow.Make<TutorialArrow>(light.Object, "Arrow");
        light.Hide();
        return light;
    });

    Image MakeFrame()
    {
        Image frame = Skin.Stretched(Object, "Highlight", "HighlightRectangle");
        arrow.Transform.SetAsLastSibling();
        return frame;
    }
}
