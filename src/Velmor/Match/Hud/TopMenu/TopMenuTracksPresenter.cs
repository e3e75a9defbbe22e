/*
 * Draws the tracks of popularity and power, one above the other, and puts a mark for each player
 * over the slot of the player's value. Make builds slots and tier labels once. Refresh rewrites
 * the labels, hides all marks and lets Stack place those of the present players. Marks are made
 * when first needed and kept by faction in one dictionary for each track.
 */
using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>Where all players stand on the tracks of popularity and power.</summary>
public sealed class TopMenuTracksPresenter : TopMenuPage
{
    /// <summary>
    /// Marks begin 47 above the foot of their track. On the power track they may thus reach 8 + 47
    /// + 82 = 137, about where the tier labels hanging 28 below the popularity track begin, at 136.
    /// </summary>
    const float SignWidth = 50, SlotHeight = 44, Mark = 34, PopularityFoot = 164, PowerFoot = 8, PopularityRoom = 104, PowerRoom = 82;

    /// <summary>First and last popularity, and what stars, territories and pairs of resources are worth.</summary>
    static readonly (int First, int Last)[] tiers = [(0, 6), (7, 12), (13, Player.MaxPopularity)];

    readonly Dictionary<Faction, Image> playerFactionPowerMarks = [], playerFactionPopularityMarks = [];
    SceneObject powerTrackSlots = null!, popularityTrackSlots = null!;
    Label[] tierLabels = [];

    protected override Screens Screen => Screens.tab_tracks;

    public static TopMenuTracksPresenter Make(SceneObject page)
    {
        var tracks = page.Add<TopMenuTracksPresenter>();
        tracks.popularityTrackSlots = MakeTrack(page, "Popularity", PopularityFoot, Player.MaxPopularity,
            value => Color.Hex(TopMenuScoreEntry.GetPopularityRichTextColor(value)));
        tracks.powerTrackSlots = MakeTrack(page, "Power", PowerFoot, Player.MaxPower, _ => Palette.Faded);
        tracks.tierLabels = [.. tiers.Select(tier => MakeTier(tracks.popularityTrackSlots, tier.First, tier.Last))];
        return tracks;
    }

    /// <returns>the room of the slots, each a nineteenth of it</returns>
    static SceneObject MakeTrack(SceneObject page, string sign, float foot, int most, Func<int, Color> colorOf)
    {
        // The next line cuts this down to a strip of SlotHeight above foot. The 50 left free on
        // its left side hold the sign.
        SceneObject track = Skin.Group(page, sign).Fill(SignWidth, foot, 0, 0);
        (track.Rect.AnchorMax, track.Rect.OffsetMax) = (new(1, 0), new(0, foot + SlotHeight));
        Skin.Picture(track, "Sign", sign).Place(new(0, 0.5f), new(38), new(-29, 0));
        // Both ends count: a track up to 18 has nineteen slots.
        for (int value = 0; value <= most; value++)
        {
            SceneObject slot = Spread(Skin.Stretched(track, $"Slot{value}", "Slot").Object, value, value);
            Label number = Skin.Text(slot, "Value", size: 16);
            number.Text = $"{value}";
            number.Font = "BodyBold";
            number.Align = Alignment.MiddleCenter;
            number.Color = colorOf(value);
            number.Wrap = false;
        }
        return track;
    }

    /// <summary>Lets it reach from one slot of the track to another.</summary>
    static SceneObject Spread(SceneObject target, int first, int last)
    {
        // Both tracks are divided by the same number, so equal values stand under each other.
        // MaxPower must not exceed MaxPopularity, or slots would leave the right edge. As a float
        // it also keeps the divisions below from being cut to whole numbers: 7 to 12 reaches from
        // 7/19 to 13/19.
        const float Slots = Player.MaxPopularity + 1;
        (target.Rect.AnchorMin, target.Rect.AnchorMax) = (new(first / Slots, 0), new((last + 1) / Slots, 1));
        (target.Rect.OffsetMin, target.Rect.OffsetMax) = (new(1, 0), new(-1, 0));
        return target;
    }

