namespace Velmor.UI;

/// <summary>Tells of one action of the mat what it costs and brings, or what speaks against it.</summary>
public sealed class ActionContextWindow : Component
{
    const string CannotPay = "GameScene/NotEnoughResourcesMobile", MaxReached = "GameScene/MaxReachedMobile";
    const string NoPlace = "GameScene/NoSuitablePlace", UsedLastTurn = "GameScene/UsedLastTurnWithoutBrackets";

    /// <summary>Raised once when it is closed, then forgotten.</summary>
    public event Action? OnClose;

    /// <summary>What speaks against the action; the last one is shown.</summary>
    readonly List<string> warnings = [];
    Slip slip = null!;
    string missing = "", price = "", rest = "";
    bool tellsWhyToConfirm;
    Func<string> title = static () => "", description = static () => "";

    /// <param name="title">a term</param>
    /// <param name="sign">a picture of the skin</param>
    public static ActionContextWindow Make(string name, string title, string sign)
    {
        Slip slip = Slip.Make(GameController.Instance.slips, name);
        slip.Sign.Sprite = SkinPictures.Get(sign);
        slip.KeepsPlaceOfButton = true;
        var window = slip.Object.Add<ActionContextWindow>();
        (window.slip, window.title) = (slip, () => Texts.Get(title));
        slip.CloseButton.Click.Bind(window.Close);
        slip.CloseButton.Object.SetActive(PlatformManager.IsMobile);
        return window;
    }

    public Button ConfirmButton => slip.Button;

    /// <summary>Shows the button that starts the action.</summary>
    public void OfferStart(string term, Action start) => slip.Offer(term, start);

    /// <summary>Before the very first confirmation: what it is good for, and where it is switched off.</summary>
    public void TellWhyToConfirm(bool tell)
    {
        tellsWhyToConfirm = tell;
        Write();
    }

    /// <summary>The action cannot be started now.</summary>
    public void OfferNothing() => slip.OfferNothing();

    public void SetActive(bool active)
    {
        if (active) slip.Show();
        else slip.Hide();
    }

    /// <param name="missing">what would be needed, where that can be said</param>
    public void SetCanAfford(bool canAfford, string missing = "")
    {
        this.missing = missing;
        Warn(CannotPay, !canAfford);
    }

    /// <param name="price">a sentence of its own</param>
    /// <param name="rest">what the action brings all the same</param>
    public void SetMaxReached(bool isMaxReached, string price = "", string rest = "")
    {
        (this.price, this.rest) = (price, rest);
        Warn(MaxReached, isMaxReached);
    }

    public void SetNoSuitablePlace(bool noSuitablePlace) => Warn(NoPlace, noSuitablePlace);
    public void SetUsedLastTurn(bool usedLastTurn) => Warn(UsedLastTurn, usedLastTurn);

    /// <summary>In the language of the moment.</summary>
    public void SetTitle(Func<string> title)
    {
        this.title = title;
        Write();
    }

    /// <summary>What is paid and gained, in the language of the moment.</summary>
    public void SetDescription(Func<string> description)
    {
        this.description = description;
        Write();
    }

    public void Close()
    {
        WorldSFXManager.PlaySound(SoundEnum.CommonCheckBoxV1, AudioSourceType.Buttons);
        slip.Hide();
        Action? closed = OnClose;
        OnClose = null;
        closed?.Invoke();
    }

    public void ClearCloseEvent() => OnClose = null;
    public void UpdateLocalization() => Write();

    void Warn(string term, bool applies)
    {
        warnings.Remove(term);
        if (applies) warnings.Add(term);
        Write();
    }

    void Write()
    {
        if (warnings.Count > 0) slip.Say(title(), Worded(warnings[^1]), warning: true);
        else slip.Say(title(), description());
        slip.Explain(tellsWhyToConfirm ? string.Format(Texts.Get("MatHelp/WhyConfirm"), Texts.Get("Options/ConfirmActions")) : "");
    }

    string Worded(string warning) => warning switch
    {
        CannotPay when missing != "" => string.Format(Texts.Get("MatHelp/CannotPayMissing"), missing),
        MaxReached when rest != "" => price + string.Format(Texts.Get("MatHelp/OnlyRest"), rest),
        _ => Texts.Get(warning),
    };

    protected override void OnEnabled()
    {
        OptionsManager.OnLanguageChanged += UpdateLocalization;
        Write();
    }

    protected override void OnDisabled() => OptionsManager.OnLanguageChanged -= UpdateLocalization;
}
