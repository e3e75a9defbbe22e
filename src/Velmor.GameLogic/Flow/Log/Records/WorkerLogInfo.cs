using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>Workers gained.</summary>
public class WorkerLogInfo : LogInfo
{
    public GameHex? Position;
    public int WorkersAmount;

    public WorkerLogInfo(GameManager gameManager) : base(gameManager) { }
}
