namespace Velmor.UI;

/// <summary>Online, the cards that a battle has won may come before its result was accepted. They are seen then.</summary>
sealed class CardsBehindResult : Component
{
    UiGroup group = null!;

    protected override void OnCreated() => group = Object.Add<UiGroup>();

    protected override void OnLateFrame()
    {
        bool isFree = !GameController.GameManager.IsMultiplayer || GameController.Instance.Combat.resultPanel is not { IsOldBattleResultVisible: true };
        (group.Alpha, group.Interactable, group.TakesPointerHits) = (isFree ? 1 : 0, isFree, isFree);
    }
}
