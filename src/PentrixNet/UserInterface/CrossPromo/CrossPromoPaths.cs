using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using PentrixNet.Network.RestApi;

namespace PentrixNet.UserInterface;

/// <summary>
/// Where the records and pictures of recommended games are kept. Parts of their names come from addresses that a server sent,
/// so they are made harmless.
/// </summary>
static class CrossPromoPaths
{
    const int LongestName = 80;
    const string Forbidden = "<>:\"/\\|?*%";

    public static string Base => Path.Combine(Folders.Persistent, "PentrixDigital", "CrossPromo", "Cache");
    public static string Banner => Path.Combine(Base, "banner.json");

    public static string GroupOf(GameProductTag? filter) =>
        Path.Combine(Base, filter == null ? "interstitial.json" : Path.Combine("GroupProducts", $"{filter}.json"));
    public static string FolderOf(ShowcaseProduct product) => Path.Combine(Base, "Product", product.Id.ToString(CultureInfo.InvariantCulture));
    public static string RecordOf(ShowcaseProduct product) =>
        Path.Combine(FolderOf(product), string.Create(CultureInfo.InvariantCulture, $"product_{product.Id}.json"));

    public static string BannerPicture(ShowcaseProduct product) => Path.Combine(FolderOf(product), "banner_url" + ExtensionOf(product.BannerUrl));
    public static string IconPicture(ShowcaseProduct product) => Path.Combine(FolderOf(product), "icon_url" + ExtensionOf(product.IconUrl));
    public static string TilePicture(ShowcaseProduct product) =>
        Path.Combine(FolderOf(product),
            string.Create(CultureInfo.InvariantCulture, $"tile_url_{product.Tile.Width}x{product.Tile.Height}{ExtensionOf(product.Tile.ImageUrl)}"));

    /// <summary>A screenshot or its small form.</summary>
    public static string Image(ShowcaseProduct product, string address) =>
        Path.Combine(FolderOf(product), "Images", NameOf(address, product.Images.SelectMany(image => new[] { image.ImageUrl, image.ThumbUrl })));

    public static string Award(ShowcaseProduct product, string address) =>
        Path.Combine(FolderOf(product), "Awards", NameOf(address, product.Awards.Select(award => award.ImageUrl)));

    static string ExtensionOf(string? address) => Path.GetExtension(LastSegment(address));

    /// <summary>
    /// The last part of the address. Where others of the product have the same one, or it cannot be a file's name, it gets a mark
    /// of its own.
    /// </summary>
    static string NameOf(string address, IEnumerable<string?> all)
    {
        string name = LastSegment(address);
        bool isShared = all.Any(other => other != null && other != address && string.Equals(LastSegment(other), name, StringComparison.OrdinalIgnoreCase));
        if (name.Trim('.') != "" && name.Length <= LongestName && !isShared) return name;
        string mark = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(address)))[..16].ToLowerInvariant();
        return mark + (Path.GetExtension(name) is { Length: <= 8 } extension ? extension : "");
    }

    static string LastSegment(string? address)
    {
        if (address == null) return "";
        string path = Uri.TryCreate(address, UriKind.Absolute, out Uri? uri) ? Uri.UnescapeDataString(uri.AbsolutePath) : address;
        string name = path[(path.LastIndexOfAny(['/', '\\']) + 1)..];
        return string.Concat(name.Select(letter => char.IsControl(letter) || Forbidden.Contains(letter) ? '_' : letter)).TrimEnd(' ', '.');
    }
}
