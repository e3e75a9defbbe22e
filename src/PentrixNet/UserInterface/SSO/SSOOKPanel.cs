namespace PentrixNet.UserInterface.SSO;

/// <summary>Tells how something went.</summary>
public sealed class SSOOKPanel : Component
{
    public enum MessageType { Standard, Error }

    Action? pending;

    // Set where the object is built.
    public Label title = null!, message = null!;
    public SceneObject? standardIllustration, errorIllustration;

    public void Show(string title, string message, Action onOk, MessageType type)
    {
        (this.title.Text, this.message.Text, pending) = (title, message, onOk);
        standardIllustration?.SetActive(type == MessageType.Standard);
        errorIllustration?.SetActive(type == MessageType.Error);
        Object.SetActive(true);
    }

    public void OnOkClicked()
    {
        Action? step = pending;
        pending = null;
        step?.Invoke();
    }
}
