/*
 * Shows at most one of the slot's models, in the colour and with the logo of its owner, and lets
 * it fall, hop and make its sound. UpdateBuilding follows the state of the match,
 * LaunchSpawnAnimation shows a structure built here, and SpawnAnimation one from the replay; the
 * last two lead to Drop and FinishDrop. SetActive picks the model from buildingLogical, so that
 * field has to be set before it is called.
 */
namespace Velmor.UI;

/// <summary>The structure of a hex. A new one drops onto the board; afterwards it just stands there.</summary>
public partial class BuildingPresenter : Component, ITooltipInfo, ISeismograph
{
    const float SpawnHeight = 2, SpawnSeconds = 1;
    static readonly Color fresnelColor = new(1, 0.92156863f, 0.015686275f);

    public GameHexPresenter? hex;
    public Building? buildingLogical;
    public float mass = 0.7f, forceAmortization = 50;

    /// <summary>The parts in the colour of the owner.</summary>
    readonly Dictionary<BuildingType, MeshView> painted = [];
    readonly Dictionary<BuildingType, SpriteView> icons = [];
    /// <summary>It has not landed yet.</summary>
    bool firstSpawn = true;

    static GameManager Match => GameController.GameManager;

    /// <summary>
    /// Gives a key made of type and faction, or an empty text while there is no building or it has
    /// no player.
    /// </summary>
    public virtual string InfoBasic() =>
        buildingLogical is { player: { } owner } building ? $"Building{building.buildingType}{owner.matFaction.faction}Basic" : "";
    public virtual string InfoAdv() =>
        buildingLogical is { player: { } owner } building
            ? $"Building{building.buildingType}{(owner == GameController.PlayerShown ? "Friend" : "Enemy")}Adv" : "";

    /// <summary>
    /// Relies on the template having added one child per type in the order of their numbers.
    /// </summary>
    SceneObject ModelOf(BuildingType type) => Transform.GetChild((int)type).Object;

    /// <summary>Shows what the rules have built here.</summary>
    public void UpdateBuilding(Building? building, IReadOnlyDictionary<Faction, GameController.FactionInfo> factionInfo, GameHexPresenter hex)
    {
        this.hex = hex;
        if (building == null)
        {
            // Comes before buildingLogical is cleared, since SetActive hides the models only while
            // it knows a building.
            SetActive(false);
            buildingLogical = null;
            // Lets the next structure on this hex drop again.
            firstSpawn = true;
            return;
        }
        // Set even when the next check returns, because FinishDrop needs it to take back
        // enemySpawnAnimation once the replay has shown the building.
        buildingLogical = building;
        // The replay has yet to show how it was built.
        if (building.enemySpawnAnimation && (Match.IsMultiplayer || Match.showEnemyActions) && !ModelOf(building.buildingType).ActiveSelf) return;
        SetActive(true);
        ShowOwner(building.buildingType, building.player!.matFaction.faction);
    }

    public void SetActive(bool active)
    {
        if (buildingLogical is { } building)
            foreach (BuildingType type in painted.Keys) ModelOf(type).SetActive(active && type == building.buildingType);
        Object.SetActive(active);
    }

    /// <summary>The structure that the player at this device has just built.</summary>
    public void LaunchSpawnAnimation(Building? building, GameHexPresenter? hex, Faction faction)
    {
        if (building == null || hex == null) return;
        (this.hex, buildingLogical) = (hex, building);
        SetActive(true);
        ShowOwner(building.buildingType, faction);
        // firstSpawn ends only with the landing, so a later call for a standing structure just
        // refreshes its look.
        if (firstSpawn) Drop(building.buildingType, enemyAction: false);
    }

    /// <summary>A structure that the replay shows.</summary>
    public void SpawnAnimation(BuildingType buildingType, Faction faction, bool enemyAction)
    {
        // Chooses by the given type and not through SetActive, as buildingLogical isn't set on
        // this path.
        foreach (BuildingType type in painted.Keys) ModelOf(type).SetActive(type == buildingType);
        Object.SetActive(true);
        ShowOwner(buildingType, faction);
        Drop(buildingType, enemyAction);
    }

    void Drop(BuildingType type, bool enemyAction)
    {
        // Finishes a movement still under way, so that the height read next is the ground and not
        // a point in mid-air.
        Tweens.Complete(Object);
        float ground = Transform.Position.Y;
        Tweens.To(() => ground + SpawnHeight, height => Transform.Position = Transform.Position with { Y = height }, ground, SpawnSeconds, this)
            .Ease(EaseKind.ExpoIn).Done(() => FinishDrop(type, enemyAction));
        // Lifts the piece at once, so it isn't seen on the ground before the tween's first step.
        // From a ground of 0.1 it starts at 2.1 and is back at 0.1 after a second, falling fastest
        // at the end.
        Transform.Position = Transform.Position with { Y = ground + SpawnHeight };
    }

    void FinishDrop(BuildingType type, bool enemyAction)
    {
        WorldSFXManager.PlaySound(type switch
        {
            BuildingType.Mine => SoundEnum.PlayersBoardBuildMine,
            BuildingType.Monument => SoundEnum.PlayersBoardBuildMonument,
            BuildingType.Armory => SoundEnum.PlayersBoardBuildArmory,
            _ => SoundEnum.PlayersBoardBuildMill,
        }, AudioSourceType.WorldSfx);
        firstSpawn = false;
        if (!enemyAction) return;
        // From now on UpdateBuilding shows the structure without waiting for the replay.
        if (buildingLogical != null) buildingLogical.enemySpawnAnimation = false;
        // Comes last, when the piece has landed and its state is settled.
        BoardReports.TellStepShown();
    }

    void ShowOwner(BuildingType type, Faction faction)
    {
        // Looks the faction up before touching the model, so an unknown one throws and leaves
        // colour and logo as they were.
        if (!GameController.factionInfo.TryGetValue(faction, out GameController.FactionInfo? look)) throw new ArgumentOutOfRangeException(nameof(faction));
        painted[type].Set("_Color", look.color);
        icons[type].Sprite = look.logo;
    }

    /// <summary>The log of actions points at it.</summary>
    public void ActivateOutline(bool active)
    {
        if (buildingLogical == null) Log.Warning("Building is empty, cannot get outline.");
        else ModelOf(buildingLogical.buildingType).Get<Outline>()!.Enabled = active;
    }

    public void SetColliderEnabled(bool enabled)
    {
        foreach (Collider collider in Object.GetAllInChildren<Collider>()) collider.Enabled = enabled;
    }

    public virtual void OnQuakeDetected(Vector3 epicenter, float force, float radius)
    {
        float strength = Seismograph.StrengthAt(Transform.Position, epicenter, radius);
        // Out of reach nothing happens, and a piece that is still dropping or hopping isn't pushed
        // again, so each hop ends before another can start.
        if (strength <= 0 || Tweens.IsRunning(Object)) return;
        // The colliders are off during the hop and come back when it is done.
        SetColliderEnabled(false);
        Seismograph.Hop(Transform, strength, force, mass * forceAmortization).Done(() => SetColliderEnabled(true));
    }
}
