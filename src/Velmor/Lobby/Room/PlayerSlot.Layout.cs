/*
 * Builds the row of one seat and switches it between its free and its taken look. Make creates
 * both looks once, AddFree the hint and the bot buttons, AddDetails the cells, arrows, remove
 * button and timer; later ShowEmpty and ShowTaken only toggle and fill them. Both read Empty,
 * PlayerData and the like, so the seat's state has to be set before they are called. PlaceAt and
 * SlideTo move the row by its anchor, a share of the parent's height.
 */
namespace Velmor.Multiplayer;

public sealed partial class PlayerSlot
{
    public const float Width = 670, Height = 60;
    const float SlideSeconds = 0.5f;
    static readonly Color golden = Color.Hex("#FFD36A");

    SceneObject details = null!, free = null!, addBotPanel = null!;
    Image background = null!, readyPanel = null!, crown = null!, rim = null!;
    SeatTypeCell type = null!;
    SeatFactionCell faction = null!;
    SeatMatCell mat = null!;
    Label playerName = null!, elo = null!;
    ControlSprites? fieldSprites;
    Button removePlayerButton = null!, changeBotDifficultyLeft = null!, changeBotDifficultyRight = null!;

    public MatChoiceTimer Timer { get; private set; } = null!;

    public static PlayerSlot Make(SceneObject seats, GameRoom room, int number, HotseatAbilityChangeInfoMaximized abilityNote)
    {
        SceneObject row = Skin.DarkPlate(seats, $"Seat{number + 1}");
        var seat = row.Add<PlayerSlot>();
        (seat.gameRoom, seat.Slot) = (room, number);
        seat.background = row.Get<Image>()!;
        seat.AddFree(row);
        seat.AddDetails(Skin.Group(row, "Details"), abilityNote);
        seat.rim = Skin.Rim(row, golden).Fill(-2, -1, -2, -2);
        seat.rim.Object.SetActive(false);
        seat.PlaceAt(number);
        // Last, because SetEmpty stops the timer and hides the rim and the details, which must
        // exist by then.
        seat.SetEmpty();
        return seat;
    }

    void AddFree(SceneObject row)
    {
        free = Skin.Group(row, "Free");
        Label text = Skin.Text(free, "Text", "Room/FreeSeat", 12.5f).At(20, 0, 146, Height);
        text.Color = Palette.Faded with { A = 0.8f };
        addBotPanel = Skin.Group(row, "AddBot");
        for (int level = EasiestBot; level <= HardestBot; level++)
        {
            // A copy for each handler: the loop variable is shared, and without the copy every
            // button would add level 4, its value after the loop.
            int added = level;
            string name = $"{(AIDifficulty)(level - 1)}Bot";
            // Levels 1, 2 and 3 stand at 176, 340 and 504; the last button ends at 658, inside the
            // width of 670.
            Skin.Button(addBotPanel, name, "Room/Add" + name).At(176 + (level - 1) * 164, 13, 154, 34).Click.Bind(() => OnAddBotClick(added));
        }
    }

    void AddDetails(SceneObject row, HotseatAbilityChangeInfoMaximized abilityNote)
    {
        details = row;
        type = SeatTypeCell.Make(row);
        type.Stepper.Field.Sprites = null;
        (changeBotDifficultyLeft, changeBotDifficultyRight) = (type.Stepper.Previous, type.Stepper.Next);
        changeBotDifficultyLeft.Click.Bind(() => OnChangeBotDifficulty(-1));
        changeBotDifficultyRight.Click.Bind(() => OnChangeBotDifficulty(1));
        readyPanel = SeatCells.Sign(type.Stepper.Object, "ToggleMark").At(48, 9, 22, 22);
        crown = SeatCells.Sign(type.Stepper.Object, "Crown").At(48, 10, 19, 19);
        playerName = SeatCells.Name(row);
        (playerName.Rich, playerName.Shortens) = (false, true);
        elo = Skin.Text(row, "Rating", size: 11).At(104, 31, 130, 17);
        (elo.Color, elo.Wrap) = (Palette.Faded, false);

        faction = SeatFactionCell.Make(row, abilityNote);
        mat = SeatMatCell.Make(row);
        // Remembered here because SetArrows(false) takes the sprites off the fields and
        // SetArrows(true) needs them to put back.
        fieldSprites = faction.Stepper.Field.Sprites;
        LetChoose(faction.Stepper, PreviousFaction, NextFaction);
        LetChoose(mat.Stepper, PreviousPlayerMat, NextPlayerMat);
        removePlayerButton = Skin.IconButton(row, "Remove", "Close").At(639, 17, 26, 26);
        removePlayerButton.Click.Bind(OnRemoveClick);
        Timer = MatChoiceTimer.Make(row);
    }

