namespace Velmor.BoardPresenter;

/// <summary>The box round a model, for clicks.</summary>
static class PieceCollider
{
    public static BoxCollider Add(SceneObject target, Mesh model, float scale)
    {
        // Models count in hex radii with X to the right and Z towards the player.
        float size = scale * HexPlaces.Radius;
        Vector3 low = model.Low * size, high = model.High * size;
        var box = target.Add<BoxCollider>();
        box.Center = new Vector3(-(low.Z + high.Z), low.Y + high.Y, -(low.X + high.X)) / 2;
        box.Size = new(high.Z - low.Z, high.Y - low.Y, high.X - low.X);
        return box;
    }
}
