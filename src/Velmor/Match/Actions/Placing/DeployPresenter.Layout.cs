/*
 * Shows the mechs to choose from and words the slip for the step. Plates are found by the index of
 * the ability, on the faction mat for both layouts, and a click on one leads to OnMechSelected.
 * Speak follows skillIndex: below zero it asks for a mech, otherwise it names the ability and asks
 * for the hex.
 */
namespace Velmor.UI;

public sealed partial class DeployPresenter
{
    public static readonly Template<DeployPresenter> Template = new(parent => Skin.Group(parent, "Deploy").Add<DeployPresenter>());

    readonly StepTab tab = new(1);
    PlateChoice mechs = null!;

    protected override void Furnish(SceneObject more) => mechs = new(PlateOf, index => OnMechSelected(index), inTab: PlatformManager.IsStandalone);

    /// <summary>The desktop has them in the tab of the mechs, phones on the slip.</summary>
    static Plate? PlateOf(int index)
    {
        MatFactionPresenter mat = Hub.matFaction;
        // Gives null when the mat has no plate at this index.
        return (PlatformManager.IsMobile ? mat.mechButtonMobileShort : mat.mechButton).ElementAtOrDefault(index);
    }

    void MakePlates()
    {
        // The desktop uses the buttons that the mat already has.
        if (!PlatformManager.IsMobile) return;
        Sprite?[] icons = GameController.factionInfo[Player.matFaction.faction].mechAbilityIcons;
        // Stored on the mat, where PlateOf looks for them, so this has to run before ShowMechs.
        Hub.matFaction.mechButtonMobileShort = PlateChoice.OnSlip(Slip, index => [icons[index]]);
    }

    void ShowMechs() => mechs.Show(skillIndex, IsDeployed);

    protected override void Speak()
    {
        Slip.Sign.Sprite = SkinPictures.Get("Mech");
        if (PlatformManager.IsStandalone) Slip.SetSteps(skillIndex < 0 ? 1 : 2, "Metal", "Mech", "Worker");
        Explain(skillIndex < 0 ? "" : FactionTexts.MechAbility(Player.matFaction.faction, skillIndex));
        if (skillIndex < 0) Slip.Say(Texts.Get("Placing/ChooseMech"), Ask("Placing/WithItsAbility"));
        else
        {
            string where = Ask(action.IsEncounter ? "Placing/HexOfCharacter" : "Placing/HexWithWorker");
            Slip.Say(FactionTexts.MechAbilityName(Player.matFaction.faction, skillIndex), where);
        }
    }
}
