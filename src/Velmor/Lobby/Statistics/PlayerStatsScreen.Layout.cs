/*
 * Builds the screen with one player's statistics and writes the figures into it. Make chooses
 * between two layouts, Build for the large sheet and BuildForPhone for a small screen, and both
 * fill the same fields through shared helpers. The phone layout leaves gamesPlayed, kindsPlayed,
 * lastFaction, lastEmblem and the two shares null, so whoever uses these must check them first.
 * After Make, ShowPlayer sets the name, rating, karma and last faction, and ShowNumbers the games
 * won and played.
 */
using System.Globalization;
using Velmor.UI;

namespace Velmor.Multiplayer;

public sealed partial class PlayerStatsScreen
{
    const int Signs = 5;

    StatisticsPage playerStatsPresenter = null!;
    Label playerName = null!, eloPoints = null!, rankingPosition = null!, noRecentGamesText = null!, wonNormalGames = null!, wonRankedGames = null!;
    Label? gamesPlayed, kindsPlayed, lastFaction;
    Image? lastEmblem;
    Image leader = null!;
    readonly Image[] karmaSigns = new Image[Signs];
    Progress? normalShare, rankedShare;
    ScrollView recentGamesList = null!;
    Painting recentlyPlayedFaction = null!;

    public static PlayerStatsScreen Make(SceneObject canvas)
    {
        Page page = Skin.Page(canvas, "PlayerStats", "Statistics/Player");
        page.CanBeLow = true;
        var screen = page.Object.Add<PlayerStatsScreen>();
        page.BackButton.Click.Bind(screen.OnBackToLobbyClicked);
        if (PlatformManager.IsMobile) screen.BuildForPhone(page);
        else screen.Build(page);
        screen.playerStatsPresenter = StatisticsPage.Make(canvas);
        page.Object.SetActive(false);
        return screen;
    }

    void Build(Page page)
    {
        SceneObject sheet = page.Sheet;
        Skin.Picture(sheet, "Line", "Separator").At(8, 47, 944, 3).KeepAspect = false;
        SceneObject picture = AddPainting(Skin.Painting(sheet, "PlayedLast", shade: PaintingShade.Foot).Growing(8, 54, 214, 478), new(168, 210), new(0, 320));
        SceneObject head = Skin.DarkPlate(picture, "Name").Place(new(0.5f, 1), new(198, 34), new(0, -25));
        playerName = NameLabel(head, 16.5f).Fill(8, 1, 8, 1);
        playerName.Align = Alignment.MiddleCenter;
        SceneObject plate = Skin.DarkPlate(picture, "Numbers").Place(new(0.5f, 0), new(198, 212), new(0, 114));
        eloPoints = Number(plate, "Rating", 10, 38);
        rankingPosition = Number(plate, "RankingPlace", 76, 24);
        Small(plate, "Conduct").At(16, 128, 160, 18);
        AddKarma(plate, 15, 148, 25);
        lastEmblem = Skin.Picture(plate, "LastEmblem").At(15, 181, 22, 22);
        // Has no text key, as ShowPlayer composes the text from the faction.
        lastFaction = Small(plate, "").At(44, 182, 146, 20);

        Label heading = Skin.Title(sheet, "LastGames", "Statistics/RecentGames").At(232, 58, 440, 24);
        (heading.Size, heading.Align) = (17, Alignment.MiddleLeft);
        AddList(sheet).Growing(230, 86, 448, 446);

        SceneObject column = Skin.Group(sheet, "Games").Growing(684, 54, 268, 415);
        (gamesPlayed, SceneObject played) = Tile(column, "GamesPlayed", 0);
        kindsPlayed = Small(played, "").Place(default, new(232, 20), new(134, 17));
        (wonNormalGames, SceneObject normal) = Tile(column, "NormalWon", 1);
        (wonRankedGames, SceneObject ranked) = Tile(column, "RankedWon", 2);
        (normalShare, rankedShare) = (Share(normal), Share(ranked));
        page.Offer("Statistics/AllStatistics", OnShowMoreStatsClicked);
    }

