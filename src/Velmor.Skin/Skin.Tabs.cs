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
}
