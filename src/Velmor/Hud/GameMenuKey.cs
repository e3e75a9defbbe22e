namespace Velmor.UI;

/// <summary>Escape opens and closes the menu, unless it answers a question, closes a list or drops what is being dragged.</summary>
sealed class GameMenuKey : Component
{
    bool draggedBefore;

    protected override void OnFrame()
    {
        GameController hub = GameController.Instance;
        if (Input.KeyDown(Key.Escape) && !YesNoDialog.IsAnyShown && !Dropdown.IsAnyOpen && !draggedBefore) hub.MenuOpening();
        draggedBefore = hub.hookController.IsSomethingDragged();
    }
}
