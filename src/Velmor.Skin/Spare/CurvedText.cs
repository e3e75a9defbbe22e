/// <summary>Bends the text of its object along a curve: letters rise with it and lean with its slope.</summary>
public sealed class CurvedText : Component
{
    const float Pause = 0.025f, SlopeStep = 0.0001f;

    /// <summary>From the left to the right end of the text; the value is the height in units.</summary>
    public Curve VertexCurve = new((0, 0), (0.25f, 2), (0.5f, 0), (0.75f, 2), (1, 0));
    public float AngleMultiplier = 1, SpeedMultiplier = 1, CurveScale = 1;

    Label label = null!;
    bool textChanged;

    /// <summary>A new curve with the same keys.</summary>
    public static Curve CopyAnimationCurve(Curve curve) => new([.. curve.Keys]);

    protected override void OnCreated()
    {
        label = Object.Get<Label>()!;
        label.LayoutDirty += NoteChange;
    }

    protected override void OnEnabled() => StartRoutine(WarpText());

    protected override void OnDisabled() => StopRoutines();

    protected override void OnDestroyed() => label.LayoutDirty -= NoteChange;

    void NoteChange() => textChanged = true;

    IEnumerator WarpText()
    {
        // Forces a first pass, so the text is bent each time the component is enabled, even if
        // nothing changed meanwhile.
        textChanged = true;
        float scale = CurveScale;
        Curve curve = VertexCurve;
        while (true)
        {
            if (!textChanged && scale == CurveScale && curve == VertexCurve)
            {
                yield return null;
                continue;
            }
            (textChanged, scale, curve) = (false, CurveScale, VertexCurve);
            // Bend moves the glyphs in place, so they have to be laid out flat again first, or
            // each pass would add to the last.
            label.LayoutNow();
            Bend(label.Glyphs);
            yield return Wait.RealSeconds(Pause);
        }
    }

    void Bend(Span<LabelGlyph> letters)
    {
        if (letters.Length == 0) return;
        float left = float.MaxValue, right = float.MinValue;
        foreach (ref LabelGlyph letter in letters) (left, right) = (MathF.Min(left, letter.A.X), MathF.Max(right, letter.D.X));
        // The lower limit keeps the divisions by width finite when the text has no extent.
        float width = MathF.Max(right - left, 1e-3f);
        foreach (ref LabelGlyph letter in letters)
        {
            var foot = new Vector2((letter.A.X + letter.D.X) / 2, letter.Baseline);
            // The middle of the letter is turned into a share of the text's width. In a text from
            // -50 to 50, a letter centred at -25 gives 0.25, where the default curve lifts it by 2
            // units at CurveScale 1.
            float at = (foot.X - left) / width, height = VertexCurve.At(at) * CurveScale;
            // The slope comes from a second sample a tiny step further on. That step is a share of
            // the width, so the run in units is SlopeStep * width: at width 100 it is 0.01, and a
            // rise of 0.01 leans the letter by 45 degrees.
            float rise = VertexCurve.At(at + SlopeStep) * CurveScale - height;
            Matrix3x2 turn = Matrix3x2.CreateRotation(MathF.Atan2(rise, SlopeStep * width));
            // The left factor acts first: the foot goes to the origin, the letter turns about it,
            // then it returns with the height added. In another order the letter would swing
            // around the origin of the label.
            Matrix3x2 way = Matrix3x2.CreateTranslation(-foot) * turn * Matrix3x2.CreateTranslation(foot + new Vector2(0, height));
            letter.A = Vector2.Transform(letter.A, way);
            letter.B = Vector2.Transform(letter.B, way);
            letter.C = Vector2.Transform(letter.C, way);
            letter.D = Vector2.Transform(letter.D, way);
        }
    }
}
