/*
 * Builds a notice about a mail with a button for sending it again. Subclasses supply the request
 * in ResendEmail and follow its answers; ExitWindow, which they may override, opens the
 * multiplayer menu.
 */
namespace Velmor.UI;

/// <summary>Tells that a link waits to be opened, and lets the server send it once more.</summary>
public abstract class MailNotice : AccountPanel
{
    protected static T Make<T>(SceneObject parent, string name, string titleTerm, string textTerm, string okTerm) where T : MailNotice, new()
    {
        var notice = Make<T>(parent, name, titleTerm);
        notice.Form.AddSign("Link");
        notice.Form.AddText("Text", textTerm);
        notice.Form.AddMore("Resend", "Account/SendAgain", notice.Resend);
        notice.Form.AddFoot(okTerm, notice.ExitWindow);
        return notice;
    }

    protected abstract void ResendEmail();

    protected virtual void ExitWindow()
    {
        Hide();
        Forms.ShowDefaultMultiplayerMenu();
    }

    void Resend()
    {
        // Removes an earlier refusal, which would otherwise seem to answer the new request.
        Form.Error = "";
        ResendEmail();
    }

    protected static void OnSent<T>(T reply) => Log.Info("Email sent");
}
