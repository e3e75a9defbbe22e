/*
 * Builds the column of graphics controls, two labelled dropdowns above two switches, and puts each
 * into a field of the panel that sits on that column; no value is set and no event is bound here.
 */
namespace Reworked.Options;

public sealed partial class GraphicSettingsPanel
{
    public static readonly Template<GraphicSettingsPanel> Template = new(parent =>
    {
        SceneObject column = Skin.Column(parent, "GraphicSettings", 4);
        var panel = column.Add<GraphicSettingsPanel>();
        panel.resolutionDropdown = OptionRows.Labelled(column, "Options/Resolution", row => Skin.Dropdown(row, "Resolution"));
        panel.qualityDropdown = OptionRows.Labelled(column, "Options/Quality", row => Skin.Dropdown(row, "Quality"));
        panel.windowedToggle = OptionRows.Toggle(column, "Windowed", "Options/Windowed");
        panel.vSyncToggle = OptionRows.Toggle(column, "VSync", "Options/VerticalSync");
        return panel;
    });
}
