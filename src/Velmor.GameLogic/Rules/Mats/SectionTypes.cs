/*
 * Numbers the halves of a mat column; DownActionType 0 to 3 follow column order.
 */
namespace Velmor.GameLogic;

public enum TopActionType
{
    Bolster = 0,
    Trade = 1,
    Produce = 2,
    MoveGain = 3,
    Factory = 4,
}

public enum DownActionType
{
    Upgrade = 0,
    Deploy = 1,
    Build = 2,
    Enlist = 3,
    Factory = 4,
}
