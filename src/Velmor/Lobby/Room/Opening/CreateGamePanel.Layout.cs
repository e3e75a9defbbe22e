/*
 * Lays out the page for opening a game and switches its look between the two steps. Make builds
 * the parts once, fills the panel's fields and leaves the page inactive; the click handlers rely
 * on those fields. From then on ShowStep is the switch: it stores the step, swaps the two parts
 * and the button's label, and lets ShowKind arrange the two paintings. ShowKind reads the chosen
 * kind from the toggles on the paintings, so the kind is stored nowhere else.
 */
namespace Velmor.Multiplayer;

public partial class CreateGamePanel
{
    const float SlideSeconds = 0.25f;
    static readonly Color notChosen = new(0.6f, 0.57f, 0.54f, 1);

    private protected Page page = null!;
    SceneObject kinds = null!, steps = null!, firstPart = null!, secondPart = null!;
    SceneObject ratingSettings = null!, normalGameSettings = null!, chosenBefore = null!, dvfMarker = null!, backToRoomPanel = null!;
    Label stepName = null!, resultInfo = null!, rankedMark = null!, clockInfo = null!, backToRoomText = null!;
    Toggle synchronousToggle = null!, asynchronousToggle = null!;
    Toggle dvfCheckmark = null!, promoCardsCheckmark = null!, matChoicesCheckmark = null!, privateCheckmark = null!;
    /// <summary>
    /// The synchronous kind is at 0 and the asynchronous one at 1; AddKinds and ShowKind both rely
    /// on this order.
    /// </summary>
    Painting[] paintings = [];
    Choice kindOfResult = null!;
    ELOAmount ratingRange = null!;
    InputField gameName = null!;
    PlayersAmount playersAmount = null!;
    PlayerTime playerTime = null!;
    Image[] stepMarks = [];

    public static CreateGamePanel Make(SceneObject canvas, Lobby lobby)
    {
        Page page = Skin.Page(canvas, "CreateGame", "OpenGame/Title");
        var panel = page.Object.Add<CreateGamePanel>();
        (panel.page, panel.lobby) = (page, lobby);
        page.BackButton.Click.Bind(panel.OnBack);
        page.Offer("OpenGame/Next", panel.OnMain);
        SceneObject sheet = page.Sheet;
        TopBar.Make(sheet);
        panel.AddSteps(sheet);
        panel.AddKinds(sheet);
        panel.AddFirstPart(sheet);
        panel.AddSecondPart(sheet);
        panel.AddBackToRoom(sheet);
        page.Object.SetActive(false);
        return panel;
    }

    void AddSteps(SceneObject sheet)
    {
        steps = Skin.Group(sheet, "Steps").At(400, 12, 276, 26);
        stepName = Faded(steps, "Name", "", 12).At(0, 0, 160, 26);
        stepName.Align = Alignment.MiddleRight;
        stepMarks = [.. Enumerable.Range(0, 2).Select(i => Skin.Picture(steps, $"Step{i + 1}").At(170 + i * 56, 10, 50, 7))];
        foreach (Image mark in stepMarks) (mark.Kind, mark.KeepAspect) = (ImageKind.Sliced, false);
    }

    void AddKinds(SceneObject sheet)
    {
        kinds = Skin.Group(sheet, "Kinds").Growing(8, 54, 670, 478);
        var group = kinds.Add<ToggleGroup>();
        paintings = [AddKind(kinds, group, asynchronous: false), AddKind(kinds, group, asynchronous: true)];
        synchronousToggle = paintings[0].Object.Get<Toggle>()!;
        asynchronousToggle = paintings[1].Object.Get<Toggle>()!;
        // The default is set before the handlers are bound and without notice, so building the
        // page neither plays a click nor redraws.
        synchronousToggle.SetWithoutNotify(true);
        // A change of kind touches both toggles of the group. Only the one that goes on acts, so
        // there is one click sound and one redraw.
        synchronousToggle.Changed.Bind(on => { if (on) ChangeGameType(false); });
        asynchronousToggle.Changed.Bind(on => { if (on) ChangeGameType(true); });
    }

