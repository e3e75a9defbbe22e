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
        Ray ray = camera.ScreenToRay(Input.Pointer);
        IBoardClick? clicked = FirstOn<IBoardClick>(ray);
        if (down)
        {
            boardPressed = (clicked as Component)?.Object;
            if (FirstOn<IBoardDown>(ray) is { } pressed) Guarded.Call(pressed.OnBoardDown);
        }
        if (!up) return;
        if (!Input.WasInterrupted && boardPressed.Alive() != null && clicked is Component piece && piece.Object == boardPressed)
            Guarded.Call(clicked.OnBoardClick);
        boardPressed = null;
    }

    /// <summary>What does not listen takes nothing away: pieces stand a little below the surface of the land.</summary>
    static T? FirstOn<T>(Ray ray) where T : class =>
        Colliders.Cast(ray, BoardReach, Layer.All, out Hit hit, solid => solid.GetInParents<T>() != null) ? hit.Object.GetInParents<T>() : null;
}
