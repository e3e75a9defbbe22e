/*
 * Builds the generated board and piece models and checks rules that are hard to see in the
 * finished picture: sound geometry, size, sail data, repeatable output and rivers. The models come
 * from ModelSet as pairs of a name and a build function, so each test builds its meshes anew. The
 * river test needs no mesh and compares the board plan directly with the game rules.
 */
using Velmor.Content.Models;

namespace Velmor.Content.Tests.Models;

public sealed class ModelTests
{
    [Fact]
    public void Pieces_are_whole_stand_on_the_ground_and_fit_their_hex()
    {
        foreach ((string name, Func<Mesh> build) in ModelSet.PieceModels())
        {
            Mesh mesh = build();
            Assert.True(mesh.Vertices.Length > 0, name);
            // Adding the three coordinates is enough, since one NaN or infinite value makes the
            // sum not finite either.
            Assert.All(mesh.Vertices, vertex => Assert.True(float.IsFinite(vertex.Position.X + vertex.Position.Y + vertex.Position.Z), name));
            if (name.StartsWith("Character") || name.StartsWith("Mech") || name.StartsWith("Worker"))
            {
                Assert.InRange(mesh.Low.Y, -0.03f, 0.01f);
                Assert.InRange(mesh.High.Y, 0.3f, 1.15f);
                // Measures the diagonal of the footprint, seen from above, so that a long piece
                // does not reach beyond its hex.
                Assert.True(Vector2.Distance(new(mesh.Low.X, mesh.Low.Z), new(mesh.High.X, mesh.High.Z)) < 1.4f, name);
            }
        }
    }

    [Fact]
    public void All_corners_of_a_mills_sails_know_the_same_hub()
    {
        Mesh[] mills = [.. ModelSet.BoardModels()
            .Concat(ModelSet.PieceModels())
            .Select(model => model.Build())
            .Where(mesh => mesh.Vertices.Any(vertex => vertex.Normal.Mark > 0))];
        // Guards against an empty pass: if no vertex carried a mark any more, the loop below would
        // check nothing.
        Assert.True(mills.Length > 3);
        foreach (Mesh mill in mills)
        {
            Vector3[] hubs = [.. mill.Vertices.Where(vertex => vertex.Normal.Mark > 0).Select(vertex =>
            {
                // The top byte of Surface holds the direction as a part of a full turn, so 64 is
                // about 90 degrees.
                float facing = (vertex.Surface >> 24) / 255f * MathF.Tau;
                // 128 is the middle and 127 steps make the full reach, so 255 is +SailReach and 1
                // is -SailReach. 0 stays free for vertices that belong to no sail.
                float right = (vertex.Normal.Mark - 128) / 127f * MeshVertex.SailReach;
                float up = (vertex.Outwards.Mark - 128) / 127f * MeshVertex.SailReach;
                // Taking the stored offset away from the corner leads back to the hub, which has
                // to be the same point for all corners of a mill.
                return vertex.Position - new Vector3(MathF.Cos(facing) * right, up, -MathF.Sin(facing) * right);
            })];
            // Only their thickness lies along the axis.
            Assert.All(hubs, hub => Assert.InRange(Vector3.Distance(hub, hubs[0]), 0, 0.05f));
        }
    }

    [Fact]
    public void The_same_sources_give_the_same_model()
    {
        // Each call builds the model from nothing, so any chance or unstable order in the
        // generator shows up as different bytes.
        static byte[] Bytes()
        {
            using var stream = new MemoryStream();
            ModelSet.BoardModels().First(model => model.Name == "Hex13").Build().Write(stream);
            return stream.ToArray();
        }
        Assert.Equal(Bytes(), Bytes());
    }

    [Fact]
    public void Rivers_lie_where_the_rules_have_them()
    {
        foreach (Velmor.Content.Models.Board.PlannedHex hex in Velmor.Content.Models.Board.BoardPlan.Hexes)
            foreach (Velmor.Content.Models.Board.PlannedHex other in Velmor.Content.Models.Board.BoardPlan.Hexes)
            {
                // The edge that looks at the neighbour has a river exactly when the rules say so.
                Vector3 way = other.Middle - hex.Middle;
                // Skips the hex itself and all whose middles are too far away to share an edge.
                if (other == hex || way.Length() > 1.9f) continue;
                // The angle is counted from +Z towards +X and cut into six parts of 60 degrees.
                // Adding a full turn before the remainder keeps it positive: a way along -X is
                // -90, becomes 270 and gives edge 4.
                int edge = (int)MathF.Floor((MathF.Atan2(way.X, way.Z) + MathF.Tau) % MathF.Tau / (MathF.PI / 3));
                // Each pair comes up twice, once from either side, so both hexes have to agree
                // with the rules about their common edge.
                Assert.Equal(hex.Rules.IsRiverBetween(other.Rules), hex.HasRiver(edge));
            }
    }
}
