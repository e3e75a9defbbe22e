namespace Velmor;

/// <summary>What parchment cards are made of.</summary>
public static partial class Skin
{
    /// <summary>A part of a card that can be pressed.</summary>
    public static Button PaperButton(SceneObject parent, string name) => Control<Button>(parent, name, "PaperButton");

    /// <summary>A sign on a dark medal, which takes two thirds of it.</summary>
    public static Image MedalSign(SceneObject parent, string name, float size, string sprite = "")
    {
        Image medal = Picture(parent, name, "MedallionDark");
        medal.Object.Place(new(0.5f), new(size));
        Image sign = Picture(medal.Object, "Sign", sprite).Place(new(0.5f), new(MathF.Round(size * 0.66f)), new(0, size * 0.01f));
        medal.TakesPointerHits = sign.TakesPointerHits = false;
        return sign;
    }

    /// <summary>A frame that takes no pointer hits.</summary>
    public static Image Stretched(SceneObject parent, string name, string sprite)
    {
        Image frame = Frame(Group(parent, name), sprite);
        frame.TakesPointerHits = false;
        return frame;
    }

    /// <summary>Text on parchment.</summary>
    public static Label InkText(SceneObject parent, string name, float size, string term = "", Alignment align = Alignment.UpperLeft)
    {
        Label text = Text(parent, name, term, size);
        (text.Color, text.Font, text.Align) = (Palette.Ink, "Text", align);
        return text;
    }
}
