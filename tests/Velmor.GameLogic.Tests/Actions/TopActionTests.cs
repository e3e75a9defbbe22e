/*
 * Checks the actions of the mat's top row from payment through gain to structure bonus and log
 * entry, along with upgrades and a factory card. StartTop and StartBottom begin an action;
 * automatic gains run through at once, while others raise a question and wait until Choose answers
 * it or PrepareNextAction passes on. The constructor sets 3 coins and attaches three recorders,
 * for questions asked, texts told and actions ended, and the tests compare these with the player's
 * totals. The question event is static, so Dispose detaches from it.
 */
using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic.Tests.Actions;

public sealed class TopActionTests : IDisposable
{
    readonly GameManager match = Matches.Local(Faction.Dezevez, Faction.Rovuzu);
    readonly Player player;
    readonly List<GainAction> asked = [];
    readonly List<string> told = [];
    int ended;

    public TopActionTests()
    {
        player = match.PlayerCurrent!;
        player.Coins = 3;
        ActionManager.InputForGainAction += asked.Add;
        match.actionManager.SectionActionFinished += () => ended++;
        match.ObtainActionInfo += told.Add;
    }

    public void Dispose() => ActionManager.InputForGainAction -= asked.Add;

    [Fact]
    public void Bolster_takes_the_chosen_gain_in_full_without_asking()
    {
        var power = player.Power;
        match.StartTop(TopActionType.Bolster, 0);
        Assert.Equal((2, power + 2), (player.Coins, player.Power));

        var cards = player.combatCards.Count;
        match.StartTop(TopActionType.Bolster, 1);
        Assert.Equal((1, cards + 1), (player.Coins, player.combatCards.Count));

        // Both gains were automatic, so two actions ended without a single question.
        Assert.Empty(asked);
        Assert.Equal(2, ended);
        Assert.Equal(["^0[Bolster]", "^0[Bolster]"], told);
        Assert.True(player.topActionFinished);
        Assert.False(match.actionManager.SectionActionSelected());
    }

    [Fact]
    public void Log_and_replay_tell_no_more_power_than_the_track_has_room_for()
    {
        var shown = 0;
        match.OnEnemyGainStats += info => shown += info.resourcesToGainAmount;
        // A player who is not human has its gains shown as an enemy's, which is what fills the
        // counter.
        player.IsHuman = false;
        player.Power = Player.MaxPower - 1;
        match.StartTop(TopActionType.Bolster, 0);
        // Power stands one below the maximum, so of the 2 that this action offers only 1 fits. Log
        // and display must both say 1, not 2.
        Assert.Equal((1, 1), (((GainNonboardResourceLogInfo)match.actionLog.GetLogHistory()[^1]).Amount, shown));
    }

    [Fact]
    public void Whoever_wants_to_be_asked_may_take_less()
    {
        player.automaticGain[GainType.Power] = false;
        var power = player.Power;
        match.StartTop(TopActionType.Bolster, 0);
        Assert.Single(asked);
        // The question is out but nothing has been credited yet; the power changes only with the
        // answer.
        Assert.Equal(power, player.Power);

        // Asking for 3 exceeds the 2 on offer and is refused, which leaves the question open for
        // the smaller answer of 1.
        Assert.False(((GainPower)asked[0]).SetPower(3));
        match.Choose<GainPower>(gain => gain.SetPower(1));
        Assert.Equal((power + 1, 1), (player.Power, ended));
    }

    /// <summary>A screen does so when there is nothing left to choose.</summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(0)]
    public void An_answer_may_come_while_the_question_is_asked(int gain)
    {
        // Handlers run in the order they were attached, so the question is recorded first and then
        // answered while StartTop is still running. The action must nevertheless ask once and end
        // once.
        ActionManager.InputForGainAction += AnswerAtOnce;
        match.StartTop(TopActionType.Produce, gain);
        ActionManager.InputForGainAction -= AnswerAtOnce;
        Assert.Equal((1, 1, true), (asked.Count, ended, player.topActionFinished));

        void AnswerAtOnce(GainAction action) => match.actionManager.PrepareNextAction();
    }

    [Fact]
    public void An_action_that_cannot_be_paid_gains_nothing_and_leaves_nothing_to_the_next()
    {
        player.Coins = 0;
        var power = player.Power;
        match.StartTop(TopActionType.Bolster, 0);
        // With no coins the payment fails, and the action neither gains, nor counts as ended, nor
        // announces itself.
        Assert.Equal((power, 0), (player.Power, ended));
        Assert.Empty(told);

        match.StartBottom(DownActionType.Upgrade);
        match.PayFrom(player.Field());
        match.Choose<GainUpgrade>(gain => gain.SetPayAndGainActions(
            player.matPlayer.GetTopAction(TopActionType.Bolster)!.GetGainAction(0), player.matPlayer.GetDownAction(DownActionType.Enlist)!.GetPayAction(0)));
        // The count of 1 comes from the upgrade alone, so the failed action before it neither
        // blocked the next nor was finished along with it.
        Assert.Equal((1, 1), (player.matPlayer.UpgradesDone, ended));
    }

