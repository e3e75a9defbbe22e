/*
 * Passes requests for fresh mats, numbers, hidden cards and score previews on to the presenters
 * that do the work, mostly `display` and the combat cards of `matFaction`. It keeps no state
 * beyond the references to `display` and `device`, which must be set before the first call.
 */
namespace Velmor.UI;

/// <summary>The names under which everybody brings mats and numbers up to date.</summary>
public sealed partial class GameController
{
    public PlayerDisplay display = null!;
    public SharedDevice device = null!;

    /// <summary>
    /// Names no player, so `display` settles whose mat is brought up to date; the overload below
    /// takes the player from its caller.
    /// </summary>
    public void UpdateStats(bool refreshMatSections, bool updateStaticObjects) => display.Update(refreshMatSections, updateStaticObjects);
    public void UpdateStats(Player player, bool refreshMatSections, bool updateStaticObjects) =>
        display.Update(player, refreshMatSections, updateStaticObjects);
    public void UpdateStatsPresenter()
    {
        display.UpdateNumbers(PlayerShown);
        playersFactions.UpdateStatus();   // both places show the same numbers
    }


    public void HideHumanPlayerInfo() => display.HideSecrets();
    public void ShowHumanPlayerInfo() => display.ShowSecrets();
    public void ShowCombatCards() => matFaction.combatCardsPresenter.ShowCombatCards();
    public void HideCombatCards() => matFaction.combatCardsPresenter.HideCombatCards();
    public bool AmmoCardsInvisible() => matFaction.combatCardsPresenter.AmmoCardsInvisible();
    public bool IsAmmoPoolEmpty() => AmmoPoolEmpty;

    public void MinimizePlayerMat() => display.ResizeMat(large: false);
    public void MaximizePlayerMat() => display.ResizeMat(large: true);

    /// <summary>
    /// The scores are calculated anew at each call, so the preview follows the present state of the
    /// match.
    /// </summary>
    public void ShowScorePreview() => endGamePreviewStats.ShowPreviewStats(GameManager.CalculateStats());
    /// <summary>
    /// Each call flips the preview between shown and hidden; without a preview object nothing
    /// happens.
    /// </summary>
    public void ShowRiverwalkPreview() => riverwalkPreview?.SetActive(!riverwalkPreview.ActiveSelf);
}
