namespace Velmor.UI;

/// <summary>An input that lives from the first look at its step to the choice, and then takes everything back that it has shown.</summary>
public abstract class SlipPresenter : ActionPresenter
{
    Label? note;

    /// <summary>A step waits for its choice.</summary>
    protected bool IsOpen { get; private set; }

    public bool HaveAction() => IsOpen;
    public ICollection<GameHexPresenter> GetAvaliableHexes() => choice?.Hexes ?? [];

    protected static GameController Hub => GameController.Instance;

    /// <summary>Puts on the slip what is only there for this input.</summary>
    protected virtual void Furnish(SceneObject more) { }

    /// <summary>Writes on the slip what is to be done now.</summary>
    protected abstract void Speak();

    /// <summary>Takes back everything on board and mat. The choice has been written by now, or there is none.</summary>
    protected abstract void TidyUp();

    protected void Begin()
    {
        IsOpen = true;
        EnableMapBlackout();
        Slip.Show();
    }

    public override void OnActionEnded()
    {
        Clear();
        HumanInputHandler.Instance.OnInputEnded();
    }

    public override void Clear()
    {
        if (!IsOpen) return;
        IsOpen = false;
        TidyUp();
        choice?.Dispose();
        choice = null;
        MapDarkness.Instance.Release(this);
        DisableMapBlackout();
        Hub.matFaction.ClearHintStories();
        Object.SetActive(false);
    }

    /// <summary>Phones: tells above the slip about the thing that was tapped; an empty text takes that back. The desktop tells it where one points.</summary>
    protected void Explain(string text)
    {
        if (PlatformManager.IsStandalone) return;
        note ??= MakeNote(Slip.Object);
        note.Text = text;
        note.Object.Parent!.SetActive(text != "");
    }

    static Label MakeNote(SceneObject slip)
    {
        const float Width = 300;
        SceneObject plate = Skin.Panel(slip, "Note");
        plate.Add<LayoutElement>().Ignore = true;
        RectTransform rect = plate.Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (Vector2.One, Vector2.One, new(1, 0));
        (rect.SizeDelta, rect.AnchoredPosition) = (new(Width, 30), new(0, 5));
        var column = plate.Add<VerticalLayoutGroup>();
        (column.Padding, column.ControlWidth, column.ControlHeight, column.ExpandWidth) = (new(12, 12, 8, 9), true, true, true);
        plate.Add<ContentSizeFitter>().Height = FitMode.Preferred;
        return Skin.Text(plate, "Text", size: 13);
    }

    /// <summary>What speaks of clicks has a sister text for fingers.</summary>
    protected static string Ask(string term) => PlatformManager.IsMobile && Texts.TryGet(term + "Touch", out string text) ? text : Texts.Get(term);

    protected override void OnCreated() => Furnish(Slip.More);
    protected override void OnEnabled() => OptionsManager.OnLanguageChanged += SpeakAgain;

    protected override void OnDisabled()
    {
        OptionsManager.OnLanguageChanged -= SpeakAgain;
        base.OnDisabled();
    }

    void SpeakAgain()
    {
        if (IsOpen) Speak();
    }
}
