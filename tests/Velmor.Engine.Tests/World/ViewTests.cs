/*
 * Checks what is needed to show models: mesh files and their cached corners, the change counter
 * that asks for a new picture, outlines, and particle effects. Meshes are built from Corner or
 * loaded by name, while the views are components on objects of the running app, whose time the
 * effect test moves on with app.Run.
 */
namespace Velmor.Engine.Tests;

public sealed class ViewTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    static MeshVertex Corner(float x, float y, float z) =>
        new() { Position = new(x, y, z), Normal = new(Vector3.UnitY), Color = MeshVertex.Pack(1, 0.5f, 0, 1) };

    [Fact]
    public void A_model_comes_back_from_its_file()
    {
        var mesh = new Mesh([Corner(0, 0, 0), Corner(1, 2, 0), Corner(0, -1, 3)]);
        using var file = new MemoryStream();
        mesh.Write(file);
        // Reading starts at the stream's position, which writing has left at the end.
        file.Position = 0;
        Mesh read = Mesh.Read(file);
        Assert.Equal(mesh.Vertices.Select(v => (v.Position, v.Normal, v.Color)), read.Vertices.Select(v => (v.Position, v.Normal, v.Color)));
        // The bounds take the lowest and highest value of each axis separately, so neither has to
        // be a corner of the mesh.
        Assert.Equal((new Vector3(0, -1, 0), new Vector3(1, 2, 3)), (read.Low, read.High));
        Assert.Equal(Vector3.UnitY, read.Vertices[0].Normal.ToVector());
    }

    [Fact]
    public void A_missing_model_is_named_and_empty()
    {
        // A missing file gives a mesh without corners and a reported error with its name, not an
        // exception.
        Assert.Empty(Mesh.Load("NoSuchModel").Vertices);
        app.TakeError("NoSuchModel");
    }

    [Fact]
    public void A_model_reads_its_corners_again_for_whoever_needs_them_later()
    {
        string name = Path.GetFileNameWithoutExtension(Directory.GetFiles(Path.Combine(Folders.Data, "Models"))[0]);
        Mesh mesh = Mesh.Load(name);
        MeshVertex[] first = mesh.Vertices;
        Mesh.ForgetVertices();
        // Another array with equal content proves that the corners were read again and not kept.
        Assert.NotSame(first, mesh.Vertices);
        Assert.Equal(first, mesh.Vertices);
    }

    [Fact]
    public void Only_real_changes_ask_for_a_new_picture()
    {
        var view = new SceneObject("Piece").Add<MeshView>();
        view.Set("_Color", Color.Red);
        // Taken after the first Set, so the three assignments that follow must find their values
        // already in place and leave the counter alone.
        long before = Transform.WorldChanges;
        view.Set("_Color", Color.Red);
        view.CastsShadow = true;
        view.Transform.Position = default;
        Assert.Equal(before, Transform.WorldChanges);
        view.Set("_Color", Color.Blue);
        Assert.True(Transform.WorldChanges > before);
        Assert.Equal(Color.Blue, (Color)view.Get("_Color"));
        Assert.Equal(0, (float)view.Get("_FresnelIntensivity"));
    }

    [Fact]
    public void An_outline_surrounds_all_meshes_below_it_while_it_is_on()
    {
        var piece = new SceneObject("Piece");
        var first = new SceneObject("Body", piece).Add<MeshView>();
        var outline = piece.Add<Outline>();
        // Added after the outline, so objects that join later must be covered too.
        var second = new SceneObject("Hat", piece).Add<MeshView>();
        Assert.Equal([outline, outline], new[] { first.Outline, second.Outline });
        outline.Enabled = false;
        Assert.Equal([null, null], new[] { first.Outline, second.Outline });
    }

    [Fact]
    public void Effects_end_by_themselves_or_when_they_are_stopped()
    {
        var particles = new List<Particle>();
        int Count(ParticleView view)
        {
            particles.Clear();
            view.Collect(particles);
            return particles.Count;
        }

        var ring = new SceneObject("Ring").Add<ParticleView>();
        var smoke = new SceneObject("Smoke").Add<ParticleView>();
        smoke.Effect = ParticleEffect.Smoke;
        Assert.Equal(0, Count(ring));
        ring.Play();
        smoke.Play();
        app.Run(0.2f);
        Assert.True(Count(ring) > 0);
        // The ring ends by itself within 1.2 seconds, while the smoke goes on until it is stopped.
        app.Run(1);
        Assert.False(ring.IsPlaying);
        Assert.Equal(0, Count(ring));

        app.Run(5);
        Assert.Equal(14, Count(smoke));
        smoke.Stop();
        app.Run(2);
        // Stop only ends the supply: particles already in the air live on, so the number falls
        // from 14 to zero over several seconds.
        Assert.InRange(Count(smoke), 1, 13);
        app.Run(3);
        Assert.Equal(0, Count(smoke));
    }
}
