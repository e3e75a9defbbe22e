namespace Velmor.UI;

/// <summary>One section of a player mat.</summary>
public class MatPlayerSectionPresenter : Component
{
    public int sectionID;
    public Image? sectionGlass;
    public PlayerTopActionPresenter topActionPresenter = null!;
    public PlayerDownActionPresenter downActionPresenter = null!;

    public void Init(TopAction topAction, DownAction downAction, Player player, bool preview) { }
    /// <param name="tubeState">of the lamp: 1 lit, 0 off, -1 dimmed</param>
    public void DisableActionsAndSection(int tubeState, bool setTube) { }
    public void SetSectionCooldown(bool isCooldown, bool skipTopActionCooldownSetup) { }
    public void CheckDownAction() { }
    /// <summary>After an upgrade was chosen, used signs get their colours back.</summary>
    public void ResetColors(TopAction topAction) { }
    public void UpdateDownActionColors() { }
    public void HideAssist(bool hide) { }
    public void SwapTopAction(MatPlayerSectionPresenter other) { }
    public void UpdateSection(TopAction topAction, DownAction downAction, int numberOfWorkers, bool update) { }
    public void UpdateSectionForEnemyAnimation(TopAction topAction, DownAction downAction, int numberOfWorkers,
        bool decreaseGainOnTopAction, int increaseCostOnDownAction, GainType gainType) { }
}
