namespace Velmor.BoardPresenter;

/// <summary>A small panel that sums up a hex.</summary>
public class StrategicView : Component
{
    public void UpdateFromLogic(GameHex hex) { }
}
