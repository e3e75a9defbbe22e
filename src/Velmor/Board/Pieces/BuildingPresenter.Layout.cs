/*
 * Prepares each type of structure under one slot, with a plain and a painted model, an outline and
 * a collider, and leaves them switched off. A new BuildingType needs a mesh under its own name and
 * one with Painted added.
 */
namespace Velmor.UI;

public partial class BuildingPresenter
{
    const float IconSize = 0.9f;

    /// <summary>One child per type of structure, in the order of the types.</summary>
    public static readonly Template<BuildingPresenter> Template = new(parent =>
    {
        var slot = new SceneObject("Building", parent) { Layer = Layer.Structures };
        var presenter = slot.Add<BuildingPresenter>();
        foreach (BuildingType type in Enum.GetValues<BuildingType>())
        {
            var root = new SceneObject(type.ToString(), slot) { Layer = Layer.Structures };
            Part(root, $"{type}");
            presenter.painted[type] = Part(root, $"{type}Painted");
            var outline = root.Add<Outline>();
            (outline.Color, outline.Enabled) = (fresnelColor, false);
            // The collider takes the mesh and scale of the plain part, so the two match, and names
            // the slot as receiver, because the presenter sits there and not on the root.
            PieceCollider.Add(root, Mesh.Load($"{type}"), HexPlaces.StructureScale).Receiver = slot;
            root.SetActive(false);
        }
        return presenter;
    });

    static MeshView Part(SceneObject root, string model)
    {
        var part = new SceneObject(model, root);
        part.Transform.LocalScale = new(HexPlaces.StructureScale);
        var view = part.Add<MeshView>();
        view.Mesh = Mesh.Load(model);
        return view;
    }
}
