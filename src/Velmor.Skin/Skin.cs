namespace Velmor;

/// <summary>Main: the one thing to do next. Small: in rows and bars.</summary>
public enum ButtonKind { Plain, Main, Small }

/// <summary>Makes every visible thing, so that all screens look alike. Texts are given as terms and follow the language.</summary>
public static partial class Skin
{
    /// <summary>A canvas over the whole window, or a branch with an order of its own inside another canvas.</summary>
    public static SceneObject Canvas(string name, int order, SceneObject? parent = null)
    {
        var canvas = new SceneObject(name, parent, ui: true);
        if (parent is { IsUi: true }) canvas.Fill();
        canvas.Add<Canvas>().Order = order;
        return canvas;
    }

    /// <summary>A canvas that stands in the world.</summary>
    /// <param name="coversBoard">the pointer on it is not on the board</param>
    public static SceneObject WorldCanvas(string name, int order, SceneObject? parent, bool coversBoard = false)
    {
        var sheet = new SceneObject(name, parent, ui: true);
        var canvas = sheet.Add<Canvas>();
        (canvas.Mode, canvas.Order, canvas.CoversBoard) = (CanvasMode.World, order, coversBoard);
        return sheet;
    }

    /// <summary>A framed plate of walnut in the middle of its parent.</summary>
    public static SceneObject Window(SceneObject parent, string name, float width, float height)
    {
        SceneObject window = Group(parent, name).Place(new(0.5f), new(width, height));
        Frame(window, "Window");
        return window;
    }

    /// <summary>A thin-framed plate of wood, for parts of a screen that stand by themselves.</summary>
    public static SceneObject Panel(SceneObject parent, string name)
    {
        SceneObject panel = Group(parent, name);
        Frame(panel, "Panel");
        return panel;
    }

    /// <summary>A sheet of parchment; texts on it are written in <see cref="Palette.Ink"/>.</summary>
    public static SceneObject Parchment(SceneObject parent, string name)
    {
        SceneObject sheet = Group(parent, name);
        Frame(sheet, "Parchment");
        return sheet;
    }

    /// <summary>A red ribbon with a heading.</summary>
    public static Label Ribbon(SceneObject parent, string name, string term = "")
    {
        SceneObject ribbon = Group(parent, name).Place(new(0.5f, 1), new(220, 38));
        Frame(ribbon, "Ribbon").TakesPointerHits = false;
        Label title = Title(ribbon, "Label", term).Fill(24, 4, 24, 4);
        title.Color = Palette.Light;
        return title;
    }

    /// <param name="sprite">a picture of the skin; other pictures are set afterwards</param>
    public static Image Picture(SceneObject parent, string name, string sprite = "")
    {
        var picture = Group(parent, name).Add<Image>();
        picture.Sprite = SkinPictures.Get(sprite);
        picture.KeepAspect = true;
        return picture;
    }

    /// <summary>An object without looks that fills its parent.</summary>
    public static SceneObject Group(SceneObject parent, string name) => new SceneObject(name, parent, ui: true).Fill();

    /// <summary>Places its children from left to right, each as large as it wants to be.</summary>
    public static SceneObject Row(SceneObject parent, string name, float spacing = 6, Alignment alignment = Alignment.MiddleLeft) =>
        Arranged<HorizontalLayoutGroup>(parent, name, spacing, alignment);

    /// <summary>Places its children from top to bottom, each as wide as the column.</summary>
    public static SceneObject Column(SceneObject parent, string name, float spacing = 6)
    {
        SceneObject column = Arranged<VerticalLayoutGroup>(parent, name, spacing, Alignment.UpperLeft);
        column.Get<VerticalLayoutGroup>()!.ExpandWidth = true;
        return column;
    }

    static SceneObject Arranged<T>(SceneObject parent, string name, float spacing, Alignment alignment) where T : LinearLayoutGroup, new()
    {
        SceneObject group = Group(parent, name);
        var layout = group.Add<T>();
        (layout.Spacing, layout.ChildAlignment) = (spacing, alignment);
        layout.ControlWidth = layout.ControlHeight = true;
        return group;
    }

    /// <summary>A heading.</summary>
    public static Label Title(SceneObject parent, string name, string term = "")
    {
        Label title = Text(parent, name, term, 18);
        (title.Font, title.Color, title.Align) = ("Headline", Palette.Brass, Alignment.MiddleCenter);
        return title;
    }

    public static Label Text(SceneObject parent, string name, string term = "", float size = 12)
    {
        var text = Group(parent, name).Add<Label>();
        text.Size = size;
        text.Color = Palette.Light;
        text.Align = Alignment.MiddleLeft;
        text.Term = term;
        return text;
    }

    /// <summary>Gives it a size of its own among the children of a row or column.</summary>
    public static SceneObject Sized(this SceneObject target, float width, float height)
    {
        LayoutElement element = target.GetOrAdd<LayoutElement>();
        (element.PreferredWidth, element.PreferredHeight) = (width, height);
        return target;
    }

    public static T Sized<T>(this T component, float width, float height) where T : Component
    {
        component.Object.Sized(width, height);
        return component;
    }

    /// <summary>Gives it a width that it also keeps where room is short.</summary>
    /// <param name="takesRest">it grows where room is left over</param>
    public static void KeepWidth(this SceneObject target, float width, float height = -1, bool takesRest = false)
    {
        LayoutElement element = target.Sized(width, height).Get<LayoutElement>()!;
        (element.MinWidth, element.FlexibleWidth) = (width, takesRest ? 1 : 0);
    }

    static Image Frame(SceneObject target, string picture)
    {
        var image = target.Add<Image>();
        (image.Sprite, image.Kind) = (SkinPictures.Get(picture), ImageKind.Sliced);
        if (image.Sprite == null) image.Color = Palette.Walnut;
        return image;
    }

    static void Prefer(SceneObject target, float width = -1, float height = -1)
    {
        LayoutElement element = target.Sized(width, height).Get<LayoutElement>()!;
        // Where room is short, texts give way but controls keep their height.
        element.MinHeight = height;
        // Only a column stretches its children, and only in width.
        element.FlexibleWidth = element.FlexibleHeight = 0;
    }
}
