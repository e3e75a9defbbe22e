namespace Velmor.UI;

/// <summary>
/// The banner that tells whose turn it is and, while others act, who does what. Where several people share the device it
/// waits until the next of them has taken it.
/// </summary>
public partial class TurnInfoPanel : Component
{
    public delegate void OnEndTurn();
    public delegate void AnyKeyClicked();

    /// <summary>Online a key counts only this long after the banner appeared: it may have been meant for something else.</summary>
    const float ShortestTime = 0.5f;

    /// <summary>The small banner: the faction, and below it the sign and the name of what it does.</summary>
    public SceneObject aiInfo = null!;
    public Label aiTurn = null!, aiInfoText = null!, pressAnyKey = null!;
    public Image aiInfoLogo = null!, aiInfoSign = null!;
    /// <summary>The large banner, which hands the device over.</summary>
    public SceneObject turnInfoPlate = null!;
    public Label turnInfo = null!, handOverHint = null!;
    public Image turnInfoBackground = null!, turnInfoLogo1 = null!, turnInfoLogo2 = null!;
    /// <summary>Only on phones, where it hides everything.</summary>
    public Image? backgroundBlur;
    /// <summary>Nothing else takes the device: whoever has just ended his turn may still look round.</summary>
    public Button mobileConfirmButton = null!;
    /// <summary>Seconds after which a waiting banner goes by itself; 0 = never.</summary>
    public float showTime;

    bool awaitingInputFromNextPlayer;
    /// <summary>Who is asked to take the device.</summary>
    Player? handedTo;
    double timeStart;
    /// <summary>A turn has begun that nobody could be told of yet, because others' steps are still shown.</summary>
    public bool IsDue { get; set; }

    /// <summary>The banner was closed.</summary>
    public event OnEndTurn? OnEndTurnClick;
    /// <summary>A waiting banner was dismissed.</summary>
    public event AnyKeyClicked? OnAnyKeyClicked;

    /// <summary>The next key only closes the banner; where the device changes hands, only the button does.</summary>
    public bool WaitsForKey => awaitingInputFromNextPlayer && timeStart != 0 && IsActive;

    /// <summary>Somebody is asked to take the device.</summary>
    public bool IsHandingOver => turnInfoPlate.ActiveInHierarchy;

    OpensQuietly Opening => turnInfoPlate.Get<OpensQuietly>()!;
    static GameManager Match => GameController.GameManager;
    static GameController.FactionInfo? LookOf(Faction faction) => GameController.factionInfo.GetValueOrDefault(faction);
    /// <summary>Online. Whoever watches sits at the side of somebody, but has no turn.</summary>
    static bool IsOwn(Player player) => !Match.SpectatorMode && player == Match.PlayerOwner;

    /// <summary>The whose-turn banner of the current player.</summary>
    public void ActivateTurnInfoPanel()
    {
        IsDue = false;
        if (Match.PlayerCurrent is not { } current) return;
        if (SharedDevice.IsShared && current.IsHuman)
        {
            ShowHandOver(current);
            awaitingInputFromNextPlayer = true;
        }
        else
        {
            SetActualPlayerInfo();
            awaitingInputFromNextPlayer = Match.IsMultiplayer ? IsOwn(current) : current.IsHuman;
            ShowSmall(anyKey: awaitingInputFromNextPlayer);
        }
        Show();
    }

    public void ActivateTurnInfoPanelNoInput()
    {
        SetActualPlayerInfo();
        ShowSmall(anyKey: false);
        awaitingInputFromNextPlayer = false;
        Show();
    }

    public void ActivateTurnInfoPanelNoInput(Player player) => EnableEnemyActionInfo(player.matFaction.faction);

    /// <summary>In or after a battle of two people: the device passes to this one.</summary>
    /// <param name="why">a text that tells why this player is asked in the middle of a turn</param>
    public void ActivateTurnInfoPanelCombat(Player player, string why = "")
    {
        ShowHandOver(player, why);
        awaitingInputFromNextPlayer = true;
        Show();
    }

    /// <summary>Another faction acts.</summary>
    public void EnableEnemyActionInfo(Faction faction)
    {
        IsDue |= WaitsForKey;
        SetupActualPlayerInfo(faction);
        ShowSmall(anyKey: false);
        awaitingInputFromNextPlayer = false;
        Show();
    }

    public void SetInfoText(string text) => aiInfoText.Text = text;
    public void SetInfoText(Func<string> text) => aiInfoText.Write(text);
    public void SetupActualActionAnimationName(string actionName) => SetInfoText(actionName);

    /// <summary>The sign of what is done, beside its name.</summary>
    public void SetInfoSign(Sprite? sign)
    {
        aiInfoSign.Sprite = sign;
        aiInfoSign.Object.SetActive(sign != null);
        if (PlatformManager.IsStandalone) aiInfoText.Fill(sign == null ? TextLeft : BesideSign, 7, 12, 25);
    }

    public void DisableEnemyActionInfo()
    {
        turnInfoPlate.SetActive(false);
        aiInfo.SetActive(false);
        Object.SetActive(false);
    }

    public void DeactivateTurnInfoPanel()
    {
        IsDue = false;
        CameraControler.CameraMovementBlocked = false;
        ShowEnemyMoves.Instance.DisableAnimationVignette();
        awaitingInputFromNextPlayer = false;
        timeStart = 0;
        OnEndTurnClick?.Invoke();
        if (Match.combatManager is { actualPlayer: { IsHuman: true } fighter } battle && battle.IsPlayerInCombat())
            GameController.Instance.playerStats.UpdateAllStats(fighter, LookOf(fighter.matFaction.faction)?.logo);
        DisableEnemyActionInfo();
    }

