namespace Velmor.UI;

/// <summary>Darkens the board while a choice is made off it.</summary>
public class MapBlackout : Component
{
    public Image blackout = null!;

    public void Activate() { }
    public void Deactivate() { }
    public void HideResourcesLabels() { }
    public void RevertDefaultResourcesLayer() { }
    public void ShowResourcesLabels(GameHexPresenter hex) { }
    public void SetResourceLayer(SceneObject pile, int order) { }
}
