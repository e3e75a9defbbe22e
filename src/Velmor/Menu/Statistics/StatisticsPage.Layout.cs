/*
 * Lays out the statistics page and wires its controls. Make builds tabs, name, filter and room and
 * returns the page inactive; the tabs report to OnTabClicked, the choices of kind, faction and mat
 * to OnFilterChanged. Toggles get their starting state before these handlers, so building the page
 * calls neither through them. Arrange fits tabs, name and filter to the current Record and to
 * IsOfDevice, so both must be up to date when it runs.
 */
using PlayerStats = Velmor.Multiplayer.Data.PlayerStats;

namespace Velmor.UI;

sealed partial class StatisticsPage
{
    /// <summary>The height of the choice that only online records have.</summary>
    const float FilterHeight = 38;

    /// <param name="leave">what the way back does; by default the page closes by itself</param>
    public static StatisticsPage Make(SceneObject canvas, Action? leave = null)
    {
        Page page = Skin.Page(canvas, "StatisticsPage", "MainMenu/Statistics");
        page.CanBeLow = true;
        var statistics = page.Object.Add<StatisticsPage>();
        page.BackButton.Click.Bind(leave ?? statistics.XButtonClicked);
        SceneObject sheet = page.Sheet;
        page.Title.At(52, 8, 200, 34);
        Skin.Picture(sheet, "Line", "Separator").At(8, 47, 944, 3).KeepAspect = false;
        statistics.AddTabs(Skin.Row(sheet, "Tabs", 2).At(260, 22, 440, 26));
        statistics.playerName = Skin.Text(sheet, "Player", size: 15).At(705, 8, 245, 34);
        (statistics.playerName.Font, statistics.playerName.Rich) = ("BodyBold", false);
        (statistics.playerName.Wrap, statistics.playerName.AutoSize) = (false, (8, 15));
        (statistics.playerName.Align, statistics.playerName.Color) = (Alignment.MiddleRight, Color.Hex("#D5B143"));
        statistics.AddFilter(Skin.Panel(sheet, "Filter").Growing(8, 54, 243, 481));
        statistics.room = Skin.Group(sheet, "Room").Growing(254, 54, 698, 478);
        page.Object.SetActive(false);
        return statistics;
    }

    void AddTabs(SceneObject row)
    {
        var group = row.Add<ToggleGroup>();
        foreach ((int id, StatsWindow window) in statsTabWindows.Index())
        {
            Toggle tab = Skin.Tab(row, window.Name, "Statistics/" + window.Name, group);
            // Set before Changed is bound, so the first tab is lit without a call of OnTabClicked,
            // and no window is opened here.
            tab.IsOn = id == 0;
            tab.Changed.Bind(on =>
            {
                if (on) OnTabClicked(id);
            });
            // Added in the order of statsTabWindows; Arrange relies on it when it hides the first
            // tab by its index.
            screenListToggles.Add(tab);
        }
    }

    void AddFilter(SceneObject panel)
    {
        filter = Skin.Choice(panel, "Kind", "Statistics/All", "Statistics/Ranked", "Statistics/Normal").At(13, 12, 217, 30);
        filter.Changed.Bind(_ => OnFilterChanged());
        choices = Skin.Group(panel, "Choices");
        Heading(choices, "PlayedAs", 12);
        for (int i = 0; i < PlayerStats.Kinds; i++)
        {
            // Four to a row: i = 5 gives column 1 and row 1, so x = 14 + 54 = 68 and y = 37 + 49 =
            // 86. The index is also the number of the Faction.
            SceneObject place = Skin.Group(choices, $"{(Faction)i}").At(14 + i % 4 * 54, 37 + i / 4 * 49, 44, 44);
            // The emblem lets the pointer through, so this clear image gives the toggle an area of
            // 44 by 44 to be hit.
            place.Add<Image>().Color = Color.Clear;
            logoToggles[i] = place.Add<Toggle>();
            Image logo = Skin.Picture(place, "Emblem");
            (logo.Sprite, logo.TakesPointerHits) = (HotseatPanelController.GetFactionSprite(i), false);
            logoToggles[i].IsOn = true;
            logoToggles[i].Changed.Bind(on => (logo.Look, logo.Color) = (on ? Look.Normal : Look.Sepia, on ? Color.White : new Color(0.6f, 0.6f, 0.6f)));
        }
        Heading(choices, "WithMat", 136);
        SceneObject mats = Skin.Group(choices, "Mats").Fill(16, 6, 16, 158);
        // Shares the height out evenly with the first mat at the top, since anchors count from
        // below; i is also the number of the PlayerMatType.
        for (int i = 0; i < PlayerStats.Kinds; i++)
        {
            // Fingers need all the room that there is.
            SceneObject place = Skin.Group(mats, $"Place{i}");
            (place.Rect.AnchorMin, place.Rect.AnchorMax) = (new(0, 1 - (i + 1f) / PlayerStats.Kinds), new(1, 1 - (float)i / PlayerStats.Kinds));
            matToggles[i] = Skin.Toggle(place, $"{(PlayerMatType)i}", $"PlayerMat/{(PlayerMatType)i}").Fill();
            matToggles[i].IsOn = true;
            if (PlatformManager.IsMobile) matToggles[i].Object.GetInChildren<Label>()!.Size = 16;
        }
        // Comes last, when both arrays are full and all toggles are on. For the emblems it joins
        // the handler that changes their look.
        foreach (Toggle toggle in (Toggle[])[.. logoToggles, .. matToggles]) toggle.Changed.Add(_ => OnFilterChanged());
    }

    static void Heading(SceneObject panel, string name, float y)
    {
        Label heading = Skin.Title(panel, name, "Statistics/" + name).At(16, y, 210, 22);
        heading.Size = 16;
        heading.Align = Alignment.MiddleLeft;
        heading.Wrap = false;
        heading.AutoSize = (10, 16);
    }

    /// <summary>The games of this device have neither ratings nor kinds.</summary>
    void Arrange()
    {
        screenListToggles[0].Object.SetActive(!IsOfDevice);
        filter.Object.SetActive(!IsOfDevice);
        playerName.Text = Record.Name ?? "";
        // Without the filter above them, the choices move up by its 38 units.
        choices.Fill(top: IsOfDevice ? 0 : FilterHeight);
    }
}
