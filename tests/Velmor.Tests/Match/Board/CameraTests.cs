/*
 * Checks the camera of the board: zoom, pan, turn, shake and flights, together with the limits
 * they keep. The constructor leaves it at the origin with zoom 0.5 and the pointer in the middle,
 * and the tests start from that stand. They steer with fed input or by calls on AnimateCamera, let
 * time pass, then compare Rig's values or the ground under a pixel found by GroundAt. Zoom runs
 * from 0, the closest, to 1, where the whole board is in view.
 */
namespace Velmor.Tests.Board;

public sealed class CameraTests : IDisposable
{
    static readonly Vector2 middle = new(640, 360);
    readonly TestApp app = new();

    public CameraTests()
    {
        app.Load("main_mobile");
        app.RunUntil(() => !AnimateCamera.Instance.camAnim && ShowEnemyMoves.Instance.AllAnimationsFinished());
        GameController.Instance.ui!.Enabled = false;   // only the board is under the pointer
        Rig.Load(new(0, 0.5f, 0));
        app.MoveTo(middle);
    }

    public void Dispose() => app.Dispose();

    static CameraControler Rig => CameraControler.Instance;

    static Vector3 GroundAt(Vector2 pixel)
    {
        Ray ray = Camera.Main!.ScreenToRay(pixel);
        // Follows the ray down to height 0. From (-5, 8.66, 0) along (0.5, -0.866, 0) the distance
        // is 8.66 / 0.866 = 10, which lands on the origin. A level ray has no such point, so the
        // pixel must look down at the board.
        return ray.At(-ray.Origin.Y / ray.Direction.Y);
    }

    static void Near(Vector3 expected, Vector3 found, float within = 0.01f) =>
        Assert.True(Vector3.Distance(expected, found) < within, $"{found} is not {expected}");

    void Wheel(float notches, float seconds = 0.5f)
    {
        Input.Feed(InputEvent.Wheel(notches));
        app.Run(seconds);
    }

    [Fact]
    public void The_player_sees_column_0_on_the_left_and_row_0_far_away()
    {
        // A stick of 10 tilted by 60 degrees puts the eye 10 * cos 60 = 5 back and 10 * sin 60 =
        // 8.66 up. The two stick limits differ by so little that the current zoom does not matter
        // within the tolerance of Near.
        Rig.stickMinZoom = 10;
        Rig.stickMaxZoom = 10.001f;
        Rig.swivelMinZoom = 60;
        Rig.swivelMaxZoom = 60;
        app.Frame();
        Transform eye = Camera.Main!.Transform;
        Near(new(-5, 8.66f, 0), eye.Position);
        Near(new(0.5f, -0.866f, 0), eye.Forward);
        // Right on the screen is towards negative Z, and far away is towards positive X.
        Near(new(0, 0, -1), eye.Right);
    }

    [Fact]
    public void The_wheel_zooms_to_the_pointer_in_small_steps_and_back_to_the_whole_board()
    {
        var place = new Vector2(900, 500);
        app.MoveTo(place);
        Vector3 ground = GroundAt(place);
        float before = Rig.zoom;
        Input.Feed(InputEvent.Wheel(2));
        app.Frame();
        // The first frame covers only a small part of the way, because the zoom glides to its new
        // value instead of jumping there.
        Assert.InRange(before - Rig.zoom, 0.01f, 0.03f);
        app.Run(1);
        Assert.InRange(Rig.zoom, 0.05f, 0.3f);
        // The pointer is off the middle, so the ground beneath it stays put only if the camera
        // also shifts while it zooms.
        Near(ground, GroundAt(place), 0.05f);
        Wheel(-20, 2);
        // Twenty notches out go far beyond the range, so this must be exactly 1, the end of the
        // scale.
        Assert.Equal(1, Rig.zoom);
        Near(new(-2.5f, 0, 0.25f), Rig.swivel.Position);
        FlatGameHexPresenter[] hexes = [.. GameController.Instance.gameBoardPresenter.hexes.Values.Cast<FlatGameHexPresenter>()];
        Assert.All(hexes, hex =>
        {
            // A hex reaches one radius to either side along X, the axis that runs up the screen,
            // so its far edge must stay below the top and its close edge above the bottom.
            Vector3 far = Camera.Main!.WorldToScreen(hex.worldPosition + new Vector3(HexPlaces.Radius, 0, 0)),
                close = Camera.Main.WorldToScreen(hex.worldPosition - new Vector3(HexPlaces.Radius, 0, 0));
            Assert.True(far.Y <= Display.Size.Y && close.Y >= 0, $"{hex.hexObject.Name} is cut off");
            // Summaries count the resources, so the badges of the piles make room for them.
            Assert.All(hex.resources, pile => Assert.False(pile.resourceCountInfo.Object.GetInParents<Canvas>()!.Enabled));
        });
        Wheel(30, 3);
        Assert.Equal(0, Rig.zoom);
    }

