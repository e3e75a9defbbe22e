namespace Velmor.UI;

/// <summary>A window with one text.</summary>
public class InformationWindow : Component
{
    public static string GetSpriteString(int spriteType) => $"<sprite={spriteType}>";
    public void ShowPanel(string message) { }
    public void Close() { }
    public void Clear() { }
}
