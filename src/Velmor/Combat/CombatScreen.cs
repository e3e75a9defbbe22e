namespace Velmor.UI;

/// <summary>The battle screen, as the rest of the match knows it.</summary>
public abstract class CombatScreen : Component
{
    public bool abilityUsed;
    public AbilityPerk combatAbility;
    public BattlefieldsLayer battlefieldLayer = null!;

    /// <summary>Follows the battles of the match.</summary>
    public abstract void AddDelegate();
    public abstract void RemoveDelegater();
    /// <summary>Shows this stage of the running battle.</summary>
    public abstract void ChangeLayout(CombatStage stage);
    public abstract void OnDragAndDropStateChanged(bool enabled);
    public abstract void OnUndo();
    /// <summary>Another match takes the place of this one.</summary>
    public abstract void Clear();
    public abstract void PlaceSelectedBattlefieldEffect(GameHex hex);
    public abstract void ShowInfoAboutUsedCombatAbility();
}
