namespace Velmor.UI;

/// <summary>Holds controls above the piece at which its parent stands, as large as those of the interface.</summary>
public sealed class SignOverPiece : Component
{
    public float height = 2.4f;
    /// <summary>The parent's scale when it is not growing or shrinking.</summary>
    public float parentScale = 1;

    /// <summary>What is shown in the middle of a frame is drawn before its first late call.</summary>
    protected override void OnEnabled() => OnLateFrame();

    protected override void OnLateFrame()
    {
        if (Camera.Main is not { } camera) return;
        Vector3 place = Transform.Parent!.Position + new Vector3(0, height, 0);
        float depth = SignScale.DepthOf(camera, place);
        if (depth <= camera.Near) return;
        (Transform.Position, Transform.Rotation) = (place, camera.Transform.Rotation);
        Transform.LocalScale = new(SignScale.InterfaceUnit(camera, depth) / parentScale);
    }
}
