using System.Xml;

namespace Velmor.GameLogic;

/// <summary>A recruit placed, with its one-time bonus.</summary>
public class EnlistLogInfo(GameManager gameManager) : LogInfo(gameManager)
{
    /// <summary>The bottom action the recruit came from; <see cref="DownActionType.Factory"/> when there was none.</summary>
    public DownActionType TypeOfDownAction;
    public GainType OneTimeBonus;

    public override int? RecordCode => LogInfoCodes.Enlist;

    protected override void ReadAttributes(XmlReader reader)
    {
        Type = LogInfoType.Enlist;
        TypeOfDownAction = (DownActionType)reader.GetNumber("DownAction");
        if (TypeOfDownAction != DownActionType.Factory)
            OneTimeBonus = (GainType)reader.GetNumber("Bonus");
    }

    protected override void WriteAttributes(XmlWriter writer)
    {
        writer.WriteNumber("DownAction", (int)TypeOfDownAction);
        if (TypeOfDownAction != DownActionType.Factory)
            writer.WriteNumber("Bonus", (int)OneTimeBonus);
    }
}
