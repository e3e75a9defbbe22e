namespace Velmor.UI;

/// <summary>One colouring of the map.</summary>
public class BoardShaderPreset
{
    public Color tint;
    public float strength, filterBrightness, outputBrightness, tintModifier;

    /// <summary>Nearly the same for flat pictures beside the board.</summary>
    public Color ShadeOfPictures
    {
        get
        {
            Color shade = Color.Lerp(Color.White, tint, strength);
            return new(shade.R * outputBrightness, shade.G * outputBrightness, shade.B * outputBrightness, 1);
        }
    }

    /// <param name="dynamicDistance">the colours fade in with the distance of the camera</param>
    public void Apply(ValuedView material, bool dynamicDistance)
    {
        material.Set("_Tint", tint);
        material.Set("_Strength", strength);
        material.Set("_FilterBrightness", filterBrightness);
        material.Set("_OutputBrightness", outputBrightness);
        material.Set("_TintModifier", tintModifier);
        material.Set("_DistanceDynamic", dynamicDistance ? 1 : 0);
    }
}
