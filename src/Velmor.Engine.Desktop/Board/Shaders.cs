using Microsoft.Xna.Framework.Graphics;

namespace Velmor.Engine.Desktop;

/// <summary>
/// The shaders of the board picture. They work in tile space, with light that adds up (colours are squared on the way in
/// and rooted on the way out), and leave the glow in the alpha channel. A second target gets 1 − depth, for drawing over a kept picture; with smoothed edges,
/// where the framework allows only eight bits, it gets the distance, which is enough for the depth of field.
/// Faces are flat, so nearly all light is worked out per corner; only shadows, water and wood need the pixel.
/// </summary>
static partial class Shaders
{
    static readonly Uniform[] surfaceUniforms =
    [
        new("ViewProjection", UniformKind.Matrix),
        new("World", UniformKind.Matrix),
        new("LightProjection", UniformKind.Matrix),
        new("Sun", UniformKind.Vector3),
        new("SunColor", UniformKind.Vector3),
        new("SkyColor", UniformKind.Vector3),
        new("GroundColor", UniformKind.Vector3),
        new("Eye", UniformKind.Vector3),
        new("Time", UniformKind.Number),
        new("ShadowSize", UniformKind.Number),      // texels along one side
        new("HeightReach", UniformKind.Number),     // half the side of the height map
        new("Tint", UniformKind.Vector3),
        new("Emission", UniformKind.Vector3),
        new("Rim", UniformKind.Vector3),
        new("Cutoff", UniformKind.Number),
        new("FilterTint", UniformKind.Vector4),     // a: how far the filter replaces the colour
        new("FilterLight", UniformKind.Vector2),    // brightness of the filter, brightness of the result
    ];

    const string Filter = """
        vec3 filtered(vec3 c)
        {
            float light = dot(c, vec3(0.299, 0.587, 0.114));
            return mix(c, FilterTint.rgb * light * FilterLight.x, FilterTint.a) * FilterLight.y;
        }

        """;

    /// <summary>
    /// The sails of a mill turn about its hub; their corners know where they are from there. Flags wave, most at their free ends.
    /// What sways more than any flag is a treetop, and that stands in the ground.
    /// </summary>
    const string Sails = """
        vec3 blown(vec3 at, float time)
        {
            if (aNormal.w < 0.5) return at + vec3(0.0, 0.0, aSurface.g < 0.6 ? aSurface.g * 0.07 * sin(time * 4.2 - at.x * 17.0) : 0.0);
            vec2 from = (vec2(aNormal.w, aOutwards.w) - 128.0) * (0.3 / 127.0);
            float facing = aSurface.a * 6.2831853, s = sin(time * 0.6), c = cos(time * 0.6);
            vec2 way = vec2(c * from.x - s * from.y, s * from.x + c * from.y) - from;
            return at + vec3(cos(facing) * way.x, way.y, -sin(facing) * way.x);
        }

        """;

    const string Vertex = """
        varying vec3 place;
        varying vec3 shadePlace;
        #ifdef PER_PIXEL
        varying vec3 normal; varying vec4 paint; varying vec4 surface;
        #else
        varying vec3 ambient; varying vec3 direct; varying vec4 own;
        #endif

        void main()
        {
        #if TAPS > 1 && !defined(PER_PIXEL)
            vec4 w = vec4(blown(aPosition.xyz, Time), 1.0) * World;
        #else
            vec4 w = vec4(aPosition.xyz, 1.0) * World;
        #endif
            vec3 n = normalize((vec4((aNormal.xyz - 128.0) / 127.0, 0.0) * World).xyz);
        #if TAPS > 1 && defined(TERRAIN)
            float sway = step(0.6, aSurface.g) * max(0.0, aPosition.y - 0.05);
            w.xz += sway * 0.05 * vec2(sin(Time * 1.3 + w.x * 2.1 + w.z), cos(Time * 1.1 + w.z * 1.7));
            vec4 middle = vec4(0.0, 0.0, 0.0, 1.0) * World;
            w.y += aSurface.b * 0.012 * sin(Time * 1.2 + middle.x * 3.0 + middle.z);   // boats
        #endif
            place = w.xyz;
            vec4 s = vec4(w.xyz + n * 0.018, 1.0) * LightProjection;
            shadePlace = vec3(s.xy * vec2(0.5, -0.5) + 0.5, s.z);
            gl_Position = fix(w * ViewProjection);
            vec3 c = aColor.rgb * aColor.rgb;
        #ifdef PER_PIXEL
            normal = n; paint = vec4(c, aColor.a); surface = aSurface;
        #else
        #ifdef TERRAIN
            c = filtered(c);
        #endif
            c *= Tint;
            float towardsSun = max(0.0, dot(n, Sun));
            vec3 eye = normalize(Eye - w.xyz);
            float facing = max(0.0, dot(n, eye)), edge = 1.0 - facing;
            ambient = c * mix(GroundColor, SkyColor, n.y * 0.5 + 0.5);
            direct = c * SunColor * towardsSun;
            own = vec4(c * aColor.a * 1.15 + Emission + Rim * edge * edge, aColor.a * 0.9);
        #ifdef GLOSS
            vec3 metal = aSurface.r * mix(vec3(1.0), c * 2.0, 0.5);
            float shine = pow(max(0.0, dot(n, normalize(eye + Sun))), mix(12.0, 60.0, aSurface.r));
            direct += SunColor * shine * 0.55 * metal;
            own.rgb += SkyColor * edge * edge * edge * edge * 0.35 * metal;
        #endif
        #endif
        }
        """;

