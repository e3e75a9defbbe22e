namespace Velmor.GameLogic.Actions;

/// <summary>
/// One thing a player does in one go, made of costs and gains: the top or bottom action of a mat section or factory card,
/// or one option of an encounter card. It is built once and used again and again.
/// </summary>
public partial class SectionAction
{
    protected List<PayAction> payActions = [];
    protected List<GainAction> gainActions = [];
    protected Player player = null!;

    /// <summary>Records of what was paid, waiting for the record of what it was paid for.</summary>
    protected List<LogInfo>? payLogInfos;

    protected readonly GameManager gameManager = null!;

    protected SectionAction() { }

    protected SectionAction(GameManager? gameManager) => this.gameManager = gameManager!;

    public SectionAction(List<PayAction> payActions, List<GainAction> gainActions)
    {
        this.payActions = payActions;
        this.gainActions = gainActions;
    }

    public SectionAction(GameManager? gameManager, PayAction[] payActions, GainAction[] gainActions) : this(gameManager)
    {
        this.payActions = [.. payActions];
        this.gainActions = [.. gainActions];
    }

    public SectionAction(GameManager? gameManager, PayAction? payAction, GainAction[] gainActions)
        : this(gameManager, payAction == null ? [] : new[] { payAction }, gainActions) { }

    public int gainActionsCount => gainActions.Count;

    public void SetPlayer(Player player)
    {
        this.player = player;
        payActions.ForEach(action => action.SetPlayer(player));
        gainActions.ForEach(action => action.SetPlayer(player));
    }

    public Player GetPlayer() => player;

    public void AddPayAction(PayAction? action)
    {
        if (action != null)
            payActions.Add(action);
    }

    public void AddGainAction(GainAction? action)
    {
        if (action != null)
            gainActions.Add(action);
    }

    public int GetNumberOfPayActions() => payActions.Count;
    public int GetNumberOfGainActions() => gainActions.Count;
    public PayAction GetPayAction(int actionId) => payActions[actionId];
    public virtual GainAction GetGainAction(int actionId) => gainActions[actionId];
    public void OverridePayAction(int actionId, PayAction action) => payActions[actionId] = action;
    public void OverrideGainAction(int actionId, GainAction action) => gainActions[actionId] = action;

    public bool CanPlayerPayActions() => payActions.All(action => action.CanPlayerPay());
    public int GetMissingResourceCount() => payActions.Sum(action => action.GetMissingResourceCount());
    public bool CanPlayerGainFromActions(int index) => gainActions[Math.Max(0, index)].GainAvaliable();
    public bool CanPlayerGainFromActions() => gainActions.All(action => action.GainAvaliable());
    public bool CanPlayerGainBuildFromActions() => gainActions.Any(action => action.GetGainType() == GainType.Building);
    public bool CanPlayerGainBuildFromAction(int actionId) => gainActions[actionId].GetGainType() == GainType.Building;
    public bool CanPlayerGainWorkerFromActions() => gainActions.Any(action => action.GetGainType() == GainType.Worker);
    public bool CanPlayerGainWorkerFromAction(int actionId) => gainActions[actionId].GetGainType() == GainType.Worker;

    public bool CanExecutePayActions() => payActions.All(action => action.CanExecute());

    public void ExecutePayActions()
    {
        payActions.ForEach(action => action.Execute());
        CreatePayLogInfo();
    }

    public bool ActionPayed() => payActions.All(action => action.Payed);

    /// <summary>The card that moves one unit gives every unit one more step.</summary>
    public virtual void UpdateIfFactoryMove(int actionId) { }

    public virtual bool CanExecuteGainActions() => gainActions.All(action => action.CanExecute());

    public virtual void PrepareForActionCheckAndExecution() { }

    public virtual bool ActionsPrepared() => gainActions.Any(IsChosen);

    /// <summary>Everything was offered and nothing taken.</summary>
    public virtual bool AllActionsSkipped()
        => gainActions.Count > 0 && gainActions.All(action => action.GainAvaliable() && !action.ActionSelected);

    public virtual bool ActionPrepared(int actionId) => gainActions[actionId].ActionSelected;

    /// <summary>Options of an encounter carry out every gain there is, chosen or not.</summary>
    public virtual void ExecuteGainActions()
    {
        var record = gainActions.Count > 0 ? gainActions[0].GetLogInfo() : CreatePlainRecord();
        for (var i = 0; i < gainActions.Count; i++)
        {
            var gain = gainActions[i];
            if (!gain.GainAvaliable())
            {
                if (i == 0)
                    WithoutGain(record);
                continue;
            }
            if (i > 0)
            {
                var addition = gain.GetLogInfo();
                addition.IsEncounter |= record.IsEncounter;
                record.AdditionalGain.Add(addition);
            }
            gain.LogInfoType = LogInfoType.Encounter;
            gain.Execute();
        }
        AttachPayRecords(record);
        ReportLog(record);
    }

    /// <summary>The section action was begun, by a payment or a choice, and nothing was gained.</summary>
    public bool ActionInterrupted()
        => !gainActions.Exists(action => action.Gained)
        && (gainActions.Exists(IsChosen) || (ActionPayed() && gainActions.Exists(action => action.GainAvaliable())));

    /// <summary>Makes the section action ready for its next use; upgrades, recruits and structures stay.</summary>
    public void ClearActions()
    {
        if (payLogInfos != null && (!gameManager.IsMultiplayer || gameManager.PlayerOwner != null))
            payLogInfos.ForEach(ReportLog);
        payActions.ForEach(action => action.Clear());
        gainActions.ForEach(action => action.Clear());
        payLogInfos = null;
    }

    /// <summary>Works out of a document's steps what it does not hold: the waiting records of payments and what was gained.</summary>
    internal void Resume(bool isPaid, bool hasGained)
    {
        if (hasGained)
            gainActions.ForEach(action => action.ResumeAfterGains());
        // Workers just produced add costs that pass for paid.
        if (isPaid && !gainActions.Exists(action => action.Gained || action is GainProduce { HasProducedWorkers: true }))
            CreatePayLogInfo();
    }

    protected static bool IsChosen(GainAction action) => action.ActionSelected && action.GainAvaliable();

    /// <summary>Tells the action log what a step is part of.</summary>
    protected static T LoggedAs<T>(LogInfoType type, T step) where T : BaseAction
    {
        step.LogInfoType = type;
        return step;
    }
}