    [Fact]
    public void The_ground_sticks_to_the_pointer_within_the_limits()
    {
        Vector3 ground = GroundAt(middle);
        app.MoveTo(middle);
        Input.Feed(InputEvent.Button(0, true));
        app.Frame();
        for (int i = 1; i <= 10; i++) app.MoveTo(middle + new Vector2(20, -12) * i);
        // Ten steps of (20, -12) end at (200, -120), where the ground that was first grabbed must
        // lie again.
        Near(ground, GroundAt(middle + new Vector2(200, -120)));
        Input.Feed(InputEvent.Button(0, false));
        app.Frame();
        for (int i = 0; i < 12; i++) app.Drag(new(1200, 360), new(100, 360));
        // Twelve long drags to the left push the view far to the right, where it has to stop
        // exactly at the limit.
        Assert.Equal(-15, Rig.swivel.Position.Z);
    }

    /// <summary>
    /// The resting angles are not evenly spaced: 80 goes to 90, since that is nearer than 60, while
    /// 140 falls back to 120. The sign is kept in fixedRotationPos, so a turn of -50 rests at -60,
    /// which reads as 300 in the Euler angles.
    /// </summary>
    [Theory]
    [InlineData(20, 0)]
    [InlineData(40, 60)]
    [InlineData(80, 90)]
    [InlineData(140, 120)]
    [InlineData(170, 180)]
    [InlineData(-170, -180)]
    [InlineData(-50, -60)]
    public void A_turned_view_comes_to_rest_at_the_nearest_fixed_angle(float turned, float rests)
    {
        float tilt = Rig.swivel.LocalEulerAngles.Z;
        Input.Feed(InputEvent.Button(1, true));
        app.Frame();
        // Dividing by the speed gives the pixels needed for the wanted degrees. The 60 pixels
        // upwards change the tilt as well, and that has to spring back after the release.
        app.MoveTo(middle + new Vector2(turned / Rig.rotationSpeed, 60));
        Assert.Equal(Angles.Positive(turned), Rig.swivel.LocalEulerAngles.Y, 0.1f);
        Assert.NotEqual(tilt, Rig.swivel.LocalEulerAngles.Z, 1f);
        Input.Feed(InputEvent.Button(1, false));
        app.Run(1);
        Assert.Equal(rests, Rig.fixedRotationPos);
        Assert.Equal(Angles.Positive(rests), Rig.swivel.LocalEulerAngles.Y, 0.1f);
        Assert.Equal(tilt, Rig.swivel.LocalEulerAngles.Z, 0.1f);
    }

    [Fact]
    public void Seen_from_another_side_low_things_lie_in_front_again()
    {
        var hex = (FlatGameHexPresenter)GameController.Instance.gameBoardPresenter.hexes.Values.First(hex => hex.hasEncounter);
        Vector3 TokenPlace() => hex.token!.Transform.Position - hex.worldPosition;
        void LiesFlat() => Assert.Equal(1, MathF.Abs(hex.fadedEncounterMarker!.Transform.Forward.Y), 0.001f);
        Vector3 before = TokenPlace();
        LiesFlat();
        Input.Feed(InputEvent.Button(1, true));
        app.Frame();
        app.MoveTo(middle + new Vector2(175 / Rig.rotationSpeed, 0));
        Input.Feed(InputEvent.Button(1, false));
        app.Run(1);
        // A turn of 175 comes to rest at 180, so the token's offset from the centre of its hex
        // must be exactly reversed.
        Near(-before, TokenPlace());
        LiesFlat();
    }

    [Fact]
    public void Keys_turn_pan_and_zoom_but_not_while_the_camera_is_blocked()
    {
        Hold(Key.Q, 0.5f);
        app.Run(1);
        Assert.Equal(60, Rig.fixedRotationPos);
        // Serialize packs the stand into one vector: X and Z are the place on the ground and Y is
        // the zoom.
        Vector3 before = Rig.Serialize();
        Hold(Key.PageUp, 0.1f);
        Assert.True(Rig.zoom < before.Y);
        Hold(Key.Up, 0.2f);
        // Ahead is where the turned camera looks.
        Vector3 way = Rig.swivel.Position - new Vector3(before.X, 0, before.Z), ahead = Camera.Main!.Transform.Forward with { Y = 0 };
        Assert.True(way.Length() > 0.5f);
        Near(Vector3.Normalize(ahead), Vector3.Normalize(way));

        CameraControler.CameraMovementBlocked = true;
        before = Rig.Serialize();
        Hold(Key.Left, 0.3f);
        Hold(Key.E, 0.3f);
        Wheel(3);
        app.Drag(middle, new(300, 300));
        // Compared exactly, because a blocked camera must not drift at all under keys, wheel or
        // drag.
        Assert.Equal(before, Rig.Serialize());
        Assert.Equal(60, Rig.fixedRotationPos);
    }

