namespace Velmor.UI;

/// <summary>Stars and marks in the factions' colours, for tables in which all players are shown.</summary>
public static class ColorFactionMarks
{
    /// <param name="starsMarks">two to six stars</param>
    public sealed record ColorMarks(Faction faction, Sprite? starMark, Sprite? powerMark, Sprite? popularityMark, Sprite?[] starsMarks)
    {
        public Sprite? GetProperStarsImage(int numberOfStars) =>
            numberOfStars is >= 2 and <= 6 ? starsMarks[numberOfStars - 2] : starMark;
    }

    public static readonly IReadOnlyDictionary<Faction, ColorMarks> colorFactionMarks = Enum.GetValues<Faction>().ToDictionary(faction => faction, MarksOf);

    static ColorMarks MarksOf(Faction faction)
    {
        Sprite? emblem = SkinPictures.Get($"{faction}Logo");
        return new(faction, SkinPictures.Get($"{faction}Star"), emblem, emblem,
            [.. Enumerable.Range(2, 5).Select(count => SkinPictures.Get($"{faction}Stars{count}"))]);
    }
}
