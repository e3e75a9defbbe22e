/*
 * Keeps the state that the kinds of hex view share and leaves placing and drawing to subclasses. A
 * subclass supplies the rules' hex through GetGameHexLogic and the places through the position
 * methods; the helpers here choose among those places, pick the owner marker and refresh the
 * piles. Piles are found by resource type in the resources array, which starts empty, so a lookup
 * before it is filled finds nothing.
 */
namespace Velmor.BoardPresenter;

/// <summary>The view of one playable hex.</summary>
public abstract partial class GameHexPresenter : ITooltipInfo
{
    /// <summary>
    /// Shared by all hexes. Set it before the board directions are first used: they are worked out
    /// once and kept, while HexCoordinates.WorldToHex reads the radius at each call, so after a
    /// later change the two would no longer be inverse.
    /// </summary>
    public static float hexRadius = 2;

    /// <summary>
    /// Being static, the radius would otherwise outlive a reset with whatever value it was last
    /// given.
    /// </summary>
    static GameHexPresenter() => App.Resetting += () => hexRadius = 2;

    /// <summary>
    /// Cube coordinates, whose sum is zero: BoardToHexesPosition turns column 3 of row 4 into (0,
    /// 0, 0). The solid hex finds both its rules and its board point from this.
    /// </summary>
    public Vector3i position;
    public HexType hexType;
    public Faction factionBase;
    public bool hasEncounter, hasTunnel, hasFocus;
    /// <summary>Oil, metal, food, wood.</summary>
    public HexResource[] resources = [];
    /// <summary>
    /// Each of these may be missing, so check before use. Without a token the two token methods
    /// below do nothing; without a building the solid hex skips its whole update from the rules.
    /// </summary>
    public SceneObject? building, token, encounter, tunnel, hexTemplate;
    public StrategicView? hexStrategicView;
    public Transform? tunnelTransform;
    public SceneObject? fadedEncounterMarker;

    /// <summary>
    /// Builds a text key. A capital is named by the faction whose base it is, as in
    /// TerrainCapitalDezevezBasic; other hexes are named by their type alone.
    /// </summary>
    public virtual string InfoBasic() =>
        hexType == HexType.capital ? $"TerrainCapital{GetGameHexLogic().factionBase}Basic" : $"Terrain{hexType.Capitalised()}Basic";
    /// <summary>
    /// No faction goes into this key, so the capitals share one.
    /// </summary>
    public virtual string InfoAdv() => $"Terrain{hexType.Capitalised()}Adv";
    public abstract void InitVelmorValues();
    public abstract void CreateBuilding(Building building);
    public abstract void CreateToken(FactionAbilityToken token);
    public abstract Vector3 GetUnitPosition(Unit unit);
    public abstract Vector3 GetEnemyUnitPosition(Unit unit);
    public abstract Vector3 CharacterPosition();
    public abstract Vector3 EnemyCharacterPosition();
    /// <summary>
    /// The index counts from zero; PlaceOf passes the unit's IndexOnHex. Characters have no index,
    /// as there is one place for each side.
    /// </summary>
    public abstract Vector3 MechPosition(int i);
    public abstract Vector3 EnemyMechPosition(int i);
    public abstract Vector3 WorkerPosition(int i);
    public abstract Vector3 EnemyWorkerPosition(int i);
    public abstract Vector3 UpdateHeight(Vector3 position);
    /// <summary>
    /// These steps are empty so that a subclass overrides only what it builds itself; the solid hex
    /// overrides none of them.
    /// </summary>
    public virtual void SetResources() { }
    public virtual void SetTunnel() { }
    public virtual void SetEncounter() { }
    public virtual void SetFactory() { }
    public virtual void SetVillage() { }
    public virtual void SetCapital() { }
    public virtual void SetForest() { }
    public virtual void SetTundra() { }
    public virtual void SetMountain() { }
    public virtual void SetFarm() { }
    public virtual void SetLake() { }
    public abstract Vector3 GetTokenPosition();
    public abstract GameHex GetGameHexLogic();
    /// <summary>The board point: x and z.</summary>
    public abstract Vector2 GetWorldPosition();
    /// <summary>
    /// Wider than UpdateOwnership: on the solid hex it renews the building, the piles and a used
    /// encounter, and ends with the ownership.
    /// </summary>
    public abstract void UpdateFromLogic(IReadOnlyDictionary<Faction, GameController.FactionInfo> factionInfo);
    public abstract void UpdateOwnership();
    public abstract void SetFocus(bool hasFocus, HexMarkers.MarkerType focusType, float animationTime = 0, bool characterSelected = false);
    public abstract void ActivateEncounterWaitAnimation();
    public abstract void ActivateEncounterEndAnimation();
    public abstract void BreakWaitAnimation();

