namespace Velmor.UI;

/// <summary>A question that stops everything else.</summary>
public class YesNoDialog : Component
{
    public delegate void OnClick();
    public event OnClick? OnYesClick, OnNoClick;

    public void Show(Sprite? logo, OnClick? onYes, OnClick? onNo) => (OnYesClick, OnNoClick) = (onYes, onNo);
    public void SetResult(bool value) { }
    public void Hide() { }
    public void OffDialogObject() => Object.SetActive(false);
    public SceneObject? GetTitle() => null;
    public SceneObject? GetFirstDescriptionLine() => null;
    public SceneObject? GetSecondDescriptionLine() => null;
    public SceneObject? GetYesButton() => null;
}
