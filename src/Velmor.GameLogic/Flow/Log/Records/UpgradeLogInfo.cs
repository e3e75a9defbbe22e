using System.Xml;

namespace Velmor.GameLogic;

/// <summary>An upgrade: which gain grew and which cost shrank.</summary>
public class UpgradeLogInfo(GameManager gameManager) : LogInfo(gameManager)
{
    public GainType TopAction;
    /// <summary>The cost made cheaper; the first value when nothing was chosen.</summary>
    public PayType DownAction;
    public ResourceType Resource;

    public override int? RecordCode => LogInfoCodes.Upgrade;

    protected override void ReadAttributes(XmlReader reader)
    {
        Type = LogInfoType.Upgrade;
        DownAction = (PayType)reader.GetNumber("DownAction");
        if (DownAction == 0)
            return;
        TopAction = (GainType)reader.GetNumber("TopAction");
        Resource = (ResourceType)reader.GetNumber("Resource");
    }

    protected override void WriteAttributes(XmlWriter writer)
    {
        writer.WriteNumber("DownAction", (int)DownAction);
        if (DownAction == 0)
            return;
        writer.WriteNumber("TopAction", (int)TopAction);
        writer.WriteNumber("Resource", (int)Resource);
    }
}
