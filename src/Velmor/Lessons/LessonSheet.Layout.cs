namespace Velmor.UI;

public sealed partial class LessonSheet
{
    const float Width = 528, Height = 112, Edge = 8;
    /// <summary>Over a place that is pointed at.</summary>
    const float RoomForArrow = 30;
    /// <summary>Above the mat and the slip that looks out from behind it.</summary>
    const float AboveMat = 172;
    const float ButtonRow = 74, ButtonHeight = 30, NextWidth = 104, TaskWidth = 360;
    /// <summary>From the left edge of the sheet to the middle of "Next", when that stands as far to the right as it can.</summary>
    const float FarthestNext = 464;
    /// <summary>On phones, where a turn is ended at other times.</summary>
    static readonly Vector2 nextInCorner = new(96, 57);
    /// <summary>How far that reaches into the screen.</summary>
    static readonly float takenByNext = nextInCorner.X + MatMeasures.Edge + 4;

    public static readonly Template<LessonSheet> Template = new(parent =>
    {
        SceneObject sheet = Skin.Parchment(parent, "LessonSheet").Place(new(0.5f, 1), new(Width, Height));
        var lesson = sheet.Add<LessonSheet>();
        SceneObject frame = Skin.DarkPlate(sheet, "Teacher").At(9, 8, 92, 92);
        lesson.teacher = Skin.Picture(frame, "Portrait").Fill(3, 3, 3, 3);
        lesson.teacher.TakesPointerHits = false;

        lesson.heading = Skin.Title(sheet, "Heading").At(114, 8, 244, 26);
        lesson.heading.Color = Palette.Ink;
        lesson.heading.Align = Alignment.MiddleLeft;
        lesson.heading.Wrap = false;
        lesson.heading.AutoSize = (12, 21);
        lesson.MissionProgress = Skin.Text(sheet, "MissionProgress", size: 11).At(360, 10, 154, 20);
        lesson.MissionProgress.Color = Palette.Ink with { A = 0.65f };
        (lesson.MissionProgress.Align, lesson.MissionProgress.Wrap) = (Alignment.MiddleRight, false);
        lesson.MissionProgress.AutoSize = (7, 11);
        lesson.line = Skin.InkText(sheet, "Line", 13).At(114, 37, 398, 36);
        lesson.line.AutoSize = (8, 13);
        lesson.BackButton = Skin.IconButton(sheet, "Back", "ArrowLeft").At(114, ButtonRow, ButtonHeight, ButtonHeight);
        lesson.task = Skin.Text(sheet, "Task", size: 13).At(152, 79, TaskWidth, 20);
        // It grows for a moment when it is repeated, away from the button.
        (lesson.task.Rect.Pivot, lesson.task.Rect.AnchoredPosition) = (new(0, 0.5f), lesson.task.Rect.AnchoredPosition - new Vector2(TaskWidth / 2, 0));
        lesson.task.Color = Color.Hex("#A3201F");
        lesson.task.Font = "BodyBold";
        lesson.task.Wrap = false;
        lesson.task.AutoSize = (8, 13);

        lesson.NextButton = Skin.Button(sheet, "Next", "Lessons/Next", ButtonKind.Main);
        lesson.NextButton.Click.Bind(lesson.OnNextClicked);
        sheet.SetActive(false);
        return lesson;
    });

    /// <summary>
    /// A phone has no room that the sheet never has to leave. There "Next" stands by itself, so that who reads on finds it under the finger.
    /// </summary>
    internal void KeepNextInCorner()
    {
        isNextInCorner = true;
        NextButton.Transform.SetParent(Transform.Parent!, false);
        NextButton.Place(new(1, 0), nextInCorner, new Vector2(-1, 1) * (nextInCorner / 2 + new Vector2(MatMeasures.Edge)));
    }

    void SlideIn()
    {
        const float Way = 40;
        Area place = AreaAt(Place);
        // Held by the nearest edges, so that it stays there in a window of another size.
        bool atFoot = Place >= LessonSheetPlace.AboveMat;
        Vector2 anchor = new(Place == LessonSheetPlace.Left ? 0 : 0.5f, atFoot ? 0 : 1), middle = place.Center - anchor * Room;
        Tweens.Kill(Rect);
        Rect.Place(anchor, place.Size, middle + new Vector2(0, atFoot ? -Way : Way));
        // In the middle of the window wherever the sheet goes, so that who reads on need not follow it with the pointer.
        if (!isNextInCorner) NextButton.At(Math.Min(FarthestNext, Room.X / 2 - place.X) - NextWidth / 2, ButtonRow, NextWidth, ButtonHeight);
        Rect.TweenAnchoredY(middle.Y, SlideSeconds).Unscaled();
    }
}
