/*
 * Leads a person through building: first a structure, then the hex for it. ChangeLayoutForAction
 * shows the plates, and a click on one reaches AfterBuildingClick, which records the section and
 * offers the hexes. OnHexSelected then hands both to the action and ends the step if they are
 * accepted. sectionId carries the choice between the two stages, so it has to be set before a hex
 * can be taken.
 */
namespace Velmor.UI;

/// <summary>Lets a person choose one of the structures that are still on the mat, and then its hex.</summary>
public sealed partial class BuildPresenter : SlipPresenter
{
    public delegate void BuildStart();
    public delegate void BuildSelect();
    public delegate void BuildEnd();

    public static event BuildStart? BuildStarted;
    /// <summary>The first structure was chosen.</summary>
    public static event BuildSelect? BuildingSelected;
    public static event BuildEnd? BuildEnded;

    /// <summary>
    /// The events are static and outlive a presenter, so a reset of the app empties them.
    /// </summary>
    static BuildPresenter() => App.Resetting += () => (BuildStarted, BuildingSelected, BuildEnded) = (null, null, null);

    readonly HexSigns signs = new();
    GainBuilding action = null!;
    /// <summary>The section that bears the chosen structure; -1 for none.</summary>
    int sectionId;

    Player Player => action.GetPlayer();

    public override void ChangeLayoutForAction(BaseAction action)
    {
        this.action = (GainBuilding)action;
        sectionId = -1;
        Begin();
        MakePlates();
        ShowStructures();
        Speak();
        BuildStarted?.Invoke();
        if (OptionsManager.IsActionAssist) Hub.MaximizePlayerMat();
        // With one structure left it is chosen without a click, unless clicks are being explained;
        // the hex is still asked for. Section 0 counts as found too, since the pattern tests for
        // null and not for zero.
        if (!EachClickIsExplained && PlateChoice.OnlyOneLeft(IsBuilt) is { } last) AfterBuildingClick(StructureOf(last).buildingType);
    }

    public override void EnableVisuals(bool enabled) => signs.SetActive(enabled);

    public void OnMineClick() => AfterBuildingClick(BuildingType.Mine);
    public void OnMonumentClick() => AfterBuildingClick(BuildingType.Monument);
    public void OnArmoryClick() => AfterBuildingClick(BuildingType.Armory);
    public void OnMillClick() => AfterBuildingClick(BuildingType.Mill);

    Building StructureOf(int section) => Player.matPlayer.GetPlayerMatSection(section)!.ActionTop.Structure!;
    bool IsBuilt(int section) => StructureOf(section).IsOnMap();

    /// <summary>Another one may be chosen until the hex is; the hexes do not depend on it.</summary>
    public void AfterBuildingClick(BuildingType buildingType)
    {
        // Turns the type back into its section. First throws if no section bears that type.
        int section = Enumerable.Range(0, PlateChoice.Count).First(i => StructureOf(i).buildingType == buildingType);
        if (!IsOpen || IsBuilt(section)) return;
        WorldSFXManager.PlaySound(SoundOf(buildingType), AudioSourceType.WorldSfx);
        sectionId = section;
        // The first choice brings up the hexes and raises BuildingSelected. While choice exists, a
        // further click just changes the section, the plates and the text.
        if (choice == null) OfferHexes();
        ShowStructures();
        Speak();
    }

    void OfferHexes()
    {
        GameHexPresenter[] hexes = [.. HexesToBuildOn().Select(Hub.GetGameHexPresenter)];
        choice = new(GameController.SelectionMode.Build, HexMarkers.MarkerType.DeployTrade, hexes, OnHexSelected);
        signs.Show(choice.Hexes, "Building");
        Hub.hexPointerController.SetHexesWithResource([.. choice.Hexes]);
        if (OptionsManager.IsActionAssist) Hub.MinimizePlayerMat();
        OfferFlight.To(choice.Hexes);
        BuildingSelected?.Invoke();
    }

    /// <summary>
    /// An encounter builds where the character stands, without the filter. Otherwise two workers on
    /// one hex offer it once, and hexes with a building, capitals and lakes drop out.
    /// </summary>
    IEnumerable<GameHex> HexesToBuildOn() => action.IsEncounter
        ? [Player.character.position!]
        : Player.matPlayer.workers.Select(worker => worker.position!).Distinct()
            .Where(hex => hex is { Building: null, hexType: not (HexType.capital or HexType.lake) });

    public void OnHexSelected(GameHexPresenter hex)
    {
        // When the action refuses, the step stays open and another hex or structure can be tried.
        if (!action.SetStructureAndLocation(StructureOf(sectionId), hex.GetGameHexLogic())) return;
        hex.building!.Get<BuildingPresenter>()!.LaunchSpawnAnimation(action.Structure!, hex, Player.matFaction.faction);
        AchievementManager.UpdateAchievementMine(action.Structure!, hex.GetGameHexLogic());
        OnActionEnded();
    }

    protected override void TidyUp()
    {
        signs.Clear();
        Hub.hexPointerController.Clear();
        structures.Close();
        MatHint.Hide();
        // Raised on tidying up and not in OnHexSelected, so it does not depend on a structure
        // having been built.
        BuildEnded?.Invoke();
    }

    static SoundEnum SoundOf(BuildingType type) => type switch
    {
        BuildingType.Mine => SoundEnum.PlayersBoardChooseToBuildMine,
        BuildingType.Monument => SoundEnum.PlayersBoardChooseToBuildMonument,
        BuildingType.Armory => SoundEnum.PlayersBoardChooseToBuildArmory,
        _ => SoundEnum.PlayersBoardChooseToBuildMill,
    };
}
