namespace Cellwork;

/// <summary>The markers of a board drawn in one piece: a data texture with a marker per hex and layer.</summary>
public class HexMarkers : Component
{
    public enum Layer { Owner, Hoover, Conflict, Action }

    public enum MarkerType
    {
        None, Move, DistanceRange, MoveToEnemy, RetreatWithoutWorkers, PayResource, DeployTrade, Battle,
        OwnerDezevez, OwnerVaruza, OwnerRovuzu, OwnerVuveve, OwnerDudaror, HexBorder, Hoover, FieldSelected,
        OwnerRaruda, OwnerDovida, OwnerNone, MoveToEncounter, Capital, MAX = 64,
    }

    public static void SetMarkerType(Vector3i position, MarkerType type) { }
    public static void ClearMarkerType(Vector3i position, MarkerType type) { }
    public static void SetMarkerType(Vector3i position, MarkerType type, Layer layer, int rotation) { }
    public static void ClearMarkerLayer(Vector3i position, Layer layer) { }
    public static void ClearAllMarkers() { }
    public void MarkAsDirtyDataTexture() { }
}
