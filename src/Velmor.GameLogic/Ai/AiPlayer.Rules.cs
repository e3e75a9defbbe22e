/*
 * Turns the findings of the strategic analysis and the player's own state into recipes, collected
 * in a list sorted by priority. Most rules test whether the action is allowed and was not played
 * last turn, then go through Add, AddTrade or AddBottomAction. SortedList.Add throws on a key that
 * is already there, so each rule that fires needs a priority of its own. The preparation rules
 * read the best option found so far and therefore have to run after the rules that supply it.
 */
namespace Velmor.GameLogic;

/// <summary>The rules by which the bot finds options for its turn. Each adds one at the most.</summary>
public partial class AiPlayer
{
    /// <summary>A bottom action this many resources short can be paid after one trade.</summary>
    const int ResourcesOfTrade = 2;

    /// <summary>
    /// The position list is filled by AddAction while the bot is set up; the flag from the analysis
    /// decides whether it is looked at.
    /// </summary>
    public void StarUpgrades(SortedList<int, AiRecipe> actionOptions, int priority)
        => AddBottomAction(actionOptions, priority, strategicAnalysis.canUpgrade, gainUpgradeActionPosition, "Star Upgrades");

    public void StarRecruits(SortedList<int, AiRecipe> actionOptions, int priority)
        => AddBottomAction(actionOptions, priority, strategicAnalysis.canEnlist, gainRecruitActionPosition, "Star Recruits");

    public void StarMechs(SortedList<int, AiRecipe> actionOptions, int priority)
        => AddBottomAction(actionOptions, priority, strategicAnalysis.canDeploy, gainMechActionPosition, "Star Mechs");

    public void StarConstructions(SortedList<int, AiRecipe> actionOptions, int priority)
        => AddBottomAction(actionOptions, priority, strategicAnalysis.canBuild, gainBuildingActionPosition, "Star Constructions");

    /// <summary>
    /// Adds nothing unless the analysis has found a loop and the produce action itself can be paid.
    /// </summary>
    public void ProduceLoop(SortedList<int, AiRecipe> actionOptions, int priority)
    {
        if (strategicAnalysis.produceLoopPresent && CanPlayAndPay(GainType.Produce))
            Add(actionOptions, priority, GainType.Produce, "Produce Loop");
    }

    public void TradeLoop(SortedList<int, AiRecipe> actionOptions, int priority)
    {
        if (strategicAnalysis.tradeLoopPresent && CanPlayAndPay(GainType.AnyResource))
            AddTrade(actionOptions, priority, strategicAnalysis.tradeLoopResource, "Trade Loop");
    }

    public void CoinIfPoor(SortedList<int, AiRecipe> actionOptions, int priority)
    {
        if (player.Coins == 0 && CanPlayTopAction(GainType.Coin))
            Add(actionOptions, priority, GainType.Coin, "No cash -> get Coin");
    }

    /// <summary>
    /// Fires at exactly zero power; StarPower covers higher values as long as the star is missing.
    /// </summary>
    public void PowerIfWeak(SortedList<int, AiRecipe> actionOptions, int priority)
    {
        if (player.Power == 0 && CanPlayTopAction(GainType.Power))
            Add(actionOptions, priority, GainType.Power, "No Power -> Bolster");
    }

    /// <summary>The trade pays for the bottom action below it.</summary>
    public void TradeForBottomAction(SortedList<int, AiRecipe> actionOptions, int priority)
    {
        if (!CanPlayTopAction(GainType.AnyResource) || player.Coins <= 0)
            return;
        var bottom = AiTopActions[GainType.AnyResource].downAction;
        var wanted = strategicAnalysis.resourceHighestPriority;
        // The most wanted resource must be the one the bottom action costs, and the gap must fit
        // one trade. With a price of 4 and 2 in stock the gap is 2 and the trade is added; with 1
        // in stock it is 3 and is not.
        if (wanted != ResourceType.combatCard && AiStrategicAnalysis.PaidWith(bottom) == wanted && bottom.GetGainAction(0).GainAvaliable()
            && bottom.GetPayAction(0).Amount - player.Resources(false)[wanted] <= ResourcesOfTrade)
            Add(actionOptions, priority, GainType.AnyResource, "Trade for bottom stuff");
    }

