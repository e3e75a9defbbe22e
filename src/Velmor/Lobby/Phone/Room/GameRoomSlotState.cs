/*
 * Builds the panels that a seat in a game room can show and keeps their looks in step with what
 * the owner tells them. The base class holds the shared measures and building parts; each sealed
 * panel has a static Make that builds its objects under the seat, adds the component and binds the
 * buttons it has. After that, data comes in through the Set methods and taps go out as events.
 * Nothing here hides one panel when another is made, so the owner has to see to that.
 */
namespace Velmor.Multiplayer;

/// <summary>What a seat shows; each of these panels fills the seat, and one of them is there at a time.</summary>
public abstract class GameRoomSlotState : Component
{
    public enum GameRoomSlotStateType { EMPTY, PLAYER, BOT, INVITATION, SELECTING }

    /// <summary>
    /// The children of the panels made with Middle are placed in this 274 by 104 space, so a change
    /// here means placing them anew.
    /// </summary>
    private protected const float Width = 274, Height = 104;

    /// <summary>The content keeps its size in the middle of seats that grow with the screen.</summary>
    private protected static SceneObject Middle(SceneObject seat, string name) => Skin.Group(seat, name).Place(new Vector2(0.5f), new(Width, Height));

    /// <summary>
    /// Rich is off so that tags typed into a name show as plain characters, and AutoSize shrinks a
    /// long name from 16 down to 10 to fit the given box.
    /// </summary>
    private protected static Label Name(SceneObject panel, float x, float y, float width, float height)
    {
        Label name = Skin.Text(panel, "Name", size: 16).At(x, y, width, height);
        (name.Font, name.Rich, name.AutoSize) = ("BodyBold", false, (10, 16));
        return name;
    }

    /// <summary>
    /// Returns the plate's object, so signs put into it are placed in its own 72 by 50 space and
    /// not in that of the panel. KeepAspect is off because a sliced picture has to stretch to its
    /// box.
    /// </summary>
    private protected static SceneObject Field(SceneObject panel)
    {
        Image field = Skin.Picture(panel, "Field", "Field").At(12, 27, 72, 50);
        (field.Kind, field.KeepAspect) = (ImageKind.Sliced, false);
        return field.Object;
    }

    /// <summary>
    /// Compares names, not ids. While nobody is signed in the own name is null, and a real name
    /// then comes out white.
    /// </summary>
    private protected static Color ColorOf(string name) => name == PlayerInfo.me.PlayerStats.Name ? TopBar.OwnName : Color.White;
}

public sealed class EmptyGameRoomSlotState : GameRoomSlotState
{
    /// <summary>
    /// The component sits on the label itself, without a Middle group, so switching its object on
    /// or off acts on the text directly.
    /// </summary>
    public static EmptyGameRoomSlotState Make(SceneObject seat)
    {
        Label text = Skin.Text(seat, "Empty", "Room/FreeSeat", 15);
        (text.Color, text.Align) = (Palette.Faded with { A = 0.8f }, Alignment.MiddleCenter);
        return text.Object.Add<EmptyGameRoomSlotState>();
    }
}

public sealed class PlayerGameRoomSlotState : GameRoomSlotState
{
    Label playerNameLabel = null!, playerELOLabel = null!;
    SceneObject readyPlate = null!, crown = null!, person = null!;
    Button kickPlayerButton = null!;

    public event Action? OnKickPlayerButtonClick;

    /// <summary>
    /// The tick and the crown share one place, which works because ShowSigns never shows both. The
    /// person is given no place here, so ShowSigns has to run before the seat looks right.
    /// </summary>
    public static PlayerGameRoomSlotState Make(SceneObject seat)
    {
        SceneObject panel = Middle(seat, "Player"), field = Field(panel);
        var state = panel.Add<PlayerGameRoomSlotState>();
        state.person = SeatCells.Sign(field, "Person").Object;
        state.readyPlate = SeatCells.Sign(field, "ToggleMark").At(38, 12, 25, 25).Object;
        state.crown = SeatCells.Sign(field, "Crown").At(38, 12, 25, 25).Object;
        state.playerNameLabel = Name(panel, 94, 20, 128, 40);
        state.playerELOLabel = Skin.Text(panel, "Rating", size: 13).At(94, 61, 130, 20);
        state.playerELOLabel.Color = Palette.Faded;
        state.kickPlayerButton = Skin.IconButton(panel, "Kick", "Close").At(224, 31, 42, 42);
        state.kickPlayerButton.Click.Bind(state.KickPlayerButtonClick);
        return state;
    }

    public void SetPlayerName(string name) => (playerNameLabel.Text, playerNameLabel.Color) = (name, ColorOf(name));
    public void SetPlayerELO(int elo) => playerELOLabel.Text = $"{elo} {Texts.Get("Lobby/Elo")}";
    public void SetActiveKickPlayerButton(bool on) => kickPlayerButton.Object.SetActive(on);
    public void SetInteractableKickPlayerButton(bool on) => kickPlayerButton.Interactable = on;
    public void KickPlayerButtonClick() => OnKickPlayerButtonClick?.Invoke();

    /// <summary>
    /// Goes through ShowSigns with isAdmin false, so it also takes away a crown; for whoever opened
    /// the game, call ShowSigns itself.
    /// </summary>
    public void SetActiveReadyPlate(bool on) => ShowSigns(on, isAdmin: false);

    /// <summary>Whoever opened the game has a crown in place of the tick.</summary>
    public void ShowSigns(bool ready, bool isAdmin)
    {
        readyPlate.SetActive(ready && !isAdmin);
        crown.SetActive(isAdmin);
        // The field is 72 wide. Alone, the person of 27 starts at 23, about the middle, as (72 -
        // 27) / 2 is 22.5. With a sign it moves to 8 and ends at 35, which leaves 3 before the
        // sign at 38.
        person.At(ready || isAdmin ? 8 : 23, 11, 27, 27);
    }
}

