/*
 * Builds the widgets of a game's row and holds the helpers that write into them. Make creates the
 * row object, and Build picks the card or the row form; both forms share the same label, button
 * and content fields. A fill starts with ClearEntry, goes on with SetGame, the setting helpers and
 * SetButton, and may end with AddExpansionSign. Settings and emblems are children of content and
 * are made anew at a fill, while labels and buttons are kept and rewritten.
 */
namespace Velmor.Multiplayer;

public sealed partial class GameListEntry
{
    public const float Height = 44;

    Label gameName = null!, gameType = null!;
    SceneObject content = null!, ownRoom = null!;
    Image kindSign = null!, backgroundFrame = null!;
    Button joinResumeButton = null!, forfeitButton = null!;

    public static GameListEntry Make(SceneObject container, string id)
    {
        SceneObject row = Skin.Group(container, id);
        // The non-null mark relies on a LayoutElement being on the row once Sized has run.
        row.Sized(-1, Height).Get<LayoutElement>()!.MinHeight = Height;
        return row.Add<GameListEntry>();
    }

    /// <summary>
    /// The fill helpers use the widget fields without null checks, so whichever builder runs has to
    /// set those they touch.
    /// </summary>
    protected override SceneObject Build(SceneObject row) => isCard ? BuildCard(row) : BuildRow(row);

    SceneObject BuildRow(SceneObject row)
    {
        SceneObject plate = Skin.DarkPlate(row, "Plate");
        ownRoom = Skin.LitPlate(plate, "OwnRoom");
        backgroundFrame = Skin.Rim(plate, yourTurn);
        kindSign = Skin.Picture(plate, "Kind").At(10, 12, 20, 20);
        // Rich text is off for the name, so markup in it shows as plain characters; the type line
        // needs it for its color tag.
        gameName = Line(plate, "Name", 13.5f, 5, 18);
        (gameName.Font, gameName.Rich) = ("BodyBold", false);
        gameType = Line(plate, "Type", 10.5f, 23, 15);
        gameType.Color = Palette.Faded;
        content = Skin.Group(plate, "Settings");
        forfeitButton = Skin.IconButton(plate, "Forfeit", "WhiteFlag").At(539, 10, 24, 24);
        // Bound once here and not touched by ClearEntry, unlike the click of joinResumeButton,
        // which changes with the game.
        forfeitButton.Click.Bind(ForfeitGame);
        joinResumeButton = Skin.Button(plate, "Do", "", ButtonKind.Small).At(566, 7, 82, 30);
        joinResumeButton.Label.AutoSize = (7, 12);
        return plate;
    }

    static readonly Color yourTurn = Color.Hex("#FFD36A"), playAndStay = Color.Hex("#36AF60"), playAndGo = Color.Hex("#479BDA");

    /// <summary>Tells games over days from those at one sitting.</summary>
    public static Color KindColor(bool asynchronous) => asynchronous ? playAndGo : playAndStay;

    /// <summary>
    /// Keeps the text on one line and lets it shrink from the given size down to 7. The default box
    /// ends at 38 + 166 = 204, just before the expansion emblems at 208.
    /// </summary>
    static Label Line(SceneObject plate, string name, float size, float y, float height, float x = 38, float width = 166)
    {
        Label line = Skin.Text(plate, name, size: size).At(x, y, width, height);
        (line.Wrap, line.AutoSize) = (false, (7, size));
        return line;
    }

    void ClearEntry()
    {
        // SetButton adds its action, so without this a row filled twice would act twice on one
        // click.
        joinResumeButton.Click.RemoveAll();
        content.DestroyChildren();
        forfeitButton.Object.SetActive(false);
        // Gives the button of a card its full width again, before this fill may call
        // LeaveRoomBesideButton.
        if (isCard) joinResumeButton.At(ButtonFrom, 124, ButtonTo - ButtonFrom, 40);
        backgroundFrame.Object.SetActive(false);
    }

