/*
 * Lays out the phone page on which a game is opened, divided into numbered steps: the kind of
 * game, what its result means, and the seats, time and rules. Make builds all the controls once
 * and leaves the page hidden. ShowStep then brings the page in line with the current step,
 * ShowKinds lights the paintings by the chosen kind, and ShowSeat overrides the first step for a
 * player who already sits in a room.
 */
namespace Velmor.Multiplayer;

public sealed partial class CreateGamePanelMobile
{
    /// <summary>
    /// Index of the ranked part in the result choice. It must match the order of the terms handed
    /// to Skin.Choice in AddResult, where ForFun is 0 and Ranked is 1.
    /// </summary>
    const int RankedPart = 1;
    const float Left = 8, Width = 944;

    /// <summary>
    /// Steps count from 1 and the array from 0, so step n lies at index n - 1.
    /// </summary>
    readonly SceneObject[] steps = new SceneObject[LastStep];
    Painting[] paintings = [];
    ToggleGroup gameTypes = null!;
    Choice result = null!;
    SceneObject rangeObject = null!, normalGameSettings = null!;
    Label resultInfo = null!, clockInfo = null!, stepText = null!;
    ELOAmount ratingRange = null!;
    Toggle dvfToggle = null!, promoCardsToggle = null!, matChoicesToggle = null!, privateToggle = null!;
    PlayersAmount playersAmount = null!;
    PlayerTimeMobile playerTime = null!;
    Button backButton = null!;

    public static new CreateGamePanelMobile Make(SceneObject canvas, Lobby lobby)
    {
        Page page = Skin.Page(canvas, "CreateGame", "OpenGame/Title");
        page.CanBeLow = true;
        var panel = page.Object.Add<CreateGamePanelMobile>();
        (panel.page, panel.lobby) = (page, lobby);
        TopBar.Make(page.Sheet);
        page.BackButton.Click.Bind(panel.OnBack);
        page.Offer("OpenGame/Next", panel.OnMain);
        panel.backButton = Skin.SignButton(page.Sheet, "BackStep", "Common/Back", "Back", 22).AtFoot(Left, 476, 180, 52);
        panel.backButton.Label.AutoSize = (10, 16);
        panel.backButton.Click.Bind(panel.OnBackStepCliked);
        panel.stepText = Skin.Text(page.Sheet, "StepNumber", size: 20).AtFoot(400, 480, 100, 44);
        (panel.stepText.Font, panel.stepText.Color, panel.stepText.Align) = ("BodyBold", Palette.Brass, Alignment.MiddleCenter);
        // All groups take the same place, as ShowStep leaves just one of them active.
        for (int i = 0; i < LastStep; i++) panel.steps[i] = Skin.Group(page.Sheet, $"Step{i + 1}").Growing(Left, 54, Width, 410);
        panel.AddTypes(panel.steps[0]);
        panel.AddResult(Skin.Panel(panel.steps[1], "Panel").Fill(-1.5f, -2, -1.5f, -1));
        panel.AddRules(Skin.Panel(panel.steps[2], "Panel").Fill(-1.5f, -2, -1.5f, -1));
        panel.AddBackToRoom(page.Sheet, Width);
        // Has to follow AddRules, which creates playerTime.
        panel.playerTime.AddPicker(page);
        // Switched off last, when all the parts are in place; the page stays unseen until it is
        // activated.
        page.Object.SetActive(false);
        return panel;
    }

    void AddTypes(SceneObject area)
    {
        gameTypes = area.Add<ToggleGroup>();
        // Lets the page begin with no kind chosen. ShowStep counts on this and blocks the main
        // button until there is one, and ShowKinds lights both paintings meanwhile.
        gameTypes.AllowAllOff = true;
        // The order matters below: index 0 is the synchronous kind, which gets the upper half and
        // OnPlayAndStayClicked, and index 1 the asynchronous one with OnPlayAndGoClicked.
        paintings = [AddKind(area, gameTypes, asynchronous: false), AddKind(area, gameTypes, asynchronous: true)];
        for (int i = 0; i < paintings.Length; i++) Half(paintings[i].Object, upper: i == 0);
        paintings[0].Object.Get<Toggle>()!.Changed.Bind(OnPlayAndStayClicked);
        paintings[1].Object.Get<Toggle>()!.Changed.Bind(OnPlayAndGoClicked);
    }

