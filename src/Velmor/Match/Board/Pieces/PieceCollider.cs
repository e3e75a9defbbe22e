namespace Velmor.BoardPresenter;

/// <summary>The box round a model, for clicks.</summary>
static class PieceCollider
{
    /// <summary>Flags and kites above this part of the height may reach out over the next piece, and must not take its clicks.</summary>
    const float BodyHeight = 0.45f;
    /// <summary>The head is over this part of the base. Poles beside it end higher, in front of the next hex.</summary>
    const float MiddleOfBase = 0.25f;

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
        Vector3 middle = (low + high) / 2, reach = (high - low) / 2 * MiddleOfBase;
        foreach (ref readonly MeshVertex vertex in model.Vertices.AsSpan())
            if (MathF.Abs(vertex.Position.X - middle.X) <= reach.X && MathF.Abs(vertex.Position.Z - middle.Z) <= reach.Z)
                high.Y = Math.Max(high.Y, vertex.Position.Y);
        (low, high) = (low * size, high * size);
        var box = target.Add<BoxCollider>();
        box.Center = new Vector3(-(low.Z + high.Z), low.Y + high.Y, -(low.X + high.X)) / 2;
        box.Size = new(high.Z - low.Z, high.Y - low.Y, high.X - low.X);
        return box;
    }

    /// <summary>How far along the ray one sees this model.</summary>
    public static float DistanceOn(Ray ray, MeshView model)
    {
        Vector3 start = InModel(ray.Origin);
        return model.Mesh!.DistanceOn(new(start, InModel(ray.At(1)) - start));

        Vector3 InModel(Vector3 place)
        {
            Vector3 local = model.Transform.InverseTransformPoint(place);
            return new Vector3(-local.Z, local.Y, -local.X) / HexPlaces.Radius;
        }
    }
}
