namespace Velmor.Engine;

/// <summary>The kinds of surface that the board picture knows.</summary>
public enum Material
{
    /// <summary>Pieces, tokens, buildings: painted and a little glossy.</summary>
    Piece,
    /// <summary>Land and what grows on it.</summary>
    Terrain,
    /// <summary>The board's frame and the table.</summary>
    Wood,
    Water,
    /// <summary>Flat shapes on the ground that let it shine through.</summary>
    Marker,
}

public sealed class MeshView : ValuedView
{
    Mesh? mesh;
    Material material;
    bool castsShadow = true;

    public Mesh? Mesh { get => mesh; set => Change(ref mesh, value); }
    public Material Material { get => material; set => Change(ref material, value); }
    public bool CastsShadow { get => castsShadow; set => Change(ref castsShadow, value); }

    /// <summary>The line round it, its own or that of an object above.</summary>
    public Outline? Outline { get; private set; }

    internal void SetOutline(Outline? outline)
    {
        Outline = outline;
        Changed();
    }

    protected internal override void OnEnabled()
    {
        Outline = Object.GetInParents<Outline>() is { IsActive: true } outline ? outline : null;
        WorldViews.Show(WorldViews.Meshes, this);
    }

    protected internal override void OnDisabled() => WorldViews.Hide(WorldViews.Meshes, this);
}

/// <summary>A flat picture in the world, seen from both sides. It lies in the plane of its right and up directions.</summary>
public sealed class SpriteView : ValuedView
{
    Sprite? sprite;
    Color color = Color.White;
    int order;
    Vector2? size;

    public Sprite? Sprite { get => sprite; set => Change(ref sprite, value); }
    public Color Color { get => color; set => Change(ref color, value); }
    /// <summary>Higher ones are drawn on top.</summary>
    public int Order { get => order; set => Change(ref order, value); }
    /// <summary>Width and height before the object's scale; without them a unit of the picture is 0.01.</summary>
    public Vector2? Size { get => size; set => Change(ref size, value); }

    protected internal override void OnEnabled() => WorldViews.Show(WorldViews.Sprites, this);
    protected internal override void OnDisabled() => WorldViews.Hide(WorldViews.Sprites, this);
}

/// <summary>A band through points of the world that always shows its width to the camera.</summary>
public sealed class LineView : ValuedView
{
    IReadOnlyList<Vector3> points = [];
    float width = 0.1f;
    Color color = Color.White;

    /// <summary>To change the line, set a new list.</summary>
    public IReadOnlyList<Vector3> Points { get => points; set => Change(ref points, value); }
    public float Width { get => width; set => Change(ref width, value); }
    public Color Color { get => color; set => Change(ref color, value); }

    protected internal override void OnEnabled() => WorldViews.Show(WorldViews.Lines, this);
    protected internal override void OnDisabled() => WorldViews.Hide(WorldViews.Lines, this);
}

/// <summary>Draws a line round all meshes of its object and the objects below it.</summary>
public sealed class Outline : Component
{
    Color color = Color.White;
    float width = 1;
    bool shows;

    public Color Color
    {
        get => color;
        set
        {
            if (color == value) return;
            color = value;
            if (shows) TellMeshes();
        }
    }

    /// <summary>1 is the usual width.</summary>
    public float Width
    {
        get => width;
        set
        {
            if (width == value) return;
            width = value;
            if (shows) TellMeshes();
        }
    }

    protected internal override void OnEnabled()
    {
        shows = true;
        TellMeshes();
    }

    protected internal override void OnDisabled()
    {
        shows = false;
        TellMeshes();
    }

    void TellMeshes()
    {
        foreach (MeshView mesh in Object.GetAllInChildren<MeshView>()) mesh.SetOutline(shows ? this : null);
    }
}

/// <summary>Lights the world along its forward direction. Without one the light comes from the upper left.</summary>
public sealed class Sun : Component
{
    internal static readonly List<Sun> Active = [];
    public static Sun? Main => Active.Count > 0 ? Active[0] : null;

    protected internal override void OnEnabled() => WorldViews.Show(Active, this);
    protected internal override void OnDisabled() => WorldViews.Hide(Active, this);
}
