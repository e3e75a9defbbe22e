namespace Velmor.UI;

public sealed partial class LessonSpotlight
{
    /// <summary>Of the glow, from the line to the edge of the picture.</summary>
    const float FrameMargin = 14;
    /// <summary>The same of round ones, in shares of what they surround.</summary>
    const float RoundMargin = 14f / 68;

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

    static void Dress(Image frame, bool isRound)
    {
        string picture = isRound ? "HighlightCircle" : "HighlightRectangle";
        if (frame.Sprite?.Name != picture) frame.Sprite = SkinPictures.Get(picture);
    }
}
