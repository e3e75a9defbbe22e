/// <summary>The lamps of a piece, in its owner's colour.</summary>
public sealed class UnitLighting : Component
{
    public SceneObject highlightsContainer = null!, bulbContainer = null!;
    /// <summary>The shine around the lamps.</summary>
    public SpriteView[] colorLight = [];
    /// <summary>The lamps themselves.</summary>
    public MeshView[] colorMesh = [];

    public void SetBulbs(bool on) => bulbContainer.SetActive(on);
    public void SetHighlight(bool on) => highlightsContainer.SetActive(on);

    public void SetColor(Color color)
    {
        foreach (SpriteView light in colorLight) light.Color = color;
        foreach (MeshView mesh in colorMesh)
        {
            mesh.Set("_Color", color);
            mesh.Set("_EmissionColor", color);
        }
    }
}
