using System.Xml;

namespace Velmor.GameLogic.Actions;

public class GainPeekCombatCards : GainAction
{
    public Faction PeekFaction { get; private set; }

    public GainPeekCombatCards(short amount, short maxLevelUpgrade, bool isEncounter) : this(null, amount, maxLevelUpgrade, isEncounter) { }

    public GainPeekCombatCards(GameManager? gameManager, short amount, short maxLevelUpgrade, bool isEncounter) : base(gameManager, amount, maxLevelUpgrade, isEncounter, false, false) => gainType = GainType.PeekCombatCards;

    public void SetStartingPeekFaction() => throw new NotImplementedException();

    public bool SetFaction(Faction faction) => throw new NotImplementedException();

    public List<CombatCard> PeekCombatCards() => throw new NotImplementedException();

    public override bool CanExecute() => throw new NotImplementedException();

    public override void Execute() => throw new NotImplementedException();

    public override void Clear() => throw new NotImplementedException();

    public override LogInfo GetLogInfo() => throw new NotImplementedException();
}
