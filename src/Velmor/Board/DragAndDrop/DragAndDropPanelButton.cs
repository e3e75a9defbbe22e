/*
 * Pairs a button with its amount label; both start as null and must be assigned before use.
 */
namespace Velmor.UI;

public class DragAndDropPanelButton : Component
{
    public Label amount = null!;
    public Button button = null!;
}
