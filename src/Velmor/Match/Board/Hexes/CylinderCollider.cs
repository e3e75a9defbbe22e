/// <summary>Gives its object a collider in the form of a prism that lies along the object's X axis.</summary>
public class CylinderCollider : Component
{
    public ConvexCollider cylinderCollider = null!;
    public int verticiesForBase = 12;
    public float cylinderRadius = 0.34f, cylinderWidth = 0.2f;

    protected override void OnCreated()
    {
        cylinderCollider = Object.GetOrAdd<ConvexCollider>();
        GenerateCylinderCollider();
    }

    public void Recalculate() => GenerateCylinderCollider();

    public void GenerateCylinderCollider() => cylinderCollider.Points = GetBasesVerticies(verticiesForBase, cylinderRadius, cylinderWidth);

    /// <summary>The corners of both bases. They stand 60° apart whatever their number, so more than six only repeat.</summary>
    public static Vector3[] GetBasesVerticies(int n, float radius, float width)
    {
        var corners = new Vector3[2 * n];
        for (int i = 0; i < n; i++)
        {
            (float sin, float cos) = MathF.SinCos((60 * i + 30) * MathF.PI / 180);
            corners[i] = new(width / 2, radius * sin, radius * cos);
            corners[n + i] = corners[i] with { X = -width / 2 };
        }
        return corners;
    }
}
