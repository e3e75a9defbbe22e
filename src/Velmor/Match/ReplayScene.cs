namespace Velmor;

/// <summary>Shows what the other players do.</summary>
static class ReplayScene
{
    public static void Build(Scene scene)
    {
        var replay = new SceneObject("ShowEnemyMoves", ui: false).Add<ShowEnemyMoves>();
        SceneObject screen = Skin.Canvas("Replay", CanvasOrder.Hud, scene.Find("Ui"));
        AddFastForward(screen, replay);
    }

    static void AddFastForward(SceneObject screen, ShowEnemyMoves replay)
    {
        Button button = Skin.IconButton(screen, "FastForward", "Forward").Place(new(1, 1), new(32, 32), new(-62, -26));
        button.Click.Bind(replay.FastForwardAnimations);
        replay.fastForwardButton = button;
        replay.fastForwardIcon = button.Object.Find("Icon")!.Get<Image>();
        (replay.speedUpImage, replay.speedDownImage) = (SkinPictures.Get("Forward"), SkinPictures.Get("Play"));
    }
}
