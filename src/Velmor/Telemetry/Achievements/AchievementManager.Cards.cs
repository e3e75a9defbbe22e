/*
 * Ties card numbers of three decks to the achievements that open them, and answers from these
 * tables whether a card is open, what opens it and how many have been opened. The public methods
 * for each deck pass their table to the shared helpers at the end, which treat a card without an
 * entry as open. The opposite way, from an achievement to its cards, goes through decks and
 * CardsOf, and ReportContentUnlocked uses it to tell analytics what a new achievement has opened.
 * Nothing is stored here: the state comes from IsAchievementUnlocked and the descriptions from
 * mappedAchievements or the texts.
 */
using PentrixNet.Network.RestApi;
using Velmor.Analytics;

/// <summary>The cards that the album shows once an achievement is gained.</summary>
public static partial class AchievementManager
{
    /// <summary>
    /// Enumeration follows the order of the entries, so CardsOf yields the cards of a deck in the
    /// order written here.
    /// </summary>
    static readonly OrderedDictionary<int, Achievements> objectiveCards = new()
    {
        [24] = Achievements.FactoryInControl, [25] = Achievements.PowerStar, [26] = Achievements.WinMostTiles, [27] = Achievements.WinHighStructureBonus,
    };

    static readonly OrderedDictionary<int, Achievements> encounterCards = new()
    {
        [29] = Achievements.WinEnemy6Stars, [30] = Achievements.PopularityStar, [31] = Achievements.WinMultipleCombats, [32] = Achievements.StructureStar,
        [33] = Achievements.WinNoUpgrades, [34] = Achievements.FirstInFactory, [35] = Achievements.WinLowPopularity, [36] = Achievements.ObjectiveStar,
    };

    static readonly OrderedDictionary<int, Achievements> factoryCards = new()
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
    public static int NumberOfUnlockedFactoryCards() => factoryCards.Keys.Count(FactoryCardUnlocked);

    /// <summary>What has to be done for the card; empty for cards that everybody has.</summary>
    public static string GetAchievementDescriptionForObjectiveCard(int card) => DescriptionFor(objectiveCards, card);
    public static string GetAchievementDescriptionForEncounterCard(int card) => DescriptionFor(encounterCards, card);
    public static string GetAchievementDescriptionForFactoryCard(int card) => DescriptionFor(factoryCards, card);

    /// <summary>
    /// Null has two meanings: the card needs no achievement, or GenerateAchievementList has not yet
    /// filled mappedAchievements. ObjectiveCardUnlocked tells whether the card is open.
    /// </summary>
    public static Achievement? GetAchievementUnlockingObjectiveCard(int card) => UnlockingIn(objectiveCards, card);
    public static Achievement? GetAchievementUnlockingEncounterCard(int card) => UnlockingIn(encounterCards, card);
    public static Achievement? GetAchievementUnlockingFactoryCard(int card) => UnlockingIn(factoryCards, card);

    /// <summary>
    /// Must stand below the three tables. Static fields are set in the order of the text, so
    /// further up it would take in null instead of the dictionaries, and CardsOf would fail.
    /// </summary>
    static readonly (string Name, OrderedDictionary<int, Achievements> Cards)[] decks =
        [("objective", objectiveCards), ("encounter", encounterCards), ("factory", factoryCards)];

    /// <summary>The cards that an achievement opens, with the names of their decks.</summary>
    public static IEnumerable<(string Deck, int Card)> CardsOf(Achievements achievement) =>
        from deck in decks
        from card in deck.Cards
        where card.Value == achievement
        select (deck.Name, card.Key);

    public static void ReportContentUnlocked(Achievements achievement)
    {
        // An achievement without a card makes no round of the loop and reports nothing.
        // FactoryInControl makes one and reports objective_card_24.
        foreach ((string deck, int card) in CardsOf(achievement))
            AnalyticsEventLogger.Instance.LogContentUnlock((int)achievement, $"{deck}_card_{card}", UnlockReasons.achievement_unlocked);
    }

    static Achievement? UnlockingIn(OrderedDictionary<int, Achievements> cards, int card) =>
        cards.TryGetValue(card, out Achievements achievement) ? GetAchievement(achievement) : null;
    /// <summary>
    /// The order of the test matters: a card without an entry is open before any achievement is
    /// asked for.
    /// </summary>
    static bool IsUnlocked(OrderedDictionary<int, Achievements> cards, int card) =>
        !cards.TryGetValue(card, out Achievements tag) || IsAchievementUnlocked(tag, true);
    static string DescriptionFor(OrderedDictionary<int, Achievements> cards, int card) =>
        cards.TryGetValue(card, out Achievements tag) ? DescriptionOf(tag) : "";
}
