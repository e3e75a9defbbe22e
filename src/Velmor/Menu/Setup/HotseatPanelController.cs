/*
 * Holds the state of the local match setup and moves it between the stored preferences, the
 * controls and the game. Enabling the panel shows the stored rules, resets the rows to two seats
 * and then lays the stored seats over them; disabling it saves everything. While the rows are
 * filled, isFilling holds back the balance check, which then runs once. The rows call back into
 * the panel for shared matters such as taken factions, and the main menu reads the result through
 * GetPlayersAndTheirSettings and the rule getters.
 */
using Velmor.Analytics;
using Entry = Velmor.GameLogic.MatAndFactionSelection.PlayerEntry;

/// <summary>Sets a match on this device up: who sits at the table, with what, and by which rules. It opens as it was left.</summary>
public sealed partial class HotseatPanelController : Component, ISeats
{
    public const int MAXIMUM_NUMBER_OF_PLAYERS = MatAndFactionSelection.MAXIMUM_NUMBER_OF_PLAYERS_WITH_DLC;

    /// <summary>
    /// The normal text is white at 175 / 255, about 69 percent opacity.
    /// </summary>
    public static readonly Color matTextColor = new(1, 1, 1, 175 / 255f), bannedMatColor = Color.Hex("#D32F2F");

    /// <summary>In the order of the seats. The taken ones come first, without gaps.</summary>
    readonly List<HotseatPlayerSetup> hotseatPlayerSetups = [];
    /// <summary>As many seats are taken.</summary>
    int firstAvaliableSlot = 2;
    /// <summary>The rows are being filled: the balance is looked at once, afterwards.</summary>
    bool isFilling;
    /// <summary>A pair on a seat is too strong.</summary>
    bool anyBanned;

    public MainMenu mainMenu { get; set; } = null!;
    FactionSelectionWindow factionDetailedSelectionWindow = null!;
    PlayerMatSelectionWindow playerMatDetailedSelectionWindow = null!;
    Choice undoToggleGroup = null!;
    Toggle matBalanceToggle = null!, promoCardsToggle = null!;
    Toggle? dvfToggle;   // the phone presentation always plays with the expansion
    Button startButton = null!;
    SceneObject startButtonInfo = null!;

    protected override void OnCreated()
    {
        // This event is static and would keep the panel alive and call it after its end, so
        // OnDestroyed must take the handler off again.
        Texts.LanguageChanged += UpdateTexts;
        factionDetailedSelectionWindow.OnPlayerFactionSelection += FactionDetailedSelectionWindow_OnFactionSelection;
    }

    protected override void OnDestroyed()
    {
        Texts.LanguageChanged -= UpdateTexts;
        factionDetailedSelectionWindow.OnPlayerFactionSelection -= FactionDetailedSelectionWindow_OnFactionSelection;
    }

    protected override void OnEnabled()
    {
        // Each row calls CheckBalance when its faction or mat is set, and a half-filled table
        // would give passing results.
        isFilling = true;
        // The rules come first, because the expansion decides how many stored seats fit. The reset
        // comes before loading, so that marks and rows from the last visit don't mix with the
        // stored ones.
        ShowRules(HotseatPrefs.LoadRules());
        InitializeHotseatControls();
        LoadHotseatPrefs();
        isFilling = false;
        CheckBalance();
    }

    protected override void OnDisabled()
    {
        // Saves on every way out, whether by the back button or because a match starts and hides
        // the panel.
        SaveHotseatPrefs();
        factionDetailedSelectionWindow.Object.SetActive(false);
        playerMatDetailedSelectionWindow.Object.SetActive(false);
        // The next visit begins with the rules again.
        if (PlatformManager.IsMobile) Turn(toPlayers: false);
    }

    /// <summary>Tab leads from name to name.</summary>
    protected override void OnFrame()
    {
        if (!Input.KeyDown(Key.Tab)) return;
        HotseatPlayerSetup[] seats = [.. TakenSeats];
        // Adding the length keeps the index from going below zero: with three seats, Shift and Tab
        // on seat 0 gives (0 - 1 + 3) % 3 = 2. If no name is being written, Tab does nothing.
        int written = Array.FindIndex(seats, static seat => seat.IsNameWritten), way = Input.Key(Key.LeftShift) || Input.Key(Key.RightShift) ? -1 : 1;
        if (written >= 0) seats[(written + way + seats.Length) % seats.Length].WriteName();
    }

