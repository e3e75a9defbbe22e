/*
 * Checks that a match saved while an action waits for a choice can be loaded and finished with the
 * result it would have had. A test starts an action, makes some of its choices and calls Reload,
 * which writes the match, reads it into a new game and has the pending step asked again; the
 * remaining choices are then made on the loaded match. Questions from both matches land in the
 * same list, so after Reload its last entry belongs to the loaded one. The final test leaves out
 * the whole match and sends single steps through XML with ReadBack.
 */
using Velmor.GameLogic.Actions;
using Velmor.GameLogic.Tests.Rules;

namespace Velmor.GameLogic.Tests.Actions;

/// <summary>A match saved in the midst of an action goes on from there.</summary>
public sealed class SavedActionTests : IDisposable
{
    readonly List<BaseAction> asked = [];
    readonly GameManager match = Matches.Local(Faction.Rovuzu, Faction.Varuza);
    readonly Player player;

    public SavedActionTests()
    {
        player = match.PlayerCurrent!;
        // Both events are static, so this list also hears the loaded match without a new
        // subscription. For the same reason Dispose has to detach it, or it would keep collecting
        // from matches of later tests.
        ActionManager.InputForGainAction += asked.Add;
        ActionManager.InputForPayAction += asked.Add;
    }

    public void Dispose()
    {
        ActionManager.InputForGainAction -= asked.Add;
        ActionManager.InputForPayAction -= asked.Add;
    }

    [Fact]
    public void The_pending_gain_asks_again_and_the_action_ends_as_it_would_have()
    {
        match.StartBottom(DownActionType.Enlist);
        match.PayFrom(player.Field());
        var loaded = Reload(match);
        var gain = Assert.IsType<GainRecruit>(asked.Last());
        Assert.Same(gain, loaded.actionManager.GetLastSelectedGainAction());
        // The gain must belong to the loaded match's player; a link back to the old object would
        // send the reward to the match that was left behind.
        Assert.NotSame(player, gain.GetPlayer());

        var power = loaded.PlayerCurrent!.Power;
        loaded.Choose<GainRecruit>(recruit =>
        {
            // The bonus is taken from the recruit's own player and not from the field of this
            // class, which still points to the match before saving.
            var bonus = recruit.GetPlayer().matFaction.GetOneTimeBonus(GainType.Power)!;
            bonus.SetPlayer(recruit.GetPlayer());
            return recruit.SetSectionAndBonus(DownActionType.Build, bonus);
        });
        Assert.Equal((power + 2, 1, true),
            (loaded.PlayerCurrent.Power, loaded.PlayerCurrent.matPlayer.RecruitsEnlisted, loaded.PlayerCurrent.downActionFinished));
    }

    [Fact]
    public void The_pending_payment_asks_again()
    {
        match.StartBottom(DownActionType.Build);
        var loaded = Reload(match);
        // Saved before anything was paid, the action resumes at its payment. Only after the wood
        // is handed over does the building question follow.
        Assert.Equal(ResourceType.wood, Assert.IsType<PayResource>(asked.Last()).ResourceToPay);
        loaded.PayFrom(loaded.PlayerCurrent!.Field());
        Assert.IsType<GainBuilding>(asked.Last());
    }

    [Fact]
    public void The_pending_bonus_is_paid_once()
    {
        player.Build(BuildingType.Armory, player.Field());
        player.automaticGain[GainType.Power] = false;
        var power = player.Power;
        // The popularity of this trade comes without a question, so the step left waiting at the
        // time of saving is the Armory's power bonus.
        match.StartTop(TopActionType.Trade, 1);
        var loaded = Reload(match);
        loaded.Choose<GainPower>(bonus => bonus.SetPower(1));
        // The total rises by 1 and not by 2, which shows that the bonus is neither lost by loading
        // nor paid again on top.
        Assert.Equal((power + 1, true), (loaded.PlayerCurrent!.Power, loaded.PlayerCurrent.topActionFinished));
        Assert.Equal([LogInfoType.TradePopularity, LogInfoType.GainPower], loaded.actionLog.GetLogHistory().Select(entry => entry.Type));
    }

