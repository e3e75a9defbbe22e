/*
 * Shows an upgrade or an enlistment on an opponent's mat. Both entry methods set
 * animationInProgress, switch the mat on, find the sections concerned and start a routine that
 * shows a section, flashes a sign on it and waits. The flash objects are shared: they are hung
 * under the sign for the time of the flash and then return to enemyMat. Each routine finishes with
 * HideMat and EndStep.
 */
namespace Velmor.UI;

/// <summary>Shows what changed on an opponent's mat.</summary>
public partial class ShowEnemyMoves
{
    const float EnlistTime = 2.1f, LastLook = 1.25f;

    public SceneObject? enemyMat;
    /// <summary>By section of the player's mat.</summary>
    public EnemyMatSection[] enemyPlayerMats = [];
    public MatFlashAnimation upgradeGreenFlashAnimation = null!, upgradeRedFlashAnimation = null!, enlistFlashAnimation = null!;

    /// <summary>An upgrade: first a gain grows, then a cost shrinks.</summary>
    internal void MatAnimation(Player player, DownActionType actionDown, TopActionType actionTop, GainType gainType)
    {
        animationInProgress = true;
        enemyMat?.SetActive(true);
        StartRoutine(ShowMatAnimation(player, SectionWith(player, section => section.ActionTop.Type == actionTop),
            SectionWith(player, section => section.ActionDown.Type == actionDown), gainType));
    }

    /// <summary>A recruit is enlisted.</summary>
    void MatAnimation(Player player, DownActionType actionDown)
    {
        animationInProgress = true;
        enemyMat?.SetActive(true);
        StartRoutine(ShowMatAnimation(player, SectionWith(player, section => section.ActionDown.Type == actionDown)));
    }

    /// <summary>
    /// The index of a view is also the index of its section in the player's mat, so both must be in
    /// the same order. If nothing matches, FindIndex gives -1 and Math.Max turns it into section 0.
    /// </summary>
    int SectionWith(Player player, Func<MatPlayerSection, bool> isMeant) =>
        Math.Max(0, Array.FindIndex(enemyPlayerMats,
            view => player.matPlayer.GetPlayerMatSection(Array.IndexOf(enemyPlayerMats, view)) is { } section && isMeant(section)));

    IEnumerator ShowMatAnimation(Player player, int top, int down, GainType gainType)
    {
        MatPlayerSection topSection = player.matPlayer.GetPlayerMatSection(top)!, downSection = player.matPlayer.GetPlayerMatSection(down)!;
        // When gain and cost lie in the same section, one view has to show both, so a single call
        // carries the gain type and the old cost and the next line is skipped.
        enemyPlayerMats[down].Show(downSection, top == down ? gainType : null, costBefore: true);
        if (top != down) enemyPlayerMats[top].Show(topSection, gainType, costBefore: false);
        float duration = upgradeGreenFlashAnimation.GetAnimationDuration();
        Flash(upgradeGreenFlashAnimation, enemyPlayerMats[top].GainPlace(gainType));
        yield return Wait.Seconds(duration);
        TakeBack(upgradeGreenFlashAnimation);
        // The cost has not flashed yet, so a shared section must keep its old cost here. It
        // changes only after the red flash.
        enemyPlayerMats[top].Show(topSection, null, costBefore: top == down);
        Flash(upgradeRedFlashAnimation, enemyPlayerMats[down].CostPlace);
        yield return Wait.Seconds(duration);
        TakeBack(upgradeRedFlashAnimation);
        enemyPlayerMats[down].Show(downSection, null, costBefore: false);
        if (PlatformManager.IsMobile) yield return Wait.Seconds(LastLook);
        HideMat();
        EndStep();
    }

    IEnumerator ShowMatAnimation(Player player, int down)
    {
        enemyPlayerMats[down].Show(player.matPlayer.GetPlayerMatSection(down)!, null, costBefore: false);
        Flash(enlistFlashAnimation, enemyPlayerMats[down].RecruitPlace);
        yield return Wait.Seconds(EnlistTime);
        HideMat();
        EndStep();
    }

    static void Flash(MatFlashAnimation flash, SceneObject? place)
    {
        // With no place to flash, the routine still waits its full time and goes on.
        if (place == null) return;
        flash.Transform.SetParent(place.Transform, false);
        flash.Object.Fill();
        place.Get<Image>()!.Color = Color.White;   // a sign that was missing comes with it
        flash.Object.SetActive(true);
    }

    void TakeBack(MatFlashAnimation flash)
    {
        flash.Object.SetActive(false);
        flash.Transform.SetParent(enemyMat!.Transform, false);
    }

    void HideMat()
    {
        // Flashes that were taken back before are merely set to the same state again. Only the
        // sections are switched off, while enemyMat itself stays active.
        if (enemyMat == null) return;
        TakeBack(upgradeGreenFlashAnimation);
        TakeBack(upgradeRedFlashAnimation);
        TakeBack(enlistFlashAnimation);
        foreach (EnemyMatSection section in enemyPlayerMats) section.Object.SetActive(false);
    }
}
