/*
 * Builds the plate in code: the template makes a world canvas, lays three rows on it and stores
 * their icons and counters in the fields of the view. The helpers below make one row, one icon, or
 * one icon with its number.
 */
namespace Velmor.BoardPresenter;

public partial class StrategicView
{
    /// <summary>
    /// Lets rows and icons be given in handy sizes: an icon of 38 units is 0.76 wide in the world.
    /// </summary>
    const float UnitsPerWorldUnit = 50;

    /// <summary>A plate that covers its hex: the land on top, then the units, then what lies there.</summary>
    public static readonly Template<StrategicView> Template = new(parent =>
    {
        SceneObject sheet = Skin.WorldCanvas("StrategicView", CanvasOrder.BoardLabels + 1, parent);
        sheet.Rect.SizeDelta = FlatHexMarkers.PictureSize * UnitsPerWorldUnit;
        // Undoes the factor in the size above, so the plate measures PictureSize in the world.
        sheet.Transform.LocalScale = new(1 / UnitsPerWorldUnit);

        var view = sheet.Add<StrategicView>();
        view.background = Skin.Picture(sheet, "Background").Fill();
        (view.ownedPlate, view.freePlate) = (BoardPictures.Get("HexPlate"), BoardPictures.Get("HexPlateFree"));
        view.offer = Skin.Picture(sheet, "Offer").Fill();

        // The rows are 46 units apart and 42 high, which leaves 4 between them.
        SceneObject land = Line(sheet, "Land", 48), units = Line(sheet, "Units", 2), goods = Line(sheet, "Goods", -44);
        // Follows the order of terrains, so an index into one fits the other.
        view.hexTypeList = [.. terrains.Select(terrain => BoardPictures.Get("Terrain" + terrain.Capitalised()))];
        view.hexTypeIcon = Icon(land, "Terrain");
        view.structureType = Icon(land, "Structure");
        view.structureIcon = view.structureType.Object;
        view.encounter = Icon(land, "Encounter", "EncounterBlackIcon");
        view.characterIcon = Icon(units, "Character", "Character").Object;
        (view.mechs, view.workers) = (Count(units, "Mech"), Count(units, "Worker"));
        // Keep this order: it is the one in which a hex holds its piles.
        view.resources = [.. new[] { "Oil", "Metal", "Food", "Wood" }.Select(name => Count(goods, name))];
        return view;
    });

    static SceneObject Line(SceneObject sheet, string name, float y) =>
        Skin.Row(sheet, name, 4, Alignment.MiddleCenter).Place(new(0.5f), new(170, 42), new(0, y));

    static Image Icon(SceneObject row, string name, string sprite = "") => Skin.Picture(row, name, sprite).Sized(38, 38);

    static Counter Count(SceneObject row, string name)
    {
        SceneObject pair = Skin.Row(row, name, 0);
        Icon(pair, "Icon", name);
        Label count = Skin.Text(pair, "Count", size: 34);
        (count.Font, count.Wrap, count.AutoSize) = ("BodyBold", false, (14, 34));
        return new(pair, count);
    }
}
