using System.Xml;

namespace Velmor.GameLogic;

/// <summary>Resources paid from the board.</summary>
public class PayResourceLogInfo(GameManager gameManager) : LogInfo(gameManager)
{
    public OrderedDictionary<ResourceType, int> Resources = [];

    public override int? RecordCode => LogInfoCodes.PayResource;

    protected override void ReadAttributes(XmlReader reader) => Type = LogInfoType.PayResource;

    // A combat card can stand for a resource, so the payment may hold one more kind than the board does.
    protected override void ReadChild(XmlReader child)
    {
        if (child.Name == "Resources")
            Resources = child.ReadResources(ResourceType.combatCard);
    }

    protected override void WriteChildren(XmlWriter writer) => writer.WriteResourcesElement(Resources.Where(resource => resource.Value != 0));
}
