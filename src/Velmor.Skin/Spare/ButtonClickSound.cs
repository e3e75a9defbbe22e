/// <summary>Gives a button its sound. Bind <see cref="ClickSound"/> to the click.</summary>
public sealed class ButtonClickSound : Component
{
    public SoundEnum soundEnum;
    public AudioSourceType audioSourceType;

    public void ClickSound() => Play(soundEnum, audioSourceType);

    /// <summary>The match has its own player, which heeds the sound option.</summary>
    internal static void Play(SoundEnum sound, AudioSourceType source)
    {
        if (Scenes.Active.Name.Contains("main")) WorldSFXManager.PlaySound(sound, source);
        else ButtonsSFXManager.Instance.PlaySound(sound);
    }
}
