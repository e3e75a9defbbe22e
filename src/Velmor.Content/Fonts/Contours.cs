/*
 * Flatten walks the path, replaces curves by short lines and rounds the points to whole units. Of
 * then counts how many other polygons surround each one and reverses those that run the wrong way.
 * This relies on polygons that do not cross, which HeadlineFont gets by simplifying the path
 * first.
 */
namespace Velmor.Content.Fonts;

/// <summary>Turns a drawn path into the closed polygons of a font: outer ones clockwise, holes the other way.</summary>
static class Contours
{
    const int CurveSteps = 7;

    public static List<List<SKPoint>> Of(SKPath path)
    {
        List<List<SKPoint>> contours = Flatten(path);
        foreach (List<SKPoint> contour in contours)
        {
            // One point decides for the whole polygon, as none cross. In an O the outer ring has 0
            // around it and the inner one 1, a hole; an island inside that would have 2 and be
            // filled again.
            int around = contours.Count(other => other != contour && Contains(other, contour[0]));
            bool hole = around % 2 == 1;
            bool clockwise = Area(contour) < 0;
            if (clockwise == hole) contour.Reverse();
        }
        return contours;
    }

    static List<List<SKPoint>> Flatten(SKPath path)
    {
        var contours = new List<List<SKPoint>>();
        List<SKPoint> current = [];
        var points = new SKPoint[4];
        using SKPath.Iterator steps = path.CreateIterator(forceClose: true);
        for (SKPathVerb verb = steps.Next(points); verb != SKPathVerb.Done; verb = steps.Next(points))
        {
            switch (verb)
            {
                case SKPathVerb.Move:
                    current = [points[0]];
                    contours.Add(current);
                    break;
                case SKPathVerb.Line:
                    current.Add(points[1]);
                    break;
                case SKPathVerb.Quad:
                case SKPathVerb.Conic:
                case SKPathVerb.Cubic:
                    float weight = verb == SKPathVerb.Conic ? steps.ConicWeight() : 1;
                    // Starts at 1 because the curve's start is already in the list; the last step
                    // has t = 1 and lands on its end.
                    for (int i = 1; i <= CurveSteps; i++) current.Add(PointAt(verb, points, weight, i / (float)CurveSteps));
                    break;
            }
        }

        foreach (List<SKPoint> contour in contours) RemoveRepeated(contour);
        contours.RemoveAll(contour => contour.Count < 3);
        return contours;
    }

    static SKPoint PointAt(SKPathVerb verb, SKPoint[] p, float weight, float t)
    {
        float u = 1 - t;
        if (verb == SKPathVerb.Cubic) return Mix((p[0], u * u * u), (p[1], 3 * u * u * t), (p[2], 3 * u * t * t), (p[3], t * t * t));
        // With weight 1 the sum is (u + t)² = 1, so a quadratic curve passes through the conic
        // formula unchanged.
        float middle = 2 * u * t * weight, sum = u * u + middle + t * t;
        return Mix((p[0], u * u / sum), (p[1], middle / sum), (p[2], t * t / sum));
    }

    static SKPoint Mix(params ReadOnlySpan<(SKPoint Point, float Share)> parts)
    {
        float x = 0, y = 0;
        foreach ((SKPoint point, float share) in parts) (x, y) = (x + point.X * share, y + point.Y * share);
        return new(x, y);
    }

    static void RemoveRepeated(List<SKPoint> contour)
    {
        for (int i = 0; i < contour.Count; i++) contour[i] = new(MathF.Round(contour[i].X), MathF.Round(contour[i].Y));
        // Comparing with the next point, wrapping round, also drops the closing point that repeats
        // the first. Going backwards keeps the indices still to be visited valid.
        for (int i = contour.Count - 1; i >= 0 && contour.Count > 1; i--)
            if (contour[i] == contour[(i + 1) % contour.Count]) contour.RemoveAt(i);
    }

    static float Area(List<SKPoint> contour)
    {
        float sum = 0;
        for (int i = 0; i < contour.Count; i++)
        {
            SKPoint a = contour[i], b = contour[(i + 1) % contour.Count];
            // With y up, (0,0) (0,10) (10,10) (10,0) sums to -200, an area of -100: negative means
            // clockwise.
            sum += a.X * b.Y - b.X * a.Y;
        }
        return sum / 2;
    }

    static bool Contains(List<SKPoint> contour, SKPoint point)
    {
        bool inside = false;
        for (int i = 0, j = contour.Count - 1; i < contour.Count; j = i++)
        {
            SKPoint a = contour[i], b = contour[j];
            // Counts edges crossed by a ray to the right. The first test lets only edges with
            // different heights through, so the division never meets zero.
            if (a.Y > point.Y != b.Y > point.Y && point.X < (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y) + a.X) inside = !inside;
        }
        return inside;
    }
}
