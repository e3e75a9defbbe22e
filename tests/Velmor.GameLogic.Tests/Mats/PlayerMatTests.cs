/*
 * Checks the player mat: how sections pair their actions, what missions start with, how production
 * grows dearer, when stars are given, and that a mat reads back from XML as it was written. Fixed
 * tables are checked on mats without a match, while workers, structures and stars need a player
 * from Matches. Sections go by index, 0 to 3 for the mat and 4 for the factory card, and actions
 * can also be found by type. AmountsOf and CostsOfProduce turn an action into a plain list for
 * comparing.
 */
namespace Velmor.GameLogic.Tests.Mats;

public class PlayerMatTests
{
    /// <summary>
    /// Takes the values from the enum, so the mats of missions and tutorials are covered too, and a
    /// new type is tested without a change here.
    /// </summary>
    public static TheoryData<PlayerMatType> AllMats => [.. Enum.GetValues<PlayerMatType>()];

    [Theory]
    [MemberData(nameof(AllMats))]
    public void EveryMatPairsEachTopActionWithABottomActionInFixedOrder(PlayerMatType type)
    {
        var mat = new MatPlayer(null, type);
        var sections = Enumerable.Range(0, mat.matPlayerSectionsCount).Select(id => mat.GetPlayerMatSection(id)!).ToList();

        Assert.Equal([DownActionType.Upgrade, DownActionType.Deploy, DownActionType.Build, DownActionType.Enlist],
            sections.Select(section => section.ActionDown.Type));
        // Top actions sit in different places from mat to mat, so they are sorted before
        // comparing. The bottom actions above are compared unsorted because their places are
        // fixed.
        Assert.Equal([TopActionType.Bolster, TopActionType.Trade, TopActionType.Produce, TopActionType.MoveGain],
            sections.Select(section => section.ActionTop.Type).Order());
        // Relies on the order of the enum: types declared after Innovative need not be balanced,
        // and one inserted before it would have to be.
        if (type <= PlayerMatType.Innovative)
        {
            // The mats of the game are balanced: six upgrades and six coins each.
            Assert.Equal(6, sections.Sum(section => section.ActionDown.GetPayAction(0).GetMaxUpgradeLevel()));
            // The coins are the second gain of a bottom action; a section without a second gain
            // counts as 0.
            Assert.Equal(6, sections.Sum(section => section.ActionDown.GetNumberOfGainActions() > 1 ? section.ActionDown.GetGainAction(1).Amount : 0));
        }
    }

    [Fact]
    public void SectionsOutsideTheMatAreNone()
    {
        // An index outside 0 to 3 gives a section without actions instead of an exception.
        Assert.Null(new MatPlayerSection(PlayerMatType.Industrial, 4, null).ActionTop);
        Assert.Null(new MatPlayerSection(PlayerMatType.Industrial, -1, null).ActionDown);

        var mat = new MatPlayer(null, PlayerMatType.Militant);
        // currentMatSection is -1 while nothing is chosen, so this index has to be answered with
        // null.
        Assert.Null(mat.GetPlayerMatSection(-1));
        Assert.Null(mat.GetPlayerMatSection(4));
        var card = new FactoryCard(3, null);
        mat.AddFactoryCard(card);
        // Index 4 gave null a moment ago and leads to the card once it has been added.
        Assert.Same(card, mat.GetPlayerMatSection(4));
        Assert.Same(card.ActionTop, mat.GetTopAction(TopActionType.Factory));
    }

    [Fact]
    public void MissionsStartWithUpgradesOrWithCostsOnTheProduction()
    {
        var mission = new MatPlayer(null, PlayerMatType.Campaign01);
        Assert.Equal([2, 2], AmountsOf(mission, TopActionType.Trade));
        Assert.Equal([3, 2], AmountsOf(mission, TopActionType.MoveGain));
        Assert.Equal([3, 2], AmountsOf(mission, TopActionType.Bolster));

        // Both tutorials charge the same two costs but in opposite order, and the order is part of
        // what is checked.
        Assert.Equal([PayType.Popularity, PayType.Power], CostsOfProduce(new MatPlayer(null, PlayerMatType.Tutorial02Dezevez)));
        Assert.Equal([PayType.Power, PayType.Popularity], CostsOfProduce(new MatPlayer(null, PlayerMatType.Tutorial05Player)));
    }

    [Fact]
    public void MoreWorkersMakeTheProductionCostMore()
    {
        var match = Matches.Local(Faction.Vuveve, Faction.Varuza);
        var player = match.PlayerCurrent!;
        var mat = player.matPlayer;

        // Tries 3 to 7 workers: the first cost comes with the 4th and the second with the 6th. The
        // numbers must rise, since CostsAt adds workers but takes none away.
        Assert.Equal([0, 1, 1, 2, 2], Enumerable.Range(3, 5).Select(workers => CostsAt(workers).Count));
        Assert.False(mat.GetTopAction(TopActionType.Produce)!.ActionPayed());

        // What the running production brings about is not charged in it.
        player.currentMatSection = 1;
        // Makes sure that section 1 of this mat is the production; otherwise the next checks would
        // not describe a running one.
        Assert.Equal(TopActionType.Produce, mat.GetPlayerMatSection(1)!.ActionTop.Type);
        Assert.Equal([PayType.Power, PayType.Popularity, PayType.Coin], CostsAt(8));
        // The coin came with the 8th worker while the production was the chosen section, so it
        // counts as paid. The two older costs stay open.
        Assert.Equal([false, false, true], Enumerable.Range(0, 3).Select(id => mat.GetTopAction(TopActionType.Produce)!.GetPayAction(id).Payed));
        // Asking again with the same 8 workers must not add a fourth cost.
        Assert.Equal(3, CostsAt(8).Count);

        List<PayType> CostsAt(int workers)
        {
            while (mat.workers.Count < workers)
                mat.workers.Add(new Worker(match, player, 1, 0) { position = player.GetCapital() });
            mat.AddCostsToProduce();
            return CostsOfProduce(mat);
        }
    }

