/// <summary>The signs and colours that tell what a hex yields, as far as the options switch them.</summary>
public interface IResourceTypeLayer
{
    void SetHexTypeColorsActive(bool active);
    void OnToggle(bool state);
}
