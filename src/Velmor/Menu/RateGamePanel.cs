namespace Velmor.UI;

/// <summary>Asks for a rating after a won game.</summary>
public class RateGamePanel : Component
{
    const string LastGameWon = "LastGameWon";

    public static void SaveLastGameWon(bool won) => Prefs.SetInt(LastGameWon, won ? 1 : 0);
}
