namespace Velmor.UI;

/// <summary>An arrow over a place of the board. It follows the camera; what lies outside the view is pointed at from the edge.</summary>
public sealed class TutorialArrowBoard : TutorialArrow
{
    /// <summary>Above the ground, so that pieces stay in view below the arrow.</summary>
    const float Height = 1.5f;
    const float EdgeOfView = 30;

    Func<Vector3>? place;

    public void SetPosition(GameHex hex)
    {
        Vector2 middle = GameController.Instance.GetGameHexPresenter(hex).GetWorldPosition();
        SetPosition(VectorUtils.Vector2To3D(middle));
    }

    public void SetPosition(Vector3 worldPosition) => place = () => worldPosition;

    /// <summary>Goes along with a piece.</summary>
    public void SetPosition(UnitPresenter piece) => place = () => piece.Alive() is { } present ? present.Transform.Position : default;

    protected override void OnLateFrame()
    {
        if (place == null || Camera.Main is not { } camera) return;
        Vector3 pixel = camera.WorldToScreen(place() with { Y = Height });
        Vector2 room = ((RectTransform)Rect.Parent!).Size, tip = new Vector2(pixel.X, pixel.Y) / Canvas.Of(Transform)!.Root.ScaleFactor;
        PointAt(Vector2.Clamp(tip, new(EdgeOfView), room - new Vector2(EdgeOfView, EdgeOfView * 2)));
    }
}
