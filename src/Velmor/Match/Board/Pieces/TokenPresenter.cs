namespace Velmor.BoardPresenter;

/// <summary>
/// The faction token of a hex. A trap lies with its back up while it waits and with its penalty up once it was sprung; a flag
/// always shows its face. Angles are measured on the board's plane: a half turn about Y puts the other side up.
/// </summary>
public partial class TokenPresenter : Component, ITooltipInfo, ISeismograph, IBoardClick
{
    public delegate void TokenInteraction(TrapToken trap);
    /// <summary>A trap was sprung.</summary>
    public static event TokenInteraction? UnitTokenInteraction;

    static TokenPresenter() => App.Resetting += () => UnitTokenInteraction = null;

    static readonly Vector3 faceUp = new(0, 180, 0), backUp = default;

    MeshView back = null!, face = null!;
    /// <summary>The face of a flag or the penalty of a trap can be seen.</summary>
    public bool frontVisible;
    public float mass = 0.2f, forceAmortization = 50;
    Tween? currentAnimation, flight;
    Vector3 angles;
    bool jump;

    /// <summary>It was placed and is on its way to its hex.</summary>
    public bool IsFlying => flight is { IsRunning: true };

    static GameManager Match => GameController.GameManager;

    public FactionAbilityToken? LogicToken { get; private set; }
    public GameHexPresenter Hex => GameController.Instance.GetGameHexPresenter(LogicToken!.Position!);
    public Player? Owner => LogicToken?.Owner;

    static string TermOf(FactionAbilityToken? token) => token is FlagToken ? "FlagToken" : "TrapToken";

    public virtual string InfoBasic() => Texts.Get($"Tooltips/{TermOf(LogicToken)}Basic");

    /// <summary>Only its owner knows what a waiting trap takes.</summary>
    public virtual string InfoAdv() => LogicToken switch
    {
        TrapToken { Armed: false } => Texts.Get("Tooltips/TrapTokenSpentAdv"),
        TrapToken trap when trap.Owner == GameController.PlayerShown && GameController.Instance.device.IsWith(trap.Owner) =>
            Texts.Count($"Tooltips/TrapToken{trap.Penalty}Adv", trap.Amount),
        _ => Texts.Get($"Tooltips/{TermOf(LogicToken)}Adv"),
    };

    public void SetTokenLogic(FactionAbilityToken? token)
    {
        LogicToken = token;
        if (token != null)
        {
            SetModels(token);
            SetRotation(RestingAngles(token));
            frontVisible = token is not TrapToken { Armed: true };
        }
        SetActive(token != null);
    }

    static Vector3 RestingAngles(FactionAbilityToken token) => token is TrapToken { Armed: true } ? backUp : faceUp;

    void SetModels(FactionAbilityToken token)
    {
        back.Mesh = token is TrapToken ? Mesh.Load("TrapToken") : null;
        face.Mesh = token is TrapToken trap ? PenaltyOf(trap) : Mesh.Load("FlagToken");
    }

    static Mesh? PenaltyOf(TrapToken trap)
    {
        if (trap.Penalty is PayType.Coin or PayType.Popularity or PayType.Power or PayType.CombatCard) return Mesh.Load($"TrapToken{trap.Penalty}");
        if (trap.Penalty != PayType.Resource) Log.Error("Unexpected trap token penalty");
        return null;
    }

    /// <param name="unit">the unit that has just arrived; none when a trap was armed</param>
    public void UpdatePresenter(Unit? unit)
    {
        if (LogicToken is TrapToken trap) UpdateTrapToken(trap, unit);
    }

    void UpdateTrapToken(TrapToken trap, Unit? unit)
    {
        bool ownersTurn = FactionOf(Match.PlayerCurrent) == Faction.Dovida;
        if (!trap.Armed && !frontVisible && currentAnimation == null && !(ownersTurn && FactionOf(unit?.Owner) == Faction.Dovida))
        {
            Flip(backUp, faceUp, showsFront: true);
            UnitTokenInteraction?.Invoke(trap);
        }
        else if (trap.Armed && frontVisible && ownersTurn)
        {
            frontVisible = false;
            Flip(new(180, 0, 0), new(0, 360, 0), showsFront: false);
        }
    }

    static Faction? FactionOf(Player? player) => player?.matFaction.faction;

    void Flip(Vector3 from, Vector3 to, bool showsFront)
    {
        SetRotation(from);
        Play(Tweens.Sequence(this).Append(TurnTo(to, 1)).Join(Hop()), showsFront);
    }

