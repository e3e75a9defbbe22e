namespace PentrixNet.Utils;

/// <summary>A button that shows a spinner in place of its text while its work is under way.</summary>
public sealed class ActivityIndicatorButton : Component
{
    bool waiting;

    public SceneObject text = null!;
    public SceneObject spinner = null!;
    public Button button = null!;

    public bool Waiting
    {
        get => waiting;
        set
        {
            waiting = value;
            text.SetActive(!value);
            spinner.SetActive(value);
        }
    }

    public bool Interactable { get => button.Interactable; set => button.Interactable = value; }
}
