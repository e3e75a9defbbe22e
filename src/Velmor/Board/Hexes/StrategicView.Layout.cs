/*
 * Builds the sheet that sums up a hex as a canvas standing in the world. Template makes the
 * canvas, adds the view and fills its fields with pictures and counters on three rows, which Line,
 * Icon and Count create. Either sprite bundle may be missing: its sprites are then null and the
 * sheet is still built.
 */
namespace Velmor.BoardPresenter;

public partial class StrategicView
{
    const float UnitsPerWorldUnit = 50;

    /// <summary>A plate that covers its hex: the land on top, then the units, then what lies there.</summary>
    public static readonly Template<StrategicView> Template = new(parent =>
    {
        Bundle? signs = AssetBundleManager.LoadAssetBundle("textsymbols"), board = AssetBundleManager.LoadAssetBundle("board");
        var sheet = new SceneObject("StrategicView", parent, ui: true);
        var canvas = sheet.Add<Canvas>();
        (canvas.Mode, canvas.Order) = (CanvasMode.World, CanvasOrder.BoardLabels + 1);
        // Laid out at 50 units to the world unit and shrunk by the same factor, so the sheet
        // covers PictureSize in its parent's space; 38 units come out as 0.76.
        sheet.Rect.SizeDelta = FlatHexMarkers.PictureSize * UnitsPerWorldUnit;
        sheet.Transform.LocalScale = new(1 / UnitsPerWorldUnit);

        var view = sheet.Add<StrategicView>();
        view.background = Skin.Picture(sheet, "Background").Fill();
        (view.ownedPlate, view.freePlate) = (board?.Sprite("HexPlate"), board?.Sprite("HexPlateFree"));

        // The rows lie 46 units apart and are 42 high, which leaves a gap of 4.
        SceneObject land = Line(sheet, "Land", 48), units = Line(sheet, "Units", 2), goods = Line(sheet, "Goods", -44);
        // Keeps the order of terrains, so an index into one fits the other.
        view.hexTypeList = [.. terrains.Select(terrain => board?.Sprite("Terrain" + char.ToUpperInvariant($"{terrain}"[0]) + $"{terrain}"[1..]))];
        view.hexTypeIcon = Icon(land, "Terrain", null);
        view.structureType = Icon(land, "Structure", null);
        // The object of the same image, so switching it off hides the structure's picture.
        view.structureIcon = view.structureType.Object;
        view.encounter = Icon(land, "Encounter", signs?.Sprite("EncounterBlackIcon"));
        view.characterIcon = Icon(units, "Character", signs?.Sprite("Character")).Object;
        (view.mechs, view.workers) = (Count(units, signs, "Mech"), Count(units, signs, "Worker"));
        // Same order as GameHexPresenter.resources, so that one index fits both.
        view.resources = [.. new[] { "Oil", "Metal", "Food", "Wood" }.Select(name => Count(goods, signs, name))];
        return view;
    });

    static SceneObject Line(SceneObject sheet, string name, float y)
    {
        SceneObject row = Skin.Row(sheet, name, 4).Place(new(0.5f), new(170, 42), new(0, y));
        row.Get<HorizontalLayoutGroup>()!.ChildAlignment = Alignment.MiddleCenter;
        return row;
    }

    static Image Icon(SceneObject row, string name, Sprite? sprite)
    {
        Image icon = Skin.Picture(row, name);
        icon.Sprite = sprite;
        ScoreTracks.Wish(icon.Object, 38, 38);
        return icon;
    }

    static Counter Count(SceneObject row, Bundle? signs, string name)
    {
        SceneObject pair = Skin.Row(row, name, 0);
        Icon(pair, "Icon", signs?.Sprite(name));
        Label count = Skin.Text(pair, "Count", size: 34);
        count.Font = "BodyBold";
        ScoreTracks.Wish(count.Object, 20, 38);
        return new(pair, count);
    }
}
