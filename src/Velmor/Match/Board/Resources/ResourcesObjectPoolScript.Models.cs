public sealed partial class ResourcesObjectPoolScript
{
    public static readonly Template<ResourcesObjectPoolScript> Template = new(_ => new SceneObject("PooledPieces", ui: false).Add<ResourcesObjectPoolScript>());

    /// <summary>Flying markers are shown at half their size.</summary>
    const float MarkerScale = 5;
    /// <summary>Ability signs grow to a quarter.</summary>
    static readonly Vector2 signSize = new(6);

    /// <summary>The visible part is the first child, which may shrink, glow and dissolve on its own.</summary>
    static readonly Template<SceneObject>[] allModels =
    [
        Model("Metal", HexPlaces.ResourceScale), Model("Wood", HexPlaces.ResourceScale),
        Model("Oil", HexPlaces.ResourceScale), Model("Food", HexPlaces.ResourceScale),
        Marker("Coin"), Marker("Popularity"), Marker("Power"), Marker("CombatCard"), Marker("Recruit"), Sign("Skill"),
        Ring("GainRing", Color.Hex("#FFE08A")), Ring("PaymentRing", Color.Hex("#E8725A")), Marker("Star", MarkerScale / 2),
    ];

    static Template<SceneObject> Model(string name, float scale) => new(parent => MakeModel(parent, name, scale).Parent!);

    static Template<SceneObject> Marker(string name, float scale = MarkerScale) => new(parent =>
    {
        SceneObject model = MakeModel(parent, name, scale);
        model.Add<ShowsFront>();
        return model.Parent!;
    });

    static SceneObject MakeModel(SceneObject? parent, string name, float scale)
    {
        var model = new SceneObject("Model", new SceneObject(name, parent, ui: false));
        model.Transform.LocalScale = new(scale);
        var view = model.Add<MeshView>();
        (view.Mesh, view.Material) = (Mesh.Load(name), Material.Piece);
        return model;
    }

    /// <summary>Whoever shows it gives it the picture of an ability.</summary>
    static Template<SceneObject> Sign(string name) => new(parent =>
    {
        var sign = new SceneObject(name, parent, ui: false);
        var picture = new SceneObject("Picture", sign);
        picture.Add<SpriteView>().Size = signSize;
        picture.Add<RotateTowardsCamera>().ignoreScaling = true;
        return sign;
    });

    static Template<SceneObject> Ring(string name, Color color) => new(parent =>
    {
        var ring = new SceneObject(name, parent, ui: false);
        var particles = ring.Add<ParticleView>();
        (particles.Effect, particles.Color) = (ParticleEffect.Ring, color);
        ring.Add<PlaysWhenShown>();
        return ring;
    });

    sealed class PlaysWhenShown : Component
    {
        protected override void OnEnabled() => Object.Get<ParticleView>()!.Play();
    }

    /// <summary>A model's front is its left side: it points to the camera, so that the marker is known from every side of the board.</summary>
    sealed class ShowsFront : Component
    {
        protected override void OnFrame()
        {
            if (Camera.Main is { } camera) Transform.Rotation = Angles.Look(-camera.Transform.Right, camera.Transform.Up);
        }
    }
}
