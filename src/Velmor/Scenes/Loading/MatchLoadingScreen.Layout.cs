/*
 * Builds the widget tree of the match loading screen and leaves the references in fields that the
 * rest of the class fills, shows and hides. Build adds the component to a new group, then makes
 * the background, the content with its two columns of cards, and the foot. The order counts: a
 * column must exist before its cards, and ContentHolder before AddFoot. Cards are stacked in the
 * order in which the Add methods run. The small helpers at the end give columns, cards, headings
 * and numbers one common look.
 */
namespace Velmor.UI;

public abstract partial class MatchLoadingScreen
{
    /// <summary>Both columns leave the right half of the picture free: the leader and the walker stand there.</summary>
    const float ColumnWidth = 220;
    /// <summary>
    /// Used twice: between the two columns and between the cards within a column.
    /// </summary>
    protected const float PanelGap = 8;

    /// <summary>
    /// These references are null from Add&lt;T&gt; until Build has gone through, so nothing may
    /// read them earlier.
    /// </summary>
    public SceneObject Background = null!;
    protected Image BackgroundPicture = null!, FactionEmblem = null!, StructureBonusIcon = null!;
    protected SceneObject ContentHolder = null!, Panels = null!;
    protected SceneObject MultiplayerInfo = null!, StructureBonusPanel = null!, ObjectivePanel = null!, FactionAbilityPanel = null!;
    /// <summary>
    /// tipsObject and CountdownPanel share one place, so ShowCountdown always switches them against
    /// each other. Progress and StartButton share another.
    /// </summary>
    protected SceneObject gameReady = null!, tipsObject = null!, CountdownPanel = null!, Progress = null!;
    protected LoadingPlayerList PlayerList = null!;
    protected Label FactionAbilityName = null!, FactionAbilityDescription = null!, StructureBonusTitle = null!, StructureBonusDescription = null!;
    /// <summary>
    /// Empty until AddObjectives has run; then the same index in both arrays belongs to the same
    /// objective.
    /// </summary>
    protected Label[] ObjectiveTitles = [], ObjectiveDescriptions = [];
    protected Label CurrentStateInfo = null!, matFactionName = null!, matPlayerName = null!, gameReadyTitle = null!, playAndStayConnectingTimer = null!;
    protected Label startCoins = null!, startPopularity = null!, startPower = null!, startAmmo = null!;
    protected Sprite?[] FactionLogos = [], StructureBonusSymbols = [];
    public Slider LoadingProgressSlider = null!;
    public Button StartButton = null!;

    /// <summary>
    /// T must be a concrete screen. It gets the whole tree from here, so a subclass only has to
    /// fill or rearrange it.
    /// </summary>
    protected static T Build<T>(SceneObject parent, string name) where T : MatchLoadingScreen, new()
    {
        SceneObject screen = Skin.Group(parent, name);
        var made = screen.Add<T>();
        // Enum.GetValues sorts by value, so a faction's own value fits as index only while the
        // values run from 0 without a gap.
        made.FactionLogos = [.. Enum.GetValues<Faction>().Select(faction => SkinPictures.Get($"{faction}Logo"))];
        // Cards count from 1 and the array from 0: StructureBonus1 lies at index 0,
        // StructureBonus6 at index 5.
        made.StructureBonusSymbols = [.. Enumerable.Range(1, 6).Select(card => BoardPictures.Get($"StructureBonus{card}"))];

        made.Background = Skin.Group(screen, "Background");
        made.Background.Add<Image>().Color = Palette.Night;
        made.BackgroundPicture = Skin.Picture(made.Background, "Picture");
        // The same colour as the plain image behind it, so without a sprite the two cannot be told
        // apart.
        made.BackgroundPicture.Color = Palette.Night;
        // Keeps the proportions and covers the whole parent; what is too much hangs over the edge
        // instead of leaving bars.
        made.BackgroundPicture.Object.Add<AspectFitter>().Mode = AspectMode.EnvelopeParent;

        made.ContentHolder = Skin.Group(screen, "Content");
        made.Panels = Skin.Row(made.ContentHolder, "Panels", PanelGap, Alignment.UpperLeft);
        made.Panels.Rect.Pivot = new(0, 1);
        // The 108 keeps the lower edge clear of the foot: its boxes are 68 high around a middle at
        // 58, so they end at 92, 16 below the panels.
        made.Panels.Fill(26, 108, 26, 18);
        SceneObject left = Column(made.Panels, "OwnFaction"), right = Column(made.Panels, "Players");
        made.AddOwnFaction(left);
        made.AddStructureBonus(left);
        made.PlayerList = LoadingPlayerList.Template.Make(Card(right, "PlayerList"));
        made.AddObjectives(right);
        made.AddFoot();
        return made;
    }

