using System.Xml;

namespace Velmor.GameLogic.Actions;

public class GainCoin : GainAction
{
    public short AmountOfCoins { get; private set; }

    public GainCoin() : this(null) { }

    public GainCoin(GameManager? gameManager) : base(gameManager, 0, 0, false, false, false) => gainType = GainType.Coin;

    public GainCoin(GameManager? gameManager, short amount, short maxLevelUpgrade, bool isEncounter, bool isRecruit, bool isBonusAction) : base(gameManager, amount, maxLevelUpgrade, isEncounter, isRecruit, isBonusAction) => gainType = GainType.Coin;

    public bool SetCoins(short amount) => throw new NotImplementedException();

    public bool CheckLogic(short amount) => throw new NotImplementedException();

    public override bool CanExecute() => throw new NotImplementedException();

    public override void Execute() => throw new NotImplementedException();

    public override void Clear() => throw new NotImplementedException();

    public override void ReadXml(XmlReader reader) => throw new NotImplementedException();

    public override void WriteXml(XmlWriter writer) => throw new NotImplementedException();

    public override LogInfo GetLogInfo() => throw new NotImplementedException();
}
