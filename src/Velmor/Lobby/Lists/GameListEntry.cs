/*
 * Turns the data of a room, an own game or a watchable game into a filled row with a working
 * button. Each Init wraps its writing steps in a closure and hands it to Tell, which stores it
 * with the kind, the lobby and the flags and then calls the inherited Refresh. Fill clears the
 * row, runs the stored closure and adds the emblems if the expansion is on. Whether the button can
 * be pressed is settled at Init and not at a later fill, so changed data or a changed rating needs
 * a new Init.
 */
using System.Globalization;
using Assets.Scripts.Utilities;
using static Velmor.Multiplayer.LobbyClick;

namespace Velmor.Multiplayer;

/// <summary>One game of a list: a room to join, an own game to go on with, or one to watch.</summary>
public sealed partial class GameListEntry : ListedRow
{
    /// <summary>
    /// The setting terms are translation keys and also patterns in the switch of Add, which is why
    /// they must stay constants.
    /// </summary>
    public const string playersTerm = "Lobby/PlayersColon", playAndStayTerm = "Lobby/SynchronousGames", playAndGoTerm = "Lobby/AsynchronousGames";
    /// <summary>Of rooms to join.</summary>
    public const string eloTerm = "Lobby/ELOColon", playersTimeTerm = "Lobby/PlayerTimeColon", promoCardsTerm = "Lobby/PromoCardsColon",
        matChoicesTerm = "Lobby/MatsChoicesColon";
    /// <summary>Of games that run.</summary>
    public const string gameTimeTerm = "Lobby/GameTimeColon", turnTerm = "Lobby/TurnColon", factionTerm = "Lobby/FactionColon",
        timeLeftTerm = "GameScene/TimeLeft", whoseTurnTerm = "Lobby/WhoseTurn";
    /// <summary>On the button.</summary>
    public const string joinTerm = "Lobby/Join", resumeTerm = "Lobby/Resume", spectateTerm = "Lobby/Spectate", backTerm = "Common/Back";

    const int MinutesInHour = 60, MinutesInDay = 24 * MinutesInHour;

    enum Kind { ToJoin, Own, ToWatch }

    Kind kind;
    /// <summary>
    /// The click actions read this field when clicked, so they go to the lobby of the latest Init.
    /// </summary>
    Lobby lobby = null!;
    /// <summary>Writes the game into the row.</summary>
    Action show = static () => { };
    /// <summary>
    /// The ranked and last-player flags are set by the Init for own games and read by ForfeitGame.
    /// </summary>
    bool canBePressed = true, isRanked, isLastPlayer;
    string gameId = "", actualGameName = "";

    /// <summary>Played with the expansion.</summary>
    public bool IsDVF { get; private set; }

    /// <summary>
    /// GameListPanel hides a room to join when this is false.
    /// </summary>
    public bool IsButtonInteractable() => canBePressed;

    static PlayerInfo Me => PlayerInfo.me;

    /// <summary>A room to join.</summary>
    public void Init(Data.LobbyRoom roomData, Lobby lobby)
    {
        bool isOwn = Me.CurrentLobbyRoom?.RoomId == roomData.RoomId;
        // The && binds tighter than the ||, so the own room can be pressed even when full or
        // outside the rating range. With 5/5 players the own room offers the way back, while
        // another one is blocked.
        Tell(Kind.ToJoin, lobby, isOwn || RatingFits(roomData) && !IsFull(roomData), roomData.Drovenfall, () =>
        {
            SetGame(roomData.Name, roomData.IsAsynchronous, roomData.IsRanked, isOwn);
            CheckRoomELO(roomData);
            CheckPlayers(roomData);
            AddGameTime(roomData);
            if (!roomData.IsRanked)
            {
                AddNewSetting("Cards", promoCardsTerm, Texts.Get(roomData.PromoCardsEnabled ? "Common/Yes" : "Common/No"));
                if (!roomData.AllRandom) AddNewSetting("Figure", matChoicesTerm, Texts.Get("Common/Yes"));
            }
            if (isOwn) SetButton(backTerm, ReturnToCurrentRoom);
            else SetButton(joinTerm, Clicked(() => this.lobby.JoinRoom(roomData.RoomId)));
        });
    }

    /// <summary>An own game over days.</summary>
    public void Init(Data.AsynchronousGame gameData, Lobby lobby)
    {
        (gameId, actualGameName) = (gameData.GameId, gameData.Name);
        (isRanked, isLastPlayer) = (gameData.IsRanked, gameData.IsLastPlayer);
        // An own game can always be resumed, and its emblems need the standalone platform besides
        // the expansion.
        Tell(Kind.Own, lobby, true, gameData.Drovenfall && PlatformManager.IsStandalone, () =>
        {
            SetGame(gameData.Name, asynchronous: true, gameData.IsRanked);
            AddNewSetting(EmblemOf(gameData.PlayerFaction), factionTerm, NameOf(gameData.PlayerFaction));
            AddNewSetting("People", playersTerm, $"{gameData.Players}");
            AddNewSetting("Clock", timeLeftTerm, DateConverter.SecondsToMMHHmmssFormat(gameData.PlayerClock));
            if (gameData.IsPlayerTurn) AddYourTurnSetting("Play", whoseTurnTerm, Texts.Get("Lobby/YoursTurn"));
            else AddNewSetting(EmblemOf(gameData.CurrentFaction), whoseTurnTerm, NameOf(gameData.CurrentFaction));
            OfferToForfeit(gameData.IsPlayerTurn);
            SetButton(resumeTerm, Clicked(() => this.lobby.Reconnect(gameData.GameId, -1, gameData.IsRanked, Data.GameType.Asynchronous)));
        });
    }

