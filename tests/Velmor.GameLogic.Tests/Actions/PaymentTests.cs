/*
 * Checks what counts as a valid payment in resources, combat cards and coins. A pay step is
 * created, given its player and offered a payment; the setter returns whether the offer is
 * accepted, and Execute runs only after a yes. The player on turn is Varuza, whose ability lets a
 * combat card replace a resource, while Dezevez serves as the opponent without it.
 */
using Velmor.GameLogic.Actions;
using static Velmor.GameLogic.ResourceType;

namespace Velmor.GameLogic.Tests.Actions;

public sealed class PaymentTests
{
    readonly GameManager match = Matches.Local(Faction.Varuza, Faction.Dezevez);

    /// <summary>Own hexes A and B with 1 wood, 1 oil and 2 metal each, hex C of somebody else with 9 of each.</summary>
    [Theory]
    [InlineData("same", "A:wood:1 B:wood:1", true)]
    [InlineData("same", "A:wood:2", false)]
    [InlineData("same", "A:wood:1 A:wood:1", false)]
    [InlineData("same", "A:wood:1", false)]
    [InlineData("same", "C:wood:2", false)]
    [InlineData("same", "A:wood:1 B:oil:1", false)]
    [InlineData("same", "A:wood:1 A:combatCard:1", true)]
    [InlineData("same", "A:combatCard:1 A:combatCard:1", false)]
    [InlineData("same", "B:metal:3 A:metal:-1", false)]
    [InlineData("any", "A:wood:1 B:oil:1", true)]
    [InlineData("any", "A:metal:2", true)]
    [InlineData("any", "A:metal:2 A:oil:1", false)]
    [InlineData("different", "A:wood:1 A:oil:1", true)]
    [InlineData("different", "A:metal:2", false)]
    [InlineData("different", "A:oil:1 B:oil:1", false)]
    public void Two_resources_are_paid_from_what_lies_on_the_players_hexes(string kind, string payment, bool accepted)
    {
        var player = match.PlayerCurrent!;
        var hexes = new Dictionary<string, GameHex> { ["A"] = player.Field(0), ["B"] = player.Field(1), ["C"] = match.players[1].Field() };
        // The stocks decide why an offer fails: A holds 1 wood, so "A:wood:2" has the right amount
        // but too little behind it, whereas C holds 9 and is refused for its owner.
        foreach (var (name, hex) in hexes)
            (hex.resources[wood], hex.resources[oil], hex.resources[metal]) = name == "C" ? (9, 9, 9) : (1, 1, 2);
        // "same" asks for 2 wood. The other constructor takes no type but a flag that the two must
        // differ, which is true for "different" and false for "any".
        var pay = kind == "same" ? new PayResource(match, wood, 2, 0, false, false) : new PayResource(match, kind == "different", 2, 0, false, false);
        pay.SetPlayer(player);
        // Each part reads hex, type and amount: "A:wood:1 B:oil:1" becomes two bundles of 1.
        List<ResourceBundle> bundles = [.. payment.Split(' ').Select(part => part.Split(':'))
            .Select(part => new ResourceBundle(hexes[part[0]], Enum.Parse<ResourceType>(part[1]), int.Parse(part[2])))];

        var before = player.Resources(false).Values.Sum() + player.combatCards.Count;
        AddCard(player);
        Assert.Equal(accepted, pay.SetResources(bundles, player.combatCards[0]));
        if (!accepted)
            return;
        pay.Execute();
        Assert.True(pay.Payed);
        // The count was taken before the extra card was added, hence + 1, and the payment takes 2.
        // This also holds for "A:wood:1 B:wood:1", so the card handed over is not spent unless a
        // bundle names it.
        Assert.Equal(before + 1 - 2, player.Resources(false).Values.Sum() + player.combatCards.Count);
    }

    [Fact]
    public void A_card_stands_for_one_missing_resource_only_with_the_ability_for_it()
    {
        foreach (var player in match.players)
        {
            AddCard(player);
            var pay = new PayResource(match, food, 3, 0, false, false);
            pay.SetPlayer(player);
            player.Field().resources[food] = 1;
            // Of 3 food 1 lies on the field, so 2 are missing; the card lowers that to 1 for
            // Varuza.
            Assert.Equal(player.matFaction.faction == Faction.Varuza ? 1 : 2, pay.GetMissingResourceCount());
        }
    }

    [Fact]
    public void Paid_cards_go_to_the_used_ones()
    {
        var player = match.PlayerCurrent!;
        AddCard(player);
        AddCard(player);
        var pay = new PayCombatCard(match, 2, 0, false, false);
        pay.SetPlayer(player);
        var left = match.CombatCardsLeft();
        // One card for a price of two is refused, and the step can still be given a full payment
        // afterwards.
        Assert.False(pay.SetCombatCards([player.combatCards[0]]));
        Assert.True(pay.SetCombatCards([.. player.combatCards.Take(2)]));
        pay.Execute();
        Assert.Equal(left + 2, match.CombatCardsLeft());
    }

    /// <summary>
    /// The transfer is all or nothing. From 5 coins, 3 pass; 6 moves none rather than the 5
    /// available, and -2 does not pull coins back. A log entry is written only if coins moved.
    /// </summary>
    [Theory]
    [InlineData(3, 3)]
    [InlineData(0, 0)]
    [InlineData(-2, 0)]
    [InlineData(6, 0)]
    public void Coins_pass_only_as_far_as_the_giver_has_them(int amount, int passed)
    {
        var (giver, receiver) = (match.players[0], match.players[1]);
        (giver.Coins, receiver.Coins) = (5, 5);
        PassCoins.PassCoinsBetweenPlayers(match, giver, receiver, amount);
        Assert.Equal((5 - passed, 5 + passed), (giver.Coins, receiver.Coins));
        Assert.Equal(passed > 0 ? 1 : 0, match.actionLog.GetLogHistory().OfType<PassCoinLogInfo>().Count());
    }

    static void AddCard(Player player) => player.AddCombatCard(new CombatCard(2));
}
