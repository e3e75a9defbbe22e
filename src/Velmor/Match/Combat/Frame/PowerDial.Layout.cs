/*
 * Builds the dial from its pictures and scales all measures from the picture's size to the wanted
 * width. Make only places the parts; ShowValue then chooses the step pictures, writes the number
 * and moves the knob.
 */
namespace Velmor.UI;

public sealed partial class PowerDial
{
    /// <summary>The size of the pictures, and the way from their upper edge to the middle of the circle.</summary>
    const float FaceWidth = 124, FaceHeight = 70, FaceMiddle = 62, RingRadius = 42.5f;

    readonly Image[] steps = new Image[Steps];
    /// <summary>
    /// Index i belongs to step i + 1 in all three arrays.
    /// </summary>
    readonly Sprite?[] plainSteps = Pictures("DialStep"), litSteps = Pictures("DialLit");
    Label number = null!;
    Image knob = null!;
    float scale;

    /// <summary>Of the half circle, from the middle of the dial.</summary>
    Vector2 Middle => new(0, (FaceHeight / 2 - FaceMiddle) * scale);
    float KnobRadius => RingRadius * scale;

    /// <summary>
    /// Keeps the proportions of the picture: a width of 248 gives 140.
    /// </summary>
    public static float HeightFor(float width) => width * FaceHeight / FaceWidth;

    /// <param name="showsReach">also writes how much there is</param>
    public static PowerDial Make(SceneObject parent, float width, bool showsReach)
    {
        Image face = Skin.Picture(parent, "Power", "DialFace");
        var dial = face.Object.Add<PowerDial>();
        dial.Target = face;
        dial.Tints = ControlTints.None;
        // A width of 248 gives 2, which puts Middle 54 below the centre of the picture and the
        // knob 85 away from it.
        dial.scale = width / FaceWidth;
        dial.showsReach = showsReach;
        for (int i = 0; i < Steps; i++)
        {
            dial.steps[i] = Skin.Picture(face.Object, $"Step{i + 1}");
            dial.steps[i].TakesPointerHits = false;
        }
        dial.knob = Skin.Picture(face.Object, "Knob", "SliderHandle").Place(new(0.5f), new(19 * dial.scale));
        dial.knob.TakesPointerHits = false;
        Skin.Picture(face.Object, "Sign", "Power").Place(new(0.5f), new(14 * dial.scale), new(0, -2.5f * dial.scale)).TakesPointerHits = false;
        // ShowValue does nothing while this is null, so steps and knob must exist before it is
        // set.
        dial.number = Skin.Title(face.Object, "Number").Place(new(0.5f), new(80 * dial.scale, 27 * dial.scale), new(0, -19 * dial.scale));
        (dial.number.Size, dial.number.Color, dial.number.Wrap) = (25 * dial.scale, Palette.Light, false);
        dial.WholeNumbers = true;
        // Sets the slider's maximum as well and draws the dial for the first time with all its
        // parts.
        dial.Reach = Steps;
        dial.Use(false);
        return dial;
    }

    static Sprite?[] Pictures(string name) => [.. Enumerable.Range(1, Steps).Select(step => SkinPictures.Get($"{name}{step}"))];
}
