/*
 * Moves overlapping signs apart by changing their Covered areas in place. MakeRoom goes through
 * the pairs again after each round with a push, since a push can cause a new overlap; it stops
 * after MostRounds, even if some overlap is left.
 */
namespace Velmor.UI;

/// <summary>From afar hexes are too narrow for the signs over them. These push each other aside then, on the shorter way.</summary>
static class SignSpread
{
    const int MostRounds = 12;
    const float Gap = 2;

    public static void MakeRoom(List<HexSign> signs)
    {
        bool isCrowded = signs.Count > 1;
        for (int round = 0; isCrowded && round < MostRounds; round++)
        {
            isCrowded = false;
            for (int i = 0; i < signs.Count; i++)
                for (int j = i + 1; j < signs.Count; j++) isCrowded |= Part(signs[i], signs[j]);
        }
    }

    static bool Part(HexSign one, HexSign other)
    {
        const float Tolerance = 0.1f;
        Vector2 way = other.Covered.Center - one.Covered.Center;
        // Widths of 40 with centres 30 apart give 40 + 2 - 30 = 12 in common, so each sign moves
        // by 6.
        Vector2 common = (one.Covered.Size + other.Covered.Size) / 2 + new Vector2(Gap) - Vector2.Abs(way);
        if (common.X < Tolerance || common.Y < Tolerance) return false;
        Vector2 push = common.X < common.Y ? new(common.X * (way.X < 0 ? -1 : 1), 0) : new(0, common.Y * (GoesUp(other, one, way.Y) ? 1 : -1));
        one.Covered = Moved(one.Covered, -push / 2);
        other.Covered = Moved(other.Covered, push / 2);
        return true;
    }

    /// <summary>In a row every second one goes up.</summary>
    static bool GoesUp(HexSign sign, HexSign other, float way)
    {
        const float SameRow = 1;
        if (Math.Abs(way) > SameRow || sign.AttachedHex is not { } hex || other.AttachedHex is not { } next) return way > 0;
        int column = hex.GetGameHexLogic().posX, nextColumn = next.GetGameHexLogic().posX;
        // An odd column goes up beside an even one; of two alike, the higher number does. Columns
        // 3 and 4 raise 3, columns 2 and 4 raise 4.
        return (column - nextColumn) % 2 == 0 ? column > nextColumn : column % 2 != 0;
    }

    static Area Moved(Area area, Vector2 by) => area with { X = area.X + by.X, Y = area.Y + by.Y };
}
