using System.Xml;

namespace Velmor.GameLogic.Actions;

public class GainWorker : GainAction
{
    public GameHex? DeployPosition { get; private set; }
    public int WorkersAmount { get; private set; }

    public GainWorker() : this(null) { }

    public GainWorker(GameManager? gameManager) : base(gameManager, 0, 0, false, false, false) => gainType = GainType.Worker;

    public GainWorker(GameManager? gameManager, short amount, short maxLevelUpgrade, bool isEncounter) : base(gameManager, amount, maxLevelUpgrade, isEncounter, false, false) => gainType = GainType.Worker;

    public bool CheckLogic(GameHex? hex, int workersAmount) => throw new NotImplementedException();

    public bool SetLocationAndWorkersAmount(GameHex? hex, int workersAmount) => throw new NotImplementedException();

    public bool AnyMechIsAvailableToSpawnWorker() => throw new NotImplementedException();

    public override void SetPlayer(Player player) => throw new NotImplementedException();

    public override bool CanExecute() => throw new NotImplementedException();

    public override void Execute() => throw new NotImplementedException();

    public override void Clear() => throw new NotImplementedException();

    public override void ReadXml(XmlReader reader) => throw new NotImplementedException();

    public override void WriteXml(XmlWriter writer) => throw new NotImplementedException();

    public override bool GainAvaliable() => throw new NotImplementedException();

    public override bool IsMaxReached() => throw new NotImplementedException();

    public override LogInfo GetLogInfo() => throw new NotImplementedException();
}
