using System.Xml;

namespace Velmor.GameLogic.Actions;

public class GainMech : GainAction
{
    public Mech? MechToDeploy { get; private set; }
    public GameHex? DeployField { get; private set; }
    public int SkillIndex { get; private set; }

    public GainMech() : this(null) { }

    public GainMech(GameManager? gameManager) : base(gameManager, 0, 0, false, false, false) => gainType = GainType.Mech;

    public GainMech(GameManager? gameManager, short amount, short maxLevelUpgrade, bool isEncounter) : base(gameManager, amount, maxLevelUpgrade, isEncounter, false, false) => gainType = GainType.Mech;

    public bool CheckLogic(Mech? mech, GameHex? hex, int skillIndex) => throw new NotImplementedException();

    public bool SetMechAndLocation(Mech? mech, GameHex? hex, int skillIndex) => throw new NotImplementedException();

    public override bool CanExecute() => throw new NotImplementedException();

    public override void Execute() => throw new NotImplementedException();

    public override void Clear() => throw new NotImplementedException();

    public override void ReadXml(XmlReader reader) => throw new NotImplementedException();

    public override void WriteXml(XmlWriter writer) => throw new NotImplementedException();

    public override bool GainAvaliable() => throw new NotImplementedException();

    public override bool IsMaxReached() => throw new NotImplementedException();

    public override LogInfo GetLogInfo() => throw new NotImplementedException();
}
