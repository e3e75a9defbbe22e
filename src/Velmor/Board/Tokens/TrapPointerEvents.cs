namespace Velmor.UI;

/// <summary>Closes a token panel only when the pointer has really left it.</summary>
public class TrapPointerEvents : Component
{
    public Action? OnEnter { get; set; }
    public Action? OnExit { get; set; }
    public Action? OnClick { get; set; }
    public bool CanClose { get; set; } = true;
}
