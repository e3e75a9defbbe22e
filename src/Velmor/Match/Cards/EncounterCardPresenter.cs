/*
 * Shows an encounter from the opening of its card until the component is disabled. SetOptions is
 * the way in: it opens an inactive card, and otherwise refreshes pictures, texts and buttons.
 * StateOf derives the state of an option from the card's action ids and the current turn, and
 * UpdateTextAndColors hands it to the option. OnDisabled ends running tweens, hides dialog and
 * slip, and releases the darkness and the waiting hex.
 */
using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>An encounter and its three options. The card steps aside while the option that was taken is played.</summary>
public sealed partial class EncounterCardPresenter : Component, IActionProxy
{
    /// <summary>The card has left.</summary>
    public static event Action? encounterEnd;
    public static event Action? OnRevealedCard;

    /// <summary>
    /// Static events outlive a scene; without this, handlers from before a reset would still be
    /// called.
    /// </summary>
    static EncounterCardPresenter() => App.Resetting += () => (encounterEnd, OnRevealedCard) = (null, null);

    EncounterOption[] options = [];
    Image factionLogo = null!, glass = null!;
    Painting art = null!;
    Button closeButton = null!;
    YesNoDialog endEncounterDialog = null!;

    EncounterCard? encounterCard;
    /// <summary>Where the encounter happens, while its card is open.</summary>
    GameHexPresenter? hexWithToken;

    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;
    /// <summary>The choice is made at this device.</summary>
    static bool IsActing => Match.IsMyTurn();

    /// <summary>The person at this device would lose what is not taken by ending the turn.</summary>
    public bool IsBeingChosen => encounterCard != null && encounterCard == Match.LastEncounterCard && IsActing;

    /// <summary>Opens the card, or shows its present state.</summary>
    public void SetOptions(EncounterCard encounterCard)
    {
        this.encounterCard = encounterCard;
        Player player = Match.PlayerCurrent!;
        player.character.position!.encounterUsed = true;
        Hub.waitInfoEncounter.SetActive(false);
        // Skipped while the card is on screen, so a refresh does not lay an uncovered card face
        // down again.
        if (!Object.ActiveInHierarchy) Open(player);
        factionLogo.Sprite = GameController.factionInfo[player.matFaction.faction].logo;
        art.Sprite = PictureOf(encounterCard);
        art.Sprite?.Prepare();   // while the card lies face down
        glass.Object.SetActive(!IsActing);
        UpdateTextAndColors();
        UpdateCloseButton();
        // An id of 0 or more means that an option has been taken. This must follow Open, whose
        // PopUp makes the card large; Minimize also turns up a card that still lies face down.
        if (encounterCard.GetCurrentActionId() >= 0 && IsActing) Minimize();
        if (player.IsHuman) BlockUndo(true);
        if (IsBeingChosen) Hub.EndTurnButtonDisable();
    }

    void Open(Player player)
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.ingame_event;
        AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.encounter_popup, Contexts.ingame);
        AchievementManager.UpdateAchievementEncounter();
        hexWithToken = Hub.GetGameHexPresenter(player.character.position!);
        Object.SetActive(true);
        hexWithToken.ActivateEncounterWaitAnimation();
        Hub.matPlayer.ShowSectionMatActionReloading(false);
        if (PlatformManager.IsMobile)
        {
            TopMenuPanelsManager.Instance.Hide();
            BottomBar.Instance.AnimateToState(BottomBar.BottomBarState.Hidden, 0.25f);
        }
        WorldSFXManager.PlaySound(SoundEnum.EncounterStart, AudioSourceType.WorldSfx);
        // Needs hexWithToken from above and must run before PopUp: it decides isHexAtLeft, on
        // which the large place on phones and the hiding of the help button depend.
        ShowPlace();
        PopUp();
        // The area to click for uncovering is active only for the acting player, so for others the
        // card turns after a second. The owner lets OnDisabled stop this wait.
        if (!IsActing || Hub.AdjustingPresenters) Tweens.After(1, RevealAnimation, owner: this);
    }

    /// <summary>The low pictures fit the card in both presentations.</summary>
    static Sprite? PictureOf(EncounterCard card) =>
        AssetBundleManager.LoadAssetBundle(AssetBundleManager.BUNDLE_GRAPHIC_ENCOUNTERS_MOBILE)?.Sprite($"encounter_{card.CardId}_mobile");

    public void UpdateTextAndColors()
    {
        if (encounterCard is not { } card) return;
        for (int i = 0; i < options.Length; i++)
        {
            // The text is looked up by a number from 1, the action by an index from 0: the first
            // option gets 1 and GetOption(0).
            options[i].Write(card, i + 1, card.GetOption(i));
            options[i].Show(StateOf(card, i));
        }
        UpdateSlip();
    }

    static EncounterOptionState StateOf(EncounterCard card, int option)
    {
        // Tested first, so that taken options keep their mark on every device. With previous id 0
        // and current id 2, options 0 and 2 are Taken, while option 1 falls through to Watched.
        if (option == card.GetPreviousActionId() || option == card.GetCurrentActionId()) return EncounterOptionState.Taken;
        if (!IsActing || card.GetCurrentActionId() >= 0) return EncounterOptionState.Watched;
        return Match.CanPlayerDoEncounter(option) ? EncounterOptionState.Open : EncounterOptionState.TooDear;
    }

    public void UpdateCloseButton() => closeButton.Object.SetActive(IsActing && !Match.SpectatorMode);

    public void GrayOutOption(int number) => options[number].Show(EncounterOptionState.Taken);

    public void DisableOption(int number)
    {
        // A taken option is left out, so DisableAllOptions can follow GrayOutOption without wiping
        // out its mark.
        if (options[number].State != EncounterOptionState.Taken) options[number].Show(EncounterOptionState.Watched);
    }

    public void DisableAllOptions()
    {
        for (int i = 0; i < options.Length; i++) DisableOption(i);
    }

    /// <summary>No turn is taken back while a person decides.</summary>
    static void BlockUndo(bool on)
    {
        // Blocking is passed on in any case, releasing only while the game is unfinished: after
        // its end, undo is not enabled again from here.
        if (on || !Match.GameFinished) Hub.undoController.TriggerUndoInteractivityChange(!on);
    }

    protected override void OnEnabled() => OptionsManager.OnLanguageChanged += UpdateTextAndColors;

    protected override void OnDisabled()
    {
        OptionsManager.OnLanguageChanged -= UpdateTextAndColors;
        Tweens.Kill(this);
        endEncounterDialog.Hide();
        slip?.Hide();
        HideHelpButton(false);
        MapDarkness.Instance?.Release(this);
        hexWithToken?.BreakWaitAnimation();
        hexWithToken = null;
    }
}
