/*
 * Checks ray casts, searches around a point and the receiver of colliders. Solid builds an object
 * with one collider at a place and on a layer, and the static Colliders class then finds it
 * without being handed it. Tests therefore depend on a fresh app, which xUnit's new instance for
 * each test provides.
 */
namespace Velmor.Engine.Tests;

public sealed class ColliderTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    static T Solid<T>(string name, Vector3 place, Layer layer = Layer.Default) where T : Collider, new()
    {
        var o = new SceneObject(name) { Layer = layer };
        o.Transform.Position = place;
        return o.Add<T>();
    }

    [Fact]
    public void A_ray_hits_the_nearest_shown_solid_of_the_wanted_layers()
    {
        var ray = new Ray(new(0, 10, 0), -Vector3.UnitY);
        BoxCollider piece = Solid<BoxCollider>("Piece", new(0, 1, 0), Layer.Units);
        BoxCollider hex = Solid<BoxCollider>("Hex", default, Layer.Hex2d);
        hex.Size = new(4, 0.2f, 4);
        hex.Object.Transform.Rotation = Angles.Euler(0, 45, 0);

        Assert.True(Colliders.Cast(ray, 100, Layer.All, out Hit hit));
        Assert.Same(piece.Object, hit.Object);
        // The box is 1 high around y = 1, so its top is at 1.5 and the ray from 10 travels 8.5.
        Assert.Equal(8.5f, hit.Distance, 3);
        Assert.Equal(1.5f, hit.Point.Y, 3);
        Assert.True(Colliders.Cast(ray, 100, Layer.Hex2d | Layer.Tokens, out hit));
        Assert.Same(hex.Object, hit.Object);
        // A length of 5 ends at y = 5, above both solids.
        Assert.False(Colliders.Cast(ray, 5, Layer.All, out _));

        piece.Enabled = false;
        Assert.True(Colliders.Cast(ray, 100, Layer.All, out hit));
        Assert.Same(hex.Object, hit.Object);
    }

    [Fact]
    public void A_hexagonal_prism_is_hit_inside_its_corners_only()
    {
        ConvexCollider prism = Solid<ConvexCollider>("Prism", new(5, 0, 0));
        // The whole-number division i / 2 gives six angles of 60 degrees, each used twice, and i %
        // 2 gives heights 0 and 1.
        prism.Points = [.. Enumerable.Range(0, 12).Select(i => new Vector3(MathF.Cos(i / 2 * MathF.PI / 3), i % 2, MathF.Sin(i / 2 * MathF.PI / 3)))];
        prism.Transform.LocalScale = new(2);

        bool Hits(float x, float z) => Colliders.Cast(new(new(5 + x, 9, z), -Vector3.UnitY), 20, Layer.All, out _);
        Assert.True(Hits(1.9f, 0));
        // At scale 2 the corners are 2 from the axis but the flat sides only 1.73, so 1.7 hits and
        // 1.8 misses.
        Assert.True(Hits(0, 1.7f));
        Assert.False(Hits(0, 1.8f));
        Assert.False(Hits(1.7f, 1));
    }

    [Fact]
    public void Solids_near_a_point_are_listed_and_a_shrunk_one_does_no_harm()
    {
        BoxCollider near = Solid<BoxCollider>("Near", new(2, 0, 0));
        BoxCollider far = Solid<BoxCollider>("Far", new(9, 0, 0));
        // The nearest face is at 2 - 0.5 = 1.5, between the two radii.
        Assert.Equal([near], Colliders.Near(default, 1.6f));
        Assert.Empty(Colliders.Near(default, 1.4f));
        far.Transform.LocalScale = default;
        // A scale of zero cannot be inverted; the cast only has to come through without an
        // exception.
        Colliders.Cast(new(new(9, 9, 0), -Vector3.UnitY), 20, Layer.All, out _);
    }

    [Fact]
    public void A_landing_quake_is_told_to_the_object_itself_or_to_another_one()
    {
        BoxCollider solid = Solid<BoxCollider>("Foot", default);
        var piece = new SceneObject("Piece");
        Assert.Same(solid.Object, solid.Receiver);
        solid.Receiver = piece;
        Assert.Same(piece, solid.Receiver);
        piece.Destroy();
        // With the other object destroyed, the collider's own object receives again.
        Assert.Same(solid.Object, solid.Receiver);
    }
}
