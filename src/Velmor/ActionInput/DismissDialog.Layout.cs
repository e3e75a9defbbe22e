/*
 * Builds the dismiss dialog: a shade with the component on it, a content box with logo and two
 * answers, and a yes-no question that stands between the first answer and the dismissal.
 */
namespace Velmor.UI;

public sealed partial class DismissDialog
{
    /// <summary>Hidden until <see cref="Show"/>.</summary>
    public static readonly Template<DismissDialog> Template = new(parent =>
    {
        SceneObject screen = Skin.Shade(parent, "DismissDialog");
        var dialog = screen.Add<DismissDialog>();
        dialog.darken = screen.Get<Image>();
        SceneObject content = Skin.Dialog(screen, "Content", 300);
        dialog.logo = Skin.Picture(content, "Logo");
        dialog.logo.Object.Add<LayoutElement>().PreferredHeight = 44;
        SceneObject answers = Skin.Answers(content);
        Skin.Answer(answers, "Dismiss", "GameScene/Dismiss", ButtonKind.Main).Click.Bind(dialog.SetResult);
        Skin.Answer(answers, "Close", "Common/Cancel").Click.Bind(dialog.OnCloseButtonClicked);
        dialog.confirmDialog = YesNoDialog.Make(screen, "ConfirmDismiss");
        // Switched off last, so the dialog starts hidden. Show switches on this same object,
        // because the component sits on the shade.
        screen.SetActive(false);
        return dialog;
    });
}
