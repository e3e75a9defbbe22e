/// <summary>One music for menu and lobby, which goes on between them and is silent during a match.</summary>
public sealed class MenuLobbyMusic : Component
{
    public static readonly Template<MenuLobbyMusic> Template = new(_ =>
    {
        var player = new SceneObject("MenuMusic", ui: false);
        var source = player.Add<AudioSource>();
        (source.Group, source.Clip, source.Loop) = (Volumes.Music, AudioClip.Music("Menu"), true);
        return player.Add<MenuLobbyMusic>();
    });

    static MenuLobbyMusic? instance;

    protected override void OnCreated()
    {
        // A second player made while the first is alive destroys itself before it subscribes, so
        // the music that already plays goes on undisturbed.
        if (instance.Alive() != null)
        {
            Object.Destroy();
            return;
        }
        instance = this;
        Object.SurviveSceneChanges();
        Scenes.Loaded += AdjustToScene;
    }

    protected override void OnDestroyed()
    {
        // A duplicate turned away in OnCreated is not the instance, so it must not clear the field
        // of the player that lives on.
        if (instance != this) return;
        instance = null;
        Scenes.Loaded -= AdjustToScene;
    }

    void AdjustToScene(Scene loaded)
    {
        AudioSource source = Object.Get<AudioSource>()!;
        // The active scene decides, not the loaded one handed in. A source that already plays is
        // left alone, so the track runs on between scenes.
        if (Scenes.Active.Name.Contains("main")) source.Stop();
        else if (!source.IsPlaying) source.Play();
    }
}
