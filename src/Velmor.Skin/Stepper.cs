namespace Velmor;

/// <summary>A field whose value is changed by the arrows at its ends. Made by <see cref="Skin.Stepper"/>.</summary>
public sealed class Stepper : Component
{
    public Button Previous { get; internal set; } = null!;
    public Button Next { get; internal set; } = null!;
    /// <summary>The field between the arrows: what it shows lies on it, and it may lead further.</summary>
    public Button Field { get; internal set; } = null!;

    public bool HasArrows
    {
        set
        {
            Previous.Object.SetActive(value);
            Next.Object.SetActive(value);
        }
    }
}
