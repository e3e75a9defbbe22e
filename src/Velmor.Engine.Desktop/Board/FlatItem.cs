namespace Velmor.Engine.Desktop;

/// <summary>What the renderer remembers about a picture or a line in the world.</summary>
sealed class FlatItem(ValuedView view)
{
    Matrix4x4 world;
    int changes = -1;

    public ValuedView View => view;
    public Level Level;
    public long SeenIn;
    public double ChangedAt = double.NegativeInfinity;
    public int Order { get; private set; }
    public bool IsEmpty { get; private set; }

    public bool Refresh()
    {
        Matrix4x4 now = view is SpriteView ? view.Transform.LocalToWorld : default;   // lines are points of the world
        if (now == world && view.Changes == changes) return false;
        (world, changes) = (now, view.Changes);
        bool wasEmpty = IsEmpty;
        (Order, IsEmpty) = view switch
        {
            SpriteView sprite => (sprite.Order, sprite.Sprite == null || sprite.Color.A <= 0),
            LineView line => (0, line.Points.Count < 2 || line.Color.A <= 0),
            _ => (0, true),
        };
        return !(IsEmpty && wasEmpty);
    }
}
