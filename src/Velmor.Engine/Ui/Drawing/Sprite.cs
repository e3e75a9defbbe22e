using System.Buffers.Binary;

namespace Velmor.Engine;

/// <summary>A picture for widgets, texts and the board. Its bytes are read when somebody needs them.</summary>
public sealed class Sprite
{
    sealed record PixelSize(int Width, int Height);

    readonly Func<byte[]> read;
    /// <summary>Also read by threads that get pictures ready.</summary>
    PixelSize? pixels;

    /// <param name="read">gives the PNG or JPEG file; asked again after <see cref="Release"/></param>
    /// <param name="border">widths that a stretched picture keeps, in pixels of the file</param>
    /// <param name="pixelsPerUnit">how many pixels of the file make one interface unit</param>
    public Sprite(string name, Func<byte[]> read, float pixelsPerUnit = 1, Margins border = default)
    {
        (Name, this.read, PixelsPerUnit) = (name, read, pixelsPerUnit);
        Border = new(border.Left / pixelsPerUnit, border.Right / pixelsPerUnit, border.Top / pixelsPerUnit, border.Bottom / pixelsPerUnit);
    }

    /// <summary>A picture from a PNG or JPEG file; null if the bytes are neither.</summary>
    public static Sprite? FromBytes(byte[] file, string name = "") =>
        TryReadSize(file, out (int Width, int Height) size) ? new Sprite(name, () => file) { pixels = new(size.Width, size.Height) } : null;

    public string Name { get; }
    public float PixelsPerUnit { get; }
    /// <summary>In interface units.</summary>
    public Margins Border { get; }

    public int PixelWidth => Pixels.Width;
    public int PixelHeight => Pixels.Height;
    /// <summary>In interface units.</summary>
    public Vector2 Size => new(PixelWidth / PixelsPerUnit, PixelHeight / PixelsPerUnit);

    /// <summary>What the back end keeps for this picture.</summary>
    public object? Texture { get; set; }
    /// <summary>Raised when the back end should let go of <see cref="Texture"/>. The picture loads itself again when it is drawn.</summary>
    public event Action<Sprite>? Released;

    public byte[] ReadBytes() => read();

    /// <summary>Gets the picture ready beside the running game.</summary>
    public void Prepare() => App.BackEnd?.Prepare([this]);

    public void Release()
    {
        Released?.Invoke(this);
        Texture = null;
    }

    PixelSize Pixels
    {
        get
        {
            if (pixels is { } known) return known;
            (int Width, int Height) size = default;
            try
            {
                if (!TryReadSize(read(), out size)) Log.Warning($"The picture \"{Name}\" cannot be read");
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
            {
                Log.Warning($"The picture \"{Name}\" cannot be read: {error.Message}");
            }
            return pixels = new(size.Width, size.Height);
        }
    }

    static bool TryReadSize(ReadOnlySpan<byte> file, out (int Width, int Height) size)
    {
        size = default;
        if (file.Length >= 24 && file.StartsWith((ReadOnlySpan<byte>)[0x89, (byte)'P', (byte)'N', (byte)'G']))
            size = (BinaryPrimitives.ReadInt32BigEndian(file[16..]), BinaryPrimitives.ReadInt32BigEndian(file[20..]));
        else if (file.StartsWith((ReadOnlySpan<byte>)[0xFF, 0xD8]))
            size = ReadJpegSize(file);
        return size is { Width: > 0, Height: > 0 };
    }

    static (int Width, int Height) ReadJpegSize(ReadOnlySpan<byte> file)
    {
        int at = 2;
        while (at + 9 < file.Length && file[at] == 0xFF)
        {
            byte marker = file[at + 1];
            if (marker == 0xFF) { at++; continue; }
            // All frame headers carry the size; C4, C8 and CC in the same range are other tables.
            if (marker is >= 0xC0 and <= 0xCF and not (0xC4 or 0xC8 or 0xCC))
                return (BinaryPrimitives.ReadUInt16BigEndian(file[(at + 7)..]), BinaryPrimitives.ReadUInt16BigEndian(file[(at + 5)..]));
            at += 2 + BinaryPrimitives.ReadUInt16BigEndian(file[(at + 2)..]);
        }
        return default;
    }
}
