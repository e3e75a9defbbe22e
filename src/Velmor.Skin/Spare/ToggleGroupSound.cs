/// <summary>One sound when another toggle of a group is chosen, although two toggles change.</summary>
public sealed class ToggleGroupSound : Component
{
    public SoundEnum soundEnum;
    public AudioSourceType audioSourceType;
    public Toggle[] toggles = [];

    Toggle? currentToggle;

    /// <summary>Bind it to the change of every toggle.</summary>
    public void PlaySound_OnToggleValueChanged()
    {
        Toggle? chosen = FirstOn;
        if (chosen == currentToggle) return;
        currentToggle = chosen;
        ButtonClickSound.Play(soundEnum, audioSourceType);
    }

    protected override void OnEnabled() => currentToggle = FirstOn;

    Toggle? FirstOn => Array.Find(toggles, toggle => toggle.IsOn);
}