    /// <summary>The time is short, so the arrows are easier to hit than those of the set-up.</summary>
    static void LetChoose(Stepper field, Action previous, Action next)
    {
        const float arrowSize = 22;
        field.Previous.Click.Bind(previous);
        field.Next.Click.Bind(next);
        field.Field.Click.Bind(next);
        field.Previous.Target!.Rect.SizeDelta = field.Next.Target!.Rect.SizeDelta = new(arrowSize);
    }

    /// <summary>
    /// The middle of a place, counted from the top. With seven places, for example, place 0 would
    /// lie at 1 - 0.5 / 7 = 0.93 and place 6 at 1 - 6.5 / 7 = 0.07.
    /// </summary>
    static float ShareAt(int place) => 1 - (place + 0.5f) / MatAndFactionSelection.MAXIMUM_NUMBER_OF_PLAYERS_WITH_DLC;

    /// <summary>The seats share the height of their window; in higher ones they stand further apart.</summary>
    public void PlaceAt(int place) => Object.Place(new Vector2(0.5f, ShareAt(place)), new(Width, Height));

    /// <summary>The order was drawn: everybody moves at once.</summary>
    public void SlideTo(int place)
    {
        // Read before a running slide is completed, so that the new one starts from where the row
        // stands now.
        float from = Rect.AnchorMin.Y, to = ShareAt(place);
        if (from == to) return;
        Tweens.Complete(this);
        Tweens.To(() => from, share => Object.Place(new Vector2(0.5f, share), new(Width, Height)), to, SlideSeconds, this).Ease(EaseKind.CubicInOut).Unscaled();
    }

    public void EnableAddBotButtons(bool on)
    {
        addBotPanel.SetActive(on && Empty);
        // Only a free seat that offers no bots is dimmed; a taken one keeps its full strength
        // whatever "on" says.
        background.Color = Color.White with { A = !Empty || on ? 1 : 0.6f };
    }

    void ShowEmpty()
    {
        details.SetActive(false);
        free.SetActive(true);
        rim.Object.SetActive(false);
        EnableAddBotButtons(false);
    }

    void ShowTaken(string name, int botLevel)
    {
        details.SetActive(true);
        free.SetActive(false);
        // Empty is already false here, so this hides the bot buttons and also brings the
        // background back to full strength.
        EnableAddBotButtons(false);
        bool isBot = botLevel != Person;
        (playerName.Text, playerName.Color) = (name, IsMine ? TopBar.OwnName : Color.White);
        // A bot has no rating under its name, so the name sits 9 lower, nearer the middle of the
        // row.
        playerName.At(104, isBot ? 18 : 9, 135, 23);
        type.Show(botLevel);
        SetArrows(false);
        // Starts without the button; callers that allow a removal switch it on after the seat is
        // filled.
        SetRemovePlayerButtonState(false);
        ShowPair(Random, Random);
        ShowMark(false);
    }

    void ShowMark(bool ready)
    {
        // Tick and crown share one place, so a ready mark hides the crown. A bot has no PlayerData
        // and gets no crown.
        bool isAdmin = PlayerData is { IsAdmin: true } && !ready;
        readyPanel.Object.SetActive(ready);
        crown.Object.SetActive(isAdmin);
        type.MoveAside(ready || isAdmin);
    }
}
