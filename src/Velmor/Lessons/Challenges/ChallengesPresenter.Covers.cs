/*
 * Lays lids with a lock over options of the player's mat and takes them off again. Begin first
 * clears old lids through HideCovers, then StartChallenge1 shuts entries of the table one by one
 * for the first challenge. Each lid is kept in actionsCovers until it is cleared, and the action
 * under it counts as shut once none of its options is left open.
 */
namespace Velmor.UI;

/// <summary>Lids over actions of the mat that a challenge does not allow.</summary>
public sealed partial class ChallengesPresenter
{
    const string CoverName = "Shut";

    /// <summary>The actions that can be shut. Enlisting always stays open.</summary>
    static readonly (TopActionType Top, int Option, DownActionType? Down)[] actions =
    [
        (TopActionType.Bolster, 0, null), (TopActionType.MoveGain, 0, null), (TopActionType.MoveGain, 1, null), (TopActionType.Produce, 0, null),
        (default, 0, DownActionType.Upgrade),
        (TopActionType.Bolster, 1, null), (TopActionType.Trade, 0, null), (TopActionType.Trade, 1, null),
        (default, 0, DownActionType.Deploy), (default, 0, DownActionType.Build),
    ];

    void StartChallenge1()
    {
        // The numbers are places in the table above, so its order matters: 0 and 5 shut both rows
        // of Bolster, 6 and 7 those of Trade, 8 Deploy and 9 Build.
        foreach (int action in shutInFirst) Shut(actions[action]);
    }

    void Shut((TopActionType Top, int Option, DownActionType? Down) action)
    {
        List<MatPlayerSectionPresenter> sections = GameController.Instance.matPlayer.matSection;
        PlayerActionPresenter? buttons = action.Down is { } down
            ? sections.Find(section => section.downActionPresenter.actionType == down)?.downActionPresenter
            : sections.Find(section => section.topActionPresenter.actionType == action.Top)?.topActionPresenter;
        if (buttons == null) return;
        actionsCovers.Add(Cover(buttons.gainActionButton[action.Option].Object));
        // Lids are found by their name, so this must follow the laying of the new one. With two
        // options, the first lid leaves IsShut false and the second makes it true.
        buttons.IsShut = buttons.gainActionButton.All(static option => option.Object.Find(CoverName) != null);
    }

    void HideCovers()
    {
        foreach (SceneObject cover in actionsCovers) cover.Alive()?.Destroy();
        actionsCovers.Clear();
        foreach (MatPlayerSectionPresenter section in GameController.Instance.matPlayer.matSection)
            section.topActionPresenter.IsShut = section.downActionPresenter.IsShut = false;
    }

    static SceneObject Cover(SceneObject option)
    {
        SceneObject cover = Skin.DarkPlate(option, CoverName).Fill(-2, -1, -2, -2);
        // A layout group on the option must not move the lid or make room for it.
        cover.Add<LayoutElement>().Ignore = true;
        cover.Get<Image>()!.TakesPointerHits = true;
        cover.Add<Button>();   // takes the click from the option below
        Skin.Picture(cover, "Sign", "Lock").Place(new(0.5f), new(20)).TakesPointerHits = false;
        return cover;
    }
}