    [Fact]
    public void Trade_puts_resources_where_workers_stand()
    {
        var (first, second) = (player.Field(0), player.Field(1));
        match.StartTop(TopActionType.Trade, 0);
        var trade = Assert.IsType<GainAnyResource>(asked.Single());
        // The character's hex has no worker and is refused; 3 is more than the trade gives. One
        // oil is then accepted, which leaves one resource to place.
        Assert.False(trade.AddResourceToField(ResourceType.oil, player.character.position, 1));
        Assert.False(trade.AddResourceToField(ResourceType.oil, first, 3));
        Assert.True(trade.AddResourceToField(ResourceType.oil, first, 1));
        // The second wood would be the third resource in all, so the callback succeeds only if the
        // first is accepted and the other refused.
        match.Choose<GainAnyResource>(gain => gain.AddResourceToField(ResourceType.wood, second, 1) && !gain.AddResourceToField(ResourceType.wood, second, 1));
        Assert.Equal((1, 1, 2), (first.resources[ResourceType.oil], second.resources[ResourceType.wood], player.Coins));
        Assert.Equal(1, ended);

        var popularity = player.Popularity;
        match.StartTop(TopActionType.Trade, 1);
        Assert.Equal(popularity + 1, player.Popularity);
    }

    [Fact]
    public void Production_gives_what_the_land_gives_and_a_Mill_works_along_for_free()
    {
        var (forest, farm) = (player.Field(0), player.Field(1));
        player.Build(BuildingType.Mill, forest);
        match.StartTop(TopActionType.Produce);
        match.Choose<GainProduce>(gain =>
        {
            // The farm cannot give 2, while the forest can, because the Mill adds to its worker.
            // The Mill's hex costs none of the two fields, so the counter stays at 2 and drops to
            // 1 only with the farm.
            Assert.False(gain.ExecuteOnce(farm, 2));
            Assert.False(gain.ExecuteOnce(player.character.position, 0));
            Assert.True(gain.ExecuteOnce(forest, 2));
            Assert.Equal(2, gain.FieldsLeftToProduce);
            Assert.True(gain.ExecuteOnce(farm, 1));
            Assert.Equal(1, gain.FieldsLeftToProduce);
            // Ends the production by choice, with one field still unused.
            gain.SelectAction();
            return true;
        });
        Assert.Equal((2, 1, 1), (forest.resources[ResourceType.wood], farm.resources[ResourceType.food], ended));
        // The counter is back at 2 once the action is over, so the next production starts with its
        // full number of fields.
        Assert.Equal(2, ((GainProduce)player.matPlayer.GetTopAction(TopActionType.Produce)!.GetGainAction(0)).FieldsLeftToProduce);
    }

    [Fact]
    public void Villages_produce_workers_whose_number_makes_the_next_production_dearer()
    {
        var village = match.gameBoard.villages[0];
        foreach (var worker in player.matPlayer.workers)
            worker.position = village;
        // The workers were placed directly and not by a move, so the village has to work out its
        // owner before it can produce for the player.
        village.UpdateOwnership();
        var produce = player.matPlayer.GetTopAction(TopActionType.Produce)!;

        match.StartTop(TopActionType.Produce);
        match.Choose<GainProduce>(gain =>
        {
            // Two workers stand here, so 7 more would make 9 and are refused, while 6 bring the
            // number to 8, which also earns the star.
            Assert.False(gain.ExecuteOnce(village, 7));
            gain.SelectAction();
            return gain.ExecuteOnce(village, 6);
        });
        Assert.Equal(8, player.matPlayer.workers.Count(worker => worker.position == village));
        Assert.Equal(1, player.GetNumberOfStars(StarType.Workers));
        Assert.Equal(1, ended);
        // Read after the production, since the price depends on the workers now in play: at 8 it
        // consists of power, popularity and a coin.
        var costs = Enumerable.Range(0, produce.GetNumberOfPayActions()).Select(produce.GetPayAction).ToArray();
        Assert.Equal([PayType.Power, PayType.Popularity, PayType.Coin], costs.Select(cost => cost.GetPayType()));

        var (power, popularity, coins) = (player.Power, player.Popularity, player.Coins);
        match.StartTop(TopActionType.Produce);
        // Starting the action is enough to pay, so each of the three falls by 1 although no gain
        // has been chosen.
        Assert.Equal((power - 1, popularity - 1, coins - 1), (player.Power, player.Popularity, player.Coins));
    }

