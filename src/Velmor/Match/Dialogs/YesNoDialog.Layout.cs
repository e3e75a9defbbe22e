/*
 * Builds the question window and wires both answers to SetResult, which takes only the first one.
 * Show must be called afterwards to bring it up with its handlers.
 */
namespace Velmor.UI;

public sealed partial class YesNoDialog
{
    public static readonly Template<YesNoDialog> Template = new(parent => Make(parent, "YesNoDialog"));

    /// <summary>Hidden until <see cref="Show"/>.</summary>
    public static YesNoDialog Make(SceneObject parent, string name)
    {
        SceneObject screen = Skin.Shade(parent, name);
        var dialog = screen.Add<YesNoDialog>();
        dialog.darken = screen.Get<Image>();
        SceneObject content = Skin.Dialog(screen, "Content", 380);
        dialog.logo = Skin.Picture(content, "Logo");
        dialog.logo.Object.Add<LayoutElement>().PreferredHeight = 44;
        dialog.title = Skin.Title(content, "Title");
        dialog.firstLine = Skin.Message(content, "FirstLine");
        dialog.secondLine = Skin.Message(content, "SecondLine", size: 12);
        dialog.secondLine.Color = Palette.Faded;
        SceneObject answers = Skin.Answers(content);
        dialog.yes = Skin.Answer(answers, "Yes", "Common/Yes", ButtonKind.Main);
        Button no = Skin.Answer(answers, "No", "Common/No");
        dialog.yes.Click.Bind(() => dialog.SetResult(true));
        no.Click.Bind(() => dialog.SetResult(false));
        dialog.opening = screen.Add<OpensQuietly>();
        // OnEnabled enters a dialog in the list behind IsAnyShown, so one left active here would
        // count as an open question.
        screen.SetActive(false);
        return dialog;
    }
}
