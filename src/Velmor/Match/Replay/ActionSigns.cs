/*
 * Finds the picture that stands for a logged step: Of asks NameOf for a name and fetches that
 * picture from SkinPictures. Gaining and paying the same thing share a name, so the sign tells
 * what is concerned and not in which direction it goes.
 */
namespace Velmor.UI;

/// <summary>The signs that the player mats use for each kind of step.</summary>
static class ActionSigns
{
    /// <summary>
    /// A step without a name gives null before any picture is looked up, so callers must be ready
    /// for null.
    /// </summary>
    public static Sprite? Of(LogInfoType step) => NameOf(step) is { } name ? SkinPictures.Get(name) : null;

    /// <summary>
    /// PayCoin and GainCoin both end as "Coin". A LogInfoType that is not listed falls through to
    /// null and has no sign until it is added here.
    /// </summary>
    static string? NameOf(LogInfoType step) => step switch
    {
        LogInfoType.GainCoin or LogInfoType.MoveCoins or LogInfoType.PayCoin or LogInfoType.PassCoins => "Coin",
        LogInfoType.GainPopularity or LogInfoType.TradePopularity or LogInfoType.PayPopularity => "Popularity",
        LogInfoType.GainPower or LogInfoType.Bolster or LogInfoType.BolsterPower or LogInfoType.PayPower => "Power",
        LogInfoType.GainCombatCard or LogInfoType.BolsterCombatCard or LogInfoType.PayCombatCard => "CombatCard",
        LogInfoType.Move or LogInfoType.RetreatMove or LogInfoType.ForceWorkersToRetreat => "Move",
        LogInfoType.Trade or LogInfoType.TradeResources or LogInfoType.PayResource or LogInfoType.LoadResources => "AnyResource",
        LogInfoType.Produce => "Produce",
        LogInfoType.Upgrade => "Upgrade",
        LogInfoType.Deploy => "Mech",
        LogInfoType.Build => "Building",
        LogInfoType.Enlist or LogInfoType.RecruitBonus => "Recruit",
        LogInfoType.GainWorker or LogInfoType.LoadWorker or LogInfoType.UnloadWorker => "Worker",
        LogInfoType.FactoryTopAction or LogInfoType.FactoryCardGain => "FactoryCard",
        LogInfoType.Encounter => "Encounter",
        LogInfoType.Combat => "CombatVictory",
        LogInfoType.GainStar => "StarUnlocked",
        _ => null,
    };
}