    [Fact]
    public void StarsComeWithTheSixthUpgradeTheFourthStructureAndTheEighthWorker()
    {
        var match = Matches.Local(Faction.Vuveve, Faction.Varuza);
        var player = match.PlayerCurrent!;
        var mat = player.matPlayer;

        // Goes one past the sixth upgrade to show that the seventh brings no second star.
        for (var upgrade = 1; upgrade <= 7; upgrade++)
        {
            mat.IncreaseUpgradeCounter();
            Assert.Equal(upgrade >= 6 ? 1 : 0, player.GetNumberOfStars(StarType.Upgrades));
        }

        foreach (var type in Enum.GetValues<BuildingType>())
        {
            // Checks before adding, so the loop covers every count short of the full set. The star
            // is due only after the last structure is in place.
            mat.CheckBuildingStar();
            Assert.Equal(0, player.GetNumberOfStars(StarType.Structures));
            mat.buildings.Add(new Building(type, match));
        }
        mat.CheckBuildingStar();
        // The form that takes a player runs after the star has been given and must not give it
        // again.
        mat.CheckBuildingStar(player);
        Assert.Equal(1, player.GetNumberOfStars(StarType.Structures));

        // Fills up until no worker is idle, so the loop depends on the idle count falling with
        // each worker added.
        while (mat.IdleWorkersCount() > 0)
            mat.workers.Add(new Worker(match, player, 1, 0));
        mat.CheckWorkerStar();
        mat.CheckWorkerStar(player);
        Assert.Equal(1, player.GetNumberOfStars(StarType.Workers));
    }

    [Fact]
    public void AMatReadsBackWhatItWrote()
    {
        var match = Matches.Local(Faction.Vuveve, Faction.Varuza);
        var player = match.PlayerCurrent!;
        var mat = player.matPlayer;
        // Seven workers give two costs, power and popularity, which the mat has to have again
        // after reading.
        while (mat.workers.Count < 7)
            mat.workers.Add(new Worker(match, player, 1, 0) { position = match.gameBoard.villages[0] });
        mat.AddCostsToProduce();
        // The mill is the object that the production action itself holds, now also listed among
        // the buildings. Reading has to restore this double link, not two separate mills.
        var mill = mat.GetTopAction(TopActionType.Produce)!.Structure!;
        mill.position = match.gameBoard.farms[0];
        mat.buildings.Add(mill);
        mat.GetDownAction(DownActionType.Build)!.EnlistRecruit();
        mat.GetDownAction(DownActionType.Build)!.GetPayAction(0).Upgrade();
        mat.GetTopAction(TopActionType.Bolster)!.GetPayAction(0).SetPayed(true);
        mat.GetTopAction(TopActionType.Bolster)!.GetGainAction(0).Upgrade();
        mat.AddFactoryCard(new FactoryCard(15, match));
        mat.SetPlayer(player);
        mat.IncrementEnlistedRecruitsCounter();
        mat.IncreaseUpgradeCounter();
        var text = XmlText.Write(mat);

        match.GameLoading = true;
        var read = new MatPlayer(match, mat.matType);
        read.SetPlayer(player);
        XmlText.Read(text, read);
        read.SetPlayer(player);

        // Equal text shows that the written values survived. The checks after it look at what text
        // cannot show, such as shared objects and owners.
        Assert.Equal(text, XmlText.Write(read));
        var produce = read.GetTopAction(TopActionType.Produce)!;
        Assert.Equal([PayType.Power, PayType.Popularity], CostsOfProduce(read));
        Assert.False(produce.GetPayAction(0).Payed);
        Assert.Same(read.buildings[0], produce.Structure);
        Assert.True(read.GetDownAction(DownActionType.Build)!.RecruitEnlisted());
        // Enlist was never given a recruit, which shows that the mark on Build is stored for its
        // own action and not for the whole mat.
        Assert.False(read.GetDownAction(DownActionType.Enlist)!.RecruitEnlisted());
        Assert.True(read.GetTopAction(TopActionType.Bolster)!.ActionPayed());
        Assert.Equal(3, read.GetTopAction(TopActionType.Bolster)!.GetGainAction(0).Amount);
        Assert.Equal(15, read.GetPlayerMatSection(4)!.CardId);
        Assert.Same(player, read.workers[6].Owner);
    }

    static IEnumerable<int> AmountsOf(MatPlayer mat, TopActionType type)
    {
        var action = mat.GetTopAction(type)!;
        return Enumerable.Range(0, action.gainActionsCount).Select(id => (int)action.GetGainAction(id).Amount);
    }

    static List<PayType> CostsOfProduce(MatPlayer mat)
    {
        // Keeps the order of the pay actions, so callers can check which cost comes first as well
        // as which costs there are.
        var produce = mat.GetTopAction(TopActionType.Produce)!;
        return [.. Enumerable.Range(0, produce.GetNumberOfPayActions()).Select(id => produce.GetPayAction(id).GetPayType())];
    }
}
