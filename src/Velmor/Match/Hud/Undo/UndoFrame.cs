using System.IO.Compression;
using System.Text;

namespace Velmor.UI;

/// <summary>The whole match at one moment, packed, and where the cameras stood.</summary>
public sealed class UndoFrame
{
    readonly byte[] packed;

    public UndoFrame(int logEntries, string state, Vector3 camera, IEnumerable<KeyValuePair<Faction, Vector3>> factionCameras)
    {
        (LogEntries, Camera, FactionCameras) = (logEntries, camera, [.. factionCameras]);
        using var target = new MemoryStream();
        using (var packer = new DeflateStream(target, CompressionLevel.Fastest)) packer.Write(Encoding.UTF8.GetBytes(state));
        packed = target.ToArray();
    }

    public int LogEntries { get; }
    public Vector3 Camera { get; }
    public KeyValuePair<Faction, Vector3>[] FactionCameras { get; }
    /// <summary>The one that the player had chosen on the mat, or -1.</summary>
    public int Section { get; init; }
    /// <summary>Battles that the person has to fight are open.</summary>
    public bool IsInBattle { get; init; }
    public int PackedSize => packed.Length;

    public string State
    {
        get
        {
            using var unpacker = new DeflateStream(new MemoryStream(packed), CompressionMode.Decompress);
            return new StreamReader(unpacker, Encoding.UTF8).ReadToEnd();
        }
    }

    public bool IsSameState(UndoFrame other) => packed.AsSpan().SequenceEqual(other.packed);
}
