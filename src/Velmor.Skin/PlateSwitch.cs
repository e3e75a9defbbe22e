namespace Velmor;

/// <summary>A plate for one thing that can be left out: raised while it is on, sunk while it is off. Made by <see cref="Skin.Switch"/>.</summary>
public sealed class PlateSwitch : Toggle
{
    static readonly Color off = new(0.5f, 0.5f, 0.5f, 0.4f);
    static readonly ControlSprites on = new(SkinPictures.Get("ActionPlateHovered"));

    /// <summary>Set by the function that made it.</summary>
    public Image Sign = null!;

    protected override void ShowMark()
    {
        if (Target is not Image frame) return;
        frame.Sprite = SkinPictures.Get(IsOn ? "ActionPlate" : "ActionPlateOff");
        Sprites = IsOn ? on : null;
        Sign.Color = IsOn ? Color.White : off;
    }
}

public static partial class Skin
{
    /// <summary>Something that is taken unless it is switched off. It is on at first.</summary>
    public static PlateSwitch Switch(SceneObject parent, string name, string sprite = "", float width = 32, float height = 34)
    {
        PlateSwitch control = Raised<PlateSwitch>(parent, name, width, height);
        control.Sign = PlateSign(control, sprite, Math.Min(width, height) * 0.66f);
        control.IsOn = true;
        return control;
    }
}
