namespace Velmor;

/// <summary>The pictures of the skin, with those of the other states of a control.</summary>
static class SkinPictures
{
    const string File = "interface";

    /// <summary>Null where the picture does not exist: the control is then a plain rectangle.</summary>
    public static Sprite? Get(string name) => name == "" ? null : Bundle.Load(File)?.Sprite(name);

    /// <summary>A control's other pictures bear the state after its name.</summary>
    public static ControlSprites StatesOf(string name) =>
        new(Get(name + "Hovered"), Get(name + "Pressed"), Get(name + "Selected"), Get(name + "Disabled"));
}
