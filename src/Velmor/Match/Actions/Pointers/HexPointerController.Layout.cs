namespace Velmor.UI;

public sealed partial class HexPointerController
{
    const float ArrowSize = 34;
    /// <summary>The few players of a lesson leave the left side free.</summary>
    const float SideInLessons = 48;

    /// <summary>The room between the panels counts as the visible board.</summary>
    public static readonly Template<HexPointerController> Template = new(parent =>
    {
        SceneObject area = Skin.Group(parent, "HexPointers");
        if (PlatformManager.IsMobile) area.Fill(10, 68, 10, 48);
        else area.Fill(196, 138, 48, 50);
        var controller = area.Add<HexPointerController>();
        controller.PointerArea = area.Rect;
        return controller;
    });

    /// <summary>Unturned, it points down.</summary>
    static SceneObject MakeArrow(SceneObject area)
    {
        Image disc = Skin.Picture(area, "Arrow", "StepNow").Place(new(0.5f), new(ArrowSize));
        disc.TakesPointerHits = false;
        Skin.Picture(disc.Object, "Sign", "ArrowDown").Place(new(0.5f), new(ArrowSize * 0.6f)).TakesPointerHits = false;
        disc.Object.SetActive(false);
        return disc.Object;
    }
}
