namespace Velmor.UI;

/// <summary>The main menu, as far as its window of saves needs it.</summary>
public interface ISavesMenu
{
    /// <summary>Goes on with a saved match.</summary>
    void LoadGame(string file);
    void OnLoadSaveClosed();
}