    void AddOwnFaction(SceneObject column)
    {
        MultiplayerInfo = Card(column, "MultiplayerInfo");
        SceneObject head = Skin.Row(MultiplayerInfo, "Head", 10);
        FactionEmblem = Skin.Picture(head, "Emblem");
        FactionEmblem.Object.KeepWidth(48, 48);
        SceneObject names = Skin.Column(head, "Names", 0);
        matFactionName = Heading(names, "Faction", 22);
        matPlayerName = Skin.Text(names, "PlayerMat", size: 13);
        matPlayerName.Color = Palette.Faded;

        FactionAbilityPanel = Skin.Column(MultiplayerInfo, "Ability", 2);
        FactionAbilityName = Heading(FactionAbilityPanel, "Name", 15);
        FactionAbilityDescription = Skin.Text(FactionAbilityPanel, "Description");

        gameReady = Skin.Column(MultiplayerInfo, "StartingValues", 4);
        // This title gets no term here, unlike the fixed card titles; its text has to be set when
        // the screen is filled.
        gameReadyTitle = Heading(gameReady, "Title", 15);
        // Four pairs of sign and number need 4 * (20 + 22) plus seven gaps of 3, that is 189. The
        // card offers 220 - 2 * 14 = 192, so a wider number or gap no longer fits.
        SceneObject values = Skin.Row(gameReady, "Values", 3);
        startPower = Value(values, "Power");
        startAmmo = Value(values, "CombatCard");
        startCoins = Value(values, "Coin");
        startPopularity = Value(values, "Popularity");
    }

    void AddObjectives(SceneObject column)
    {
        ObjectivePanel = Card(column, "Objectives");
        Heading(ObjectivePanel, "Title", 17).Term = "GameScene/YourObjectives";
        ObjectiveTitles = new Label[2];
        ObjectiveDescriptions = new Label[2];
        for (int i = 0; i < 2; i++)
        {
            ObjectiveTitles[i] = Heading(ObjectivePanel, $"Title{i + 1}", 13);
            ObjectiveDescriptions[i] = Skin.Text(ObjectivePanel, $"Description{i + 1}", size: 11);
        }
    }

    void AddStructureBonus(SceneObject column)
    {
        StructureBonusPanel = Card(column, "StructureBonus");
        Heading(StructureBonusPanel, "Title", 17).Term = "GameScene/StructureBonus";
        SceneObject row = Skin.Row(StructureBonusPanel, "Row", 10);
        StructureBonusIcon = Skin.Picture(row, "Icon");
        StructureBonusIcon.Object.KeepWidth(36, 36);
        SceneObject texts = Skin.Column(row, "Texts", 2);
        // The texts take the width left beside the icon: 192 inside the card, less 36 for the icon
        // and 10 for the gap, makes 146.
        texts.Add<LayoutElement>().FlexibleWidth = 1;
        StructureBonusTitle = Heading(texts, "Name", 13);
        StructureBonusDescription = Skin.Text(texts, "Description", size: 11);
    }

