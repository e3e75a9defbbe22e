/*
 * Checks that the pieces and score tracks of the board turn with the camera, and that signs on the
 * tracks stand at the values of the players. The constructor loads the scene anew for each case,
 * and Hub and Camera then read the controller of that scene. The tests set a camera angle or a
 * player value directly, then either call the update themselves or let frames pass until the track
 * has noticed.
 */
namespace Velmor.Tests.Board;

public sealed class FacingTests : IDisposable
{
    readonly TestApp app = new();

    public FacingTests() => app.Load("main_mobile");

    public void Dispose() => app.Dispose();

    static GameController Hub => GameController.Instance;
    static CameraControler Camera => Hub.cameraControler;

    [Fact]
    public void Landscape_and_things_turn_with_the_view()
    {
        var hex = (FlatGameHexPresenter)Hub.GetGameHexPresenter(3, 2);
        (Camera.fixedRotationPos, Camera.RotationAdjustment.X, Camera.encounterRotationAdjustment.Z) = (60, -90, -60);
        Camera.UpdateObjectRotationToCamera();
        Assert.Equal(60, hex.hexTemplate!.Transform.EulerAngles.Y, 2);
        Assert.Equal(60, hex.building!.Transform.EulerAngles.Y, 2);
        // The token was moved by the same update, so its place is asked for afterwards and
        // compared within a millimetre-like tolerance, not exactly.
        Assert.True(Vector3.Distance(hex.GetTokenPosition(), hex.token!.Transform.Position) < 0.001f);
    }

    [Theory]
    [InlineData(0, -18, 3.8f)]
    [InlineData(60, 3, 18)]
    [InlineData(-90, -3, -18)]
    [InlineData(-180, 18, 3.8f)]
    public void Score_tracks_lie_before_the_player_when_they_are_wanted(float yaw, float x, float y)
    {
        Camera.fixedRotationPos = yaw;
        Vector3 before = Camera.popTrack!.Transform.LocalPosition;
        Camera.RotateTracksToCamera();
        // Without the preference for traditional tracks the call has to leave the track where it
        // was, whatever the yaw.
        Assert.Equal(before, Camera.popTrack.Transform.LocalPosition);
        Prefs.SetInt(OptionsManager.PREFS_KEY_TRADITIONAL_TRACKS, 1);
        Camera.RotateTracksToCamera();
        Assert.True(Vector3.Distance(new(x, y, -0.01f), Camera.popTrack.Transform.LocalPosition) < 0.001f);
    }

    [Fact]
    public void Signs_stand_at_what_their_players_have_reached()
    {
        Prefs.SetInt(OptionsManager.PREFS_KEY_TRADITIONAL_TRACKS, 1);
        Hub.optionsMenu!.ApplyTraditionalTracks();
        Player player = GameController.GameManager.players[0];
        player.Popularity = 11;
        app.Frame();
        app.Frame();
        ScoreTrack track = Camera.popTrack!.Get<ScoreTrack>()!;
        Assert.NotNull(track.steps[11].Find($"{player.matFaction.faction}"));
        // One sign per player over the whole track shows that a sign is moved to its new step and
        // not left behind on the old one.
        Assert.Equal(GameController.GameManager.players.Count, track.steps.Sum(step => step.Transform.ChildCount));
        for (int battles = 1; battles <= 2; battles++)
        {
            player.stars[StarType.Combat] = battles;
            app.Frame();
            app.Frame();
            Assert.Equal(battles, Camera.trumpTrack!.Get<ScoreTrack>()!.steps[(int)StarType.Combat].Transform.ChildCount);
        }
    }
}
