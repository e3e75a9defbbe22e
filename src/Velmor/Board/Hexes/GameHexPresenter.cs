/*
 * Defines what the game may ask of a hex, whatever way it is drawn. Subclasses must supply the
 * positions, the link to the rules' hex and the updates; the setters for terrain and contents do
 * nothing unless overridden. The class itself composes the tooltip names from hexType and finds
 * the presenter of a resource pile, so the creator of the hex has to fill those fields first.
 */
namespace Velmor.BoardPresenter;

/// <summary>The view of one playable hex.</summary>
public abstract partial class GameHexPresenter : ITooltipInfo
{
    /// <summary>
    /// HexAxes reads this once and keeps the result until the next reset, so a later change does
    /// not reach its directions. FlatWorld measures with a hexRadius of its own.
    /// </summary>
    public static float hexRadius = 2;

    static GameHexPresenter() => App.Resetting += () => hexRadius = 2;

    public Vector3i position;
    public HexType hexType;
    public Faction factionBase;
    public bool hasEncounter, hasTunnel, hasFocus;
    /// <summary>Oil, metal, food, wood.</summary>
    public HexResource[] resources = [];
    public SceneObject? building, token, encounter, tunnel, hexTemplate;
    public StrategicView? hexStrategicView;
    public Transform? tunnelTransform;
    public SceneObject? fadedEncounterMarker;

    /// <summary>
    /// Only a capital asks the rules' hex, for its faction, so only there must the position lead to
    /// a hex on the map.
    /// </summary>
    public virtual string InfoBasic() => hexType == HexType.capital ? $"TerrainCapital{GetGameHexLogic().factionBase}Basic" : $"Terrain{TerrainName}Basic";
    public virtual string InfoAdv() => $"Terrain{TerrainName}Adv";
    /// <summary>
    /// Raises the first letter of the type's name: capital becomes Capital, so InfoAdv gives
    /// TerrainCapitalAdv, without the faction that InfoBasic adds.
    /// </summary>
    string TerrainName => char.ToUpperInvariant($"{hexType}"[0]) + $"{hexType}"[1..];
    public abstract void InitVelmorValues();
    public abstract void CreateBuilding(Building building);
    public abstract void CreateToken(FactionAbilityToken token);
    public abstract Vector3 GetUnitPosition(Unit unit);
    public abstract Vector3 GetEnemyUnitPosition(Unit unit);
    public abstract Vector3 CharacterPosition();
    public abstract Vector3 EnemyCharacterPosition();
    public abstract Vector3 MechPosition(int i);
    public abstract Vector3 EnemyMechPosition(int i);
    public abstract Vector3 WorkerPosition(int i);
    public abstract Vector3 EnemyWorkerPosition(int i);
    public abstract Vector3 UpdateHeight(Vector3 position);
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
    public abstract void UpdateFromLogic(IReadOnlyDictionary<Faction, GameController.FactionInfo> factionInfo);
    public abstract void UpdateOwnership();
    public abstract void UpdateTokenLogic();
    public abstract void UpdateTokenState(Unit? unit);
    public abstract void SetFocus(bool hasFocus, HexMarkers.MarkerType focusType, float animationTime = 0, bool characterSelected = false);
    public abstract void ActivateEncounterWaitAnimation();
    public abstract void ActivateEncounterEndAnimation();
    public abstract void BreakWaitAnimation();

    /// <summary>None for what never lies on the board.</summary>
    public ResourcePresenter? GetResourcePresenter(ResourceType type) =>
        resources.FirstOrDefault(pile => pile.resourceType == type)?.resourceObject.Get<ResourcePresenter>();

    /// <summary>One pile with its label and its outline.</summary>
    public class HexResource
    {
        public ResourceType resourceType;
        /// <summary>
        /// GetResourcePresenter looks for a ResourcePresenter on this object, and MapBlackout for a
        /// Canvas among its children.
        /// </summary>
        public SceneObject resourceObject = null!;
        public Label resourceCountInfo = null!;
        public MeshView? resourceOutlineMobile;
        public Outline? resourceOutlineStandalone;
    }
}
