namespace Velmor.Server;

/// <summary>A game that the server recommends, as its owner writes it into the settings.</summary>
public sealed record KitProduct
{
    public sealed record Picture(string Address, string? Small = null);
    public sealed record Award(string Name, string Picture);

    public int Id { get; init; }
    public string Name { get; init; } = "";
    public string Description { get; init; } = "";
    /// <summary>Of "featured", "gamer", "family" and "board": the pages on which it stands.</summary>
    public string[] Tags { get; init; } = ["featured"];
    public bool IsComingSoon { get; init; }
    /// <summary>How many cells of the page its tile takes.</summary>
    public int Width { get; init; } = 1;
    public int Height { get; init; } = 1;
    public string Tile { get; init; } = "";
    public string Icon { get; init; } = "";
    /// <summary>Only a game with this picture, five times as wide as high, comes as a banner.</summary>
    public string Banner { get; init; } = "";
    public string DigitalShop { get; init; } = "";
    public string PhysicalShop { get; init; } = "";
    public Picture[] Screenshots { get; init; } = [];
    public Award[] Awards { get; init; } = [];
}

/// <summary>Other games. There are none unless the settings name some.</summary>
static class KitShowcase
{
    public static ServerReply Answer(KitProduct[] products, string page, string tag) => page switch
    {
        "banner" => Array.Find(products, product => product.Banner != "") is { } shown ? KitCall.Answer(new { product = Write(shown) }) : KitCall.NotFound,
        "interstitial" => List(products),
        "games" => List(tag == "" ? products : Array.FindAll(products, product => product.Tags.Contains(tag))),
        _ => KitCall.NotFound,
    };

    static ServerReply List(KitProduct[] products) => KitCall.Answer(new { products = products.Select(Write) });

    static object Write(KitProduct product) => new
    {
        id = product.Id,
        name = product.Name,
        description = product.Description,
        status = product.IsComingSoon ? "soon" : "published",
        icon_url = product.Icon,
        banner_url = product.Banner,
        shop_digital_url = product.DigitalShop,
        shop_physical_url = product.PhysicalShop,
        tile = new { width = product.Width, height = product.Height, image_url = product.Tile },
        images = product.Screenshots.Select(shot => new { image_url = shot.Address, thumb_url = shot.Small ?? shot.Address }),
        videos = Array.Empty<object>(),
        awards = product.Awards.Select(award => new { name = award.Name, image_url = award.Picture }),
    };
}
