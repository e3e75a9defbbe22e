/*
 * Creates the presenter in a group of its own and adds switches to the slip one by one, each of
 * which recounts the amount when it changes.
 */
namespace Velmor.UI;

public sealed partial class SimpleAmountPresenter
{
    public static readonly Template<SimpleAmountPresenter> Template = new(parent => Skin.Group(parent, "SimpleAmount").Add<SimpleAmountPresenter>());

    void AddUnit()
    {
        (float width, float height) = PlatformManager.IsMobile ? (50, 42) : (32, 34);
        PlateSwitch unit = Skin.Switch(Slip.More, $"Unit{gainButtons.Count}", width: width, height: height);
        unit.Changed.Bind(_ => SelectAmount());
        gainButtons.Add(unit);
    }
}
