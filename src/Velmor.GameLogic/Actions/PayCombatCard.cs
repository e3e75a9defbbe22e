using System.Xml;

namespace Velmor.GameLogic.Actions;

public class PayCombatCard : PayAction
{
    public List<CombatCard> Payment { get; private set; } = [];
    private bool payAsResource;

    public PayCombatCard() : this(null) { }

    public PayCombatCard(GameManager? gameManager) : base(gameManager, 0, 0, false, false) => payType = PayType.CombatCard;

    public PayCombatCard(GameManager? gameManager, short amount, short maxUpgradeLevel, bool payed, bool payAsResource) : base(gameManager, amount, maxUpgradeLevel, payed, false) => payType = PayType.CombatCard;

    public bool SetCombatCards(List<CombatCard>? cards) => throw new NotImplementedException();

    public bool CheckLogic(List<CombatCard>? cards) => throw new NotImplementedException();

    public override bool CanExecute() => throw new NotImplementedException();

    public override void Execute() => throw new NotImplementedException();

    public override void Clear() => throw new NotImplementedException();

    public override void ReadXml(XmlReader reader) => throw new NotImplementedException();

    public override void WriteXml(XmlWriter writer) => throw new NotImplementedException();

    public override int GetMissingResourceCount() => throw new NotImplementedException();

    public override LogInfo GetLogInfo() => throw new NotImplementedException();
}
