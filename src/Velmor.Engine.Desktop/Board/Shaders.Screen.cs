/*
 * Builds the effects that work on a whole target instead of on meshes. Each method joins its own
 * pixel text to the shared vertex text WholeScreen and has GlslEffect.Make pack both into a new
 * Effect. The sampler names are listed in the order of texture slots, so a caller must bind its
 * textures in that order. Restore and ShrinkWithDepth read Depths as nearness, where more is
 * closer, and turn it back into depth; Composite reads it as distance divided by 128, the form
 * that surfaces write with smoothed edges.
 */
using Microsoft.Xna.Framework.Graphics;

namespace Velmor.Engine.Desktop;

// What is done to the whole picture after the board is drawn.
static partial class Shaders
{
    /// <summary>
    /// The corners are already in clip space, from -1 to 1, so no matrix is needed. GlslEffect.Make
    /// declares an attribute only if its name occurs in this text, and it also supplies fix. Depth
    /// 0 becomes -1 there, the near plane, so a pixel text that wants another depth has to write
    /// gl_FragDepth itself. Each pixel text must declare the varying place just as it is here.
    /// </summary>
    const string WholeScreen = """
        varying vec2 place;
        void main() { place = aPlace.xy; gl_Position = fix(vec4(aPosition.xyz, 1.0)); }
        """;

    /// <summary>Copies a kept picture together with its depth, so that what is drawn next is hidden where it should be.</summary>
    public static Effect Restore(GraphicsDevice device) => GlslEffect.Make(device, "Restore", [], ["Picture", "Depths"], WholeScreen,
        """
        varying vec2 place;
        void main()
        {
            float nearness = texture2D(Depths, place).r;
            gl_FragData[0] = texture2D(Picture, place);
            gl_FragData[1] = vec4(nearness);
            gl_FragDepth = 1.0 - nearness;
        }
        """);

    /// <summary>One colour in every target, as far away as can be.</summary>
    public static Effect Fill(GraphicsDevice device) => GlslEffect.Make(device, "Fill", [new("Paint", UniformKind.Vector4)], [], WholeScreen,
        """
        varying vec2 place;
        void main()
        {
            gl_FragColor = Paint;
            gl_FragDepth = 1.0;
        }
        """);

    /// <summary>
    /// Alpha is set to 1 because the board's shaders keep the glow in that channel, where it would
    /// otherwise pass for opacity. Depth is not carried over.
    /// </summary>
    public static Effect Copy(GraphicsDevice device) => GlslEffect.Make(device, "Copy", [], ["Picture"], WholeScreen,
        """
        varying vec2 place;
        void main() { gl_FragColor = vec4(texture2D(Picture, place).rgb, 1.0); }
        """);

    /// <summary>A quarter of the pixels, each the mean of its surroundings.</summary>
    public static Effect Shrink(GraphicsDevice device) => GlslEffect.Make(device, "Shrink", [new("Step", UniformKind.Vector2)], ["Picture"], WholeScreen,
        """
        varying vec2 place;
        void main()
        {
            gl_FragColor = 0.25 * (texture2D(Picture, place - Step) + texture2D(Picture, place + Step)
                + texture2D(Picture, place + Step * vec2(-1.0, 1.0)) + texture2D(Picture, place + Step * vec2(1.0, -1.0)));
        }
        """);

    /// <summary>Half the size, with the depth of whatever is nearest.</summary>
    public static Effect ShrinkWithDepth(GraphicsDevice device) => GlslEffect.Make(device, "ShrinkWithDepth",
        [new("Part", UniformKind.Vector4), new("Step", UniformKind.Vector2)], ["Picture", "Depths"], WholeScreen,
        """
        varying vec2 place;
        void main()
        {
            vec2 at = Part.xy + place * Part.zw, across = Step * vec2(-1.0, 1.0);
            gl_FragData[0] = 0.25 * (texture2D(Picture, at - Step) + texture2D(Picture, at + Step)
                + texture2D(Picture, at - across) + texture2D(Picture, at + across));
            float nearness = max(max(texture2D(Depths, at - Step).r, texture2D(Depths, at + Step).r),
                max(texture2D(Depths, at - across).r, texture2D(Depths, at + across).r));
            gl_FragData[1] = vec4(nearness);
            gl_FragDepth = 1.0 - nearness;
        }
        """);

    /// <summary>
    /// Seven reads do the work of thirteen. With linear filtering, a read at 1.41 texels blends
    /// texel 1 by 0.59 and texel 2 by 0.41, and the reads at 3.29 and 5.18 cover texels 3 to 6
    /// likewise. This needs a linear sampler and a Step of one texel along one axis; a second pass
    /// along the other axis completes the blur. The weights add up to 0.196 + 2 * (0.297 + 0.0945 +
    /// 0.0104) = 0.9998, so brightness holds; change one and the others must make up for it. Alpha
    /// is blurred along with the colour, which spreads the glow.
    /// </summary>
    public static Effect Blur(GraphicsDevice device) => GlslEffect.Make(device, "Blur", [new("Step", UniformKind.Vector2)], ["Picture"], WholeScreen,
        """
        varying vec2 place;
        void main()
        {
            vec4 sum = texture2D(Picture, place) * 0.196;
            sum += (texture2D(Picture, place + Step * 1.41) + texture2D(Picture, place - Step * 1.41)) * 0.297;
            sum += (texture2D(Picture, place + Step * 3.29) + texture2D(Picture, place - Step * 3.29)) * 0.0945;
            sum += (texture2D(Picture, place + Step * 5.18) + texture2D(Picture, place - Step * 5.18)) * 0.0104;
            gl_FragColor = sum;
        }
        """);

    /// <summary>Depth of field, glow, the colours of a late afternoon, and darker corners.</summary>
    public static Effect Composite(GraphicsDevice device) => GlslEffect.Make(device, "Composite",
        [new("Focus", UniformKind.Vector3), new("Vignette", UniformKind.Number)], ["Picture", "Soft", "Depths"], WholeScreen,
        """
        varying vec2 place;
        void main()
        {
            vec4 sharp = texture2D(Picture, place), soft = texture2D(Soft, place);
            float away = texture2D(Depths, place).r * 128.0;   // Focus is: middle, sharp range, strength
            float blurred = Focus.z * smoothstep(0.0, 1.0, (abs(away - Focus.x) - Focus.y * 0.5) / (Focus.y * 0.6 + 0.001));
            vec3 c = mix(sharp.rgb, soft.rgb, blurred);
            c += vec3(1.0, 0.56, 0.20) * soft.a * soft.a * 1.1 + vec3(1.0, 0.50, 0.16) * soft.a * 0.30;
            float light = dot(c, vec3(0.299, 0.587, 0.114));
            c = mix(vec3(light), c, 0.98);
            c = mix(c, c * c * (3.0 - 2.0 * c), 0.16);
            c *= mix(vec3(0.965, 0.985, 1.05), vec3(1.03, 1.0, 0.955), smoothstep(0.1, 0.75, light));
            vec2 q = (place - 0.5) * vec2(1.0, 0.92);
            gl_FragColor = vec4(c * (1.0 - Vignette * smoothstep(0.12, 0.62, dot(q, q) * 1.9)), 1.0);
        }
        """);
}