    void AddResult(SceneObject panel)
    {
        Label title = Skin.Title(panel, "Title", "OpenGame/ResultTitle").At(24, 16, 400, 30);
        (title.Align, title.Wrap, title.AutoSize) = (Alignment.MiddleLeft, false, (12, 21));
        result = Skin.Choice(panel, "Ranked", "OpenGame/ForFun", "OpenGame/Ranked").At(22, 54, 390, 48);
        foreach (Toggle part in result.Parts) part.Object.GetInChildren<Label>()!.AutoSize = (10, 17);
        // The choice reports the index of the pressed part, and whatever is not RankedPart counts
        // as a normal game.
        result.Changed.Bind(part =>
        {
            PlayClick();
            if (part == RankedPart) OnRankedGameClicked(true);
            else OnNormalGameClicked(true);
        });
        resultInfo = Faded(panel, "ResultInfo", "", 14.5f, wrap: true).At(24, 112, 390, 44);
        rangeObject = Skin.Group(panel, "Range").At(500, 20, 430, 130);
        Faded(rangeObject, "From", "OpenGame/RatingFrom", 14.5f).At(2, 4, 190, 24);
        Faded(rangeObject, "To", "OpenGame/RatingTo", 14.5f).At(212, 4, 190, 24);
        ratingRange = ELOAmount.Make(rangeObject, Faded(rangeObject, "Own", "", 14.5f).At(2, 92, 410, 24), 200, 210, 48).At(0, 34, 430, 48);
        dvfToggle = Rule(panel, "MoreFactions", 24, 190);
        Emblem(panel, Faction.Raruda, 500, 184, 56);
        Emblem(panel, Faction.Dovida, 566, 184, 56);
    }

    void AddRules(SceneObject panel)
    {
        Faded(panel, "SeatsHead", "OpenGame/SeatsHead", 16).At(24, 26, 180, 44);
        playersAmount = PlayersAmount.Make(panel, 54, 70).At(220, 20, 640, 54);
        Faded(panel, "TimeHead", "OpenGame/TimeHead", 16).At(24, 106, 180, 48);
        playerTime = PlayerTimeMobile.Make(panel, 222, 104);
        clockInfo = Faded(panel, "TimeInfo", "", 14.5f, wrap: true).At(450, 104, 470, 50);
        // Holds the three rules below in one object, so that they can be switched on or off
        // together.
        normalGameSettings = Skin.Group(panel, "Normal");
        promoCardsToggle = Rule(normalGameSettings, "PromoCards", 24, 190);
        matChoicesToggle = Rule(normalGameSettings, "MatChoices", 24, 258);
        privateToggle = Rule(normalGameSettings, "Private", 480, 190);
    }

    /// <summary>As large as fingers need it; a tap anywhere on the line counts.</summary>
    static Toggle Rule(SceneObject panel, string name, float x, float y)
    {
        const float scale = 1.35f, width = 300, height = 42;
        // The scale works around the centre, so the centre is worked out from the enlarged size to
        // keep x and y as the upper left corner. PromoCards at 24, 190 becomes 405 by 56.7 with
        // its centre at 226.5, -218.35, and so ends at 246.7, above MatChoices at 258.
        SceneObject rule = Skin.Group(panel, name + "Rule").Place(new Vector2(0, 1), new(width, height), new(x + width * scale / 2, -y - height * scale / 2));
        rule.Transform.LocalScale = new(scale, scale, 1);
        Toggle toggle = Skin.Toggle(rule, name, $"OpenGame/{name}").At(0, 0, width, 24);
        toggle.Changed.Bind(static _ => PlayClick());
        Faded(rule, name + "Info", $"OpenGame/{name}Info", 10.5f).At(24, 20, width - 24, 16);
        return toggle;
    }

    void ShowStep()
    {
        // The group at index i belongs to step i + 1; the others go off in the same pass.
        for (int i = 0; i < LastStep; i++) steps[i].SetActive(i + 1 == step);
        stepText.Text = $"{step}/{LastStep}";
        backButton.Object.SetActive(step > FirstStep);
        page.MainButton.Label.Term = step == LastStep ? "OpenGame/Open" : "OpenGame/Next";
        // Beyond the first step a kind has been chosen already, so only the first one has to look
        // at the group.
        page.MainButton.Interactable = step > FirstStep || gameTypes.Active != null;
    }

    /// <summary>Opening a second game would give up the seat in the first.</summary>
    void ShowSeat()
    {
        TellOfSeat();
        // What follows undoes parts of ShowStep, so ShowSeat has to run after it; the other way
        // round the kinds and the step number would come back. The main button is released
        // although no kind may be chosen.
        if (!inRoom) return;
        steps[0].SetActive(false);
        stepText.Text = "";
        page.MainButton.Interactable = true;
    }

    void ShowKinds()
    {
        // With no kind chosen both paintings are lit, so neither looks ruled out. Once one is
        // chosen, only that one stays lit.
        foreach (Painting painting in paintings) Light(painting, gameTypes.Active == null || painting.Object.Get<Toggle>()!.IsOn);
    }
}