    /// <summary>A game to watch.</summary>
    public void Init(Data.GameToSpectate gameData, Lobby lobby) => Tell(Kind.ToWatch, lobby, true, gameData.Drovenfall, () =>
    {
        // The type arrives as text and must equal the enum name exactly; anything else counts as a
        // game at one sitting.
        SetGame(gameData.Name, gameData.Type == $"{Data.GameType.Asynchronous}", gameData.Ranked);
        AddNewSetting("People", playersTerm, gameData.PlayersAmount);
        AddNewSetting("Clock", gameTimeTerm, TimeSince(gameData.StartTime));
        // The turn is shown one higher than it arrives, so "7" becomes 8; text that is no whole
        // number gives a dash.
        AddNewSetting("Refresh", turnTerm, int.TryParse(gameData.Turn, CultureInfo.InvariantCulture, out int turn) ? $"{turn + 1}" : "–");
        SetButton(spectateTerm, Clicked(() => this.lobby.SpectateGame(-1, gameData.Id)));
    });

    /// <summary>
    /// The fields are set before Refresh, because the fill reads them: Add looks at kind and
    /// SetButton at canBePressed.
    /// </summary>
    void Tell(Kind kind, Lobby lobby, bool canBePressed, bool withExpansion, Action show)
    {
        this.kind = kind;
        this.lobby = lobby;
        this.canBePressed = canBePressed;
        IsDVF = withExpansion;
        this.show = show;
        Refresh();
    }

    protected override void Fill()
    {
        // Comes first, since it destroys the children of content that the next two steps create.
        ClearEntry();
        show();
        if (IsDVF) AddExpansionSign();
    }

    /// <summary>
    /// Both limits belong to the range: for 1000 to 1200, a rating of 1200 still fits. An unranked
    /// room fits any rating.
    /// </summary>
    static bool RatingFits(Data.LobbyRoom room) => !room.IsRanked || Me.PlayerStats.ELO >= room.MinELO && Me.PlayerStats.ELO <= room.MaxELO;
    static bool IsFull(Data.LobbyRoom room) => room.Players == room.MaxPlayers;

    void CheckRoomELO(Data.LobbyRoom room)
    {
        // An unranked room gets no rating entry, which leaves that column free for the promo
        // cards.
        if (!room.IsRanked) return;
        string range = $"{room.MinELO}-{room.MaxELO}";
        if (RatingFits(room)) AddNewSetting("Award", eloTerm, range);
        else AddUnavailableSetting("Award", eloTerm, range);
    }

    void CheckPlayers(Data.LobbyRoom room)
    {
        string players = $"{room.Players}/{room.MaxPlayers}";
        if (IsFull(room)) AddUnavailableSetting("People", playersTerm, players);
        else AddNewSetting("People", playersTerm, players);
    }

    /// <summary>
    /// The clock time comes in minutes. A game at one sitting shows them as they are; one over days
    /// shows whole hours below 1440 and whole days from there on, both rounded down: 1439 gives 23
    /// hours, 1500 gives 1 day.
    /// </summary>
    void AddGameTime(Data.LobbyRoom room)
    {
        (int time, string unit) = room switch
        {
            { IsAsynchronous: false } => (room.PlayerClockTime, "Lobby/MinutesAbbreviation"),
            { PlayerClockTime: < MinutesInDay } => (room.PlayerClockTime / MinutesInHour, "Lobby/Hours"),
            _ => (room.PlayerClockTime / MinutesInDay, "Lobby/Days"),
        };
        AddNewSetting("Clock", playersTimeTerm, $"{time} {Texts.Get(unit)}");
    }

    /// <param name="start">days since the end of 1899, as some systems count them</param>
    static string TimeSince(string start)
    {
        // The negated comparison also turns away NaN, for which a plain "too large" test would be
        // false. Missing or unreadable text gives a dash as well.
        if (!double.TryParse(start, NumberStyles.Any, CultureInfo.InvariantCulture, out double days) || !(Math.Abs(days) < 1e6)) return "–";
        // A start in the future counts as 0 seconds. The upper limit keeps the cast within an int:
        // a start of 0 lies over a century back, more seconds than an int holds.
        return DateConverter.SecondsToMMHHmmssFormat((int)Math.Clamp((Clock.UtcNow - DateTime.FromOADate(days)).TotalSeconds, 0, int.MaxValue));
    }

    /// <summary>
    /// A number without a named faction is written as digits, so 99 would give "99Logo" if no
    /// faction has that value.
    /// </summary>
    static string EmblemOf(int faction) => $"{(Faction)faction}Logo";
    static string NameOf(int faction) => Texts.Get($"FactionMat/{(Faction)faction}");

    /// <summary>
    /// Wraps a button action so that the click sound starts before the action runs.
    /// </summary>
    static Action Clicked(Action action) => () =>
    {
        Play(SoundEnum.GuiUpperBeltClick);
        action();
    };

    public void ReturnToCurrentRoom() => lobby.ReturnToGameRoom();

    /// <summary>
    /// Plays the sound itself, as it is bound to the button without Clicked. The game's id, name
    /// and flags come from the latest Init for an own game, which is also what makes the button
    /// visible.
    /// </summary>
    public void ForfeitGame()
    {
        Play(SoundEnum.GuiUpperBeltClick);
        lobby.ShowForfeitGamePanel(gameId, actualGameName, isRanked, isLastPlayer);
    }
}
