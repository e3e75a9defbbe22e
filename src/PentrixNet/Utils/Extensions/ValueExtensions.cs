namespace PentrixNet.Utils.Extensions;

public static class ColorExtension
{
    /// <summary>Two digits for each part, without a sign before them.</summary>
    public static string ToHex(this Color color, bool includeAlpha)
    {
        string all = color.ToHex()[1..];
        return includeAlpha ? all : all[..6];
    }
}

public static class DateTimeExtension
{
    /// <param name="date">plays no part</param>
    /// <param name="stamp">milliseconds since 1970</param>
    public static DateTime UnixTimeStampToDateTime(this DateTime date, long stamp) => DateTime.UnixEpoch.AddMilliseconds(stamp).ToLocalTime();
}

public static class ScreenExtension
{
    /// <summary>Some screens do not know how fine they are, or tell nonsense.</summary>
    const float UsualDpi = 150;

    public static float DiagonalLengthInch
    {
        get
        {
            float dpi = Display.Dpi is >= 25 and <= 1000 ? Display.Dpi : UsualDpi;
            return Display.Size.Length() / dpi;
        }
    }
}

public static class TimeSpanExtension
{
    /// <summary>"2 weeks, 1 day, 4 seconds": units without a count are left out.</summary>
    public static string ToStringExtended(this TimeSpan span)
    {
        var pieces = new List<string>();
        Take(TimeSpan.FromDays(7), "week");
        Take(TimeSpan.FromDays(1), "day");
        Take(TimeSpan.FromHours(1), "hour");
        Take(TimeSpan.FromMinutes(1), "minute");
        Take(TimeSpan.FromSeconds(1), "second");
        return string.Join(", ", pieces);

        void Take(TimeSpan unit, string name)
        {
            if (span < unit) return;
            long count = span.Ticks / unit.Ticks;
            span -= unit * count;
            pieces.Add($"{count} {name}{(count >= 2 ? "s" : "")}");
        }
    }
}