    [Fact]
    public void Of_several_recruits_each_is_paid_once()
    {
        var other = match.players[1];
        player.Enlist(DownActionType.Deploy);
        other.Enlist(DownActionType.Deploy);
        // Only the player on turn is asked about coins; the other recruit's owner keeps the
        // automatic gain and needs no answer below.
        player.automaticGain[GainType.Coin] = false;
        match.StartBottom(DownActionType.Deploy);
        match.Choose<GainMech>(deploy => deploy.SetMechAndLocation(new Mech(match, player, 1), player.Field(), 0),
            pay => pay.SetResources([Put(pay, player.Field())], null));
        // The first coin question is the action's own gain, declined with 0. What waits after it
        // is the recruit bonus, and that is the state being saved.
        match.Choose<GainCoin>(coins => coins.SetCoins(0));
        var before = match.players.ConvertAll(owner => owner.Coins);
        var loaded = Reload(match);
        loaded.Choose<GainCoin>(bonus => bonus.SetCoins(1));
        // Both owners gain exactly 1 coin compared with the moment before saving, so the other
        // player's bonus was still outstanding then and is paid after loading.
        Assert.Equal(before.ConvertAll(coins => coins + 1), loaded.players.ConvertAll(owner => owner.Coins));
        Assert.True(loaded.PlayerCurrent!.downActionFinished);
    }

    [Fact]
    public void A_payment_for_nothing_is_still_logged_when_the_bonus_was_waiting()
    {
        player.Build(BuildingType.Armory, player.Field());
        player.automaticGain[GainType.Power] = false;
        match.StartTop(TopActionType.Trade, 0);
        // Passes over the trade's gain unanswered, so the saved state holds a payment without a
        // gain while the Armory bonus waits.
        match.actionManager.PrepareNextAction();
        var loaded = Reload(match);
        loaded.Choose<GainPower>(bonus => bonus.SetPower(1));
        // The bonus entry comes first, without a payment; the trade follows with its one payment
        // although nothing was gained.
        Assert.Equal([0, 1], loaded.actionLog.GetLogHistory().Select(entry => entry.PayLogInfos.Count));
    }

    [Fact]
    public void A_mech_chosen_before_comes_as_fast_and_with_the_same_number_as_it_would_have()
    {
        // A mech already in the list takes number 0, so the chosen one has to come out as number
        // 1. The unlocked skill has to show in its 2 moves, although it is created anew from the
        // saved choice.
        player.matFaction.mechs.Add(new Mech(match, player, 1) { position = player.Field() });
        player.matFaction.SkillUnlocked[3] = true;
        player.automaticGain[GainType.Coin] = false;
        match.StartBottom(DownActionType.Deploy);
        match.Choose<GainMech>(deploy => deploy.SetMechAndLocation(new Mech(match, player, 1), player.Field(), 0),
            pay => pay.SetResources([Put(pay, player.Field())], null));
        var loaded = Reload(match);
        loaded.Choose<GainCoin>(coins => coins.SetCoins(1));
        var mech = loaded.PlayerCurrent!.matFaction.mechs[1];
        Assert.Equal((1, 2), (mech.Id, mech.MovesLeft));
        var payment = Assert.Single(loaded.actionLog.GetLogInfo(0).PayLogInfos);
        Assert.True(Assert.IsType<PayResourceLogInfo>(payment).Resources[ResourceType.metal] > 0);
    }

    [Fact]
    public void The_second_gain_of_an_encounter_comes_after_loading()
    {
        var hex = player.character.At(match.Hex(3, 5)).position!;
        player.Coins = 2;
        match.LastEncounterCard = new EncounterCard(11, match);
        match.LastEncounterCard.SetPlayer(player);
        match.actionManager.SetSectionAction(match.LastEncounterCard.GetAction(1), null, 0);
        match.Choose<GainWorker>(gain => gain.SetLocationAndWorkersAmount(hex, 1));
        var loaded = Reload(match);
        // Hexes are objects of one board, so the target has to be looked up in the loaded match;
        // the earlier variable belongs to the old one.
        var there = loaded.PlayerCurrent!.character.position!;
        loaded.Choose<GainResource>(gain => gain.SetDestinationAmount(there, 3));
        // The worker chosen before saving and the 3 food chosen afterwards both arrive, and the
        // encounter is closed.
        Assert.Equal((1, 3, false), (there.GetOwnerWorkers().Count, there.resources[ResourceType.food], loaded.EncounterIsBeignResolved()));
    }

