/*
 * Checks the contents of the encounter and factory cards, and that encounter gains have the same
 * effects as those of the player mat. The tests build cards by number, give them the current
 * player and then look at their actions or carry them out through the action manager. ReadBack
 * writes an encounter card as XML and reads it again, which must lose nothing in any state between
 * untouched and finished.
 */
using Velmor.GameLogic.Actions;
using Velmor.GameLogic.Tests.Actions;
using Velmor.GameLogic.Tests.Rules;

namespace Velmor.GameLogic.Tests.Cards;

public class EncounterAndFactoryCardTests
{
    /// <summary>
    /// xUnit makes a new match for each test, so changes to the player do not carry over.
    /// </summary>
    readonly GameManager match = Matches.Local(Faction.Vuveve, Faction.Varuza);

    [Fact]
    public void EveryEncounterOffersAGiftATradeAndAMisdeed()
    {
        foreach (var worker in match.PlayerCurrent!.matPlayer.workers)
            worker.position = match.PlayerCurrent.GetCapital();
        for (var id = 1; id <= 41; id++)
        {
            var card = new EncounterCard(id, match);
            card.SetPlayer(match.PlayerCurrent!);
            Assert.True(card.CanExecute(0));
            Assert.Equal(0, card.GetAction(0).GetNumberOfPayActions());
            // Card 38 is the exception, as its trade is paid in resources.
            Assert.Equal(id == 38 ? PayType.Resource : PayType.Coin, card.GetAction(1).GetPayAction(0).GetPayType());
            Assert.Equal(PayType.Popularity, card.GetAction(2).GetPayAction(0).GetPayType());
            Assert.All(Enumerable.Range(0, 3).Select(card.GetAction),
                option => Assert.True(option.GetGainAction(0) is { IsEncounter: true } gain && gain.GainAvaliable()));
        }
        // 0 and 42 lie just outside the valid numbers 1 to 41.
        Assert.ThrowsAny<ArgumentException>(() => new EncounterCard(0, match).GetAction(0));
        Assert.ThrowsAny<ArgumentException>(() => new EncounterCard(42, match).GetAction(0));
    }

    [Fact]
    public void AnOptionNeedsItsPrice()
    {
        var card = new EncounterCard(1, match);
        card.SetPlayer(match.PlayerCurrent!);
        // The price is 2 coins: 1 is refused and exactly 2 will do.
        match.PlayerCurrent!.Coins = 1;
        Assert.False(card.CanExecute(1));
        match.PlayerCurrent!.Coins = 2;
        Assert.True(card.CanExecute(1));
    }

    [Fact]
    public void WhatAnEncounterBringsIsWorthWhatItIsFromTheMat()
    {
        var player = match.PlayerCurrent!;
        (player.Coins, player.Popularity) = (9, 9);
        var hex = player.character.At(match.Hex(3, 5)).position!;
        // With seven workers, the one from card 11 is the eighth, which earns the star checked
        // below.
        while (player.matPlayer.workers.Count < 7)
            player.AddWorker(hex);
        var mill = player.matPlayer.GetTopAction(TopActionType.Produce)!;

        Take<GainMech>(card: 5, option: 1, gain => gain.SetMechAndLocation(new Mech(match, player, 1), hex, 3));
        Take<GainBuilding>(card: 12, option: 1, gain => gain.SetStructureAndLocation(mill.Structure, hex));
        Take<GainRecruit>(card: 2, option: 2, gain => gain.SetSectionAndBonus(DownActionType.Build, player.matFaction.GetOneTimeBonus(GainType.Coin)));
        Take<GainWorker>(card: 11, option: 1, gain => gain.SetLocationAndWorkersAmount(hex, 1));
        // Card 11 gives resources as well, so this choice still belongs to the action that the
        // last Take has begun.
        match.Choose<GainResource>(gain => gain.SetDestinationAmount(hex, 3));

        // The effects come one from each card: the mech's skill raises the moves to 2, and the
        // mill counts when producing. Below, the recruit's bonus is used up and the workers' star
        // is there.
        Assert.Equal((2, true), (player.character.MaxMoveCount, ((GainProduce)mill.GetGainAction(0)).MillProduce));
        Assert.Equal((true, 1), (player.matFaction.OneTimeBonusUsed(GainType.Coin), player.GetNumberOfStars(StarType.Workers)));

        // Starts one option of a card as the current action and makes its first choice. The card
        // is also set as the match's last encounter, as it would be in play.
        void Take<T>(int card, int option, Func<T, bool> choice) where T : GainAction
        {
            match.LastEncounterCard = new EncounterCard(card, match);
            match.LastEncounterCard.SetPlayer(player);
            match.actionManager.SetSectionAction(match.LastEncounterCard.GetAction(option), null, 0);
            match.Choose(choice);
        }
    }

