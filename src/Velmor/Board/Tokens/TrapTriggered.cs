namespace Velmor.UI;

/// <summary>Tells over a piece what a trap cost it.</summary>
public class TrapTriggered : Component
{
    public void ShowTrapPenalty(TrapToken trap, Transform unit) { }
}