    const string Light = """
        varying vec3 place;
        varying vec3 shadePlace;

        float lit(vec2 at, float depth) { return step(depth, texture2D(ShadowMap, at).r); }

        float sunlight()
        {
            float depth = min(shadePlace.z, 1.0) - 0.0016;
        #if TAPS == 0
            return 1.0;
        #elif TAPS == 1
            return lit(shadePlace.xy, depth);
        #else
            vec2 texel = shadePlace.xy * ShadowSize - 0.5;
            vec2 f = fract(texel);
            vec2 b = (floor(texel) + 0.5) / ShadowSize;
            float d = 1.0 / ShadowSize;
        #if TAPS == 4
            return mix(mix(lit(b, depth), lit(b + vec2(d, 0.0), depth), f.x),
                       mix(lit(b + vec2(0.0, d), depth), lit(b + vec2(d, d), depth), f.x), f.y);
        #else
            float sum = 0.0;
            vec4 columns = vec4(1.0 - f.x, 1.0, 1.0, f.x);
            vec4 rows = vec4(1.0 - f.y, 1.0, 1.0, f.y);
            for (int row = 0; row < 4; row++)
            {
                vec2 at = b + vec2(-d, (float(row) - 1.0) * d);
                sum += rows[row] * dot(columns,
                    vec4(lit(at, depth), lit(at + vec2(d, 0.0), depth), lit(at + vec2(2.0 * d, 0.0), depth), lit(at + vec2(3.0 * d, 0.0), depth)));
            }
            return sum / 9.0;
        #endif
        #endif
        }

        // The blurred height of what stands around darkens what lies below it.
        float openness(float y)
        {
        #ifdef CONTACT
            vec2 at = place.xz / (2.0 * HeightReach) + 0.5;
            float height = 3.0 - 4.0 * texture2D(HeightMap, at).r;
            return 1.0 - 0.62 * clamp((height - y) * 2.3, 0.0, 1.0);
        #else
            return 1.0;
        #endif
        }

        // Half per channel, half by the brightest channel: one alone turns gold into lemon.
        vec3 tone(vec3 c)
        {
            float most = max(max(c.r, c.g), max(c.b, 0.001));
            vec4 q = vec4(c, most);
            q = (q * (2.51 * q + 0.03)) / (q * (2.43 * q + 0.59) + 0.14);
            return sqrt(clamp(mix(q.rgb, c * (q.a / most), 0.55), 0.0, 1.0));
        }

        void show(vec3 c, float glow)
        {
            gl_FragData[0] = vec4(tone(c), glow);
        #ifdef SMOOTH
            gl_FragData[1] = vec4(1.0 / gl_FragCoord.w / 128.0);
        #else
            gl_FragData[1] = vec4(1.0 - gl_FragCoord.z);
        #endif
        }

        """;