    /// <summary>The same on a small screen: fewer things, larger texts.</summary>
    void BuildForPhone(Page page)
    {
        // The sheet of the page gives way to a group of its own, so this layout also makes its own
        // back button and binds the handler that Make gave to the page's.
        page.Sheet.SetActive(false);
        // The height of 0 is an addition to the anchors: once the next line stretches these from 0
        // to 1, the group is as high as its parent and 711 wide.
        SceneObject sheet = Skin.Group(page.Object, "Phone").Place(new(0.5f), new(711, 0));
        (sheet.Rect.AnchorMin, sheet.Rect.AnchorMax) = (new(0.5f, 0), new(0.5f, 1));
        Button back = Skin.IconButton(sheet, "Back", "Back").At(8, 7, 38, 38);
        back.Object.Add<InvokeButtonOnAndroidBack>();
        back.Click.Bind(OnBackToLobbyClicked);
        playerName = NameLabel(sheet, 20).At(56, 7, 290, 38);
        AddKarma(sheet, 356, 13, 25);
        Button more = Skin.Button(sheet, "More", "Statistics/AllStatistics", ButtonKind.Main).At(528, 6, 175, 40);
        more.Label.AutoSize = (10, 17);
        more.Click.Bind(OnShowMoreStatsClicked);

        SceneObject picture = AddPainting(Skin.Painting(sheet, "PlayedLast", shade: PaintingShade.Foot).Fill(8, 8, 507, 52), new(120, 150), new(-2, 263));
        SceneObject plate = Skin.DarkPlate(picture, "Numbers").Place(new(0.5f, 0), new(184, 186), new(0, 99));
        // Four rows 45 apart, at 4, 49, 94 and 139; the last ends at 183 in a plate 186 high. The
        // order of the names decides which field gets which label below, so change both together.
        Label[] numbers = [.. ((string[])["Rating", "RankingShort", "NormalShort", "RankedShort"]).Select((name, i) =>
        {
            Label text = Small(plate, name).At(12, 4 + i * 45, 84, 44);
            (text.Size, text.AutoSize, text.Wrap) = (14, (9, 14), true);
            Label value = Headline(plate, name + "Value", 27).At(84, 4 + i * 45, 90, 44);
            value.Align = Alignment.MiddleRight;
            return value;
        })];
        eloPoints = numbers[0];
        rankingPosition = numbers[1];
        wonNormalGames = numbers[2];
        wonRankedGames = numbers[3];
        // Starts at 210, a little to the right of the painting, which ends at 711 - 507 = 204. The
        // 52 leaves room for the name, the karma and the buttons.
        AddList(sheet).Fill(210, 8, 8, 52);
    }

    SceneObject AddPainting(Painting painting, Vector2 size, Vector2 place)
    {
        recentlyPlayedFaction = painting;
        // The faction given here only fills the place: ShowPlayer puts in the leader of the
        // faction last played, or hides the picture.
        leader = Portraits.Add(painting.Object, "Leader", Faction.Varuza, UnitType.Character).Place(new(0.5f, 0), size, place);
        return painting.Object;
    }

    ScrollView AddList(SceneObject sheet)
    {
        recentGamesList = Skin.List(sheet, "RecentGames");
        LongList.On(recentGamesList);
        noRecentGamesText = Skin.Text(recentGamesList.Object, "Nothing", "Statistics/NoRecentGames", 14).Fill(20, 0, 30, 0);
        (noRecentGamesText.Align, noRecentGamesText.Color) = (Alignment.MiddleCenter, Palette.Faded);
        return recentGamesList;
    }

    /// <summary>
    /// Each sign is two pictures: a fixed "Karma0" and on it one without a sprite, which ShowPlayer
    /// fills or hides. At size 25 they stand 26.5 apart, so the five take up 131 in width.
    /// </summary>
    void AddKarma(SceneObject parent, float x, float y, float size)
    {
        for (int i = 0; i < Signs; i++)
        {
            Image place = Skin.Picture(parent, $"Karma{i}", "Karma0").At(x + i * size * 1.06f, y, size, size);
            karmaSigns[i] = Skin.Picture(place.Object, "Sign");
        }
    }

    static Label NameLabel(SceneObject parent, float size)
    {
        Label name = Skin.Text(parent, "Name", size: size);
        name.Font = "BodyBold";
        // Names are shown as written; tags in them do not change the look.
        name.Rich = false;
        name.Wrap = false;
        name.AutoSize = (9, size);
        name.Color = TopBar.OwnName;
        name.Align = Alignment.MiddleLeft;
        return name;
    }

    /// <summary>
    /// The name serves both as the object's name and, after "Statistics/", as the text key. An
    /// empty name gives a label without text, to be filled later.
    /// </summary>
    static Label Small(SceneObject parent, string name)
    {
        Label label = Skin.Text(parent, name == "" ? "Text" : name, name == "" ? "" : "Statistics/" + name, 12.5f);
        (label.Color, label.Wrap, label.AutoSize) = (Palette.Faded, false, (8, 12.5f));
        return label;
    }

    static Label Headline(SceneObject parent, string name, float size)
    {
        Label label = Skin.Title(parent, name);
        label.Size = size;
        label.Align = Alignment.MiddleLeft;
        label.Color = Palette.Light;
        label.Wrap = false;
        label.AutoSize = (size * 0.5f, size);
        return label;
    }