    public void SetActualPlayerInfo()
    {
        Player current = Match.PlayerCurrent!;
        bool own = Match.IsMultiplayer ? IsOwn(current) && !current.topActionFinished : current.IsHuman;
        SetupActualPlayerInfo(current.matFaction.faction);
        if (!own)
        {
            ShowEnemyMoves.Instance.EnableAnimationVignette();
            if (!Match.IsMultiplayer || !current.IsHuman) return;
            if (IsOwn(current)) SetInfoText(static () => Texts.Get("GameScene/YourTurn"));   // whoever returns after the top action
            else SetInfoText(RichText.Plain(current.Name));   // until the first action, which may take a while
            return;
        }
        ShowEnemyMoves.Instance.DisableAnimationVignette();
        if (OptionsManager.IsFastForward) ShowEnemyMoves.Instance.SetupFastSpeed();
        else ShowEnemyMoves.Instance.SetupNormalSpeed();
        string name = RichText.Plain(current.Name);
        Func<string> whose = Match.IsMultiplayer || Match.GetPlayersWithoutAICount() < 2 ? static () => Texts.Get("GameScene/YourTurn") : () => name;
        if (PlatformManager.IsMobile)
        {
            aiTurn.Write(whose);
            SetInfoText(static () => GameController.Instance.TurnCounter.Text);
        }
        else SetInfoText(whose);
    }

    public void ConfirmButton_OnClick()
    {
        WorldSFXManager.PlaySound(SoundEnum.CommonBgGreenButton, AudioSourceType.Buttons);
        Answer();
    }

    /// <summary>Whoever was asked to take the device has it now.</summary>
    void Answer()
    {
        if (IsHandingOver) GameController.Instance.device.GiveTo(handedTo!);
        DeactivateTurnInfoPanel();
        GameController.Instance.Combat.ShowInfoAboutUsedCombatAbility();
        OnAnyKeyClicked?.Invoke();
    }

    protected override void OnEnabled() => ShowRound(!PlatformManager.IsMobile);
    protected override void OnDisabled() => ShowRound(true);

    /// <summary>On phones the banner takes the place of the round.</summary>
    static void ShowRound(bool show) => GameController.Instance?.TurnCounter.Alive()?.Object.Parent!.SetActive(show);

    protected override void OnLateFrame()
    {
        // Whoever has pressed on since the turn before, or comes back from the menu, has not read yet who is asked.
        if (IsHandingOver && (Opening.IsQuiet && Input.AnyDown || !ScreenKeys.IsInFront(turnInfoPlate, mobileConfirmButton.Rect))) Opening.BeginAnew();
        if (!WaitsForKey || IsHandingOver || Match?.PlayerCurrent is not { } current || current != Match.PlayerMaster) return;
        double shownFor = Clock.UnscaledTime - timeStart;
        bool isAnswered = Input.ButtonDown(0) || Input.AnyDown && !KeyboardShortcuts.IsTyping;
        if (isAnswered && (shownFor > ShortestTime || !Match.IsMultiplayer) || showTime > 0 && shownFor > showTime) Answer();
    }

    /// <summary>The click that brings the window to the front again is no answer.</summary>
    protected override void OnApplicationFocus(bool focused)
    {
        if (focused && IsHandingOver) Opening.BeginAnew();
    }

    void SetupActualPlayerInfo(Faction faction)
    {
        aiInfoLogo.Sprite = LookOf(faction)?.logo;
        aiTurn.Term = $"FactionMat/{faction}";
        SetInfoText("");
        SetInfoSign(null);
    }

    /// <summary>The large banner: it asks the next person to take the device.</summary>
    void ShowHandOver(Player player, string why = "")
    {
        handedTo = player;
        GameController.Instance.device.TakeAway();
        Faction faction = player.matFaction.faction;
        if (LookOf(faction) is { } look)
        {
            turnInfoLogo1.Sprite = turnInfoLogo2.Sprite = look.logo;
            turnInfoBackground.Color = look.color;
            turnInfo.Color = handOverHint.Color = look.colorAccent;
        }
        turnInfo.Text = SharedDevice.IsShared ? RichText.Plain(player.Name) : GameController.GetFactionName(faction);
        handOverHint.Term = why == "" ? "GameScene/YourTurn" : why;
        aiInfo.SetActive(false);
        turnInfoPlate.SetActive(true);
        if (backgroundBlur != null) backgroundBlur.Sprite = PaintingOf(faction);
        Opening.BeginAnew();   // the banner may have been there already, and waits anew as well
    }

    static Sprite? PaintingOf(Faction faction) =>
        AssetBundleManager.LoadAssetBundle(AssetBundleManager.BUNDLE_GRAPHIC_BACKGROUNDS)?.Sprite($"Background_Mat_Faction_{faction}");

    void ShowSmall(bool anyKey)
    {
        turnInfoPlate.SetActive(false);
        aiInfo.SetActive(true);
        anyKey &= PlatformManager.IsStandalone;
        pressAnyKey.Object.SetActive(anyKey);
        if (anyKey) pressAnyKey.Fill(TextLeft + aiInfoText.PreferredWidth + 12, 7, 16, 25);
    }

    /// <summary>The end of the match belongs to the scores, whatever is still reported then.</summary>
    void Show()
    {
        if (GameController.Instance.endGameSequencePresenter.playedSequence) return;
        timeStart = Clock.UnscaledTime;
        Object.SetActive(true);
    }
}
