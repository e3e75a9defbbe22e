namespace Velmor.UI;

sealed partial class EncounterOption
{
    public const float Width = 163, Height = 150;

    public static EncounterOption Make(SceneObject card, string name)
    {
        Button button = Skin.PaperButton(card, name);
        // What is shown is decided by the state of the option; a button that rests looks like any other.
        button.Sprites = new(SkinPictures.Get("PaperButtonHovered"), SkinPictures.Get("PaperButtonPressed"));
        button.Tints = ControlTints.None;
        var option = button.Object.Add<EncounterOption>();
        option.Button = button;
        option.text = Skin.InkText(button.Object, "Text", 11).At(9, 7, Width - 18, 102);
        option.text.AutoSize = (8, 11);
        option.chips = ExchangeChips.Make(button.Object, "Chips", 15);
        option.chips.At(6, 112, Width - 12, 30);
        option.tick = Skin.MedalSign(button.Object, "Tick", 36, "Check").Object.Parent!.At(Width - 36, Height - 40, 36, 36);
        return option;
    }
}
