namespace Velmor.UI;

/// <summary>Points at hexes that lie outside the screen.</summary>
public class HexPointerController : Component
{
    public void SetHexesWithResource(List<GameHexPresenter> hexesWithResource) { }
    public void Clear() { }
}
