namespace Velmor.UI;

/// <summary>A question that stops everything else. Who asks writes the texts first, then shows it.</summary>
public sealed partial class YesNoDialog : Component
{
    public delegate void OnClick();
    public event OnClick? OnYesClick, OnNoClick;

    static readonly List<YesNoDialog> shown = [];

    /// <summary>The keys belong to a question.</summary>
    public static bool IsAnyShown => shown.Count > 0;

    /// <summary>Not to one behind the menu, or behind the news that the connection is lost.</summary>
    public static bool TakesEscape => shown.Exists(static question => !question.isCovered);

    static YesNoDialog() => App.Resetting += shown.Clear;

    Image? logo, darken;
    Label title = null!, firstLine = null!, secondLine = null!;
    Button yes = null!;
    OpensQuietly opening = null!;
    bool answered;
    /// <summary>Or everything is hidden. Known from the frame before, so that the key that brings it back into view is no answer.</summary>
    bool isCovered;

    public void Show(Sprite? picture, OnClick? onYes, OnClick? onNo)
    {
        (OnYesClick, OnNoClick) = (onYes, onNo);
        if (logo != null)
        {
            logo.Sprite = picture;
            logo.Object.SetActive(picture != null);
        }
        if (darken != null) darken.Enabled = true;
        foreach (Label text in (Label[])[title, firstLine, secondLine]) text.Object.SetActive(text.Text != "");
        answered = false;
        Object.SetActive(true);
        opening.BeginAnew();
    }

    /// <summary>Takes one answer: a key and a click may come in the same frame.</summary>
    public void SetResult(bool value)
    {
        if (answered) return;
        answered = true;
        if (darken != null) darken.Enabled = false;
        (value ? OnYesClick : OnNoClick)?.Invoke();   // may ask the next question with this dialog
        if (answered && IsActive) StartRoutine(HideAtEndOfFrame());
        WorldSFXManager.PlaySound(SoundEnum.CommonBgGreenButton, AudioSourceType.Buttons);
    }

    /// <summary>Takes the question back.</summary>
    public void Hide()
    {
        if (darken != null) darken.Enabled = false;
        OffDialogObject();
    }

    public void OffDialogObject() => Object.SetActive(false);

    public SceneObject GetTitle() => title.Object;
    public SceneObject GetFirstDescriptionLine() => firstLine.Object;
    public SceneObject GetSecondDescriptionLine() => secondLine.Object;
    public SceneObject GetYesButton() => yes.Object;

    /// <summary>Writes the question; a line that is left out is not shown.</summary>
    public YesNoDialog Ask(string first, string second = "", string heading = "")
    {
        (title.Text, firstLine.Text, secondLine.Text) = (heading, first, second);
        return this;
    }

    protected override void OnEnabled()
    {
        shown.Add(this);
        GameController.OnEndTurnClick += OffDialogObject;
    }

    protected override void OnDisabled()
    {
        shown.Remove(this);
        isCovered = false;
        GameController.OnEndTurnClick -= OffDialogObject;
    }

    protected override void OnFrame()
    {
        if (KeyboardShortcuts.IsTyping || isCovered) return;
        if (Input.KeyDown(Key.Space) && !opening.IsQuiet) SetResult(true);
        if (Input.KeyDown(Key.Escape)) SetResult(false);
    }

    protected override void OnLateFrame() => isCovered = !opening.IsQuiet && !ScreenKeys.IsInFront(Object, yes.Rect);

    IEnumerator HideAtEndOfFrame()
    {
        yield return Wait.EndOfFrame;
        if (answered) Hide();
    }
}
