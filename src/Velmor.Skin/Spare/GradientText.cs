/// <summary>A text whose colour runs from its upper to its lower edge, over all lines together.</summary>
public sealed class GradientText : Label
{
    public Color topColor = Color.White, bottomColor = Color.Black;

    public override void Draw(QuadList quads)
    {
        // The list may already hold quads of others; those from this index on are the ones the
        // base adds for this text.
        int first = quads.Count;
        base.Draw(quads);
        float lowest = float.MaxValue, highest = float.MinValue;
        for (int i = first; i < quads.Count; i++)
        {
            lowest = MathF.Min(lowest, MathF.Min(quads[i].A.Y, quads[i].D.Y));
            highest = MathF.Max(highest, MathF.Max(quads[i].B.Y, quads[i].C.Y));
        }
        for (int i = first; i < quads.Count; i++)
        {
            ref Quad quad = ref quads[i];
            quad.ColorA = At(quad.A.Y);
            quad.ColorB = At(quad.B.Y);
            quad.ColorC = At(quad.C.Y);
            quad.ColorD = At(quad.D.Y);
        }

        // With edges at 10 and 30, a corner at 20 gives 0.5, an even mix. Text without height
        // takes bottomColor, which also avoids dividing by zero.
        Color At(float height) => Color.Lerp(bottomColor, topColor, highest > lowest ? Math.Clamp((height - lowest) / (highest - lowest), 0, 1) : 0);
    }
}
