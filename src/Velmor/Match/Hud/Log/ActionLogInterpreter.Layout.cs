/*
 * Builds the hint panel and the line for paths, both hidden, for InterpretLog to fill and show.
 */
namespace Velmor.UI;

public sealed partial class ActionLogInterpreter
{
    const float HintWidth = 186;

    public static readonly Template<ActionLogInterpreter> Template = new(parent =>
    {
        var interpreter = Skin.Group(parent, "LogHints").Add<ActionLogInterpreter>();
        SceneObject hint = interpreter.hint = Skin.Panel(interpreter.Object, "Hint").Place(new(0.5f), new(HintWidth, 60));
        // The hint stands close to the entry that opened it. If it took pointer hits, it could
        // draw the pointer off the entry and so close itself.
        hint.Get<Image>()!.TakesPointerHits = false;
        var column = hint.Add<VerticalLayoutGroup>();
        (column.Padding, column.Spacing) = (new(10, 10, 7, 9), 3);
        column.ControlWidth = column.ControlHeight = column.ExpandWidth = true;
        // The height follows title and body, so the 60 given above is only a start; the width
        // stays at HintWidth.
        hint.Add<ContentSizeFitter>().Height = FitMode.Preferred;
        interpreter.title = Skin.Title(hint, "Title");
        (interpreter.title.Align, interpreter.title.Size) = (Alignment.MiddleLeft, 14);
        interpreter.body = Skin.Text(hint, "Body", size: 11.5f);
        hint.SetActive(false);

        // Not an interface object and not under the HUD, because BoardMarks gives it points in the
        // world of the board.
        var way = new SceneObject("LogPath", ui: false).Add<LineView>();
        (way.Width, way.Color) = (0.16f, Color.Hex("#FFF9E8"));
        way.Object.SetActive(false);
        interpreter.marks = new(way);
        return interpreter;
    });
}
