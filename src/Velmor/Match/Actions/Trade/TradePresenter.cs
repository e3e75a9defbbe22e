/*
 * Runs a trade from the offer to the last good. ChangeLayoutForAction finds the hexes, puts a sign
 * on each and starts the temporary count; each click then reaches ResourceSelected, which asks the
 * action to accept one good and updates the display. On phones a hex is chosen first and the kind
 * second, with selectedHex held between the two. The trade ends when no goods are left or there is
 * no hex to put them on, and TidyUp takes back what the start switched on.
 */
namespace Velmor.UI;

/// <summary>Lets a person choose goods one after the other, each with the hex on which it is put.</summary>
public sealed partial class TradePresenter : SlipPresenter
{
    public delegate void ResourceSelect(ResourceType resource, GameHexPresenter hex);
    public delegate void GainResource();
    public delegate void TradeEnd();

    public static event ResourceSelect? OnResourceSelected;
    public static event GainResource? ResourceGained;
    public static event TradeEnd? TradeEnded;

    /// <summary>Its children are the signs over the hexes.</summary>
    public SceneObject tradeButtonsMain = null!;

    /// <summary>
    /// Null while no trade runs, which makes late clicks do nothing.
    /// </summary>
    GainAnyResource? action;
    /// <summary>Phones: the hex that receives the next good.</summary>
    GameHexPresenter? selectedHex;

    /// <summary>
    /// Static events outlive a match, so a reset drops their listeners.
    /// </summary>
    static TradePresenter() => App.Resetting += () =>
    {
        OnResourceSelected = null;
        ResourceGained = null;
        TradeEnded = null;
    };

    public override string? QuestionBeforeEnd => "PlayerMat/EndTradeText";

    IEnumerable<TradeButtonsPanel> Panels => tradeButtonsMain.GetAllInChildren<TradeButtonsPanel>();
    /// <summary>
    /// Signs that are shrinking away still count, because they keep their hex until Clear.
    /// </summary>
    public IEnumerable<TradeButtonsPanel> ShownPanels => Panels.Where(panel => panel.AttachedHex != null);

    public int GoodsLeft => IsOpen ? action?.ResourcesLeft ?? 0 : 0;

    public override void ChangeLayoutForAction(BaseAction action)
    {
        // An action of another type becomes null here, finds no hexes and so ends at once.
        this.action = action as GainAnyResource;
        Slip.Sign.Sprite = SkinPictures.Get("AnyResource");
        Begin();
        GameHexPresenter[] hexes = this.action is { } step && step.GainAvaliable() ? FindHexes(step) : [];
        if (hexes.Length == 0)
        {
            OnActionEnded();
            return;
        }
        // Signs still leaving from the last trade would otherwise count among ShownPanels.
        foreach (TradeButtonsPanel panel in Panels) panel.Clear();
        tradeButtonsMain.SetActive(true);
        // Zip stops at the shorter list: with three hexes the first three signs are used and the
        // rest stay hidden.
        foreach ((TradeButtonsPanel panel, GameHexPresenter hex) in Panels.Zip(hexes)) panel.AttachTradePanel(hex);
        if (PlatformManager.IsMobile) choice = new(GameController.SelectionMode.PayResource, HexMarkers.MarkerType.Move, hexes, GameHexSelected);
        StartTemporaryResources(this.action!.GetPlayer());
        MapDarkness.Instance.Light(this, hexes);
        OfferFlight.To(hexes);
        // A lone hex on phones is chosen in advance, unless each click is to be explained. Passing
        // null still matters, as it clears old marks and shows the instruction.
        ChooseHex(PlatformManager.IsMobile && hexes.Length == 1 && !EachClickIsExplained ? hexes[0] : null);
    }

    /// <summary>Puts one piece on the hex.</summary>
    public void ResourceSelected(ResourceType resource, GameHexPresenter hex)
    {
        // Raised before the action has accepted the good, so listeners also hear of refused
        // clicks; ResourceGained follows only on success.
        OnResourceSelected?.Invoke(resource, hex);
        if (action is not { } step || !step.AddResourceToField(resource, hex.GetGameHexLogic(), 1)) return;
        ResourceGained?.Invoke();
        PlaySound(resource);
        hex.UpdateTempResource(resource, increase: true);
        // Keeps the player's own numbers in step with the piece just shown on the hex.
        GameController.GameManager.UpdateTemporaryResource(resource, 1);
        Hub.OnUpdatePlayerStats();
        Hub.ChosenSection?.topActionPresenter.AcquireGain(step.ResourcesLeft);
        // With one good left, this click brings the count to 0 and ends the trade. Speak is then
        // skipped, since it needs the action that TidyUp clears.
        if (step.ResourcesLeft < 1) OnActionEnded();
        else Speak();
    }

