namespace Velmor.UI;

/// <summary>The signs over hexes where a battle waits.</summary>
public class BattlefieldsLayer : Component
{
    public void UpdateLayer() { }
    public void Clear() { }
}
