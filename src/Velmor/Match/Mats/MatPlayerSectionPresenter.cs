namespace Velmor.UI;

/// <summary>One section of a player mat: a top action above a bottom action.</summary>
public partial class MatPlayerSectionPresenter : Component
{
    internal static readonly Color CanBeChosen = new(0.5f, 0.9f, 0), GainsNothing = new(1, 0.8f, 0.25f), TooExpensive = new(1, 0.1f, 0);
    static readonly Color dimmed = new(0.2f, 0.2f, 0.2f);
    const float UsedLastTurnAlpha = 0.3f, ColdAlpha = 0.42f;

    public int sectionID = -1;
    public PlayerTopActionPresenter topActionPresenter = null!;
    public PlayerDownActionPresenter downActionPresenter = null!;
    /// <summary>The lamp at the upper edge.</summary>
    public Image background = null!;
    /// <summary>The notice that it was used last turn.</summary>
    public SceneObject? lastSectionImage;
    public Player? player;

    /// <summary>Holds everything that fades when the section cannot be used.</summary>
    internal UiGroup inside = null!;

    internal bool WasUsedLastTurn => player?.matFaction.DidPlayerUsedMatLastTurn(player.lastMatSection, sectionID) == true;

    MatPlayerPresenter Mat => Object.GetInParents<MatPlayerPresenter>()!;

    /// <param name="preview">only to be looked at</param>
    public void Init(TopAction topAction, DownAction downAction, Player player, bool preview)
    {
        this.player = player;
        UpdateSection(topAction, downAction, player.matPlayer.workers.Count - 2, false);
        if (!preview)
        {
            CheckSection();
            return;
        }
        bool used = WasUsedLastTurn;
        DisableActionsAndSection(used ? -1 : 0, true);
        SetSectionCooldown(used, false);
    }

    /// <param name="update">only the numbers have changed</param>
    public virtual void UpdateSection(TopAction topAction, DownAction downAction, int numberOfWorkers, bool update)
    {
        (topActionPresenter.player, downActionPresenter.player) = (player, player);
        if (!update)
        {
            topActionPresenter.Reset();
            downActionPresenter.Reset();
        }
        ShowHeading();
        bool isBuilt = topAction.Structure is { } structure && player?.matPlayer.GetBuilding(structure.buildingType) != null;
        topActionPresenter.UpdateSection(topAction, numberOfWorkers, isBuilt);
        downActionPresenter.UpdateSection(downAction);
        if (player != null) downActionPresenter.UpdateEnemyRecruits(player);
    }

    /// <param name="tubeState">of the lamp: 1 lit, 0 off, -1 dimmed</param>
    public void DisableActionsAndSection(int tubeState, bool setTube)
    {
        if (setTube) SetTubeLamp(tubeState);
        bool explains = GameController.GameManager is { IsMultiplayer: true };
        topActionPresenter.DisableAllButtons(explains);
        downActionPresenter.DisableAllButtons(explains);
    }

    public void SetTubeLamp(int state)
    {
        background.Sprite = SkinPictures.Get(state == 1 ? "Lamp" : "LampOff");
        background.Color = state == -1 ? dimmed : Color.White;
    }

    /// <summary>Lit when the section is the chosen one.</summary>
    internal void ShowLampOfChoice()
    {
        if (!WasUsedLastTurn) SetTubeLamp(player?.currentMatSection == sectionID ? 1 : 0);
    }

    /// <summary>Everything can be seen clearly, and nothing glows.</summary>
    internal void ShowUsable()
    {
        SetTubeLamp(0);
        lastSectionImage?.SetActive(false);
        inside.Alpha = 1;
        topActionPresenter.DisableAllButtons(false);
        downActionPresenter.DisableAllButtons(false);
    }

    /// <summary>The bottom action is over, or was left out: nothing remains to be done here.</summary>
    internal void FinishDownAction()
    {
        downActionPresenter.FinishAction(this);
        NothingToDo();
    }

    /// <summary>The section cannot be used now: because of the last turn, or because another one was chosen.</summary>
    public void SetSectionCooldown(bool isCooldown, bool skipTopActionCooldownSetup)
    {
        bool isUsed = isCooldown && (WasUsedLastTurn || player?.currentMatSection == sectionID);
        lastSectionImage?.SetActive(isUsed && player?.PlayerMatSectionSelected() != true);   // later, recruits and structures are chosen there
        inside.Alpha = !isCooldown ? 1 : isUsed ? UsedLastTurnAlpha : ColdAlpha;
    }

    /// <summary>Moves the upper actions of two sections: mats combine them in different ways.</summary>
    public void SwapTopAction(MatPlayerSectionPresenter other)
    {
        (topActionPresenter, other.topActionPresenter) = (other.topActionPresenter, topActionPresenter);
        SetTopActionPosition();
        other.SetTopActionPosition();
    }

    void SetTopActionPosition()
    {
        topActionPresenter.Transform.SetParent(inside.Transform, false);
        topActionPresenter.Transform.SiblingIndex = 0;
    }
}
