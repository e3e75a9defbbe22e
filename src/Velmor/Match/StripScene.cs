namespace Velmor;

/// <summary>The factions in turn order, the bottom bar and the automatic gains.</summary>
static class StripScene
{
    public static void Build(Scene scene)
    {
        var hub = scene.First<GameController>()!;
        SceneObject strip = Skin.Canvas("Strip", CanvasOrder.Hud, scene.Find("Ui"));
        hub.playersFactions = PlayerOrder.Template.Make(strip);
        hub.autoGainPanel = AutomaticGainPresenter.Template.Make(Skin.Canvas("AutomaticGains", CanvasOrder.Popup, scene.Find("Ui")));
        LastActionInfoPresenter.Template.Make(strip);
        Skin.Group(strip, "BottomBar").Add<BottomBar>();
        AddFastForward(strip, scene.First<ShowEnemyMoves>()!);
    }

    /// <summary>Shows the steps of others faster, and slower again.</summary>
    static void AddFastForward(SceneObject strip, ShowEnemyMoves replay)
    {
        Button button = replay.fastForwardButton = Skin.IconButton(strip, "FastForward", "Forward").Place(new(1, 1), new(32, 32), new(-64, -26));
        replay.fastForwardIcon = button.Object.Find("Icon")!.Get<Image>();
        (replay.speedUpImage, replay.speedDownImage) = (SkinPictures.Get("Forward"), SkinPictures.Get("Play"));
        button.Click.Bind(replay.FastForwardAnimations);
    }
}
