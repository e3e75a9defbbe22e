/*
 * Builds the page of the room and its seats. Make sets the seats on the left and, on the right,
 * the table above the chat, with the guide over the height of both; the page stays hidden until
 * Init shows it. The parts are kept in fields that the rest of the class uses without asking for
 * null, so a room has to come from Make. The seats are not part of that: MakeSlots builds them
 * anew for each Init, and Leave calls it with 0 to clear them.
 */
namespace Velmor.Multiplayer;

public sealed partial class GameRoom
{
    /// <summary>
    /// The first tab of company. ShowCompany takes 1 off the tabs behind it to get the tab in the
    /// list of people: 1 becomes 0, and 2 becomes 1.
    /// </summary>
    const int Table = 0;

    SceneObject seats = null!, table = null!, peoplePlace = null!, privateMark = null!;
    /// <summary>While the order of the seats is on its way to the server, none may change.</summary>
    UiGroup seatsGroup = null!;
    /// <summary>
    /// The group itself is the only record of this, so switching Interactable off for another
    /// reason would also count as an order on its way.
    /// </summary>
    public bool IsOrderOnItsWay => !seatsGroup.Interactable;
    HotseatAbilityChangeInfoMaximized abilityNote = null!;
    GamePropertiesPanel gamePropertiesPanel = null!;
    ChoiceGuide guide = null!;
    Choice company = null!;
    Button start = null!;
    Label textOnStartButton = null!, hint = null!, lobbyTitle = null!;
    Image readyImage = null!;

    public static GameRoom Make(SceneObject canvas, Lobby lobby)
    {
        Page page = Skin.Page(canvas, "GameRoom", "");
        page.CanBeLow = true;
        var room = page.Object.Add<GameRoom>();
        room.lobby = lobby;
        page.BackButton.Click.Bind(room.Minimize);
        SceneObject sheet = page.Sheet;
        // Has to come before AddTable, which hands the title and the lock made here to
        // gamePropertiesPanel.
        room.AddTitle(page);
        TopBar.Make(sheet);
        AddHeads(sheet);
        room.seats = Skin.Group(sheet, "Seats").Growing(8, 69, PlayerSlot.Width, 466);
        room.seatsGroup = room.seats.Add<UiGroup>();

        SceneObject right = Skin.Group(sheet, "Company").Growing(684, 54, 268, 412);
        room.AddTable(Part(right, "Upper", 0.5f, 1, 0, 3));
        room.AddChat(Skin.Panel(Part(right, "Lower", 0, 0.5f, 3, 28), "Chat"));
        room.guide = ChoiceGuide.Make(Part(right, "Guide", 0, 1, 0, 28), scale: 1);
        Label hint = room.hint = Skin.Text(sheet, "Hint", size: 13).AtFoot(684, 441, 268, 26);
        (hint.Font, hint.Color, hint.Align) = ("BodyBold", Palette.Brass, Alignment.MiddleCenter);
        (hint.Wrap, hint.AutoSize) = (false, (9, 13));
        room.AddStart(page);
        room.abilityNote = HotseatAbilityChangeInfoMaximized.Make(sheet);
        page.Object.SetActive(false);
        return room;
    }

    void AddTitle(Page page)
    {
        lobbyTitle = page.Title.At(52, 8, 480, 34);
        (lobbyTitle.Font, lobbyTitle.AutoSize, lobbyTitle.Rich) = ("BodyBold", (11, 19), false);
        privateMark = Skin.Picture(lobbyTitle.Object, "Private", "Lock").Object;
        Button leave = Skin.SignButton(page.Sheet, "Leave", "Room/Leave", "Exit", 16).At(572, 10, 106, 32);
        leave.Click.Bind(LeaveRoom);
    }

    static void AddHeads(SceneObject sheet)
    {
        (string Name, float X)[] heads = [("WhoPlays", 12), ("Name", 106), ("Faction", 254), ("PlayerMat", 470), ("Order", 578)];
        foreach ((string name, float x) in heads)
        {
            // X counts from the left edge of the seats, which begin at 8 on the sheet: the head at
            // 254 stands at 262. The name serves twice, as "NameHead" for the object and
            // "MainMenu/Name" for the text.
            Label head = Skin.Text(sheet, name + "Head", "MainMenu/" + name, 11).At(8 + x, 53, 120, 16);
            (head.Color, head.Wrap) = (Palette.Faded, false);
        }
    }

    void AddTable(SceneObject place)
    {
        table = Skin.Panel(place, "Table");
        peoplePlace = Skin.Group(place, "People");
        company = Skin.Choice(place, "Tabs", "Room/Table", "Room/Players", "Room/Friends").At(11, 10, 249, 30);
        company.Changed.Bind(ShowCompany);
        gamePropertiesPanel = GamePropertiesPanel.Make(Skin.Group(table, "Place").Fill(16, 10, 8, 46));
        gamePropertiesPanel.Name(lobbyTitle, privateMark);
    }

    void AddStart(Page page)
    {
        start = page.MainButton;
        start.Object.SetActive(true);
        textOnStartButton = start.Label;
        readyImage = Skin.Picture(start.Object, "Ready", "ToggleMark").Place(new Vector2(0, 0.5f), new(26), new(34, 1));
        // Keeps the mark out of the button's own layout, so that it stays where Place put it.
        readyImage.Object.Add<LayoutElement>().Ignore = true;
        // A click on the mark has to reach the button beneath.
        readyImage.TakesPointerHits = false;
    }

    /// <summary>A place for a panel, with its share of a column's height.</summary>
    static SceneObject Part(SceneObject column, string name, float from, float to, float above, float below)
    {
        // A panel's frame lies within its rectangle, because of its shadow.
        SceneObject panel = Skin.Group(column, name);
        (panel.Rect.AnchorMin, panel.Rect.AnchorMax) = (new(0, from), new(1, to));
        (panel.Rect.OffsetMin, panel.Rect.OffsetMax) = (new(-1.5f, below - 2), new(1.5f, 1 - above));
        // Upper, with 3 below, ends 1 above the middle of the column, and Lower, with 3 above,
        // begins 2 under it. So 3 lie between the two rectangles.
        return panel;
    }

    /// <summary>
    /// Throws away the present seats before it makes new ones, so a seat from before must not be
    /// held on to. An amount of 0 or less leaves the room without seats.
    /// </summary>
    void MakeSlots(int amount)
    {
        foreach (PlayerSlot seat in slots) seat.Object.Destroy();
        slots.Clear();
        // The number comes from a server.
        for (int i = 0; i < Math.Min(amount, Data.GameTotals.MostPlayers); i++)
        {
            // A copy for each round: the function below would otherwise share i with all rounds
            // and could see a later value.
            int number = i;
            PlayerSlot seat = new Template<PlayerSlot>(parent => PlayerSlot.Make(parent, this, number, abilityNote)).Make(seats);
            seat.AddBotSuccess += OnBotAdded;
            seat.AddBotError += EnableAddBotPanel;
            seat.RemoveBotSuccess += OnBotRemoved;
            seat.ChoosingMatsSuccess += OnChoosingMatsSuccess;
            slots.Add(seat);
        }
    }
}
