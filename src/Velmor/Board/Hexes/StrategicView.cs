namespace Velmor.BoardPresenter;

/// <summary>A small panel that sums up a hex.</summary>
public class StrategicView : Component
{
    public static readonly Template<StrategicView> Template = new(parent => new SceneObject("StrategicView", parent).Add<StrategicView>());
    public void UpdateFromLogic(GameHex hex) { }
}
