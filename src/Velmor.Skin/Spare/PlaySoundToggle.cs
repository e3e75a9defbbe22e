namespace Velmor.UI;

/// <summary>Gives a toggle a sound, for on and off.</summary>
public sealed class PlaySoundToggle : Component
{
    public SoundEnum _effect;
    public Toggle _toggle = null!;

    protected override void OnCreated() => _toggle.Changed.Add(_ => ButtonsSFXManager.Instance.PlaySound(_effect));
}
