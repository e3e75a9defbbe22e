/// <summary>Hides the picture of a toggle while it is on, because its mark takes its place.</summary>
public sealed class ToggleButtonExtended : Component
{
    public Toggle? toggle;

    public void EnableToggleButtonImage(bool state)
    {
        if (toggle.Alive()?.Target.Alive() is { } picture) picture.Color = Color.White with { A = state ? 0 : 1 };
    }
}

/// <summary>Base of what looks one way while a toggle is on and another while it is off.</summary>
public abstract class ToggleLook : Component
{
    public Toggle toggle = null!;

    protected abstract void Show(bool isOn);

    protected override void OnCreated()
    {
        toggle.Changed.Add(Show);
        Show(toggle.IsOn);
    }
}

public sealed class ToggleChangeFontOnValueChanged : ToggleLook
{
    public Label text = null!;
    public string isOnFont = "BodyBold", isOffFont = "Body";

    protected override void Show(bool isOn) => text.Font = isOn ? isOnFont : isOffFont;
}

public sealed class ToggleChangeSpriteOnValueChanged : ToggleLook
{
    public Image image = null!;
    public Sprite? isOnSprite, isOffSprite;

    protected override void Show(bool isOn) => image.Sprite = isOn ? isOnSprite : isOffSprite;
}

public sealed class ToggleChangeTextColorOnValueChanged : ToggleLook
{
    public Label text = null!;
    public Color isOnColor = Palette.Light, isOffColor = Palette.Faded;

    protected override void Show(bool isOn) => text.Color = isOn ? isOnColor : isOffColor;
}
