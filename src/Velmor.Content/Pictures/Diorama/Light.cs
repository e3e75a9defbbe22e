/*
 * Holds the light of a scene as fixed sets of values, which Stage reads while it shades each
 * point. The defaults of the properties are the afternoon; the other hours name only what differs,
 * so a changed default also reaches those that leave it out. Stage uses Towards for sunlight and
 * shadows, Sky and Ground for the light from all around, and Zenith and Horizon for the
 * background.
 */
using static Velmor.Content.Models.MeshBuilder;

namespace Velmor.Content.Pictures.Diorama;

/// <summary>The hour and the weather of a scene. Colours are linear.</summary>
public sealed record Light
{
    /// <summary>
    /// Points from the scene to the sun, here left, up and a little to the viewer. Stage normalizes
    /// it, so only the direction counts.
    /// </summary>
    public Vector3 Towards { get; init; } = new(-0.74f, 0.62f, 0.20f);
    public Vector3 Sun { get; init; } = new(2.26f, 1.65f, 1.06f);
    /// <summary>
    /// Sky falls on faces that look up and Ground on those that look down; a wall gets half of
    /// each.
    /// </summary>
    public Vector3 Sky { get; init; } = new(0.32f, 0.38f, 0.50f);
    public Vector3 Ground { get; init; } = new(0.32f, 0.22f, 0.15f);
    /// <summary>
    /// Stage squares the mix of Zenith and Horizon before use, unlike Sun, Sky and Ground, which it
    /// takes as they are.
    /// </summary>
    public Vector3 Zenith { get; init; } = Hex("#8fb4cf");
    public Vector3 Horizon { get; init; } = Hex("#f6dcae");
    /// <summary>How much of the horizon a thing takes on at ten units.</summary>
    public float Haze { get; init; } = 0.12f;
    /// <summary>How brightly windows and lamps shine.</summary>
    public float Lamps { get; init; } = 1.4f;

    public static readonly Light Afternoon = new();

    /// <summary>
    /// Haze builds up by powers: 0.19 gives 19% of the horizon at ten units and 34% at twenty.
    /// </summary>
    public static readonly Light Morning = new()
    {
        Towards = new(0.80f, 0.42f, 0.30f), Sun = new(2.1f, 1.5f, 1.1f), Sky = new(0.40f, 0.42f, 0.52f),
        Zenith = Hex("#a9c6d8"), Horizon = Hex("#ffd9b8"), Haze = 0.19f,
    };

    public static readonly Light Noon = new()
    {
        Towards = new(-0.35f, 0.90f, 0.35f), Sun = new(2.0f, 1.8f, 1.45f), Sky = new(0.42f, 0.48f, 0.58f),
        Zenith = Hex("#6fa8cf"), Horizon = Hex("#dcebf0"), Haze = 0.08f,
    };

    /// <summary>
    /// The height of Towards sets how much sun level ground gets: about 0.36 of it here, against
    /// 0.88 at noon.
    /// </summary>
    public static readonly Light Dusk = new()
    {
        Towards = new(-0.80f, 0.34f, 0.36f), Sun = new(2.3f, 1.20f, 0.68f), Sky = new(0.34f, 0.31f, 0.48f), Ground = new(0.26f, 0.18f, 0.17f),
        Zenith = Hex("#4a4a7a"), Horizon = Hex("#f49a5a"), Haze = 0.22f, Lamps = 2.4f,
    };

    /// <summary>
    /// Has to stand above Campfire, which copies it: static fields are set from top to bottom, and
    /// Night would still be null.
    /// </summary>
    public static readonly Light Night = new()
    {
        Towards = new(0.40f, 0.62f, 0.50f), Sun = new(0.52f, 0.64f, 0.90f), Sky = new(0.14f, 0.17f, 0.29f), Ground = new(0.06f, 0.06f, 0.10f),
        Zenith = Hex("#131a36"), Horizon = Hex("#33446a"), Haze = 0.16f, Lamps = 4.2f,
    };

    /// <summary>At night, before a fire: its light reaches everybody from below the viewer.</summary>
    public static readonly Light Campfire = Night with { Towards = new(0.05f, 0.42f, 0.9f), Sun = new(1.25f, 0.72f, 0.34f), Sky = new(0.17f, 0.19f, 0.34f) };

    /// <summary>Indoors, by a lamp that hangs left of the viewer.</summary>
    public static readonly Light Lamp = new()
    {
        Towards = new(-0.55f, 0.72f, 0.55f), Sun = new(2.5f, 2.05f, 1.5f), Sky = new(0.30f, 0.33f, 0.42f), Ground = new(0.26f, 0.19f, 0.14f),
        Zenith = Hex("#2a2430"), Horizon = Hex("#4a3a34"), Haze = 0.05f, Lamps = 2.6f,
    };

    public static readonly Light Winter = new()
    {
        Towards = new(-0.60f, 0.45f, 0.45f), Sun = new(1.75f, 1.60f, 1.45f), Sky = new(0.46f, 0.54f, 0.66f), Ground = new(0.34f, 0.36f, 0.42f),
        Zenith = Hex("#aebfcc"), Horizon = Hex("#e9eef0"), Haze = 0.22f, Lamps = 1.8f,
    };

    /// <summary>
    /// Level ground gets about half the red sunlight of the afternoon, 0.72 against 1.42, so
    /// shadows stand out less.
    /// </summary>
    public static readonly Light Storm = new()
    {
        Towards = new(-0.50f, 0.70f, 0.35f), Sun = new(0.95f, 0.98f, 0.95f), Sky = new(0.34f, 0.39f, 0.44f), Ground = new(0.20f, 0.20f, 0.20f),
        Zenith = Hex("#46525c"), Horizon = Hex("#9aa79c"), Haze = 0.22f, Lamps = 2.4f,
    };
}
