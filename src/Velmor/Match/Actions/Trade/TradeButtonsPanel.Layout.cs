/*
 * Lays out the sign over a hex in one of two forms: a row of goods buttons, or on phones a single
 * plate that selects the hex.
 */
namespace Velmor.UI;

public sealed partial class TradeButtonsPanel
{
    const float ButtonSize = 27, Pitch = 27.5f;
    static readonly Color chosenRim = new(0, 1, 0);

    public static readonly Template<TradeButtonsPanel> Template = new(parent =>
    {
        var panel = Make<TradeButtonsPanel>(parent, "TradeButtons", PlatformManager.IsMobile ? new(60, 42) : new(120, 38));
        panel.ResourceButtons = Skin.Group(panel.Plate, "ResourceButtons");
        if (PlatformManager.IsMobile)
        {
            // Phones leave ResourceButtons empty, so loops over its children do nothing; elsewhere
            // FieldSelectButton stays null.
            panel.FieldSelectButton = Skin.Plate(panel.Plate, "Select", "AnyResource").Fill(3, 3, 3, 3);
            panel.FieldSelectButton.Click.Bind(panel.ReportClickedMobile);
            return panel;
        }
        for (int id = 0; id < GameBoard.Goods.Length; id++)
        {
            ResourceType good = GameBoard.Goods[id];
            Plate button = Skin.Plate(panel.ResourceButtons, $"{good}", SignOf(good), ButtonSize, ButtonSize);
            // Centres four buttons: ids 0 to 3 stand at -41.25, -13.75, 13.75 and 41.25.
            button.Place(new(0.5f), new(ButtonSize), new((id - 1.5f) * Pitch, 0));
            button.Click.Bind(() => panel.ReportClickedResource(good));
            button.Object.Add<PointerEventsController>();   // sounds while the button can be pressed
        }
        return panel;
    });
}
