namespace PentrixNet.Utils;

public sealed class AutoRotate : Component
{
    const float StepsPerSecond = 50;

    /// <summary>Degrees in a fiftieth of a second.</summary>
    public float Speed { get; set; } = 1;

    protected override void OnFrame() => Transform.Rotate(new Vector3(0, 0, Speed * StepsPerSecond * Clock.DeltaTime));
}
