/*
 * Draws a finished game as a row that unfolds to the scores of its players. Make creates the row
 * and gives it its game; Build draws the head, and Fill turns the arrow and shows or hides the
 * scores. Opening and closing both go through Open, which sets the flag and the height before it
 * refreshes the row. The list around it is laid out again by the caller, or through the changed
 * callback after a click. Emblem and Say also serve the lines of RecentGamePlayerEntry.
 */
using System.Globalization;

namespace Velmor.Multiplayer;

/// <summary>A finished game in the list of a player's results. It opens on everybody's score.</summary>
sealed class RecentGameEntry : ListedRow
{
    /// <summary>The row is drawn for this width, and is as much larger as its list is wider.</summary>
    const float Width = 436, Height = 52, HeadHeight = 22, LineHeight = 32;
    const int SecondsInMinute = 60, SecondsInHour = 3600;
    /// <summary>As pure as the other colours it could not be read on the dark row.</summary>
    static readonly Color blue = Color.Hex("#6688FF");
    static readonly Color placeNormalColor = Color.White, firstPlaceColor = blue, placeLeaver = Color.Red;
    static readonly Color playAndStayColor = Color.Green, playAndGoColor = Color.Yellow, normalModeColor = Color.White, rankedModeColor = blue;
    static readonly string[] signs = ["Popularity", "StarUnlocked", "FlagFront", "AnyResource", "Coin", "Building"];

    Data.GameHistoryEntry game = null!;
    Action changed = null!;
    LayoutElement size = null!;
    /// <summary>
    /// Null until the row is first opened; afterwards it is kept and merely shown or hidden.
    /// </summary>
    SceneObject? detailedInfo;
    SceneObject content = null!;
    Image? arrow;
    bool isOpen;

    public string GameId => game.GameId;

    /// <summary>
    /// A list 872 wide gives 872 / 436 = 2. The row needs its parent for this.
    /// </summary>
    float Scale => Object.Parent!.Rect.Width / Width;

    public static RecentGameEntry Make(SceneObject list, Data.GameHistoryEntry game, Action changed)
    {
        SceneObject row = Skin.Group(list, "Game" + game.GameId);
        row.Sized(-1, Height);
        var entry = row.Add<RecentGameEntry>();
        (entry.game, entry.changed, entry.size) = (game, changed, row.Get<LayoutElement>()!);
        // Reads game, size and the width of the parent, so it has to follow the assignments above.
        entry.FitHeight();
        return entry;
    }

    public void OnEndgameStatsButtonClicked()
    {
        LobbyClick.Play(SoundEnum.GuiChatButton);
        if (isOpen) HidePlayersList();
        else ShowPlayersList();
        // Called for clicks alone. ScrollToRecentGameEntry opens and closes many rows and lays the
        // list out once, after the last.
        changed();
    }

    public void ShowPlayersList() => Open(true);
    public void HidePlayersList() => Open(false);

    void Open(bool open)
    {
        isOpen = open;
        FitHeight();
        Refresh();
    }

    /// <summary>
    /// Closed it is 52 high. Open with three players it is 52 + 22 + 3 * 32 + 6 = 176. Both are
    /// multiplied by Scale, as the content is.
    /// </summary>
    void FitHeight() => size.PreferredHeight = size.MinHeight = (isOpen ? Height + HeadHeight + game.PlayersStats.Count * LineHeight + 6 : Height) * Scale;

    protected override SceneObject Build(SceneObject row)
    {
        SceneObject plate = Skin.DarkPlate(row, "Plate");
        content = Skin.Group(plate, "Content").At(0, 0, Width, Height);
        // With the pivot at the upper left, the scaled content grows to the right and downwards
        // from the corner of the plate. Positions inside it can therefore stay in the units of
        // Width and Height.
        content.Rect.Pivot = new(0, 1);
        content.Rect.AnchoredPosition = default;
        content.Transform.LocalScale = new(Scale, Scale, 1);
        Emblem(content, game.Faction, 10, 9, 34);
        AddResult();
        AddKind();
        arrow = Skin.Picture(content, "Arrow", "ArrowDown").At(410, 19, 14, 14);
        SceneObject press = Skin.Group(content, "Open");
        // The button gets a surface that can be hit but is not seen.
        press.Add<Image>().Color = Color.Clear;
        press.Add<Button>().Click.Bind(OnEndgameStatsButtonClicked);
        return plate;
    }

