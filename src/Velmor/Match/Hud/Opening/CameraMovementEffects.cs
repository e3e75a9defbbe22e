/*
 * Runs the opening flight as nested routines: ShowPresentation borrows the screen, waits for Fly
 * and then cleans up. Fly goes from view to view with Move and returns with MoveBack to the pose
 * saved at the start. While isFlying is set, the HUD, the looping sound and the multiplayer flag
 * are borrowed; LetGo gives them back, at the end or when the component is destroyed. A key only
 * sets presentationSkip, which Fly reads between two legs, so a leg once begun is flown to its
 * end.
 */
using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>
/// Before the first turn the camera swoops down and visits the home of each faction. After a click or a key it goes on to
/// where it was flying, and from there back.
/// </summary>
public sealed partial class CameraMovementEffects : Component
{
    const float FirstHit = 1.2f;

    static CameraMovementEffects? instance;
    public static CameraMovementEffects Instance => instance.Alive()!;

    public IntroductionPanel introPanel = null!;
    /// <summary>False while the camera belongs to a presentation.</summary>
    public bool presenationFinished;

    readonly Aside aside = new();
    Vector3 endCameraPosition;
    Quaternion endCameraRotation;
    bool presentationSkip, presentationSkipDetect, isFlying;

    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;
    static Camera Lens => Camera.Main!;

    protected override void OnCreated() => instance = this;

    public IEnumerator ShowPresentation()
    {
        StartFactionPresentation();
        yield return null;
        presentationSkipDetect = true;   // the click that led here does not skip
        yield return StartRoutine(Fly());
        EndPresentation();
    }

    void StartFactionPresentation()
    {
        presentationSkip = false;
        presentationSkipDetect = false;
        isFlying = true;
        WorldSFXManager.PlaySound(SoundEnum.FactionsPresentationAmbient, AudioSourceType.Loops);
        MultiplayerController.Instance.IsFactionPresentationInProgress = true;
        Hub.cameraControler.Enabled = false;
        // Sets aside what lies directly under the HUD, except the parent of the introduction
        // panel, which has to stay visible during the flight.
        aside.TakeAtOnce(Hub.ui!.Transform.Children.Select(child => child.Object).Except([introPanel.Object.Parent!]));
        if (PlatformManager.IsMobile) BottomBar.Instance.AnimateToState(BottomBar.BottomBarState.Hidden, 0);
        introPanel.ActivateIntroductionPanel();
        (endCameraPosition, endCameraRotation) = (Lens.Transform.Position, Lens.Transform.Rotation);
        // Only after the camera's pose is saved above; otherwise MoveBack would return to the
        // start of the flight.
        Place(Start);
    }

    /// <summary>The flight passes outside the board: leaders look at whoever comes by, and step aside where the castle would hide them.</summary>
    static void Greet(Unit leader)
    {
        if (GameController.GetUnitPresenter(leader) is not { hex: { } home } piece) return;
        // Outwards points from the middle of the board to the home, and side lies at a right angle
        // to it on the ground: (1, 0, 0) gives (0, 0, 1).
        Vector3 middle = VectorUtils.Vector2To3D(home.GetWorldPosition()), outwards = Vector3.Normalize(middle), side = new(-outwards.Z, 0, outwards.X);
        // Only the turn about the upright axis changes: outwards (0, 0, 1) gives 0 + 90 = 90
        // degrees, (1, 0, 0) gives 90 + 90 = 180.
        piece.Transform.EulerAngles = piece.Transform.EulerAngles with { Y = MathF.Atan2(outwards.X, outwards.Z) * 180 / MathF.PI + 90 };
        const float castleIsBefore = 0.5f;
        // True for homes less than 60 degrees from the X axis. Their leaders move a little
        // outwards and sideways, measured in hex radii, and keep their height.
        if (outwards.X > castleIsBefore)
            piece.Transform.Position = (middle + (outwards * 0.26f + side * 0.46f) * HexPlaces.Radius) with { Y = piece.Transform.Position.Y };
    }

    /// <summary>
    /// Takes back what Greet did, by reading place and rotation anew from hex and unit; Greet
    /// therefore saves nothing.
    /// </summary>
    static void SendHome(Unit leader)
    {
        if (GameController.GetUnitPresenter(leader) is not { hex: { } home } piece) return;
        piece.Transform.Position = home.GetUnitPosition(leader);
        piece.ReadRotationFromLogicUnit();
    }

