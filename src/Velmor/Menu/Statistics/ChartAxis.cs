namespace Velmor.UI;

/// <summary>How high a chart reaches for its largest value, and how many lines cross it, the one at its foot included.</summary>
readonly record struct ChartAxis(int Top, int Ticks)
{
    public static ChartAxis For(int largest) => largest switch
    {
        <= 1 => new(1, 2),
        <= 5 => new(largest, largest + 1),
        6 => new(6, 4),
        7 or 8 => new(8, 5),
        9 => new(9, 4),
        10 => new(10, 6),
        _ => new((largest + 4) / 5 * 5, 6),
    };
}
