/// <summary>Turns a sign towards the board camera and lets it grow with the distance.</summary>
public sealed class RotateTowardsCamera : Component
{
    /// <summary>Left out, the board camera.</summary>
    public SceneObject? target;
    public bool ignoreRotation, ignoreXRotation, ignoreScaling;
    public float distanceScaleMultiplier = 1, distanceModifier;

    /// <summary>Such signs lie on the ground and only turn with the camera.</summary>
    bool LiesFlat => Object.Name is "CircleContainer" or "IconContainer";

    protected override void OnFirstRun() => target ??= CameraControler.Instance?.Object ?? Camera.Main?.Object;

    protected override void OnFrame()
    {
        if (target.Alive() is not { } camera)
        {
            Log.Error("Target is null!");
            Log.Error($"{Object.Parent?.Id} {Object.Parent?.Name} {Transform.Position}");
            return;
        }
        Vector3 away = Transform.Position - camera.Transform.Position;
        Quaternion facing = Angles.Look(away, camera.Transform.Up);
        if (LiesFlat) Transform.EulerAngles = Angles.Of(facing) with { X = 90 };
        else if (!ignoreRotation) Transform.Rotation = facing;
        if (!ignoreScaling) Transform.LocalScale = new Vector3(Math.Clamp((away.Length() + distanceModifier) * distanceScaleMultiplier, 0, 1));
    }
}

/// <summary>Lets the sun turn with the camera, so that shadows always fall the same way on the screen.</summary>
public sealed class DirectionalLightController : Component
{
    /// <summary>A late afternoon: low light from the left models the land best.</summary>
    const float Height = 38, FromTheLeft = 165;
    /// <summary>All shadows are drawn anew when the sun moves, so it moves in steps.</summary>
    const float Step = 5;

    public SceneObject swivel = null!;
    /// <summary>While it is shown the sun rests.</summary>
    public SceneObject? introductionPanel;

    float initialRotation;
    Vector3 rotation;

    protected override void OnFirstRun() => initialRotation = FromTheLeft;

    protected override void OnFrame()
    {
        if (introductionPanel.Alive() is { ActiveSelf: true }) return;
        var now = new Vector3(Height, initialRotation + MathF.Round(swivel.Transform.EulerAngles.Y / Step) * Step, 0);
        if (now == rotation) return;
        Transform.LocalEulerAngles = rotation = now;
    }
}
