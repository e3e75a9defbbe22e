namespace Velmor.BoardPresenter;

/// <summary>A small panel that sums up a hex. It is to be seen from right above, where pieces are hard to tell apart.</summary>
public partial class StrategicView : Component
{
    static readonly HexType[] terrains =
        [HexType.mountain, HexType.forest, HexType.farm, HexType.tundra, HexType.village, HexType.capital, HexType.lake, HexType.factory];
    static readonly Color noOwner = new(0.5f, 0.5f, 0.5f, 1);

    public Image background = null!, hexTypeIcon = null!, encounter = null!, structureType = null!;
    Sprite? ownedPlate, freePlate;
    Image offer = null!;
    /// <summary>The marker on the ground that tells what can be chosen; the plate hides it.</summary>
    internal SpriteView? Marker;
    /// <summary>By terrain: mountain, forest, farm, tundra, village, capital, lake, factory.</summary>
    public Sprite?[] hexTypeList = [];
    public SceneObject characterIcon = null!, structureIcon = null!;
    /// <summary>Oil, metal, food, wood.</summary>
    public Counter[] resources = [];
    public Counter workers = null!, mechs = null!;

    /// <summary>A picture with a number, hidden when there is none of it.</summary>
    public sealed record Counter(SceneObject Icon, Label Count)
    {
        public int Number
        {
            set
            {
                Icon.SetActive(value > 0);
                Count.Text = $"{value}";
                Count.Sized(value < 10 ? 22 : 40, 38);
            }
        }
    }

    public void UpdateFromLogic(GameHex hex)
    {
        List<Unit> units = hex.GetOwnerUnits();   // what they carry lies nowhere else until their move is over
        for (int i = 0; i < resources.Length; i++) resources[i].Number = hex.resources[(ResourceType)i] + units.Sum(unit => unit.resources[(ResourceType)i]);
        background.Color = hex.Owner is { } owner ? Darker(GameController.factionInfo[owner.matFaction.faction].color) : noOwner;
        background.Sprite = hex.Owner != null ? ownedPlate : freePlate;
        int terrain = Array.IndexOf(terrains, hex.hexType);
        if (terrain >= 0) hexTypeIcon.Sprite = hexTypeList[terrain];
        workers.Number = hex.GetOwnerWorkers().Count;
        mechs.Number = hex.GetOwnerMechs().Count;
        characterIcon.SetActive(hex.HasOwnerCharacter());
        encounter.Object.SetActive(hex is { hasEncounter: true, encounterUsed: false, encounterTaken: false });
        structureIcon.SetActive(hex.Building != null);
        if (hex.Building is { } building) structureType.Sprite = SkinPictures.Get($"{building.buildingType}");
    }

    protected override void OnLateFrame()
    {
        offer.Sprite = Marker?.Sprite;
        offer.Enabled = offer.Sprite != null;
        if (!offer.Enabled) return;
        offer.Color = Marker!.Color;
        offer.Transform.LocalScale = Marker.Transform.LocalScale;
    }

    static Color Darker(Color color) => new(color.R * 0.6f, color.G * 0.6f, color.B * 0.6f, 1);
}
