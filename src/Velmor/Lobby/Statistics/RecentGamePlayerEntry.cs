/*
 * Fills one line of an opened game with a player's emblem, name, faction, popularity tier, points
 * and total. RecentGameEntry makes the line and passes it in; nothing is kept here, and the texts
 * are written once.
 */
using System.Globalization;
using static Velmor.Multiplayer.RecentGameEntry;

namespace Velmor.Multiplayer;

/// <summary>One player's score below a finished game.</summary>
static class RecentGamePlayerEntry
{
    public static void Add(SceneObject line, PlayerEndGameStats score, bool isFirst)
    {
        // The faction's colour tints the line, twice as strongly for the first one.
        line.Add<Image>().Color = FactionsInfoData.TextColorOf((Faction)score.faction) with { A = isFirst ? 0.32f : 0.16f };
        Emblem(line, score.faction, 5, 4, 22);
        // Rich text is off for the name, so that tags in it are shown as typed and not obeyed.
        Label name = Say(line, "Name", score.name, 12).At(32, -1, 113, 17);
        (name.Font, name.Rich) = (isFirst ? "BodyBold" : "Body", false);
        Say(line, "Faction", Texts.Get($"FactionMat/{(Faction)score.faction}"), 10.5f).At(32, 16, 113, 14).Color = Palette.Faded;
        Label tier = Say(line, "Tier", string.Format(Texts.Get("Statistics/Tier"), PopularityTrack.PopularityTier(score.popularity)), 11).At(146, 0, 42, 30);
        (tier.Align, tier.Color, tier.Font) = (Alignment.MiddleCenter, Palette.Brass, "BodyBold");
        // The order has to match the signs in RecentGameEntry from the second on; the first sign
        // belongs to the tier.
        int[] points = [score.starPoints, score.territoryPoints, score.resourcePoints, score.coinPoints, score.structurePoints];
        for (int i = 0; i < points.Length; i++)
            Say(line, $"Points{i}", points[i].ToString(CultureInfo.InvariantCulture), 12.5f).At(189 + i * 37, 0, 30, 30).Align = Alignment.MiddleCenter;
        Label total = Say(line, "Total", score.totalPoints.ToString(CultureInfo.InvariantCulture), 14.5f).At(372, 0, 42, 30);
        (total.Align, total.Color, total.Font) = (Alignment.MiddleRight, Palette.Brass, "BodyBold");
    }
}