    void ShowRules(HotseatPrefs.Rules rules)
    {
        // Set silently, so that the handlers for a player's click don't run while loading. That is
        // why the pickers are told about the expansion by hand at the end.
        promoCardsToggle.SetWithoutNotify(rules.PromoCards);
        matBalanceToggle.SetWithoutNotify(rules.Balance);
        dvfToggle?.SetWithoutNotify(true);
        undoToggleGroup.SetWithoutNotify(rules.UnlimitedUndo ? 1 : 0);
        UnlockExpansion(ExpansionEnabled());
    }

    /// <summary>A person against one bot, everything random.</summary>
    void InitializeHotseatControls()
    {
        // Must be set before the loop, which compares ids with it to decide which rows are taken.
        firstAvaliableSlot = 2;
        factionDetailedSelectionWindow.Taken.Clear();
        playerMatDetailedSelectionWindow.Taken.Clear();
        for (int id = 0; id < hotseatPlayerSetups.Count; id++)
        {
            HotseatPlayerSetup row = hotseatPlayerSetups[id];
            // Gives the row its id and this panel, which its later calls rely on.
            row.Initialize(id, this);
            if (id < firstAvaliableSlot) row.OnSlotEnable();
            else row.OnSlotDisable();
            UpdateDVFSlot(id);
        }
    }

    void LoadHotseatPrefs()
    {
        List<Entry> seats = HotseatPrefs.LoadSeats();
        int available = GetNumberOfAvaliablePlayerSlots();
        // Stored seats beyond the available ones are dropped from the end. Without any stored
        // seats the two default ones stay.
        if (seats.Count > available) seats.RemoveRange(available, seats.Count - available);
        if (seats.Count > 0)
        {
            // Set before the rows are touched, so that a row asking IsFirstAvaliableSlot gets the
            // answer for the loaded table.
            firstAvaliableSlot = seats.Count;
            foreach (HotseatPlayerSetup row in hotseatPlayerSetups) row.OnSlotDisable();
            for (int i = 0; i < seats.Count; i++) hotseatPlayerSetups[i].LoadHotseatPlayerPrefs(seats[i]);
        }
        CheckAbilityChange();
    }

    /// <summary>One entry for each taken seat.</summary>
    public List<Entry> GetPlayersAndTheirSettings()
    {
        // This can change the rows: an empty name is replaced before it is read, so the entries
        // hold what the seats show.
        foreach (HotseatPlayerSetup row in hotseatPlayerSetups) row.CheckPlayerName();
        return [.. hotseatPlayerSetups.Where(row => row.SlotEnabled()).Select(row =>
            new Entry(row.GetPlayerName(), row.GetPlayerType(), dlc: true, row.GetPlayerFaction(), row.GetPlayerMat(), Guid.Empty))];
    }

    public void SaveHotseatPrefs() => SaveHotseatPrefs(GetPlayersAndTheirSettings());

    /// <summary>
    /// The masks of taken factions and mats are stored next to the seats.
    /// </summary>
    public void SaveHotseatPrefs(List<Entry> seats) => HotseatPrefs.Save(seats,
        new(PromoCardsUnlocked(), Balanced(), GetUndoType() == UndoTypes.Unlimited),
        factionDetailedSelectionWindow.Taken.Mask, playerMatDetailedSelectionWindow.Taken.Mask);

    public UndoTypes GetUndoType() => undoToggleGroup.Chosen == 1 ? UndoTypes.Unlimited : UndoTypes.SingleTurn;
    public bool PromoCardsUnlocked() => promoCardsToggle.IsOn;
    public bool Balanced() => matBalanceToggle.IsOn;
    /// <summary>
    /// Without the toggle the expansion counts as on.
    /// </summary>
    public bool ExpansionEnabled() => dvfToggle?.IsOn ?? true;

    void OnStart() => mainMenu.OnStartGame();

    void HideHotseatMenu()
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.GuiChatButton);
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_x_button;
        Report(Screens.play_local_window);
        Object.SetActive(false);
    }

    void UpdateTexts()
    {
        foreach (HotseatPlayerSetup row in hotseatPlayerSetups) row.UpdateTexts();
    }

    static void Report(Screens screen) => AnalyticsEventLogger.Instance.LogScreenDisplay(screen, Contexts.outgame);
}
