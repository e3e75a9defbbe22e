namespace Velmor.UI;

/// <summary>The card lies face down, stands in the middle, or waits small in the corner.</summary>
public sealed partial class EncounterCardPresenter
{
    const float DarknessOfTheBoard = 0.6f;
    /// <summary>How near the camera comes.</summary>
    const float Zoom = 0.2f;

    /// <summary>Where in the picture the camera puts the encounter: at the left only at the edge of the board.</summary>
    static Vector2 RightOfTheCard => new(PlatformManager.IsMobile ? 0.89f : 0.86f, 0.56f);
    static Vector2 LeftOfTheCard => PlatformManager.IsMobile ? new(0.17f, 0.45f) : new(0.13f, 0.36f);

    public float duration = 1;
    public EaseKind easeMaximize = EaseKind.QuadOut, easeMinimize = EaseKind.QuadOut;

    RectTransform rect = null!;
    SceneObject sheet = null!, face = null!, back = null!;
    Button minimizeArea = null!, maximizeArea = null!;
    UiGroup clickToUncover = null!;
    Slip? slip;
    /// <summary>It was minimized by the chat and returns with its end.</summary>
    bool isAsideForChat;

    bool minimized;
    readonly Aside underCard = new();

    /// <summary>The encounter is seen at the left of the card.</summary>
    bool isHexAtLeft;

    /// <summary>Phones have less room beside it: there it leaves the own numbers and the buttons free, and makes way for the encounter.</summary>
    Vector2 LargePlace => !PlatformManager.IsMobile ? new(RoomForTabs / 2, 34 + RoomForButtons / 2) : new(isHexAtLeft ? 111 : -17, -17);

    /// <summary>In the corner, on phones below the clocks. On the desktop it lies between banner and round, where no open tab comes.</summary>
    static (Vector2 Place, float Scale) Small => PlatformManager.IsMobile ? (new(-2.5f, -28 - Hub.clocks.Height), 0.2f) : (new(-178, 17), 0.13f);

    /// <summary>Where the camera was when the card came.</summary>
    Vector3? standBefore;

    /// <summary>Phones: at the right the large card would cut the button of the help in two.</summary>
    void HideHelpButton(bool hide)
    {
        underCard.GiveBack();
        if (hide && PlatformManager.IsMobile && isHexAtLeft) underCard.Take(Scenes.FindFirst<HelpScreen>()?.Object);
    }

    void PopUp()
    {
        minimized = isAsideForChat = false;
        HideHelpButton(true);
        PlaceAt(new(0.5f), LargePlace, 1);
        face.SetActive(false);
        back.SetActive(true);
        clickToUncover.Object.SetActive(IsActing);
        clickToUncover.Alpha = 1;
        Tweens.To(() => clickToUncover.Alpha, alpha => clickToUncover.Alpha = alpha, 0.45f, 0.9f, this).Ease(EaseKind.SineInOut).Loop(-1, backAndForth: true);
        minimizeArea.Object.SetActive(false);
        maximizeArea.Object.SetActive(false);
        sheet.Transform.LocalScale = new(0.8f);
        sheet.Transform.TweenScale(1, 0.25f).Ease(EaseKind.BackOut);
    }

    /// <summary>Lights the place of the encounter, and has it seen beside the card.</summary>
    void ShowPlace()
    {
        MapDarkness.Instance.Hold(this, [hexWithToken!], DarknessOfTheBoard);
        isHexAtLeft = false;
        if (!IsActing || !OptionsManager.IsCameraAnimationsActive) return;
        standBefore = CameraControler.Instance.Serialize();
        Vector2 place = hexWithToken!.GetWorldPosition();
        Vector3 stand = CameraAim.PutAt(place, Zoom, RightOfTheCard);
        isHexAtLeft = !CameraAim.CanStandAt(stand);
        ShowEnemyMoves.Instance.Fly(isHexAtLeft ? CameraAim.PutAt(place, Zoom, LeftOfTheCard) : stand);
    }

    /// <summary>Without the card, half of the picture would be table, and the place lie under the log.</summary>
    void LookBack()
    {
        if (standBefore is { } stand) ShowEnemyMoves.Instance.Fly(stand);
        standBefore = null;
    }

    /// <summary>Turns the card round.</summary>
    public void RevealAnimation()
    {
        if (!back.ActiveSelf || encounterCard == null) return;
        back.SetActive(false);
        face.SetActive(true);
        WorldSFXManager.PlaySound(SoundEnum.EncounterShow, AudioSourceType.WorldSfx);
        OnRevealedCard?.Invoke();
        Tweens.Complete(sheet.Transform);
        sheet.Transform.LocalScale = new(0, 1, 1);
        sheet.Transform.TweenScaleX(1, 0.25f);
        OnRevealFinished();
    }

