/*
 * Builds the panel for loading and unloading by buttons: a canvas in the world holds a plate, and
 * one loop fills it from a table. The index of a row in that table is the id of its button and
 * decides what a click does: ids below LoadAll go to OnButtonClicked, the others load or unload
 * everything. The order of the rows therefore has to agree with the panel's constants.
 */
namespace Velmor.UI;

public partial class DragAndDropPanel
{
    /// <summary>
    /// Side of a button's cell, and the margin around the grid: three columns and two rows make a
    /// plate of 3 * 26 + 2 * 6 = 90 by 64.
    /// </summary>
    const float Cell = 26, Edge = 6;

    RectTransform frame = null!;

    /// <summary>Two rows: four resources, the workers of a mech one above the other, and everything at once.</summary>
    public static readonly Template<DragAndDropPanel> Template = new(parent =>
    {
        SceneObject sheet = Skin.WorldCanvas("DragAndDropPanel", CanvasOrder.BoardLabels + 3, parent, coversBoard: true);
        var panel = sheet.Add<DragAndDropPanel>();
        panel.rotateTowardsCamera = sheet.Add<RotateTowardsCamera>();
        panel.rotateTowardsCamera.ignoreScaling = true;
        SceneObject holder = Skin.Group(sheet, "Sized").Place(new(0.5f), new(10, 10));
        holder.Add<SignOverPiece>().height = 0;

        SceneObject plate = Skin.Panel(holder, "Plate");
        panel.frame = plate.Rect;
        // On the left of the unit's head, and growing to the left: workers, piles and other pieces are beside and in front of it.
        panel.frame.Pivot = new(1, 1);
        plate.Place(new(0.5f), new(3 * Cell + 2 * Edge, 2 * Cell + 2 * Edge), new(-1.5f * Cell - Edge - 20, 3.2f * Cell));
        panel.buttonsList = new SceneObject("Buttons", plate);
        panel.buttonsList.Rect.Pivot = new(0, 1);
        panel.buttonsList.Place(new(0, 1), new(4 * Cell, 2 * Cell), new(Edge + 2 * Cell, -Edge - Cell));

        (string Name, string Sign, int Column, int Row)[] buttons =
        [
            ("Oil", "Oil", 0, 0), ("Metal", "Metal", 1, 0), ("Food", "Food", 0, 1), ("Wood", "Wood", 1, 1),
            ("WorkersWithMove", "Worker", 2, 0), ("WorkersWithoutMove", "Worker", 2, 1), ("LoadAll", "ArrowUp", 2, 0), ("UnloadAll", "ArrowDown", 2, 1),
        ];
        for (int i = 0; i < buttons.Length; i++)
        {
            // The click handlers keep this copy. They would share i itself, and after the loop
            // each would pass on 8.
            int id = i;
            Button button = Skin.IconButton(panel.buttonsList, buttons[id].Name, buttons[id].Sign);
            // Measured from the upper left corner to the middle of the cell, rows going down:
            // column 2 in row 0 gives (65, -13).
            button.Place(new(0, 1), new(Cell - 1, Cell), new((buttons[id].Column + 0.5f) * Cell, -(buttons[id].Row + 0.5f) * Cell));
            var logic = button.Object.Add<DragAndDropPanelButton>();
            logic.button = button;
            logic.amount = Skin.Text(button.Object, "Amount", size: 11).Place(new(1, 0), new(16, 12), new(-4, 5));
            (logic.amount.Font, logic.amount.Align, logic.amount.Text) = ("BodyBold", Alignment.MiddleRight, "0");
            if (id < LoadAll)
            {
                button.Interactable = false;
                button.Click.Bind(() => panel.OnButtonClicked(id));
            }
            else
            {
                // Everything at once has no number to show, and unlike the counted buttons it can
                // be clicked from the start.
                logic.amount.Object.SetActive(false);
                button.Click.Bind(id == LoadAll ? panel.LoadEverything : panel.UnloadEverything);
            }
            // These two lie in the same cells as LoadAll and UnloadAll, so they start hidden.
            if (id is WorkersWithMove or WorkersWithoutMove) button.Object.SetActive(false);
            // Who has moved already is shown paler.
            if (id == WorkersWithoutMove) button.Object.Find("Icon")!.Get<Image>()!.Look = Look.Sepia;
        }
        return panel;
    });
}
