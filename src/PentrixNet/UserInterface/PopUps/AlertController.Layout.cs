/*
 * Builds the object tree of an alert: a pop-up frame and, on its plate, a column of header,
 * message and a row with two buttons. The parts are handed to the controller in _ui; their texts
 * stay empty until Init and AddAction fill them in.
 */
using Velmor;

namespace PentrixNet.UserInterface;

public sealed partial class AlertController
{
    /// <summary>
    /// Height is the longer side, so PopUpFrame.Make arrives at a regular ratio of 540 / 540 = 1, a
    /// small one of 1.35 and a big one of 0.85. The plate takes only the width from here; its
    /// height follows its contents.
    /// </summary>
    const float Width = 330, Height = 372;

    internal static AlertController Make(SceneObject _)
    {
        // Over the other pop-ups, which may be what it is about.
        ResponsivePopUp popUp = PopUpFrame.Make("Alert", Width, Height, order: CanvasOrder.Dialog + 1);
        SceneObject plate = PopUpFrame.Plate(popUp.container.Object).Place(new(0.5f), new(Width, 0));
        var column = plate.Add<VerticalLayoutGroup>();
        column.ControlWidth = column.ControlHeight = column.ExpandWidth = true;
        plate.Add<ContentSizeFitter>().Height = FitMode.Preferred;
        // Only the shadow, the ground and the edge are children yet. This must run before the
        // header is added, or the header and its followers would be left out of the column too.
        foreach (Transform ground in plate.Transform.Children) ground.Object.Add<LayoutElement>().Ignore = true;

        SceneObject header = Skin.Group(plate, "Header").Sized(-1, 51);
        SceneObject content = Skin.Group(plate, "Content");
        SceneObject answers = Skin.Group(plate, "Answers").Sized(-1, 64);
        var around = content.Add<VerticalLayoutGroup>();
        around.Padding = new(20, 20, 18, 20);
        around.ControlWidth = true;
        around.ControlHeight = true;
        around.ExpandWidth = true;
        Label message = KitLook.Write(content, "Message", wrap: true, align: Alignment.UpperLeft);
        message.AutoSize = null;

        var row = answers.Add<HorizontalLayoutGroup>();
        (row.Padding, row.Spacing) = (new(20, 20, 0, 20), 10);
        row.ControlWidth = row.ControlHeight = row.ExpandWidth = row.ExpandHeight = true;
        var alert = popUp.Object.Add<AlertController>();
        // AddAction picks from these buttons by the number of actions so far, so there must be at
        // least MostActions of them.
        alert._ui = new()
        {
            header = header,
            titleLabel = PopUpFrame.Heading(header, "", right: 20),
            content = content,
            messageLabel = message,
            buttons = [Answer("First"), Answer("Second")],
        };
        KitLook.TabOrder(alert._ui.buttons);
        // A layer is modal by default, so the navigation cannot reach layers below the alert while
        // it is shown.
        popUp.Object.Add<FocusableLayer>();
        return alert;

        Button Answer(string name)
        {
            Button button = KitLook.Push(answers, name, "", ButtonStyle.Default);
            button.Object.Add<AlertControllerButton>();
            return button;
        }
    }
}
