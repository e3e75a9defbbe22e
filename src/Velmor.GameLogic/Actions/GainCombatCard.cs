using System.Xml;

namespace Velmor.GameLogic.Actions;

public class GainCombatCard : GainAction
{
    public enum CombatCardGainType { Bolster, Recruit, OngoingBonus, Combat }

    public short AmountOfCards { get; private set; }

    public GainCombatCard() : this(null) { }

    public GainCombatCard(GameManager? gameManager) : base(gameManager, 0, 0, false, false, false) => gainType = GainType.CombatCard;

    public GainCombatCard(GameManager? gameManager, short amount, short maxLevelUpgrade, bool isEncounter, bool isRecruit, bool isBonusAction) : base(gameManager, amount, maxLevelUpgrade, isEncounter, isRecruit, isBonusAction) => gainType = GainType.CombatCard;

    public bool SetCards(short amount) => throw new NotImplementedException();

    public bool CheckLogic(short amount) => throw new NotImplementedException();

    public override bool CanExecute() => throw new NotImplementedException();

    public override void Execute() => throw new NotImplementedException();

    public override void Clear() => throw new NotImplementedException();

    public override void ReadXml(XmlReader reader) => throw new NotImplementedException();

    public override bool GainAvaliable() => throw new NotImplementedException();

    public override LogInfo GetLogInfo() => throw new NotImplementedException();
}
