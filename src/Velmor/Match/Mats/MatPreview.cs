/*
 * Fades another player's mat in over the hidden parts of the own interface, and out again. The
 * template builds it inactive; OnCreated registers it with the faction list and the player stats
 * and collects the groups to hide. Visibility then does the switching: own parts change at once,
 * while the preview fades and is deactivated only when the fade-out ends.
 */
namespace Velmor.UI;

/// <summary>Shows another player's mat in the place of the own one for as long as that player's emblem is held.</summary>
public sealed class MatPreview : Component
{
    /// <summary>Hidden meanwhile.</summary>
    public UiGroup[] myUI = [];
    public MatPlayerPresenter matPlayer = null!;
    public UiGroup canvasGroup = null!;
    public float matFadeTime = 0.15f;

    Tween? hideSequence;

    public static readonly Template<MatPreview> Template = new(parent =>
    {
        var preview = Skin.Group(parent, "OtherMat").Add<MatPreview>();
        SceneObject shown = Skin.Group(preview.Object, "Shown");
        preview.canvasGroup = shown.Add<UiGroup>();
        preview.canvasGroup.TakesPointerHits = false;
        preview.matPlayer = MatPlayerPresenter.PreviewTemplate.Make(shown);
        MatPlayerPresenter.PlaceInRow(preview.matPlayer.Rect);
        shown.SetActive(false);
        return preview;
    });

    static GameController Hub => GameController.Instance;

    public void Visibility(bool show, Player? player)
    {
        if (player == null) return;
        // A fade-out that is still running would deactivate the mat after it had been asked for
        // again.
        hideSequence?.Kill();
        hideSequence = null;
        foreach (UiGroup own in myUI) (own.Alpha, own.TakesPointerHits) = (show ? 0 : 1, !show);
        if (!show)
        {
            hideSequence = canvasGroup.TweenAlpha(0, matFadeTime).Unscaled().Done(() => canvasGroup.Object.SetActive(false));
            return;
        }
        // A mat caught in the middle of fading out goes on from its present alpha instead of
        // jumping to 0.
        if (!canvasGroup.Object.ActiveSelf) canvasGroup.Alpha = 0;
        canvasGroup.Object.SetActive(true);
        Hub.matPlayer.Object.GetInParents<MatStageMobile>()?.PlaceLikeOwn(matPlayer.Rect);
        // The player may differ from the last one shown, so the sections are laid out anew and not
        // merely given new numbers.
        matPlayer.UpdateMat(player, false);
        matPlayer.UpdateRecruits(player);
        Tweens.Kill(canvasGroup);
        canvasGroup.TweenAlpha(1, matFadeTime).Unscaled();
    }

    protected override void OnCreated()
    {
        Hub.playersFactions.matPreview = Hub.playerStats.matPreview = this;
        SceneObject[] own = [Hub.matPlayer.Object, Hub.matFaction.combatCardsPresenter.Object, Hub.endTurnCorner, Hub.slips];
        if (PlatformManager.IsStandalone) own = [.. own, Hub.playerStats.Object];
        // A group that a part already has is reused, so Visibility sets the alpha of that very
        // group.
        myUI = [.. own.Select(part => part.GetOrAdd<UiGroup>())];
    }
}
