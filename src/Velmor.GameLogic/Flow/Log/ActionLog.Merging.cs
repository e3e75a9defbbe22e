/*
 * Decides whether a new record belongs to an entry already in the log, and folds it in if so.
 * LogCanBeMerged must have said yes before MergeLog runs, since the last branch there takes
 * whatever is left without a test. Both try the kinds of merging in the same order: encounter,
 * production, move, further gain. The entry that grows is the last one or, online, the one before
 * a star.
 */
namespace Velmor.GameLogic;

// Which records are folded into an earlier entry, and how.
public partial class ActionLog
{
    /// <summary>
    /// The entry that takes a gain. Online a star can come in between a step and the gain that belongs to it; the gain
    /// then goes to the entry before the star.
    /// </summary>
    LogInfo TargetEntry => StarCameInBetween ? logInfoHistory[^2] : logInfoHistory[^1];

    /// <summary>
    /// With more than two entries there is surely one before the star. Online, a history of Move,
    /// Build, GainStar makes Build the target; in a local game the star itself stays the target,
    /// and LogCanBeMerged then refuses.
    /// </summary>
    bool StarCameInBetween
        => gameManager.IsMultiplayer && logInfoHistory.Count > 2 && logInfoHistory[^1].Type == LogInfoType.GainStar;

    /// <summary>
    /// The count is tested first because the later conditions index the history. The record must
    /// fall into the same round and belong to the faction of both the last entry and the target. A
    /// target that is a star, as after two stars in a row, takes nothing.
    /// </summary>
    bool LogCanBeMerged(LogInfo record)
        => logInfoHistory.Count > 0
            && lastTurn == gameManager.TurnCount
            && record.PlayerAssigned == logInfoHistory[^1].PlayerAssigned
            && TargetEntry is { Type: not LogInfoType.GainStar } target && record.PlayerAssigned == target.PlayerAssigned
            && !IsStructureBonus(record)
            && record.Type is not (LogInfoType.Combat or LogInfoType.FactoryCardGain or LogInfoType.GainStar or LogInfoType.PassCoins)
            && (CanBeMergedToEncounter(record) || CanBeMergedToProduce(record) || CanBeMergedToOneMove(record)
                || CanBeMergedToActionWithAdditionalGain(record));

    /// <summary>
    /// Keeps such a gain as an entry of its own; by its equal placement it would otherwise count as
    /// a further gain of the top action.
    /// </summary>
    bool IsStructureBonus(LogInfo record)
        => record.Type is LogInfoType.GainPopularity or LogInfoType.GainPower
            && record.ActionPlacement == ActionPositionType.Top
            && logInfoHistory[^1].ActionPlacement == ActionPositionType.Top;

    bool CanBeMergedToEncounter(LogInfo record)
        => record.IsEncounter && (logInfoHistory[^1].IsEncounter || (StarCameInBetween && logInfoHistory[^2].IsEncounter));

    bool CanBeMergedToProduce(LogInfo record)
        => record is ProductionLogInfo { Type: LogInfoType.Produce } && logInfoHistory[^1] is ProductionLogInfo { Type: LogInfoType.Produce };

    /// <summary>
    /// Joins the steps of one unit while another player's move is followed online. The first unit
    /// in Units is the one compared, by id and type together; an empty list never matches.
    /// </summary>
    bool CanBeMergedToOneMove(LogInfo record)
        => record is HexUnitResourceLogInfo { Type: LogInfoType.Move, Units: [var moved, ..] }
            && logInfoHistory[^1] is HexUnitResourceLogInfo { Type: LogInfoType.Move, Units: [var movedBefore, ..] }
            && gameManager.IsMultiplayer && !gameManager.IsMyTurn()
            && moved.Id == movedBefore.Id && moved.UnitType == movedBefore.UnitType;

    bool CanBeMergedToActionWithAdditionalGain(LogInfo record)
        => record.Type is not (LogInfoType.Move or LogInfoType.TokenAction) && !record.IsEncounter
            && (record.ActionPlacement == logInfoHistory[^1].ActionPlacement
                || (StarCameInBetween && record.ActionPlacement == logInfoHistory[^2].ActionPlacement));

    void MergeLog(LogInfo record)
    {
        if (CanBeMergedToEncounter(record))
            MergeEncounterLogs(TargetEntry, record);
        else if (CanBeMergedToProduce(record))
            MergeProduceLogs((ProductionLogInfo)logInfoHistory[^1], (ProductionLogInfo)record);
        else if (CanBeMergedToOneMove(record))
            MergeMoveLogs((HexUnitResourceLogInfo)logInfoHistory[^1], (HexUnitResourceLogInfo)record);
        else
            MergeAdditionalGain(TargetEntry, record);
        AddPayLogs(logInfoHistory[^1]);
    }

    /// <summary>
    /// Combat cards are added up, while other gains stay separate: 2 coins and then 1 coin remain
    /// two gains of the encounter.
    /// </summary>
    static void MergeEncounterLogs(LogInfo target, LogInfo record)
    {
        var isSummedUp = target.Type == LogInfoType.GainCombatCard && SumUp(target, record);
        FoldInto(target, record, withRecordItself: !isSummedUp);
    }

    static void MergeProduceLogs(ProductionLogInfo entry, ProductionLogInfo record)
    {
        // A hex in both records gets the sum, 2 and 1 giving 3; a hex new to the entry starts from
        // zero.
        foreach (var (hex, amount) in record.Hexes)
            entry.Hexes[hex] = entry.Hexes.GetValueOrDefault(hex) + amount;
        entry.MillUsed |= record.MillUsed;
    }

    static void MergeMoveLogs(HexUnitResourceLogInfo entry, HexUnitResourceLogInfo record)
    {
        // The start stays and the destination moves on: A to B followed by B to C becomes A to C.
        if (entry.Hexes.Count > 1 && record.Hexes.Count > 1)
            entry.Hexes[1] = record.Hexes[1];
        // The first and the last unit of the record are passed over: of a, b, c, d, b and c are
        // added unless the entry has them.
        foreach (var unit in record.Units.Skip(1).SkipLast(1).Where(unit => !entry.Units.Contains(unit)))
            entry.Units.Add(unit);
    }

    /// <summary>
    /// A factory top action is not listed as a gain itself; its costs and further gains still move
    /// to the target.
    /// </summary>
    static void MergeAdditionalGain(LogInfo target, LogInfo record)
    {
        var isSummedUp = SumUp(target, record);
        FoldInto(target, record, withRecordItself: !isSummedUp && record.Type != LogInfoType.FactoryTopAction);
    }

    /// <summary>Two gains of the same kind show as one amount.</summary>
    static bool SumUp(LogInfo target, LogInfo record)
    {
        if (target.Type != record.Type || target is not GainNonboardResourceLogInfo gain || record is not GainNonboardResourceLogInfo moreGain)
            return false;
        gain.Amount += moreGain.Amount;
        return true;
    }

    static void FoldInto(LogInfo target, LogInfo record, bool withRecordItself)
    {
        target.PayLogInfos.AddRange(record.PayLogInfos);
        if (withRecordItself)
            target.AdditionalGain.Add(record);
        target.AdditionalGain.AddRange(record.AdditionalGain);
        // Emptied because the target now holds their contents. The record may itself hang under
        // the target, and would otherwise carry the same costs and gains a second time.
        record.PayLogInfos.Clear();
        record.AdditionalGain.Clear();
    }
}
