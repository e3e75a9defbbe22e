/*
 * Builds the scene objects of a structure slot: for each building type a hidden root with a plain
 * model, a painted model, an outline, an icon and a collider. The painted parts and icons are
 * stored by type in the presenter, which later colours them and shows one root at a time.
 */
namespace Velmor.UI;

public partial class BuildingPresenter
{
    const float IconSize = 0.5f;

    /// <summary>One child per type of structure, in the order of the types.</summary>
    public static readonly Template<BuildingPresenter> Template = new(parent =>
    {
        var slot = new SceneObject("Building", parent) { Layer = Layer.Structures };
        var presenter = slot.Add<BuildingPresenter>();
        // ModelOf takes the type's number as child index, so the slot may have no child before
        // these, and the numbers must run from 0 without gaps.
        foreach (BuildingType type in Enum.GetValues<BuildingType>())
        {
            var root = new SceneObject(type.ToString(), slot) { Layer = Layer.Structures };
            Part(root, $"{type}");
            presenter.painted[type] = Part(root, $"{type}Painted");
            var outline = root.Add<Outline>();
            (outline.Color, outline.Enabled) = (fresnelColor, false);
            presenter.icons[type] = Icon(root, Mesh.Load($"{type}").High.Y * HexPlaces.StructureScale * HexPlaces.Radius);
            // Hits on the model are reported to the slot, where the presenter sits.
            PieceCollider.Add(root, Mesh.Load($"{type}"), HexPlaces.StructureScale).Receiver = slot;
            root.SetActive(false);
        }
        return presenter;
    });

    /// <summary>The owner's sign over the roof: the land may belong to somebody else.</summary>
    static SpriteView Icon(SceneObject root, float roof)
    {
        var icon = new SceneObject("Icon", root);
        // The sign's place is 0.35 above the roof, from 0.5 * 0.7.
        icon.Transform.LocalPosition = new(0, roof + IconSize * 0.7f, 0);
        icon.Add<RotateTowardsCamera>().ignoreScaling = true;
        var view = icon.Add<SpriteView>();
        view.Size = new(IconSize, IconSize);
        return view;
    }

    static MeshView Part(SceneObject root, string model)
    {
        var part = new SceneObject(model, root);
        part.Transform.LocalScale = new(HexPlaces.StructureScale);
        var view = part.Add<MeshView>();
        view.Mesh = Mesh.Load(model);
        return view;
    }
}
