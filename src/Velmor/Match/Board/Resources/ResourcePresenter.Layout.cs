/*
 * Builds the pile of one resource type for a hex: the model with its collider and outline, a glow
 * beneath it and a badge with its count. Make wires these together and returns the record that the
 * hex keeps. The pile starts inactive until UpdateTempResource gets an amount above zero, and its
 * hex field, which is not set here, must be filled before its position is asked for.
 */
namespace Velmor.BoardPresenter;

public partial class ResourcePresenter
{
    /// <summary>A pile for one hex, still hidden.</summary>
    public static GameHexPresenter.HexResource Make(SceneObject parent, ResourceType type)
    {
        string name = type.Capitalised();
        var pile = new GameHexPresenter.HexResource { resourceType = type };
        // The lambda fills the captured record while it builds, so pile is complete only after
        // Make has run.
        new Template<ResourcePresenter>(board =>
        {
            SceneObject heap = pile.resourceObject = new SceneObject($"{type}", board) { Layer = Layer.Resources };
            heap.Transform.LocalScale = new(HexPlaces.ResourceScale);
            var view = heap.Add<MeshView>();
            view.Mesh = Mesh.Load(name);
            PieceCollider.Add(heap, view.Mesh, 1);
            var outline = heap.Add<Outline>();
            outline.Enabled = false;

            var presenter = heap.Add<ResourcePresenter>();
            presenter.resourceType = type;
            presenter.resourceRenderer = [view];
            presenter.highlight = MakeHighlight(heap);
            pile.resourceCountInfo = MakeBadge(heap, name).count;
            // The label sits below the badge's own object, hence the search upwards. The badge
            // reads pile as soon as it is enabled, so the link must exist before the heap is
            // shown.
            presenter.badge = pile.resourceCountInfo.Object.GetInParents<PileBadge>()!;
            presenter.badge.pile = presenter;
            if (PlatformManager.IsStandalone) pile.resourceOutlineStandalone = presenter.ResourceOutlineStandalone;
            else pile.resourceOutlineMobile = view;
            return presenter;
        }).Make(parent, active: false);
        return pile;
    }

    /// <summary>A warm light on the ground.</summary>
    static SceneObject MakeHighlight(SceneObject heap)
    {
        var glow = new SceneObject("Highlight", heap);
        // A quarter turn about X lays the upright sprite flat on the ground.
        glow.Transform.LocalRotation = Angles.Euler(90, 90, 0);
        var light = glow.Add<SpriteView>();
        light.Sprite = BoardPictures.Get("SoftDot");
        light.Color = Color.Hex("#FFC84AC0");
        light.Size = new(0.9f, 0.9f);
        light.Order = 2;
        glow.SetActive(false);
        return glow;
    }

    /// <summary>The sign of the resource and the number of pieces, on a canvas of its own.</summary>
    static PileBadge MakeBadge(SceneObject heap, string name)
    {
        SceneObject sheet = Skin.WorldCanvas("Count", CanvasOrder.BoardLabels, heap);
        sheet.Rect.SizeDelta = PileBadge.Size;
        // Neither pill nor sign takes pointer hits, because OnBoardDown ignores a press while the
        // pointer is over the interface.
        Image pill = sheet.Add<Image>();
        (pill.Sprite, pill.TakesPointerHits) = (BoardPictures.Get("CountPill"), false);
        if (pill.Sprite == null) pill.Color = Palette.Walnut;
        Image sign = Skin.Picture(sheet, "Sign", name).Place(new(0, 0.5f), new(33, 33), new(22, 0));
        sign.TakesPointerHits = false;
        var badge = sheet.Add<PileBadge>();
        // Measured about their centres on a sheet 80 wide, the sign covers 5.5 to 38.5 and the
        // number 41 to 75, so they stay apart.
        badge.count = Skin.Text(sheet, "Amount", size: 29).Place(new(1, 0.5f), new(34, 40), new(-22, 0));
        badge.count.Font = "BodyBold";
        badge.count.Align = Alignment.MiddleCenter;
        // With wrapping off, a long number shrinks from 29 towards 14 instead of breaking into two
        // lines.
        badge.count.Wrap = false;
        badge.count.AutoSize = (14, 29);
        return badge;
    }
}
