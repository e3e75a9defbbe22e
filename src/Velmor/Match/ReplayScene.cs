/*
 * Builds what the replay needs on the screen: the ShowEnemyMoves component, and a canvas with the
 * fast forward button and the enemy mat. Build makes the component first, because AddFastForward
 * and AddMat hand over their parts by writing them into its fields.
 */
namespace Velmor;

/// <summary>Shows what the other players do.</summary>
static class ReplayScene
{
    public static void Build(Scene scene)
    {
        var replay = new SceneObject("ShowEnemyMoves", ui: false).Add<ShowEnemyMoves>();
        SceneObject screen = Skin.Canvas("Replay", CanvasOrder.Hud, scene.Find("Ui"));
        screen.Add<OpenToAll>();
        AddFastForward(screen, replay);
        AddMat(screen, replay);
    }

    /// <summary>Under the banner; only the sections that change are shown.</summary>
    static void AddMat(SceneObject screen, ShowEnemyMoves replay)
    {
        SceneObject mat = replay.enemyMat = Skin.Group(screen, "EnemyMat")
            .Place(new(0.5f, 1), new(4 * EnemyMatSection.Size.X, EnemyMatSection.Size.Y), new(0, -116));
        SceneObject sections = Skin.Row(mat, "Sections", 6, Alignment.MiddleCenter);
        // The place in the array equals the number given to the section, 0 to 3.
        replay.enemyPlayerMats = [.. Enumerable.Range(0, 4).Select(number => EnemyMatSection.Make(sections, number))];
        replay.upgradeGreenFlashAnimation = MatFlashAnimation.Make(mat, "GreenFlash", Palette.Green);
        replay.upgradeRedFlashAnimation = MatFlashAnimation.Make(mat, "RedFlash", Palette.Red);
        replay.enlistFlashAnimation = MatFlashAnimation.Make(mat, "EnlistFlash", Palette.Brass, enlist: true);
    }

    static void AddFastForward(SceneObject screen, ShowEnemyMoves replay)
    {
        Button button = Skin.IconButton(screen, "FastForward", "Forward").Explained("FastForward");
        // Both hang from the top right corner; the button is 36 wide on phones and 32 elsewhere.
        if (PlatformManager.IsMobile) button.Place(new(1, 1), new(36), new(-67, -24));
        else button.Place(new(1, 1), new(32), new(-62, -26));
        button.Click.Bind(replay.FastForwardAnimations);
        replay.fastForwardButton = button;
        // SetSpeed changes this picture later. The button starts with "Forward", which is also the
        // sprite of normal speed, so it fits before the first call.
        replay.fastForwardIcon = button.Object.Find("Icon")!.Get<Image>();
        (replay.normalSpeedImage, replay.fastSpeedImage) = (SkinPictures.Get("Forward"), SkinPictures.Get("Play"));
    }
}
