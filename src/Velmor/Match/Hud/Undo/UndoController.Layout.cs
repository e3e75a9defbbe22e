namespace Velmor.UI;

public sealed partial class UndoController
{
    /// <summary>The button beside those of speed and menu; on phones it shares its place with the speed.</summary>
    public static UndoController Make(SceneObject parent)
    {
        Button button = Skin.IconButton(parent, "Undo", "Undo").Explained("Undo");
        if (PlatformManager.IsMobile) button.Place(new(1, 1), new(36), new(-67, -24));
        else button.Place(new(1, 1), new(32), new(-98, -26));
        var undo = button.Object.Add<UndoController>();
        undo.undoButton = button;
        button.Click.Bind(undo.Undo);
        button.Object.Add<PointerTrigger>().Enter.Bind(_ => undo.UndoToggleSFX());
        return undo;
    }
}
