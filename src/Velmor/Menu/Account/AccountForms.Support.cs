/*
 * Opens the support form and listens to it only from opening until exit or until the mail is sent,
 * when the form gives way to a notice.
 */
namespace Velmor.UI;

public sealed partial class AccountForms
{
    readonly Subscriptions supportAnswers = new();

    /// <summary>Opens the form over whatever is shown.</summary>
    public void SupportPanelOpen()
    {
        MainMenu.Play(SoundEnum.CommonBgGreenButton);
        // Drops what an earlier opening may have left; otherwise each handler would run twice. The
        // same Subscriptions is filled again right after.
        supportAnswers.Dispose();
        supportAnswers.Follow<Action>(h => supportPanel.OnServerCallWaitPanel += h, h => supportPanel.OnServerCallWaitPanel -= h, ShowAuthenticatingWindow);
        supportAnswers.Follow<Action>(h => supportPanel.OnServerCallWaitPanelHide += h,
            h => supportPanel.OnServerCallWaitPanelHide -= h, HideAuthenticatingWindow);
        supportAnswers.Follow<Action>(h => supportPanel.OnSupportMailSent += h, h => supportPanel.OnSupportMailSent -= h, OnSupportMailSent);
        supportPanel.Object.SetActive(true);
    }

    public void OnSupportPanelExit() => supportAnswers.Dispose();

    void OnSupportMailSent()
    {
        OnSupportPanelExit();
        supportPanel.Hide();
        supportMessageSent.Object.SetActive(true);
    }
}
