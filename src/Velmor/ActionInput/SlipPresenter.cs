namespace Velmor.UI;

/// <summary>An input that lives from the first look at its step to the choice, and then takes everything back that it has shown.</summary>
public abstract class SlipPresenter : ActionPresenter
{
    /// <summary>A step waits for its choice.</summary>
    protected bool IsOpen { get; private set; }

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
