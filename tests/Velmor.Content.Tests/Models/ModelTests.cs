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
            Assert.All(mesh.Vertices, vertex => Assert.True(float.IsFinite(vertex.Position.X + vertex.Position.Y + vertex.Position.Z), name));
            if (name.StartsWith("Character") || name.StartsWith("Mech") || name.StartsWith("Worker"))
            {
                Assert.InRange(mesh.Low.Y, -0.03f, 0.01f);
                Assert.InRange(mesh.High.Y, 0.3f, 1.15f);
                Assert.True(Vector2.Distance(new(mesh.Low.X, mesh.Low.Z), new(mesh.High.X, mesh.High.Z)) < 1.4f, name);
            }
        }
    }

    [Fact]
    public void The_same_sources_give_the_same_model()
    {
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
                if (other == hex || way.Length() > 1.9f) continue;
                int edge = (int)MathF.Floor((MathF.Atan2(way.X, way.Z) + MathF.Tau) % MathF.Tau / (MathF.PI / 3));
                Assert.Equal(hex.Rules.IsRiverBetween(other.Rules), hex.HasRiver(edge));
            }
    }
}
