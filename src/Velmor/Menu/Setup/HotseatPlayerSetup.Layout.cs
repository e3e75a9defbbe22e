public sealed partial class HotseatPlayerSetup
{
    /// <summary>
    /// The width equals SeatsWidth of the panel, so the positions of the column heads and of the
    /// cells share one scale.
    /// </summary>
    const float Width = 670, Height = 60;

    SceneObject addPlayerGroup = null!, playerDetailedGroup = null!, DVFExpansionInfo = null!;
    Image background = null!;
    Image[] bannedRims = [];
    InputField playerName = null!;
    SeatTypeCell typeCell = null!;
    SeatFactionCell factionCell = null!;
    SeatMatCell matCell = null!;
    Button removePlayer = null!;

    /// <summary>
    /// Builds the row without knowing the panel, which arrives later through Initialize. The
    /// handlers bound here use it, so they must not run before that.
    /// </summary>
    public static HotseatPlayerSetup Make(SceneObject seats, int index, HotseatAbilityChangeInfoMaximized abilityNote)
    {
        SceneObject row = Skin.DarkPlate(seats, $"Seat{index + 1}");
        var seat = row.Add<HotseatPlayerSetup>();
        seat.background = row.Get<Image>()!;
        seat.PlaceAt(index);
        seat.DVFExpansionInfo = Skin.Message(row, "ExpansionInfo", "MainMenu/SeatsOfExpansion", 12).Object;
        seat.DVFExpansionInfo.Get<Label>()!.Color = Palette.Faded;
        seat.DVFExpansionInfo.SetActive(false);
        seat.AddOffers(row);

        SceneObject details = seat.playerDetailedGroup = Skin.Group(row, "Details");
        // The first seat gets no arrows and no remove button. This stays right although rows are
        // reordered, because a removal moves the rows from the removed id onwards, and the first
        // seat can't be removed.
        seat.AddType(details, hasArrows: index > 0);
        seat.playerName = Skin.Input(details, "Name", "").At(100, 14, 142, 32);
        // Typing is cleaned at once, while empty and generic names wait for the end of the edit.
        // Otherwise a name could not be deleted to write another.
        seat.playerName.Changed.Bind(seat.OnNameTyped);
        seat.playerName.EndEdit.Bind(_ => seat.CheckPlayerName());
        if (PlatformManager.IsStandalone) seat.playerName.Object.Add<PointerTrigger>().Click.Bind(_ => seat.OfferNameToReplace());
        Stepper faction = seat.AddFaction(details, abilityNote), mat = seat.AddMat(details);
        // The frames lie around both cells because a ban concerns the pair. ShowBalance switches
        // them together.
        seat.bannedRims = [Skin.Rim(faction.Object, HotseatPanelController.bannedMatColor), Skin.Rim(mat.Object, HotseatPanelController.bannedMatColor)];
        seat.removePlayer = Skin.IconButton(details, "Remove", "Close").At(639, 17, 26, 26);
        seat.removePlayer.Click.Bind(seat.OnPlayerRemoved);
        seat.removePlayer.Object.SetActive(index > 0);
        // Has to come last, as it goes through the steppers that were made above.
        if (PlatformManager.IsMobile) seat.FitToFingers(faction, mat);
        return seat;
    }

    /// <summary>The seats share the height that their window has.</summary>
    void PlaceAt(int index) => Object.Place(new Vector2(0.5f, 1 - (index + 0.5f) / HotseatPanelController.MAXIMUM_NUMBER_OF_PLAYERS), new(Width, Height));

    void AddOffers(SceneObject row)
    {
        // The four buttons start at 12, 176, 340 and 504. The last one ends at 658, just within
        // the row's 670.
        const float first = 12, step = 164, width = 154, height = 34;
        addPlayerGroup = Skin.Group(row, "Add");
        for (int type = 0; type < Types; type++)
        {
            // A for loop has a single variable for all its rounds. Without this copy every button
            // would add type 4, the value after the loop, instead of its own.
            int added = type;
            // Type 0 is the person, so bot types are one ahead of AIDifficulty: type 1 is named
            // after difficulty 0.
            string name = type == Human ? "Player" : $"Bot{(AIDifficulty)(type - 1)}";
            Button button = Skin.Button(addPlayerGroup, name, "").At(first + type * step, (Height - height) / 2, width, height);
            button.Object.Add<OfferText>().Type = type;
            button.Click.Bind(() => OnPlayerAdded(added));
        }
    }

    /// <summary>"+ Bot Easy" in the language of the player; phones leave the sign out.</summary>
    sealed class OfferText : Component
    {
        public int Type;

        protected override void OnEnabled()
        {
            // Written whenever the offer is enabled, so it follows a language that changed while
            // it was hidden.
            string offered = Type == Human ? Texts.Get("Common/Player") : PlayerNames.WithLevel(Texts.Get("Common/Bot"), Type);
            Object.Get<Button>()!.Label.Text = PlatformManager.IsMobile ? offered : "+ " + offered;
        }
    }

    void AddType(SceneObject details, bool hasArrows)
    {
        typeCell = SeatTypeCell.Make(details);
        Stepper type = typeCell.Stepper;
        type.HasArrows = hasArrows;
        if (!hasArrows) type.Field.Sprites = null;   // nothing happens there
        type.Previous.Click.Bind(OnPreviousPlayerTypeClicked);
        type.Next.Click.Bind(OnNextPlayerTypeClicked);
        // A click on the field acts like the right arrow, since there is no picker for types.
        if (hasArrows) type.Field.Click.Bind(OnNextPlayerTypeClicked);
    }

    Stepper AddFaction(SceneObject details, HotseatAbilityChangeInfoMaximized abilityNote)
    {
        factionCell = SeatFactionCell.Make(details, abilityNote);
        Stepper faction = factionCell.Stepper;
        faction.Previous.Click.Bind(OnPreviousFactionButtonClicked);
        faction.Next.Click.Bind(OnNextFactionButtonClicked);
        // On phones LongPress handles the click on the field instead, to tell taps from longer
        // presses.
        if (PlatformManager.IsStandalone) LeadFurther(faction, OnFactionDetailsClicked);
        return faction;
    }

    Stepper AddMat(SceneObject details)
    {
        matCell = SeatMatCell.Make(details);
        Stepper mat = matCell.Stepper;
        mat.Previous.Click.Bind(OnPreviousPlayerMatButtonClicked);
        mat.Next.Click.Bind(OnNextPlayerMatButtonClicked);
        if (PlatformManager.IsStandalone) LeadFurther(mat, OnPlayerMatDetailsClicked);
        return mat;
    }

    /// <summary>A click between the arrows opens more; an eye says so while the pointer is there.</summary>
    static void LeadFurther(Stepper cell, Action open)
    {
        // The arrows keep their own handlers, so stepping doesn't open the picker.
        cell.Field.Click.Bind(open);
        Image eye = SeatCells.Sign(cell.Object, "Eye").Place(new(1, 0), new(13, 13), new(-13, 8));
        eye.Object.SetActive(false);
        var pointer = cell.Object.Add<PointerEventsController>();
        pointer.buttonHoover += () => eye.Object.SetActive(true);
        pointer.buttonHooverExit += () => eye.Object.SetActive(false);
    }
}
