namespace Velmor.UI;

/// <summary>One kind of good: how much of what is there goes along.</summary>
public sealed class ExchangeSlot(LoadPlate plate)
{
    int value;

    /// <summary>Also raised when the same amount is set again.</summary>
    public event Action? ValueChanged;

    /// <summary>What the unit carries and what lies on the hex.</summary>
    public int MaxValue { get; private set; }

    public int Value
    {
        get => value;
        set
        {
            this.value = Math.Clamp(value, 0, MaxValue);
            plate.Show(this.value, MaxValue);
            ValueChanged?.Invoke();
        }
    }

    public void SetSlider(int onUnit, int onHex)
    {
        MaxValue = onUnit + onHex;
        Value = onUnit;
    }
}