    public void ProduceForDemand(SortedList<int, AiRecipe> actionOptions, int priority)
    {
        if (!CanPlayTopAction(GainType.Produce))
            return;
        // Counts workers whose hex yields something in demand. The combatCard result is ruled out
        // before the demand table is read with it.
        var useful = player.matPlayer.workers.Count(worker => worker.position is { } hex
            && AiStrategicAnalysis.ResourceProduced(hex.hexType) is var resource && resource != ResourceType.combatCard
            && strategicAnalysis.resourceDemandTotal[resource] > 0);
        // Workers in villages add one in total, however many there are. One worker on a demanded
        // resource plus this one makes 2, enough for the test below; either alone is not.
        if (player.matPlayer.workers.Count < strategicAnalysis.workerCountTarget && strategicAnalysis.workersInaVillage > 0)
            useful++;
        if (useful > 1)
            Add(actionOptions, priority, GainType.Produce, "Produce for demand");
    }

    /// <summary>
    /// The priority comes from the analysis instead of the caller, so it must not collide with a
    /// key already in the list.
    /// </summary>
    public void MoveByAnalysisPriority(SortedList<int, AiRecipe> actionOptions)
    {
        if (CanPlayTopAction(GainType.Move))
            Add(actionOptions, strategicAnalysis.movePriorityHighest, GainType.Move, "Move by priority");
    }

    /// <summary>
    /// Unlike AddTrade, this leaves the recipe without a named resource.
    /// </summary>
    public void TradeForResource(SortedList<int, AiRecipe> actionOptions, int priority)
    {
        if (CanPlayTopAction(GainType.AnyResource) && strategicAnalysis.resourceHighestPriority != ResourceType.combatCard
            && strategicAnalysis.workersOutOfBase > 0)
            Add(actionOptions, priority, GainType.AnyResource, "Trade for resource");
    }

    public void StarPower(SortedList<int, AiRecipe> actionOptions, int priority)
    {
        if (player.GetNumberOfStars(StarType.Power) == 0 && CanPlayTopAction(GainType.Power))
            Add(actionOptions, priority, GainType.Power, "Star Power");
    }

    public void StarPopularity(SortedList<int, AiRecipe> actionOptions, int priority)
    {
        if (player.GetNumberOfStars(StarType.Popularity) == 0 && CanPlayTopAction(GainType.Popularity))
            Add(actionOptions, priority, GainType.Popularity, "Star Popularity");
    }

    /// <summary>
    /// Draws by entry, so a section with two top gains comes up twice as often as one with a single
    /// gain. The loop ends only if some action lies outside the section played last turn.
    /// </summary>
    public void RandomAllowed(SortedList<int, AiRecipe> actionOptions, int priority)
    {
        AiAction action;
        do
            action = AiActions[GameManager.random.Next(AiActions.Count)];
        while (WasPlayedLastTurn(action));
        actionOptions.Add(priority, new AiRecipe(action, "Random allowed"));
    }

    /// <summary>The next structure could be paid, but the workers stand where there is one already.</summary>
    public void MoveToBuild(SortedList<int, AiRecipe> actionOptions, int priority)
    {
        // With canBuild set there is no need to move, and StarConstructions takes over. The
        // remaining tests ask for no structure star yet, a payable building action, a playable
        // move and a worker with somewhere to go.
        if (strategicAnalysis.canBuild || player.GetNumberOfStars(StarType.Structures) > 0
            || !AiActions[gainBuildingActionPosition[0]].downAction.CanPlayerPayActions() || !CanPlayTopAction(GainType.Move)
            || !WorkersForBuilding.Any(worker => BuildingSiteFor(worker) != null))
            return;
        // The recipe carries its own move routine, which works on the bot passed in when it is
        // played.
        Add(actionOptions, priority, GainType.Move, "Move workers to build").moveAction = (_, bot) => bot.MoveWorkersToBuild();
    }

