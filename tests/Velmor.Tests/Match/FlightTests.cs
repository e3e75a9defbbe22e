/*
 * Checks the camera positions that CameraAim computes for places on the board, and how the camera
 * behaves while bots play. A seeded match of seven bots is set up before the scene is loaded,
 * because a scene opened without a match starts its own. Look puts the rig straight into a
 * computed position, and ShareOfTable then measures how much of the picture misses the board.
 */
namespace Velmor.Tests.Match;

/// <summary>Where the camera flies to while others act.</summary>
public sealed class FlightTests : IDisposable
{
    readonly TestApp app = new();

    public FlightTests()
    {
        BotMatch.SetUp(7, seed: 7);
        app.Load("main_mobile");
    }

    public void Dispose() => app.Dispose();

    static CameraControler Rig => CameraControler.Instance;
    /// <summary>
    /// The result is a point on the ground: its Y is the world's Z, which is why it is turned back
    /// into (X, 0, Y) before being projected to the screen.
    /// </summary>
    static Vector2 PointOf(GameHex hex) => GameController.Instance.GetGameHexPresenter(hex).GetWorldPosition();

    [Theory]
    [InlineData(1280, 720, false)]
    [InlineData(1024, 768, false)]
    [InlineData(1280, 720, true)]
    public void Every_home_is_shown_beside_the_panels_with_little_table_around(int width, int height, bool turned)
    {
        Display.Size = new(width, height);
        app.Frame();
        if (turned)
        {
            // The key is held rather than tapped, since the turn takes time. The half second after
            // its release lets the rig come to rest before the yaw is compared to one decimal.
            Input.Feed(InputEvent.Key(Key.Q, true));
            app.Run(1.3f);
            Input.Feed(InputEvent.Key(Key.Q, false));
            app.Run(0.5f);
            Assert.Equal(120, Rig.Yaw, 1);
        }
        // The right edge of the faction panel is the left limit for a home, so that a capital
        // hidden behind the panel counts as not shown.
        float strip = GameController.Instance.playersFactions.Object.Rect.GetWorldCorners()[2].X;
        foreach (Player player in GameController.GameManager.players)
        {
            Vector2 home = PointOf(player.GetCapital()!);
            Vector3 stand = CameraAim.At([home], 0.3f);
            Assert.True(CameraAim.AreInView([home], stand));
            Look(stand);
            Vector3 seen = Camera.Main!.WorldToScreen(new(home.X, 0, home.Y));
            Assert.InRange(seen.X, strip, width);
            // The uppermost tenth of the screen is kept free: at a height of 720 a home may lie no
            // higher than 648.
            Assert.InRange(seen.Y, 0, height * 0.9f);
            Assert.InRange(ShareOfTable(), 0, turned ? 0.45f : 0.35f);
        }
    }

    /// <summary>Places that lie far apart are seen from higher up, never from so high that nothing can be made out.</summary>
    [Fact]
    public void Places_far_apart_are_seen_from_higher_up()
    {
        GameHex[,] map = GameController.GameManager.gameBoard.hexMap;
        // The 0.3 passed in acts as a lower limit. Two neighbouring places fit at that height, so
        // it comes back unchanged, while places six columns apart need more.
        float near = CameraAim.At([PointOf(map[3, 4]), PointOf(map[4, 4])], 0.3f).Y, far = CameraAim.At([PointOf(map[0, 3]), PointOf(map[6, 3])], 0.3f).Y;
        Assert.Equal(0.3f, near);
        Assert.InRange(far, 0.33f, 0.9f);
    }

    /// <summary>Where nobody plays, others always act: who watches could never look around if the flights kept the camera.</summary>
    [Fact]
    public void Who_watches_bots_looks_around_and_is_left_alone_for_a_while()
    {
        app.Run(3);
        // With the interface switched off, the drag cannot land on a panel and reaches the board.
        GameController.Instance.ui!.Enabled = false;
        app.Drag(new(640, 360), new(900, 500));
        Vector3 stand = Rig.Serialize();
        app.Run(4);
        Assert.Equal(stand, Rig.Serialize());
        app.RunUntil(() => Rig.Serialize() != stand, 20);
    }

    /// <summary>
    /// Sets at once what a flight would reach gradually. The tilt and the distance both follow from
    /// the height: at 0.3 the stick is 30 percent of the way from Nearest to Farthest, on the
    /// negative side of its axis.
    /// </summary>
    static void Look(Vector3 stand)
    {
        Rig.Load(stand);
        Rig.swivel.LocalRotation = Rig.RotationWith(CameraAim.TiltAt(stand.Y));
        Rig.stick.LocalPosition = new(-float.Lerp(CameraAim.Nearest, CameraAim.Farthest, stand.Y), 0, 0);
    }

    /// <summary>
    /// Casts a grid of rays through the screen, 20 columns by 17 rows, and returns the share that
    /// meets no hex. The columns begin at 0.21 to leave out the left edge. Of the 340 points, a
    /// limit of 0.35 allows 119 to miss. Forbidden hexes count as table.
    /// </summary>
    static float ShareOfTable()
    {
        const float HexRadius = 1.85f;
        List<Vector2> hexes = [.. GameController.GameManager.gameBoard.hexMap.Cast<GameHex>().Where(hex => hex.hexType != HexType.forbidden).Select(PointOf)];
        int all = 0, table = 0;
        for (float x = 0.21f; x < 1; x += 0.04f)
        {
            for (float y = 0.02f; y < 1; y += 0.06f, all++)
            {
                Ray ray = Camera.Main!.ScreenToRay(new(x * Display.Width, y * Display.Height));
                // Follows the ray down to height 0: from a height of 10 with a direction of -0.5
                // it is 20 long. This needs a camera that looks downwards, as a level ray would
                // divide by zero.
                Vector3 ground = ray.At(-ray.Origin.Y / ray.Direction.Y);
                if (!hexes.Exists(hex => Vector2.Distance(hex, new(ground.X, ground.Z)) < HexRadius)) table++;
            }
        }
        return (float)table / all;
    }
}
