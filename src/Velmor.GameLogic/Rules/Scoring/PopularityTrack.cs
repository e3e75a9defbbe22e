namespace Velmor.GameLogic;

/// <summary>What stars, territories and resources are worth at the end, by the owner's popularity.</summary>
public static class PopularityTrack
{
    const int TopOfLowTier = 6;
    const int TopOfMediumTier = 12;
    const int TopOfHighTier = Player.MaxPopularity;

    public static bool LowTier(int popularity) => popularity is >= 0 and <= TopOfLowTier;
    public static bool MediumTier(int popularity) => popularity is > TopOfLowTier and <= TopOfMediumTier;
    public static bool HighTier(int popularity) => popularity is > TopOfMediumTier and <= TopOfHighTier;

    /// <summary>1 to 3; 0 for a popularity that the track does not have.</summary>
    public static int PopularityTier(int popularity)
        => LowTier(popularity) ? 1 : MediumTier(popularity) ? 2 : HighTier(popularity) ? 3 : 0;

    public static int StarsMultiplier(int popularity) => CoinsInTier(popularity, 3);
    public static int TerritoryMultiplier(int popularity) => CoinsInTier(popularity, 2);
    /// <summary>Coins for each pair of resources.</summary>
    public static int ResourceMultiplier(int popularity) => CoinsInTier(popularity, 1);

    public static int StarBonus(int numberOfStar, int popularity) => numberOfStar * StarsMultiplier(popularity);
    public static int TerritoryBonus(int territories, int popularity) => territories * TerritoryMultiplier(popularity);
    public static int ResourceBonus(int resources, int popularity) => resources / 2 * ResourceMultiplier(popularity);

    /// <summary>Each tier pays one coin more than the one below.</summary>
    static int CoinsInTier(int popularity, int coinsInLowTier)
        => PopularityTier(popularity) is var tier and > 0 ? coinsInLowTier + tier - 1 : 0;
}
