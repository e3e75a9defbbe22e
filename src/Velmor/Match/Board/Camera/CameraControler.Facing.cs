namespace Cellwork;

/// <summary>Turns the things on the board to whoever looks at it, once the camera has come to rest at another side.</summary>
public partial class CameraControler
{
    /// <summary>The snapped yaw in degrees.</summary>
    public float fixedRotationPos;
    /// <summary>X is the turn of the landscape, −150 as seen from the front; Z of the other tells how encounters, structures and logos are turned.</summary>
    public Vector3 RotationAdjustment = new(-150, 90, -90), encounterRotationAdjustment;
    public SceneObject? gameBoard, popTrack, powerTrack, trumpTrack, factionLogos;

    /// <summary>Hexes look the same after a sixth of a turn, so the landscape goes by steps of 60°.</summary>
    public float LandscapeTurn => RotationAdjustment.X + 150;

    /// <summary>Whatever is put on a hex from now on lies where it is seen best from here.</summary>
    void TurnPlaces()
    {
        if (GameController.Instance?.gameBoardPresenter is { } board) board.positionsTemplate.Transform.LocalEulerAngles = new(90, 90 + LandscapeTurn, 0);
    }

    public void UpdateObjectRotationToCamera()
    {
        if (GameController.Instance?.gameBoardPresenter is not FlatWorld world) return;
        foreach (FlatGameHexPresenter hex in world.hexes.Values.Cast<FlatGameHexPresenter>()) hex.FaceCamera(LandscapeTurn, -encounterRotationAdjustment.Z);
        RotateTracksToCamera();
        RotateFactionLogos();
        foreach (PlayerUnits units in GameController.factionUnits.Values)
            foreach (UnitPresenter piece in units.AllPieces) piece.FaceCamera();
    }

    public void RotateFactionLogos()
    {
        if (factionLogos == null) return;
        float turn = fixedRotationPos switch { 90 => -180, -90 => 0, _ => encounterRotationAdjustment.Z - 90 };
        for (int i = 0; i < factionLogos.Transform.ChildCount; i++)
            if (factionLogos.Transform.GetChild(i) is { Object.ActiveSelf: true } logo) logo.EulerAngles = new(90, 0, turn);
    }

    /// <summary>The score tracks lie before and behind the board and at its left, as the player sees it.</summary>
    public void RotateTracksToCamera()
    {
        if (!OptionsManager.IsOn(OptionsManager.PREFS_KEY_TRADITIONAL_TRACKS) || popTrack == null || powerTrack == null || trumpTrack == null) return;
        (Vector2 popularity, Vector2 power, Vector2 triumph, float turn) = fixedRotationPos switch
        {
            60 or 90 or 120 => (new Vector2(3, 18), new Vector2(3, -17.75f), new Vector2(18, -2), -90f),
            -60 or -90 or -120 => (new(-3, -18), new(-3, 17.75f), new(-18, 2), 90),
            180 or -180 => (new(18, 3.8f), new(-17.75f, 4), new(0, -17.5f), 180),
            _ => (new(-18, 3.8f), new(17.75f, 4), new(0, 17), 0),
        };
        foreach ((SceneObject track, Vector2 place) in new[] { (popTrack, popularity), (powerTrack, power), (trumpTrack, triumph) })
        {
            track.Transform.LocalPosition = new(place, -0.01f);
            track.Transform.LocalEulerAngles = new(0, 0, turn);
        }
    }
}
