/*
 * Runs the upgrade step on the player mat. ChangeLayoutForAction offers the gains that can be
 * upgraded, AfterUpgradeClick records the picked one and opens the costs, and OnChooseDownAction
 * hands both to the action and ends the step once they are accepted. The pair topSectionID and
 * actionIndex carries the choice from one click to the next. Button handlers go through Listen, so
 * that TidyUp can remove exactly those when it returns the mat to its normal mode.
 */
namespace Velmor.UI;

/// <summary>Lets a person choose on the mat the gain and the cost that an upgrade changes.</summary>
public sealed partial class UpgradePresenter : SlipPresenter
{
    public delegate void UpgradeEnd();
    public static event UpgradeEnd? UpgradeEnded;

    const int NoSection = -1;

    /// <summary>What was added to the buttons of the mat, to be taken away again.</summary>
    readonly List<(UiEvent Click, Action Handler)> listeners = [];

    GainUpgrade? action;
    /// <summary>
    /// Set and cleared together: the section of the picked gain, and the gain's index within that
    /// section's top action.
    /// </summary>
    int topSectionID = NoSection, actionIndex = NoSection;

    /// <summary>
    /// The event is static and would otherwise keep its subscribers, and whatever they hold on to,
    /// across a reset.
    /// </summary>
    static UpgradePresenter() => App.Resetting += () => UpgradeEnded = null;

    public override BottomBar.BottomBarState MatMeanwhile => BottomBar.BottomBarState.Expanded;

    /// <summary>Only the cost is left to be chosen.</summary>
    public bool GainIsChosen => topSectionID != NoSection;

    /// <summary>The factory card cannot be improved.</summary>
    static IEnumerable<MatPlayerSectionPresenter> Sections => Hub.matPlayer.matSection.Take(MatPlayer.FactorySection);

    /// <summary>
    /// Works only while a step is on, because it dereferences action, which TidyUp sets back to
    /// null.
    /// </summary>
    MatPlayerSection LogicOf(MatPlayerSectionPresenter section) => action!.GetPlayer().matPlayer.GetPlayerMatSection(section.sectionID)!;

    public override void ChangeLayoutForAction(BaseAction action)
    {
        // Has to be a GainUpgrade; with another kind the cast gives null, and OfferGains reads the
        // player's sections through it.
        this.action = action as GainUpgrade;
        // Cleared before Speak, which would otherwise take an earlier pick for the current one and
        // ask for the cost.
        topSectionID = actionIndex = NoSection;
        Begin();
        if (PlatformManager.IsStandalone) Hub.MaximizePlayerMat();
        OfferGains();
        Speak();
    }

    /// <param name="step">0 pay, 1 choose a gain, 2 choose a cost</param>
    public void AssistHighlight(int step)
    {
        Slip.SetSteps(step, "Oil", "UpgradeIncrease", "UpgradeDecrease");
        // Steps 0 and 1 share the text about the gain; only 2 brings the one about the cost.
        string term = step == 2 ? "Inputs/ChooseCost" : "Inputs/ChooseGain";
        Slip.Say(Texts.Get(term), Texts.Get(term + "Line"));
    }

    /// <summary>A gain was chosen. Another one may still take its place.</summary>
    public void AfterUpgradeClick(int sectionID, int index)
    {
        WorldSFXManager.PlaySound(SoundEnum.CommonCheckBoxV1, AudioSourceType.Buttons);
        // Read before the new pick overwrites the field. Only the first pick opens the costs; when
        // a person changes the gain, the cost buttons already have their handlers and must not get
        // them a second time.
        bool costsAreOffered = topSectionID != NoSection;
        (topSectionID, actionIndex) = (sectionID, index);
        foreach (MatPlayerSectionPresenter section in Sections)
        {
            TopAction top = LogicOf(section).ActionTop!;
            for (int id = 0; id < top.GetNumberOfGainActions(); id++)
            {
                bool isChosen = section.sectionID == sectionID && id == index;
                // && binds tighter than ||: the chosen gain is lit everywhere, and on mobile the
                // other upgradable gains stay lit as well, while elsewhere they go dark.
                bool isLit = isChosen || PlatformManager.IsMobile && top.GetGainAction(id).CanUpgrade();
                section.topActionPresenter.LightUpUpgradeMarkers(isLit, id, isChosen, false);
            }
        }
        if (!costsAreOffered) OfferCosts();
        Speak();
    }

