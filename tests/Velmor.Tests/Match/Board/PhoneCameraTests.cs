/*
 * Checks touch input on the map: dragging, tapping, resting a finger and pinching. Events are fed
 * into Input, frames are run, and the tests then look at the camera rig and at the hexes collected
 * in chosen. Several tests finish with a plain tap, to show that the gesture before it left no
 * state behind that swallows the next one.
 */
namespace Velmor.Tests.Board;

public sealed class PhoneCameraTests : IDisposable
{
    static readonly Vector2 middle = new(640, 360);
    readonly TestApp app = new(phone: true);
    readonly List<GameHex> chosen = [];

    public PhoneCameraTests()
    {
        app.Load("main_mobile");
        app.RunUntil(() => !AnimateCamera.Instance.camAnim && ShowEnemyMoves.Instance.AllAnimationsFinished());
        GameController.Instance.ui!.Enabled = false;
        Rig.Load(new(0, 0.5f, 0));
        app.MoveTo(middle);
        // In this mode a tap on a hex raises HexGetFocused, which fills chosen. An empty list
        // therefore means that no tap was recognised.
        GameController.HexSelectionMode = GameController.SelectionMode.Build;
        GameController.HexGetFocused += hex => chosen.Add(hex.GetGameHexLogic());
    }

    public void Dispose() => app.Dispose();

    static CameraControler Rig => CameraControler.Instance;

    void Finger(int id, Vector2 at, bool isDown = true) => Input.Feed(InputEvent.Touch(id, at, isDown));

    [Fact]
    public void One_finger_pans_and_a_tap_chooses()
    {
        app.Drag(middle, new(840, 360));
        // Right on the screen is against Z, so the camera has to move along Z for the board to go
        // right.
        Assert.True(Rig.swivel.Position.Z > 2, "the board follows the finger to the right");
        Assert.Empty(chosen);
        app.Click(middle);
        Assert.Single(chosen);
    }

    [Fact]
    public void A_finger_that_rests_on_a_flag_reads_whose_it_is_and_chooses_nothing()
    {
        GameHexPresenter hex = Rig.HexBehindPieces()!;
        var flag = new FlagToken(GameController.GameManager);
        flag.SetOwner(GameController.GameManager.players[1]);
        flag.PlaceToken(hex.GetGameHexLogic(), placedOnSave: true);
        hex.UpdateTokenLogic();
        Input.Feed(InputEvent.Button(0, true));
        // The press is held for 0.8 seconds, long enough to count as resting and bring up the
        // tooltip.
        app.Run(0.8f);
        Assert.Equal((true, "Flag of Raruda"), (Rig.tooltip!.ActiveInHierarchy, Rig.tooltipTextBasic!.Text));
        Input.Feed(InputEvent.Button(0, false));
        app.Frames(3);
        Assert.False(Rig.tooltip!.ActiveInHierarchy);
        Assert.Empty(chosen);
        app.Click(middle);
        Assert.Single(chosen);
    }

    [Fact]
    public void Two_fingers_zoom_without_panning_and_their_release_is_no_tap()
    {
        // The first finger also arrives as the mouse button, so a pinch contains a press that must
        // be taken neither for a drag nor for a tap.
        Input.Feed(InputEvent.Button(0, true));
        Finger(1, middle - new Vector2(50, 0));
        Finger(2, middle + new Vector2(50, 0));
        app.Frame();
        // The fingers go from 100 to 200 pixels apart in five steps, which brings the zoom down
        // from 0.5.
        for (int i = 1; i <= 5; i++)
        {
            Finger(1, middle - new Vector2(50 + 10 * i, 0));
            Finger(2, middle + new Vector2(50 + 10 * i, 0));
            app.Frame();
        }
        app.Run(0.5f);
        Assert.InRange(Rig.zoom, 0, 0.45f);
        // The fingers leave one after the other, so for a frame a single finger is left, which
        // must not count as a new tap.
        Finger(2, middle, isDown: false);
        app.Frame();
        Input.Feed(InputEvent.Button(0, false));
        Finger(1, middle, isDown: false);
        app.Frames(3);
        Assert.Empty(chosen);
        app.Click(middle);
        Assert.Single(chosen);
    }

    [Fact]
    public void The_wheel_stands_in_for_a_pinch_on_a_desktop()
    {
        Input.Feed(InputEvent.Wheel(-2));
        app.Run(0.5f);
        // A negative turn zooms out, to a larger value than the 0.5 it started from.
        Assert.InRange(Rig.zoom, 0.6f, 1);
    }

    [Fact]
    public void A_tap_on_a_piece_chooses_the_piece()
    {
        UnitPresenter piece = GameController.GetUnitPresenter(GameController.GameManager.players.Single(player => player.IsHuman).matPlayer.workers[0])!;
        Vector3 place = piece.Transform.Position;
        Rig.Load(new(place.X, 0.2f, place.Z));
        app.Frame();
        var focused = new List<UnitPresenter>();
        GameController.UnitGetFocused += focused.Add;
        GameController.HexSelectionMode = GameController.SelectionMode.MoveAction;
        // Aims half a unit above the foot of the piece, at its body.
        app.Click(TestApp.PixelOf(place + new Vector3(0, 0.5f, 0)));
        Assert.Equal([piece], focused);
        // The hex under the piece must not receive the same tap.
        Assert.Empty(chosen);
    }
}
