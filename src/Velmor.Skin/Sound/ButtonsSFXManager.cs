/// <summary>Plays the clicks of the interface, in every scene.</summary>
public sealed class ButtonsSFXManager : Component
{
    public static readonly Template<ButtonsSFXManager> Template = new(_ =>
    {
        var player = new SceneObject("ButtonSounds", ui: false);
        player.Add<AudioSource>().Group = Volumes.Sounds;
        return player.Add<ButtonsSFXManager>();
    });

    static ButtonsSFXManager? instance;

    AudioSource? buttonsAudioSource;

    /// <summary>The one created last; it is made with the first sound.</summary>
    public static ButtonsSFXManager Instance => instance.Alive() ?? (instance = Template.Make());

    /// <summary>Where the clips come from.</summary>
    public WorldSFX worldSFX { get; set; } = WorldSFX.Shipped;

    /// <summary>Plays the sound in place of the last one. Silenced by the mixer, not by the option of the game's sounds.</summary>
    public void PlaySound(SoundEnum soundLabel)
    {
        if (worldSFX.Find(soundLabel) is not { } clip || buttonsAudioSource == null) return;
        buttonsAudioSource.Clip = clip;
        buttonsAudioSource.Play();
    }

    readonly List<Button> allButtons = [];
    SceneObject[] buttonsForSound = [];

    /// <summary>Collects all buttons, hidden ones included, and those that tell of the pointer for more than one listener.</summary>
    public void GetAllButtons()
    {
        List<Button> found = Scenes.FindAll<Button>(includeHidden: true);
        buttonsForSound = [.. found.Select(button => button.Object)];
        allButtons.AddRange(found.Where(button => button.Object.GetAll<PointerEventsController>().Count >= 2));
    }

    protected override void OnCreated()
    {
        instance = this;
        Object.SurviveSceneChanges();   // the click that leaves a scene is heard to its end
        buttonsAudioSource = Object.Get<AudioSource>();
    }
}
