/*
 * Runs the form that opens a game and hands the finished LobbyRoom to the lobby. Activate first
 * looks for a seat the player already has; if there is one, only the way back to that room is
 * offered. Otherwise the form starts at step one, and MoveToStepTwo prepares the second step from
 * the answers of the first. OnMain and OnBack choose what to do from inRoom and secondStep. The
 * answers stay in the controls until CreateGame reads them.
 */
using Velmor.Analytics;
using LobbyRoom = Velmor.Multiplayer.Data.LobbyRoom;

namespace Velmor.Multiplayer;

/// <summary>Opens a game in two steps: first its kind, then its name, seats, clock and rules.</summary>
public partial class CreateGamePanel : Component
{
    const int NameLength = 40;

    /// <summary>Leads back to the lists of the lobby.</summary>
    public UiEvent Closed { get; } = new();

    private protected Lobby lobby = null!;
    /// <summary>Whoever has a seat already finds only the way back to it.</summary>
    private protected bool inRoom;
    /// <summary>
    /// Keeps its last value when Activate stops early for a seated player, so OnMain and OnBack
    /// have to look at inRoom as well.
    /// </summary>
    bool secondStep;

    bool Asynchronous => asynchronousToggle.IsOn;
    /// <summary>
    /// The options are numbered as AddFirstPart lists them: 0 is ForFun, 1 is Ranked.
    /// </summary>
    bool Ranked => kindOfResult.Chosen == 1;

    static string UserName => PlayerInfo.me.PlayerStats.Name ?? "";

    public virtual void Activate()
    {
        Object.SetActive(true);
        TellOfSeat();
        if (inRoom)
        {
            foreach (SceneObject part in (ReadOnlySpan<SceneObject>)[kinds, firstPart, secondPart, steps]) part.SetActive(false);
            return;
        }
        steps.SetActive(true);
        kinds.SetActive(true);
        privateCheckmark.IsOn = matChoicesCheckmark.IsOn = false;
        promoCardsCheckmark.IsOn = dvfCheckmark.IsOn = true;
        ratingRange.Reset();
        ShowRatingRange();
        ShowStep(second: false);
    }

    private protected void TellOfSeat()
    {
        var room = PlayerInfo.me.CurrentLobbyRoom;
        inRoom = room != null;
        backToRoomPanel.SetActive(inRoom);
        if (room == null) return;
        backToRoomText.Text = Texts.Get("OpenGame/AlreadySeated").Replace("{[GAME_NAME]}", room.Name);
        page.MainButton.Label.Term = "OpenGame/BackToRoom";
    }

    public virtual void Deactivate() => Object.SetActive(false);

    public void ChangeGameType(bool asynchronous)
    {
        PlayClick();
        ShowKind();
    }

    public void MoveToStepTwo()
    {
        PlayClick();
        // Each move to the second step writes the proposed name and the default clock anew,
        // replacing what was entered there before.
        gameName.Text = Texts.Get("OpenGame/NameOfNewGame").Replace("{[PLAYER_NAME]}", UserName);
        playersAmount.Init(dvfCheckmark.IsOn);
        playerTime.Init(Asynchronous);
        clockInfo.Term = Asynchronous ? "OpenGame/DaysInfo" : "OpenGame/MinutesInfo";
        normalGameSettings.SetActive(!Ranked);
        // The normal rules are 200 high, so this block starts right under them. In a ranked game
        // they are hidden and it moves to the top.
        chosenBefore.At(0, Ranked ? 0 : 200, 271, 110);
        rankedMark.Text = Ranked
            ? Texts.Get("OpenGame/RankedFromTo").Replace("{[RANGE]}", $"{ratingRange.GetMin()} - {ratingRange.GetMax()}")
            : Texts.Get("OpenGame/WithoutRating");
        dvfMarker.SetActive(dvfCheckmark.IsOn);
        ShowStep(second: true);
    }

    public void BackToStepOne()
    {
        PlayClick();
        ShowStep(second: false);
    }

    public void ApplyProfanityFilter(string name) => gameName.SetWithoutNotify(Censor.Process(name));

    public void CreateGame()
    {
        string name = CleanText.Line(gameName.Text, NameLength);
        // A name with nothing left after cleaning stops here, before the sound, the analytics and
        // the request.
        if (name == "") return;
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.GuiChatButton);
        NoteLaunch();
        // A ranked game overrules the toggles that the second step hides: even with Private ticked
        // it is not private, and it has promo cards and AllRandom on. An unranked game carries 0
        // and 0 as its range.
        lobby.CreateRoom(new LobbyRoom
        {
            RoomId = "00",
            Name = name,
            MaxPlayers = playersAmount.GetPlayersAmount(),
            PlayerClockTime = playerTime.GetTimeInMinutes(),
            IsAsynchronous = Asynchronous,
            Drovenfall = dvfCheckmark.IsOn,
            IsRanked = Ranked,
            MinELO = Ranked ? ratingRange.GetMin() : 0,
            MaxELO = Ranked ? ratingRange.GetMax() : 0,
            PromoCardsEnabled = Ranked || promoCardsCheckmark.IsOn,
            IsPrivate = !Ranked && privateCheckmark.IsOn,
            AllRandom = Ranked || !matChoicesCheckmark.IsOn,
        });
    }

    private protected static void NoteLaunch()
    {
        AnalyticsEventData.matchLaunchMethod = MatchLaunchMethods.create;
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_create_game_button;
    }

    private protected static void PlayClick() => ButtonsSFXManager.Instance.PlaySound(SoundEnum.GuiUpperBeltClick);

    void OnMain()
    {
        if (inRoom) lobby.ReturnToGameRoom();
        else if (secondStep) CreateGame();
        else MoveToStepTwo();
    }

    void OnBack()
    {
        if (secondStep && !inRoom) BackToStepOne();
        else Closed.Raise();
    }

    void OnResultChosen()
    {
        PlayClick();
        ShowRatingRange();
    }

    void ShowRatingRange()
    {
        ratingSettings.SetActive(Ranked);
        resultInfo.Term = Ranked ? "OpenGame/RankedInfo" : "OpenGame/ForFunInfo";
    }
}
