using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>A star gained.</summary>
public class StarLogInfo : LogInfo
{
    public StarType GainedStar;
    public int starsUnlocked;

    public StarLogInfo(GameManager gameManager) : base(gameManager) { }
}
