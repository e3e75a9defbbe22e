/*
 * Dresses the button on the same object for one answer of an alert: its picture, the pictures of
 * its states and the colour of its label. Setting Style stores the value and repaints, and
 * OnEnabled repaints as well. Both go through ApplyStyle, which does nothing until OnCreated has
 * found the button, so a style set earlier is only remembered and shows once the component is
 * enabled.
 */
using PentrixNet.Utils;
using ButtonStyle = PentrixNet.UserInterface.AlertController.ButtonStyle;

namespace PentrixNet.UserInterface;

/// <summary>Gives an answer of an alert the look of what it does.</summary>
public sealed class AlertControllerButton : Component
{
    /// <param name="idle">the normal picture</param>
    public sealed record FullSpriteState(Sprite? idle, ControlSprites spriteState);

    const string _kModuleName = "AlertControllerButton";

    Button? _button;
    ButtonStyle _style;

    // Set where the object is built; the last two may be missing.
    public FullSpriteState defaultSprites = Of(ButtonStyle.Default);
    public FullSpriteState? cancelSprites = Of(ButtonStyle.Cancel), destructiveSprites = Of(ButtonStyle.Destructive);

    static FullSpriteState Of(ButtonStyle style) => new(KitLook.Picture(style.ToString()), KitLook.StatesOf(style.ToString()));

    public ButtonStyle Style
    {
        get => _style;
        set
        {
            _style = value;
            ApplyStyle();
        }
    }

    protected override void OnCreated()
    {
        // A set that was left out becomes the default one here; ApplyStyle falls back once more,
        // should one be emptied later.
        cancelSprites ??= defaultSprites;
        destructiveSprites ??= defaultSprites;
        _button = Object.Get<Button>();
        if (_button == null) QuorLogger.Error(_kModuleName, "Missing Button behavior");
    }

    protected override void OnEnabled() => ApplyStyle();

    void ApplyStyle()
    {
        if (_button == null) return;
        FullSpriteState sprites = _style switch
        {
            ButtonStyle.Destructive => destructiveSprites,
            ButtonStyle.Cancel => cancelSprites,
            _ => null,
        } ?? defaultSprites;
        // The target may be something other than an Image; then only the state pictures and the
        // label change.
        if (_button.Target is Image ground) ground.Sprite = sprites.idle;
        _button.Sprites = sprites.spriteState;
        if (_button.Label.Alive() is { } label) label.Color = KitLook.InkOn(_style);
    }
}
