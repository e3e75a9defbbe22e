namespace Velmor.UI;

/// <summary>Gives the button of its object a sound.</summary>
public sealed class PlaySoundButton : Component
{
    public SoundEnum _effect;
    Button? _button;

    protected override void OnCreated()
    {
        _button = Object.Get<Button>();
        _button?.Click.Add(() => ButtonsSFXManager.Instance.PlaySound(_effect));
    }
}
