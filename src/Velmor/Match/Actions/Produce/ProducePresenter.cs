/*
 * Runs the production step as a loop. OfferHexes asks ProductionOffers which hexes are open, lays
 * a grid from the pool over each and sets up clicks, light, pointers and text; a confirmed hex
 * goes to OnHexApproved, which executes it, updates board and mat and calls OfferHexes again. The
 * step ends when no offers are left or when OnActionEnded is called from outside this loop. The
 * methods share productionGrids, the open hexes with their signs, and action, the current step;
 * TidyUp resets both.
 */
namespace Velmor.UI;

/// <summary>Lets a person choose where the workers produce, and how much. Each hex produces as soon as it is confirmed.</summary>
public sealed partial class ProducePresenter : SlipPresenter
{
    public delegate void ProductionStart();
    public delegate void ProductionEnd();
    public delegate void HexProductionClick(GameHexPresenter hex, int amount);

    public static event ProductionStart? ProductionStarted;
    public static event ProductionEnd? ProductionEnded;
    public static event HexProductionClick? OnHexProductionClicked;

    /// <summary>Holds all signs over the hexes.</summary>
    public SceneObject GridClipboard = null!;

    readonly OrderedDictionary<GameHexPresenter, ProductionGridPresenter> productionGrids = [];
    ProductionGridPresenter[] productionGridsPool = [];
    GainProduce? action;

    /// <summary>
    /// The events are static and would otherwise carry their listeners over a reset.
    /// </summary>
    static ProducePresenter() => App.Resetting += () =>
    {
        ProductionStarted = null;
        ProductionEnded = null;
        OnHexProductionClicked = null;
    };

    /// <summary>Whoever has switched everything off has been asked already.</summary>
    public override string? QuestionBeforeEnd => productionGrids.Values.Any(grid => grid.AmountToProduce > 0) ? "PlayerMat/EndProductionText" : null;

    /// <summary>Switches and slip say where nothing shall be produced.</summary>
    public override bool CanBeEndedEarly => !CanProduceEverywhere;

    public override bool LetsTurnEnd => false;

    /// <summary>Besides the one with the mill, which takes none of the action's hexes.</summary>
    int HexesToChooseFrom => productionGrids.Count - (MillIsOffered ? 1 : 0);

    /// <summary>
    /// Needs a step: CanProduceEverywhere and Speak check action for null before they get here.
    /// </summary>
    bool MillIsOffered => ProductionOffers.OpenMill(action!) is { } mill && productionGrids.ContainsKey(Hub.GetGameHexPresenter(mill));

    /// <summary>Nothing is to be chosen, so one click will do.</summary>
    bool CanProduceEverywhere =>
        action is { } step && !EachClickIsExplained && HexesToChooseFrom <= step.FieldsLeftToProduce && WorkersSufficeFor(step.GetPlayer());

    /// <summary>Else the villages share the last workers, and the player says which of them gets how many.</summary>
    bool WorkersSufficeFor(Player player) =>
        productionGrids.Where(grid => grid.Key.hexType == HexType.village).Sum(grid => grid.Value.WorkingUnitsOnHex) <= player.matPlayer.IdleWorkersCount();

    /// <summary>None where nothing can be produced.</summary>
    public SceneObject? ButtonOn(GameHex hex) =>
        productionGrids.GetValueOrDefault(Hub.GetGameHexPresenter(hex))?.ShownButton.Object;

    /// <summary>Changes whether one hex can be confirmed.</summary>
    public static void ProductionButtonClick(GameHexPresenter hex, bool isInteractable)
    {
        var presenter = HumanInputHandler.Instance.producePresenter as ProducePresenter;
        if (presenter?.productionGrids.GetValueOrDefault(hex) is not { } grid) return;
        grid.produceButton.Interactable = isInteractable;
    }

    public override void ChangeLayoutForAction(BaseAction action)
    {
        // Any other kind of action becomes null, for which OfferHexes finds no offers and ends the
        // step.
        this.action = action as GainProduce;
        GameController.ClearFocus();
        GridClipboard.SetActive(true);
        Begin();
        // With nothing to offer, OfferHexes has ended the step already, so neither the flight nor
        // ProductionStarted follows.
        if (!OfferHexes()) return;
        OfferFlight.To(productionGrids.Keys);
        ProductionStarted?.Invoke();
    }

