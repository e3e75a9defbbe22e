/*
 * Implements the abstract members of CombatScreen, so that it can be created as a component and
 * CombatScene can make it the hub's Combat on mobile platforms.
 */
namespace Velmor.UI;

/// <summary>Leads a person through a battle, on phones.</summary>
public class CombatPresenterMobile : CombatScreen
{
    public override void AddDelegate() { }
    public override void RemoveDelegater() { }
    public override void ChangeLayout(CombatStage stage) { }
    public override void OnDragAndDropStateChanged(bool enabled) { }
    public override void OnUndo() { }
    public override void Clear() { }
    public override void PlaceSelectedBattlefieldEffect(GameHex hex) { }
    public override void ShowInfoAboutUsedCombatAbility() { }
}
