namespace Velmor.UI;

public sealed partial class LessonStage
{
    SceneObject arrows = null!;

    public static readonly Template<LessonStage> Template = new(_ =>
    {
        SceneObject canvas = PlatformCanvasScaler.FitToPhone(Skin.Canvas("Lesson", CanvasOrder.Lesson));
        var stage = canvas.Add<LessonStage>();
        stage.arrows = Skin.Group(canvas, "Arrows");
        stage.Spotlight = LessonSpotlight.Template.Make(canvas);
        stage.Sheet = LessonSheet.Template.Make(canvas);
        return stage;
    });
}
