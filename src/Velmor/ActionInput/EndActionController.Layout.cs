/*
 * Builds the controller with a warning question on a dialog canvas and a button placed inside the
 * end-turn button. GameController.Instance and its endTurnButton must exist before this template
 * is made.
 */
namespace Velmor.UI;

public sealed partial class EndActionController
{
    public static readonly Template<EndActionController> Template = new(parent =>
    {
        var controller = Skin.Group(parent, "EndAction").Add<EndActionController>();
        controller.endActionDialog = YesNoDialog.Make(Skin.Canvas("Question", CanvasOrder.Dialog, controller.Object), "EndActionWarning");
        // Covers the button that ends the turn, wherever that one stands.
        Button button = Skin.Button(GameController.Instance.endTurnButton.Object, "EndAction", "GameScene/EndTurn");
        // Ignore takes the button out of any layout group on its parent, so that it can fill the
        // parent.
        button.Object.Fill().Add<LayoutElement>().Ignore = true;
        (button.Label.Font, button.Label.AutoSize) = ("Headline", (10, 16));
        button.Click.Bind(controller.ShowEndActionDialog);
        // Hidden at first, so that the end-turn button isn't covered.
        button.Object.SetActive(false);
        controller.endActionButton = button;
        return controller;
    });
}
