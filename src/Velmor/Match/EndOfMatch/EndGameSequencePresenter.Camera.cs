/*
 * Flies the camera to the winner's piece, darkens the rest of the board and hides what blocks the
 * view. KeepCamera must run first, since GiveCameraBack restores what it stored. In between,
 * ShowWinnersPiece and ShowBoard may follow each other: the first takes hold of the camera, the
 * second frees it and brings numbers and hidden things back. All of them find the piece through
 * Winner.
 */
namespace Velmor.UI;

/// <summary>The winner's piece from near by, with fireworks behind it.</summary>
public sealed partial class EndGameSequencePresenter
{
    const float Distance = 5.6f, Tilt = 23, TiltOverHills = 40, FlightSeconds = 1.2f, DarknessOfTheBoard = 0.84f;
    /// <summary>Where in the picture the piece stands: alone at first, then beside the table of points.</summary>
    static readonly Vector2 pieceInTheMiddle = new(0.5f, 0.36f), besideTable = new(0.17f, 0.42f);

    SceneObject? fireworks;
    /// <summary>
    /// Only things that ClearTheWay itself has hidden, so that giving them back does not show
    /// others that were hidden already.
    /// </summary>
    readonly List<SceneObject> inTheWay = [];
    Vector3 originalStand;
    CameraParams? originalLimits;

    /// <summary>
    /// Taken from the first entry of the statistics, which must therefore be the winner's. Without
    /// entries, or without a player in the first, it is null and no piece is shown.
    /// </summary>
    Character? Winner => EndGameStats is [{ player: { } player }, ..] ? player.character : null;

    static CameraControler Rig => Hub.cameraControler;

    void KeepCamera()
    {
        (originalStand, originalLimits) = (Rig.Serialize(), new(Rig));
        Rig.Hold(this);
    }

    void ShowWinnersPiece(bool besideTheTable)
    {
        if (Winner is not { position: { } hex } winner) return;
        // Held again because ShowBoard may have let go since KeepCamera.
        Rig.Hold(this);
        GameHexPresenter place = Hub.GetGameHexPresenter(hex);
        MapDarkness.Instance.Hold(this, [place], DarknessOfTheBoard);
        // Without a presenter for the piece, the middle of its hex is used.
        Vector3 piece = GameController.GetUnitPresenter(winner)?.Transform.Position ?? VectorUtils.Vector2To3D(place.GetWorldPosition());
        Vector2 inPicture = besideTheTable && !PlatformManager.IsMobile ? besideTable : pieceInTheMiddle;
        // The low view is tried first; only if high ground covers the hex from there does the
        // camera look down more steeply, at 40 instead of 23.
        float tilt = IsHiddenByHills(place, StandWith(Tilt)) ? TiltOverHills : Tilt;
        Vector3 stand = StandWith(tilt);
        // The near end of the zoom gets the distance and tilt of this view, so the limits agree
        // with the stand that was worked out.
        var limits = new CameraParams(Rig) { stickMinZoom = Distance, swivelMinZoom = tilt, posXMin = -25, posXMax = 25, posYMin = -25, posYMax = 25 };
        AnimateCamera.Instance.AnimateCam(stand.X, stand.Z, 0, limits, FlightSeconds);
        ShowNumbers(false);
        ClearTheWay(winner, piece, stand);
        Dress(winner, PieceSkins.Painted);   // as in the portraits during the counting
        if (fireworks == null) SpawnFireworks(piece);

        Vector3 StandWith(float tilt) => CameraAim.PutAt(VectorUtils.Vector3To2D(piece), Distance, tilt, inPicture);
    }

    /// <summary>The numbers of goods would lie before the winner.</summary>
    static void ShowNumbers(bool show)
    {
        foreach (GameHexPresenter hex in Hub.gameBoardPresenter.hexes.Values)
            foreach (GameHexPresenter.HexResource pile in hex.resources)
                if (pile.resourceObject.GetInChildren<Canvas>() is { } label) label.Enabled = show;
    }

    static void Dress(Character piece, int skin) => GameController.GetUnitPresenter(piece)?.SetSkin(skin);

