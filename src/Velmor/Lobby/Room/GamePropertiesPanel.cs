/*
 * Lists the settings of a room as entries in two columns, with a line about the expansion below
 * them. Make builds the frame, Name optionally connects a title and a lock that stand elsewhere,
 * and Init fills everything for a room. Init may be called again for another room: entries are
 * reused, and those left over are hidden.
 */
using LobbyGame = Velmor.Multiplayer.Data.LobbyGame;
using LobbyRoom = Velmor.Multiplayer.Data.LobbyRoom;

namespace Velmor.Multiplayer;

/// <summary>What holds for the game of a room.</summary>
public sealed class GamePropertiesPanel : Component
{
    const int Columns = 2;
    const float LockSize = 18;

    /// <summary>
    /// Grows when a room needs more entries than any before it, and does not shrink.
    /// </summary>
    readonly List<SettingEntry> entries = [];
    SceneObject settings = null!, dvfMark = null!;
    /// <summary>
    /// Stays null if Name was not called; Init then leaves out title and lock.
    /// </summary>
    Label? gameName;
    SceneObject? privateMark;
    float columnWidth, lineHeight, size;
    /// <summary>
    /// How many entries the current Init has filled, and so also the index of the next one.
    /// </summary>
    int shown;

    /// <param name="columnWidth">of the two columns</param>
    /// <param name="lineHeight">from one line of entries to the next</param>
    public static GamePropertiesPanel Make(SceneObject parent, float columnWidth = 124, float lineHeight = 38, float size = 12)
    {
        SceneObject area = Skin.Group(parent, "Settings");
        var panel = area.Add<GamePropertiesPanel>();
        panel.settings = area;
        panel.columnWidth = columnWidth;
        panel.lineHeight = lineHeight;
        panel.size = size;
        panel.dvfMark = Skin.Group(area, "ExpansionMark");
        foreach ((Faction faction, float x) in (ReadOnlySpan<(Faction, float)>)[(Faction.Raruda, 0), (Faction.Dovida, size * 1.6f)])
            Skin.Picture(panel.dvfMark, $"{faction}", $"{faction}Logo").At(x, 0, size * 1.4f, size * 1.4f).TakesPointerHits = false;
        // At size 12 the second emblem ends at 19.2 + 16.8 = 36 and the text begins at 43.2.
        float besideEmblems = size * 3.6f;
        Label text = Skin.Text(panel.dvfMark, "Text", "OpenGame/ExpansionTakesPart", size * 0.95f);
        text.At(besideEmblems, -1, columnWidth * 2 - besideEmblems, size * 1.4f + 2);
        (text.Color, text.Wrap, text.AutoSize) = (Palette.Faded, false, (8, size * 0.95f));
        return panel;
    }

    /// <summary>The name of the game may stand elsewhere, with a lock behind it if nobody finds the game in the lists.</summary>
    public void Name(Label gameName, SceneObject privateMark) => (this.gameName, this.privateMark) = (gameName, privateMark);

    public void Init(LobbyGame room)
    {
        if (gameName != null) gameName.Text = room.Name;
        if (privateMark != null && gameName != null)
        {
            privateMark.SetActive(room.IsPrivate);
            // The lock follows the visible end of the name. In a label 200 wide, a name of 90 puts
            // it at 108, and one of 260 at 218, since what exceeds the label does not count.
            privateMark.Place(new Vector2(0, 0.5f), new(LockSize), new(Math.Min(gameName.PreferredWidth, gameName.Rect.Width) + LockSize, 0));
        }
        shown = 0;
        string kind = Texts.Get(room.IsAsynchronous ? "Lobby/AsynchronousGames" : "Lobby/SynchronousGames");
        Add(room.IsAsynchronous ? "Mail" : "Clock", "GameKind", kind, GameListEntry.KindColor(room.IsAsynchronous));
        if (room.IsRanked) Add("Award", "ELOColon", $"{room.MinELO}-{room.MaxELO}");
        Add("People", "PlayersColon", $"{room.Players}/{room.MaxPlayers}");
        // Asynchronous games show whole hours below a day and whole days from there on; the
        // division drops the rest.
        Add("Clock", "PlayerTimeColon", TimeOf(room));
        Add("Cards", "PromoCardsColon", Texts.Get(room.PromoCardsEnabled ? "Common/Yes" : "Common/No"));
        if (!room.AllRandom) Add("Figure", "MatsChoicesColon", Texts.Get("Common/Yes"));
        if (room.IsRanked)
        {
            EloCalculator.PossibleEloChange change = EloCalculator.CalculatePossibleEloChange(room.PlayersList);
            Add("Chart", "EloChange", $"{change.min}:{change.max}");
        }
        // A ranked room fills up to seven entries, another as few as four; without this the old
        // ones would stay visible.
        for (int i = shown; i < entries.Count; i++) entries[i].Object.SetActive(false);
        dvfMark.SetActive(room.Drovenfall);
        // Adding 1 before the whole-number division rounds up to full lines: seven entries take
        // four, so with a line height of 38 the mark stands at 158.
        dvfMark.At(0, (shown + 1) / Columns * lineHeight + 6, columnWidth * Columns, size * 1.4f);
    }

    /// <summary>With its unit.</summary>
    public static string TimeOf(LobbyRoom room) => room switch
    {
        { IsAsynchronous: false } => $"{room.PlayerClockTime} {Texts.Get("Lobby/MinutesAbbreviation")}",
        { PlayerClockTime: < PlayerTime.MinutesPerDay } => $"{room.PlayerClockTime / PlayerTime.MinutesPerHour} {Texts.Get("Lobby/Hours")}",
        _ => $"{room.PlayerClockTime / PlayerTime.MinutesPerDay} {Texts.Get("Lobby/Days")}",
    };

    /// <summary>
    /// Entries take their places in the order of the calls, so a setting that is left out moves the
    /// later ones up.
    /// </summary>
    void Add(string sign, string title, string value, Color? color = null)
    {
        if (shown == entries.Count) entries.Add(SettingEntry.Make(settings, $"Setting{shown + 1}", size));
        SettingEntry entry = entries[shown];
        entry.At(shown % Columns * columnWidth, shown / Columns * lineHeight, columnWidth - 2, lineHeight - 2);
        entry.Init(SkinPictures.Get(sign), Texts.Get("Lobby/" + title), value, color);
        shown++;
    }
}
