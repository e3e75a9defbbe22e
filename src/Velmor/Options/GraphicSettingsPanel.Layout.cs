namespace Reworked.Options;

public sealed partial class GraphicSettingsPanel
{
    public static readonly Template<GraphicSettingsPanel> Template = new(parent =>
    {
        var panel = Skin.Group(parent, "GraphicSettings").Add<GraphicSettingsPanel>();
        panel.resolutionDropdown = OptionRows.Labelled(panel.Object, "Resolution", 0, row => Skin.Dropdown(row, "Resolution"));
        panel.resolutionDropdown.TellsSameChoice = true;   // the window may have become too small to be remembered
        panel.qualityDropdown = OptionRows.Labelled(panel.Object, "Quality", 1, row => Skin.Dropdown(row, "Quality"));
        panel.windowedToggle = OptionRows.Switch(panel.Object, "Windowed", 4);
        panel.vSyncToggle = OptionRows.Switch(panel.Object, "VerticalSync", 5);
        return panel;
    });
}
