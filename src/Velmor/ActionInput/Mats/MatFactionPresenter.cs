namespace Velmor.UI;

/// <summary>The faction mat: the abilities of the mechs, the one-time bonuses of the recruits, and the combat cards.</summary>
public sealed partial class MatFactionPresenter : Component
{
    public CombatCardsPanelPresenter combatCardsPresenter = null!;
    /// <summary>What the tabs of the recruits and of the mechs open on the desktop. They open and close with <see cref="GameController.tabToggles"/> 0 and 1.</summary>
    public SceneObject? recruitPanel, mechPanel;

    /// <summary>By mech. Phones have a second set on the slip that asks for a mech.</summary>
    public Image[] mechAbilityIcons = [], mechAbilityIconsMobileShort = [];
    public Label[] mechAbilityTitles = [], mechAbilityTitlesMobileShort = [], mechAbilityDescriptions = [];
    /// <summary>The light around a mech that can be chosen.</summary>
    public Image[] mechGlow = [], mechGlowMobileShort = [];
    public Plate[] mechButton = [], mechButtonMobileShort = [];

    /// <summary>One-time bonuses, by the first four values of <see cref="GainType"/>.</summary>
    public Plate[] recruitButton = [];
    public Image[] oneTimeBonusIcon = [];
    public Label[] oneTimeBonus2 = [];
    public Button? oneTimeBonusAccept;

    public Color MechTitleColorActive = new(1, 0.875f, 0, 0.875f), MechTitleColorInactive = new(0.5f, 0.5f, 0.5f, 0.75f), MechDescriptionColorActive = new(1, 1, 1, 0.875f);

    public void UpdateMat(Player player, GameController.FactionInfo info, bool updateInteractability) { }

    /// <param name="active">the bonus can be chosen</param>
    public void OneTimeBonusShow(int id, bool active) { }

    /// <summary>Tells above the section what its structure does.</summary>
    /// <param name="buildAction">also when it stands on the board already</param>
    public void ShowBuildingHint(BuildingType buildingType, int sectionId, bool buildAction) { }
    public void BuildingTypeHideHints() { }

    /// <summary>Hides what is told about the options of the mat.</summary>
    public void ClearHintStories() { }
}
