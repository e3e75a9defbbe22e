/*
 * Checks what cards pay for the places of the current player's structures. Each case gets its own
 * match from the readonly field; Build puts structures on the mat, and a new card works out the
 * bonus for PlayerCurrent. The last test leaves the board out and reads the cards' tier tables.
 */
namespace Velmor.GameLogic.Tests.Cards;

public class StructureBonusTests
{
    readonly GameManager match = Matches.Local(Faction.Vuveve, Faction.Varuza);

    [Theory]
    // Both structures lie next to [3, 2] and to no other tunnel.
    [InlineData("3,1 4,1", 2, 0)]
    [InlineData("2,3 3,3", 4, 2)]
    [InlineData("", 0, 0)]
    public void TunnelsCountOnceHoweverManyStructuresLieNextToThem(string structures, int neighbours, int occupied)
    {
        Build(structures);
        Assert.Equal(neighbours, new TunnelNeighbourCard().CalculateBonus(match.PlayerCurrent!));
        Assert.Equal(occupied, new OccupationTunnelCard().CalculateBonus(match.PlayerCurrent!));
    }

    [Theory]
    [InlineData("0,6 1,6 2,6 3,6", 9)]
    [InlineData("3,6 0,6 1,6", 4)]
    // Rows are shifted against each other: a line to the south-east.
    [InlineData("3,1 3,2 4,3 6,6", 6)]
    [InlineData("", 0)]
    public void TheLongestLineOfStructuresCounts(string structures, int coins)
    {
        // In "3,6 0,6 1,6" the gap at 2 leaves a longest line of two, which pays 4 coins; three
        // pay 6 and four pay 9.
        Build(structures);
        Assert.Equal(coins, new InlineStructuresCard().CalculateBonus(match.PlayerCurrent!));
    }

    [Fact]
    public void AnEncounterCountsAfterItWasTaken()
    {
        Build("5,3");
        var before = new EncounterNeighbourCard().CalculateBonus(match.PlayerCurrent!);
        Assert.NotEqual(0, before);
        // The nonzero check above keeps this comparison from passing on 0 == 0.
        foreach (var hex in match.gameBoard.hexMap)
            hex.encounterUsed = hex.encounterTaken = true;
        Assert.Equal(before, new EncounterNeighbourCard().CalculateBonus(match.PlayerCurrent!));
    }

    [Fact]
    public void TheTableKnowsItsTiers()
    {
        var lakes = new LakeNeighbourCard().structureBonus;
        Assert.Equal((0, 2, 9, 9), (lakes[0], lakes[1], lakes[7], lakes[8]));

        var tunnels = new TunnelNeighbourCard().structureBonus;
        // Goes from coins back to the tier. 5 is no payout of this table and gives 4, the same
        // result as the top payout 9.
        Assert.Equal([0, 1, 2, 3, 4, 4], new[] { 0, 2, 4, 6, 9, 5 }.Select(tunnels.TierForValue));
        Assert.Equal(
            "1: <color=#F82424FF>➋</color>    2 - 3: <color=#F66110FF>➍</color>    4 - 5: <color=#F6C010FF>➏</color>    6: <color=#0BFF2BFF>➒</color>",
            tunnels.ToString());

        var occupation = new OccupationTunnelCard().structureBonus;
        Assert.Equal(3, occupation.NumberOfTiers());
        Assert.EndsWith("3 - 4: <color=#0BFF2BFF>➏</color>", occupation.ToString());
    }

    void Build(string structures)
    {
        foreach (var place in structures.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            // Reads characters 0 and 2, so both coordinates must be single digits; an empty string
            // builds nothing.
            var hex = match.gameBoard.hexMap[place[0] - '0', place[2] - '0'];
            match.PlayerCurrent!.matPlayer.buildings.Add(new Building(match) { position = hex });
        }
    }
}
