/*
 * Builds a piece as a root with the collider and a child with the mesh and outline, and swaps the
 * mesh when the skin changes.
 */
namespace Velmor.UI;

public partial class UnitPresenter
{
    /// <summary>The painted model comes second.</summary>
    Mesh[] meshVariants = [];
    MeshView unitMesh = null!;

    /// <summary>Makes a hidden piece.</summary>
    public static UnitPresenter Make(SceneObject parent, Faction faction, UnitType type, string name) => new Template<UnitPresenter>(owner =>
    {
        var root = new SceneObject(name, owner) { Layer = Layer.Units };
        var piece = root.Add<UnitPresenter>();
        piece.meshVariants = PieceSkins.VariantsOf(faction, type);
        float scale = type switch { UnitType.Mech => HexPlaces.MechScale, UnitType.Worker => HexPlaces.WorkerScale, _ => HexPlaces.CharacterScale };
        var model = new SceneObject("Model", root);
        // The model's scale sits on the child because Resize overwrites the scale of the root.
        model.Transform.LocalScale = new(scale);
        piece.unitMesh = model.Add<MeshView>();
        piece.unitMesh.Mesh = piece.meshVariants[0];
        piece.unitMesh.Set("_Edge", Color.Hex(faction == Faction.Vuveve ? "#A39A90" : "#1A120D"));
        // Light along the edges, or black pieces that stand together are one dark lump.
        if (faction == Faction.Vuveve) piece.unitMesh.Set("_FresnelIntensivity", 2);
        piece.outline = model.Add<Outline>();
        piece.outline.Enabled = false;
        // The box is measured once, from the plain mesh, and keeps that size under another skin.
        // Sight reads unitMesh when it is called, so it follows the skin.
        piece.unitCollider = PieceCollider.Add(root, piece.unitMesh.Mesh, scale);
        piece.unitCollider.Sight = ray => PieceCollider.DistanceOn(ray, piece.unitMesh);
        return piece;
    }).Make(parent, active: false);

    public void SetSkin(int index) => SetMesh(index);
    /// <summary>
    /// Clamped, so with two variants -1 gives the plain mesh and 5 the painted one.
    /// </summary>
    public void SetMesh(int index) => unitMesh.Mesh = meshVariants[Math.Clamp(index, 0, meshVariants.Length - 1)];
}
