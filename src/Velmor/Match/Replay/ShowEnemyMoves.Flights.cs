namespace Velmor.UI;

/// <summary>Flies the camera to what is shown next.</summary>
public partial class ShowEnemyMoves
{
    /// <summary>How near flights come: 0 is the nearest, 1 the farthest.</summary>
    public float zoomBaseHeight = 0.3f;
    public float cameraAnimationTime = 0.9f;

    public void AnimateCamToHex(Vector2 hex) => FlyToShow([hex], zoomBaseHeight);

    /// <param name="places">what is to be seen, when the centre alone is not enough</param>
    public void AnimateCamToShowAllHexes(Vector2 camPosition, float camHeight, params Vector2[] places) =>
        FlyToShow(places.Length > 0 ? places : [camPosition], camHeight);

    public void AnimateCamToBase(Faction actualFaction)
    {
        animationInProgress = true;
        if (BaseOf(actualFaction) is { } home) FlyToShow([home.baseHex], zoomBaseHeight);
    }

    /// <summary>Back to where a player left the camera.</summary>
    public void AnimateCamToStand(Vector3 stand)
    {
        animationInProgress = true;
        if (isReplaying && Vector3.Distance(CameraControler.Instance.Serialize(), stand) < 0.05f) EndStep();
        else Fly(stand);
    }

    /// <summary>Where the markers of what a faction gains and pays appear.</summary>
    public Vector3 GetBaseResourcePosition(Faction actualFaction, float yValue) =>
        BaseOf(actualFaction)?.resourceImagePosition is { } point ? new(point.X, yValue, point.Y) : default;

    BasePositions? BaseOf(Faction faction) => (int)faction >= 0 && (int)faction < basePositions.Length ? basePositions[(int)faction] : null;

    /// <summary>A calm camera is easier to follow: it stays where it is as long as the places are in view and not too far away.</summary>
    void FlyToShow(Vector2[] places, float zoom)
    {
        const float FartherIsFine = 0.15f;
        animationInProgress = true;
        Vector3 now = CameraControler.Instance.Serialize();
        bool isShown = !AnimateCamera.Instance.camAnim && now.Y <= zoom + FartherIsFine && CameraAim.AreInView(places, now);
        bool looksElsewhere = !CameraControler.CameraMovementBlocked && AnimateCamera.Instance.IsHeldByPlayer;
        bool looksAtCard = Hub.CardIsBeingChosen;   // won in a battle
        if (isReplaying && (isShown || looksElsewhere || looksAtCard)) EndStep();
        else Fly(StandFor(places, zoom));
    }

    /// <summary>Sees as many of the next places, too, as take no real step back.</summary>
    Vector3 StandFor(Vector2[] places, float zoom)
    {
        const float SmallStep = 0.08f;
        Vector3 stand = CameraAim.At(places, zoom);
        float highest = stand.Y + SmallStep;
        foreach (EnemyActionAnimation step in enemyActionAnimations)
        {
            if (PlacesOf(step) is not { } next) continue;
            places = [.. places, .. next];
            if (CameraAim.Find(places, zoom, highest) is not { } wider) break;
            stand = wider;
        }
        return stand;
    }

    Vector2[]? PlacesOf(EnemyActionAnimation step) => step switch
    {
        CameraToBaseAnimation flight => BaseOf(flight.faction) is { } home ? [home.baseHex] : null,
        CameraToHexAnimation { actionType: not LogInfoType.TurnStarts } flight => [flight.hex],
        CameraToAllHexesAnimation flight => flight.places,
        _ => null,
    };

    /// <summary>Shows places that no replay is about, unless the player has switched flights off.</summary>
    /// <param name="zoom">the least</param>
    public void LookAt(Vector2[] places, float zoom)
    {
        if (OptionsManager.IsCameraAnimationsActive) Fly(CameraAim.At(places, zoom));
    }

    /// <summary>Another flight follows at once. The one that never arrives must not leave its step open.</summary>
    public void BreakOffFlight()
    {
        if (animationInProgress && AnimateCamera.Instance.camAnim && !StepNeedsMoreThanAFlight) (running, animationInProgress) = (null, false);
        AnimateCamera.Instance.StopAnimating();
    }

    /// <summary>A flight is a step of the replay, whoever began it; but it ends no step that shows something else.</summary>
    void OnFlightEnded()
    {
        if (!Match.showEnemyActions || StepNeedsMoreThanAFlight) return;
        animationInProgress = false;
        if (!MoreAnimations()) GetNextAnimation();
    }

    internal void Fly(Vector3 stand)
    {
        var limits = new CameraParams
        {
            stickMinZoom = CameraAim.Nearest,
            stickMaxZoom = CameraAim.Farthest,
            swivelMinZoom = CameraAim.LowestTilt,
            swivelMaxZoom = 90,
        };
        float tilt = CameraAim.TiltAt(stand.Y);
        if (tilt >= CameraAim.SteepestTilt) limits.swivelMaxZoom = CameraAim.LowestTilt + (tilt - CameraAim.LowestTilt) / stand.Y;
        AnimateCamera.Instance.AnimateCam(stand.X, stand.Z, stand.Y, limits, cameraAnimationTime);
        NoteProgress();   // one flight may follow another before it has arrived
    }
}
