using System.Xml;

namespace Velmor.GameLogic.Actions;

public class PayResource : PayAction
{
    public List<ResourceBundle> ResourceBundles { get; private set; } = [];
    public ResourceType ResourceToPay { get; private set; }
    public bool AnyResource { get; private set; }
    public bool DifferentResources { get; private set; }
    public CombatCard? CardToPay { get; private set; }

    public PayResource() : this(null) { }

    public PayResource(GameManager? gameManager) : base(gameManager, 0, 0, false, false) => payType = PayType.Resource;

    public PayResource(GameManager? gameManager, ResourceType resourceToPay, short amount, short maxUpgradeLevel, bool payed, bool isEncounter) : base(gameManager, amount, maxUpgradeLevel, payed, isEncounter) => payType = PayType.Resource;

    public PayResource(GameManager? gameManager, bool differentResources, short amount, short maxUpgradeLevel, bool payed, bool isEncounter) : base(gameManager, amount, maxUpgradeLevel, payed, isEncounter) => payType = PayType.Resource;

    public bool SetResources(List<ResourceBundle>? bundles, CombatCard? card) => throw new NotImplementedException();

    public bool CheckLogic(List<ResourceBundle>? bundles, CombatCard? card) => throw new NotImplementedException();

    public override bool CanExecute() => throw new NotImplementedException();

    public override void Execute() => throw new NotImplementedException();

    public override void Clear() => throw new NotImplementedException();

    public override void ReadXml(XmlReader reader) => throw new NotImplementedException();

    public override void WriteXml(XmlWriter writer) => throw new NotImplementedException();

    public override int GetMissingResourceCount() => throw new NotImplementedException();

    public override LogInfo GetLogInfo() => throw new NotImplementedException();
}
