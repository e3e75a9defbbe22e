/*
 * Lets the user choose a number of seats from a row of seven figures. The chosen number is kept
 * only in the text of the label beside the row: Show writes it there and GetPlayersAmount parses
 * it back. Make builds the figures and then runs Init, which decides whether five or seven of them
 * are in use and can be called again to switch.
 */
using System.Globalization;

namespace Velmor.Multiplayer;

/// <summary>The number of seats, as a row of figures: a click on one of them takes that many.</summary>
public sealed class PlayersAmount : Component
{
    public const int ActiveImagesDefault = 5, ActiveImagesDVF = 7;
    public const float ActiveOpactity = 1, DeactiveOpacity = 0.2f;
    /// <summary>Nobody plays online alone.</summary>
    const int Fewest = 2;

    readonly Image[] figures = new Image[ActiveImagesDVF];
    Label amountText = null!;
    int maxActiveAmount = ActiveImagesDefault;
    float size, step;

    /// <param name="size">of a figure</param>
    /// <param name="step">from one figure to the next</param>
    public static PlayersAmount Make(SceneObject parent, float size, float step)
    {
        var picker = Skin.Group(parent, "Seats").Add<PlayersAmount>();
        (picker.size, picker.step) = (size, step);
        for (int i = 0; i < ActiveImagesDVF; i++)
        {
            // The first two figures both stand for 2, since Max(2, 1) and Max(2, 2) agree; the
            // seventh gives 7. Declared inside the loop, so that each click handler keeps its own
            // number.
            int amount = Math.Max(Fewest, i + 1);
            Image figure = picker.figures[i] = Skin.Picture(picker.Object, $"Figure{i + 1}", "Worker").At(i * step, 0, size, size);
            var button = figure.Object.Add<Button>();
            button.Click.Bind(() => picker.SetPlayersAmount(amount));
        }
        picker.amountText = Skin.Text(picker.Object, "Amount", size: size * 0.72f);
        (picker.amountText.Font, picker.amountText.Color, picker.amountText.Text) = ("BodyBold", Palette.Brass, $"{ActiveImagesDefault}");
        // Comes after the label has its text, because Init parses the number from it.
        picker.Init(expansion: true);
        return picker;
    }

    public void Init(bool expansion)
    {
        maxActiveAmount = expansion ? ActiveImagesDVF : ActiveImagesDefault;
        for (int i = ActiveImagesDefault; i < ActiveImagesDVF; i++) figures[i].Object.SetActive(expansion);
        amountText.At(maxActiveAmount * step + size * 0.15f, 0, size, size);
        // Seven chosen seats shrink to five without the expansion; a choice of 3 stays 3.
        Show(Math.Min(GetPlayersAmount(), maxActiveAmount));
    }

    public void SetPlayersAmount(int amount)
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.GuiUpperBeltClick);
        Show(amount);
    }

    public void SetDefaultPlayersAmount(bool expansion) => Show(expansion ? ActiveImagesDVF : ActiveImagesDefault);

    public int GetPlayersAmount() => int.Parse(amountText.Text, CultureInfo.InvariantCulture);

    void Show(int amount)
    {
        amountText.Text = amount.ToString(CultureInfo.InvariantCulture);
        for (int i = 0; i < maxActiveAmount; i++) figures[i].Color = Color.White with { A = i < amount ? ActiveOpactity : DeactiveOpacity };
    }
}