public sealed class BotGameRoomSlotState : GameRoomSlotState
{
    /// <summary>
    /// One bar for each level up to the hardest, so a bar's index is its level less one.
    /// </summary>
    readonly Image[] levelBars = new Image[PlayerSlot.HardestBot];
    Label botNameLabel = null!;
    Button botLevelButton = null!, kickBotButton = null!;
    Image botLevelLeftArrowImage = null!, botLevelRightArrowImage = null!;
    /// <summary>
    /// The level last accepted by SetBotLevel, and 0 before that; a tap works out the next level
    /// from it.
    /// </summary>
    int botLevel;

    /// <summary>Tells the level that it has and the next one.</summary>
    public event Action<int, int>? OnBotLevelButtonClick;
    public event Action? OnKickBotButtonClick;

    public static BotGameRoomSlotState Make(SceneObject seat)
    {
        SceneObject panel = Middle(seat, "Bot"), field = Field(panel);
        var state = panel.Add<BotGameRoomSlotState>();
        // The button sits on the whole field and the arrows are mere signs: both stand for the
        // same step to the next level.
        state.botLevelButton = field.Add<Button>();
        state.botLevelButton.Click.Bind(state.BotLevelButtonClick);
        SeatCells.Sign(field, "Bot").At(22, 5, 28, 28);
        for (int i = 0; i < state.levelBars.Length; i++)
        {
            // Bars are 11 wide and start 13 apart, so the first two start at 17 and 30 with a gap
            // of 2.
            Image bar = state.levelBars[i] = SeatCells.Sign(field, "SliderFill").At(17 + i * 13, 37, 11, 6);
            (bar.Kind, bar.KeepAspect) = (ImageKind.Sliced, false);
        }
        state.botLevelLeftArrowImage = SeatCells.Sign(field, "ArrowLeft").At(3, 17, 15, 15);
        state.botLevelRightArrowImage = SeatCells.Sign(field, "ArrowRight").At(54, 17, 15, 15);
        state.botNameLabel = Name(panel, 94, 32, 128, 40);
        state.kickBotButton = Skin.IconButton(panel, "Kick", "Close").At(224, 31, 42, 42);
        state.kickBotButton.Click.Bind(state.KickBotButtonClick);
        return state;
    }

    public void SetBotName(string name) => botNameLabel.Text = name;

    /// <summary>
    /// A level out of range is dropped, and the former level and bars stay. A tap only raises
    /// OnBotLevelButtonClick and leaves botLevel alone, so the listener has to call this for the
    /// change to show.
    /// </summary>
    public void SetBotLevel(int level)
    {
        if (level is < PlayerSlot.EasiestBot or > PlayerSlot.HardestBot) return;
        botLevel = level;
        // Level 2 lights bars 0 and 1, and any further bar fades to a quarter.
        for (int i = 0; i < levelBars.Length; i++) levelBars[i].Color = Color.White with { A = i < level ? 1 : 0.25f };
    }

    public void SetActiveKickBotButton(bool on) => kickBotButton.Object.SetActive(on);

    /// <summary>
    /// The arrows go when the level cannot be changed, while the bars stay to show it.
    /// </summary>
    public void SetInteractableBotLevelButton(bool on)
    {
        botLevelButton.Interactable = on;
        botLevelLeftArrowImage.Object.SetActive(on);
        botLevelRightArrowImage.Object.SetActive(on);
    }

    /// <summary>Easy, medium, hard, and easy again.</summary>
    public void BotLevelButtonClick() => OnBotLevelButtonClick?.Invoke(botLevel, botLevel >= PlayerSlot.HardestBot ? PlayerSlot.EasiestBot : botLevel + 1);
    public void KickBotButtonClick() => OnKickBotButtonClick?.Invoke();
}

public sealed class InvitationGameRoomSlotState : GameRoomSlotState
{
    Button addBotButton = null!, invitePlayerButton = null!;

    public event Action? OnAddBotButtonClick, OnInvitePlayerButtonClick;

    public static InvitationGameRoomSlotState Make(SceneObject seat)
    {
        SceneObject panel = Middle(seat, "Invitation");
        var state = panel.Add<InvitationGameRoomSlotState>();
        // The two offers fill the width of 274 evenly: 12 + 121 + 8 + 121 + 12, which puts the
        // second at 141.
        state.invitePlayerButton = Offer(panel, "Invite", "Room/Invite", "Invite", 12);
        state.addBotButton = Offer(panel, "AddBot", "Room/AddBot", "Bot", 141);
        state.invitePlayerButton.Click.Bind(state.InvitePlayerButtonClick);
        state.addBotButton.Click.Bind(state.AddBotButtonClick);
        return state;
    }

    /// <summary>
    /// Gives both offers the same size and height in the panel; AutoSize lets a long label shrink
    /// to 9 before it outgrows the button.
    /// </summary>
    static Button Offer(SceneObject panel, string name, string term, string sign, float x)
    {
        Button button = Skin.SignButton(panel, name, term, sign, 22).At(x, 27, 121, 50);
        button.Label.AutoSize = (9, 15);
        return button;
    }

    public void SetInteractableAddBotButton(bool on) => addBotButton.Interactable = on;
    public void SetInteractableInvitePlayerButton(bool on) => invitePlayerButton.Interactable = on;
    public void AddBotButtonClick() => OnAddBotButtonClick?.Invoke();
    public void InvitePlayerButtonClick() => OnInvitePlayerButtonClick?.Invoke();
}
