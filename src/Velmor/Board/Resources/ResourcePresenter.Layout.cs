/*
 * Builds a pile in two layers: the HexResource that the caller gets, and the scene object with its
 * mesh and presenter, which the template's callback makes.
 */
namespace Velmor.BoardPresenter;

public partial class ResourcePresenter
{
    /// <summary>A pile for one hex, still hidden.</summary>
    public static GameHexPresenter.HexResource Make(SceneObject parent, ResourceType type)
    {
        var pile = new GameHexPresenter.HexResource { resourceType = type };
        // The callback fills resourceObject in the captured pile, so Make has to run before the
        // pile is returned.
        new Template<ResourcePresenter>(board =>
        {
            pile.resourceObject = new SceneObject($"{type}", board) { Layer = Layer.Resources };
            pile.resourceObject.Transform.LocalScale = new(HexPlaces.ResourceScale);
            // Only the first letter is raised, so a type named "oil" would load the mesh "Oil".
            pile.resourceObject.Add<MeshView>().Mesh = Mesh.Load(char.ToUpperInvariant($"{type}"[0]) + $"{type}"[1..]);
            var presenter = pile.resourceObject.Add<ResourcePresenter>();
            presenter.resourceType = type;
            return presenter;
        }).Make(parent, active: false);
        return pile;
    }
}
