/*
 * Checks the cost and gain steps of player actions in a small local match: how upgrades change
 * their amounts, how a step is turned into XML and back, and how paying, gaining and clearing
 * change what an action reports. xUnit makes a new instance of the class for each test, so every
 * test starts from its own match. The tests either build a step directly or take an action from
 * the current player's mat. An action is paid first, then its gain is chosen and executed, and the
 * result is read from the action, the player or the newest entry of the action log.
 */
using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic.Tests.Mats;

public class SectionActionTests
{
    readonly GameManager match = Matches.Local(Faction.Vuveve, Faction.Varuza);

    Player Player => match.PlayerCurrent!;

    [Fact]
    public void UpgradesRaiseGainsAndLowerCostsAsOftenAsTheyMay()
    {
        // One upgrade is allowed here, so the second call has no effect: 2 + 1 = 3 and the level
        // stays at 1.
        var gain = new GainPower(match, 2, 1, false, false, false);
        gain.Upgrade();
        gain.Upgrade();
        Assert.Equal((3, 1, false), (gain.Amount, gain.GetUpgradeLevel(), gain.CanUpgrade()));

        var (move, production) = (new GainMove(match, 2, 1), new GainProduce(match, 2, 1, false, false));
        move.Upgrade();
        production.Upgrade();
        Assert.Equal((3, 3), (move.MovesLeft, production.FieldsLeftToProduce));

        // An amount of 1 with two possible upgrades is raised to 2, so that each upgrade has a
        // coin to take off. The third call finds nothing left and must not push the cost below 0.
        var cost = new PayCoin(match, 1, 2, false, false);
        Assert.Equal(2, cost.Amount);
        for (var i = 0; i < 3; i++)
            cost.Upgrade();
        Assert.Equal(0, cost.Amount);
    }

    [Fact]
    public void AStepWritesOnlyWhatIsNotUsual()
    {
        var gain = new GainPower(match, 2, 0, false, false, false);
        gain.SetPlayer(Player);
        // Power was not set, so it is written equal to Amount, while the flags that are false are
        // left out.
        Assert.Equal("""<Item Amount="2" LogInfoType="0" Faction="6" Power="2" />""", XmlText.Write(gain));

        gain = new GainPower(match, 2, 0, true, false, false);
        gain.SetPlayer(Player);
        gain.SetPower(1);
        var text = XmlText.Write(gain);
        Assert.Equal("""<Item Amount="2" LogInfoType="0" Faction="6" ActionSelected="" IsEncounter="True" Power="1" />""", text);
        var read = XmlText.Read(text, new GainPower(match));
        Assert.Equal((true, true, 1), (read.ActionSelected, read.IsEncounter, read.AmountOfPower));
        // The text holds no more than a faction number, so the player has to be looked up in the
        // match given to the empty step. Same demands that very object, not an equal one.
        Assert.Same(Player, read.GetPlayer());
    }

    [Fact]
    public void ABottomActionCostsAtLeastWhatUpgradesCanTakeOff()
    {
        var build = new DownAction(match, DownActionType.Build, 3, 1, 1);
        var cost = Assert.IsType<PayResource>(build.GetPayAction(0));
        Assert.Equal((ResourceType.wood, 3), (cost.ResourceToPay, cost.Amount));
        Assert.IsType<GainBuilding>(build.GetGainAction(0));
        Assert.Equal(1, Assert.IsType<GainCoin>(build.GetGainAction(1)).Amount);

        // A cost of 0 with two upgrades is raised to 2, and a coin reward of 0 leaves out the coin
        // gain, so one gain remains instead of two.
        var upgrade = new DownAction(match, DownActionType.Upgrade, 0, 2, 0);
        Assert.Equal((2, 1), (upgrade.GetPayAction(0).Amount, upgrade.GetNumberOfGainActions()));
    }

    [Fact]
    public void ATopActionIsRecordedWithWhatItCost()
    {
        var bolster = Player.matPlayer.GetTopAction(TopActionType.Bolster)!;
        // The payment comes first, and the number of cards must be set before the gains run. The
        // record then takes its type from the gain that was used and carries the payment inside
        // it.
        bolster.ExecutePayActions();
        ((GainCombatCard)bolster.GetGainAction(1)).SetCards(1);
        bolster.ExecuteGainActions();

        var record = match.actionLog.GetLogHistory()[^1];
        Assert.Equal((LogInfoType.BolsterCombatCard, ActionPositionType.Top), (record.Type, record.ActionPlacement));
        Assert.Equal(LogInfoType.PayCoin, Assert.Single(record.PayLogInfos).Type);
    }

    [Fact]
    public void AnActionLeftAfterItsPaymentIsInterrupted()
    {
        var bolster = Player.matPlayer.GetTopAction(TopActionType.Bolster)!;
        Assert.False(bolster.ActionInterrupted());
        bolster.ExecutePayActions();
        Assert.True(bolster.ActionInterrupted());
        Assert.True(bolster.AllActionsSkipped());

        // At this power the power gain has no room left, and an index that fits no gain answers
        // false too, while the card at index 1 can still be gained. A gain that would give nothing
        // does not count as skipped, so AllActionsSkipped changes from true to false.
        Player.Power = 16;
        Assert.False(bolster.CanPlayerGainFromActions());
        Assert.False(bolster.CanPlayerGainFromActions(-3));
        Assert.True(bolster.CanPlayerGainFromActions(1));
        Assert.False(bolster.AllActionsSkipped());

        ((GainCombatCard)bolster.GetGainAction(1)).SetCards(1);
        bolster.ExecuteGainActions();
        Assert.False(bolster.ActionInterrupted());
        // Clearing has to drop the mark of payment as well, or the next use of the action would
        // pass as already paid.
        bolster.ClearActions();
        Assert.False(bolster.ActionPayed());
    }

    [Fact]
    public void AnEncounterOptionTakesOnlyTheGainsThatThereAre()
    {
        var card = new EncounterCard(1, match);
        card.SetPlayer(Player);
        // Popularity this high leaves no room for more, so the option yields its 2 coins alone,
        // and its single record has no additional gain.
        Player.Popularity = 18;
        var coins = Player.Coins;
        var records = match.actionLog.GetLogAmount();

        card.GetAction(0).ExecuteGainActions();

        Assert.Equal(coins + 2, Player.Coins);
        Assert.Equal(records + 1, match.actionLog.GetLogAmount());
        Assert.Empty(match.actionLog.GetLogHistory()[^1].AdditionalGain);
    }

    [Fact]
    public void TheMoveOfAFactoryCardGivesEveryUnitOneStepMore()
    {
        var card = new FactoryCard(1, match);
        card.SetPlayer(Player);
        Player.matFaction.mechs.Add(new Mech(match, Player, 1));
        // ToList fixes the numbers now. A lazy query would read MovesLeft again after the calls
        // and compare the new values plus one with themselves.
        var before = Player.GetAllUnits().Select(unit => unit.MovesLeft + 1).ToList();

        // These three calls together may add one step to each unit, not two or three.
        card.ActionDown.UpdateIfFactoryMove(1);
        card.ActionDown.UpdateIfFactoryMove(0);
        Player.matPlayer.GetDownAction(DownActionType.Build)!.UpdateIfFactoryMove(0);

        Assert.Equal(before, Player.GetAllUnits().Select(unit => (int)unit.MovesLeft));
    }
}
