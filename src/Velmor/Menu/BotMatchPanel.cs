/*
 * Lets the player choose seats, level and expansion for a match of bots and hands the choice to
 * BotMatch. The template builds the controls and sets the first values; enabling fills the list of
 * levels and the shown number. StartMatch sets the match up and raises Started, Hide closes the
 * window and raises Closed, and whoever listens to these decides what follows.
 */
namespace Velmor.UI;

/// <summary>Sets up a match that bots play among themselves.</summary>
public sealed class BotMatchPanel : Component
{
    Slider seats = null!;
    Label seatsShown = null!;
    Dropdown level = null!;
    Toggle expansion = null!;

    public UiEvent Started { get; } = new();
    public UiEvent Closed { get; } = new();

    public static readonly Template<BotMatchPanel> Template = new(parent =>
    {
        SceneObject window = Skin.Window(parent, "BotMatch", 360, 260);
        var panel = window.Add<BotMatchPanel>();
        Skin.Title(window, "Title", "MainMenu/WatchBots").Place(new(0.5f, 1), new(300, 30), new(0, -32));
        Label info = Skin.Text(window, "Info", "MainMenu/WatchBotsInfo").Place(new(0.5f, 1), new(300, 20), new(0, -58));
        (info.Align, info.Color) = (Alignment.MiddleCenter, Palette.Faded);

        SceneObject rows = Skin.Column(window, "Rows", 6).Fill(32, 70, 32, 82);
        panel.seats = OptionRows.Labelled(rows, "MainMenu/Bots", row =>
        {
            // The upper limit is the one with the expansion, in line with the toggle that is
            // switched on below.
            Slider slider = Skin.Slider(row, "Seats", BotMatch.FewestSeats, BotMatch.MostSeats(expansion: true), wholeNumbers: true);
            panel.seatsShown = Skin.Text(row, "Shown", size: 14);
            panel.seatsShown.Object.Add<LayoutElement>().PreferredWidth = 12;
            return slider;
        });
        panel.level = OptionRows.Labelled(rows, "MainMenu/Level", row => Skin.Dropdown(row, "Level"));
        panel.expansion = OptionRows.Toggle(rows, "Expansion", "MainMenu/Expansion");

        Button back = Skin.Button(window, "Back", "Common/Back").Place(new(0.5f, 0), new(110, 30), new(-76, 40));
        Button start = Skin.Button(window, "Start", "MainMenu/Start", ButtonKind.Main).Place(new(0.5f, 0), new(140, 38), new(62, 40));

        panel.seats.Changed.Bind(_ => panel.ShowSeats());
        panel.expansion.Changed.Bind(panel.OnExpansionChanged);
        back.Click.Bind(panel.Hide);
        start.Click.Bind(panel.StartMatch);
        // Set without notice, so no handler runs during building; OnEnabled writes the number of
        // seats later.
        panel.expansion.SetWithoutNotify(true);
        panel.seats.SetWithoutNotify(5);
        return panel;
    });

    protected override void OnEnabled()
    {
        // Kept before the options are replaced, so the choice outlasts closing and opening. The
        // texts are fetched anew each time and so follow the current language.
        int chosen = level.Value;
        level.SetOptions([Texts.Get("MainMenu/Mixed"), .. Enum.GetNames<AIDifficulty>().Select(name => Texts.Get("Common/" + name))]);
        // A value below 0 falls back to the first entry, the mixed level.
        level.SetWithoutNotify(Math.Max(chosen, 0));
        level.Refresh();
        ShowSeats();
    }

    protected override void OnFrame()
    {
        // With the list open, Enter belongs to the choice in it and must not start the match.
        if (!level.IsOpen && (Input.KeyDown(Key.Return) || Input.KeyDown(Key.KeypadEnter))) StartMatch();
    }

    void ShowSeats() => seatsShown.Text = ((int)seats.Value).ToString();

    /// <summary>Without the expansion there are two factions less.</summary>
    void OnExpansionChanged(bool on)
    {
        seats.Max = BotMatch.MostSeats(on);
        // The new limit may have moved the slider, so the number is written again.
        ShowSeats();
    }

    void StartMatch()
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonBgGreenButton);
        // Entry 0 means mixed and is passed as null. The others are shifted by one, so entry 2
        // becomes (AIDifficulty)1; this needs enum values that run from 0 without gaps.
        BotMatch.SetUp((int)seats.Value, level.Value > 0 ? (AIDifficulty)(level.Value - 1) : null, expansion.IsOn);
        // Raised after SetUp, so listeners find the match prepared.
        Started.Raise();
    }

    public void Hide()
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.GuiChatButton);
        // Hidden before Closed is raised, so a listener already finds the window gone.
        Object.SetActive(false);
        Closed.Raise();
    }
}
