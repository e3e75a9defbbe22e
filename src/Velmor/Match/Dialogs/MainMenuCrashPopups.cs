/// <summary>Offers to go on with a match that ended without being left.</summary>
public class MainMenuCrashPopups : Component
{
    public static bool IsGameClosedCorrect() => Prefs.GetInt("GameClosedCorrect", 1) != 0;
    public void DisplayProperPopup() { }
}
