/// <summary>Turns the sails of a windmill.</summary>
public sealed class Rotarion : Component
{
    protected override void OnFrame() => Transform.Rotate(new(1, 0, 0));
}

/// <summary>Lets a model fire while Space is held.</summary>
public sealed class SimpleShotScript : Component
{
    /// <summary>Seconds from one shot to the next.</summary>
    public float shootTime;
    public NamedAnimations? animator;
    public ParticleView? muzzleFlash;
    public AudioSource? audioSource;

    double lastShootTime = double.NegativeInfinity;

    /// <summary>Told by the animation; the flash and the sound are part of it.</summary>
    public void Shoot() { }

    protected override void OnFrame()
    {
        if (!Input.Key(Key.Space) || Clock.Time - lastShootTime < shootTime) return;
        lastShootTime = Clock.Time;
        animator?.Trigger("Shoot");
    }
}

/// <summary>Told by the animation of a walking mech; its dust is part of the animation.</summary>
public sealed class SimpleDustScript : Component
{
    public ParticleView? legFR, legFL, legBR, legBL, hullDust;

    public void Step(string leg) { }
    public void HullGround() { }
}

// Marks on parts of the map; they carry no behaviour.
public sealed class MapCunksMaterialFixer : Component;
public sealed class MapCunksMaterialMaterials : Component;