    public void OnRevealFinished()
    {
        minimizeArea.Object.SetActive(!minimized);
        UpdateSlip();
    }

    public void MinimizeButton_OnClicked() => Minimize();
    public void MaximizeButton_OnClicked() => Maximize();

    /// <returns>false when there is nothing to turn round</returns>
    public bool KeyboardShortcut_Uncover()
    {
        if (!IsActive || !back.ActiveSelf || !IsActing) return false;
        RevealAnimation();
        return true;
    }

    /// <summary>None while the player at this device has nothing to choose there.</summary>
    internal Button? ButtonOf(int option) => IsActive && !minimized && face.ActiveSelf && IsActing ? options.ElementAtOrDefault(option)?.Button : null;

    /// <returns>false when the player cannot leave it now</returns>
    public bool KeyboardShortcut_Close() => IsActive && !minimized && ScreenKeys.Press(closeButton);

    public void KeyboardShortcut_ChangeSize()
    {
        if (minimized) Maximize();
        else Minimize();
    }

    /// <summary>Puts the card into the corner, so that the board can be seen and played on.</summary>
    public void Minimize()
    {
        if (minimized || encounterCard == null) return;
        if (back.ActiveSelf) RevealAnimation();
        SetMinimized(true);
        MapDarkness.Instance.Release(this);
        MoveTo(Vector2.One, Small.Place, Small.Scale, easeMinimize);
    }

    public void Maximize()
    {
        if (!minimized) return;
        SetMinimized(false);
        MapDarkness.Instance.Hold(this, [hexWithToken!], DarknessOfTheBoard);
        MoveTo(new(0.5f), LargePlace, 1, easeMaximize);
    }

    void SetMinimized(bool on)
    {
        minimized = on;
        HideHelpButton(!on);
        minimizeArea.Object.SetActive(!on);
        maximizeArea.Object.SetActive(on);
        UpdateSlip();
    }

    void MoveTo(Vector2 corner, Vector2 place, float scale, EaseKind ease)
    {
        Tweens.Kill(rect);
        foreach (Tween part in (Tween[])[rect.TweenAnchorMin(corner, duration), rect.TweenAnchorMax(corner, duration), rect.TweenPivot(corner, duration),
            rect.TweenAnchoredPosition(place, duration), rect.TweenScale(scale, duration)]) part.Ease(ease);
    }

    void PlaceAt(Vector2 corner, Vector2 place, float scale)
    {
        Tweens.Kill(rect);
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = corner;
        (rect.SizeDelta, rect.AnchoredPosition, rect.LocalScale) = (new(Width, Height), place, new(scale));
    }

    /// <summary>Says who chooses, and shows the way back to a card that was only put aside.</summary>
    void UpdateSlip()
    {
        bool isAside = minimized && encounterCard is { } card && card.GetCurrentActionId() < 0;
        // On phones the large card would lie over half of the slip, and the banner says who has an encounter.
        bool isCovered = PlatformManager.IsMobile && !minimized;
        if (isCovered || IsActing && !isAside)
        {
            slip?.Hide();
            return;
        }
        if (slip.Alive() == null)
        {
            slip = Slip.Make(Hub.slips, "Encounter");
            slip.Sign.Sprite = SkinPictures.Get("EncounterBlackIcon");
        }
        string choosing = string.Format(Texts.Get("GameScene/IsChoosing"), GameController.GetNameAmongFriends(Match.PlayerCurrent!.matFaction.faction));
        slip!.Say(Texts.Get("Encounters/Encounter"), IsActing ? Texts.Get("Cards/EncounterWaits") : choosing);
        if (isAside) slip.Offer("Cards/BackToCard", Maximize);
        else slip.OfferNothing();
        slip.Show();
    }

    /// <summary>The chat opens over the card.</summary>
    public void MinimizeButton_OnClick()
    {
        WorldSFXManager.PlaySound(SoundEnum.GuiChatButton, AudioSourceType.Buttons);
        isAsideForChat = !minimized;
        Minimize();
    }

    /// <summary>The chat has closed.</summary>
    public void MaximizeButton_OnClick()
    {
        WorldSFXManager.PlaySound(SoundEnum.GuiChatButton, AudioSourceType.Buttons);
        if (isAsideForChat) Maximize();
        isAsideForChat = false;
    }

    public void EncounterOptionHoover() => WorldSFXManager.PlaySound(SoundEnum.EncounterHover, AudioSourceType.Buttons);
}
