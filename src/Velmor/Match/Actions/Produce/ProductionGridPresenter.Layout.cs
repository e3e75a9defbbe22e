/*
 * Builds the controls of a production sign from the template and sets them out for a number of
 * units. On mobile there is one plate with a picture and a number; elsewhere all switches and both
 * confirming buttons are made once, and ShowSwitches calls Arrange to place them for each new
 * count. Both ways fill the same button fields and lead to ClickApprove.
 */
namespace Velmor.UI;

public sealed partial class ProductionGridPresenter
{
    const int MostUnits = 9, MostInRow = 4;
    const float Padding = 5, Gap = 2, SwitchWidth = 26, SwitchHeight = 27, ConfirmSize = 30;
    static readonly Vector2 phoneSize = new(60, 42);
    static readonly Color chosenRim = new(0, 1, 0);

    Image phoneSign = null!;
    Label phoneAmount = null!;
    Plate phonePlate = null!;

    public static readonly Template<ProductionGridPresenter> Template = new(parent =>
    {
        var grid = Make<ProductionGridPresenter>(parent, "ProductionGrid", phoneSize);
        if (PlatformManager.IsMobile) grid.MakePhoneSign();
        else grid.MakeSwitches();
        return grid;
    });

    void MakeSwitches()
    {
        toggles = [.. Enumerable.Range(0, MostUnits).Select(id => Skin.Switch(Plate, $"Unit{id}", width: SwitchWidth, height: SwitchHeight))];
        foreach (Toggle toggle in toggles) toggle.Changed.Bind(_ => ToogleChangedSFX());
        produceButton = Skin.Plate(Plate, "Produce", "Produce", ConfirmSize, ConfirmSize);
        produceMillButton = Skin.Plate(Plate, "Mill", "Mill", ConfirmSize, ConfirmSize);
        produceButton.Click.Bind(ClickApprove);
        produceMillButton.Click.Bind(ClickApprove);
    }

    /// <summary>One sign with a number; how much is chosen on the slip.</summary>
    void MakePhoneSign()
    {
        // Both fields hold the same plate, so ShownButton gives it whichever branch it takes.
        produceButton = produceMillButton = phonePlate = Skin.Plate(Plate, "Produce").Fill(3, 3, 3, 3);
        phoneSign = Skin.Picture(phonePlate.Object, "Sign").Place(new(0, 0.5f), new(24, 24), new(17, 1));
        phoneAmount = Skin.Text(phonePlate.Object, "Amount", size: 17).Place(new(1, 0.5f), new(20, 24), new(-14, 1));
        (phoneAmount.Font, phoneAmount.Align, phoneSign.TakesPointerHits) = ("BodyBold", Alignment.MiddleCenter, false);
        phonePlate.Click.Bind(ClickApprove);
    }

    /// <summary>Up to four units stand side by side, more in two rows; the button that confirms is at the end.</summary>
    void Arrange(int units)
    {
        // The division rounds up: 4 units give 1 row of 4, 5 units give 2 rows of 3 columns. Units
        // must not exceed MostUnits, as the loop below indexes the toggles made at the start.
        int rows = units > MostInRow ? 2 : 1, columns = (units + rows - 1) / rows;
        float height = rows * (SwitchHeight + Gap) - Gap, left = Padding + SwitchWidth / 2;
        Resize(new(2 * Padding + columns * (SwitchWidth + Gap) + ConfirmSize, Math.Max(height, ConfirmSize) + 2 * Padding));
        for (int id = 0; id < units; id++)
        {
            // With 5 units the height is 56, so the rows lie at 14.5 and -14.5; unit 3 starts the
            // second row at x = 18.
            float x = left + id % columns * (SwitchWidth + Gap), y = (height - SwitchHeight) / 2 - id / columns * (SwitchHeight + Gap);
            toggles[id].Place(new(0, 0.5f), new(SwitchWidth, SwitchHeight), new(x, y));
        }
        foreach (Button button in (Button[])[produceButton, produceMillButton])
            button.Place(new(1, 0.5f), new(ConfirmSize), new(-Padding - ConfirmSize / 2, 0));
    }
}
