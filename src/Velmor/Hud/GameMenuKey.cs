namespace Velmor.UI;

/// <summary>Escape opens and closes the menu, unless it closes a panel or a list, answers a question or drops what is being dragged.</summary>
sealed class GameMenuKey : Component
{
    bool draggedBefore;

    protected override void OnFrame()
    {
        GameController hub = GameController.Instance;
        if (Input.KeyDown(Key.Escape) && !YesNoDialog.IsAnyShown && !Dropdown.IsAnyOpen && !draggedBefore)
        {
            if (hub.autoGainPanel.Object.ActiveSelf && !hub.menu.Object.ActiveSelf) hub.autoGainPanel.Close();
            else hub.MenuOpening();
        }
        draggedBefore = hub.hookController.IsSomethingDragged();
    }
}
