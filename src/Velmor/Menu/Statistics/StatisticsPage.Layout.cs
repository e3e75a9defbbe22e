using GameTotals = Velmor.Multiplayer.Data.GameTotals;
using PlayerStats = Velmor.Multiplayer.Data.PlayerStats;

namespace Velmor.UI;

sealed partial class StatisticsPage
{
    const float Left = 254, Width = 698, NumbersHeight = 92, Gap = 4;

    public static StatisticsPage Make(SceneObject canvas, Action leave)
    {
        Page page = Skin.Page(canvas, "StatisticsPage", "MainMenu/Statistics");
        page.BackButton.Click.Bind(leave);
        page.CanBeLow = true;
        var statistics = page.Object.Add<StatisticsPage>();
        SceneObject sheet = page.Sheet;
        Skin.Picture(sheet, "Line", "Separator").At(8, 47, 944, 3).KeepAspect = false;
        SceneObject tabs = Skin.Row(sheet, "Tabs", 2).At(260, 22, 500, 26);
        var group = tabs.Add<ToggleGroup>();
        for (int i = 0; i < StatisticsTab.All.Length; i++)
        {
            int id = i;
            Toggle tab = Skin.Tab(tabs, StatisticsTab.All[i].Name, "Statistics/" + StatisticsTab.All[i].Name, group);
            tab.IsOn = i == 0;
            tab.Changed.Bind(on =>
            {
                if (on) statistics.ShowStatsWindow(id);
            });
        }
        statistics.AddFilter(sheet);
        statistics.numbers = Skin.Group(sheet, "Numbers").At(Left, 54, Width, NumbersHeight);
        SceneObject plate = Skin.DarkPlate(sheet, "Chart").Growing(Left, 152, Width, 380);
        statistics.heading = Skin.Title(plate, "Heading").At(18, 10, 330, 26);
        statistics.heading.Align = Alignment.MiddleLeft;
        statistics.players = Skin.Choice(plate, "Players", ["Statistics/AnyPlayers", .. Enumerable.Range(GameTotals.FewestPlayers, PlayerCounts).Select(static count => $"Statistics/Players{count}")]).At(350, 8, 334, 28);
        statistics.players.Changed.Bind(_ => statistics.UpdateView());
        statistics.chart = Skin.Group(plate, "Bars").Add<BarChart>();
        page.Object.SetActive(false);
        return statistics;
    }

    void AddFilter(SceneObject sheet)
    {
        SceneObject panel = Skin.Panel(sheet, "Filter").Growing(8, 54, 243, 481);
        Heading(panel, "PlayedAs", 10);
        for (int i = 0; i < PlayerStats.Kinds; i++)
        {
            SceneObject place = Skin.Group(panel, $"{(Faction)i}").At(14 + i % 4 * 54, 42 + i / 4 * 54, 46, 46);
            place.Add<Image>().Color = Color.Clear;
            logoToggles[i] = place.Add<Toggle>();
            Image logo = Skin.Picture(place, "Emblem");
            (logo.Sprite, logo.TakesPointerHits) = (HotseatPanelController.GetFactionSprite(i), false);
            logoToggles[i].IsOn = true;
            logoToggles[i].Changed.Bind(on => (logo.Look, logo.Color) = (on ? Look.Normal : Look.Sepia, on ? Color.White : new Color(0.6f, 0.6f, 0.6f)));
        }
        Heading(panel, "WithMat", 154);
        for (int i = 0; i < PlayerStats.Kinds; i++)
        {
            matToggles[i] = Skin.Toggle(panel, $"{(PlayerMatType)i}", $"PlayerMat/{(PlayerMatType)i}").At(16, 180 + i * 27, 200, 27);
            matToggles[i].IsOn = true;
        }
        foreach (Toggle toggle in (Toggle[])[.. logoToggles, .. matToggles]) toggle.Changed.Add(_ => OnFilterChanged());
    }

    static void Heading(SceneObject panel, string name, float y)
    {
        Label heading = Skin.Title(panel, name, "Statistics/" + name).At(16, y, 210, 24);
        (heading.Size, heading.Align, heading.Wrap, heading.AutoSize) = (16, Alignment.MiddleLeft, false, (10, 16));
    }

    void ShowNumbers((string Term, string Value)[] shown)
    {
        numbers.DestroyChildren();
        float pitch = (Width + Gap) / shown.Length;
        for (int i = 0; i < shown.Length; i++)
        {
            SceneObject tile = Skin.DarkPlate(numbers, shown[i].Term).At(i * pitch, 0, pitch - Gap, NumbersHeight);
            Label name = Skin.Text(tile, "Name", "Statistics/" + shown[i].Term, 13).At(16, 10, pitch - 28, 20);
            (name.Color, name.Wrap, name.AutoSize) = (Palette.Faded, false, (8, 13));
            Label value = Skin.Title(tile, "Value").At(16, 30, pitch - 28, 54);
            (value.Text, value.Size, value.Align, value.Color, value.Wrap, value.AutoSize) = (shown[i].Value, 44, Alignment.MiddleLeft, Palette.Light, false, (20, 44));
        }
    }
}
