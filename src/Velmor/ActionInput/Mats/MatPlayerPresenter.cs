/*
 * Gives other code access to the sections of the player mat and takes calls about chosen, started
 * and finished actions. The mat hints look up a section by its id in matSection, so the order of
 * that list must match the section ids.
 */
namespace Velmor.UI;

/// <summary>The player mat, on which actions are chosen.</summary>
public class MatPlayerPresenter : Component, IActionProxy
{
    public bool isPreview;
    /// <summary>By section index; the factory card is the fifth.</summary>
    public List<MatPlayerSectionPresenter> matSection = [];
    /// <summary>
    /// Either can be null, so check before use.
    /// </summary>
    public SceneObject? factoryCardSlot, factoryCardImage;

    public void UpdateMat(Player player, bool update) { }
    public void UpdateRecruits(Player player) { }
    public void ShowSectionMatActionSelection(bool show) { }
    public void ShowSectionMatActionReloading(bool show) { }
    public void DisableHints() { }
    public void ResetActionSectionButtonsBackgrounds() { }
    public void AfterLoadUpdate() { }
    public void SectionActionFinished() { }
    public void SectionActionSelected(SectionAction action, int gainActionId) { }
    public void StartTopAction(int gainActionId) { }
    public void StartBottomAction() { }
    public void ShowActionLabels(bool show) { }
}
