namespace PentrixNet.UserInterface;

/// <summary>A button with two layers, of which one is seen while it is on and the other while it is off.</summary>
public sealed class ToggleButton : Component
{
    /// <summary>Either may be missing.</summary>
    public sealed class UI
    {
        public SceneObject? onLayer, offLayer;
    }

    bool _isOn;
    public readonly UI _ui = new();

    public bool IsOn
    {
        get => _isOn;
        set
        {
            _isOn = value;
            _UpdateUI();
        }
    }

    protected override void OnEnabled() => _UpdateUI();

    public void OnButtonClicked() => IsOn = !_isOn;

    public void _UpdateUI()
    {
        _ui.onLayer?.SetActive(_isOn);
        _ui.offLayer?.SetActive(!_isOn);
    }
}