    Tween TurnTo(Vector3 to, float seconds) => Tweens.To(() => angles, SetRotation, to, seconds, this);
    Tween Hop() => Transform.TweenPositionY(Transform.Position.Y + 2, 1).Ease(GameController.Instance.unitsVerticalEase);

    void Play(Tween sequence, bool showsFront)
    {
        currentAnimation = sequence;
        sequence.Done(() =>
        {
            currentAnimation = null;
            frontVisible = showsFront;
            UpdatePresenter(null);   // it may have been sprung or armed meanwhile
        });
    }

    public void ForceFinishAnimation()
    {
        currentAnimation?.Complete();
        currentAnimation = null;
    }

    /// <summary>The token flies from the character to its hex. Who places it sees it close up first.</summary>
    public void ShowAndPlaceToken(FactionAbilityToken token, Vector3 from)
    {
        SetTokenLogic(token);
        GameHexPresenter hex = Hex;
        Vector3 target = hex.GetTokenPosition();
        SetPosition(from);
        Sequence flight = Tweens.Sequence(this);
        if (IsOwnView(token))
        {
            SetRotation(RestingAngles(token));
            Vector3 resting = angles;
            if (Camera.Main is { } camera) Transform.LookAt(camera.Transform.Position);
            angles = Transform.LocalEulerAngles;
            flight.Append(Transform.TweenPosition(from + Transform.Forward * 4, 0.2f)).Pause(0.5f);
            flight.Append(Transform.TweenPositionX(target.X, 0.5f)).Join(Transform.TweenPositionZ(target.Z, 0.5f)).Join(Transform.TweenPositionY(0, 0.5f));
            flight.Join(TurnTo(resting with { Y = token is FlagToken ? 180 : 0 }, 0.5f));
        }
        else flight.Append(Transform.TweenPosition(target, 0.5f)).Join(TurnTo(angles + new Vector3(0, 0, 360), 0.5f));
        flight.Done(() => SetPosition(hex.GetTokenPosition()));   // the view may have been turned meanwhile
        this.flight = flight;
        Play(flight, showsFront: token is FlagToken);
    }

    static bool IsOwnView(FactionAbilityToken token) => !Match.SpectatorMode
        && (Match.IsMultiplayer ? token.Owner == Match.PlayerOwner : token.Owner == Match.PlayerCurrent && Match.PlayerCurrent is { IsHuman: true });

    public void OnBoardClick()
    {
        if (!Ui.PointerIsOver) OnClickTrap();
    }

    /// <summary>Its owner may have a look at what a waiting trap takes.</summary>
    public void OnClickTrap()
    {
        if (LogicToken is not TrapToken { Armed: true } || currentAnimation != null) return;
        Player? acting = Match.IsMultiplayer
            ? Match.PlayerOwner
            : Match.PlayerCurrent is { IsHuman: true } ? Match.PlayerCurrent : Match.GetPreviousHumanPlayer();
        if (FactionOf(acting) != Faction.Dovida || !GameController.Instance.device.IsWith(acting!)) return;
        TrapRotateAnimation();
    }

    void TrapRotateAnimation() => Play(
        Tweens.Sequence(this).Append(TurnTo(angles with { Y = 180 }, 1)).Join(Hop()).Pause(3).Append(TurnTo(angles with { Y = 360 }, 1)).Join(Hop()),
        showsFront: false);

    /// <summary>Something landed near it.</summary>
    public virtual void OnQuakeDetected(Vector3 epicenter, float force, float radius)
    {
        float strength = Seismograph.StrengthAt(Transform.Position, epicenter, radius);
        if (jump || strength <= 0) return;
        jump = true;
        Seismograph.Hop(Transform, strength, force, mass * forceAmortization).Done(() => jump = false);
    }

    public void SetActive(bool active) => Object.SetActive(active);
    public void SetPosition(Vector3 position) => Transform.Position = position;

    public void SetRotation(Vector3 angles)
    {
        this.angles = angles;
        Transform.LocalEulerAngles = angles;
    }

    public void PlayPlaceSound() => PlaySound();
    public void PlayTrapTriggeredSound() => PlaySound();
    public void PlayTrapArmedSound() => PlaySound();
    static void PlaySound() => WorldSFXManager.PlaySound(SoundEnum.PlayersBoardBuildArmory, AudioSourceType.WorldSfx);
}
