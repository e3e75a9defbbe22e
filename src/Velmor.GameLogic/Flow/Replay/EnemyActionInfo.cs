namespace Velmor.GameLogic;

/// <summary>
/// What a player did who is not played at this device. The step that did it fills the record; the game scene queues
/// it and shows it later, when the rules are long past it.
/// </summary>
public class EnemyActionInfo
{
    public Faction actionOwner;
    public LogInfoType actionType;
    public ActionPositionType ActionPlacement;
    public bool fromEncounter;
    public List<LogInfo> PayLogInfos = [];
    public List<LogInfo> AdditionalGain = [];
}

/// <summary>A bot's turn is over.</summary>
public class EndTurnActionInfo : EnemyActionInfo
{
    public Faction owner;
}
