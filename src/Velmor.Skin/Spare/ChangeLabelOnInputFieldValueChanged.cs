/*
 * Copies an input field's text into a label on each change; the field must be set before OnCreated
 * runs.
 */
namespace Velmor.Utilities;

/// <summary>Repeats what is typed.</summary>
public sealed class ChangeLabelOnInputFieldValueChanged : Component
{
    public InputField _observedInputField = null!;
    public Label _labelText = null!;

    protected override void OnCreated() => _observedInputField.Changed.Add(text => _labelText.Text = text);
}
