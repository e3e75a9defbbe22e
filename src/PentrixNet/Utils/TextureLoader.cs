namespace PentrixNet.Utils;

/// <summary>Gets a picture from the web or from a file into an image.</summary>
public static class TextureLoader
{
    const string ModuleName = "TextureLoader";
    static readonly byte[] png = [137, 80, 78, 71, 13, 10, 26, 10];

    /// <param name="afterLoading">whether it worked, and the file's bytes</param>
    public static IEnumerator LoadTexture(string address, Graphic? image, Action<bool, byte[]?>? afterLoading = null)
    {
        byte[]? bytes;
        Sprite? texture;
        if (address.StartsWith("http", StringComparison.Ordinal))
        {
            HttpCall call = new HttpCall("GET", address).Send();
            yield return call;
            if (call.Outcome != HttpOutcome.Reply || call.Status >= 400)
            {
                string error = call.Outcome == HttpOutcome.Reply ? $"Status {call.Status}" : call.Error;
                QuorLogger.Error(ModuleName, "Download failed", new() { ["url"] = address, ["error"] = error });
                afterLoading?.Invoke(false, null);
                yield break;
            }
            bytes = call.Bytes;
            if (!StartWithJPEGHeader(bytes) && !StartWithPNGHeader(bytes))
            {
                QuorLogger.Error(ModuleName, "Only JPEG and PNG supported");
                afterLoading?.Invoke(false, null);
                yield break;
            }
            texture = Pictures.Read(bytes, address);
            if (texture == null)
            {
                QuorLogger.Error(ModuleName, "Failed to retrive texture download handler.");
                afterLoading?.Invoke(false, null);
                yield break;
            }
        }
        else
        {
            bytes = ReadFile(address);
            texture = bytes == null ? null : Pictures.Read(bytes, address);
        }

        if (image.Alive() == null || texture == null)
        {
            QuorLogger.Error(ModuleName, "Something was wrong with the image or the texture",
                new() { ["url"] = address, ["image"] = image?.ToString(), ["texture"] = texture?.Name });
            afterLoading?.Invoke(false, bytes);
            yield break;
        }
        if (image is Image shown) shown.Sprite = texture;
        else QuorLogger.Error(ModuleName, "Parameter 'image' is not of type Image or RawImage");
        yield return null;
        if (image.Alive() != null)
        {
            image!.Enabled = true;
            image.Object.SetActive(true);
        }
        yield return null;
        afterLoading?.Invoke(true, bytes);
    }

    /// <summary>It must end like one, too: half a download is no picture.</summary>
    public static bool StartWithJPEGHeader(byte[]? bytes) => bytes is [0xFF, 0xD8, _, .., 0xFF, 0xD9];

    public static bool StartWithPNGHeader(byte[]? bytes) => bytes != null && bytes.AsSpan().StartsWith(png);

    /// <summary>The name under which a file of a folder "Resources" is loaded.</summary>
    public static string GetResourcePath(string path)
    {
        string name = Path.Combine(Path.GetDirectoryName(path) ?? "", Path.GetFileNameWithoutExtension(path));
        int resources = name.IndexOf("Resources", StringComparison.Ordinal);
        return (resources < 0 ? name : name[Math.Min(name.Length, resources + "Resources/".Length)..]).Replace('\\', '/');
    }

    static byte[]? ReadFile(string path)
    {
        try
        {
            return File.ReadAllBytes(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            QuorLogger.Error(ModuleName, $"The file cannot be read: {error.Message}");
            return null;
        }
    }
}

/// <summary>Pictures from outside.</summary>
static class Pictures
{
    /// <summary>In pixels. A small file can unpack to one that fills the memory.</summary>
    const int LongestSide = 4096;

    /// <summary>Null for what is no picture or far too large.</summary>
    internal static Sprite? Read(byte[] bytes, string name) =>
        Sprite.FromBytes(bytes, name) is { PixelWidth: <= LongestSide, PixelHeight: <= LongestSide } sprite ? sprite : null;
}