    [Theory]
    [InlineData(BuildingType.Monument, TopActionType.Bolster, 1)]
    [InlineData(BuildingType.Armory, TopActionType.Trade, 1)]
    [InlineData(BuildingType.Mine, TopActionType.MoveGain, 1)]
    public void A_structure_pays_its_bonus_after_its_action(BuildingType type, TopActionType action, int gain)
    {
        player.Build(type, player.Field());
        var (power, popularity) = (player.Power, player.Popularity);
        match.StartTop(action, gain);
        // Popularity can come from two sources: 1 from the Monument's bonus and 1 from the trade
        // itself. The Armory case therefore expects 1 more popularity from the trade and 1 power
        // from the structure.
        var expectedPopularity = popularity + (type == BuildingType.Monument ? 1 : 0) + (action == TopActionType.Trade ? 1 : 0);
        Assert.Equal((power + (type == BuildingType.Armory ? 1 : 0), expectedPopularity), (player.Power, player.Popularity));
        Assert.Equal(1, ended);
        // The Mine changes neither total and is left out here. For the others the bonus may stand
        // as its own entry or hang on the action's entry.
        if (type != BuildingType.Mine)
            Assert.Contains(match.actionLog.GetLogHistory(),
                record => record.ActionPlacement == ActionPositionType.BuildingBonus || record.AdditionalGain.Count > 0);
    }

    [Fact]
    public void Moves_end_when_the_player_says_so()
    {
        match.StartTop(TopActionType.MoveGain, 1);
        Assert.Equal(4, player.Coins);

        match.StartTop(TopActionType.MoveGain, 0);
        Assert.Equal(["^0[Move - get coins]", "^0[Move units]"], told);
        var worker = player.matPlayer.workers[0];
        var start = worker.position!;
        // The start hex and owned hexes are left out, so the worker really moves and does not run
        // into anybody's land.
        var target = match.gameBoard.MoveRange(worker, worker.MovesLeft).Keys.First(hex => hex != start && hex.Owner == null);
        Assert.Contains(target, match.moveManager.SelectUnit(worker).Keys);
        Assert.True(match.moveManager.MoveSelectedUnit(target, null, null));
        // Still 1 from the coin action before: a completed move does not end the action, as more
        // units could follow. SelectAction in the answer below ends it.
        Assert.Equal(1, ended);
        match.Choose<GainMove>(move =>
        {
            move.SelectAction();
            return true;
        });
        Assert.Equal(target, worker.position);
        Assert.Equal((2, 1), (ended, worker.MovesLeft));
    }

    [Fact]
    public void Breaking_off_records_what_was_paid()
    {
        match.StartTop(TopActionType.Trade, 0);
        var records = match.actionLog.GetLogHistory().Count;
        match.actionManager.BreakSectionAction(false);
        Assert.False(match.actionManager.SectionActionSelected());
        Assert.True(player.topActionFinished);
        // The count was taken after the action had started, so the slice holds just what breaking
        // off wrote: one trade entry carrying the coin already paid.
        var record = match.actionLog.GetLogHistory()[records..].Single();
        Assert.Equal(LogInfoType.TradeResources, record.Type);
        Assert.Equal([LogInfoType.PayCoin], record.PayLogInfos.Select(pay => pay.Type));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_factory_card_sends_a_worker_to_a_mech_if_there_is_one(bool withMech)
    {
        var card = new FactoryCard(14, match);
        card.SetPlayer(player);
        player.matPlayer.AddFactoryCard(card);
        var hex = match.gameBoard.farms.First(farm => farm.Owner == null);
        if (withMech)
            player.matFaction.mechs.Add(new Mech(match, player, 1) { position = hex });
        // The mech was put on its hex directly, so the farm becomes the player's only through this
        // recalculation.
        match.gameBoard.UpdateHexOwnerships();
        var workers = player.matPlayer.workers.Count;

        match.StartTop(TopActionType.Factory);
        Assert.True(Assert.IsType<PayCombatCard>(match.actionManager.GetLastPayAction()).SetCombatCards([player.combatCards[0]]));
        match.actionManager.PrepareNextAction();
        // Without a mech there is no place for the worker, so no question follows and the action
        // ends with the coins alone, 3 + 2 = 5.
        if (withMech)
            match.Choose<GainWorker>(gain => gain.SetLocationAndWorkersAmount(hex, 1));
        Assert.Equal((5, workers + (withMech ? 1 : 0), 1), (player.Coins, player.matPlayer.workers.Count, ended));

        match.StartBottom(DownActionType.Factory);
        // The card's bottom action raises the reach of all units to 2, but the move manager allows
        // just one unit move.
        Assert.All(player.GetAllUnits(), unit => Assert.Equal(2, unit.MovesLeft));
        Assert.Equal(1, match.moveManager.GetMovesLeft());
    }
}