    static Label MakeTier(SceneObject track, int first, int last)
    {
        // The first value gives the colour of the whole tier.
        Color color = Color.Hex(TopMenuScoreEntry.GetPopularityRichTextColor(first));
        // Spread sets the width; the next line hangs the tier under the track, from 3 to 28 below
        // it.
        SceneObject tier = Spread(Skin.Group(track, $"Tier{first}"), first, last);
        (tier.Rect.AnchorMax, tier.Rect.OffsetMin, tier.Rect.OffsetMax) = (tier.Rect.AnchorMax with { Y = 0 }, new(2, -28), new(-2, -3));
        // Leaves 22 of the tier's 25 free below, so the line is 3 high.
        SceneObject line = Skin.Group(tier, "Line").Fill(0, 22, 0, 0);
        line.Add<Image>().Color = color;
        Label name = Skin.Text(tier, "Name", size: 14).Fill(0, 0, 0, 4);
        name.Font = "BodyBold";
        name.Color = color;
        name.Wrap = false;
        name.AutoSize = (9, 14);
        return name;
    }

    public override void Refresh()
    {
        UpdateTierLabels();
        UpdateTracks();
    }

    void UpdateTierLabels()
    {
        for (int i = 0; i < tierLabels.Length; i++)
        {
            // The multipliers are read at the first value and stand for the whole tier. Labels
            // were made from tiers in the same order.
            int popularity = tiers[i].First;
            tierLabels[i].Text = $"{TopMenuScoreEntry.GetTierString(i + 1)}   <color=#F3E6C8>"
                + $"<sprite name=StarUnlocked> {PopularityTrack.StarsMultiplier(popularity)}  "
                + $"<sprite name=FlagFront> {PopularityTrack.TerritoryMultiplier(popularity)}  "
                + $"<sprite name=AnyResource> {PopularityTrack.ResourceMultiplier(popularity)}</color>";
        }
    }

    void UpdateTracks()
    {
        // Marks are kept, so one whose player is no longer in the match would otherwise stay in
        // sight.
        foreach (Image mark in playerFactionPowerMarks.Values.Concat(playerFactionPopularityMarks.Values)) mark.Object.SetActive(false);
        Stack(playerFactionPopularityMarks, popularityTrackSlots, player => player.Popularity, PopularityRoom, marks => marks.popularityMark);
        Stack(playerFactionPowerMarks, powerTrackSlots, player => player.Power, PowerRoom, marks => marks.powerMark);
    }

    /// <summary>Players with the same value stand on each other; where there is no room for that, they overlap.</summary>
    static void Stack(Dictionary<Faction, Image> marks, SceneObject track, Func<Player, int> valueOf,
        float room, Func<ColorFactionMarks.ColorMarks, Sprite?> pictureOf)
    {
        foreach (IGrouping<int, Player> together in Match.GetPlayers().GroupBy(valueOf))
        {
            // Marks of 34 stand 35 apart if the room allows. Three on one popularity slot get (104
            // - 34) / 2 = 35 and just fit; three on one power slot get (82 - 34) / 2 = 24 and
            // overlap by 10. Max avoids a division by zero for a single player.
            float step = Math.Min(Mark + 1, (room - Mark) / Math.Max(1, together.Count() - 1)), height = SlotHeight + 3 + Mark / 2;
            foreach (Player player in together)
            {
                Faction faction = player.matFaction.faction;
                if (!marks.TryGetValue(faction, out Image? mark)) marks[faction] = mark = Skin.Picture(track, $"{faction}", "");
                mark.Sprite = pictureOf(ColorFactionMarks.colorFactionMarks[faction]);
                mark.Object.SetActive(true);
                Spread(mark.Object, together.Key, together.Key);
                // Spread gave the edges of the slot; their mean is its centre, for value 4 at
                // 4.5/19. With both anchors on one point, the size set next is fixed and does not
                // grow with the slot.
                mark.Rect.AnchorMin = mark.Rect.AnchorMax = new((mark.Rect.AnchorMin.X + mark.Rect.AnchorMax.X) / 2, 0);
                (mark.Rect.SizeDelta, mark.Rect.AnchoredPosition) = (new(Mark), new(0, height));
                // Where marks overlap, the later and higher one lies on top.
                mark.Transform.SetAsLastSibling();
                height += step;
            }
        }
    }
}
