namespace Velmor.UI;

/// <summary>A click on what a step does not ask for is answered, too: the sheet says once more what it waits for.</summary>
public sealed partial class LessonStage
{
    /// <summary>Whoever clicks on has not seen the new step yet.</summary>
    const float SecondsToRead = 0.6f;
    const float LongestWay = 10;

    /// <summary>Where the pointer was pressed on something out of reach.</summary>
    Vector2? pressedOnNothing;

    void AnswerClickOnNothing()
    {
        if (Input.ButtonDown(0)) pressedOnNothing = Clock.RealTime - shownSince > SecondsToRead && !IsWithinReach(Input.Pointer) ? Input.Pointer : null;
        if (!Input.ButtonUp(0) || pressedOnNothing is not { } pressed) return;
        pressedOnNothing = null;
        if (!Input.WasInterrupted && Vector2.Distance(pressed, Input.Pointer) < LongestWay) Remind();
    }

    /// <summary>Return, which presses "Next", ends the turn and the lesson, too.</summary>
    void EndByKey()
    {
        if (!Input.LineHasEnded || Clock.RealTime - shownSince < SecondsToRead || IsLookingBack) return;
        if (!ScreenKeys.Press(endMission)) ScreenKeys.Press(Hub.endTurnButton);
    }

    /// <summary>Who has scrolled away is also led back.</summary>
    void Remind()
    {
        Sheet.Remind();
        toBeSeen = PlacesOf(step!);
    }

    bool IsWithinReach(Vector2 pointer)
    {
        if (Ui.HitsAt(pointer) is [.., { } front] && (Ui.PointerIsOver || Lets(front.Object))) return Lets(front.Object);
        return CameraControler.Instance.PointedPiece() is { } piece && BoardGate.Lets(piece) || CameraControler.Instance.HexBehindPieces() != null;
    }
}
