public sealed partial class HotseatPanel
{
    Toggle promoCardsToggle = null!, matBalanceToggle = null!;
    Dropdown undoSelection = null!;
    SceneObject startButtonInfo = null!;

    /// <summary>Bind what starts the match.</summary>
    public Button startButton { get; private set; } = null!;
    /// <summary>Bind what leads back.</summary>
    public Button backButton { get; private set; } = null!;

    /// <summary>
    /// Builds the panel from top to bottom; OnCreated reads the seats, toggles and windows made
    /// here, so it can only run once they are all assigned.
    /// </summary>
    public static readonly Template<HotseatPanel> Template = new(parent =>
    {
        Page page = Skin.Page(parent, "HotseatPanel", "MainMenu/NewGame");
        var panel = page.Object.Add<HotseatPanel>();
        (panel.startButton, panel.backButton) = (page.MainButton, page.BackButton);
        page.Offer("MainMenu/Start", static () => { });
        const float top = 64, step = 66;
        // The rows stand at 64, 130, 196, 262 and 328; each is 60 high, which leaves a gap of 6.
        // Adding them in this order makes a seat's id its index in the list.
        for (int id = 0; id < MAXIMUM_NUMBER_OF_PLAYERS; id++) panel.seats.Add(HotseatPanelSeat.Make(page.Sheet, panel, id, top + id * step));
        panel.AddRules(page.Sheet);
        panel.startButtonInfo = Skin.Message(page.Sheet, "StartInfo", "MainMenu/UnfairPair", 12.5f).AtFoot(8, 480, 668, 40).Object;
        panel.startButtonInfo.Get<Label>()!.Color = Palette.Warning;

        // Factions and Mats are read from these two windows, so nothing may mark a value before
        // both exist.
        panel.factionDetailedSelectionWindow = FactionSelectionWindow.Make(page.Object, panel);
        panel.factionDetailedSelectionWindow.OnPlayerFactionSelection += panel.UpdateFaction;
        panel.playerMatDetailedSelectionWindow = PlayerMatSelectionWindow.Make(page.Object, panel, panel.UpdatePlayerMatSelections);
        return panel;
    });

    void AddRules(SceneObject sheet)
    {
        SceneObject rules = Skin.Panel(sheet, "Rules").At(682.5f, 62.5f, 271, 268);
        Label title = Skin.Title(rules, "Title", "MainMenu/TableRules").At(17, 12, 236, 26);
        title.Align = Alignment.MiddleLeft;
        promoCardsToggle = Skin.Toggle(rules, "PromoCards", "MainMenu/PromoCards").At(15, 46, 240, 24);
        promoCardsToggle.Changed.Bind(static _ => Play(SoundEnum.CommonCheckBoxV2));
        matBalanceToggle = Skin.Toggle(rules, "FairPairs", "MainMenu/FairPairs").At(15, 76, 240, 24);
        matBalanceToggle.Changed.Bind(OnBalanceCheckboxValueChanged);
        // Set without notifying: the handler of the second toggle would run CheckBalance, which
        // needs windows and a message that are not built yet.
        promoCardsToggle.SetWithoutNotify(true);
        matBalanceToggle.SetWithoutNotify(true);
        // UpdateTexts fills in the options by the names of UndoTypes, and GetUndoType casts the
        // chosen index back, so the enum's values must run from 0 without gaps.
        undoSelection = Skin.Dropdown(rules, "Undo").At(15, 112, 240, 30);
        Skin.SignButton(rules, "Deal", "MainMenu/DealNow", "Dice", 16).At(15, 158, 240, 36).Click.Bind(OnRandomizeMats);
        Skin.SignButton(rules, "Reset", "MainMenu/BackToRandom", "Refresh", 16).At(15, 204, 240, 36).Click.Bind(OnResetMats);
    }
}