    /// <summary>Something high stands between the piece and the camera, which looks past the table of points from the side.</summary>
    static bool IsHiddenByHills(GameHexPresenter place, Vector3 stand)
    {
        const float Hill = 1.9f;
        return Hub.gameBoardPresenter.hexes.Values.Any(other => other != place && IsHigh(other.hexType)
            && IsBefore(place.GetWorldPosition(), other.GetWorldPosition(), Hill, stand));

        static bool IsHigh(HexType type) => type is HexType.mountain or HexType.forest or HexType.factory or HexType.capital;
    }

    /// <summary>A thing of this radius covers the place for the camera at this stand.</summary>
    static bool IsBefore(Vector2 place, Vector2 thing, float radius, Vector3 stand)
    {
        // Measures how far the thing is from the line on the ground between place and camera. With
        // the camera 5 away at (0, -5) and a thing at (1, -2), the share is 10 / 25 = 0.4, the
        // nearest point (0, -2) and the distance 1: covered for a radius of 1.1. The clamp keeps
        // to the stretch between both ends, so a thing 3 behind the place is measured from the
        // place and does not count.
        Vector3 towardsCamera = -Vector3.Transform(Vector3.UnitX, Rig.RotationWith(0));
        Vector2 view = VectorUtils.Vector3To2D(stand + towardsCamera * Distance) - place, way = thing - place;
        return Vector2.Distance(way, view * Math.Clamp(Vector2.Dot(way, view) / view.LengthSquared(), 0, 1)) < radius;
    }

    /// <summary>Takes other pieces and structures away that stand before the winner.</summary>
    void ClearTheWay(Character winner, Vector3 piece, Vector3 stand)
    {
        const float Mech = 1.1f;
        // What was hidden for an earlier stand comes back first; otherwise the test for active
        // things below would pass it over.
        GiveThingsBack();
        IEnumerable<SceneObject?> pieces = GameController.factionUnits.Values.SelectMany(units => units.AllPieces)
            .Where(other => other != GameController.GetUnitPresenter(winner)).Select(other => other.Object.Find("Model"));
        IEnumerable<SceneObject?> structures = Hub.gameBoardPresenter.hexes.Values.Select(hex => hex.building);
        // The list is complete before the loop hides anything, so hiding one thing cannot change
        // the choice of the next.
        inTheWay.AddRange(pieces.Concat(structures).OfType<SceneObject>().Where(thing => thing.ActiveInHierarchy
            && IsBefore(VectorUtils.Vector3To2D(piece), VectorUtils.Vector3To2D(thing.Transform.Position), Mech, stand)));
        foreach (SceneObject thing in inTheWay) thing.SetActive(false);
    }

    void GiveThingsBack()
    {
        // A thing may have been destroyed while it was hidden.
        foreach (SceneObject thing in inTheWay) thing.Alive()?.SetActive(true);
        inTheWay.Clear();
    }

    void SpawnFireworks(Vector3 piece)
    {
        fireworks?.Destroy();
        var effect = new SceneObject("Fireworks", ui: false).Add<ParticleView>();
        // The offset is turned with the camera rig, so the effect keeps its place beside the piece
        // as seen in the picture.
        effect.Transform.Position = piece + Vector3.Transform(new Vector3(1.7f, -0.75f, 0), Rig.RotationWith(0));
        effect.Transform.LocalScale = new(0.62f);
        effect.Effect = ParticleEffect.Fireworks;
        effect.Play();
        fireworks = effect.Object;
    }

    /// <summary>Leaves the board to whoever wants to look at it.</summary>
    void ShowBoard()
    {
        Rig.Release(this);
        ShowNumbers(true);
        GiveThingsBack();
        MapDarkness.Instance.Release(this);
        if (Winner is { position: { } hex })
            ShowEnemyMoves.Instance.Fly(CameraAim.At([Hub.GetGameHexPresenter(hex).GetWorldPosition()], ShowEnemyMoves.Instance.zoomBaseHeight));
    }

    /// <summary>
    /// The flight is stopped before the old stand is loaded, or it would go on moving the camera.
    /// The old limits come before the stand, so that it is not loaded under those of the close
    /// view.
    /// </summary>
    void GiveCameraBack()
    {
        Rig.Release(this);
        AnimateCamera.Instance.StopAnimating();
        ShowNumbers(true);
        GiveThingsBack();
        // Undoes the painted skin from ShowWinnersPiece.
        if (Winner is { } winner) Dress(winner, PieceSkins.Get(winner.Owner.matFaction.faction, UnitType.Character));
        originalLimits?.ApplyLimits(Rig);
        Rig.Load(originalStand);
    }
}
