namespace Velmor.UI;

public sealed partial class EndActionController
{
    /// <param name="endTurn">its place is taken while the end of the step is the end of the turn</param>
    public static EndActionController Make(SceneObject parent, Button endTurn)
    {
        var controller = Skin.Group(parent, "EndAction").Add<EndActionController>();
        controller.endActionDialog = YesNoDialog.Make(Skin.Canvas("Question", CanvasOrder.Dialog, controller.Object), "EndActionWarning");
        SceneObject cover = Skin.Canvas("Cover", CanvasOrder.Hud + 1, endTurn.Object);
        cover.Add<LayoutElement>().Ignore = true;
        cover.Add<UiGroup>().IgnoresEnclosingGroups = true;   // the button below it is off meanwhile
        Button button = Skin.Button(cover, "EndAction", "GameScene/EndTurn");
        (button.Label.Font, button.Label.AutoSize) = ("Headline", (10, 16));
        button.Click.Bind(controller.ShowEndActionDialog);
        button.Object.SetActive(false);
        controller.endActionButton = button;
        return controller;
    }
}
