namespace Velmor.UI;

/// <summary>Escape opens and closes the menu, unless it ends writing, closes a panel or a list, answers a question or drops what is being dragged.</summary>
sealed class GameMenuKey : Component
{
    bool draggedBefore;

    bool IsTaken => KeyboardShortcuts.IsTyping || YesNoDialog.TakesEscape || Dropdown.IsAnyOpen || draggedBefore;

    protected override void OnFrame()
    {
        if (Input.KeyDown(Key.Escape))
        {
            // First, because nobody closes what he does not see.
            if (GameController.Instance.ui is { Enabled: false }) CanvasHider.Instance.IsHiding = false;
            else if (!IsTaken) CloseOrOpen();
        }
        draggedBefore = GameController.Instance.hookController.IsSomethingDragged();
    }

    static void CloseOrOpen()
    {
        GameController hub = GameController.Instance;
        if (KeyboardShortcuts.Instance?.CloseWhatIsOpen() == true) return;
        if (hub.autoGainPanel.Object.ActiveSelf && !hub.menu.Object.ActiveSelf) hub.autoGainPanel.Close();
        else hub.MenuOpening();
    }
}
