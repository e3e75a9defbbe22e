/*
 * Builds the canvas of the challenge: the panel with one line for each goal, and the lesson sheet
 * that serves as popup. Both are made before a match is known, so the panel starts hidden and
 * without texts; Begin shows it and ShowGoals fills the lines.
 */
namespace Velmor.UI;

public sealed partial class ChallengesPresenter
{
    const float Width = 178, LineHeight = 20;

    /// <summary>In every match: a challenge may also be loaded into the scene of another match.</summary>
    public static void Build(Scene scene) => new Template<ChallengesPresenter>(_ =>
    {
        SceneObject canvas = PlatformCanvasScaler.FitToPhone(Skin.Canvas("Challenge", CanvasOrder.Lesson));
        var presenter = canvas.Add<ChallengesPresenter>();
        presenter.everything = canvas.Add<UiGroup>();
        // The first line starts 4 below the upper edge, so 8 leaves another 4 under the last one.
        float height = 8 + ChallengeGoals.Count * LineHeight;
        // The place is that of the middle: 10 plus half of 178 is 99, which puts the left edge 10
        // into the screen.
        SceneObject panel = presenter.goalsPanel = Skin.DarkPlate(canvas, "Goals").Place(new(0, 1), new(Width, height), PlaceOfGoals);
        presenter.goals = [.. Enumerable.Range(0, ChallengeGoals.Count).Select(goal =>
        {
            SceneObject line = Skin.Group(panel, $"Goal{goal + 1}").At(7, 4 + goal * LineHeight, Width - 12, LineHeight);
            Skin.Picture(line, "Box", "ToggleBox").Place(new(0, 0.5f), new(14), new(8, 0)).TakesPointerHits = false;
            Image tick = Skin.Picture(line, "Tick", "ToggleMark").Place(new(0, 0.5f), new(13), new(8, 0));
            Label text = Skin.Text(line, "Text", size: 11.5f).Fill(21, 0, 2, 0);
            (text.Wrap, text.AutoSize) = (false, (7, 11.5f));
            tick.TakesPointerHits = text.TakesPointerHits = false;
            // The tick is what ShowGoals switches under the name Box; the empty box behind it
            // stays in view.
            return (tick, text);
        })];
        panel.SetActive(false);
        presenter.centerPopup = LessonSheet.Template.Make(canvas);
        presenter.centerPopup.BackButton.Object.SetActive(false);
        return presenter;
    }).Make();

    /// <summary>Under the three players; phones have the numbers of the player there.</summary>
    static Vector2 PlaceOfGoals => PlatformManager.IsMobile ? new(8 + Width / 2, -82) : new(10 + Width / 2, -186);
}