    /// <summary>
    /// Stops quietly if there is no token object or no TokenPresenter on it. A hex that holds no
    /// token still passes null on.
    /// </summary>
    public void UpdateTokenLogic() => token?.Get<TokenPresenter>()?.SetTokenLogic(GetGameHexLogic()?.Token);
    public void UpdateTokenState(Unit? unit) => token?.Get<TokenPresenter>()?.UpdatePresenter(unit);

    /// <summary>None for what never lies on the board.</summary>
    public ResourcePresenter? GetResourcePresenter(ResourceType type) =>
        resources.FirstOrDefault(pile => pile.resourceType == type)?.resourceObject.Get<ResourcePresenter>();

    /// <summary>The place of the unit among those of the holder or among the others.</summary>
    protected Vector3 PlaceOf(Unit unit, bool foreign) => (unit.UnitType, foreign) switch
    {
        (UnitType.Worker, true) => EnemyWorkerPosition(unit.IndexOnHex),
        (UnitType.Worker, false) => WorkerPosition(unit.IndexOnHex),
        (UnitType.Mech, true) => EnemyMechPosition(unit.IndexOnHex),
        (UnitType.Mech, false) => MechPosition(unit.IndexOnHex),
        (UnitType.Character, true) => EnemyCharacterPosition(),
        (UnitType.Character, false) => CharacterPosition(),
        _ => HexCoordinates.HexToWorld3D(position),
    };

    /// <summary>Capitals show no owner.</summary>
    protected static HexMarkers.MarkerType OwnerMarkerOf(GameHex hex) =>
        hex.hexType == HexType.capital ? HexMarkers.MarkerType.OwnerNone : hex.Owner?.matFaction.faction switch
    {
        Faction.Dezevez => HexMarkers.MarkerType.OwnerDezevez,
        Faction.Raruda => HexMarkers.MarkerType.OwnerRaruda,
        Faction.Rovuzu => HexMarkers.MarkerType.OwnerRovuzu,
        Faction.Dudaror => HexMarkers.MarkerType.OwnerDudaror,
        Faction.Dovida => HexMarkers.MarkerType.OwnerDovida,
        Faction.Varuza => HexMarkers.MarkerType.OwnerVaruza,
        Faction.Vuveve => HexMarkers.MarkerType.OwnerVuveve,
        _ => HexMarkers.MarkerType.OwnerNone,
    };

    /// <summary>
    /// LyingOn works out the count from the given hex. Each pile's object must carry a
    /// ResourcePresenter, as the result is used without a check.
    /// </summary>
    protected void UpdatePiles(GameHex hex)
    {
        foreach (HexResource pile in resources)
        {
            var presenter = pile.resourceObject.Get<ResourcePresenter>()!;
            presenter.UpdateTempResource(presenter.LyingOn(hex));
        }
    }

    /// <summary>One pile with its label and its outline.</summary>
    public class HexResource
    {
        /// <summary>
        /// The key for lookups, which take the first match, so a type should occur once in the
        /// array. For a type that is absent GetResourcePresenter returns null, while
        /// GetHexResourceData throws.
        /// </summary>
        public ResourceType resourceType;
        public SceneObject resourceObject = null!;
        public Label resourceCountInfo = null!;
        /// <summary>
        /// Either outline may be missing, so test the one you need before using it.
        /// </summary>
        public MeshView? resourceOutlineMobile;
        public Outline? resourceOutlineStandalone;
    }
}
