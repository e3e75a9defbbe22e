namespace Velmor.Multiplayer;

/// <summary>A number that can be typed, with a step down and one up at its ends.</summary>
public sealed class NumberField : Component
{
    bool wasFocused;

    public Button Less { get; private set; } = null!;
    public Button More { get; private set; } = null!;
    public InputField Input { get; private set; } = null!;
    /// <summary>Somebody begins to type.</summary>
    public UiEvent Started { get; } = new();
    /// <summary>The whole text, when the typing is over.</summary>
    public UiEvent<string> Typed { get; } = new();

    public static NumberField Make(SceneObject parent, string name, float size)
    {
        Stepper stepper = Skin.Stepper(parent, name);
        var number = stepper.Object.Add<NumberField>();
        (number.Less, number.More) = (stepper.Previous, stepper.Next);
        stepper.Field.Sprites = null;
        foreach ((Button end, string sign) in (ReadOnlySpan<(Button, string)>)[(number.Less, "Minus"), (number.More, "Plus")])
            end.Object.Find("Arrow")!.Get<Image>()!.Sprite = SkinPictures.Get(sign);
        InputField input = number.Input = Skin.Input(stepper.Object, "Number", "").Fill(26, 2, 26, 2);
        input.Target!.Color = Color.Clear;   // the frame around all of it is enough
        (input.Kind, input.MaxLength) = (InputKind.WholeNumber, 4);
        (input.Shown.Font, input.Shown.Align, input.Shown.Size) = ("BodyBold", Alignment.MiddleCenter, size);
        input.EndEdit.Bind(number.Typed.Raise);
        return number;
    }

    protected override void OnFrame()
    {
        if (Input.IsFocused && !wasFocused) Started.Raise();
        wasFocused = Input.IsFocused;
    }

    protected override void OnDisabled() => wasFocused = false;
}
