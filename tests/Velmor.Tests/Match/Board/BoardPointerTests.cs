/*
 * Checks what a click, a drag or a resting pointer means on the board: which hex or piece it
 * reaches, and which tooltip it brings up. The constructor loads the match, waits for the opening
 * animations, switches the interface off and collects every hex reported by HexGetFocused in
 * chosen. The tests then feed pointer input at pixels worked out from places on the board and
 * compare chosen, or lists of their own, with what they expect.
 */
namespace Velmor.Tests.Board;

public sealed class BoardPointerTests : IDisposable
{
    readonly TestApp app = new();
    readonly List<GameHex> chosen = [];

    public BoardPointerTests()
    {
        app.Load("main_mobile");
        // A camera still in flight would make the pixels from PixelOf stale, so the tests begin
        // only when it stands still.
        app.RunUntil(() => !AnimateCamera.Instance.camAnim && ShowEnemyMoves.Instance.AllAnimationsFinished());
        GameController.Instance.ui!.Enabled = false;
        CameraControler.Instance.Load(new(0, 0.5f, 0));
        app.Frame();
        GameController.HexGetFocused += hex => chosen.Add(hex.GetGameHexLogic());
    }

    public void Dispose() => app.Dispose();

    static GameHex Hex(int column, int row) => GameController.GameManager.gameBoard.hexMap[column, row];

    static Vector2 PixelOf(int column, int row) =>
        TestApp.PixelOf(((FlatGameHexPresenter)GameController.Instance.GetGameHexPresenter(column, row)).worldPosition);

    static UnitPresenter PieceOfTheDevicesPlayer =>
        GameController.GetUnitPresenter(GameController.GameManager.players.Single(player => player.IsHuman).matPlayer.workers[0])!;

    [Fact]
    public void A_click_chooses_a_hex_only_while_an_action_asks_for_one_and_a_drag_never_does()
    {
        app.Click(PixelOf(3, 3));
        Assert.Empty(chosen);
        GameController.HexSelectionMode = GameController.SelectionMode.Build;
        app.Click(PixelOf(3, 3));
        app.Click(PixelOf(5, 4));
        Assert.Equal([Hex(3, 3), Hex(5, 4)], chosen);

        app.Drag(PixelOf(3, 3), PixelOf(4, 3));
        // The count stays at the two hexes clicked before, so the drag added none, neither where
        // it began nor where it ended.
        Assert.Equal(2, chosen.Count);
        // A hand that trembles still clicks.
        Vector2 point = PixelOf(3, 3);
        app.MoveTo(point);
        Input.Feed(InputEvent.Button(0, true));
        app.Frame();
        // The pointer moves by 2 and 1 pixels between press and release, and that is still too
        // little to count as a drag.
        app.MoveTo(point + new Vector2(2, 1));
        Input.Feed(InputEvent.Button(0, false));
        app.Frame();
        Assert.Equal(Hex(3, 3), chosen[^1]);
        Assert.Equal(3, chosen.Count);
    }

    [Fact]
    public void What_began_over_the_interface_reaches_no_hex()
    {
        GameController.HexSelectionMode = GameController.SelectionMode.Build;
        Vector2 point = PixelOf(3, 3);
        SceneObject cover = Skin.Panel(app.Canvas, "Cover");
        app.Frame();
        app.MoveTo(point);
        Input.Feed(InputEvent.Button(0, true));
        app.Frame();
        // The panel is gone before the button is released, so only the place of the press can keep
        // the hex from being chosen.
        cover.SetActive(false);
        app.Frame();
        Input.Feed(InputEvent.Button(0, false));
        app.Frame();
        Assert.Empty(chosen);
    }

