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
        if (step.EndsLesson) return CentreOf(Stage.Object.Find("EndMission")!);
        foreach (Func<SceneObject?> control in step.Controls.Concat(step.AlsoUsable))
        {
            if (control() is not { ActiveInHierarchy: true } shown) continue;
            if (shown.GetAllInChildren<Selectable>().FirstOrDefault(part => part.IsUsable) is { } usable) return CentreOf(usable.Object);
        }
        if (PieceToClick(step) is { } piece) return PixelOf(GameController.GetUnitPresenter(piece)!.Transform.Position + new Vector3(0, 0.3f, 0));
        IEnumerable<GameHex> places = step.Pieces.Length == 0 ? step.Places : step.Places.Where(Moves.GetPossibleMovesForSelectedUnit().ContainsKey);
        if (places.FirstOrDefault(LessonStage.IsStillOffered) is not { } hex) return null;
        Vector2 middle = GameController.Instance.GetGameHexPresenter(hex).GetWorldPosition();
        Vector2[] pixels = [.. around.Select(way => PixelOf(VectorUtils.Vector2To3D(middle + way)))];
        return pixels.FirstOrDefault(pixel => !Colliders.Cast(Camera.Main!.ScreenToRay(pixel), 100, Layer.Units, out _), pixels[0]);
    }

    /// <summary>Where it is also asked where pieces go, none while one is taken up.</summary>
    static Unit? PieceToClick(LessonStep step)
    {
        if (step.Places.Length == 0) return step.Pieces.FirstOrDefault();
        return Moves.selectedUnit is { } taken && LessonStep.CanMove(taken) ? null : step.Pieces.FirstOrDefault(LessonStep.CanMove);
    }

    static MoveManager Moves => GameController.GameManager.moveManager;

    /// <summary>Points of a hex, from its middle; pieces may stand before some of them.</summary>
    static readonly Vector2[] around = [default, new(0.8f, 0), new(0, 0.8f), new(0, -0.8f), new(-0.8f, 0)];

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
