namespace Velmor.UI;

/// <summary>Escape opens and closes the menu, unless a question is waiting for its answer.</summary>
sealed class GameMenuKey : Component
{
    protected override void OnFrame()
    {
        if (Input.KeyDown(Key.Escape) && !YesNoDialog.IsAnyShown) GameController.Instance.MenuOpening();
    }
}
