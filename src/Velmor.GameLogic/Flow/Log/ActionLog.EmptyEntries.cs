/*
 * Creates the log entry of an action before any gain or cost is known, with little more than its
 * kind, its placement and its faction. The class and the Type are chosen together, because the
 * merging rules of ActionLog look at both when a later record might be folded into an entry.
 */
namespace Velmor.GameLogic;

public partial class ActionLog
{
    LogInfo CreateEmptyTopActionLog(Faction faction, TopActionType action)
    {
        // Produce gets a HexUnitResourceLogInfo here, which CanBeMergedToProduce does not accept.
        // An action without a case gets a plain entry whose Type keeps its default.
        LogInfo entry = action switch
        {
            TopActionType.Bolster => new GainNonboardResourceLogInfo(gameManager) { Type = LogInfoType.BolsterPower },
            TopActionType.Trade => new HexUnitResourceLogInfo(gameManager) { Type = LogInfoType.TradeResources },
            TopActionType.Produce => new HexUnitResourceLogInfo(gameManager) { Type = LogInfoType.Produce },
            TopActionType.MoveGain => new HexUnitResourceLogInfo(gameManager) { Type = LogInfoType.Move },
            TopActionType.Factory => new FactoryLogInfo(gameManager) { Type = LogInfoType.FactoryTopAction },
            _ => new LogInfo(gameManager),
        };
        entry.ActionPlacement = ActionPositionType.Top;
        entry.PlayerAssigned = faction;
        return entry;
    }

    LogInfo CreateEmptyDownActionLog(Faction faction, DownActionType action)
    {
        // The factory's down action is logged as a Move, with the same class and Type as MoveGain
        // above.
        LogInfo entry = action switch
        {
            DownActionType.Upgrade => new UpgradeLogInfo(gameManager) { Type = LogInfoType.Upgrade },
            DownActionType.Deploy => new DeployLogInfo(gameManager) { Type = LogInfoType.Deploy },
            DownActionType.Build => new BuildLogInfo(gameManager) { Type = LogInfoType.Build },
            DownActionType.Enlist => new EnlistLogInfo(gameManager) { Type = LogInfoType.Enlist, TypeOfDownAction = DownActionType.Factory },
            DownActionType.Factory => new HexUnitResourceLogInfo(gameManager) { Type = LogInfoType.Move },
            _ => new LogInfo(gameManager),
        };
        entry.ActionPlacement = ActionPositionType.Down;
        entry.PlayerAssigned = faction;
        return entry;
    }

    /// <summary>
    /// Marked by IsEncounter and not by a placement, which is what CanBeMergedToEncounter asks for.
    /// </summary>
    LogInfo CreateEmptyEncounterActionLog(Faction faction) => new GainNonboardResourceLogInfo(gameManager)
    {
        Gained = GainType.Coin,
        IsEncounter = true,
        PlayerAssigned = faction,
    };
}
