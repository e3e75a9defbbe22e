namespace Velmor.UI;

/// <summary>Lets a spectator choose whom to watch.</summary>
public class ChangeFactionPanel : Component
{
    public void Init() { }
    public void Disable() { }
}
