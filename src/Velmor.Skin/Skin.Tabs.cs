namespace Velmor;

public static partial class Skin
{
    /// <summary>A tab that shows only a sign, golden while it is open.</summary>
    public static Toggle SignTab(SceneObject parent, string name, string sprite, ToggleGroup? group = null, float width = 34, float height = 32)
    {
        Toggle tab = Raised<Toggle>(parent, name, width, height);
        tab.Group = group;
        tab.Sprites = new(SkinPictures.Get("ActionPlateHovered"), SkinPictures.Get("ActionPlateChosen"), null, SkinPictures.Get("ActionPlateOff"));
        tab.Mark = Stretched(tab.Object, "Mark", "ActionPlateChosen").Object;
        PlateSign(tab, sprite, height * 0.58f);
        return tab;
    }

    /// <summary>A red disc for a corner, with the number of what waits there. Hidden until there is something.</summary>
    public static (SceneObject Disc, Label Number) Badge(SceneObject parent, string name, float size)
    {
        Image disc = Picture(parent, name, "Dot");
        (disc.Color, disc.TakesPointerHits) = (Palette.Red, false);
        disc.Object.Add<LayoutElement>().Ignore = true;
        Label number = Text(disc.Object, "Number", size: size * 0.63f).Fill(0, 0, 0, 1);
        (number.Align, number.Font, number.Color) = (Alignment.MiddleCenter, "BodyBold", Color.White);
        disc.Object.SetActive(false);
        return (disc.Object, number);
    }
}
