/*
 * Opens the menu pages with sample content: match setup, faction and mat choice, options, album,
 * figures and older pages. Most entries build a page from a Template on a canvas that FitToPhone
 * has adapted, then switch toggles or press buttons to reach the wanted view. The setup entries
 * share SetUp, which stores the seats in HotseatPrefs before it makes the panel. Many entries are
 * registered in loops, one for each faction, mat, tab or figure.
 */
using Entry = Velmor.GameLogic.MatAndFactionSelection.PlayerEntry;

namespace Velmor;

public static partial class Gallery
{
    static void AddMenu()
    {
        // Doubles as a value and a count: as a seat's faction or mat it means random, and the
        // loops below use it as their upper limit.
        const int random = TakenValues.Random;
        Add("Setup", canvas => SetUp(canvas,
            Seat("Anna", 0, 2, 1), Seat("Bot 1 Medium", 2, 5, 0), Seat("Tom", 0, 1, 4), Seat("Bot 3 Hard", 3, 3, 3),
            Seat("Bot 4 Easy", 1, 0, random), Seat("Bot 5 Medium", 2, random, random), Seat("Bot 6 Hard", 3, 4, 6)));
        Add("SetupStates", canvas =>
        {
            HotseatPanelController unfair = SetUp(canvas, Seat("Anna", 0, 2, 1), Seat("Bot 1 Medium", 2, 5, 2), Seat("Bot 2 Hard", 3, random, random));
            // The toggle is looked up by its path, and the entry goes on unchanged if there is
            // none.
            if (unfair.Object.Find("Sheet/Rules/Expansion") is { } expansion) expansion.Get<Toggle>()!.IsOn = false;
        });
        Add("SetupNew", canvas => HotseatPanelController.Template.Make(PlatformCanvasScaler.FitToPhone(canvas)));
        // The limit is included, so the last round shows the random choice itself as the picked
        // faction or mat.
        for (int faction = 0; faction <= random; faction++)
        {
            // A for loop has one variable that all its lambdas share, so without this copy each
            // entry would show the value left after the last round.
            int shown = faction;
            // The second seat steps aside so that both never hold the same thing: for faction 2
            // Anna gets 3, and for mat 4 she gets 0.
            Entry besideFaction = Seat("Anna", 0, shown == 2 ? 3 : 2, 4), besideMat = Seat("Anna", 0, 2, shown == 4 ? 0 : 4);
            Add($"PickFaction{faction}", canvas => SetUp(canvas, Seat("Tom", 0, shown, 1), besideFaction).EnableDetailedFactionSelection(0));
            Add($"PickMat{faction}", canvas => SetUp(canvas, Seat("Tom", 0, 1, shown), besideMat).EnableDetailedPlayerMatSelection(0));
        }
        foreach (string tab in (string[])["Sound", "Game", "Board", "Screen", "Keys", "Credits"]) Add("Options" + tab, canvas => ShowOptions(canvas, tab));
        Add("RulebookNotice", static _ => RulebookNotice.Show("/home/anna/games/Velmor/Data/Resources/Rulebook.html"));
        Add("OptionsLanguages", canvas =>
        {
            ShowOptions(canvas, "Sound");
            // Single expects exactly one dropdown named Language under the canvas, and throws
            // otherwise.
            OnStart.Do(canvas, () => canvas.GetAllInChildren<Dropdown>().Single(dropdown => dropdown.Object.Name == "Language").Open());
        });
        for (int tab = 0; tab < AlbumDeck.All.Length; tab++)
        {
            int id = tab;
            Add("Album" + AlbumDeck.All[id].Name, canvas => ShowAlbum(canvas, id));
            Add("AlbumCard" + AlbumDeck.All[id].Name, canvas =>
            {
                Album album = ShowAlbum(canvas, id);
                Tweens.After(0.5f, () => album.MaximizeCard(2));
            });
        }
        // Take uses the number behind random as a count, so the factions that come before it in
        // the enum each get one entry per unit type.
        foreach (Faction faction in Enum.GetValues<Faction>().Take(random))
            foreach (UnitType type in ShowroomUnitPresenter.Types) Add($"{type}{faction}", canvas => ShowFigure(canvas, faction, type));
        Add("OlderSetup", static canvas => HotseatPanel.Template.Make(PlatformCanvasScaler.FitToPhone(canvas)));
        Add("OlderCampaigns", static canvas => CampaignMissionSelection.Template.Make(PlatformCanvasScaler.FitToPhone(canvas)));
        Add("PrivacyPolicy", canvas => new Template<PrivacyPolicyMobile>(parent => PrivacyPolicyMobile.Make(parent, null)).Make(canvas));
    }

    static void ShowFigure(SceneObject canvas, Faction faction, UnitType type)
    {
        new Template<ShowroomPlatformPresenter>(ShowroomScene.AddStage).Make(PlatformCanvasScaler.FitToPhone(canvas));
        SceneObject sheet = canvas.GetInChildren<Page>()!.Sheet;
        // The paths are put together from the enum names, so the toggles in the sheet must bear
        // those names; a missing one throws.
        foreach (string control in (string[])[$"Factions/{faction}", $"Choice/{type}"]) sheet.Find(control)!.Get<Toggle>()!.IsOn = true;
    }

    static Album ShowAlbum(SceneObject canvas, int tab)
    {
        Album album = new Template<Album>(static parent => Album.Make(parent, static () => { })).Make(PlatformCanvasScaler.FitToPhone(canvas));
        album.Object.SetActive(true);
        // The toggle is picked by position, so the album's first toggles must run in the order of
        // AlbumDeck.All for the entry's name to fit its content.
        album.Object.GetAllInChildren<Toggle>()[tab].IsOn = true;
        return album;
    }

    static void ShowOptions(SceneObject canvas, string tab)
    {
        OptionsManager options = OptionsManager.Template.Make(PlatformCanvasScaler.FitToPhone(canvas));
        options.ShowOptionsPanel();
        SceneObject window = options.OptionsPanel.Find("Window")!;
        // The name is tried as a toggle among the tabs first, then as a button directly in the
        // window. If neither is found, nothing is switched.
        if (window.Find("Tabs/" + tab)?.Get<Toggle>() is { } chosen) chosen.IsOn = true;
        else window.Find(tab)?.Get<Button>()!.Press();
    }

    static Entry Seat(string name, int type, int faction, int mat) => new(name, type, true, faction, mat, Guid.Empty);

    static HotseatPanelController SetUp(SceneObject canvas, params ReadOnlySpan<Entry> seats)
    {
        PlatformCanvasScaler.FitToPhone(canvas);
        // The panel is made without any word of the seats, so they have to be saved before it is
        // created. Swapping the two steps would show it with whatever was stored earlier.
        HotseatPrefs.Save([.. seats], new(PromoCards: true, Balance: true, UnlimitedUndo: false), 0, 0);
        HotseatPanelController panel = HotseatPanelController.Template.Make(canvas);
        if (PlatformManager.IsMobile) panel.NextPanel();
        return panel;
    }
}
