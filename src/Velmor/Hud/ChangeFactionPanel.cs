namespace Velmor.UI;

/// <summary>Lets a spectator choose whom to watch.</summary>
public class ChangeFactionPanel : Component
{
    public static event Action? spectatingFactionSwitched;
    public void Init() { }
    public void Disable() { }
}
