/*
 * Chooses the picture and the title for a record of the log. SignOf returns the name of a sign,
 * while Of fetches the text for the term that TermOf picks. Both look for an encounter first and
 * end in a fallback about coins, so a new kind of record needs an arm in each of them or it will
 * pass as money.
 */
namespace Velmor.UI;

/// <summary>The sign and the name of each kind of entry.</summary>
static class LogTitles
{
    /// <summary>
    /// An encounter hides the type of the record. PassCoins has no arm and gets its coin from the
    /// fallback. For a token the type is not enough: the record itself is asked whether it holds a
    /// trap.
    /// </summary>
    public static string SignOf(LogInfo log) => log.IsEncounter ? "Encounter" : log.Type switch
    {
        LogInfoType.GainPopularity or LogInfoType.TradePopularity => "Popularity",
        LogInfoType.GainPower or LogInfoType.BolsterPower => "Power",
        LogInfoType.GainCombatCard or LogInfoType.BolsterCombatCard => "CombatCard",
        LogInfoType.Move => "Move",
        LogInfoType.TradeResources => "AnyResource",
        LogInfoType.Produce => "Produce",
        LogInfoType.Upgrade => "Upgrade",
        LogInfoType.Deploy => "Mech",
        LogInfoType.Build => "Building",
        LogInfoType.Enlist => "Recruit",
        LogInfoType.ForceWorkersToRetreat or LogInfoType.GainWorker => "Worker",
        LogInfoType.Combat => "CombatVictory",
        LogInfoType.SpyPlayer => "Eye",
        LogInfoType.FactoryCardGain or LogInfoType.FactoryTopAction => "FactoryCard",
        LogInfoType.GainStar => "StarUnlocked",
        LogInfoType.TokenAction => log is TokenActionLogInfo { token: TrapToken } ? "TrapBack" : "FlagFront",
        _ => "Coin",
    };

    public static string Of(LogInfo log) => Texts.Get(TermOf(log));

    /// <summary>
    /// Arms are tried from the top: encounter, then placement, then type. A GainPower record placed
    /// under Combat is therefore titled as a combat bonus, while SignOf, which does not ask for the
    /// placement, still gives it the sign for power.
    /// </summary>
    static string TermOf(LogInfo log) => log switch
    {
        { IsEncounter: true } => "Encounters/Encounter",
        { ActionPlacement: ActionPositionType.Combat } => "GameScene/CombatBonus",
        { ActionPlacement: ActionPositionType.OngoingRecruitBonus } => "GameScene/RecruitBonus",
        { ActionPlacement: ActionPositionType.BuildingBonus } => "GameScene/StructureBonus",
        _ => log.Type switch
        {
            LogInfoType.GainPopularity or LogInfoType.TradePopularity => "PlayerMat/GainPopularity",
            LogInfoType.GainPower or LogInfoType.BolsterPower => "PlayerMat/BolsterPower",
            LogInfoType.GainCombatCard or LogInfoType.BolsterCombatCard => "PlayerMat/BolsterAmmo",
            LogInfoType.Move or LogInfoType.Produce => $"PlayerMat/{log.Type}",
            LogInfoType.Upgrade or LogInfoType.Deploy or LogInfoType.Build or LogInfoType.Enlist => $"PlayerMat/{log.Type}",
            LogInfoType.TradeResources => "PlayerMat/Trade",
            LogInfoType.ForceWorkersToRetreat => "PlayerMat/Retreat",
            LogInfoType.Combat => "Statistics/Combat",
            LogInfoType.SpyPlayer => "GameScene/SpyPlayer",
            LogInfoType.FactoryCardGain => "GameScene/FactoryCard",
            LogInfoType.GainStar => "GameScene/Star",
            LogInfoType.FactoryTopAction => "PlayerMat/FactoryAction",
            LogInfoType.GainWorker => "GameScene/NewWorkers",
            LogInfoType.TokenAction => "GameScene/Token",
            LogInfoType.PassCoins => "GameScene/PassCoinsTitle",
            _ => "PlayerMat/EarnCash",
        },
    };
}
