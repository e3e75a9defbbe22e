/// <summary>A drawn shadow that fades while its piece is lifted.</summary>
public sealed class ShadowAlpha : Component
{
    const float Darkest = 0.875f;

    public Color col = Color.White;
    MeshView mat = null!;

    protected override void OnFirstRun() => mat = Object.Get<MeshView>()!;

    protected override void OnFrame() =>
        mat.Set("_Color", col with { A = MathF.Min(Darkest, 1 - Math.Clamp(2 * Transform.Position.Y, 0, 1)) });
}
