/// <summary>Gives its object a collider in the form of a prism.</summary>
public class CylinderCollider : Component
{
    public ConvexCollider cylinderCollider = null!;
    public int verticiesForBase = 12;
    public float cylinderRadius = 0.34f, cylinderWidth = 0.2f;

    public void Recalculate() { }
}
