namespace Velmor.Engine;

/// <summary>Everything of the world that shows at the moment, each kind in the order in which it appeared.</summary>
static class WorldViews
{
    internal static readonly List<Camera> Cameras = [];
    internal static readonly List<MeshView> Meshes = [];
    internal static readonly List<SpriteView> Sprites = [];
    internal static readonly List<LineView> Lines = [];
    internal static readonly List<ParticleView> Particles = [];

    internal static void Show<T>(List<T> kind, T view)
    {
        kind.Add(view);
        Transform.WorldChanges++;
    }

    internal static void Hide<T>(List<T> kind, T view)
    {
        kind.Remove(view);
        Transform.WorldChanges++;
    }

    internal static void Fill(Picture picture)
    {
        picture.Cameras.AddRange(Cameras);
        picture.Meshes.AddRange(Meshes);
        picture.Sprites.AddRange(Sprites);
        picture.Lines.AddRange(Lines);
        picture.Particles.AddRange(Particles);
    }
}
