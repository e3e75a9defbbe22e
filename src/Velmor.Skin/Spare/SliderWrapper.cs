namespace Velmor.UI;

/// <summary>A whole number up to a limit, with or without a slider that shows it.</summary>
public sealed class SliderWrapper(Slider? slider)
{
    int value, maxValue;

    /// <summary>Raised by each setting of <see cref="Value"/>, also to the same one, but not when somebody drags the slider.</summary>
    public event Action ValueChanged = static () => { };

    public int Value
    {
        get => slider == null ? value : (int)slider.Value;
        set
        {
            int limited = Math.Min(value, MaxValue);
            if (slider == null) this.value = limited;
            else slider.Value = limited;
            ValueChanged();
        }
    }

    public int MaxValue
    {
        get => slider == null ? maxValue : (int)slider.Max;
        set
        {
            if (slider == null) maxValue = value;
            else slider.Max = value;
        }
    }

    public void SetSliderInteractable(bool interactable)
    {
        if (slider != null) slider.Interactable = interactable;
    }
}