    /// <summary>Tip, progress and start button in one line at the lower edge.</summary>
    void AddFoot()
    {
        // The middle at -134 and the width of 640 reach from -454 to 186; Progress reaches from
        // 204 to 454. Together they are centred, with a gap of 18. Change one and the other must
        // follow.
        tipsObject = Skin.Parchment(ContentHolder, "Tip").Place(new(0.5f, 0), new(640, 68), new(-134, 58));
        CurrentStateInfo = Skin.Text(tipsObject, "Text", size: 14).Fill(24, 8, 24, 8);
        (CurrentStateInfo.Color, CurrentStateInfo.Font, CurrentStateInfo.AutoSize) = (Palette.Ink, "Text", (9, 14));

        // Same place and size as the tip, which it replaces while the countdown runs.
        CountdownPanel = Skin.Panel(ContentHolder, "Countdown").Place(new(0.5f, 0), new(640, 68), new(-134, 58));
        // The time ends at 24 + 90 = 114 and the reason starts at 126, so a longer time needs both
        // changed.
        playAndStayConnectingTimer = Skin.Title(CountdownPanel, "Time").At(24, 8, 90, 52);
        playAndStayConnectingTimer.Size = 30;
        Label reason = Skin.Text(CountdownPanel, "Reason", "GameScene/StartInTime", 14).Fill(126, 8, 24, 8);
        reason.AutoSize = (9, 14);
        CountdownPanel.SetActive(false);

        Progress = Skin.Panel(ContentHolder, "Progress").Place(new(0.5f, 0), new(250, 68), new(329, 58));
        Skin.Message(Progress, "Label", "GameScene/Loading").Fill(20, 32, 20, 8);
        // Takes the progress of the scene load as a fraction; with whole numbers the bar would
        // only know empty and full. It fills 12 to 32 of the height, and the label above starts at
        // 32.
        LoadingProgressSlider = Skin.Slider(Progress, "Slider", 0, 1, wholeNumbers: false).Fill(20, 12, 20, 36);
        // The bar only displays: the loading routine moves it, not the player.
        LoadingProgressSlider.Interactable = false;
        LoadingProgressSlider.Handle?.SetActive(false);
        // Lies over Progress, so whoever shows one has to hide the other, as
        // SetLoadingAsyncOperation does at the start.
        StartButton = Skin.Button(ContentHolder, "Start", "GameScene/StartGame", ButtonKind.Main).Place(new(0.5f, 0), new(250, 62), new(329, 58));
        StartButton.Label!.AutoSize = (14, 26);
        StartButton.Click.Bind(OnStartButton);
    }

    static SceneObject Column(SceneObject panels, string name)
    {
        SceneObject column = Skin.Column(panels, name, PanelGap);
        column.KeepWidth(ColumnWidth);
        return column;
    }

    static SceneObject Card(SceneObject column, string name)
    {
        SceneObject card = Skin.Panel(column, name);
        var layout = card.Add<VerticalLayoutGroup>();
        (layout.Padding, layout.Spacing) = (new(14, 14, 10, 12), 5);
        // Children are stretched to the width of the card, while their height follows from their
        // content.
        layout.ControlWidth = layout.ControlHeight = layout.ExpandWidth = true;
        return card;
    }

    /// <summary>
    /// Sets no text: the caller gives a Term for a fixed title or keeps the label to fill it later.
    /// </summary>
    static Label Heading(SceneObject parent, string name, float size)
    {
        Label heading = Skin.Title(parent, name);
        (heading.Size, heading.Align) = (size, Alignment.MiddleLeft);
        return heading;
    }

    /// <summary>
    /// The sign names both the picture and the label: "Power" makes the object "PowerSign" with the
    /// picture "Power", and beside it the label "Power".
    /// </summary>
    static Label Value(SceneObject row, string sign)
    {
        Skin.Picture(row, sign + "Sign", sign).Object.KeepWidth(20, 20);
        Label number = Skin.Text(row, sign, size: 17);
        number.Font = "BodyBold";
        number.Object.KeepWidth(22);
        return number;
    }
}
