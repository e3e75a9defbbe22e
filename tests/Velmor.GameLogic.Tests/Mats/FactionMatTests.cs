/*
 * Checks what the mat of a faction decides: starting power and ammo, repeating a section, crossing
 * rivers, stars for recruits and mechs, and its form in XML. Where the rules need no board, a
 * MatFaction is made without a match; otherwise the mat comes from a player of a match built by
 * Matches. The tests then set SkillUnlocked, OneTimeBonuses and mechs directly instead of playing
 * the actions that would lead there.
 */
namespace Velmor.GameLogic.Tests.Mats;

public class FactionMatTests
{
    [Fact]
    public void FactionsWithoutMatHaveNothing()
    {
        // The position in the list is the numeric value of the faction. Value 7 alone has 0 in
        // both lists; a single 0, such as the power of value 4, does not mean that a faction has
        // nothing.
        Assert.Equal([2, 3, 4, 3, 0, 5, 1, 0], Enumerable.Range(0, 8).Select(faction => MatFaction.GetStartingPower((Faction)faction)));
        Assert.Equal([3, 0, 1, 2, 2, 0, 4, 0], Enumerable.Range(0, 8).Select(faction => MatFaction.GetStartingAmmo((Faction)faction)));
    }

    /// <summary>
    /// True means that the section is blocked. Dudaror may use section 2 twice running, but index
    /// 4, the factory card, is closed even to it.
    /// </summary>
    [Theory]
    [InlineData(Faction.Dezevez, 2, 2, true)]
    [InlineData(Faction.Dezevez, 2, 1, false)]
    [InlineData(Faction.Dudaror, 2, 2, false)]
    [InlineData(Faction.Dudaror, 4, 4, true)]
    public void OnlyOneFactionMayRepeatItsSectionButNotTheFactoryCard(Faction faction, int last, int next, bool blocked)
        => Assert.Equal(blocked, new MatFaction(null, faction).DidPlayerUsedMatLastTurn(last, next));

    [Fact]
    public void RiverwalkLeadsToTheTerrainsOfTheFaction()
    {
        var mat = new MatFaction(null, Faction.Dezevez);
        Assert.False(mat.CanRiverwalk(HexType.village));
        // Skill 0 opens the rivers; until then even the village is out of reach.
        mat.SkillUnlocked[0] = true;
        HexType[] reached = [.. Enum.GetValues<HexType>().Where(mat.CanRiverwalk)];
        Assert.Equal([HexType.mountain, HexType.village, HexType.capital], reached);
    }

    [Fact]
    public void SomeFactionsCrossRiversInTheirOwnWay()
    {
        var match = Matches.Local(Faction.Dovida, Faction.Raruda);
        var (dovida, raruda) = (match.GetPlayerByFaction(Faction.Dovida)!, match.GetPlayerByFaction(Faction.Raruda)!);
        // The farm must have no tunnel, or the case of farm to farm would also count as a way to a
        // tunnel.
        var (tunnel, farm) = (match.gameBoard.tunnels[0], match.gameBoard.farms.Find(hex => !hex.hasTunnel)!);
        Assert.False(dovida.matFaction.CanRiverwalk(farm, tunnel, dovida.character));

        dovida.matFaction.SkillUnlocked[0] = true;
        Assert.True(dovida.matFaction.CanRiverwalk(farm, farm, dovida.character));
        // Dovida may cross to a plain farm, but once used the crossing is gone until the mark is
        // taken back.
        dovida.matFaction.SetRiverwalkUsed(true);
        Assert.False(dovida.matFaction.CanRiverwalk(farm, farm, dovida.character));
        Assert.False(dovida.matFaction.CanRiverwalkAgain());

        raruda.matFaction.SkillUnlocked[0] = true;
        // For Raruda the same mark changes nothing; its limit is the destination, which has to be
        // a tunnel.
        raruda.matFaction.SetRiverwalkUsed(true);
        Assert.True(raruda.matFaction.CanRiverwalkAgain());
        Assert.True(raruda.matFaction.CanRiverwalk(farm, tunnel, raruda.character));
        Assert.False(raruda.matFaction.CanRiverwalk(farm, farm, raruda.character));
    }

    [Fact]
    public void RecruitsAndMechsEarnTheirStarOnce()
    {
        var match = Matches.Local(Faction.Vuveve, Faction.Varuza);
        var player = match.PlayerCurrent!;
        var mat = player.matFaction;
        // The keys are copied first because the loop writes to the dictionary it walks through.
        foreach (var bonus in mat.OneTimeBonuses.Keys.ToList())
        {
            Assert.True(mat.CanEnlist());
            mat.CheckRecruitStar();
            mat.CheckMechStar();
            mat.OneTimeBonuses[bonus] = true;
            mat.mechs.Add(new Mech(match, player, 1));
        }
        // The checks ran before each addition, so the last one still saw a recruit and a mech too
        // few. The full sets earn nothing until the next check.
        Assert.Equal(0, player.GetNumberOfStars());
        // The second round shows that checking again gives no second star.
        for (var i = 0; i < 2; i++)
        {
            mat.CheckRecruitStar();
            mat.CheckMechStar();
        }
        Assert.Equal((1, 1), (player.GetNumberOfStars(StarType.Recruits), player.GetNumberOfStars(StarType.Mechs)));
    }

    [Theory]
    [InlineData(Faction.Vuveve, 2)]
    [InlineData(Faction.Raruda, 1)]
    public void AMatReadsBackWhatItWroteWithTheSpeedOfItsMechs(Faction faction, int moves)
    {
        var match = Matches.Local(faction, Faction.Varuza);
        var player = match.PlayerCurrent!;
        for (var i = 0; i < 2; i++)
            player.matFaction.mechs.Add(new Mech(match, player, 1) { position = match.gameBoard.farms[i] });
        // Only the indices of what is unlocked are written, so true at positions 0 and 3 becomes
        // "0 3 ".
        player.matFaction.SkillUnlocked = [true, false, false, true];
        if (moves == 2)
            player.UpgradeMaxMoveCount();
        player.matFaction.OneTimeBonuses[GainType.CombatCard] = true;
        player.matFaction.OneTimeBonuses[GainType.Coin] = true;
        var text = XmlText.Write(player.matFaction);
        Assert.Contains("<Skills>0 3 </Skills><Bonuses>0 3 </Bonuses>", text);

        match.GameLoading = true;
        // A new character has not had its speed raised, so the two moves expected for Vuveve must
        // come from reading the mat.
        player.character = new Character(match, player, 1);
        var read = player.matFaction = new MatFaction(match, faction) { MatOwner = player };
        XmlText.Read(text, read);

        Assert.Equal(text, XmlText.Write(read));
        Assert.Equal([moves, moves, moves], read.mechs.Append<Unit>(player.character).Select(unit => (int)unit.MaxMoveCount));
    }
}