    /// <summary>One of the two kinds of games, as a painting that can be chosen.</summary>
    private protected static Painting AddKind(SceneObject kinds, ToggleGroup group, bool asynchronous)
    {
        // The name is also part of the title's term, as in Lobby/AsynchronousGames, so a new name
        // asks for another text.
        string name = asynchronous ? "Asynchronous" : "Synchronous";
        Sprite? scene = Bundle.Load("graphic_encounters")?.Sprite(asynchronous ? "encounter_34" : "encounter_24");
        Painting painting = Skin.Painting(kinds, name, scene, shade: PaintingShade.Left);
        painting.Show(new(0.5f, asynchronous ? 0.42f : 0.5f));
        SceneObject words = Skin.Group(painting.Object, "Words").Place(new Vector2(0, 0.5f), new(330, 130), new(180, 0));
        Skin.Picture(words, "Sign", asynchronous ? "Mail" : "Clock").At(0, 14, 32, 32);
        Label title = Skin.Title(words, "Title", $"Lobby/{name}Games").At(46, 8, 280, 44);
        title.Size = 32;
        title.Align = Alignment.MiddleLeft;
        title.Wrap = false;
        title.AutoSize = (16, 32);
        Skin.Text(words, "Info", asynchronous ? "Lobby/Play&GoInfo" : "Lobby/Play&StayInfo", PlatformManager.IsMobile ? 15.5f : 13.5f).At(2, 60, 290, 60);
        painting.Object.Add<Image>().Color = Color.Clear;
        SceneObject mark = Skin.Group(painting.Object, "Mark");
        Skin.Rim(mark, Color.Hex("#FFD36A")).Fill(-2, -1, -2, -2);
        Skin.Picture(mark, "Tick", "ToggleMark").Place(new Vector2(1), new(30), new(-28, -26)).TakesPointerHits = false;
        var toggle = painting.Object.Add<Toggle>();
        (toggle.Group, toggle.Mark) = (group, mark);
        return painting;
    }

    void AddFirstPart(SceneObject sheet)
    {
        firstPart = Skin.Panel(sheet, "FirstPart").Growing(682.5f, 53, 271, 415);
        Heading(firstPart, "Result", 10);
        kindOfResult = Skin.Choice(firstPart, "Ranked", "OpenGame/ForFun", "OpenGame/Ranked").At(15, 42, 240, 34);
        kindOfResult.Changed.Bind(_ => OnResultChosen());
        resultInfo = Faded(firstPart, "ResultInfo", "", 11.5f, wrap: true).At(17, 80, 238, 48);
        // Starts at the same height as the info text, but its first row lies at 80 + 54 = 134,
        // below the text's end at 80 + 48 = 128. So both can be shown in a ranked game.
        ratingSettings = Skin.Group(firstPart, "Rating").At(17, 80, 240, 134);
        Faded(ratingSettings, "From", "OpenGame/RatingFrom", 11.5f).At(0, 54, 110, 18);
        Faded(ratingSettings, "To", "OpenGame/RatingTo", 11.5f).At(122, 54, 110, 18);
        Label own = Faded(ratingSettings, "Own", "", 11.5f).At(0, 112, 238, 18);
        ratingRange = ELOAmount.Make(ratingSettings, own, 116, 122).At(-2, 74, 240, 34);
        Heading(firstPart, "Expansion", 238);
        dvfCheckmark = Rule(firstPart, "MoreFactions", 272);
        Emblem(firstPart, Faction.Raruda, 40, 316, 38);
        Emblem(firstPart, Faction.Dovida, 84, 316, 38);
    }

