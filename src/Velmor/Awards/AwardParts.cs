/*
 * Supplies the pictures of awards to the slips and to the awards page. Medal lays a sign, chosen
 * by SignOf, on a disc and leaves it to the caller to place the group. PictureOf picks a bundle by
 * deck name, any other name meaning objectives, and writes the card with at least two digits:
 * encounter 7 is "encounter_07". It gives null when the bundle can't be had. Lock dims such a
 * picture while its award is still to be won.
 */
namespace Velmor.UI;

/// <summary>The looks of an award: its medal, and the picture of a card that it opens.</summary>
static class AwardParts
{
    static readonly Color dullSign = new(0.7f, 0.65f, 0.6f), dullDisc = new(0.75f, 0.7f, 0.68f), lockedCard = new(0.32f, 0.32f, 0.32f);

    /// <summary>
    /// An award without an arm of its own gets the crown. For the range of faction wins the
    /// distance from WinAsDezevez is cast to Faction: the first gives 0, the next 1, and the name
    /// of that faction plus "Logo" is the picture. So these awards must have values without gaps
    /// and in the order of Faction, or a medal shows another faction's sign.
    /// </summary>
    static string SignOf(Achievements award) => award switch
    {
        Achievements.WinGame => "Trophy",
        Achievements.MechStar or Achievements.WinNoMechs => "Mech",
        Achievements.StructureStar or Achievements.WinNoStructures or Achievements.WinHighStructureBonus => "Building",
        Achievements.UpgradeStar or Achievements.WinNoUpgrades => "Upgrade",
        Achievements.EnlistStar or Achievements.WinNoRecruits => "Recruit",
        Achievements.BattleStars or Achievements.WinMultipleCombats or Achievements.WinWith5Battles => "CombatVictory",
        Achievements.ObjectiveStar => "Objective",
        Achievements.WorkersStar => "Worker",
        Achievements.PopularityStar or Achievements.WinLowPopularity => "Popularity",
        Achievements.PowerStar => "Power",
        Achievements.WinEnemy6Stars => "StarUnlocked",
        Achievements.Win100Coins => "Coin",
        Achievements.WinMostTiles or Achievements.WinWith13Territories or Achievements.WinWithFactoryNeighborhood => "FlagFront",
        Achievements.WinMostResources => "AnyResource",
        Achievements.FirstInFactory or Achievements.FactoryInControl or Achievements.DefeatEnemyOnFactory => "FactoryCard",
        Achievements.CombatUse0Power => "CombatCard",
        Achievements.MineEnemyBase => "Mine",
        Achievements.Encounters => "Encounter",
        Achievements.DefeatEnemyOnLake => "Submerge",
        Achievements.DefeatEnemyHero => "Character",
        >= Achievements.WinAsDezevez and <= Achievements.WinAsVuveve => $"{(Faction)(award - Achievements.WinAsDezevez)}Logo",
        Achievements.BeatDovidaWithRaruda => "RarudaLogo",
        Achievements.BeatRarudaWithDovida => "DovidaLogo",
        Achievements.WinAsEveryFaction => "People",
        Achievements.WinWithIndustrial => "Metal",
        Achievements.WinWithEngineering => "Wrench",
        Achievements.WinWithPatriotic => "WhiteFlag",
        Achievements.WinWithMechanical => "Settings",
        Achievements.WinWithAgricultural => "Food",
        Achievements.WinWithMilitant => "Sword",
        Achievements.WinWithInnovative => "Bulb",
        Achievements.WinWithAllMats => "Mat",
        Achievements.WinIn15Turns => "Clock",
        Achievements.WinWithoutAttacking => "Shield",
        Achievements.WinOnlineGame => "Globe",
        Achievements.ReachElo1250Rating => "Chart",
        Achievements.FirstTutorial => "Book",
        _ => "Crown",
    };

    /// <summary>Red when it is won, dull before.</summary>
    public static SceneObject Medal(SceneObject parent, Achievements award, float size, bool isWon = true)
    {
        SceneObject medal = Skin.Group(parent, "Medal");
        Image disc = Skin.Picture(medal, "Disc", isWon ? "Medallion" : "MedallionDark");
        // The sign takes 56 percent of the medal, about 37 of 66 units, and stands in its middle.
        Image sign = Skin.Picture(medal, "Sign", SignOf(award)).Place(new(0.5f), new(size * 0.56f));
        // Medals are only looked at, so they must not catch the pointer from what lies beneath.
        disc.TakesPointerHits = sign.TakesPointerHits = false;
        if (!isWon) (sign.Look, sign.Color, disc.Color) = (Look.Sepia, dullSign, dullDisc);
        return medal;
    }

    /// <summary>What the pictures of a deck are called stands in its bundle.</summary>
    public static Sprite? PictureOf(string deck, int card) => Bundle.Load(deck switch
    {
        "encounter" => AssetBundleManager.BUNDLE_GRAPHIC_ENCOUNTERS,
        "factory" => AssetBundleManager.BUNDLE_GRAPHIC_FACTORY,
        _ => AssetBundleManager.BUNDLE_GRAPHIC_OBJECTIVES,
    })?.Sprite($"{deck}_{card:00}");

    /// <summary>
    /// Adds another lock sign at each call, so it is to be called once for a painting.
    /// </summary>
    public static void Lock(Painting card, float size)
    {
        (card.Picture.Look, card.Picture.Color) = (Look.Sepia, lockedCard);
        Skin.Picture(card.Object, "Lock", "Lock").Place(new(0.5f), new(size)).TakesPointerHits = false;
    }
}
