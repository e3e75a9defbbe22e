/*
 * Builds the amount input and furnishes it with one switch for each unit that a gain can bring. A
 * change of any switch leads to SelectAmount.
 */
namespace Velmor.UI;

public sealed partial class SimpleAmountPresenter
{
    /// <summary>No gain brings more.</summary>
    const int MostUnits = 4;

    public static readonly Template<SimpleAmountPresenter> Template = new(parent => Skin.Group(parent, "SimpleAmount").Add<SimpleAmountPresenter>());

    protected override void Furnish(SceneObject more)
    {
        (float width, float height) = PlatformManager.IsMobile ? (50, 42) : (32, 34);
        // The ids run from 0 to 3, so the switch at index 0 is Unit0.
        gainButtons = [.. Enumerable.Range(0, MostUnits).Select(id => Skin.Switch(more, $"Unit{id}", width: width, height: height))];
        // The new state is dropped here, so SelectAmount isn't told which switch changed.
        foreach (Toggle unit in gainButtons) unit.Changed.Bind(_ => SelectAmount());
    }
}