    void AddSecondPart(SceneObject sheet)
    {
        secondPart = Skin.Group(sheet, "SecondPart");
        // Takes the same area as Kinds, so that the form in its lower half lies right under the
        // painting that stays in the upper half.
        SceneObject half = Skin.Group(Skin.Group(secondPart, "Halves").Growing(8, 54, 670, 478), "Lower");
        Half(half, upper: false);
        SceneObject form = Skin.Panel(half, "Details").Fill(-1.5f, -2, -1.5f, -1);
        string[] lines = ["Name", "Seats", "Time"];
        for (int i = 0; i < lines.Length; i++) Faded(form, lines[i] + "Head", $"OpenGame/{lines[i]}Head", 13).At(22, 24 + i * 70, 160, 38);
        gameName = Skin.Input(form, "GameName", "").At(190, 24, 440, 38);
        (gameName.MaxLength, gameName.Shown.Size) = (NameLength, 15);
        gameName.EndEdit.Bind(ApplyProfanityFilter);
        playersAmount = PlayersAmount.Make(form, 42, 50).At(188, 92, 420, 42);
        playerTime = PlayerTime.Make(form).At(190, 164, 190, 40);
        clockInfo = Faded(form, "TimeInfo", "", 12, wrap: true).At(396, 160, 236, 48);

        SceneObject rules = Skin.Panel(secondPart, "Rules").Growing(682.5f, 53, 271, 415);
        normalGameSettings = Skin.Group(rules, "Normal").At(0, 0, 271, 200);
        Heading(normalGameSettings, "Rules", 10);
        promoCardsCheckmark = Rule(normalGameSettings, "PromoCards", 44);
        matChoicesCheckmark = Rule(normalGameSettings, "MatChoices", 92);
        privateCheckmark = Rule(normalGameSettings, "Private", 140);
        // It gets no place here: MoveToStepTwo puts it under the normal rules, or at the top when
        // those are hidden.
        chosenBefore = Skin.Group(rules, "Before");
        Heading(chosenBefore, "ChosenBefore", 10);
        Skin.Picture(chosenBefore, "Award", "Award").At(19, 46, 20, 20);
        rankedMark = Skin.Text(chosenBefore, "RankedMark", size: 13).At(50, 44, 206, 24);
        (rankedMark.Wrap, rankedMark.AutoSize) = (false, (9, 13));
        dvfMarker = Skin.Group(chosenBefore, "ExpansionMark").At(17, 78, 244, 28);
        Emblem(dvfMarker, Faction.Raruda, 0, 0, 18);
        Emblem(dvfMarker, Faction.Dovida, 10, 8, 18);
        Label takesPart = Skin.Text(dvfMarker, "Text", "OpenGame/ExpansionTakesPart", 13).At(33, 1, 206, 24);
        (takesPart.Wrap, takesPart.AutoSize) = (false, (9, 13));
    }

    /// <summary>
    /// By default this covers the same area as Kinds. The two do not collide, because Activate
    /// hides Kinds for a player who has a seat.
    /// </summary>
    private protected void AddBackToRoom(SceneObject sheet, float width = 670)
    {
        SceneObject area = Skin.Group(sheet, "Seated").Growing(8, 54, width, 478);
        backToRoomPanel = Skin.DarkPlate(area, "BackToRoom").Place(new Vector2(0.5f), new(width, 120));
        backToRoomText = Skin.Message(backToRoomPanel, "Text", size: 18).Fill(30, 10, 30, 10);
        // The text takes in the name of a room, so markup in that name is not to be interpreted.
        backToRoomText.Rich = false;
    }

    /// <summary>
    /// The step is stored first because ShowKind, called last, reads it. The label of the main
    /// button is set here each time, which also replaces the one that TellOfSeat writes for a
    /// seated player.
    /// </summary>
    void ShowStep(bool second)
    {
        secondStep = second;
        firstPart.SetActive(!second);
        secondPart.SetActive(second);
        stepName.Term = second ? "OpenGame/HowYouPlay" : "OpenGame/WhatKind";
        page.MainButton.Label.Term = second ? "OpenGame/Open" : "OpenGame/Next";
        // The first mark is filled in both steps, the second only in the second step.
        for (int i = 0; i < stepMarks.Length; i++) stepMarks[i].Sprite = SkinPictures.Get(i == 0 || second ? "SliderFill" : "SliderTrack");
        ShowKind();
    }

