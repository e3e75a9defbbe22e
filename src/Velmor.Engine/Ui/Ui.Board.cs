namespace Velmor.Engine;

/// <summary>Presses and clicks on the pieces of the board.</summary>
public static partial class Ui
{
    const float BoardReach = 1000;

    static SceneObject? boardPressed;

    static void SendBoardEvents()
    {
        if (!BoardEvents || Camera.Main is not { } camera) return;
        bool down = Input.ButtonDown(0), up = Input.ButtonUp(0);
        if (!down && !up) return;
        SceneObject? hit = Colliders.Cast(camera.ScreenToRay(Input.Pointer), BoardReach, Layer.All, out Hit found) ? found.Object : null;
        if (down)
        {
            boardPressed = hit?.GetInParents<IBoardClick>() is Component clickable ? clickable.Object : null;
            if (hit?.GetInParents<IBoardDown>() is { } pressed) Guarded.Call(pressed.OnBoardDown);
        }
        if (!up) return;
        if (!Input.WasInterrupted && boardPressed.Alive() != null
            && hit?.GetInParents<IBoardClick>() is { } clicked && ((Component)clicked).Object == boardPressed)
            Guarded.Call(clicked.OnBoardClick);
        boardPressed = null;
    }
}
