/*
 * Holds the save window and the exit question, either of which may be null.
 */
namespace Velmor.UI;

/// <summary>The pause menu.</summary>
public class GameMenu : Component
{
    public LoadSaveMenu? LoadSaveWindow;
    public YesNoDialog? exitGameDialog;

    public void ShowMenu(bool show) { }
    public void CloseExitGameDialog() { }
}
