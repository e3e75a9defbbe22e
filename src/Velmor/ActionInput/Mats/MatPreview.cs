namespace Velmor.UI;

/// <summary>Shows another player's mat.</summary>
public class MatPreview : Component
{
    public void Visibility(bool show, Player? player) { }
}
