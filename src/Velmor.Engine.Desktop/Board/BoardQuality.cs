namespace Velmor.Engine.Desktop;

/// <param name="Size">of the picture, as a share of the window</param>
/// <param name="ShadowTaps">points of the shadow map that a pixel reads</param>
/// <param name="Contact">soft shade where things stand on the ground</param>
/// <param name="Samples">for smooth edges; 0 is none</param>
/// <param name="Effects">depth of field, glow and vignette</param>
readonly record struct BoardQuality(float Size, int ShadowTaps, bool Contact, int Samples, bool Effects)
{
    static readonly BoardQuality[] levels =
    [
        new(0.5f, 1, false, 0, false),
        new(0.75f, 1, false, 0, false),
        new(1, 4, false, 0, false),
        new(1, 16, true, 2, false),
        new(1, 16, true, 4, false),
        new(1, 16, true, 4, true),
    ];

    /// <summary>For what is drawn once and kept.</summary>
    public static readonly BoardQuality Fine = new(1, 16, true, 0, false);

    public bool IsSmooth => Samples > 0;
    public int ShadowMapSize => ShadowTaps switch { 1 => 1024, 4 => 1536, _ => 2048 };

    public static BoardQuality Of(int level) => levels[Math.Clamp(level, 0, levels.Length - 1)];
}
