public sealed partial class HotseatPlayerSetup
{
    const float Width = 670, Height = 60;

    SceneObject addPlayerGroup = null!, playerDetailedGroup = null!, DVFExpansionInfo = null!, personSign = null!, botSign = null!, orderPill = null!;
    Image background = null!, factionImage = null!;
    Image[] levelBars = [], bannedRims = [];
    InputField playerName = null!;
    Painting factionPainting = null!;
    Label factionMatName = null!, playerMatName = null!, orderText = null!;
    HotseatAbilityChangeInfo abilityChangeInfo = null!;
    Button removePlayer = null!;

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
        seat.AddType(details, hasArrows: index > 0);
        seat.playerName = Skin.Input(details, "Name", "").At(100, 14, 142, 32);
        seat.playerName.Changed.Bind(seat.OnNameTyped);
        seat.playerName.EndEdit.Bind(_ => seat.CheckPlayerName());
        Stepper faction = seat.AddFaction(details, abilityNote), mat = seat.AddMat(details);
        seat.bannedRims = [Skin.Rim(faction.Object, HotseatPanelController.bannedMatColor), Skin.Rim(mat.Object, HotseatPanelController.bannedMatColor)];
        seat.removePlayer = Skin.IconButton(details, "Remove", "Close").At(639, 17, 26, 26);
        seat.removePlayer.Click.Bind(seat.OnPlayerRemoved);
        seat.removePlayer.Object.SetActive(index > 0);
        if (PlatformManager.IsMobile) seat.FitToFingers(faction, mat);
        return seat;
    }

    /// <summary>The seats share the height that their window has.</summary>
    void PlaceAt(int index) => Object.Place(new Vector2(0.5f, 1 - (index + 0.5f) / HotseatPanelController.MAXIMUM_NUMBER_OF_PLAYERS), new(Width, Height));

    void AddOffers(SceneObject row)
    {
        const float first = 12, step = 164, width = 154, height = 34;
        addPlayerGroup = Skin.Group(row, "Add");
        for (int type = 0; type < Types; type++)
        {
            int added = type;
            Button button = Skin.Button(addPlayerGroup, type == Human ? "Player" : $"Bot{(AIDifficulty)(type - 1)}", "").At(first + type * step, (Height - height) / 2, width, height);
            button.Object.Add<OfferText>().Type = type;
            button.Click.Bind(() => OnPlayerAdded(added));
        }
    }

    /// <summary>"+ Bot Easy" in the language of the player.</summary>
    sealed class OfferText : Component
    {
        public int Type;

        protected override void OnEnabled() =>
            Object.Get<Button>()!.Label.Text = "+ " + (Type == Human ? Texts.Get("Common/Player") : PlayerNames.WithLevel(Texts.Get("Common/Bot"), Type));
    }

    void AddType(SceneObject details, bool hasArrows)
    {
        Stepper type = Skin.Stepper(details, "Type").At(10, 10, 84, 40);
        type.HasArrows = hasArrows;
        if (!hasArrows) type.Field.Sprites = null;   // nothing happens there
        type.Previous.Click.Bind(OnPreviousPlayerTypeClicked);
        type.Next.Click.Bind(OnNextPlayerTypeClicked);
        if (hasArrows) type.Field.Click.Bind(OnNextPlayerTypeClicked);
        personSign = Sign(type.Object, "Person").At(30, 8, 24, 24).Object;
        botSign = Skin.Group(type.Object, "Bot");
        Sign(botSign, "Bot").At(30, 4, 24, 24);
        levelBars = [.. Enumerable.Range(0, 3).Select(i => Sign(botSign, "SliderFill").At(27 + i * 10.5f, 29, 9, 5))];
        foreach (Image bar in levelBars) (bar.Kind, bar.KeepAspect) = (ImageKind.Sliced, false);
    }

    Stepper AddFaction(SceneObject details, HotseatAbilityChangeInfoMaximized abilityNote)
    {
        Stepper faction = Skin.Stepper(details, "Faction").At(248, 5, 214, 50);
        factionPainting = Skin.Painting(faction.Object, "Picture", shade: PaintingShade.Left);
        factionPainting.Show(new(0.475f, 0.505f), 2.1f);
        factionPainting.Transform.SiblingIndex = 0;
        factionImage = Sign(faction.Object, "").At(26, 9, 32, 32);
        factionMatName = Name(faction.Object).At(64, 10, 108, 30);
        factionMatName.Size = 14;
        abilityChangeInfo = HotseatAbilityChangeInfo.Make(faction.Object, abilityNote);
        faction.Previous.Click.Bind(OnPreviousFactionButtonClicked);
        faction.Next.Click.Bind(OnNextFactionButtonClicked);
        if (PlatformManager.IsStandalone) LeadFurther(faction, OnFactionDetailsClicked);
        return faction;
    }

    Stepper AddMat(SceneObject details)
    {
        Stepper mat = Skin.Stepper(details, "PlayerMat").At(468, 10, 166, 40);
        playerMatName = Name(mat.Object).At(27, 5, 86, 30);
        playerMatName.AutoSize = (9, 12.5f);
        orderPill = Skin.Pill(mat.Object, "Order").At(114, 10, 26, 20);
        orderText = Name(orderPill).Fill(2, 1, 2, 1);
        (orderText.Size, orderText.Color, orderText.Align) = (11, Palette.Brass, Alignment.MiddleCenter);
        mat.Previous.Click.Bind(OnPreviousPlayerMatButtonClicked);
        mat.Next.Click.Bind(OnNextPlayerMatButtonClicked);
        if (PlatformManager.IsStandalone) LeadFurther(mat, OnPlayerMatDetailsClicked);
        return mat;
    }

    /// <summary>A click between the arrows opens more; an eye says so while the pointer is there.</summary>
    static void LeadFurther(Stepper cell, Action open)
    {
        cell.Field.Click.Bind(open);
        Image eye = Sign(cell.Object, "Eye").Place(new(1, 0), new(13, 13), new(-13, 8));
        eye.Object.SetActive(false);
        var pointer = cell.Object.Add<PointerEventsController>();
        pointer.buttonHoover += () => eye.Object.SetActive(true);
        pointer.buttonHooverExit += () => eye.Object.SetActive(false);
    }

    static Label Name(SceneObject parent)
    {
        Label name = Skin.Text(parent, "Text");
        (name.Font, name.Wrap, name.AutoSize) = ("BodyBold", false, (9, 14));
        return name;
    }

    static Image Sign(SceneObject parent, string sprite)
    {
        Image sign = Skin.Picture(parent, sprite == "" ? "Sign" : sprite, sprite);
        sign.TakesPointerHits = false;
        return sign;
    }
}
