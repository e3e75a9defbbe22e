namespace Velmor.GameLogic;

/// <summary>The level at which the bot of a seat plays.</summary>
public enum AIDifficulty
{
    Easy = 0,
    Medium = 1,
    Hard = 2,
}
