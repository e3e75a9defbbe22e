namespace Velmor.UI;

/// <summary>One colouring of the map.</summary>
public class BoardShaderPreset
{
    public Color tint;
    public float strength, filterBrightness, outputBrightness, tintModifier;
}
