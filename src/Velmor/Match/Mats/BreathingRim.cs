namespace Velmor.UI;

/// <summary>The light around what can be done now: it breathes, all of them together, and rests while the pointer is on the mat.</summary>
sealed class BreathingRim : Component
{
    /// <summary>Half the mat is lit at the start of a turn, so that each light is a quiet one.</summary>
    const float Weakest = 0.3f, Resting = 0.75f;

    public static bool Rests { get; set; }

    public float Strongest { get; set; } = 0.65f;

    Image? rim;

    static BreathingRim() => App.Resetting += () => Rests = false;

    protected override void OnFrame()
    {
        rim ??= Object.Get<Image>()!;
        float strength = Rests ? Resting : Weakest + (Strongest - Weakest) * (0.5f + 0.5f * MathF.Cos((float)(Clock.UnscaledTime % 1) * MathF.Tau));
        rim.Color = rim.Color with { A = Ui.Filter?.Invoke(Object) == false ? 0 : strength };   // a lesson may have taken it out of reach
    }
}
