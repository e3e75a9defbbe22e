using PentrixNet.Foundation;
using PentrixNet.Foundation.Localization;
using PentrixNet.Utils;
using Velmor;

namespace PentrixNet.UserInterface;

/// <summary>The colours and parts of all the kit's screens. Texts are given by their keys and follow the kit's language.</summary>
static partial class KitLook
{
    public static readonly Color Ground = Color.Hex("#132A31"), Raised = Color.Hex("#21434C"), Well = Color.Hex("#0A1A1F"), Edge = Color.Hex("#44707B"),
        Light = Color.Hex("#F7F0E0"), Faded = Color.Hex("#A9C1C3"), Brass = Color.Hex("#EBC06D"), OnBrass = Color.Hex("#14262B"),
        Wrong = Color.Hex("#FF8E7A"), Good = Color.Hex("#84CF9B"), Backdrop = Color.Hex("#04090B") with { A = 0.66f };

    const float SmallestName = 12.5f;

    public static Sprite? Picture(string name) => Bundle.Load("kit")?.Sprite(name);

    /// <summary>In the kit's language.</summary>
    public static string Text(string key) => CoreApplication.Instance?.LocalizationManager.GetLocalizedText(key) ?? key;

    /// <summary>A picture that is stretched over its parent and takes no clicks.</summary>
    public static Image Tinted(SceneObject parent, string sprite, Color color)
    {
        var image = Skin.Group(parent, sprite).Add<Image>();
        image.Sprite = Picture(sprite);
        image.Kind = ImageKind.Sliced;
        image.TakesPointerHits = false;
        image.Color = color;
        return image;
    }

    /// <summary>A flat plate with round corners.</summary>
    public static SceneObject Plate(SceneObject parent, string name, Color color, Color? edge = null)
    {
        SceneObject plate = Skin.Group(parent, name);
        Tinted(plate, "WhitePlate", color).TakesPointerHits = true;
        if (edge is { } line) Tinted(plate, "WhiteEdge", line);
        return plate;
    }

    public static Image Flat(SceneObject parent, string name, Color color)
    {
        var image = Skin.Group(parent, name).Add<Image>();
        (image.Color, image.TakesPointerHits) = (color, false);
        return image;
    }

    public static Image Sign(SceneObject parent, string name, float size, Color? color = null)
    {
        var sign = Skin.Group(parent, name).Add<Image>().Place(new(0.5f), new(size));
        sign.Sprite = Picture(name);
        sign.KeepAspect = true;
        sign.TakesPointerHits = false;
        sign.Color = color ?? Light;
        return sign;
    }

    /// <param name="key">left out: code writes the text</param>
    public static Label Write(SceneObject parent, string name, string key = "", float size = 15,
        Color? color = null, Alignment align = Alignment.MiddleLeft, string font = "Body", bool wrap = false)
    {
        Label label = Skin.Text(parent, name, size: size);
        label.Color = color ?? Light;
        label.Align = align;
        label.Font = font;
        label.Wrap = wrap;
        label.Rich = false;
        // Other languages need more room: the text gives way before it is cut. Names may be of any length, and stay readable.
        bool isName = key == "" && !wrap;
        (label.AutoSize, label.Shortens) = ((isName ? MathF.Min(size, SmallestName) : size * 0.7f, size), true);
        if (key != "") label.Object.Add<LocalizedText>().key = key;
        return label;
    }

    /// <summary>As wide as its parent, at a distance from the upper edge.</summary>
    public static SceneObject Across(this SceneObject target, float y, float height, float left = 0, float right = 0)
    {
        RectTransform rect = target.Rect;
        (rect.AnchorMin, rect.AnchorMax) = (new(0, 1), Vector2.One);
        (rect.OffsetMin, rect.OffsetMax) = (new(left, -y - height), new(-right, -y));
        return target;
    }

    public static T Across<T>(this T component, float y, float height, float left = 0, float right = 0) where T : Component
    {
        component.Object.Across(y, height, left, right);
        return component;
    }

    public static Image Rule(SceneObject parent, float y, float inset = 1) => Flat(parent, "Rule", Edge with { A = 0.7f }).Across(y, 1, inset, inset);

    /// <summary>A round picture of an account.</summary>
    /// <param name="behind">the colour that it lies on</param>
    public static Image Avatar(SceneObject parent, string name, float size, Color behind)
    {
        SceneObject place = Skin.Group(parent, name).Place(new(0.5f), new(size));
        Image picture = Flat(place, "Picture", Color.White);
        picture.Sprite = Picture("DefaultAvatar");
        Image hole = Flat(place, "Hole", behind).Fill(-0.5f, -0.5f, -0.5f, -0.5f);
        hole.Sprite = Picture("RoundHole");
        return picture;
    }

    public static Image Spinner(SceneObject parent, float size, Color? color = null)
    {
        Image spinner = Sign(parent, "Spinner", size, color);
        spinner.Object.Add<AutoRotate>().Speed = -5;
        return spinner;
    }

    /// <summary>A large sign in a ring.</summary>
    public static SceneObject Medallion(SceneObject parent, string sign, Color color, float size = 76)
    {
        SceneObject place = Skin.Group(parent, "Medallion" + sign).Place(new(0.5f), new(size));
        Image ring = Flat(place, "Ring", color), disc = Flat(place, "Disc", Raised).Fill(2.5f, 2.5f, 2.5f, 2.5f);
        ring.Sprite = disc.Sprite = Picture("WhiteDisc");
        if (sign == "Spinner") Spinner(place, size * 0.52f, color);
        else Sign(place, sign, size * 0.52f, color);
        return place;
    }

    /// <summary>Rounds off a photograph.</summary>
    public static void RoundOff(SceneObject target, Color behind, Color? edge = null)
    {
        Tinted(target, "Corners", behind);
        Tinted(target, "WhiteEdge", edge ?? Edge);
    }

    /// <summary>Gives an element another place on phones than the one it has.</summary>
    public static void OnPhones(this SceneObject target, Action place)
    {
        RectTransform rect = target.Rect;
        var modifier = target.Add<RectTransformModifier>();
        modifier.parameters = RectTransformModifier.Parameters.FrameAndAnchors;
        modifier.displayModeSpecifications.Add(new(Preferences.DisplayMode.Unknown, Now()));
        place();
        modifier.displayModeSpecifications.Add(new(Preferences.DisplayMode.Small, Now()));

        RectTransformModifier.RectTransformSpecification Now() =>
            new(rect.AnchoredPosition, rect.SizeDelta, 0, rect.AnchorMin, rect.AnchorMax, rect.Pivot, default, Vector3.One);
    }
}