    public void ResourceSelectedMobile(ResourceType resource)
    {
        if (selectedHex is { } hex) ResourceSelected(resource, hex);
    }

    /// <summary>Phones: a tap on a hex.</summary>
    public void GameHexSelected(GameHexPresenter hex)
    {
        if (action != null && ShownPanels.Any(panel => panel.AttachedHex == hex)) ChooseHex(hex);   // signs that are leaving can still be hit
    }

    public override void OnActionEnded()
    {
        base.OnActionEnded();
        TradeEnded?.Invoke();
    }

    /// <summary>
    /// Markers are switched sign by sign, the signs through their common root. The hexes stay
    /// attached, so the trade can be shown again.
    /// </summary>
    public override void EnableVisuals(bool enabled)
    {
        foreach (TradeButtonsPanel panel in ShownPanels) panel.EnableMarker(enabled);
        tradeButtonsMain.SetActive(enabled);
    }

    /// <summary>
    /// An encounter gives only the character's hex; otherwise each hex with workers counts once and
    /// capitals are left out. Workers on A, A, a capital and no hex give just A.
    /// </summary>
    static GameHexPresenter[] FindHexes(GainAnyResource step)
    {
        Player player = step.GetPlayer();
        IEnumerable<GameHex?> hexes = step.IsEncounter ? [player.character.position] : player.matPlayer.workers.Select(worker => worker.position);
        return [.. hexes.OfType<GameHex>().Distinct().Where(hex => step.IsEncounter || hex.hexType != HexType.capital).Select(Hub.GetGameHexPresenter)];
    }

    /// <summary>The own numbers count what has been placed although the rules get it at the end.</summary>
    static void StartTemporaryResources(Player player)
    {
        GameManager match = GameController.GameManager;
        // Both starting values are set before the mechanism is switched on, so the display starts
        // from what the player really has.
        match.SetTemporaryResources(player.Resources(false));
        match.SetTemporaryCombatCardsCount(player.combatCards.Count);
        match.EnableTemporaryResourcesMechanism(true);
    }

    void ChooseHex(GameHexPresenter? hex)
    {
        selectedHex = hex;
        // Shown signs have a hex, so null matches none of them and unmarks all.
        foreach (TradeButtonsPanel panel in ShownPanels) panel.SetChosen(panel.AttachedHex == hex);
        foreach (Plate plate in resourceButtonsMobile) plate.Object.SetActive(hex != null);
        Speak();
    }

    /// <summary>
    /// Needs a running action for the number of goods left. The second line asks phones for a hex
    /// first and then for a good, and others for a good straight away.
    /// </summary>
    protected override void Speak() => Slip.Say(
        string.Format(Texts.Get("Inputs/ActionAndRest"), Texts.Get("PlayerMat/Trade"), Texts.Count("Inputs/GoodsLeft", action!.ResourcesLeft)),
        Texts.Get(!PlatformManager.IsMobile ? "Inputs/ClickGood" : selectedHex == null ? "Inputs/TapHex" : "Inputs/WhichGood"));

    protected override void TidyUp()
    {
        // Cleared before the signs shrink, so that a click on a leaving sign places nothing.
        action = null;
        selectedHex = null;
        foreach (TradeButtonsPanel panel in ShownPanels) panel.Hide();
        GameController.GameManager.EnableTemporaryResourcesMechanism(false);
    }

    /// <summary>
    /// Any good without a case of its own gets the wood sound.
    /// </summary>
    static void PlaySound(ResourceType resource) => WorldSFXManager.PlaySound(resource switch
    {
        ResourceType.oil => SoundEnum.TradeOil,
        ResourceType.metal => SoundEnum.TradeIron,
        ResourceType.food => SoundEnum.TradeGrain,
        _ => SoundEnum.TradeWood,
    }, AudioSourceType.Buttons);
}
