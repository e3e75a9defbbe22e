namespace Velmor.BoardPresenter;

public partial class StrategicView
{
    public static readonly Template<StrategicView> Template = new(parent =>
    {
        Bundle? signs = AssetBundleManager.LoadAssetBundle("textsymbols"), board = AssetBundleManager.LoadAssetBundle("board");
        var sheet = new SceneObject("StrategicView", parent, ui: true);
        var canvas = sheet.Add<Canvas>();
        (canvas.Mode, canvas.Order) = (CanvasMode.World, CanvasOrder.BoardUnder);
        sheet.Rect.SizeDelta = new(116, 96);
        sheet.Transform.LocalScale = new(0.026f);

        var view = sheet.Add<StrategicView>();
        view.background = Skin.Picture(sheet, "Background").Fill();
        (view.background.Sprite, view.background.Kind, view.background.KeepAspect) = (SkinPictures.Get("ListRow"), ImageKind.Sliced, false);

        SceneObject Line(string name, float y)
        {
            SceneObject row = Skin.Row(sheet, name, 3).Place(new(0.5f, 0.5f), new(112, 30), new(0, y));
            row.Get<HorizontalLayoutGroup>()!.ChildAlignment = Alignment.MiddleCenter;
            return row;
        }
        Image Icon(SceneObject row, string name, Sprite? sprite, float size = 28)
        {
            Image icon = Skin.Picture(row, name);
            icon.Sprite = sprite;
            var wish = icon.Object.Get<LayoutElement>() ?? icon.Object.Add<LayoutElement>();
            (wish.PreferredWidth, wish.PreferredHeight) = (size, size);
            return icon;
        }
        Counter Count(SceneObject row, string name)
        {
            SceneObject pair = Skin.Row(row, name, 0);
            Icon(pair, "Icon", signs?.Sprite(name), 26);
            Label count = Skin.Text(pair, "Count", size: 22);
            count.Font = "BodyBold";
            return new(pair, count);
        }

        SceneObject land = Line("Land", 31), units = Line("Units", 1), goods = Line("Goods", -30);
        view.hexTypeList = [.. terrains.Select(terrain => board?.Sprite("Terrain" + char.ToUpperInvariant($"{terrain}"[0]) + $"{terrain}"[1..]))];
        view.hexTypeIcon = Icon(land, "Terrain", null);
        view.structureType = Icon(land, "Structure", null);
        view.structureIcon = view.structureType.Object;
        view.encounter = Icon(land, "Encounter", signs?.Sprite("EncounterBlackIcon"));
        view.characterIcon = Icon(units, "Character", signs?.Sprite("Character")).Object;
        (view.mechs, view.workers) = (Count(units, "Mech"), Count(units, "Worker"));
        view.resources = [.. new[] { "Oil", "Metal", "Food", "Wood" }.Select(name => Count(goods, name))];
        return view;
    });
}
