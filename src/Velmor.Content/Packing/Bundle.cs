using System.IO.Compression;

namespace Velmor.Content.Packing;

/// <summary>Writes a content bundle: a zip file without extension, the same bytes for the same entries.</summary>
public static class Bundle
{
    static readonly DateTimeOffset NoDate = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    public static void Write(ContentFolder folder, string name, IEnumerable<(string Name, byte[] Content)> entries) =>
        folder.Write("AssetBundles/" + name, stream =>
        {
            using var zip = new ZipArchive(stream, ZipArchiveMode.Create, leaveOpen: true);
            foreach ((string entryName, byte[] content) in entries)
            {
                // Pictures are packed already; packing them twice only costs time at start.
                ZipArchiveEntry entry = zip.CreateEntry(entryName, entryName.EndsWith(".png") ? CompressionLevel.NoCompression : CompressionLevel.Optimal);
                entry.LastWriteTime = NoDate;
                using Stream output = entry.Open();
                output.Write(content);
            }
        });
}
