namespace Velmor.UI;

/// <summary>A line of the <see cref="DebugConsole"/>.</summary>
public sealed class DebugConsoleLog : Component
{
    static readonly Color warning = new(1, 235 / 255f, 4 / 255f);

    Label conditionText = null!, stackTraceText = null!;

    public static readonly Template<DebugConsoleLog> Template = new(parent =>
    {
        SceneObject row = Skin.Column(parent, "Log", 0);
        var line = row.Add<DebugConsoleLog>();
        line.conditionText = Skin.Text(row, "Condition", size: 11);
        line.stackTraceText = Skin.Text(row, "StackTrace", size: 8);
        (line.stackTraceText.Color, line.stackTraceText.Rich) = (Palette.Faded, false);
        return line;
    });

    public void SetValues(string condition, string stackTrace, Severity type)
    {
        conditionText.Text = $"<color=green>></color> {condition}";
        stackTraceText.Text = stackTrace;
        stackTraceText.Object.SetActive(stackTrace != "");
        conditionText.Color = type switch
        {
            Severity.Error or Severity.Exception => new(1, 0, 0),
            Severity.Warning => warning,
            _ => Color.White,
        };
    }
}
