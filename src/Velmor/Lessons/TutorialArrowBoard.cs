namespace Velmor.UI;

/// <summary>An arrow over a place of the board. It follows the camera; what lies outside the view is pointed at from the edge.</summary>
public sealed class TutorialArrowBoard : TutorialArrow
{
    /// <summary>Above the ground, so that pieces stay in view below the arrow.</summary>
    const float Height = 1.5f;
    const float EdgeOfView = 30;
    const float ShareOfHex = 0.4f, SmallestScale = 0.4f;

    /// <summary>Arrows never hide behind it.</summary>
    internal LessonSheet Sheet = null!;

    Func<Vector3>? place;
    Func<bool>? isShown;

    /// <param name="isWanted">the arrow is only seen while this holds</param>
    public void SetPosition(GameHex hex, Func<GameHex, bool>? isWanted = null)
    {
        Vector2 middle = GameController.Instance.GetGameHexPresenter(hex).GetWorldPosition();
        SetPosition(VectorUtils.Vector2To3D(middle));
        if (isWanted != null) isShown = () => isWanted(hex);
    }

    public void SetPosition(Vector3 worldPosition) => (place, isShown) = (() => worldPosition, null);

    /// <summary>Goes along with a piece.</summary>
    public void SetPosition(UnitPresenter piece) => (place, isShown) = (() => piece.Alive() is { } present ? present.Transform.Position : default, null);

    protected override void OnLateFrame()
    {
        if (place == null || Camera.Main is not { } camera) return;
        Object.Get<Image>()!.Enabled = isShown?.Invoke() != false;
        Vector3 over = place() with { Y = Height }, pixel = camera.WorldToScreen(over);
        float pixelsPerUnit = Canvas.Of(Transform)!.Root.ScaleFactor;
        float hexWidth = 2 * (camera.WorldToScreen(over + camera.Transform.Right * GameHexPresenter.hexRadius).X - pixel.X) / pixelsPerUnit;
        scale = Math.Clamp(ShareOfHex * hexWidth / Size, SmallestScale, 1);
        Vector2 room = ((RectTransform)Rect.Parent!).Size, tip = new Vector2(pixel.X, pixel.Y) / pixelsPerUnit;
        PointAt(Vector2.Clamp(tip, new(EdgeOfView), new(room.X - EdgeOfView, Sheet.CeilingAt(tip.X) - scale * Reach)));
    }
}
