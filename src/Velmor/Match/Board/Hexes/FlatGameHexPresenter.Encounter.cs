/*
 * Makes the tunnel sign and the encounter marker of a hex and shows the marker's state. Setup
 * calls SetTunnel and SetEncounter once; UpdateEncounter then follows the logical hex. The waiting
 * animation runs from ActivateEncounterWaitAnimation until the card's encounterEnd event, and the
 * end animation lifts the marker away, after which OffEncounterAfterAnimation hides the model and
 * brings the marker down again.
 */
namespace Velmor.BoardPresenter;

/// <summary>Encounter markers and tunnels.</summary>
public partial class FlatGameHexPresenter
{
    const string Waiting = "WaitForEncounter";
    const float FlightHeight = 20, RestingHeight = -0.013043567f;

    /// <summary>
    /// The order of children comes from EncounterMarker: 0 is the model, 1 the sparkle. Null where
    /// no marker was made.
    /// </summary>
    SceneObject? EncounterModel => encounter?.Transform.GetChild(0).Object;
    /// <summary>
    /// Null until the animations are ready, so a Set through it is then silently skipped.
    /// </summary>
    NamedAnimations? EncounterMotion => EncounterModel?.Get<NamedAnimations>() is { IsReady: true } motion ? motion : null;

    /// <summary>The mouth of the tunnel belongs to the landscape; here comes the sign that tells it from afar.</summary>
    public override void SetTunnel()
    {
        if (!hasTunnel) return;
        var sign = new SceneObject("Board Tunnel", hexObject);
        sign.Transform.LocalPosition = new(-0.055f, 0, 0);
        sign.Transform.LocalEulerAngles = new(0, 90, 0);
        tunnelTransform = sign.Transform;
        Sprite? icon = board.tunnelIcon;
        Sign("Tunnel Outline", new(0.022f, -0.044f, 0), 30, 1, null).Color = new(0.6156863f, 0.105882354f, 0.23529412f, 1);
        Sign("Tunnel Icon", new(0, 1, 0), 180, 1.2f, icon);

        SpriteView Sign(string name, Vector3 place, float turn, float scale, Sprite? picture)
        {
            var part = new SceneObject(name, sign);
            part.Transform.LocalPosition = place;
            part.Transform.LocalEulerAngles = new(0, 0, turn);
            part.Transform.LocalScale = new(scale);
            var view = part.Add<SpriteView>();
            (view.Sprite, view.Order) = (picture, -1);
            return view;
        }
    }

    public override void SetEncounter()
    {
        GameHex hex = GetGameHexLogic();
        // Asks whether the board has a place here, not whether this match has an encounter: the
        // presenter outlives a replaced match, and the next one may need the marker. It is hidden
        // below if nothing waits.
        if (!GameBoard.HasPlaceForEncounter(hex.posX, hex.posY)) return;
        encounter = Put(EncounterMarker.Template.Make(board.Object), Places.encounter);
        encounter.SetActive(hex is { hasEncounter: true, encounterTaken: false });
    }

    /// <summary>
    /// While the game runs, the marker leaves with its own animation. A challenge has none, and another match may take its place on this board.
    /// </summary>
    void UpdateEncounter(GameHex hex)
    {
        if (!GameController.Instance.GameIsLoaded || EncounterModel is not { } model) return;
        hasEncounter = hex.hasEncounter;
        fadedEncounterMarker?.SetActive(hasEncounter);
        bool waits = hex is { hasEncounter: true, encounterTaken: false };
        if (waits) encounter!.SetActive(true);   // taken when the board was built, and given back since
        // Only the model is switched off; the marker around it stays as it was.
        model.SetActive(waits);
        if (waits && GameController.GameManager.GameLoading) BreakWaitAnimation();
    }

    void PlayEncounterParticles(bool hasFocus, HexMarkers.MarkerType focusType, bool characterSelected)
    {
        // Hovering must not change a sparkle that marks a target. Other focus changes stop it
        // unless they mark a reachable, unused encounter for a selected character.
        if (focusType == HexMarkers.MarkerType.Hoover || encounter == null) return;
        var sparkle = encounter.Transform.GetChild(1).Object.Get<ParticleView>()!;
        bool isTarget = focusType is HexMarkers.MarkerType.MoveToEnemy or HexMarkers.MarkerType.MoveToEncounter;
        if (hasFocus && characterSelected && isTarget && GetGameHexLogic() is { hasEncounter: true, encounterUsed: false }) sparkle.Play();
        else sparkle.Stop();
    }

    public override void ActivateEncounterWaitAnimation()
    {
        EncounterMotion?.Set(Waiting, true);
        // The handler takes itself off this static event when it runs, so a finished card no
        // longer reaches this hex.
        EncounterCardPresenter.encounterEnd += EncounterWaitAnimationEnd;
    }

    void EncounterWaitAnimationEnd()
    {
        WorldSFXManager.StopLoopSFX();
        EncounterCardPresenter.encounterEnd -= EncounterWaitAnimationEnd;
        EncounterMotion?.Set(Waiting, false);
    }

    /// <summary>
    /// Only switches the animation off; the loop sound and the event are the business of
    /// EncounterWaitAnimationEnd.
    /// </summary>
    public override void BreakWaitAnimation() => EncounterMotion?.Set(Waiting, false);

    public override void ActivateEncounterEndAnimation()
    {
        // Once the model is hidden this does nothing, so TakeEncountersAway may call it again for
        // a hex already cleared.
        if (EncounterModel is { ActiveSelf: true }) encounter!.Transform.TweenPositionY(FlightHeight, 1).Ease(EaseKind.ExpoIn).Done(OffEncounterAfterAnimation);
    }

    void OffEncounterAfterAnimation()
    {
        // Comes before the marker is lowered, so a taken model is not seen dropping back to the
        // board.
        EncounterModel!.SetActive(!GetGameHexLogic().encounterTaken);   // an undo may have given it back meanwhile
        encounter!.Transform.Position = encounter.Transform.Position with { Y = RestingHeight };
    }

    public void SaveEncounterAnimationState(GameHex hex) => hex.encounterAnimated = true;
}