    [Fact]
    public void Others_steps_are_seen_from_whatever_side_the_player_likes()
    {
        GameController.Instance.NextTurn();
        app.RunUntil(() => AnimateCamera.Instance.camAnim && CameraControler.CameraMovementBlocked);
        Hold(Key.Q, 0.5f);
        // The turn goes through although the camera is blocked for the flight, and IsWhereItFlew
        // shows that it does not count as leaving the flight's place.
        Assert.Equal((60, true), (Rig.fixedRotationPos, AnimateCamera.Instance.IsWhereItFlew));
    }

    void Hold(Key key, float seconds)
    {
        Input.Feed(InputEvent.Key(key, true));
        app.Run(seconds);
        Input.Feed(InputEvent.Key(key, false));
        app.Frame();
    }

    [Fact]
    public void A_shaken_camera_ends_upright_however_often_it_was_shaken()
    {
        Quaternion before = Camera.Main!.Transform.LocalRotation;
        Rig.ShakeCamera(2);
        app.Run(0.2f);
        Assert.NotEqual(before, Camera.Main.Transform.LocalRotation);
        // The second shake begins while the first still has the camera tilted, so it must not take
        // that tilt for the upright position to return to.
        Rig.ShakeCamera(2);
        app.Run(0.7f);
        // A quaternion and its negative are the same rotation, hence the absolute value.
        Assert.True(MathF.Abs(Quaternion.Dot(before, Camera.Main.Transform.LocalRotation)) > 0.99999f);
    }

    static CameraParams Limits => new() { stickMinZoom = 9, stickMaxZoom = 50, swivelMinZoom = 33.73f, swivelMaxZoom = 90 };

    [Fact]
    public void A_flight_ends_exactly_at_its_target_and_ends_the_step_of_the_replay()
    {
        (Rig.stickMaxZoom, Rig.posXMax) = (40, 10);
        // Set by hand so that the test can see the flight clear it on arrival, and not before.
        ShowEnemyMoves.Instance.animationInProgress = true;
        AnimateCamera.Instance.AnimateCam(5, -4, 0.23f, Limits, 1);
        app.Run(0.5f);
        Assert.InRange(Rig.swivel.Position.X, 1, 4);
        // The limits glide along with the position: halfway, the stick's maximum lies between the
        // 40 set above and the 50 of Limits.
        Assert.InRange(Rig.stickMaxZoom, 41, 49);
        Assert.True(ShowEnemyMoves.Instance.animationInProgress);
        app.Run(0.6f);
        Assert.Equal(new Vector3(5, 0.23f, -4), Rig.Serialize());
        Assert.Equal((50, 15), (Rig.stickMaxZoom, Rig.posXMax));
        Assert.False(ShowEnemyMoves.Instance.animationInProgress);
    }

    [Fact]
    public void Who_takes_the_camera_during_a_flight_keeps_it()
    {
        AnimateCamera.Instance.AnimateCam(5, -4, 0.23f, Limits, 2);
        app.Run(0.5f);
        app.Drag(middle, new(700, 500));
        Vector3 stand = Rig.Serialize();
        // Two more seconds outlast what was left of the flight, so a flight that went on in secret
        // would have moved the camera by now.
        app.Run(2);
        Assert.Equal(stand, Rig.Serialize());
        Assert.False(AnimateCamera.Instance.camAnim);
    }

    [Fact]
    public void The_zoom_for_some_hexes_follows_their_larger_span()
    {
        AnimateCamera flights = AnimateCamera.Instance;
        GameHex[,] map = GameController.GameManager.gameBoard.hexMap;
        HexesAmountZoom zooms = flights.hexesZooms;
        Assert.Equal(zooms.zoomDependentOnHexAmountHeight[0].zoom, flights.CalculateZoomToShowGivenHexes([map[3, 4]]));
        // The columns run from 2 to 6, a span of 4, and the rows from 3 to 5, a span of 2, so the
        // width table is read at index 4. A single hex has span 0 both ways and takes the first
        // entry of the height table.
        Assert.Equal(zooms.zoomDependentOnHexAmountWidth[4].zoom, flights.CalculateZoomToShowGivenHexes([map[2, 3], map[6, 5], map[4, 4]]));
        Assert.Equal(zooms.zoomDependentOnHexAmountHeight[8].zoom, flights.CalculateZoomToShowGivenHexes([map[3, 0], map[3, 8]]));
        Near(new(2, 0, 3), flights.CalculateCenterOfHexes([new(1, 0, 2), new(3, 0, 4)]));
    }
}
