using PentrixNet.Utils;

namespace PentrixNet.Foundation.Localization;

/// <summary>Shows one of the kit's texts in the label beside it and follows the language.</summary>
public sealed class LocalizedText : Component
{
    const string _kModuleName = "LocalizedText";

    Label? label;

    /// <summary>Set where the object is built.</summary>
    public string key { get; set; } = "";

    protected override void OnCreated()
    {
        label = Object.Get<Label>();
        if (label == null) QuorLogger.Error(_kModuleName, $"{Object.Name} lacks a text component");
    }

    protected override void OnEnabled()
    {
        if (label == null || CoreApplication.Instance?.LocalizationManager is not { } localization) return;
        localization.OnLanguageChanged += Show;
        Show(localization);
    }

    protected override void OnDisabled()
    {
        if (label == null || CoreApplication.IsQuitting || !CoreApplication.HasInstance) return;
        CoreApplication.Instance!.LocalizationManager.OnLanguageChanged -= Show;
    }

    void Show(LocalizationManager localization) => label!.Text = localization.GetLocalizedText(key);
}
