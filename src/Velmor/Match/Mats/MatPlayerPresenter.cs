namespace Velmor.UI;

/// <summary>
/// The player mat, on which a person chooses the action of a turn. It is bound to a player's mat and redrawn when something
/// changes; the rules call it back when an action that was begun here is over.
/// </summary>
public sealed partial class MatPlayerPresenter : Component, IActionProxy
{
    /// <summary>Only to be looked at: nothing on it is offered.</summary>
    public bool isPreview;
    /// <summary>By section index; the factory card is the fifth.</summary>
    public List<MatPlayerSectionPresenter> matSection = [];
    /// <summary>Holds the factory card's section; hidden without one.</summary>
    public SceneObject factoryCardSlot = null!;
    /// <summary>Questions before an action that would bring less than it could.</summary>
    public YesNoDialog topActionAvailable = null!, maxResources = null!, noSuitablePlace = null!, maxedOutWarning = null!;

    public Player? player;

    /// <summary>Everything of the match's own mat, with the button that brings it up while others act.</summary>
    public SceneObject Stand { get; private set; } = null!;

    /// <summary>Binds the mat to a player.</summary>
    /// <param name="update">only the numbers have changed since the last time</param>
    public void UpdateMat(Player player, bool update)
    {
        this.player = player;
        if (!update) LayOutFactoryCard(player);
        for (int i = 0; i < matSection.Count; i++)
        {
            if (player.matPlayer.GetPlayerMatSection(i) is not { } section) continue;
            if (update) matSection[i].UpdateSection(section.ActionTop, section.ActionDown, player.matPlayer.workers.Count - 2, true);
            else
            {
                MoveTopActionTo(i, section.ActionTop.Type);
                matSection[i].Init(section.ActionTop, section.ActionDown, player, isPreview);
            }
        }
        if (player.downActionFinished) ShowSectionMatActionSelection(false);
        if (!GameController.GameManager.GameFinished) return;
        foreach (MatPlayerSectionPresenter section in matSection) section.DisableActionsAndSection(0, true);
    }

    /// <summary>The player has more or less to pay with.</summary>
    public void UpdatePrices()
    {
        foreach (MatPlayerSectionPresenter section in matSection)
        {
            section.UpdateTopActionColors();
            section.UpdateDownActionColors();
        }
    }

    /// <summary>Shows what a mat is like before anybody plays with it.</summary>
    public void UpdateMat(MatPlayer matPlayer)
    {
        for (int i = 0; i < matSection.Count && matPlayer.GetPlayerMatSection(i) is { } section; i++)
        {
            MoveTopActionTo(i, section.ActionTop.Type);
            matSection[i].UpdateSection(section.ActionTop, section.ActionDown, 0, false);
            matSection[i].ShowUsable();
        }
    }

    public void UpdateRecruits(Player player)
    {
        foreach (MatPlayerSectionPresenter section in matSection) section.downActionPresenter.UpdateEnemyRecruits(player);
    }

    void MoveTopActionTo(int index, TopActionType type)
    {
        if (matSection[index].topActionPresenter.actionType == type) return;
        if (matSection.Find(section => section.topActionPresenter.actionType == type) is { } other) matSection[index].SwapTopAction(other);
    }

    void LayOutFactoryCard(Player player)
    {
        if (matSection.Count > MatPlayer.FactorySection) matSection.RemoveAt(MatPlayer.FactorySection);
        var card = player.matPlayer.GetPlayerMatSection(MatPlayer.FactorySection) as FactoryCard;
        factoryCardSlot.SetActive(card != null);
        if (card != null && GameController.Instance.factoryCardPresenter.GenerateSectionPresenter(factoryCardSlot, card) is { } section)
            matSection.Add(section);
        ArrangeSections();
    }

    /// <summary>A section has come or gone.</summary>
    public void ArrangeSections()
    {
        Object.Get<MatColumns>()!.Arrange();
        Object.Get<MatStage>()?.Arrange();
        Object.GetInParents<MatStageMobile>()?.Arrange();
        if (Object.Get<MatStage>() is { IsLow: true }) ShowActionLabels(false);
    }

    /// <summary>The rules have finished the action that runs on this mat, or there was nothing to run.</summary>
    public void SectionActionFinished()
    {
        if (player is not { } owner || owner.currentMatSection < 0) return;
        GameController hub = GameController.Instance;
        MatPlayerSectionPresenter section = matSection[owner.currentMatSection];
        bool offersBottom = owner.topActionFinished && !owner.downActionFinished;
        if (offersBottom)
        {
            section.topActionPresenter.FinishAction();
            section.CheckDownAction();
            hub.MaximizePlayerMat();   // with the names of what can follow
        }
        else section.FinishDownAction();
        hub.undoController.TriggerUndoInteractivityChange(true);
        bool redraw = offersBottom ? section.topActionPresenter.actionType != TopActionType.MoveGain
            : !owner.downActionFinished || section.downActionPresenter.actionType != DownActionType.Factory;
        hub.UpdateStats(true, redraw);
        DisableHints();
        hub.gameBoardPresenter.UpdateBoard(redraw, redraw);
        ResetActionSectionButtonsBackgrounds();
        if (hub.CardIsDue) section.DisableActionsAndSection(0, true);   // since the midst of the move, and an action might end the turn
    }

    public void ResetActionSectionButtonsBackgrounds()
    {
        if (player is { ActionInProgress: true }) return;
        foreach (MatPlayerSectionPresenter section in matSection)
        {
            section.topActionPresenter.ResetBackgrounds();
            section.downActionPresenter.ResetBackgrounds();
        }
    }

    /// <summary>After a match was loaded in the middle of a turn.</summary>
    public void AfterLoadUpdate()
    {
        if (player is not { currentMatSection: >= 0 and var chosen }) return;
        for (int i = 0; i < matSection.Count; i++)
        {
            if (i == chosen) matSection[i].AfterLoadUpdate();
            else CoolDown(matSection[i]);
        }
    }

    static void CoolDown(MatPlayerSectionPresenter section)
    {
        section.DisableActionsAndSection(0, true);
        section.SetSectionCooldown(true, false);
    }
}
