public sealed partial class ResourcesObjectPoolScript
{
    /// <summary>
    /// The parent passed in is ignored, so the pool's object is created without one.
    /// </summary>
    public static readonly Template<ResourcesObjectPoolScript> Template = new(_ => new SceneObject("PooledPieces", ui: false).Add<ResourcesObjectPoolScript>());

    /// <summary>The visible part is the first child, which may shrink, glow and dissolve on its own.</summary>
    static readonly Template<SceneObject>[] allModels =
    [
        Model("Metal"), Model("Wood"), Model("Oil"), Model("Food"),
        Model("Coin"), Model("Popularity"), Model("Power"), Model("CombatCard"), Model("Recruit"), Model("Skill"),
        Ring("GainRing", Color.Hex("#FFE08A")), Ring("PaymentRing", Color.Hex("#E8725A")), Model("Star"),
    ];

    /// <summary>
    /// The name serves twice: "Wood" names the root object and picks the mesh to load. The mesh
    /// sits on the child, so the root can be moved independently of it.
    /// </summary>
    static Template<SceneObject> Model(string name) => new(parent =>
    {
        var piece = new SceneObject(name, parent, ui: false);
        var view = new SceneObject("Model", piece).Add<MeshView>();
        (view.Mesh, view.Material) = (Mesh.Load(name), Material.Piece);
        return piece;
    });

    /// <summary>
    /// Unlike a model, a ring has no child; its particles sit on the root, where PlaysWhenShown
    /// looks for them.
    /// </summary>
    static Template<SceneObject> Ring(string name, Color color) => new(parent =>
    {
        var ring = new SceneObject(name, parent, ui: false);
        var particles = ring.Add<ParticleView>();
        (particles.Effect, particles.Color) = (ParticleEffect.Ring, color);
        ring.Add<PlaysWhenShown>();
        return ring;
    });

    /// <summary>
    /// Starts the effect at each enabling, so a ring that is hidden and shown again needs no call
    /// to play. It requires a ParticleView on the same object.
    /// </summary>
    sealed class PlaysWhenShown : Component
    {
        protected override void OnEnabled() => Object.Get<ParticleView>()!.Play();
    }
}
