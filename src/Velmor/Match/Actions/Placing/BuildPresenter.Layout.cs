/*
 * Lays out the choice of a structure and words the slip for it. The plates come from the slip on
 * phones and from the player mat on the desktop; PlateOf hides that difference from structures.
 * Speak follows sectionId: below zero it asks for a structure, otherwise for its hex.
 */
namespace Velmor.UI;

public sealed partial class BuildPresenter
{
    public static readonly Template<BuildPresenter> Template = new(parent => Skin.Group(parent, "Build").Add<BuildPresenter>());

    /// <summary>Phones: by section, on the slip. On the desktop the mat has them.</summary>
    Plate[] buttonsMobile = [];
    PlateChoice structures = null!;

    protected override void Furnish(SceneObject more) => structures = new(PlateOf, section => AfterBuildingClick(StructureOf(section).buildingType));

    /// <summary>
    /// On phones MakePlates has to run first, as buttonsMobile is empty until then. On the desktop
    /// a missing section gives null.
    /// </summary>
    Plate? PlateOf(int section) =>
        PlatformManager.IsMobile ? buttonsMobile[section] : Hub.matPlayer.matSection.ElementAtOrDefault(section)?.topActionPresenter.buildingButton;

    void MakePlates()
    {
        if (PlatformManager.IsMobile) buttonsMobile = PlateChoice.OnSlip(Slip, section => [SkinPictures.Get(NameOf(section))]);
    }

    void ShowStructures() => structures.Show(sectionId, IsBuilt);

    string NameOf(int section) => $"{StructureOf(section).buildingType}";

    protected override void Speak()
    {
        Slip.Sign.Sprite = SkinPictures.Get("Building");
        if (PlatformManager.IsStandalone) Slip.SetSteps(sectionId < 0 ? 1 : 2, "Wood", "Building", "Worker");
        Explain(sectionId < 0 ? "" : Texts.Get($"MatHelp/{NameOf(sectionId)}"));
        if (sectionId < 0) Slip.Say(Texts.Get("Placing/ChooseStructure"), action.IsEncounter ? "" : Ask("Placing/ThenItsHex"));
        else Slip.Say(Texts.Get($"PlayerMat/{NameOf(sectionId)}"), Ask(action.IsEncounter ? "Placing/HexOfCharacter" : "Placing/HexWithWorker"));
    }
}
