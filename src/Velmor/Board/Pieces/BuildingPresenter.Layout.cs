namespace Velmor.UI;

public partial class BuildingPresenter
{
    /// <summary>One child per type of structure, in the order of the types.</summary>
    public static readonly Template<BuildingPresenter> Template = new(parent =>
    {
        var slot = new SceneObject("Building", parent) { Layer = Layer.Structures };
        foreach (BuildingType type in Enum.GetValues<BuildingType>())
        {
            var model = new SceneObject(type.ToString(), slot);
            model.Transform.LocalScale = new(HexPlaces.StructureScale);
            model.Add<MeshView>().Mesh = Mesh.Load($"{type}Painted");
            model.SetActive(false);
        }
        return slot.Add<BuildingPresenter>();
    });
}
