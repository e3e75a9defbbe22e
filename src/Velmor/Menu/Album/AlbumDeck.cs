namespace Velmor.UI;

public enum TabType { EncounterCards, FactoryCards, ObjectiveCards, Mats, None }

/// <summary>What the album knows of one deck. Cards are numbered from 1.</summary>
/// <param name="Count">what may turn up in a match</param>
sealed record AlbumDeck(string Name, int Count, string Bundle, int Columns, Vector2 Cell, Func<int, bool> IsUnlocked, Func<int, string> Hint)
{
    /// <summary>By tab.</summary>
    public static readonly AlbumDeck[] All =
    [
        new("Encounters", GameManager.NUMBER_OF_PROMO_ENCOUNTER_CARDS, AssetBundleManager.BUNDLE_GRAPHIC_ENCOUNTERS, 6, new(150, 100),
            AchievementManager.EncounterCardUnlocked, AchievementManager.GetAchievementDescriptionForEncounterCard),
        new("Factory", GameManager.NUMBER_OF_PROMO_FACTORY_CARDS, AssetBundleManager.BUNDLE_GRAPHIC_FACTORY, 9, new(98, 150),
            AchievementManager.FactoryCardUnlocked, AchievementManager.GetAchievementDescriptionForFactoryCard),
        new("Objectives", GameManager.NUMBER_OF_PROMO_OBJECTIVE_CARDS, AssetBundleManager.BUNDLE_GRAPHIC_OBJECTIVES, 6, new(150, 100),
            AchievementManager.ObjectiveCardUnlocked, AchievementManager.GetAchievementDescriptionForObjectiveCard),
        new("Mats", TakenValues.Random, "", 3, new(306, 100), static _ => true, static _ => ""),
    ];

    /// <summary>Mats are drawn; every other card has a picture.</summary>
    public bool HasPictures => Bundle != "";
}