    protected override void Fill()
    {
        arrow!.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, isOpen ? MathF.PI : 0);
        // The scores are built at the first opening, so rows that stay closed cost no lines.
        if (isOpen && detailedInfo == null) AddScores();
        detailedInfo?.SetActive(isOpen);
    }

    void AddResult()
    {
        string place = Colored($"{game.Place}/{game.PlayersStats.Count}", game.Place == 1 ? firstPlaceColor : placeNormalColor);
        // Matters only for a game that was left. A clock of 1800 with 1800 used is out of time; a
        // clock of 0 never is, and counts as abandoned.
        string reason = game.PlayerClock > 0 && game.UsedTime >= game.PlayerClock ? "OutOfTime" : "Abandoned";
        string outcome = game.Leaver ? Texts.Get("Statistics/" + reason) : Sentence("PlaceAndPoints", place, $"{game.Points}");
        Label result = Say(content, "Result", outcome, 14).At(54, 6, 188, 22);
        (result.Font, result.Color) = ("BodyBold", game.Leaver ? placeLeaver : placeNormalColor);
        string faction = Texts.Get($"FactionMat/{(Faction)game.Faction}"), mat = Texts.Get($"PlayerMat/{(PlayerMatType)game.PlayerMat}");
        // The narrower text ends at 54 + 152 = 206, before the pill that begins at 210.
        Say(content, "Mats", Sentence("FactionAndMat", faction, mat), 12).At(54, 27, game.DVF ? 152 : 188, 18).Color = Palette.Faded;
        if (!game.DVF) return;
        Label mark = Say(Skin.Pill(content, "Expansion").At(210, 27, 30, 17), "Text", Texts.Get("Lobby/DrovenfallAbbreviation"), 10.5f);
        (mark.Align, mark.Color, mark.Font) = (Alignment.MiddleCenter, Palette.Brass, "BodyBold");
    }

    void AddKind()
    {
        Color color = game.Asynchronous ? playAndGoColor : playAndStayColor;
        Skin.Picture(content, "Kind", game.Asynchronous ? "Mail" : "Clock").At(246, 8, 17, 17).Color = color;
        string kind = Colored(Texts.Get(game.Asynchronous ? "Lobby/AsynchronousGames" : "Lobby/SynchronousGames"), color);
        string counts = Texts.Get(game.Ranked ? "Lobby/Ranked" : "Lobby/ForFun");
        Say(content, "Mode", Sentence("KindOfGame", kind, counts), 12.5f).At(268, 7, 138, 19).Color = game.Ranked ? rankedModeColor : normalModeColor;
        (int seconds, string term) = game.Asynchronous ? (SecondsInHour, "UsedHours") : (SecondsInMinute, "UsedMinutes");
        // Both times are in seconds and share one unit: 7200 becomes 2 hours in an asynchronous
        // game and 120 minutes in another.
        string time = Sentence(term, $"{game.UsedTime / seconds}", $"{game.PlayerClock / seconds}");
        if (!game.Leaver) Say(content, "Time", time, 12).At(268, 27, 58, 18).Color = Palette.Faded;
        if (game.Ranked) AddRatingChange();
    }

    /// <summary>Whoever has left may still have gained, when the others left before him.</summary>
    void AddRatingChange()
    {
        // Without a score for the player's own faction there is nothing to compare, and the row
        // tells no change.
        if (game.GetEndGameStats().Find(score => score.faction == game.Faction) is not { } own) return;
        int change = own.rating - own.oldRating;
        // The format has one part each for gain, loss and no change: 12 gives +12, -7 gives –7 and
        // 0 gives ±0. The second part has to bring its own sign, because a separate part for
        // negative numbers gets none by itself.
        string told = string.Format(Texts.Get("Statistics/RatingChange"), change.ToString("+0;–0;±0", CultureInfo.InvariantCulture));
        // Beside the time, which is not told of games that were left.
        (float x, float width) = game.Leaver ? (268, 138) : (328, 78);
        Label label = Say(content, "Rating", told, 12).At(x, 27, width, 18);
        (label.Font, label.Color) = ("BodyBold", change > 0 ? Palette.Green : change < 0 ? Palette.Warning : Palette.Faded);
    }

    void AddScores()
    {
        detailedInfo = Skin.Group(content, "Scores").At(0, Height, Width, HeadHeight);
        // The signs stand above the columns of RecentGamePlayerEntry, whose lines begin 8 further
        // right. The first has its middle at 166 + 8.5 = 174.5, the tier below it at 8 + 146 + 21
        // = 175. Both use steps of 37, so a change here has to be made there too.
        for (int i = 0; i < signs.Length; i++) Skin.Picture(detailedInfo, signs[i], signs[i]).At(166 + i * 37, 2, 17, 17);
        Label total = Say(detailedInfo, "Total", Texts.Get("Statistics/Total"), 11.5f).At(372, 1, 52, 18);
        (total.Align, total.Color) = (Alignment.MiddleRight, Palette.Faded);
        // The order is taken as it comes, nothing is sorted here; the first score gets the
        // emphasis.
        foreach ((int i, PlayerEndGameStats score) in game.GetEndGameStats().Index())
            RecentGamePlayerEntry.Add(Skin.Group(detailedInfo, $"Line{i}").At(8, HeadHeight + i * LineHeight, 420, LineHeight - 2), score, isFirst: i == 0);
    }

    static string Colored(string text, Color color) => $"<color={color.ToHex()}>{text}</color>";

    /// <summary>
    /// The translated sentence has the places {0} and {1}, so each language can order the two parts
    /// itself.
    /// </summary>
    static string Sentence(string term, string first, string second) => string.Format(Texts.Get("Statistics/" + term), first, second);

    internal static void Emblem(SceneObject parent, int faction, float x, float y, float size) =>
        Skin.Picture(parent, "Emblem").At(x, y, size, size).Sprite = HotseatPanelController.GetFactionSprite(faction);

    internal static Label Say(SceneObject parent, string name, string text, float size)
    {
        Label label = Skin.Text(parent, name, size: size);
        label.Text = text;
        label.Align = Alignment.MiddleLeft;
        label.Wrap = false;
        // A text too long for its box shrinks to 60 percent at the least, from 12 down to 7.2,
        // since it may not wrap.
        label.AutoSize = (size * 0.6f, size);
        return label;
    }
}
