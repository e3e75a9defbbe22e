/*
 * Builds the room's page in code and lays out its parts. A room must come from Make, which creates
 * the hidden page, fills the fields the other methods rely on, and calls AddSide for the
 * properties, carousel and message log and AddButtons for the buttons at the foot. Seats are not
 * made in advance: MakeSlot and PlaceSlot are called when a game is taken over, and PlaceSlot
 * again when the order changes.
 */
using Velmor.Multiplayer.Messages;

namespace Velmor.Multiplayer;

public sealed partial class GameRoomMobile
{
    /// <summary>
    /// Eight equal cells. Seat number 8 would give row 4 and land below the parent, so the number
    /// of seats must not pass Columns times Rows.
    /// </summary>
    const int Columns = 2, Rows = 4;

    SceneObject gameRoomSlotsParent = null!, propertiesPlate = null!, privateMark = null!;
    HotseatAbilityChangeInfoMaximized abilityNote = null!;
    UiGroup buttonsGroup = null!;
    /// <summary>While the order of the seats is on its way to the server, none may change.</summary>
    UiGroup seatsGroup = null!;
    /// <summary>
    /// True from SelectMatsButtonClick until its answer, or until Init or Leave frees the seats.
    /// </summary>
    public bool IsOrderOnItsWay => !seatsGroup.Interactable;
    Button selectMatsButton = null!, addModeReadyButton = null!, selectModeReadyButton = null!, startButton = null!;
    Image addModeReadyButtonCheckmarkImage = null!, selectModeReadyButtonCheckmarkImage = null!;
    GamePropertiesPanel gamePropertiesPanel = null!;
    GameRoomFactionAndMatSelectionCarousel selectFactionAndMatPanel = null!;
    GameRoomMessageLog gameRoomMessageLog = null!;
    InviteBuddiesPanelMobile inviteBuddiesPanel = null!;
    ChoiceGuide guide = null!;
    MatChoiceTimer matChoiceTimer = null!;
    RoomTalkMobile talk = null!;

    public IInviteBuddiesPanel InviteBuddiesPanel => inviteBuddiesPanel;

    /// <summary>
    /// Returns the room with its page hidden and without a game; Init gives it one, and Show or
    /// Restore makes it visible.
    /// </summary>
    public static GameRoomMobile Make(SceneObject canvas, Lobby lobby)
    {
        Page page = Skin.Page(canvas, "GameRoom", "");
        page.CanBeLow = true;
        var room = page.Object.Add<GameRoomMobile>();
        // Set before any button is bound, as Minimize and LeaveRoom go straight to the lobby.
        room.lobby = lobby;
        page.BackButton.Click.Bind(room.Minimize);
        SceneObject sheet = page.Sheet;
        Label title = page.Title.At(52, 8, 620, 34);
        (title.Font, title.AutoSize, title.Rich) = ("BodyBold", (11, 21), false);
        // Needed before AddSide, which hands it to the properties panel together with the title.
        room.privateMark = Skin.Picture(title.Object, "Private", "Lock").Object;
        Button leave = Skin.SignButton(sheet, "Leave", "Room/Leave", "Exit", 20).At(826, 5, 126, 42);
        leave.Label.AutoSize = (10, 15);
        leave.Click.Bind(room.LeaveRoom);

        RoomTalkMobile talk = room.talk = RoomTalkMobile.Make(page, 776, 5);

        room.abilityNote = HotseatAbilityChangeInfoMaximized.Make(sheet);
        room.gameRoomSlotsParent = Skin.Group(sheet, "Seats").Growing(8, 54, 560, 478);
        // One group over the parent locks all seats together; each seat has a further group of its
        // own for its own requests.
        room.seatsGroup = room.gameRoomSlotsParent.Add<UiGroup>();
        // Slightly larger than the seats, 563 by 481 against 560 by 478, and made after them, so
        // it covers them when shown.
        room.guide = ChoiceGuide.Make(Skin.Group(sheet, "Guide").Growing(6.5f, 53, 563, 481), scale: 1.4f);
        room.AddSide(Skin.Group(sheet, "Side").Growing(576, 54, 376, 372), sheet, title);
        room.AddButtons(Skin.Group(sheet, "Next").AtFoot(684, 472, 268, 60));
        room.matChoiceTimer = Skin.Group(sheet, "Clock").Add<MatChoiceTimer>();
        room.matChoiceTimer.Object.SetActive(false);
        room.inviteBuddiesPanel = InviteBuddiesPanelMobile.Make(page.Object);
        room.inviteBuddiesPanel.Answered += room.Note;
        // The note and the talk were made before the guide, the side and the buttons. Moving each
        // to the end of its parent's children draws it over what was added there later.
        room.abilityNote.Transform.SetAsLastSibling();
        talk.Window.Transform.SetAsLastSibling();
        page.Object.SetActive(false);
        return room;
    }