    [Fact]
    public void Half_made_choices_are_kept()
    {
        match.StartTop(TopActionType.Trade, 0);
        var trade = (GainAnyResource)match.actionManager.GetLastSelectedGainAction()!;
        trade.AddResourceToField(ResourceType.metal, player.Field(), 1);
        trade.AddResourceToField(ResourceType.oil, player.Field(), 1);
        var loaded = Reload(match);
        // The answer adds nothing and merely confirms, so the metal and oil found on the field can
        // come only from the choices made before saving.
        loaded.Choose<GainAnyResource>(_ => true);
        var resources = loaded.PlayerCurrent!.Field().resources;
        Assert.Equal((1, 1), (resources[ResourceType.metal], resources[ResourceType.oil]));
    }

    [Fact]
    public void Every_choice_reads_back_as_it_was_written()
    {
        var hex = player.Field();
        hex.resources[ResourceType.wood] = 2;
        var upgrade = new GainUpgrade(match, 1, 0, false);
        var building = new GainBuilding(match, 1, 0, false);
        var mech = new GainMech(match, 1, 0, false);
        var worker = new GainWorker(match, 2, 0, false);
        var payment = new PayResource(match, ResourceType.wood, 2, 0, false, false);
        var cards = new PayCombatCard(match, 2, 0, false, false);
        // The player is set before any choice is made, since the setters check hexes, cards and
        // mat actions against that player.
        foreach (var step in new BaseAction[] { upgrade, building, mech, worker, payment, cards })
            step.SetPlayer(player);
        // The two cards to be paid have the same value, so the value alone does not tell them
        // apart.
        player.combatCards = [new(3), new(3), new(4)];

        Assert.True(upgrade.SetPayAndGainActions(
            player.matPlayer.GetTopAction(TopActionType.Trade)!.GetGainAction(1), player.matPlayer.GetDownAction(DownActionType.Deploy)!.GetPayAction(0)));
        Assert.True(building.SetStructureAndLocation(player.matPlayer.GetTopAction(TopActionType.MoveGain)!.Structure, hex));
        Assert.True(mech.SetMechAndLocation(new Mech(match, player, 1), hex, 2));
        Assert.True(worker.SetLocationAndWorkersAmount(hex, 2));
        Assert.True(payment.SetResources([new(hex, ResourceType.wood, 2)], null));
        Assert.True(cards.SetCombatCards([player.combatCards[0], player.combatCards[1]]));

        var readUpgrade = ReadBack(upgrade, new GainUpgrade(match));
        Assert.Equal((upgrade.GainToUpgrade, upgrade.PayToUpgrade), (readUpgrade.GainToUpgrade, readUpgrade.PayToUpgrade));
        // Sameness is asked for, not likeness: reading has to find the structure that exists in
        // the match rather than build a copy.
        Assert.Same(building.Structure, ReadBack(building, new GainBuilding(match)).Structure);
        Assert.Equal((hex, 2), (ReadBack(mech, new GainMech(match)).DeployField, ReadBack(mech, new GainMech(match)).SkillIndex));
        Assert.Equal(2, ReadBack(worker, new GainWorker(match)).WorkersAmount);
        Assert.True(ReadBack(payment, new PayResource(match)).CanExecute());
        Assert.Equal(cards.Payment, ReadBack(cards, new PayCombatCard(match)).Payment);
    }

    static ResourceBundle Put(PayResource pay, GameHex hex)
    {
        // Tops up the hex by exactly the price, read from the step itself, so the tests do not
        // depend on what the mat charges. It runs while the argument list is built, before the
        // payment is checked.
        hex.resources[pay.ResourceToPay] += pay.Amount;
        return new(hex, pay.ResourceToPay, pay.Amount);
    }

    static GameManager Reload(GameManager match)
    {
        var game = new Game();
        game.LoadFromString(Utilities.GameSerializer.Serialize(match));
        // Must follow loading: this is the call that brings the pending step back as a question,
        // on which the tests rely when they read the last one asked.
        game.GameManager!.actionManager.PreparePreviousAction();
        return game.GameManager;
    }

    static T ReadBack<T>(T written, T read) where T : BaseAction
    {
        var text = new StringWriter();
        // WriteXml gets an element to write into, as it is called between start and end. The
        // writer is disposed before the text is read, because it buffers and the text could
        // otherwise be cut short.
        using (var writer = System.Xml.XmlWriter.Create(text, new() { OmitXmlDeclaration = true }))
        {
            writer.WriteStartElement("Step");
            written.WriteXml(writer);
            writer.WriteEndElement();
        }
        using var reader = System.Xml.XmlReader.Create(new StringReader(text.ToString()));
        read.ReadXml(reader);
        return read;
    }
}
