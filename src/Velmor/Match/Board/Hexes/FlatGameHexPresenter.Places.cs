/*
 * Works out where units, tokens and resources stand in the world. At adds the offset of a place in
 * the board's shared template to the hex centre; the unit methods first choose between the places
 * of the holder and those of others, then set the height themselves.
 */
namespace Velmor.BoardPresenter;

/// <summary>Where pieces stand on the hex. The holder of the land has its own places, others stand behind and beside.</summary>
public partial class FlatGameHexPresenter
{
    const float PieceHeight = -0.05f, WorkerHeight = -0.06f;

    GameHexPresenterObjectsPositions Places => board.positionsTemplate;

    public override Vector3 GetUnitPosition(Unit unit)
    {
        GameHex? hex = GetGameHexLogic();
        bool foreign = hex?.Owner != null && hex.Owner != unit.Owner;
        // Workers give way only to a character or mech of the holder.
        if (unit.UnitType == UnitType.Worker) foreign = foreign && hex!.GetOwnerUnitCount() != hex.GetOwnerWorkers().Count;
        float height = unit.UnitType switch { UnitType.Worker => WorkerHeight, UnitType.Mech or UnitType.Character => PieceHeight, _ => 0 };
        return PlaceOf(unit, foreign) with { Y = height };
    }

    public override Vector3 GetEnemyUnitPosition(Unit unit) => PlaceOf(unit, foreign: true) with { Y = PieceHeight };

    public override Vector3 CharacterPosition() => UpdateHeight(At(Places.characterObject));
    public override Vector3 EnemyCharacterPosition() => UpdateHeight(At(Places.characterObjectEnemy));
    public override Vector3 MechPosition(int i) => UpdateHeight(At(Places.mechObjects[i]));
    public override Vector3 EnemyMechPosition(int i) => UpdateHeight(At(Places.mechObjectsEnemy[i]));
    public override Vector3 WorkerPosition(int i) => UpdateHeight(At(Places.workerObjects[i]));
    public override Vector3 EnemyWorkerPosition(int i) => UpdateHeight(At(Places.workerObjectsEnemy[i]));
    public override Vector3 GetTokenPosition() => At(Places.token);
    public override Vector3 GetResourcePosition(ResourceType type) => At(Places.resources[(int)type]);

    /// <summary>
    /// Off the grid the height of the template is kept.
    /// </summary>
    public override Vector3 UpdateHeight(Vector3 position) => GetGameHexLogic() == null ? position : position with { Y = 0 };

    /// <summary>
    /// The place's world position serves as the offset, so the template must lie around the world
    /// origin.
    /// </summary>
    Vector3 At(SceneObject place) => worldPosition + place.Transform.Position;
}