    [Fact]
    public void A_piece_takes_the_click_of_its_hex()
    {
        UnitPresenter piece = PieceOfTheDevicesPlayer;
        Vector3 place = piece.Transform.Position;
        CameraControler.Instance.Load(new(place.X, 0.2f, place.Z));
        app.Frame();
        var focused = new List<UnitPresenter>();
        var loaded = new List<UnitPresenter>();
        GameController.UnitGetFocused += focused.Add;
        UnitPresenter.UnitGetLoaded += loaded.Add;
        GameController.HexSelectionMode = GameController.SelectionMode.MoveAction;

        Vector2 point = TestApp.PixelOf(place + new Vector3(0, 0.5f, 0));
        app.Click(point);
        Assert.Equal([piece], focused);
        // The mode would let a hex be chosen here, so an empty list shows that the piece kept the
        // click from the hex beneath it.
        Assert.Empty(chosen);

        app.Drag(point, point + new Vector2(150, 0));   // the piece moves along under the pointer
        Assert.Single(focused);

        // The drag moved the camera, so the piece now lies at another pixel and the point has to
        // be worked out again.
        point = TestApp.PixelOf(place + new Vector3(0, 0.5f, 0));
        Input.Feed(InputEvent.Key(Key.LeftControl, true));
        app.Click(point);
        Assert.Single(focused);
        // With Control held, the same click reports the piece as loaded, and focused keeps its
        // single entry from the first click.
        Assert.Equal([piece], loaded);
    }

    [Fact]
    public void A_resting_pointer_is_told_what_it_points_at()
    {
        SceneObject tooltip = CameraControler.Instance.tooltip!;
        app.MoveTo(PixelOf(3, 4));
        Assert.False(tooltip.ActiveSelf);
        Rest(0.6f);
        Assert.Equal("Factory", app.TextOf("Tooltip/Name"));
        // After 0.6 seconds of rest only the short text shows. The longer one needs more time and
        // is there after 1.6.
        Assert.False(tooltip.Find("More")!.ActiveSelf);
        Rest(1.6f);
        Assert.True(tooltip.Find("More")!.ActiveSelf);
        app.MoveTo(new Vector2(Display.Size.X + 40, Display.Size.Y / 2));
        Rest(0.6f);
        Assert.False(tooltip.ActiveSelf);   // beside the window
        app.MoveTo(PixelOf(3, 4) + new Vector2(3, 0));
        // Coming back to the hex does not bring the tooltip up at once, because the pointer has to
        // rest anew.
        Assert.False(tooltip.ActiveSelf);

        UnitPresenter piece = PieceOfTheDevicesPlayer;
        Vector3 place = piece.Transform.Position;
        CameraControler.Instance.Load(new(place.X, 0.2f, place.Z));
        app.Frame();
        app.MoveTo(TestApp.PixelOf(place + new Vector3(0, 0.5f, 0)));
        Rest(0.6f);
        Assert.Equal($"Worker of {piece.UnitLogic!.Owner.matFaction.faction}", app.TextOf("Tooltip/Name"));

        Prefs.SetInt(OptionsManager.PREFS_KEY_TOOLTIPS_ACTIVE, 0);
        app.Frame();
        Assert.False(tooltip.ActiveSelf);
    }

    [Fact]
    public void All_signs_round_the_board_are_explained_unless_a_window_covers_them()
    {
        GameController.Instance.ui!.Enabled = true;
        app.Frame();
        app.Hover("OpenMenu");
        Rest(1.6f);
        Assert.Equal("Menu", app.TextOf("Tooltip/Name"));
        Assert.All(Scenes.FindAll<TooltipInfo>(), sign => Assert.True(sign.InfoBasic() != "" && sign.InfoAdv() != "", $"{sign.Basic} has no text"));
        app.KeyPress(Key.Escape);
        Rest(1.6f);
        // The pointer has not left the menu button, yet after Escape a full rest brings up no
        // tooltip.
        Assert.False(CameraControler.Instance.tooltip!.ActiveSelf);
    }

    /// <summary>
    /// Sets the time of the last movement back instead of waiting: Rest(1.6) makes the next frame
    /// believe that the pointer has been still for 1.6 seconds. It must come after the movement it
    /// is meant to age, or that movement would count as new.
    /// </summary>
    void Rest(double seconds)
    {
        CameraControler.Instance.mouseLastMoved = Clock.RealTime - seconds;
        app.Frame();
    }
}
