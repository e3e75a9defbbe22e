namespace Velmor.Engine;

/// <summary>All that is to be seen in one frame. One object, filled anew every time.</summary>
public sealed class Picture
{
    public List<Camera> Cameras { get; } = [];
    public List<MeshView> Meshes { get; } = [];
    public List<SpriteView> Sprites { get; } = [];
    public List<LineView> Lines { get; } = [];
    public List<ParticleView> Particles { get; } = [];
    /// <summary>In drawing order.</summary>
    public List<CanvasPicture> Canvases { get; } = [];

    internal void Clear()
    {
        Cameras.Clear();
        Meshes.Clear();
        Sprites.Clear();
        Lines.Clear();
        Particles.Clear();
        Canvases.Clear();
    }
}
