namespace Velmor.GameLogic;

/// <summary>
/// Sorts priorities from the highest down. No two are ever equal, so a sorted list keeps several entries of one priority
/// and puts the newest first.
/// </summary>
public sealed class InvertedComparer : IComparer<int>
{
    public int Compare(int x, int y) => y > x ? 1 : y < x ? -1 : 1;
}