    public void OnChooseDownAction(int downSectionID)
    {
        // A click counts only while a step is on and a gain has been picked, since the lookup
        // below needs a valid section and index.
        if (action is not { } step || topSectionID == NoSection) return;
        WorldSFXManager.PlaySound(SoundEnum.CommonCheckBoxV1, AudioSourceType.Buttons);
        MatPlayer mat = step.GetPlayer().matPlayer;
        GainAction gain = mat.GetPlayerMatSection(topSectionID)!.ActionTop!.GetGainAction(actionIndex);
        PayAction cost = mat.GetPlayerMatSection(downSectionID)!.ActionDown!.GetPayAction(0);
        // When the action turns the pair down, the step stays open with the gain still picked, so
        // another cost can be clicked.
        if (step.SetPayAndGainActions(gain, cost)) OnActionEnded();
    }

    protected override void Speak() => AssistHighlight(topSectionID == NoSection ? 1 : 2);

    public override void OnActionEnded()
    {
        base.OnActionEnded();
        // Subscribers hear of the end after the base class has done its part.
        UpgradeEnded?.Invoke();
    }

    void OfferGains()
    {
        foreach (MatPlayerSectionPresenter section in Sections)
        {
            TopAction top = LogicOf(section).ActionTop!;
            section.SetSectionCooldown(false, false);
            // Both rows are switched off first; after that, only gains that can still be upgraded
            // are put into upgrade mode, and the rest get an overlay.
            section.topActionPresenter.DisableAllButtons(false);
            section.downActionPresenter.DisableAllButtons(false);
            for (int id = 0; id < top.GetNumberOfGainActions(); id++)
            {
                if (top.GetGainAction(id).CanUpgrade())
                {
                    // The handler needs its own copy. A for loop has one id for all its rounds, so
                    // with two gains each handler would see 2 by the time of the click. The
                    // foreach variable section is new in each round and needs no copy.
                    int index = id;
                    section.topActionPresenter.ChangeModeToUpgrade(id);
                    section.topActionPresenter.LightUpUpgradeMarkers(true, id, false, true);
                    Listen(section.topActionPresenter, id, () => AfterUpgradeClick(section.sectionID, index));
                }
                else section.topActionPresenter.ShowInactiveActionOverlay(id);
            }
            // Costs stay covered until a gain is picked; OfferCosts then uncovers those that can
            // be upgraded.
            section.downActionPresenter.ShowInactiveActionOverlay(0);
        }
    }

    void OfferCosts()
    {
        foreach (MatPlayerSectionPresenter section in Sections)
        {
            if (!LogicOf(section).ActionDown!.GetPayAction(0).CanUpgrade()) continue;
            section.downActionPresenter.HideInactiveActionOverlays();
            section.downActionPresenter.ChangeModeToUpgrade(0);
            Listen(section.downActionPresenter, 0, () => OnChooseDownAction(section.sectionID));
        }
    }

    void Listen(PlayerActionPresenter buttons, int option, Action handler)
    {
        UiEvent click = buttons.upgradeListeners[option];
        click.Add(handler);
        // The very same delegate is kept, because a lambda written anew at removal would not equal
        // the one that was added.
        listeners.Add((click, handler));
    }

    protected override void TidyUp()
    {
        foreach ((UiEvent click, Action handler) in listeners) click.Remove(handler);
        listeners.Clear();
        foreach (MatPlayerSectionPresenter section in Sections)
        {
            section.topActionPresenter.LightUpUpgradeMarkers(false, -1, false, false);
            section.downActionPresenter.LightUpUpgradeMarkers(false);
            foreach (PlayerActionPresenter buttons in (PlayerActionPresenter[])[section.topActionPresenter, section.downActionPresenter])
            {
                buttons.HideInactiveActionOverlays();
                buttons.ChangeModeToNormal();
                buttons.DisableAllButtons(false);
            }
            // Puts the cooldown on all sections but the player's current one. This still reads
            // action, which is why the field is cleared only at the end.
            section.SetSectionCooldown(section.sectionID != action!.GetPlayer().currentMatSection, false);
        }
        if (PlatformManager.IsStandalone) Hub.MinimizePlayerMat();
        action = null;
    }
}
