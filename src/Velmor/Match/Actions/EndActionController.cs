namespace Velmor.UI;

/// <summary>
/// Lets a person end the running step early, with what has been chosen so far. In a bottom action that ends the turn, so the
/// button lies over the one that does this; otherwise, and on phones, it stands on the slip of the step.
/// </summary>
public sealed partial class EndActionController : Component
{
    Button endActionButton = null!;
    YesNoDialog endActionDialog = null!;

    /// <summary>Holds the button now.</summary>
    Slip? slip;

    static Player Current => GameController.GameManager.PlayerCurrent!;
    static ActionPresenter? Asking => HumanInputHandler.Instance.GetSelectedPresenter();

    /// <summary>Says what is lost besides the action.</summary>
    internal static string Unfinished =>
        Texts.Get(GameController.GameManager.actionManager.IsPaid ? "GameScene/PaidActionUnfinished" : "GameScene/ActionUnfinished");

    static string Term => Current.bottomActionInProgress ? "GameScene/EndTurn" : "GameScene/EndAction";

    public void EnableInputForGainAction(GainAction action) => Offer(action, action.GetGainType() > GainType.CombatCard);
    public void EnableInputForPayAction(PayAction action) => Offer(action, true);

    /// <summary>A step that was answered at once may be over already, and the next one open.</summary>
    void Offer(BaseAction step, bool canBeEnded)
    {
        bool isAsked = step.GetPlayer() is { IsHuman: true } player && player == GameController.GameManager.PlayerMaster;
        if (HumanInputHandler.Instance.Step == step) SetButtonActive(canBeEnded && isAsked);
    }

    public void SetButtonActive(bool active)
    {
        slip?.OfferNothing();
        slip = null;
        endActionButton.Object.SetActive(false);
        if (!active || Asking is not { CanBeEndedEarly: true } presenter) return;
        if (Current.bottomActionInProgress && PlatformManager.IsStandalone) endActionButton.Object.SetActive(true);
        else (slip = presenter.Slip).Offer(Term, ShowEndActionDialog, isRed: false);
    }

    public bool PressByKey() => ScreenKeys.Press(slip != null ? slip.Button : endActionButton);

    /// <summary>A click on the button.</summary>
    public void ShowEndActionDialog() => Ask(Term, OnEndActionConfirmed);

    /// <summary>"End turn" was pressed in the midst of a top action.</summary>
    public void AskToEndBefore(Action endOfTurn) => Ask("GameScene/EndTurn", () =>
    {
        OnEndActionConfirmed();
        endOfTurn();
    });

    void Ask(string term, YesNoDialog.OnClick confirmed)
    {
        if (Asking is not { } presenter) return;
        if (!OptionsManager.IsWarningsActive || presenter.QuestionBeforeEnd is not { } question)
        {
            confirmed();
            return;
        }
        endActionDialog.GetYesButton().Get<Button>()!.Label.Term = term;
        string whatIsLost = Texts.Get(Current.bottomActionInProgress ? "GameScene/UnusedActionQuestion" : question);
        endActionDialog.Ask(Unfinished, whatIsLost, Texts.Get(term));
        WorldSFXManager.PlaySound(SoundEnum.Alert, AudioSourceType.Buttons);
        endActionDialog.Show(GameController.factionInfo[Current.matFaction.faction].logo, confirmed, null);
    }

    public void OnEndActionConfirmed()
    {
        bool endsTurn = Current.bottomActionInProgress;   // as the button says: an encounter after the bottom action goes on
        SetButtonActive(false);   // first: the end of this step may open the next one
        Asking?.OnEndActionConfirmClicked();
        if (!endsTurn || SomethingWaits(Current)) return;
        GameController.Instance.NextTurn();
    }

    /// <summary>What the step has led to is not given up with it.</summary>
    static bool SomethingWaits(Player player) =>
        GameController.GameManager.combatManager.GetBattlefields().Count > 0
        || GameController.GameManager.EncounterWaits
        || player.CanCompleteAnyObjective();

    void OnBreakSectionAction()
    {
        SetButtonActive(false);
        endActionDialog.Hide();
    }

    void OnActionFinished() => SetButtonActive(false);

    protected override void OnFirstRun() => HumanInputHandler.Instance.SetEndActionController(this);

    protected override void OnEnabled()
    {
        ActionManager.InputForPayAction += EnableInputForPayAction;
        ActionManager.InputForGainAction += EnableInputForGainAction;
        ActionManager.BreakActionInput += OnBreakSectionAction;
        ActionManager.DisableActionInput += OnActionFinished;
    }

    protected override void OnDisabled()
    {
        ActionManager.InputForPayAction -= EnableInputForPayAction;
        ActionManager.InputForGainAction -= EnableInputForGainAction;
        ActionManager.BreakActionInput -= OnBreakSectionAction;
        ActionManager.DisableActionInput -= OnActionFinished;
    }
}
