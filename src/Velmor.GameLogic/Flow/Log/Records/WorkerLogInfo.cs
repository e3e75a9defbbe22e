/*
 * Keeps how many workers a player gained and, if known, on which hex.
 */
using System.Xml;

namespace Velmor.GameLogic;

/// <summary>Workers gained.</summary>
public class WorkerLogInfo(GameManager gameManager) : LogInfo(gameManager)
{
    public GameHex? Position;
    public int WorkersAmount;

    public override int? RecordCode => LogInfoCodes.Worker;

    protected override void ReadAttributes(XmlReader reader)
    {
        Type = LogInfoType.GainWorker;
        // The hex is optional, and ReadHex throws when it finds none, so both coordinates are
        // checked first.
        if (reader.Has("X") && reader.Has("Y"))
            Position = gameManager.ReadHex(reader);
        WorkersAmount = reader.GetNumber("Amount", 1);
    }

    protected override void WriteAttributes(XmlWriter writer)
    {
        if (Position != null)
            writer.WriteHex(Position);
        // A missing Amount is read as 1, so only other numbers are written, 0 included.
        if (WorkersAmount != 1)
            writer.WriteNumber("Amount", WorkersAmount);
    }
}