    IEnumerator Fly()
    {
        // Not waited for: the hit sounds 1.2 seconds into the swoop, which takes 2.
        Tweens.After(FirstHit, () => WorldSFXManager.PlaySound(SoundEnum.BigHit, AudioSourceType.WorldSfx));
        yield return StartRoutine(Move(Start, AfterSwoop));
        foreach (Player player in Match.players) Greet(player.character);
        // The first leg begins where the swoop ended, and each later one where the last ended, so
        // the camera does not jump.
        PresenationCameraTransform last = AfterSwoop;
        List<Faction> gameFactions = Match.GetPlayersFactions();
        // The views come in flying order for each home on the board; homes of factions that are
        // not playing are left out.
        foreach (PresenationCameraTransform next in MakeViewpoints().Where(view => gameFactions.Contains(view.faction)))
        {
            // Also catches a key pressed during the swoop, in which case no home is visited.
            if (presentationSkip) break;
            introPanel.ShowInfo(next.faction, MovementTime);
            WorldSFXManager.PlaySound(SoundEnum.MidHit1 + Chance.Range(0, 3), AudioSourceType.WorldSfx);
            yield return StartRoutine(Move(last, next));
            last = next;
        }
        yield return StartRoutine(MoveBack());
    }

    static IEnumerator Move(PresenationCameraTransform from, PresenationCameraTransform to)
    {
        for (float share = 0; share < 1;)
        {
            yield return null;
            // Capped at 1, so the last step lands exactly on the target however long the frame
            // was.
            share = Math.Min(1, share + Step);
            // The position follows the curve, but the height looked at changes evenly and is done
            // after a quarter of the leg: 0.25 * 2 / 0.5 = 1.
            Place(PresenationCameraTransform.Between(from, to, movementAnimationCurve.At(share), Math.Min(1, share * MovementTime / LookAtTargetLoweringTime)));
        }
    }

    IEnumerator MoveBack()
    {
        (Vector3 position, Quaternion rotation) = (Lens.Transform.Position, Lens.Transform.Rotation);
        for (float share = 0; share < 1;)
        {
            yield return null;
            share = Math.Min(1, share + Step);
            float way = movementAnimationCurve.At(share);
            Lens.Transform.Position = Vector3.Lerp(position, endCameraPosition, way);
            Lens.Transform.Rotation = Quaternion.Slerp(rotation, endCameraRotation, way);
        }
    }

    /// <summary>
    /// The part of a leg that one frame covers: 0.02 seconds make 0.01, so a leg takes 2 seconds at
    /// any frame rate.
    /// </summary>
    static float Step => Clock.DeltaTime / MovementTime;

    static void Place(PresenationCameraTransform view)
    {
        Lens.Transform.Position = view.position;
        Lens.Transform.LookAt(new(0, view.lookAtTargetHeight, 0));
        (Lens.FocusDistance, Lens.FocusSize) = (view.focalLength, view.focalSize);
    }

    void EndPresentation()
    {
        LetGo();
        foreach (Player player in Match.players) SendHome(player.character);
        if (PlatformManager.IsMobile) BottomBar.Instance.AnimateToState(BottomBar.BottomBarState.Visible, 0.25f);
        presenationFinished = true;
        if (!Hub.isUndoLoad) MusicManager.Instance.InitGameMusic();
        (Lens.Transform.LocalPosition, Lens.Transform.LocalEulerAngles) = (default, new(0, 90, 0));
        // Follows the reset of the camera's local pose, so that the controller takes over from
        // there.
        Hub.cameraControler.Enabled = true;
        introPanel.DisactivateIntroductionPanel();
        // Applies only in multiplayer, while it is another player's turn or somebody is still
        // loading: the camera then goes to the base of PlayerMaster.
        if (Match.IsMultiplayer && (Match.PlayerCurrent != Match.PlayerOwner || !MultiplayerController.Instance.AllPlayersLoaded)
            && Match.PlayerMaster is { } master)
            ShowEnemyMoves.Instance.AnimateCamToBase(master.matFaction.faction);
    }

    void LetGo()
    {
        // Cleared here so that OnDestroyed does not give everything back a second time after a
        // normal end.
        isFlying = false;
        WorldSFXManager.StopLoopSFX();
        MultiplayerController.Instance.IsFactionPresentationInProgress = false;
        aside.GiveBack();
    }

    protected override void OnFrame()
    {
        if (presentationSkipDetect && isFlying && Input.AnyDown) presentationSkip = true;
    }

    protected override void OnDestroyed()
    {
        // Destroyed in mid-flight, the component does not reach EndPresentation, and HUD, sound
        // and multiplayer flag would stay as the flight left them.
        if (isFlying) LetGo();
    }
}