    const string Painted = """
        varying vec3 ambient; varying vec3 direct; varying vec4 own;
        void main()
        {
        #ifdef DISSOLVE
            vec3 grain = floor(place * 42.0);
            if (fract(sin(dot(grain, vec3(12.9898, 78.233, 37.719))) * 43758.5453) < Cutoff) discard;
        #endif
            float open = openness(place.y);
            show(ambient * open + direct * sunlight() * mix(1.0, open, 0.35) + own.rgb, own.a);
        }
        """;

    /// <summary>The table lies in the shadow of a window's bars; the board itself stays evenly lit.</summary>
    const string Wooden = """
        varying vec3 normal; varying vec4 paint; varying vec4 surface;

        float bars()
        {
            float across = dot(place.xz, vec2(0.25, 0.97)), along = place.x, away = length(place.xz);
            float nearBoard = smoothstep(9.5, 8.0, away);
            float pane = smoothstep(14.5, 10.5, abs(across));
            pane *= mix(1.0, smoothstep(0.0, 0.55, abs(fract((across + 4.2) / 8.4) - 0.5) * 8.4), smoothstep(8.0, 9.5, away));
            pane *= smoothstep(0.0, 0.55, abs(fract((along + 0.3 * place.z) / 9.5 + 0.5) - 0.5) * 9.5 + 3.0 * nearBoard);
            return mix(0.22, 1.0, pane);
        }

        void main()
        {
            vec3 n = normalize(normal);
            vec3 c = paint.rgb * Tint;
            float window = 1.0;
            if (surface.b > 0.5)
            {
                vec2 at = abs(n.y) > 0.6 ? place.xz : (abs(n.x) > abs(n.z) ? place.zy : place.xy);
                c *= texture2D(WoodGrain, at * 0.105).rgb * 2.0;
            }
            if (place.y < -0.4) window = bars();
            float sun = sunlight(), open = openness(place.y), towardsSun = max(0.0, dot(n, Sun));
            vec3 result = c * (mix(GroundColor, SkyColor, n.y * 0.5 + 0.5) * open + SunColor * towardsSun * sun * window * mix(1.0, open, 0.35));
            vec3 eye = normalize(Eye - place);
            float shine = pow(max(0.0, dot(n, normalize(eye + Sun))), mix(12.0, 60.0, surface.r));
            float edge = pow(1.0 - max(0.0, dot(n, eye)), 4.0);
            result += (SunColor * shine * sun * 0.55 + SkyColor * edge * 0.35) * surface.r * mix(vec3(1.0), c * 2.0, 0.5);
            result += paint.rgb * paint.a * 1.15;
            result = mix(result, vec3(0.022, 0.013, 0.010), smoothstep(9.5, 26.5, length(place)));
            show(result, paint.a * 0.9);
        }
        """;

    const string Watery = """
        varying vec3 normal; varying vec4 paint; varying vec4 surface;
        void main()
        {
            float t = Time;
            vec2 p = place.xz;
            vec2 slope = vec2(cos(p.x * 7.0 + p.y * 3.0 + t * 1.1) + cos(p.x * 13.0 - p.y * 6.0 - t * 1.7) * 0.6,
                              cos(p.y * 8.0 - p.x * 4.0 + t * 0.9) + cos(p.y * 15.0 + p.x * 7.0 + t * 1.4) * 0.6);
            vec3 n = normalize(vec3(slope.x * 0.075, 1.0, slope.y * 0.075));
            vec3 eye = normalize(Eye - place);
            float sun = sunlight(), shore = surface.r;

            vec3 c = mix(vec3(0.012, 0.135, 0.235), vec3(0.075, 0.42, 0.46), shore * shore * 0.9 + 0.12 + 0.05 * slope.x);
            c *= (SkyColor * 1.5 + SunColor * sun * 0.55) * openness(place.y + 0.08);
            vec3 mirrored = reflect(-eye, n);
            float edge = 0.04 + 0.7 * pow(1.0 - max(0.0, dot(n, eye)), 3.0);
            c += mix(vec3(0.55, 0.42, 0.30), vec3(0.30, 0.42, 0.55), clamp(mirrored.y * 1.3, 0.0, 1.0)) * edge * 0.6;
            c += SunColor * pow(max(0.0, dot(mirrored, Sun)), 90.0) * 1.6 * sun;

            float net = abs(sin(p.x * 8.5 + 1.3 * sin(p.y * 5.5 + t * 0.7) + t * 0.3) + sin(p.y * 9.5 + 1.2 * sin(p.x * 6.5 - t * 0.6)));
            c += vec3(0.30, 0.46, 0.46) * smoothstep(0.34, 0.0, net) * 0.34 * (0.35 + 0.65 * sun);
            float foam = smoothstep(0.78, 0.98, shore + 0.05 * sin(p.x * 17.0 + t) + 0.05 * sin(p.y * 21.0 - t * 1.2)) * step(0.56, shore);
            c = mix(c, vec3(0.80, 0.88, 0.86), foam * 0.55 * (0.45 + 0.55 * sun));
            show(filtered(c), 0.0);
        }
        """;