    /// <summary>In the second step only the chosen kind is there, in the upper half.</summary>
    void ShowKind()
    {
        for (int i = 0; i < paintings.Length; i++)
        {
            Painting painting = paintings[i];
            // In the first step the synchronous painting is above and the asynchronous one below.
            // In the second the chosen one is above, whichever it is, and the other is hidden.
            bool chosen = painting.Object.Get<Toggle>()!.IsOn, upper = i == 0 || secondStep;
            Light(painting, chosen);
            painting.Object.SetActive(chosen || !secondStep);
            // The kind is locked in the second step, since MoveToStepTwo has already set the
            // clock's unit and limits from it.
            painting.Object.Get<Toggle>()!.Interactable = !secondStep;
            painting.Object.Get<Toggle>()!.Mark!.SetActive(chosen && !secondStep);
            Half(painting.Object, upper);
            Tweens.Complete(painting);
            // Only the asynchronous painting has a way to go, as the synchronous one is in the
            // upper half already. Half must have run before, because SlideUp takes the offsets it
            // finds as the end of the move.
            if (i == 1 && chosen && secondStep) SlideUp(painting);
        }
    }

    private protected static void Light(Painting painting, bool on)
    {
        painting.Picture.Color = on ? Color.White : notChosen;
        // The path repeats the names given in AddKind. If only one side is renamed, the title is
        // not found and this line throws.
        painting.Object.Find("Words/Title")!.Get<Label>()!.Color = on ? Palette.Brass : Palette.Light;
    }

    /// <summary>From the lower half to the upper one.</summary>
    static void SlideUp(Painting painting)
    {
        RectTransform rect = painting.Rect;
        // The way runs from minus one height to 0. A painting 236 high is first drawn 236 below
        // its new place, near where it lay in the first step, and rises to the offsets read here.
        float way = -rect.Size.Y;
        (Vector2 min, Vector2 max) = (rect.OffsetMin, rect.OffsetMax);
        Tweens.To(() => way, Move, 0, SlideSeconds, painting).Unscaled();

        void Move(float left) => (rect.OffsetMin, rect.OffsetMax) = (min + new Vector2(0, left), max + new Vector2(0, left));
    }

    /// <summary>
    /// The anchors split the parent at its middle, and each half gives up 3 there, which leaves a
    /// gap of 6. In a parent 478 high each half gets 239 - 3 = 236.
    /// </summary>
    private protected static void Half(SceneObject target, bool upper)
    {
        RectTransform rect = target.Rect;
        (rect.AnchorMin, rect.AnchorMax) = (new(0, upper ? 0.5f : 0), new(1, upper ? 1 : 0.5f));
        (rect.OffsetMin, rect.OffsetMax) = (new(0, upper ? 3 : 0), new(0, upper ? 0 : -3));
    }

    static void Heading(SceneObject panel, string name, float y)
    {
        Label heading = Skin.Title(panel, name + "Title", $"OpenGame/{name}Title").At(17, y, 236, 26);
        (heading.Align, heading.Wrap, heading.AutoSize) = (Alignment.MiddleLeft, false, (10, 18));
    }

    /// <summary>
    /// One name leads to two terms: MatChoices reads OpenGame/MatChoices for the toggle and
    /// OpenGame/MatChoicesInfo for the line under it. That line ends at y + 36, so rows 48 apart
    /// leave 12 free.
    /// </summary>
    static Toggle Rule(SceneObject rules, string name, float y)
    {
        Toggle toggle = Skin.Toggle(rules, name, $"OpenGame/{name}").At(15, y, 240, 24);
        Label info = Faded(rules, name + "Info", $"OpenGame/{name}Info", 10.5f).At(39, y + 20, 218, 16);
        info.AutoSize = (8, 10.5f);
        toggle.Changed.Bind(static _ => PlayClick());
        return toggle;
    }

    /// <summary>
    /// Text that is too long may shrink to 70 percent of its size: 12 goes down to 8.4.
    /// </summary>
    private protected static Label Faded(SceneObject parent, string name, string term, float size, bool wrap = false)
    {
        Label text = Skin.Text(parent, name, term, size);
        (text.Color, text.Wrap, text.AutoSize) = (Palette.Faded, wrap, (size * 0.7f, size));
        return text;
    }

    /// <summary>
    /// The faction written as text picks the sprite, such as RarudaLogo. An emblem only decorates,
    /// so it takes no pointer hits.
    /// </summary>
    private protected static void Emblem(SceneObject parent, Faction faction, float x, float y, float size) =>
        Skin.Picture(parent, $"{faction}Emblem", $"{faction}Logo").At(x, y, size, size).TakesPointerHits = false;
}
