/*
 * Stands one side's pieces in a row, from the outer edge towards the middle, and animates how they
 * take the result. Show rebuilds the row from the pieces on the battlefield; Cheer, Fall and
 * Darken then work on the images it left in the list, so it has to come first. Both sides share
 * the code, and isLeft mirrors places, pivots and the direction of the fall.
 */
namespace Velmor.UI;

/// <summary>One side's fighters, standing on the ledge of the battle frame.</summary>
public sealed class Army : Component
{
    const float Proportion = 0.8f, SunkIn = 22 / 168f, FirstFrom = 6;
    /// <summary>Each piece covers a part of the one before, more where there are many.</summary>
    const float Step = 0.76f, StepOfMany = 0.5f;
    /// <summary>
    /// With mechs 168 high and so 134.4 wide, three at the wide step take about 345 units and four
    /// at the narrow one 342, so the row does not outgrow its side.
    /// </summary>
    const int Many = 4;
    static readonly Color beaten = new(0.42f, 0.4f, 0.4f);

    const float HopSeconds = 0.42f, HopHeight = 0.16f, NextHops = 0.13f;
    const int Hops = 4;
    /// <summary>Their feet slide towards the middle, or the outermost would lie beyond the window.</summary>
    const float Tilt = 78, Slide = 0.3f, FallSeconds = 0.9f, NextFalls = 0.12f;

    readonly List<Image> pieces = [];

    float mechHeight;
    bool isLeft;

    public static Army Make(SceneObject parent, string name, bool isLeft, float mechHeight)
    {
        var army = Skin.Group(parent, name).Add<Army>();
        (army.isLeft, army.mechHeight) = (isLeft, mechHeight);
        return army;
    }

    public void Show(Player player, GameHex battlefield)
    {
        Object.DestroyChildren();
        pieces.Clear();
        List<UnitType> fighters = [.. FightersOf(player, battlefield)];
        float edge = FirstFrom, step = fighters.Count < Many ? Step : StepOfMany;
        foreach (UnitType fighter in fighters)
        {
            float height = mechHeight * ShareOf(fighter), width = height * Proportion;
            // Sized by the mech height whatever the fighter, and added before its piece, which
            // therefore covers it.
            Stand(Skin.Picture(Object, "Shadow", "Footprint"), edge + width / 2, 2, new(mechHeight * 0.57f, mechHeight * 0.14f));
            pieces.Add(Portraits.Add(Object, $"{fighter}", player.matFaction.faction, fighter));
            // The sinking depends on the mech height, not on the piece's own, so tall and small
            // pieces keep their lower edges on one line.
            Stand(pieces[^1], edge + width / 2, height / 2 - mechHeight * SunkIn, new(width, height));
            StandOnFeet(pieces[^1].Rect);
            edge += width * step;
        }
    }

    /// <summary>They have won: each hops in its turn.</summary>
    /// <param name="pace">more than 1 where the game runs fast, so that one can still see it</param>
    public Tween Cheer(float pace)
    {
        Sequence cheer = Tweens.Sequence(this);
        for (int i = 0; i < pieces.Count; i++)
        {
            RectTransform rect = pieces[i].Rect;
            // The ground is where the piece is at the call, so cheering has to start from rest.
            float ground = rect.AnchoredPosition.Y, share = 0, height = rect.Height * HopHeight;
            cheer.Insert(i * NextHops * pace, Tweens.To(() => share, now =>
            {
                share = now;
                // Cuts the progress into four equal parabolas: at 0.125 the way is 0.5 and the
                // piece at full height, at 1 it is 0 and the piece is back on the ground. Linear
                // easing keeps the hops equally long.
                float way = now * Hops % 1;
                rect.AnchoredPosition = rect.AnchoredPosition with { Y = ground + height * 4 * way * (1 - way) };
            }, 1, Hops * HopSeconds * pace, this).Ease(EaseKind.Linear));
        }
        return cheer;
    }

    /// <summary>They have lost: one after another tips over, away from the enemy.</summary>
    /// <param name="pace">as for <see cref="Cheer"/></param>
    public Tween Fall(float pace)
    {
        Sequence fall = Tweens.Sequence(this);
        for (int i = 0; i < pieces.Count; i++)
        {
            // The last piece, nearest the enemy, falls first: three pieces at pace 1 start after
            // 0.24, 0.12 and 0 seconds.
            float at = (pieces.Count - 1 - i) * NextFalls * pace;
            RectTransform rect = pieces[i].Rect;
            float side = isLeft ? 1 : -1, from = rect.AnchoredPosition.X, way = rect.Height * Slide * side, share = 0;
            fall.Insert(at, Tweens.To(() => share, now =>
            {
                share = now;
                rect.AnchoredPosition = rect.AnchoredPosition with { X = from + way * now };
                rect.LocalEulerAngles = new(0, 0, Tilt * side * now);
            }, 1, FallSeconds * pace, this).Ease(EaseKind.BounceOut));
        }
        return fall;
    }

    /// <summary>They have lost.</summary>
    public Tween Darken(float seconds)
    {
        Color color = Color.White;
        return Tweens.To(() => color, Paint, beaten, seconds, this);

        void Paint(Color next)
        {
            color = next;
            foreach (Image piece in pieces) piece.Color = next;
        }
    }

    void Stand(Image picture, float fromEdge, float height, Vector2 size)
    {
        picture.TakesPointerHits = false;
        picture.Place(isLeft ? new(0, 1) : Vector2.One, size, new(isLeft ? fromEdge : -fromEdge, height));
    }

    /// <summary>It turns about the foot that it falls over.</summary>
    void StandOnFeet(RectTransform rect)
    {
        const float foot = 0.28f, ground = 0.14f;
        Vector2 pivot = new(isLeft ? foot : 1 - foot, ground);
        // A new pivot alone would shift the picture, so the position moves along: from a centred
        // pivot, a left piece of 134.4 by 168 goes 29.6 left and 60.5 down. Cheer and Fall start
        // from this position.
        rect.AnchoredPosition += (pivot - rect.Pivot) * rect.SizeDelta;
        rect.Pivot = pivot;
    }

    /// <summary>
    /// Mechs come one by one, but workers as a single piece however many stand there, and only with
    /// PeoplesArmy unlocked.
    /// </summary>
    static IEnumerable<UnitType> FightersOf(Player player, GameHex battlefield)
    {
        if (player.character.position == battlefield) yield return UnitType.Character;
        foreach (Mech mech in player.matFaction.mechs)
            if (mech.position == battlefield) yield return UnitType.Mech;
        bool workersHelp = player.matFaction.HasUnlocked(AbilityPerk.PeoplesArmy);
        if (workersHelp && player.matPlayer.workers.Exists(worker => worker.position == battlefield)) yield return UnitType.Worker;
    }

    static float ShareOf(UnitType fighter) => fighter switch
    {
        UnitType.Mech => 1,
        UnitType.Character => 0.893f,
        _ => 0.62f,
    };
}
