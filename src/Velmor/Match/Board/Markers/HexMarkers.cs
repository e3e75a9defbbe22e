/*
 * Keeps the markers of all hexes as numbers in one colour array. The calls by type find the layer
 * through LayerOf and do nothing for types without one; the calls that name a layer go straight
 * on. All of them end in Write, which changes one channel in each of the hex's two pixels and sets
 * dirty. Without a living instance the static calls have no effect.
 */
namespace Cellwork;

/// <summary>
/// The markers of a board drawn in one piece: a picture of data with two pixels per hex. The first holds the marker of each
/// layer, the second how far each is turned; the layers are the colour channels.
/// </summary>
public class HexMarkers : Component
{
    public enum Layer { Owner, Hoover, Conflict, Action }

    public enum MarkerType
    {
        /// <summary>
        /// The order counts: the numbers are written into the data and index the pictures of
        /// FlatHexMarkers, and LayerOf tests ranges of them. From Capital on, a type has no layer.
        /// </summary>
        None, Move, DistanceRange, MoveToEnemy, RetreatWithoutWorkers, PayResource, DeployTrade, Battle,
        OwnerDezevez, OwnerVaruza, OwnerRovuzu, OwnerVuveve, OwnerDudaror, HexBorder, Hoover, FieldSelected,
        OwnerRaruda, OwnerDovida, OwnerNone, MoveToEncounter, Capital, MAX = 64,
    }

    static HexMarkers? current;
    public static HexMarkers instance => current.Alive()!;

    public static int textureMapSize = 64, dataSize = 2;
    public float markerTypeCount = (int)MarkerType.MAX;
    public Sprite? markersTexture;
    public Color[] colorData = [];
    /// <summary>The data has changed since it was last drawn.</summary>
    public bool dirty;

    /// <summary>
    /// 64 hexes of 2 pixels make 128 pixels per side.
    /// </summary>
    static int Side => textureMapSize * dataSize;

    protected override void OnCreated()
    {
        current = this;
        colorData = new Color[Side * Side];
    }

    /// <summary>
    /// Differs from the choice in FlatHexMarkers: MoveToEnemy goes to Conflict here, and Hoover and
    /// FieldSelected have no layer.
    /// </summary>
    static Layer? LayerOf(MarkerType type) => type switch
    {
        MarkerType.None or MarkerType.Hoover or MarkerType.FieldSelected or >= MarkerType.Capital => null,
        MarkerType.Battle or MarkerType.MoveToEnemy => Layer.Conflict,
        (>= MarkerType.OwnerDezevez and <= MarkerType.OwnerDudaror) or MarkerType.OwnerRaruda or MarkerType.OwnerDovida or MarkerType.OwnerNone => Layer.Owner,
        _ => Layer.Action,
    };

    public static void SetMarkerType(Vector3i position, MarkerType type)
    {
        if (LayerOf(type) is not { } layer) return;
        SetMarkerType(position, type == MarkerType.PayResource && PlatformManager.IsMobile ? MarkerType.DeployTrade : type, layer, 0);
    }

    public static void ClearMarkerType(Vector3i position, MarkerType type)
    {
        if (LayerOf(type) is { } layer) ClearMarkerLayer(position, layer);
    }

    public static void SetMarkerType(Vector3i position, MarkerType type, Layer layer, float rotation) => instance?.Write(position, type, layer, rotation);
    public static void ClearMarkerLayer(Vector3i position, Layer layer) => instance?.Write(position, MarkerType.None, layer, 0);

    void Write(Vector3i position, MarkerType type, Layer layer, float rotation)
    {
        // Position (2, -1) gives column 4 and row -2, which wraps to 126, so the first pixel is
        // 126 * 128 + 4 = 16132. Z isn't used.
        int first = Wrapped(position.y * dataSize) * Side + Wrapped(position.x * dataSize);
        // Stored as a share of 64: Battle, number 7, becomes 0.109375.
        colorData[first] = With(colorData[first], layer, (int)type / markerTypeCount);
        colorData[first + 1] = With(colorData[first + 1], layer, rotation);
        dirty = true;
    }

    /// <summary>
    /// Wraps once and only from below, so coordinates may run from -64 to 63. Those that differ by
    /// 64, such as -1 and 63, share their pixels.
    /// </summary>
    static int Wrapped(int texel) => texel < 0 ? texel + Side : texel;

    static Color With(Color texel, Layer layer, float value) => layer switch
    {
        Layer.Action => texel with { R = value },
        Layer.Hoover => texel with { G = value },
        Layer.Owner => texel with { B = value },
        _ => texel with { A = value },
    };

    public static void ClearAllMarkers()
    {
        if (instance is not { } markers) return;
        Array.Fill(markers.colorData, new Color(0, 0, 0, 1));
        markers.dirty = true;
    }

    public void MarkAsDirtyDataTexture() => dirty = true;
    public Sprite? GetMarkersTexture() => markersTexture;
    /// <summary>
    /// Hands out the array itself, so whoever writes into it must call MarkAsDirtyDataTexture as
    /// well.
    /// </summary>
    public Color[] GetHexDataTexture() => colorData;

    /// <summary>Pictures per side of the atlas, hexes per side of the data, pixels per hex.</summary>
    public static (int, int, int, int) GetMarkersSettings() => (8, 8, textureMapSize, dataSize);
}
