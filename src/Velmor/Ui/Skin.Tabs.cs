/*
 * Builds a toggle from three layers: a plate that follows the pointer, a mark for the open state
 * and the sign, which is added last.
 */
namespace Velmor;

public static partial class Skin
{
    /// <summary>A tab that shows only a sign, golden while it is open.</summary>
    public static Toggle SignTab(SceneObject parent, string name, string sprite, ToggleGroup? group = null, float width = 34, float height = 32)
    {
        SceneObject target = Group(parent, name).Place(new(0.5f), new(width, height));
        Prefer(target, width, height);
        var tab = target.Add<Toggle>();
        (tab.Target, tab.Tints, tab.Group) = (Frame(target, "ActionPlate"), SkinPictures.Tints, group);
        // Set one by one because the pressed state borrows the chosen plate, and the selected
        // state has no picture.
        tab.Sprites = new(SkinPictures.Get("ActionPlateHovered"), SkinPictures.Get("ActionPlateChosen"), null, SkinPictures.Get("ActionPlateOff"));
        SceneObject mark = Group(target, "Mark");
        Frame(mark, "ActionPlateChosen").TakesPointerHits = false;
        tab.Mark = mark;
        // The default height of 32 gives 18.56, rounded to a sign 19 wide and high. Like the mark,
        // it lets the pointer through to the plate.
        Picture(target, "Sign", sprite).Place(new(0.5f), new(MathF.Round(height * 0.58f)), new(0, 1)).TakesPointerHits = false;
        return tab;
    }
}