    [Fact]
    public void AnEncounterReadsBackInEveryStateOfIt()
    {
        var player = match.PlayerCurrent!;
        var hex = player.OwnedFields(false)[0];
        var card = new EncounterCard(5, match);
        card.SetPlayer(player);
        Assert.Equal("<Item>5 </Item>", XmlText.Write(card));
        // The option is fetched from the copy, so the card itself stays untouched for the next
        // state.
        Assert.Equal(2, ReadBack(card).GetAction(2).gainActionsCount);

        // Now the half-done state: option 2 is chosen, paid for and both its gains are set, but
        // nothing is finished. The copy must show 2 as current, no previous one (-1) and one
        // option chosen.
        var option = card.GetAction(2);
        card.ChooseOption();
        option.GetPayAction(0).SetPayed(true);
        for (var i = 0; i < 2; i++)
            Assert.True(((GainResource)option.GetGainAction(i)).SetDestinationAmount(hex, 2));
        var read = ReadBack(card);
        Assert.Equal((2, -1, 1), (read.GetCurrentActionId(), read.GetPreviousActionId(), read.AmountChoosen));
        Assert.True(read.GetCurrentAction()!.ActionPayed());
        var second = (GainResource)read.GetCurrentAction()!.GetGainAction(1);
        Assert.Equal((ResourceType.metal, true), (second.ResourceToGain, second.ActionSelected));
        // The same hex object, not an equal one: reading looks it up on the board of the match.
        Assert.Same(hex, second.Position);

        // Finishing moves 2 from current to previous, and the count of chosen options stays at 1.
        card.FinishAction();
        Assert.Equal("""<Item Id="5" Current="-1" Amount="1" Previous="2" />""", XmlText.Write(card));
        read = ReadBack(card);
        Assert.Equal((-1, 2, 1), (read.GetCurrentActionId(), read.GetPreviousActionId(), read.AmountChoosen));
        Assert.Null(read.GetCurrentAction());
    }

    [Fact]
    public void EveryFactoryCardMovesOneUnitAndCostsOneKindOfThing()
    {
        for (var id = 1; id <= 18; id++)
        {
            var card = new FactoryCard(id, null);
            Assert.Equal(1, Assert.IsType<GainMove>(card.ActionDown.GetGainAction(0)).Amount);
            Assert.Equal(0, card.ActionDown.GetNumberOfPayActions());
            // Card 1 alone has two costs.
            Assert.Equal(id == 1 ? 2 : 1, card.ActionTop.GetNumberOfPayActions());
            Assert.Equal(id is 2 or 7 or 13 or 18, card.ActionTop.DifferentGain);
            Assert.Equal(LogInfoType.FactoryTopAction, card.ActionTop.GetGainAction(0).LogInfoType);
        }
        // Numbers outside 1 to 18 have no top action, yet the bottom one, the move, does not
        // depend on the number.
        Assert.Null(new FactoryCard(0, null).ActionTop);
        Assert.Null(new FactoryCard(19, null).ActionTop);
        Assert.NotNull(new FactoryCard(19, null).ActionDown);
    }

    /// <summary>
    /// Reads into a card with the number -1, so that the right one can only come from the text.
    /// Writing the copy again must give the same text, which also covers values that the tests do
    /// not look at.
    /// </summary>
    EncounterCard ReadBack(EncounterCard card)
    {
        var text = XmlText.Write(card);
        var read = XmlText.Read(text, new EncounterCard(-1, match));
        read.SetPlayer(match.PlayerCurrent!);
        Assert.Equal(text, XmlText.Write(read));
        return read;
    }
}