    void AddSide(SceneObject side, SceneObject sheet, Label title)
    {
        // Of the side's 372 units the log takes 68 at the bottom and the gap 6, which leaves 298
        // for the table or the carousel.
        const float logHeight = 68;
        SceneObject top = Skin.Group(side, "Top").Fill(0, logHeight + 6, 0, 0);
        // Table and carousel fill the same place; SetGameRoomState shows one and hides the other.
        propertiesPlate = Skin.Panel(top, "Table").Fill(-1.5f, -2, -1.5f, -1);
        gamePropertiesPanel = GamePropertiesPanel.Make(Skin.Group(propertiesPlate, "Place").Fill(22, 10, 8, 18), columnWidth: 176, lineHeight: 44, size: 16);
        gamePropertiesPanel.Name(title, privateMark);
        selectFactionAndMatPanel = GameRoomFactionAndMatSelectionCarousel.Make(top);
        // Bound once, since the carousel is made once with the room. The handlers do nothing while
        // no choice exists.
        selectFactionAndMatPanel.OnFactionChangeNext += SelectFactionAndMatPanel_OnFactionChangeNext;
        selectFactionAndMatPanel.OnFactionChangePrevious += SelectFactionAndMatPanel_OnFactionChangePrevious;
        selectFactionAndMatPanel.OnMatChangeNext += SelectFactionAndMatPanel_OnMatChangeNext;
        selectFactionAndMatPanel.OnMatChangePrevious += SelectFactionAndMatPanel_OnMatChangePrevious;

        Label status = Skin.Text(sheet, "Status", size: 15).AtFoot(576, 434, 376, 32);
        (status.Font, status.Color, status.Align) = ("BodyBold", Palette.Brass, Alignment.MiddleCenter);
        (status.AutoSize, status.Wrap, status.Rich) = ((9, 15), false, false);
        gameRoomMessageLog = GameRoomMessageLog.Make(side, status);
        RectTransform log = gameRoomMessageLog.Rect;
        // Stretched over the width of the side at its bottom edge, with a fixed height.
        log.AnchorMin = default;
        log.AnchorMax = new(1, 0);
        log.OffsetMin = default;
        log.OffsetMax = new(0, logHeight);
    }

    /// <summary>They share one place, and one of them is there at a time.</summary>
    void AddButtons(SceneObject place)
    {
        buttonsGroup = place.Add<UiGroup>();
        startButton = Next("Start", "Lobby/Start", StartGameButtonClick);
        selectMatsButton = Next("SelectMats", "Lobby/StartSelectingMats", SelectMatsButtonClick);
        addModeReadyButton = Next("Ready", "Lobby/Ready", PlayerReadyButtonClick);
        selectModeReadyButton = Next("Choose", "Lobby/Ready", PlayerMatSelectionButtonClick);
        addModeReadyButtonCheckmarkImage = Mark(addModeReadyButton);
        selectModeReadyButtonCheckmarkImage = Mark(selectModeReadyButton);

        Button Next(string name, string term, Action clicked)
        {
            Button button = Skin.Button(place, name, term, ButtonKind.Main);
            button.Label.AutoSize = (12, 26);
            button.Click.Bind(clicked);
            return button;
        }

        static Image Mark(Button button)
        {
            Image mark = Skin.Picture(button.Object, "Mark", "ToggleMark").Place(new Vector2(0, 0.5f), new(26), new(34, 1));
            // Kept out of the button's layout, so the tick does not push the label aside.
            mark.Object.Add<LayoutElement>().Ignore = true;
            // A tap on the tick goes through to the button.
            mark.TakesPointerHits = false;
            return mark;
        }
    }

    /// <summary>
    /// The seats share one ability note, so Make must have created it first.
    /// </summary>
    GameRoomSlot MakeSlot() => new Template<GameRoomSlot>(parent => GameRoomSlot.Make(parent, abilityNote)).Make(gameRoomSlotsParent);

    /// <summary>
    /// Cells fill row by row from the top, while anchors count from the bottom. Number 3 gives
    /// column 1 and row 1, so x runs from 0.5 to 1 and y from 0.5 to 0.75. Anchors without offsets
    /// let the seat grow with its parent.
    /// </summary>
    static void PlaceSlot(GameRoomSlot seat, int number)
    {
        // GameRoomSlot.SlotID is this index, so placing a seat also numbers it.
        seat.Transform.SiblingIndex = number;
        seat.Object.Name = $"Seat{number + 1}";
        int column = number % Columns, row = number / Columns;
        RectTransform rect = seat.Rect;
        (rect.AnchorMin, rect.AnchorMax) = (new((float)column / Columns, 1 - (row + 1f) / Rows), new((column + 1f) / Columns, 1 - (float)row / Rows));
        (rect.OffsetMin, rect.OffsetMax) = (default, default);
    }

    /// <summary>
    /// Needs a game. ChangeCount repeats it, so that the panel follows the number of players.
    /// </summary>
    void ShowProperties() => gamePropertiesPanel.Init(lobbyGame!);
}
