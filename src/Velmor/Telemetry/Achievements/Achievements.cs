/// <summary>Every achievement. The names are also the tags under which they are stored and reported.</summary>
public enum Achievements
{
    /// <summary>
    /// The members are numbered from 0 in this order, and analytics receives the numbers, so a new
    /// member in between would change the meaning of later ones.
    /// </summary>
    WinGame, MechStar, StructureStar, UpgradeStar, EnlistStar, BattleStars, ObjectiveStar, WorkersStar, PopularityStar, PowerStar, WinEnemy6Stars,
    Win100Coins, WinLowPopularity, WinMultipleCombats, WinNoUpgrades, WinNoMechs, WinNoStructures, WinNoRecruits, WinMostTiles, WinMostResources,
    WinHighStructureBonus, FirstInFactory, FactoryInControl, CombatUse0Power, MineEnemyBase, Encounters, DefeatEnemyOnLake, DefeatEnemyHero,
    /// <summary>
    /// WithWholeSet adds the faction's number to WinAsDezevez, so these seven must stay together
    /// and in order: 29 + 2 is 31, WinAsRovuzu.
    /// </summary>
    DefeatEnemyOnFactory, WinAsDezevez, WinAsRaruda, WinAsRovuzu, WinAsDudaror, WinAsDovida, WinAsVaruza, WinAsVuveve, WinAsEveryFaction,
    WinWithIndustrial, WinWithEngineering, WinWithPatriotic, WinWithMechanical, WinWithAgricultural, WinWithMilitant, WinWithInnovative,
    WinWithAllMats, BeatDovidaWithRaruda, BeatRarudaWithDovida, WinIn15Turns, WinWith5Battles, WinWithoutAttacking, WinWith13Territories,
    WinWithFactoryNeighborhood, WinOnlineGame, ReachElo1250Rating, FirstTutorial, Homebase,
}
