namespace Velmor.UI;

/// <summary>Battles on phones, where the frame hides much of the board: the medal puts it aside, and a sign brings it back. A result is closed by it.</summary>
public sealed class CombatPresenterMobile : CombatScreen
{
    /// <summary>Whoever watches may look elsewhere meanwhile; the sign leads back.</summary>
    public override void PlaceSelectedBattlefieldEffect(GameHex hex) =>
        battlefieldLayer.AddHex(Hub.GetGameHexPresenter(hex), _ => ZoomToBattlefield(), "Battle/BackToBattle");

    protected override void OnMapClicked()
    {
        if (resultPanel.IsOldBattleResultVisible)
        {
            resultPanel.OnClosePanelClicked();
            return;
        }
        base.OnMapClicked();
        GameHexPresenter battlefield = Hub.GetGameHexPresenter(Battle.selectedBattlefield!);
        combatPanel.SlideOut();
        battlefieldLayer.AddHex(battlefield, _ => OnBattleResumed(), "Battle/BackToBattle");
    }

    void OnBattleResumed()
    {
        battlefieldLayer.Clear();
        combatPanel.SlideIn();
    }
}
