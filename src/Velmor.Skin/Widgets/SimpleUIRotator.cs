/// <summary>Turns a picture, such as a sign of waiting. It rests while the game is paused.</summary>
public sealed class SimpleUIRotator : Component
{
    /// <summary>Degrees per second.</summary>
    public float Speed = 360;

    protected override void OnFrame() => Rect.Rotate(new(0, 0, Speed * Clock.DeltaTime));
}
