namespace Velmor.UI;

/// <summary>Tells what a structure does, above its section of the player mat.</summary>
public sealed partial class MatFactionPresenter
{
    /// <param name="buildAction">also when it stands on the board already</param>
    public void ShowBuildingHint(BuildingType buildingType, int sectionId, bool buildAction)
    {
        ClearHintStories();
        if (buildAction || StructureOf(sectionId) is { } structure && !structure.IsOnMap()) CheckBuildingTypeShowHint(sectionId);
    }

    public void CheckBuildingTypeShowHint(int sectionId)
    {
        BuildingTypeHideHints();
        if (PlatformManager.IsMobile || StructureOf(sectionId) is not { buildingType: var type }) return;
        MatHint.Show(GameController.Instance.matPlayer.matSection[sectionId], Texts.Get($"PlayerMat/{type}"), Texts.Get($"MatHelp/{type}"));
    }

    public void BuildingTypeHideHints() => MatHint.Hide();

    Building? StructureOf(int sectionId) => player?.matPlayer.GetPlayerMatSection(sectionId)?.ActionTop.Structure;
}
