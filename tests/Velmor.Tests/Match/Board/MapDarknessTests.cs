/*
 * Checks the darkness that several holders can lay over the map at once. Hold asks for a strength
 * and may name hexes to keep lit, Light names lit hexes without asking for darkness, and Release
 * takes back what a holder asked for. The holder object is the key to its request. DarknessOver
 * reads the result from the quads that were drawn.
 */
namespace Velmor.Tests.Board;

public sealed class MapDarknessTests : IDisposable
{
    readonly TestApp app = new();
    static MapDarkness Darkness => MapDarkness.Instance;
    static GameHexPresenter Hex(int column, int row) => GameController.Instance.GetGameHexPresenter(column, row);

    public MapDarknessTests()
    {
        app.Load("main_mobile");
        // The opening camera flight and the replayed moves must be over, or they would change the
        // view during a test.
        app.RunUntil(() => !AnimateCamera.Instance.camAnim && ShowEnemyMoves.Instance.AllAnimationsFinished());
        CameraControler.Instance.Load(new(0, 0.5f, 0));
    }

    public void Dispose() => app.Dispose();

    /// <summary>How dark the darkness is over the middle of a hex.</summary>
    static float DarknessOver(GameHexPresenter hex)
    {
        Vector2 pixel = TestApp.PixelOf(((FlatGameHexPresenter)hex).worldPosition);
        // Left and top edges count and right and bottom ones do not, so a pixel on a shared edge
        // belongs to one field.
        foreach (Quad field in Darkness.Object.Get<Canvas>()!.Picture.Quads.All)
            if (field.A.X <= pixel.X && field.A.Y <= pixel.Y && field.C.X > pixel.X && field.C.Y > pixel.Y) return field.ColorA.A;
        return 0;
    }

    [Fact]
    public void The_darkness_is_as_strong_as_the_strongest_holder_wants_and_leaves_lit_what_anybody_lights()
    {
        object card = new(), choice = new(), battle = new();
        Darkness.Light(choice, [Hex(5, 4)]);
        app.Run(0.5f);
        Assert.Equal(0, DarknessOver(Hex(1, 3)));

        Darkness.Hold(card, [Hex(3, 3)], 0.6f);
        Darkness.Hold(battle, strength: 0.4f);
        app.Run(0.5f);
        // The card's 0.6 beats the battle's 0.4, and the hexes lit by the card and the choice both
        // stay clear.
        Assert.Equal([0, 0, 0.6f], new[] { Hex(3, 3), Hex(5, 4), Hex(1, 3) }.Select(DarknessOver));

        Darkness.Release(choice);
        Darkness.Release(card);
        // A second release by the same holder must change nothing.
        Darkness.Release(card);
        app.Run(0.5f);
        Assert.Equal([0.4f, 0.4f], new[] { Hex(3, 3), Hex(5, 4) }.Select(DarknessOver));

        Darkness.Release(battle);
        app.Run(0.5f);
        Assert.False(Darkness.pools.IsActive);
    }

    [Fact]
    public void The_light_stays_on_its_hex_when_the_camera_moves()
    {
        Darkness.Hold(this, [Hex(3, 3)]);
        app.Run(0.5f);
        CameraControler.Instance.Load(new(-5, 0.3f, 2));
        app.Frame();
        app.Frame();
        Assert.Equal(0, DarknessOver(Hex(3, 3)));
        Assert.Equal(0.6f, DarknessOver(Hex(5, 4)));
    }
}
