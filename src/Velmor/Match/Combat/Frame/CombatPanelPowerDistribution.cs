namespace Velmor.UI;

/// <summary>Two buttons under the dial, easier for a finger than its steps. At each end they go on at the other one.</summary>
public sealed class CombatPanelPowerDistribution : Component
{
    const float Height = 44, Apart = 4;

    PowerDial dial = null!;

    internal static CombatPanelPowerDistribution Make(SceneObject side, PowerDial dial, BattleMeasures measures)
    {
        SceneObject row = Skin.Group(side, "Distribution").Place(new(0, 1), new(measures.DialWidth, Height), new(measures.DialAt.X, -measures.ButtonAt.Y - 3));
        var distribution = row.Add<CombatPanelPowerDistribution>();
        distribution.dial = dial;
        Vector2 size = new((measures.DialWidth - Apart) / 2, Height);
        Skin.Plate(row, "Minus", "Minus").Place(new(0, 0.5f), size, new(size.X / 2, 0)).Click.Bind(distribution.OnMinusClicked);
        Skin.Plate(row, "Plus", "Plus").Place(new(1, 0.5f), size, new(-size.X / 2, 0)).Click.Bind(distribution.OnPlusClicked);
        return distribution;
    }

    void OnMinusClicked() => dial.Value = dial.Value > 0 ? dial.Value - 1 : dial.Reach;
    void OnPlusClicked() => dial.Value = dial.Value < dial.Reach ? dial.Value + 1 : 0;
}
