using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>A factory card taken, or its top action played.</summary>
public class FactoryLogInfo : LogInfo
{
    public Unit? Character;
    public FactoryCard? GainedFactoryCard;

    public FactoryLogInfo(GameManager gameManager) : base(gameManager) { }
}