    /// <summary>Produces on one hex.</summary>
    public void OnHexApproved(GameHexPresenter hex, int amountToProduce)
    {
        if (action is not { } step || !productionGrids.ContainsKey(hex)) return;
        GameHex land = hex.GetGameHexLogic();
        // Read before ExecuteOnce, after which the mill may no longer count as open.
        bool isMill = land == ProductionOffers.OpenMill(step);
        // Where the rules refuse, neither board nor mat changes, and the hex stays on offer.
        if (!step.ExecuteOnce(land, amountToProduce)) return;
        if (amountToProduce > 0 && hex.hexType != HexType.village) ShowProducts(hex, amountToProduce);
        OnHexProductionClicked?.Invoke(hex, amountToProduce);
        MarkOnMat(isMill, step);
        Hub.gameBoardPresenter.UpdateBoard(true, true);
        Hub.OnUpdatePlayerStats();
        // This can end the step, so nothing after it may rely on action or the grids.
        OfferHexes();
    }

    /// <summary>On every hex as much as is switched on there.</summary>
    void ProduceEverywhere()
    {
        // Copied first, because each OnHexApproved changes productionGrids through OfferHexes,
        // which would break the enumeration. The amounts are those of the click, capped by the
        // units the hex still has: 3 switched on with 2 units left gives 2. A hex that has left
        // the offers gives 0, and OnHexApproved ignores it.
        foreach ((GameHexPresenter hex, int amount) in productionGrids.Select(grid => (grid.Key, grid.Value.AmountToProduce)).ToArray())
            if (amount > 0) OnHexApproved(hex, Math.Min(amount, productionGrids.GetValueOrDefault(hex)?.WorkingUnitsOnHex ?? 0));
        // The last hex may have ended the step already. It is still open if, for example, a hex
        // was switched to 0 and so skipped.
        if (IsOpen) OnActionEnded();
    }

    public override void OnActionEnded()
    {
        // Comes first, because action is null once TidyUp has run.
        action?.SelectAction();
        base.OnActionEnded();
        ProductionEnded?.Invoke();
    }

    /// <summary>
    /// Only hides or shows the signs; productionGrids keeps its entries, so the step can go on
    /// where it was.
    /// </summary>
    public override void EnableVisuals(bool enabled)
    {
        foreach (ProductionGridPresenter grid in productionGrids.Values) grid.EnableMarker(enabled);
        GridClipboard.SetActive(enabled);
    }

    /// <summary>Puts a sign over every hex that can still produce. Without one the step is over.</summary>
    bool OfferHexes()
    {
        OrderedDictionary<GameHex, int> offers = action == null ? [] : ProductionOffers.Of(action);
        // Closed hexes go before new ones get a grid from the pool. The keys are copied because
        // the loop removes entries.
        foreach (GameHexPresenter hex in productionGrids.Keys.Where(hex => !offers.ContainsKey(hex.GetGameHexLogic())).ToArray())
        {
            productionGrids[hex].TurnOffGrid();
            productionGrids.Remove(hex);
        }
        if (offers.Count == 0)
        {
            OnActionEnded();
            return false;
        }
        GameHex? mill = ProductionOffers.OpenMill(action!);
        foreach ((GameHex land, int units) in offers)
        {
            // A hex that was offered before keeps its grid and is only shown again with its
            // present units. A new one takes the first grid without a hex; First throws if there
            // is none, so the pool must be as large as the greatest number of offers.
            GameHexPresenter hex = Hub.GetGameHexPresenter(land);
            if (!productionGrids.TryGetValue(hex, out ProductionGridPresenter? grid))
                productionGrids[hex] = grid = productionGridsPool.First(free => free.AttachedHex == null);
            grid.Show(hex, units, land == mill);
        }
        // The hex itself can be clicked, too.
        choice = new(GameController.SelectionMode.PayResource, HexMarkers.MarkerType.Move, productionGrids.Keys, hex => productionGrids[hex].ClickApprove());
        MapDarkness.Instance.Light(this, productionGrids.Keys);
        Hub.hexPointerController.SetHexesWithResource([.. productionGrids.Keys]);
        // ShowProduceWindow(false) also forgets the tapped hex and calls OfferButton itself.
        if (PlatformManager.IsMobile) ShowProduceWindow(false);
        else OfferButton();
        Speak();
        return true;
    }

