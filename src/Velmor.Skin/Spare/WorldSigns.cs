/// <summary>Fades a picture in the world by its distance to something.</summary>
public sealed class FadeInDistance : Component
{
    public SceneObject target = null!;
    public SpriteView sprite = null!;
    public float distanceScaleMultiplier = 1, distanceModifier;

    protected override void OnFrame()
    {
        float distance = Vector3.Distance(Transform.Position, target.Transform.Position);
        sprite.Color = sprite.Color with { A = Math.Clamp((distance + distanceModifier) * distanceScaleMultiplier, 0, 1) };
    }
}

/// <summary>Shows its front to the main camera.</summary>
public sealed class RotateModelTowardCamera : Component
{
    protected override void OnFrame()
    {
        if (Camera.Main is { } camera) Transform.Rotation = Angles.Look(-camera.Transform.Forward, camera.Transform.Up);
    }
}

/// <summary>Keeps the rotation in the world that it was created with, whatever its parents do.</summary>
public sealed class ConstantPlaneRotation : Component
{
    Quaternion rotation;

    protected override void OnCreated() => rotation = Transform.Rotation;
    protected override void OnLateFrame() => Transform.Rotation = rotation;
}