    /// <summary>Buys what the bottom action below the planned move still lacks.</summary>
    public void MovePreparation(SortedList<int, AiRecipe> actionOptions)
        => PrepareBottomAction(actionOptions, MovePreparationPriority(), TopActionType.MoveGain, StarType.Structures, "Move preparation");

    /// <summary>
    /// Works like the move variant, but for a planned produce, and stops once the recruit star is
    /// won.
    /// </summary>
    public void ProducePreparation(SortedList<int, AiRecipe> actionOptions)
        => PrepareBottomAction(actionOptions, ProducePreparationPriority(), TopActionType.Produce, StarType.Recruits, "Produce preparation");

    /// <summary>Which top gain to take when the section is chosen for its bottom action.</summary>
    public int SelectTopActionFlavor(List<int> options)
    {
        // The list must not be empty. Only one pairing of faction and mat ever weighs the second
        // gain.
        if (options.Count < 2 || (Faction, MatType) is not (Faction.Vuveve, PlayerMatType.Industrial))
            return options[0];
        // The type of the first option decides which test applies. For Bolster, 1 power and 1
        // combat card pick the second gain; with 0 power or 2 cards the first stays.
        var takesSecond = AiActions[options[0]].topAction.Type switch
        {
            TopActionType.Bolster => player.Power >= 1 && player.combatCards.Count < 2,
            TopActionType.Trade => player.Popularity < Player.MaxPopularity && TradeResourceType() == ResourceType.combatCard,
            _ => false,
        };
        return options[takesSecond ? 1 : 0];
    }

    void PrepareBottomAction(SortedList<int, AiRecipe> actionOptions, int priority, TopActionType planned, StarType star, string description)
    {
        // The plan is whatever leads at this moment; options added later are not considered.
        var plan = Best(actionOptions).action;
        if (plan.topAction.Type != planned || player.GetNumberOfStars(star) > 0)
            return;
        // A bottom action that can already be paid needs no trade.
        if (plan.downAction.CanPlayerPayActions() || !CanPlayTopAction(GainType.AnyResource))
            return;
        var resource = AiStrategicAnalysis.PaidWith(plan.downAction);
        if (resource != ResourceType.combatCard && plan.downAction.GetPayAction(0).Amount - player.Resources(false)[resource] <= ResourcesOfTrade)
            AddTrade(actionOptions, priority, resource, description);
    }

    /// <summary>
    /// The flag is tested first, so an empty position list does no harm while it is false. The
    /// first position stands for the bottom action, and the top gain is picked only afterwards.
    /// </summary>
    void AddBottomAction(SortedList<int, AiRecipe> actionOptions, int priority, bool isPossible, List<int> positions, string description)
    {
        if (isPossible && CanPlayDownAction(AiActions[positions[0]]))
            actionOptions.Add(priority, new AiRecipe(AiActions[SelectTopActionFlavor(positions)], description));
    }

    /// <summary>
    /// Names the same resource twice, in line with the two that ResourcesOfTrade counts on.
    /// </summary>
    void AddTrade(SortedList<int, AiRecipe> actionOptions, int priority, ResourceType resource, string description)
        => Add(actionOptions, priority, GainType.AnyResource, description).tradeResource = [resource, resource];

    /// <summary>
    /// Returns the very recipe that is in the list, so callers can still set its moveAction or
    /// tradeResource. The lookup throws for a gain the mat lacks, which is why CanPlayTopAction
    /// comes first.
    /// </summary>
    protected AiRecipe Add(SortedList<int, AiRecipe> actionOptions, int priority, GainType gain, string description)
    {
        var recipe = new AiRecipe(AiTopActions[gain], description);
        actionOptions.Add(priority, recipe);
        return recipe;
    }

    /// <summary>
    /// The order matters: the first test makes sure that the lookup in the second finds an action.
    /// </summary>
    bool CanPlayAndPay(GainType gain) => CanPlayTopAction(gain) && AiTopActions[gain].topAction.CanPlayerPayActions();
}
