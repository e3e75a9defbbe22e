namespace Velmor.BoardPresenter;

/// <summary>The box round a model, for clicks.</summary>
static class PieceCollider
{
    /// <summary>Flags and kites above this part of the height may reach out over the next piece, and must not take its clicks.</summary>
    const float BodyHeight = 0.45f;

    public static BoxCollider Add(SceneObject target, Mesh model, float scale)
    {
        // Models count in hex radii with X to the right and Z towards the player.
        float size = scale * HexPlaces.Radius;
        float overhead = float.Lerp(model.Low.Y, model.High.Y, BodyHeight);
        Vector3 low = model.High, high = model.Low;
        foreach (ref readonly MeshVertex vertex in model.Vertices.AsSpan())
        {
            if (vertex.Position.Y > overhead) continue;
            (low, high) = (Vector3.Min(low, vertex.Position), Vector3.Max(high, vertex.Position));
        }
        (low, high) = (low * size, high with { Y = model.High.Y } * size);
        var box = target.Add<BoxCollider>();
        box.Center = new Vector3(-(low.Z + high.Z), low.Y + high.Y, -(low.X + high.X)) / 2;
        box.Size = new(high.Z - low.Z, high.Y - low.Y, high.X - low.X);
        return box;
    }
}
