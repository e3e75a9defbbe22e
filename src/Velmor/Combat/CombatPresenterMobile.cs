namespace Velmor.UI;

/// <summary>Leads a person through a battle, on phones.</summary>
public class CombatPresenterMobile : Component
{
    public bool abilityUsed;
    public AbilityPerk combatAbility;
    public BattlefieldsLayer battlefieldLayer = null!;

    public void OnDragAndDropStateChanged(bool enabled) { }
    public void AddDelegate() { }
    public void RemoveDelegater() { }
    public void ChangeLayout(CombatStage stage) { }
    public void OnUndo() { }
    public void Clear() { }
    public void PlaceSelectedBattlefieldEffect(GameHex hex) { }
    public void ShowInfoAboutUsedCombatAbility() { }
}
