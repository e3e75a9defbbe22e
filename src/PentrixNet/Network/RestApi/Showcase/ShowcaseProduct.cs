/*
 * Holds showcase products in two shapes: ApiShowcaseProduct and its parts carry the raw fields
 * read from JSON, and ShowcaseProduct with its tile, images, videos and awards offers them to
 * callers. The second shape is filled when it is constructed, and it puts defaults or empty arrays
 * in place of missing parts. It also keeps the raw object, and ToJson writes that one, so values
 * set later on the properties do not show in the JSON.
 */
using PentrixNet.Utils;

namespace PentrixNet.Network.RestApi;

/// <summary>Where a build of the game is sold.</summary>
public enum Channel { amazonstore, appstore, pentrix, googleplay, humblebundle, macstore, nookstore, steam }
/// <summary>
/// The names go into the tag query of RequestGamesEndpoint just as they are spelled here.
/// </summary>
public enum GameProductTag { featured, gamer, family, board }
public enum ProductStatus { published, soon }

/// <summary>A product as the services send it, and as the cache keeps it.</summary>
public sealed class ApiShowcaseProduct
{
    public sealed class TilePart
    {
        public int width, height;
        public string? image_url;
    }

    public sealed class ImagePart { public string? image_url, thumb_url; }
    public sealed class VideoPart { public string? video_url, thumb_url; }
    public sealed class AwardPart { public string? name, image_url; }

    public int id;
    public string? name, description, status, icon_url, banner_url, shop_digital_url, shop_physical_url;
    public TilePart? tile;
    public ImagePart[]? images;
    public VideoPart[]? videos;
    public AwardPart[]? awards;

    /// <summary>Null for a text that holds no product.</summary>
    public static ApiShowcaseProduct? FromJson(string json) => Json.Read<ApiShowcaseProduct>(json);
}

public sealed class ShowcaseTile(ApiShowcaseProduct.TilePart part)
{
    public int Width { get; set; } = part.width;
    public int Height { get; set; } = part.height;
    public string? ImageUrl { get; set; } = part.image_url;
}

public sealed class ShowcaseImage(ApiShowcaseProduct.ImagePart part)
{
    public string? ImageUrl { get; set; } = part.image_url;
    public string? ThumbUrl { get; set; } = part.thumb_url;
}

public sealed class ShowcaseVideo(ApiShowcaseProduct.VideoPart part)
{
    public string? VideoUrl { get; set; } = part.video_url;
    public string? ThumbUrl { get; set; } = part.thumb_url;
}

/// <summary>A prize that the product has won.</summary>
public sealed class ShowcaseAward(ApiShowcaseProduct.AwardPart part)
{
    public string? Name { get; set; } = part.name;
    public string? ImageUrl { get; set; } = part.image_url;
}

/// <summary>Another game of the publisher.</summary>
public sealed class ShowcaseProduct(ApiShowcaseProduct raw)
{
    public int Id { get; set; } = raw.id;
    public string? Name { get; set; } = raw.name;
    public string? Description { get; set; } = raw.description;
    /// <summary>
    /// An unknown, missing or differently spelled status counts as published: soon gives soon, but
    /// Soon and 1 both give published, since ApiText.Name accepts only exact names.
    /// </summary>
    public ProductStatus Status { get; set; } = ApiText.Name<ProductStatus>(raw.status) ?? ProductStatus.published;
    public string? IconUrl { get; set; } = raw.icon_url;
    public string? BannerUrl { get; set; } = raw.banner_url;
    /// <summary>Where the digital edition is sold; empty for a board game.</summary>
    public string? ShopDigitalUrl { get; set; } = raw.shop_digital_url;
    public string? ShopPhysicalUrl { get; set; } = raw.shop_physical_url;
    /// <summary>
    /// Without a tile in the reply an empty part takes its place, so Tile is there with width 0,
    /// height 0 and no image address.
    /// </summary>
    public ShowcaseTile Tile { get; set; } = new(raw.tile ?? new());
    /// <summary>
    /// A missing list becomes an empty array and null entries are skipped, so Images can be shorter
    /// than the raw list; Videos and Awards follow the same rule.
    /// </summary>
    public ShowcaseImage[] Images { get; set; } = ApiText.List(raw.images, part => new ShowcaseImage(part));
    public ShowcaseVideo[] Videos { get; set; } = ApiText.List(raw.videos, part => new ShowcaseVideo(part));
    public ShowcaseAward[] Awards { get; set; } = ApiText.List(raw.awards, part => new ShowcaseAward(part));

    /// <summary>As it came from the services.</summary>
    public string ToJson() => Json.Write(raw);
}
