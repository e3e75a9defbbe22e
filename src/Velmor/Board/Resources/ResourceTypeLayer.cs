namespace Velmor.BoardPresenter;

/// <summary>The signs and colours that tell what a hex yields.</summary>
public class ResourceTypeLayer : Component
{
    public void Init() { }
    public void AddFlatHex(FlatGameHexPresenter hex) { }
    public void OnToggle(bool state) { }
    public void SetHexTypeMarkersActive(bool active) { }
    public void SetHexTypeColorsActive(bool active) { }
}
