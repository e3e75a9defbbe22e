public sealed partial class HotseatPanelController
{
    /// <summary>
    /// Builds the whole page once and returns its controller. The order matters: SplitForFingers
    /// moves the start button and its warning, so both must exist before it runs. The two picker
    /// windows come last, and OnCreated needs the faction window to be set.
    /// </summary>
    public static readonly Template<HotseatPanelController> Template = new(canvas =>
    {
        Page page = Skin.Page(canvas, "HotseatMenu", "MainMenu/NewGame");
        var panel = page.Object.Add<HotseatPanelController>();
        page.BackButton.Click.Bind(panel.HideHotseatMenu);
        page.CanBeLow = true;
        SceneObject seats = panel.AddSeats(page.Sheet), rules = panel.AddRules(page.Sheet);
        panel.startButton = page.Offer("MainMenu/Start", panel.OnStart);
        panel.startButtonInfo = Warning(page.Sheet);
        if (PlatformManager.IsMobile) panel.SplitForFingers(page, seats, rules);
        else AddHeads(page.Sheet);

        panel.factionDetailedSelectionWindow = FactionSelectionWindow.Make(page.Object, panel);
        // This picker reports back through the callback given here, while the faction picker
        // raises an event that OnCreated subscribes to.
        panel.playerMatDetailedSelectionWindow = PlayerMatSelectionWindow.Make(page.Object, panel, panel.UpdatePlayerMatSelections);
        return panel;
    });

    const float SeatsLeft = 8, SeatsWidth = 670, SeatsHeight = 466;

    static void AddHeads(SceneObject sheet)
    {
        // The positions are relative to the left edge of the seats, so "Name" stands at 8 + 106 =
        // 114 on the sheet, close to the name field that begins at 100 within a row.
        ReadOnlySpan<(string Name, float X)> heads = [("WhoPlays", 12), ("Name", 106), ("Faction", 254), ("PlayerMat", 470), ("Order", 578)];
        foreach ((string name, float x) in heads)
        {
            Label head = Skin.Text(sheet, name + "Head", "MainMenu/" + name, 11).At(SeatsLeft + x, 53, 120, 16);
            (head.Color, head.Wrap) = (Palette.Faded, false);
        }
    }

    SceneObject AddSeats(SceneObject sheet)
    {
        SceneObject seats = Skin.Group(sheet, "Seats").Growing(SeatsLeft, 69, SeatsWidth, SeatsHeight);
        HotseatAbilityChangeInfoMaximized note = HotseatAbilityChangeInfoMaximized.Make(sheet);
        // All rows are made here, the expansion's too. Afterwards the list is reordered but keeps
        // its length, so a seat id below the maximum is a valid index. The rows share one note for
        // changed abilities.
        for (int i = 0; i < MAXIMUM_NUMBER_OF_PLAYERS; i++) hotseatPlayerSetups.Add(HotseatPlayerSetup.Make(seats, i, note));
        return seats;
    }

    SceneObject AddRules(SceneObject sheet)
    {
        // The panel's frame lies within its rectangle, because of its shadow.
        SceneObject rules = Skin.Panel(sheet, "Rules").Growing(682.5f, 53, 271, 415);
        Heading(rules, "Title", "MainMenu/TableRules", 10, 18);
        const float step = 44;
        float y = 40;
        // Elsewhere dvfToggle stays null, and ExpansionEnabled takes that as switched on. With
        // this rule the next two stand at 84 and 128, without it at 40 and 84.
        if (PlatformManager.IsStandalone)
        {
            dvfToggle = Rule(rules, "Expansion", y);
            dvfToggle.Changed.Bind(OnDVFChanged);
            y += step;
        }
        promoCardsToggle = Rule(rules, "PromoCards", y);
        promoCardsToggle.Changed.Bind(_ => PromoCardsClick());
        matBalanceToggle = Rule(rules, "FairPairs", y + step);
        matBalanceToggle.Changed.Bind(OnBalanceCheckboxValueChanged);
        y += 2 * step;
        // On phones the second half stands beside the first.
        float x = PlatformManager.IsMobile ? 270 : 0;
        // The second column starts again at the top, so "Undo" stands at 14 there, against 172 +
        // 14 = 186 in the single column with three rules.
        if (PlatformManager.IsMobile) y = 0;
        Heading(rules, "UndoTitle", "Common/Undo", y + 14, 15, x);
        // The order of the two choices counts: GetUndoType and ShowRules take index 1 as unlimited
        // undo.
        undoToggleGroup = Skin.Choice(rules, "Undo", "MainMenu/UndoTurn", "MainMenu/UndoEverything").At(x + 15, y + 40, 240, 30);
        Heading(rules, "DealTitle", "MainMenu/FactionsAndMats", y + 86, 15, x);
        // SplitForFingers looks up "Deal" and "Reset" by these object names, so a new name has to
        // be changed there as well.
        Skin.SignButton(rules, "Deal", "MainMenu/DealNow", "Dice", 16).At(x + 15, y + 114, 240, 36).Click.Bind(OnRandomizeMats);
        Skin.SignButton(rules, "Reset", "MainMenu/BackToRandom", "Refresh", 16).At(x + 15, y + 158, 240, 36).Click.Bind(OnResetMats);
        return rules;
    }

    static void Heading(SceneObject rules, string name, string term, float y, float size, float x = 0)
    {
        Label heading = Skin.Title(rules, name, term).At(x + 17, y, 236, size + 8);
        (heading.Size, heading.Align) = (size, Alignment.MiddleLeft);
    }

    /// <summary>
    /// The name serves as object name and as text key: "PromoCards" reads "MainMenu/PromoCards" for
    /// the toggle and "MainMenu/PromoCardsInfo" for the small line below it.
    /// </summary>
    static Toggle Rule(SceneObject rules, string name, float y)
    {
        Toggle toggle = Skin.Toggle(rules, name, "MainMenu/" + name).At(15, y, 240, 24);
        Label info = Skin.Text(rules, name + "Info", $"MainMenu/{name}Info", 10.5f).At(39, y + 20, 220, 16);
        (info.Color, info.Wrap, info.AutoSize) = (Palette.Faded, false, (8, 10.5f));
        return toggle;
    }

    static SceneObject Warning(SceneObject sheet)
    {
        SceneObject notice = Skin.DarkPlate(sheet, "StartInfo").AtFoot(684, 472, 268, 60);
        Skin.Picture(notice, "Icon", "Scales").At(14, 18, 24, 24);
        Skin.Text(notice, "Text", "MainMenu/UnfairPair").At(48, 4, 210, 52).Color = Color.Hex("#FF9C86");
        // Hidden from the start, so that no warning shows before the seats have been looked at.
        notice.SetActive(false);
        return notice;
    }
}
