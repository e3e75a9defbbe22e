/// <summary>The cards that join the decks with an achievement.</summary>
public static partial class AchievementManager
{
    /// <summary>
    /// The key is a card number. A number missing here counts as open from the start, so a new
    /// entry locks that card until its achievement is gained: 24 waits for FactoryInControl, while
    /// 23 is open.
    /// </summary>
    static readonly Dictionary<int, Achievements> objectiveCards = new()
    {
        [24] = Achievements.FactoryInControl, [25] = Achievements.PowerStar, [26] = Achievements.WinMostTiles, [27] = Achievements.WinHighStructureBonus,
    };

    /// <summary>
    /// A card is looked up in the table of its own deck alone. Card 29 is locked behind
    /// WinEnemy6Stars as an encounter card, but ObjectiveCardUnlocked(29) gives true because the
    /// objective table does not know it.
    /// </summary>
    static readonly Dictionary<int, Achievements> encounterCards = new()
    {
        [29] = Achievements.WinEnemy6Stars, [30] = Achievements.PopularityStar, [31] = Achievements.WinMultipleCombats, [32] = Achievements.StructureStar,
        [33] = Achievements.WinNoUpgrades, [34] = Achievements.FirstInFactory, [35] = Achievements.WinLowPopularity, [36] = Achievements.ObjectiveStar,
    };

    static readonly Dictionary<int, Achievements> factoryCards = new()
    {
        [13] = Achievements.WinMostResources, [14] = Achievements.WorkersStar, [15] = Achievements.BattleStars,
        [16] = Achievements.UpgradeStar, [17] = Achievements.MechStar, [18] = Achievements.EnlistStar,
    };

    public static bool ObjectiveCardUnlocked(int card) => IsUnlocked(objectiveCards, card);
    public static bool EncounterCardUnlocked(int card) => IsUnlocked(encounterCards, card);
    public static bool FactoryCardUnlocked(int card) => IsUnlocked(factoryCards, card);

    /// <summary>Only cards that once were locked count.</summary>
    public static int NumberOfUnlockedObjectiveCards() => objectiveCards.Keys.Count(ObjectiveCardUnlocked);
    public static int NumberOfUnlockedEncounterCards() => encounterCards.Keys.Count(EncounterCardUnlocked);
    /// <summary>
    /// Goes through the keys of the table, so the result lies between 0 and 6, however many open
    /// cards the deck has besides.
    /// </summary>
    public static int NumberOfUnlockedFactoryCards() => factoryCards.Keys.Count(FactoryCardUnlocked);

    /// <summary>What has to be done for the card; empty for cards that everybody has.</summary>
    public static string GetAchievementDescriptionForObjectiveCard(int card) => DescriptionFor(objectiveCards, card);
    public static string GetAchievementDescriptionForEncounterCard(int card) => DescriptionFor(encounterCards, card);
    public static string GetAchievementDescriptionForFactoryCard(int card) => DescriptionFor(factoryCards, card);

    /// <summary>
    /// The true lets the flag stored on this device suffice, so a card stays open even while
    /// mappedAwards is null.
    /// </summary>
    static bool IsUnlocked(Dictionary<int, Achievements> cards, int card) => !cards.TryGetValue(card, out Achievements tag) || IsAchievementUnlocked(tag, true);
    /// <summary>
    /// The enum name is part of the text key: card 24 asks for
    /// Achievements/FactoryInControlDescription. Renaming a member needs the same change in the
    /// texts.
    /// </summary>
    static string DescriptionFor(Dictionary<int, Achievements> cards, int card) => cards.TryGetValue(card, out Achievements tag) ? Texts.Get($"Achievements/{tag}Description") : "";
}
