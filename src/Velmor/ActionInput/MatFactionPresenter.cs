namespace Velmor.UI;

/// <summary>The faction mat: abilities, mechs, recruits and combat cards.</summary>
public class MatFactionPresenter : Component
{
    public CombatCardsPanelPresenter combatCardsPresenter = null!;

    public void UpdateMat(Player player, GameController.FactionInfo info, bool updateInteractability) { }
    public void ClearHintStories() { }
}
