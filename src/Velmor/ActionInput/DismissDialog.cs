/*
 * Show keeps one callback and opens the dialog. The dismiss button only asks a yes-no question;
 * its yes runs the callback and then hides the dialog. Hiding waits for the end of the frame,
 * while the end of a turn switches the dialog off at once.
 */
namespace Velmor.UI;

/// <summary>Lets a person give up what a card offers, after a second thought.</summary>
public sealed partial class DismissDialog : Component
{
    public delegate void OnClick();
    public event OnClick? OnDismissClick;

    Image? logo, darken;
    YesNoDialog confirmDialog = null!;

    public void Show(Sprite? logo, OnClick onDismissClick)
    {
        // Assigned, not added: a second Show replaces the earlier callback, so one dismissal
        // doesn't run both.
        OnDismissClick = onDismissClick;
        if (this.logo != null) this.logo.Sprite = logo;
        if (darken != null) darken.Enabled = true;
        Object.SetActive(true);
    }

    /// <summary>A click on the dismiss button.</summary>
    public void SetResult() => confirmDialog
        .Ask(Texts.Get("GameScene/DismissQuestion"), heading: Texts.Get("GameScene/Dismiss"))
        .Show(GameController.factionInfo[GameController.GameManager.PlayerCurrent!.matFaction.faction].logo, Dismiss, null);

    public void OnCloseButtonClicked() => Hide();
    public void OffDialogObject() => Object.SetActive(false);

    void Dismiss()
    {
        OnDismissClick?.Invoke();
        Hide();
    }

    void Hide()
    {
        // If the callback in Dismiss has already switched the dialog off, no routine is started.
        if (IsActive) StartRoutine(HideAtEndOfFrame());
    }

    IEnumerator HideAtEndOfFrame()
    {
        yield return Wait.EndOfFrame;
        if (darken != null) darken.Enabled = false;
        OffDialogObject();
    }

    protected override void OnEnabled() => GameController.OnEndTurnClick += OffDialogObject;

    protected override void OnDisabled()
    {
        GameController.OnEndTurnClick -= OffDialogObject;
        // Whichever way the dialog was switched off, its open question goes with it.
        confirmDialog.OffDialogObject();
    }
}
