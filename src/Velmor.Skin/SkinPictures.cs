namespace Velmor;

/// <summary>The pictures of the skin, with those of the other states of a control.</summary>
static class SkinPictures
{
    static readonly string[] bundles = ["interface", "textsymbols"];

    /// <summary>A frame or sign of the skin, or one of the signs that also stand in texts. Null where there is none: a plain rectangle is shown then.</summary>
    public static Sprite? Get(string name) =>
        name == "" ? null : Bundle.Load(bundles[0])?.Sprite(name) ?? Bundle.Load(bundles[1])?.Sprite(name);

    /// <summary>Screens that open later find them ready.</summary>
    public static void Prepare()
    {
        foreach (string bundle in bundles) Bundle.Load(bundle)?.Prepare();
    }

    /// <summary>A control's other pictures bear the state after its name.</summary>
    public static ControlSprites StatesOf(string name) =>
        new(Get(name + "Hovered"), Get(name + "Pressed"), Get(name + "Selected"), Get(name + "Disabled"));

    /// <summary>The pictures show every state; only what lies on a control fades with it.</summary>
    public static readonly ControlTints Tints = ControlTints.None with { DisabledContent = 0.5f };
}
