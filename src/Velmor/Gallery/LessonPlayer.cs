namespace Velmor;

/// <summary>Plays a lesson as somebody would who does what it says: it clicks on whatever is pointed at.</summary>
public static class LessonPlayer
{
    static LessonStage Stage => Scenes.FindAll<LessonStage>().First();

    /// <summary>The pixel to click next; none while there is nothing to be done.</summary>
    public static Vector2? NextClick()
    {
        if (Stage.Step is not { } step) return null;
        if (step.OnlyExplains) return CentreOf(Stage.Sheet.NextButton.Object);
        foreach (Func<SceneObject?> control in step.Controls)
            if (control() is { ActiveInHierarchy: true } shown && shown.Get<Selectable>() is not { IsUsable: false }) return CentreOf(shown);
        if (step.Pieces.Select(GameController.GetUnitPresenter).FirstOrDefault() is { } piece) return PixelOf(piece.Transform.Position + new Vector3(0, 0.3f, 0));
        if (step.Places.FirstOrDefault() is not { } hex) return null;
        return PixelOf(VectorUtils.Vector2To3D(GameController.Instance.GetGameHexPresenter(hex).GetWorldPosition()));
    }

    static Vector2 CentreOf(SceneObject target)
    {
        Vector3[] corners = target.Rect.GetWorldCorners();
        Vector3 middle = (corners[0] + corners[2]) / 2;
        return Canvas.Of(target.Transform) is { Mode: CanvasMode.World } ? PixelOf(middle) : new(middle.X, middle.Y);
    }

    static Vector2 PixelOf(Vector3 place)
    {
        Vector3 pixel = Camera.Main!.WorldToScreen(place);
        return new(pixel.X, pixel.Y);
    }
}
