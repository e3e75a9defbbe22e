/*
 * Builds the object tree of the battle screen: the class for phone or desktop, the frame, the
 * ability notice and a component for each step, all wired into the screen's fields. CombatScene
 * makes the instance and adds the slips afterwards.
 */
namespace Velmor.UI;

public abstract partial class CombatScreen
{
    /// <summary>Everything that a battle needs, still hidden. The screen itself is always awake: it waits for battles.</summary>
    public static readonly Template<CombatScreen> Template = new(parent =>
    {
        SceneObject place = Skin.Group(parent, "Battles");
        CombatScreen screen = PlatformManager.IsMobile ? place.Add<CombatPresenterMobile>() : place.Add<CombatPresenter>();
        screen.battlefieldLayer = Skin.Group(place, "Battlefields").Add<BattlefieldsLayer>();
        screen.combatPanel = CombatPanel.Template.Make(place);
        screen.abilityInformation = CombatAbilityInfo.Template.Make(place);
        SceneObject steps = Skin.Group(place, "Steps");
        screen.diversionPanel = steps.Add<DiversionPresenter>();
        screen.preperationPanel = steps.Add<CombatPreperationPresenter>();
        screen.preperationPanel.emptyHanded = YesNoDialog.Make(Skin.Canvas("Question", CanvasOrder.Dialog, screen.preperationPanel.Object), "EmptyHanded");
        screen.resultPanel = steps.Add<BattleResultPanel>();
        screen.retreat = steps.Add<SeaworthyRetreat>();
        screen.combatEnemyActionInfo = steps.Add<CombatEnemyActionInfo>();
        // These steps draw into one and the same frame, so each has to set it up anew when its
        // turn comes.
        screen.diversionPanel.combatPanel = screen.preperationPanel.combatPanel = screen.resultPanel.combatPanel = screen.combatPanel;
        screen.turnInfoPanelCombat = TurnInfoPanel.Make(Skin.Canvas("BattleHandOver", CanvasOrder.HandOver, parent));
        // Switched off last, when the wiring is done. The screen and its Steps group are left
        // active.
        foreach (Component hidden in (Component[])[screen.battlefieldLayer, screen.combatPanel, screen.abilityInformation]) hidden.Object.SetActive(false);
        return screen;
    });
}
