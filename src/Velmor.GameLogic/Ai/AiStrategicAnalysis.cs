namespace Velmor.GameLogic;

/// <summary>What a bot makes of the board before it chooses an action.</summary>
public partial class AiStrategicAnalysis
{
    protected readonly GameManager gameManager;

    public AiStrategicAnalysis(GameManager gameManager) => this.gameManager = gameManager;

    public virtual void Run(AiPlayer aiPlayer, int priMoveToProduction1, int priMoveToProduction2, int priMoveToEncounter, int priMoveToFight,
        int priMoveToBuild) => throw new NotImplementedException();
}
