namespace Velmor.GameLogic;

/// <summary>How far the players of a local game may take back their steps.</summary>
public enum UndoTypes
{
    SingleTurn = 0,
    Unlimited = 1,
    Off = 2,
}
