using Velmor.Analytics;
using Entry = Velmor.GameLogic.MatAndFactionSelection.PlayerEntry;

/// <summary>
/// The older set-up of a match, with five seats. It has no way to start a match: whoever shows it asks for the seats and
/// does so. It shares stored values with the newer one, so a scene holds only one of the two.
/// </summary>
public sealed partial class HotseatPanel : Component, ISeats
{
    public const int MAXIMUM_NUMBER_OF_PLAYERS = 5, NUMBER_OF_FACTIONS = 7, NUMBER_OF_PLAYER_MATS = 7;
    const int Random = TakenValues.Random;

    readonly List<HotseatPanelSeat> seats = [];
    /// <summary>Everything is being set at once: the balance is looked at afterwards.</summary>
    bool isFilling;

    public static string GenerateHumanPlayerName(int id) => PlayerNames.Human(id);

    /// <param name="difficulty">1 to 3; others leave the level out</param>
    public static string GenerateAIPlayerName(int id, int difficulty) => PlayerNames.WithLevel($"{Texts.Get("Common/Bot")}{id}", difficulty);

    /// <summary>One entry for each taken seat.</summary>
    public List<Entry> GetPlayersAndTheirSettings()
    {
        foreach (HotseatPanelSeat seat in seats) seat.CheckPlayerName();
        return [.. Taken.Select(static seat => new Entry(seat.Name.Text, seat.Type, dlc: true, seat.Faction, seat.Mat, Guid.Empty))];
    }

    IEnumerable<HotseatPanelSeat> Taken => seats.Where(static seat => seat.IsTaken);

    public bool PromoCardsUnlocked() => promoCardsToggle.IsOn;
    public bool Balanced() => matBalanceToggle.IsOn;
    public UndoTypes GetUndoType() => (UndoTypes)undoSelection.Value;

    public string NameOf(int id) => seats[id].Name.Text;
    public string HolderOfFaction(int faction) => seats.Find(seat => seat.Faction == faction)?.Name.Text ?? "";
    public string HolderOfMat(int mat) => seats.Find(seat => seat.Mat == mat)?.Name.Text ?? "";

    protected override void OnCreated()
    {
        isFilling = true;
        LoadHotseatPrefs();
        isFilling = false;
        Texts.LanguageChanged += UpdateTexts;
        UpdateTexts();
    }

    protected override void OnDestroyed() => Texts.LanguageChanged -= UpdateTexts;

    protected override void OnEnabled()
    {
        for (int id = 0; id < seats.Count; id++)
        {
            seats[id].ShowState();
            seats[id].CheckPlayerName();
        }
        CheckBalance();
    }

    protected override void OnDisabled()
    {
        SaveHotseatPrefs();
        factionDetailedSelectionWindow.Object.SetActive(false);
        playerMatDetailedSelectionWindow.Object.SetActive(false);
    }

    /// <summary>Seats are taken or given up by the type of who sits there.</summary>
    public void OnTypeChanged(int id)
    {
        Play(SoundEnum.MenuHotSeatButton);
        HotseatPanelSeat seat = seats[id];
        if (seat.IsTaken && seat.HasGeneratedName) seat.Name.Text = seat.GeneratedName;
        UpdateEntryState(id);
        CheckBalance();
    }

    public void HotseatPlayerAddRemovePlayer(int id) => seats[id].SetType(seats[id].IsTaken ? -1 : (int)AIDifficulty.Medium + 1, notify: true);

    /// <summary>An empty seat holds nothing.</summary>
    void UpdateEntryState(int id)
    {
        HotseatPanelSeat seat = seats[id];
        if (!seat.IsTaken)
        {
            ResetSelection(id);
            seat.Name.Text = "";
        }
        seat.ShowState();
    }

    void UpdateTexts()
    {
        foreach (HotseatPanelSeat seat in seats)
        {
            if (seat.Type > 0) seat.Name.Text = seat.GeneratedName;
            seat.ShowMat(seat.Mat);
        }
        undoSelection.SetOptions(Enum.GetNames<UndoTypes>().Select(static type => Texts.Get("Common/Undo" + type)));
    }

    static void Play(SoundEnum sound) => ButtonsSFXManager.Instance.PlaySound(sound);
    static void Note(ScreenPreviousNavActions action) => AnalyticsEventData.lastNavigationAction = action;
}
