namespace Velmor;

/// <summary>Two or three answers side by side, one of them lit. Made by <see cref="Skin.Choice"/>.</summary>
public sealed class Choice : Component
{
    public Toggle[] Parts { get; internal set; } = [];
    /// <summary>Tells the number of the part that was chosen.</summary>
    public UiEvent<int> Changed { get; } = new();

    public int Chosen
    {
        get => Array.FindIndex(Parts, static part => part.IsOn);
        set => Parts[value].IsOn = true;
    }

    public bool Interactable
    {
        set
        {
            foreach (Toggle part in Parts) part.Interactable = value;
        }
    }

    public void SetWithoutNotify(int chosen) => Parts[chosen].SetWithoutNotify(true);
}
