namespace Velmor.UI;

/// <summary>An input that lives from the first look at its step to the choice, and then takes everything back that it has shown.</summary>
public abstract class SlipPresenter : ActionPresenter
{
    /// <summary>Long enough to see what happens, and too short to wait for.</summary>
    const double GlanceTime = 0.4;

    /// <summary>The only answer that there is, given in a moment.</summary>
    Action? onlyAnswer;
    double answersAt;
    (int, int) answersIn;

    /// <summary>A step waits for its choice.</summary>
    protected bool IsOpen { get; private set; }

    public bool HaveAction() => IsOpen;
    public ICollection<GameHexPresenter> GetAvaliableHexes() => choice?.Hexes ?? [];

    /// <summary>Nobody ends early what is over in a moment.</summary>
    public override bool CanBeEndedEarly => onlyAnswer == null;

    protected static GameController Hub => GameController.Instance;

    /// <summary>Lessons explain each click, so nothing is spared there.</summary>
    protected static bool EachClickIsExplained => GameController.GameManager.IsCampaign;

    /// <summary>Nothing is to be chosen, so nobody has to click.</summary>
    protected void AnswerByItself(Action answer)
    {
        Slip.Say(Slip.Heading, "");
        (onlyAnswer, answersIn) = (answer, PresentTurn);
        answersAt = Clock.RealTime + GlanceTime;
    }

    static (int, int) PresentTurn => (GameController.GameManager.TurnCount, GameController.GameManager.playerCurrentId);

    /// <summary>Puts on the slip what is only there for this input.</summary>
    protected virtual void Furnish(SceneObject more) { }

    /// <summary>Writes on the slip what is to be done now.</summary>
    protected abstract void Speak();

    /// <summary>Takes back everything on board and mat. The choice has been written by now, or there is none.</summary>
    protected abstract void TidyUp();

    protected void Begin()
    {
        (IsOpen, onlyAnswer) = (true, null);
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
        (IsOpen, onlyAnswer) = (false, null);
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
        if (PlatformManager.IsMobile) Slip.Explain(text);
    }

    /// <summary>What speaks of clicks has a sister text for fingers.</summary>
    protected static string Ask(string term) => PlatformManager.IsMobile && Texts.TryGet(term + "Touch", out string text) ? text : Texts.Get(term);

    protected override void OnFrame()
    {
        if (onlyAnswer is not { } answer || Clock.RealTime < answersAt) return;
        onlyAnswer = null;
        if (answersIn == PresentTurn) answer();   // else the turn was ended without it
    }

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