    /// <summary>
    /// A caption with its value below. For the rating, y = 10 and size 38 put the value at 27 with
    /// a height of 45.6; it ends at 72.6, just above the next caption at 76.
    /// </summary>
    static Label Number(SceneObject plate, string name, float y, float size)
    {
        Small(plate, name).At(16, y, 170, 18);
        return Headline(plate, name + "Value", size).At(16, y + 17, 170, size * 1.2f);
    }

    /// <summary>
    /// One third of the column, counted from the top: place 0 has anchors from 2/3 to 1, place 2
    /// from 0 to 1/3. The lower offset of 4 makes the gap between tiles. The tile is returned too,
    /// so that the caller can add more to it.
    /// </summary>
    static (Label Number, SceneObject Tile) Tile(SceneObject column, string name, int place)
    {
        const float third = 1 / 3f;
        SceneObject tile = Skin.DarkPlate(column, name);
        (tile.Rect.AnchorMin, tile.Rect.AnchorMax) = (new(0, 1 - (place + 1) * third), new(1, 1 - place * third));
        (tile.Rect.OffsetMin, tile.Rect.OffsetMax) = (new(0, 4), default);
        Small(tile, name).At(18, 10, 236, 20);
        return (Headline(tile, "Value", 46).At(18, 29, 236, 54), tile);
    }

    static Progress Share(SceneObject tile) => Skin.Progress(tile, "Share").Place(default, new(232, 8), new(134, 16));

    /// <summary>
    /// Without a last faction the leader and the emblem are hidden and the painting shows the
    /// page's soft picture.
    /// </summary>
    void ShowPlayer(Data.PlayerStats stats, Faction? last)
    {
        playerName.Text = stats.Name ?? "";
        eloPoints.Text = stats.ELO.ToString(CultureInfo.InvariantCulture);
        rankingPosition.Text = OverviewStatsPresenter.PlaceOf(stats);
        int level = TopBar.LevelOf(stats.Karma);
        for (int i = 0; i < Signs; i++)
        {
            // All signs get the picture of the level reached, and the level also says how many are
            // seen: at level 3 the first three show "Karma3", the other two only the "Karma0"
            // beneath.
            karmaSigns[i].Sprite = SkinPictures.Get($"Karma{level}");
            karmaSigns[i].Object.SetActive(i < level);
        }
        leader.Object.SetActive(last != null);
        lastEmblem?.Object.SetActive(last != null);
        // Emptied before the early return, so the faction of a player shown earlier does not
        // remain.
        if (lastFaction != null) lastFaction.Text = "";
        if (last is not { } faction)
        {
            recentlyPlayedFaction.Sprite = Page.SoftPicture;
            return;
        }
        // If the bundle cannot be loaded, the sprite becomes null and no exception follows from
        // it.
        recentlyPlayedFaction.Sprite = Bundle.Load(AssetBundleManager.BUNDLE_GRAPHIC_BACKGROUNDS)?.Sprite($"Background_Mat_Faction_{faction}");
        recentlyPlayedFaction.Show(new(0.42f, 0.3f));
        leader.Sprite = Portraits.Of(faction, UnitType.Character);
        if (lastEmblem != null) lastEmblem.Sprite = HotseatPanelController.GetFactionSprite((int)faction);
        if (lastFaction != null) lastFaction.Text = string.Format(Texts.Get("Statistics/PlayedLastAs"), Texts.Get($"FactionMat/{faction}"));
    }

    void ShowNumbers(int wonNormal, int normal, int wonRanked, int ranked)
    {
        // For the number of games played, which stands smaller beside the number won: 12 of 30
        // becomes "12<size=22>/30</size>" on the large layout. The labels need rich text for this.
        float size = PlatformManager.IsMobile ? 16 : 22;
        wonNormalGames.Text = string.Create(CultureInfo.InvariantCulture, $"{wonNormal}<size={size}>/{normal}</size>");
        wonRankedGames.Text = string.Create(CultureInfo.InvariantCulture, $"{wonRanked}<size={size}>/{ranked}</size>");
        if (gamesPlayed != null) gamesPlayed.Text = (normal + ranked).ToString(CultureInfo.InvariantCulture);
        if (kindsPlayed != null) kindsPlayed.Text = string.Format(Texts.Get("Statistics/KindsPlayed"), normal, ranked);
        // The cast keeps the fraction, so 3 of 12 gives 0.25 and not 0. Without any games the
        // divisor is 1 and the share 0, where 0 / 0 would give NaN.
        if (normalShare != null) normalShare.Share = wonNormal / (float)Math.Max(1, normal);
        if (rankedShare != null) rankedShare.Share = wonRanked / (float)Math.Max(1, ranked);
    }
}