    /// <summary>Produces everywhere, or ends the step where hexes have to be chosen.</summary>
    void OfferButton()
    {
        // The end is offered first, so that the offer to produce everywhere can take its place on
        // the slip.
        HumanInputHandler.Instance.OfferEnd();
        if (CanProduceEverywhere) Slip.Offer("PlayerMat/Produce", ProduceEverywhere);
    }

    protected override void Speak()
    {
        if (action is not { } step) return;
        bool millIsOpen = MillIsOffered;
        // With 2 fields left and 5 signs, one of them on the mill, 4 hexes can be chosen from and
        // the text says 2. If only the mill is open the count is 0, and the text speaks of the
        // mill alone.
        int hexes = Math.Min(step.FieldsLeftToProduce, HexesToChooseFrom);
        string left = hexes == 0 ? Texts.Get("Inputs/MillLeft") : Texts.Count("Inputs/HexesLeft", hexes);
        if (millIsOpen && hexes > 0) left = string.Format(Texts.Get("Inputs/AndMill"), left);
        Slip.Sign.Sprite = SkinPictures.Get(produceHexMobile == null ? "Produce" : ProductionGridPresenter.ProductOf(produceHexMobile.hexType));
        if (produceHexMobile is { } chosen) Slip.Say(Texts.Get("Inputs/Produce" + ProductionGridPresenter.ProductOf(chosen.hexType)), left);
        else Slip.Say(string.Format(Texts.Get("Inputs/ActionAndRest"), Texts.Get("PlayerMat/Produce"), left), Request());
    }

    string Request()
    {
        if (PlatformManager.IsMobile) return CanProduceEverywhere ? "" : Texts.Get("Inputs/TapHex");
        return Texts.Get(CanProduceEverywhere ? "Inputs/Amount" : "Inputs/ConfirmHex");
    }

    /// <summary>New workers come with the redrawn board.</summary>
    static void ShowProducts(GameHexPresenter hex, int amount)
    {
        // Whatever isn't listed counts as wood. Villages don't get here, since OnHexApproved
        // leaves them out.
        ResourceType product = hex.hexType switch
        {
            HexType.tundra => ResourceType.oil,
            HexType.mountain => ResourceType.metal,
            HexType.farm => ResourceType.food,
            _ => ResourceType.wood,
        };
        hex.UpdateTempResource(product, increase: true, isProduction: true, amount);
        hex.ProduceAnimation(amount, product, enemyAction: false);
    }

    static void MarkOnMat(bool isMill, GainProduce step)
    {
        if (Hub.ChosenSection?.topActionPresenter is not { } mat) return;
        // The mill uses up no field, so the index below would point at the hex before it, or at -1
        // if the mill came first.
        if (isMill)
        {
            mat.UseBuilding();
            mat.ProduceMill();
            return;
        }
        // Counts from 0 and relies on ExecuteOnce having lowered the fields left: with an amount
        // of 2, the first hex leaves 1 and gives 2 - 1 - 1 = 0, the second leaves 0 and gives 1.
        int used = step.Amount - step.FieldsLeftToProduce - 1;
        mat.AcquireGain(used);
        mat.ProduceRegular(used);
    }

    protected override void TidyUp()
    {
        action = null;
        produceHexMobile = null;
        // The grids go back to the pool before the dictionary forgets them, as OfferHexes hands
        // out only those without an AttachedHex.
        foreach (ProductionGridPresenter grid in productionGrids.Values) grid.TurnOffGrid();
        productionGrids.Clear();
        GridClipboard.SetActive(false);
        Hub.hexPointerController.Clear();
    }
}
