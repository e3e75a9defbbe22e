/*
 * Builds notices of one text and one button through Told; the button calls OnRead, which hides the
 * notice unless a subclass overrides it to lead elsewhere.
 */
namespace Velmor.UI;

/// <summary>Tells what has been done, until it has been read.</summary>
public abstract class AccountNotice : AccountPanel
{
    protected static Template<T> Told<T>(string name, string titleTerm, string textTerm, string okTerm, bool leadsToSupport = true)
        where T : AccountNotice, new() => new(parent =>
    {
        var notice = Make<T>(parent, name, titleTerm, leadsToSupport);
        notice.Form.AddText("Text", textTerm);
        notice.Form.AddFoot(okTerm, notice.OnRead);
        return notice;
    });

    protected virtual void OnRead() => Hide();
}