    /// <param name="taps">how many points of the shadow map each pixel reads: 0, 1, 4 or 16</param>
    public static Effect Surface(GraphicsDevice device, Material material, int taps, bool contact, bool smooth, bool dissolve)
    {
        string switches = $"#define TAPS {taps}\n"
            + (smooth ? "#define SMOOTH\n" : "")
            + (contact ? "#define CONTACT\n" : "")
            + (dissolve ? "#define DISSOLVE\n" : "")
            + (material == Material.Terrain ? "#define TERRAIN\n" : "")
            + (material == Material.Piece && taps > 1 ? "#define GLOSS\n" : "")
            + (material is Material.Wood or Material.Water ? "#define PER_PIXEL\n" : "");
        string pixel = material switch { Material.Wood => Wooden, Material.Water => Watery, _ => Painted };
        string[] samplers = material == Material.Wood ? ["ShadowMap", "HeightMap", "WoodGrain"] : ["ShadowMap", "HeightMap"];
        return GlslEffect.Make(device, "Surface", surfaceUniforms, samplers, switches + Filter + Sails + Vertex, switches + Filter + Light + pixel);
    }

    /// <summary>Draws only the depth, for the shadow map and the height map.</summary>
    public static Effect Depth(GraphicsDevice device) => GlslEffect.Make(device, "Depth", [new("ToClip", UniformKind.Matrix)], [],
        """
        varying float depth;
        void main() { vec4 p = vec4(aPosition.xyz, 1.0) * ToClip; depth = p.z; gl_Position = fix(p); }
        """,
        """
        varying float depth;
        void main() { gl_FragColor = vec4(depth, depth, depth, 1.0); }
        """);

    /// <summary>The mesh in one colour, grown on the screen and moved back by <c>Back</c>.</summary>
    public static Effect Hull(GraphicsDevice device) => GlslEffect.Make(device, "Hull",
        [
            new("ToClip", UniformKind.Matrix), new("Paint", UniformKind.Vector4), new("Width", UniformKind.Vector2),
            new("Time", UniformKind.Number), new("Back", UniformKind.Number),
        ], [],
        Sails + """
        void main()
        {
            vec4 p = vec4(blown(aPosition.xyz, Time), 1.0) * ToClip;
            vec4 n = vec4((aOutwards.xyz - 128.0) / 127.0, 0.0) * ToClip;
            p.xy += normalize(n.xy + vec2(1e-5)) * Width * p.w;
            p.z += Back / p.w;
            gl_Position = fix(p);
        }
        """,
        """
        void main() { gl_FragData[0] = Paint; gl_FragData[1] = vec4(0.0); }
        """);

    /// <summary>Pictures, lines and particles in the world: transparent, on top of what is already there.</summary>
    public static Effect Flat(GraphicsDevice device) =>
        GlslEffect.Make(device, "Flat", [new("ToClip", UniformKind.Matrix), new("Lift", UniformKind.Number)], ["Picture"],
        """
        varying vec4 color; varying vec2 place;
        void main()
        {
            color = aColor;
            place = aPlace.xy;
            vec4 p = vec4(aPosition.xyz, 1.0) * ToClip;
            p.z -= Lift / p.w;   // lies on the ground without sinking into its bumps
            gl_Position = fix(p);
        }
        """,
        """
        varying vec4 color; varying vec2 place;
        void main() { gl_FragData[0] = texture2D(Picture, place) * color; gl_FragData[1] = vec4(0.0); }
        """);
}
