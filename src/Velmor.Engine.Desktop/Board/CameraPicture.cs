using Microsoft.Xna.Framework.Graphics;

namespace Velmor.Engine.Desktop;

/// <summary>
/// What one camera sees. While the camera stands still, the land is kept as a picture with its depth, and so is the land with
/// everything that rests on it: what moves is drawn over a copy and costs only itself, and where the land or a shadow changes,
/// only that part is drawn again. Pictures with smoothed edges cannot be kept like that; they are meant for graphics cards,
/// which draw everything anew quickly.
/// </summary>
sealed class CameraPicture(GraphicsDevice device, BoardTools tools) : IDisposable
{
    BoardTarget? land, rested, moving;
    bool landHolds, restedHolds, playedBefore;
    Matrix4x4 viewProjection;
    Layer layers;
    BoardQuality quality;
    int width, height;

    public Camera Camera { get; set; } = null!;
    /// <summary>What is shown instead while the view stands still; null where all pictures are as good.</summary>
    public FinePicture? Fine { get; set; }
    public long SeenIn { get; set; }
    /// <summary>The newest picture; null before the first.</summary>
    public BoardTarget? Newest { get; private set; }

    /// <param name="shadowsAreNew">all of them, not only those of single things</param>
    /// <param name="force">draw everything anew, because water and trees have moved</param>
    /// <param name="smokeMoves">it is time for smoke to rise a little</param>
    /// <returns>whether there is a new picture</returns>
    public bool Update(BoardScene scene, List<ParticleView> particles, in SceneLight light,
        BoardQuality quality, bool shadowsAreNew, bool force, bool smokeMoves)
    {
        Area window = Camera.InPixels;
        float scale = quality.Size * Math.Clamp(Display.RenderScale, 0.25f, 2);
        int newWidth = Math.Max(1, (int)MathF.Round(window.Width * scale)), newHeight = Math.Max(1, (int)MathF.Round(window.Height * scale));
        if ((newWidth, newHeight) != (width, height) || quality.Samples != this.quality.Samples)
        {
            Dispose();
            (width, height) = (newWidth, newHeight);
        }

        Matrix4x4 now = Camera.View * Camera.Projection;
        bool sawChange = Newest == null || now != viewProjection || Camera.Layers != layers || quality != this.quality;
        (viewProjection, layers, this.quality) = (now, Camera.Layers, quality);
        bool plays = particles.Exists(view => view.IsPlaying && !view.IsAmbient);
        bool landIsNew = sawChange || force || shadowsAreNew, landChanged = scene.LandChanged || scene.ShadowsChanged;
        bool smokes = smokeMoves && particles.Exists(view => view.IsPlaying);
        bool isSame = !landIsNew && !landChanged && !scene.RestingChanged && !scene.MovingChanged && !plays && !playedBefore && !smokes;
        if (landIsNew) Fine?.Forget();
        if (isSame && Fine is not { IsBusy: true }) return false;
        landHolds &= !landIsNew;
        restedHolds &= landHolds && !landChanged && !scene.RestingChanged;
        playedBefore = plays;

        tools.Begin(light, Camera);
        TextureStore.ForgetBindings(device);
        bool hasTime = !scene.ShadowsChanged && !shadowsAreNew;
        if (Fine != null && Fine.Continue(scene, Camera, (int)MathF.Round(window.Width), (int)MathF.Round(window.Height), hasTime))
        {
            landHolds = restedHolds = false;
            DrawOverFine(scene, particles);
            if (Fine.IsIdle) FreeTargets();   // the view has to move before they are needed again
            return true;
        }
        if (isSame) return false;
        bool anythingMoves = scene.Moving.Count > 0 || scene.MovingFlats.Count > 0 || particles.Exists(view => view.IsPlaying);
        if (sawChange || force || quality.IsSmooth)
        {
            // After a change of the view the next picture will be another one again: keeping steps of this one would be for nothing.
            Begin(ref moving, null);
            DrawLand(scene);
            DrawResting(scene);
            DrawMoving(scene, particles);
            Newest = moving;
            return true;
        }
        if (!landHolds)
        {
            Begin(ref land, null);
            DrawLand(scene);
            landHolds = true;
        }
        else if (landChanged)
        {
            land!.Begin(device);
            tools.BeginChanges(land, scene);
            DrawLand(scene);
        }
        if (!restedHolds)
        {
            Begin(ref rested, land);
            DrawResting(scene);
            restedHolds = true;
        }
        Newest = rested;
        if (!anythingMoves) return true;
        Begin(ref moving, rested);
        DrawMoving(scene, particles);
        Newest = moving;
        return true;
    }

    void DrawOverFine(BoardScene scene, List<ParticleView> particles)
    {
        Newest = Fine!.BeginMoving();
        tools.Flats.Draw(scene.RestingFlats, Camera);
        DrawMoving(scene, particles);
    }

    void Begin(ref BoardTarget? target, BoardTarget? from)
    {
        target ??= new(device, width, height, quality.Samples);
        target.Begin(device);
        if (from == null) device.Clear(ClearOptions.Target | ClearOptions.DepthBuffer, Microsoft.Xna.Framework.Vector4.Zero, 1, 0);
        else tools.Restore(from);
    }

    void DrawLand(BoardScene scene)
    {
        tools.Draw(scene.Land, Camera, quality, Material.Terrain);
        tools.Draw(scene.Land, Camera, quality, Material.Water);
        tools.Draw(scene.Land, Camera, quality, Material.Wood);
    }

    void DrawResting(BoardScene scene)
    {
        tools.Draw(scene.Resting, Camera, quality, null);
        tools.Flats.Draw(scene.RestingFlats, Camera);
        tools.DrawOutlined(scene.Resting, Camera, quality);
    }

    void DrawMoving(BoardScene scene, List<ParticleView> particles)
    {
        tools.Flats.DrawDropShadows(scene.Moving, Camera);
        tools.Draw(scene.Moving, Camera, quality, null);
        tools.Flats.Draw(scene.MovingFlats, Camera);
        tools.DrawOutlined(scene.Moving, Camera, quality);
        tools.Flats.Draw(particles, Camera);
    }

    public void Dispose()
    {
        FreeTargets();
        Newest = null;
    }

    void FreeTargets()
    {
        landHolds = restedHolds = false;
        land?.Dispose();
        rested?.Dispose();
        moving?.Dispose();
        (land, rested, moving) = (null, null, null);
    }
}
