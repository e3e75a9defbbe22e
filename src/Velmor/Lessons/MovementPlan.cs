/*
 * Shows planned moves as arrows that arch over the board from one hex to another and grow again in
 * a loop. Show stores the world positions of both ends and restarts the time; Draw turns the time
 * since then into a share of the way; DrawArrow lays a strip of quads along that share and sets
 * the head at its end. PointAt projects through the main camera whenever it draws, so a moved
 * camera needs no new plan.
 */
namespace Velmor.UI;

/// <summary>Draws on the board where pieces are about to go: bent arrows that grow from where they stand, again and again.</summary>
public sealed class MovementPlan : Graphic
{
    const int Pieces = 14;
    const float Width = 34, BendPerStep = 0.55f, Ground = 0.45f;
    const double GrowSeconds = 0.9, RestSeconds = 2.2;
    /// <summary>The picture of the pointer: a slice of its shaft, and its head; in shares from its foot.</summary>
    static readonly Area shaft = new(0, 0.66f, 1, 0.01f), head = new(0, 0, 1, 0.66f);

    (Vector3 From, Vector3 To)[] ways = [];
    double shownSince;

    public MovementPlan() => TakesPointerHits = false;

    /// <summary>
    /// Hexes become positions here, not in Draw. An empty plan switches the object off.
    /// </summary>
    public void Show(params (GameHex From, GameHex To)[] plan)
    {
        (ways, shownSince) = ([.. plan.Select(way => (PlaceOf(way.From), PlaceOf(way.To)))], Clock.RealTime);
        Object.SetActive(plan.Length > 0);
    }

    static Vector3 PlaceOf(GameHex hex) => VectorUtils.Vector2To3D(GameController.Instance.GetGameHexPresenter(hex).GetWorldPosition()) with { Y = Ground };

    public override void Draw(QuadList quads)
    {
        if (Camera.Main == null) return;
        // A round lasts 0.9 + 2.2 = 3.1 seconds: 4 seconds after Show about 0.9 is left, so the
        // arrow has just finished growing for the second time.
        double time = (Clock.RealTime - shownSince) % (GrowSeconds + RestSeconds);
        float grown = (float)Math.Min(1, time / GrowSeconds);
        // Growth slows towards the end: half of the growing time already gives 1 - 0.5 * 0.5 =
        // 0.75 of the way.
        foreach ((Vector3 from, Vector3 to) in ways) DrawArrow(quads, from, to, 1 - (1 - grown) * (1 - grown));
    }

    void DrawArrow(QuadList quads, Vector3 from, Vector3 to, float grown)
    {
        const float Beginning = 0.1f;
        // The tip starts no nearer than a share of 0.2, so the point 0.08 behind it still lies on
        // the way and gives a direction.
        Vector2 tip = PointAt(from, to, Math.Max(grown, 2 * Beginning)), before = PointAt(from, to, Math.Max(grown, 2 * Beginning) - 0.08f);
        Vector2 ahead = Vector2.Normalize(tip - before) * (Width * head.Height), neck = tip - ahead * 0.98f;
        (Vector2 Left, Vector2 Right) last = default;
        for (int i = 0; i <= Pieces; i++)
        {
            float share = float.Lerp(Beginning, grown, (float)i / Pieces);
            Vector2 point = PointAt(from, to, share), way = PointAt(from, to, share + 0.01f) - point;
            // The head takes over where the shaft would look out before it.
            bool ends = Vector2.Dot(point - neck, ahead) >= 0;
            if (ends) (point, way) = (neck, ahead);
            Vector2 side = Vector2.Normalize(new(-way.Y, way.X)) * (Width / 2);
            (Vector2 Left, Vector2 Right) next = (point + side, point - side);
            if (i > 0) AddQuad(quads, last.Left, next.Left, next.Right, last.Right, shaft);
            last = next;
            if (ends) break;
        }
        Vector2 across = Vector2.Normalize(new(-ahead.Y, ahead.X)) * (Width / 2);
        AddQuad(quads, tip + across, neck + across, neck - across, tip - across, head);
    }

    void AddQuad(QuadList quads, Vector2 a, Vector2 b, Vector2 c, Vector2 d, Area cut)
    {
        ref Quad quad = ref quads.Add();
        quad.A = new(a, 0);
        quad.B = new(b, 0);
        quad.C = new(c, 0);
        quad.D = new(d, 0);
        quad.ColorA = quad.ColorB = quad.ColorC = quad.ColorD = Color;
        (quad.Source, quad.Cut) = (SkinPictures.Get("Pointer"), cut);
    }

    /// <summary>A point of the way, as it is seen on the canvas.</summary>
    Vector2 PointAt(Vector3 from, Vector3 to, float share)
    {
        // The bend is 0 at both ends and highest midway: for a distance of 4 it is 0.55 * 4 * 2 *
        // 0.5 * 0.5 = 1.1.
        float bend = BendPerStep * Vector3.Distance(from, to) * 2 * share * (1 - share);
        Vector3 pixel = Camera.Main!.WorldToScreen(Vector3.Lerp(from, to, share) + new Vector3(0, bend, 0));
        return new Vector2(pixel.X, pixel.Y) / Canvas.Of(Transform)!.Root.ScaleFactor + new Vector2(Rect.Area.X, Rect.Area.Y);
    }
}
