/*
 * Builds the canvas of a lesson with all its parts and binds their clicks to the stage, which
 * later only shows, hides and moves them.
 */
namespace Velmor.UI;

public sealed partial class LessonStage
{
    static readonly Vector2 endSize = new(150, 40);

    SceneObject arrows = null!;
    MovementPlan plan = null!;
    /// <summary>Lies over the button that ends a turn.</summary>
    Button endMission = null!;

    public static readonly Template<LessonStage> Template = new(_ =>
    {
        SceneObject canvas = PlatformCanvasScaler.FitToPhone(Skin.Canvas("Lesson", CanvasOrder.Lesson));
        var stage = canvas.Add<LessonStage>();
        stage.plan = Skin.Group(canvas, "Plan").Add<MovementPlan>();
        stage.plan.Show();
        stage.arrows = Skin.Group(canvas, "Arrows");
        stage.Spotlight = LessonSpotlight.Template.Make(canvas);
        // Only a first place: in the last step CoverEndTurnButton lays it over the visible
        // end-turn button each frame.
        stage.endMission = Skin.Button(canvas, "EndMission", "GameScene/EndMission", ButtonKind.Main).Place(new(1, 0), endSize, new(-83, 28));
        stage.endMission.Click.Bind(stage.OnEndMissionClicked);
        stage.endMission.Object.SetActive(false);
        // The spotlight asks the sheet how high an arrow may reach, so it needs it before it shows
        // any control.
        stage.Sheet = stage.Spotlight.Sheet = LessonSheet.Template.Make(canvas);
        if (PlatformManager.IsMobile) stage.Sheet.KeepNextInCorner();
        // Leaf checks no bounds; ShowCardNumber hides this button at card 0, so the index stays
        // above -1.
        stage.Sheet.BackButton.Click.Bind(() => stage.Leaf(-1));
        return stage;
    });
}
