namespace Velmor.GameLogic;

/// <summary>The board as a hard bot sees it.</summary>
public partial class AiStrategicAnalysisAdv(GameManager gameManager) : AiStrategicAnalysis(gameManager)
{
}