    void SetGame(string name, bool asynchronous, bool ranked, bool isOwn = false)
    {
        gameName.Text = name;
        kindSign.Sprite = SkinPictures.Get(asynchronous ? "Mail" : "Clock");
        SetGameType(asynchronous, ranked);
        ownRoom.SetActive(isOwn);
    }

    void SetGameType(bool asynchronous, bool ranked)
    {
        // The color tag wraps the translated kind; for a ranked game the whole tagged piece then
        // replaces {0} in the translated sentence.
        string kind = $"<color={KindColor(asynchronous).ToHex()}>{Texts.Get(asynchronous ? playAndGoTerm : playAndStayTerm)}</color>";
        gameType.Text = ranked ? Texts.Get("Lobby/KindRanked").Replace("{0}", kind) : kind;
    }

    void SetButton(string term, Action clicked)
    {
        joinResumeButton.Label.Term = term;
        joinResumeButton.Click.Add(clicked);
        // Takes the value that Tell stored, so Tell has to set canBePressed before the fill.
        joinResumeButton.Interactable = canBePressed;
    }

    void OfferToForfeit(bool isPlayerTurn)
    {
        forfeitButton.Object.SetActive(true);
        if (isCard) LeaveRoomBesideButton();
        backgroundFrame.Object.SetActive(isPlayerTurn);
    }

    /// <summary>The same things of all games stand under each other.</summary>
    SettingEntry Add(string term)
    {
        // The x and width pairs below are for rows alone. Promo cards and rating may share x 372,
        // because a room shows the first when unranked and the second when ranked. An own game's
        // last column ends at 446 + 90 = 536, short of the forfeit button at 539.
        if (isCard) return AddToCard(term);
        (float x, float width) = (kind, term) switch
        {
            (Kind.ToJoin, playersTerm) => (228f, 62f),
            (Kind.ToJoin, playersTimeTerm) => (290, 80),
            (Kind.ToJoin, eloTerm) => (372, 130),
            (Kind.ToJoin, promoCardsTerm) => (372, 94),
            (Kind.Own, factionTerm) => (228, 78),
            (Kind.Own, playersTerm) => (306, 62),
            (Kind.Own, timeLeftTerm) => (368, 78),
            (Kind.Own, _) => (446, 90),
            (Kind.ToWatch, playersTerm) => (300, 80),
            (Kind.ToWatch, gameTimeTerm) => (386, 90),
            (Kind.ToWatch, _) => (482, 76),
            _ => (468, 94),
        };
        // Names the object by what follows the slash: "Lobby/PlayersColon" gives "PlayersColon",
        // and a term without a slash is kept whole.
        return SettingEntry.Make(content, term[(term.IndexOf('/') + 1)..]).At(x, 0, width, Height);
    }

    /// <summary>
    /// The term is translated here but the value is shown as given, so callers translate the value
    /// themselves.
    /// </summary>
    void AddNewSetting(string sign, string term, string value) => Add(term).Init(SkinPictures.Get(sign), Texts.Get(term), value);
    void AddUnavailableSetting(string sign, string term, string value) => Add(term).InitUnavailable(SkinPictures.Get(sign), Texts.Get(term), value);
    void AddYourTurnSetting(string sign, string term, string value) => Add(term).InitYourTurnEntry(SkinPictures.Get(sign), Texts.Get(term), value);

    /// <summary>The emblems of the two factions that come with it.</summary>
    void AddExpansionSign()
    {
        (Vector2 first, Vector2 second, float size) = isCard ? (new Vector2(12, 126), new Vector2(32, 138), 22f) : (new(208, 6), new(208, 22), 15);
        // Being children of content, the emblems go with the settings at the next ClearEntry. In a
        // row they span 208 to 223, left of the first column at 228.
        Skin.Picture(content, "Raruda", EmblemOf((int)Faction.Raruda)).At(first.X, first.Y, size, size);
        Skin.Picture(content, "Dovida", EmblemOf((int)Faction.Dovida)).At(second.X, second.Y, size, size);
        if (isCard) LeaveRoomBesideButton();
    }
}
