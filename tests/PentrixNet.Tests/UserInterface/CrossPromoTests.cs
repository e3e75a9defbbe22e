/*
 * Exercises the pages that advertise other games (the page of tiles, the banner, the interstitial
 * and the game details) and the cache that holds their pictures. The constructor installs the
 * answers: addresses at example.org get a picture and are noted in pictures, while banner and
 * showcase requests get JSON made from products. The delegates read products, picture and status
 * when a call comes, so a test sets these before the request it wants to shape. Checks follow a
 * kit.Run because the pages open, fill and close over several frames.
 */
using System.Text.Json;
using PentrixNet.Network.RestApi;
using PentrixNet.UserInterface;

namespace PentrixNet.Tests.UserInterface;

public sealed class CrossPromoTests : IDisposable
{
    /// <summary>One pixel.</summary>
    static readonly byte[] png = Convert.FromBase64String("iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==");

    readonly TestKit kit = new();
    readonly List<string> pictures = [];
    /// <summary>
    /// Five shapes for the packing: a 2x2 tile, three single ones, and one four cells wide that
    /// fits nowhere. Game 3 is marked soon (see Game), and game 4 has no shop.
    /// </summary>
    object[] products = [Game(1, 2, 2), Game(2), Game(3), Game(4, shop: ""), Game(5, 4)];
    byte[]? picture = png;
    int status = 200;

    public CrossPromoTests()
    {
        kit.Picture = call =>
        {
            if (!call.Address.Contains("example.org")) return null;
            pictures.Add(call.Address);
            return picture;
        };
        kit.Answer = call => TestKit.AsksForToken(call) ? (200, TestKit.Tokens("public"))
            : call.Address.Contains("/banner/") ? (status, JsonSerializer.Serialize(new { data = new { product = products[0] } }))
            : call.Address.Contains("/showcase/") ? (status, JsonSerializer.Serialize(new { data = new { products } })) : null;
    }

    /// <summary>
    /// The property names are those that the JSON of the services uses. The physical shop is a file
    /// address in all games, so that a test can check that it is not opened.
    /// </summary>
    static object Game(int id, int width = 1, int height = 1, string shop = "https://example.org/shop", string picture = "https://example.org/tile.png") => new
    {
        id,
        name = "Game " + id,
        status = id == 3 ? "soon" : "published",
        shop_digital_url = shop,
        shop_physical_url = "file:///etc/passwd",
        banner_url = picture,
        icon_url = picture,
        tile = new { width, height, image_url = picture },
        images = new[] { new { image_url = $"https://example.org/{id}/large/shot.png", thumb_url = $"https://example.org/{id}/small/shot.png" } },
    };

    static ShowcaseProduct Product(object game) => new(ApiShowcaseProduct.FromJson(JsonSerializer.Serialize(game))!);

    [Fact]
    public void Games_are_packed_as_tiles_and_lead_to_details_and_back()
    {
        MoreGamesPopup popup = MoreGamesPopup.InstantiateMoreGames();
        kit.Run(0.6f);
        List<TileContainer> tiles = popup.content.Object.GetAllInChildren<TileContainer>();
        float cell = tiles[1].Rect.Width, high = tiles[1].Rect.Height;
        Assert.Equal(MathF.Truncate(cell * 1.2f), high, 1);
        // The large one takes four cells, the small ones go around it, and what is too wide has no place.
        Assert.Equal([(0, 0), (2, 0), (2, 1), (0, 2)],
            tiles.Select(tile => ((int)MathF.Round(Left(tile) / (cell + 10)), (int)MathF.Round(Top(tile) / (high + 10)))));
        // In the order of the games: two with a shop, the one marked soon, and the one without a
        // shop address.
        Assert.Equal(["Play now", "Play now", "Coming soon", "Learn more"], tiles.Select(tile => tile.TextButton.Text));

        kit.App.Click(tiles[1].ImageButton.Object);
        Assert.Equal("https://example.org/shop", Display.LastAddress);
        kit.App.Click(tiles[0].Image.Object.Parent!);
        kit.Run(0.4f);
        Assert.Equal((false, "Game 1"), (popup.Object.ActiveSelf, kit.App.TextOf("GameDetails/Box/Heading")));
        kit.App.Click("Physical");
        Assert.Equal("https://example.org/shop", Display.LastAddress);   // no page of the web
        kit.App.Click("GameDetails/Box/Back");
        kit.Run(0.4f);
        Assert.True(popup.Object.ActiveSelf);
        // Back has only uncovered the page of tiles again; Close, on this second visit, ends that
        // page as well.
        kit.App.Click(tiles[0].Image.Object.Parent!);
        kit.Run(0.4f);
        kit.App.Click("GameDetails/Box/Close");
        kit.Run(0.4f);
        Assert.Equal((true, "back", "closed"), (popup.IsDestroyed, kit.Host.Events[^2], kit.Host.Events[^1]));

        // The anchored position is the middle of a tile and y grows upwards, so half the size is
        // taken off and y is negated.
        static float Left(TileContainer tile) => tile.Rect.AnchoredPosition.X - tile.Rect.Width / 2;
        static float Top(TileContainer tile) => -tile.Rect.AnchoredPosition.Y - tile.Rect.Height / 2;
    }

    [Fact]
    public void With_keys_one_reaches_games_that_are_out_of_view()
    {
        products = [.. Enumerable.Range(1, 24).Select(id => Game(id))];
        MoreGamesPopup popup = MoreGamesPopup.InstantiateMoreGames();
        kit.Run(0.6f);
        // 24 single tiles in three columns make eight rows, and the last three tiles are the
        // bottom one. Thirty presses are more than the rows, so the focus has to stay there, and
        // the list must have scrolled along for the tile to be clickable.
        TileContainer[] lowest = [.. popup.content.Object.GetAllInChildren<TileContainer>().TakeLast(3)];
        for (int i = 0; i < 30; i++) kit.App.KeyPress(Key.Down);
        SceneObject reached = kit.Root.UINavigationManager!.CurrentFocusable!.Object;
        Assert.Contains(reached, lowest.Select(tile => tile.ImageButton.Object));
        Assert.True(TestApp.CanBeClicked(reached));
        kit.App.KeyPress(Key.Return);
        Assert.Equal("https://example.org/shop", Display.LastAddress);
    }

    [Fact]
    public void Each_kind_is_asked_for_once_and_a_newer_choice_wins()
    {
        MoreGamesPopup popup = MoreGamesPopup.InstantiateMoreGames();
        kit.Run(0.4f);
        kit.App.Click("Filters/Gamer");
        kit.App.Click("Filters/Featured");
        kit.App.Click("Filters/Gamer");
        // Opening the page and three clicks come to two requests with a tag, since a kind that was
        // loaded before is shown again without asking.
        Assert.Equal(2, kit.Calls.Count(call => call.Address.Contains("tag=")));
        products = [];
        kit.App.Click("Filters/Board");
        kit.Run(0.1f);
        Assert.Equal("There are no games here yet.", kit.App.TextOf("MoreGames/Box/Empty"));

        // The request for Family now stays open. Going back to Featured must end it and show the
        // four tiles kept from before, although products is empty by now.
        kit.Answer = null;
        kit.App.Click("Filters/Family");
        HttpCall waiting = kit.Calls[^1];
        kit.App.Click("Filters/Featured");
        kit.Frames(2);
        kit.TakeError("Aborting");
        Assert.Equal((HttpState.Done, 4), (waiting.State, popup.content.Object.GetAllInChildren<TileContainer>().Count));
    }

    /// <summary>None at all, and one that would unpack to a gigabyte.</summary>
    [Theory]
    [InlineData("", "Only JPEG and PNG supported")]
    [InlineData("iVBORw0KGgoAAAANSUhEUgAATiAAAE4gCAYAAAA=", "Failed to retrive texture")]
    public void A_game_without_a_usable_picture_gets_a_plain_one(string file, string error)
    {
        products = [Game(2)];
        picture = Convert.FromBase64String(file);
        MoreGamesPopup popup = MoreGamesPopup.InstantiateMoreGames();
        kit.Run(0.5f);
        kit.TakeError(error);
        TileContainer tile = popup.content.Object.GetInChildren<TileContainer>()!;
        // Game 2 is one cell, hence the 1x1 default; the loading sign must also go away when the
        // picture fails.
        Assert.Equal(("DefaultTile1x1", false), (tile.Image.Sprite?.Name, tile.Loading.ActiveSelf));
    }

    [Fact]
    public void Who_leaves_before_a_slow_answer_hears_no_more_of_it()
    {
        // The token is given out, so that both pages get as far as their own request and then
        // wait.
        kit.Answer = call => TestKit.AsksForToken(call) ? (200, TestKit.Tokens("public")) : null;
        MoreGamesPopup.InstantiateMoreGames();
        BannerManager banner = BannerManager.InstantiateBanner();
        kit.Run(0.5f);
        kit.App.Click("MoreGames/Box/Close");
        banner.Dismiss();
        kit.Run(0.5f);
        for (int i = 0; i < 2; i++) kit.TakeError("Aborting");
        Assert.All(kit.Calls, call => Assert.Equal(HttpState.Done, call.State));
        Assert.Null(Scenes.FindFirst<AlertController>());
    }

    [Fact]
    public void Without_the_services_a_message_comes_and_closes_the_page()
    {
        status = 500;   // its body says nothing of an error, and holds games all the same
        MoreGamesPopup popup = MoreGamesPopup.InstantiateMoreGames();
        kit.Run(0.5f);
        kit.TakeError("Request Failure");
        Assert.Equal("The account services cannot be reached. Check your connection and try again.", kit.App.TextOf("Alert/Box/Plate/Content"));
        kit.App.Click("Answers/First");
        kit.Run(0.5f);
        Assert.True(popup.IsDestroyed);

        // Unlike the page of tiles, these two close themselves and wait for no click on a message.
        BannerManager banner = BannerManager.InstantiateBanner();
        InterstitialPopup page = InterstitialPopup.InstantiateInterstitial();
        kit.Run(0.6f);
        for (int i = 0; i < 2; i++) kit.TakeError("Request Failure");
        Assert.Equal((true, true), (banner.IsDestroyed, page.IsDestroyed));
    }

    [Fact]
    public void A_page_that_comes_by_itself_can_be_left_after_a_while()
    {
        InterstitialPopup page = InterstitialPopup.InstantiateInterstitial();
        kit.Run(5);
        // After 5 seconds 16 are still shown. At the last check 5 + 0.4 + 0.4 + 15 = 20.8 seconds
        // have gone by, and the number has disappeared.
        Assert.Equal("Close (16)", page.textSkipButton.Text);
        kit.App.Click(page.content.Object.GetInChildren<TileContainer>()!.Image.Object.Parent!);
        kit.Run(0.4f);
        // Here Close ends the details alone and leads back to the interstitial, unlike on the page
        // of tiles.
        kit.App.Click("GameDetails/Box/Close");
        kit.Run(0.4f);
        Assert.True(page.Object.ActiveSelf);
        kit.Run(15);
        Assert.Equal("Close", page.textSkipButton.Text);
        kit.App.Click(page.skipButton.Object);
        kit.Run(0.4f);
        Assert.True(page.IsDestroyed);
    }

    [Fact]
    public void A_screenshot_grows_and_goes_back_to_its_place()
    {
        GameDetailsPopup popup = GameDetailsPopup.InstantiateGameDetails(Product(Game(1)), null, null);
        kit.Run(0.5f);
        CrossPromoContainer shot = popup.uiGameDetailsPopup.Content.Object.GetInChildren<CrossPromoContainer>()!;
        kit.App.Click(shot.Object);
        // Called directly while the animation runs; a second start must not spoil the size or the
        // parent that are checked below.
        popup.Zoom(shot);   // it is still moving
        kit.Run(0.4f);
        Assert.Equal((popup.uiGameDetailsPopup.ZoomedImageContainer, popup.uiGameDetailsPopup.ZoomedImageContainer.Size),
            (shot.Transform.Parent, shot.Rect.Size));
        Assert.Contains("https://example.org/1/large/shot.png", pictures);
        // The first Back returns the picture to Content and leaves the popup open; the second
        // closes it.
        popup.OnBackClicked();
        kit.Run(0.6f);
        Assert.Equal((popup.uiGameDetailsPopup.Content, false), (shot.Transform.Parent, popup.IsDestroyed));
        popup.OnBackClicked();
        kit.Run(0.5f);
        Assert.True(popup.IsDestroyed);
    }

    [Fact]
    public void A_tile_that_is_pressed_while_the_page_closes_leads_nowhere()
    {
        MoreGamesPopup popup = MoreGamesPopup.InstantiateMoreGames();
        kit.Run(0.6f);
        popup.Dismiss();
        // Called directly, as a press would arrive between Dismiss and the end of the closing
        // animation.
        popup.content.Object.GetInChildren<TileContainer>()!.TileImage_Clicked();
        kit.Run(0.6f);
        Assert.Equal((true, null), (popup.IsDestroyed, Scenes.FindFirst<GameDetailsPopup>()));
    }

    [Fact]
    public void Another_message_does_not_keep_a_page_open_that_has_nothing_to_show()
    {
        // With this alert already open, the page does not wait for an answer to a message: it
        // closes itself and leaves the alert alone.
        AlertController alert = AlertController.InstantiateAlertController("", "Leave?");
        for (int i = 0; i < 2; i++) alert.AddAction("", AlertController.ButtonStyle.Default, null);
        status = 500;
        MoreGamesPopup popup = MoreGamesPopup.InstantiateMoreGames();
        kit.Run(0.8f);
        kit.TakeError("Request Failure");
        Assert.Equal((true, false), (popup.IsDestroyed, alert.IsDestroyed));
    }

    [Fact]
    public void Nobody_waits_before_a_page_without_games()
    {
        products = [];
        // An empty list closes this page, where MoreGamesPopup stays and says that there are no
        // games.
        InterstitialPopup page = InterstitialPopup.InstantiateInterstitial();
        kit.Run(0.6f);
        Assert.True(page.IsDestroyed);
    }

    [Fact]
    public void Pictures_are_kept_for_a_day_and_damaged_ones_come_anew()
    {
        ShowcaseProduct product = Product(products[0]);
        Assert.True(Load(product));
        Assert.True(Load(product));
        Assert.Single(pictures);
        string kept = Path.Combine(Folders.Persistent, "PentrixDigital", "CrossPromo", "Cache", "Product", "1", "tile_url_2x2.png");
        // A kept file that cannot be decoded is fetched again within the same load, which still
        // succeeds.
        File.WriteAllText(kept, "half a pic");
        Assert.True(Load(product));
        kit.TakeError("Something was wrong");
        Assert.Equal((2, png.Length), (pictures.Count, (int)new FileInfo(kept).Length));

        // 25 hours are past the day for which a file counts as fresh. The new download is no
        // picture, so the load fails, but the old file must not be overwritten.
        File.SetLastWriteTime(kept, Clock.Now.AddHours(-25));
        picture = "<html>"u8.ToArray();
        Assert.False(Load(product));
        kit.TakeError("Only JPEG and PNG supported");
        Assert.Equal(png.Length, new FileInfo(kept).Length);
    }

    [Fact]
    public void A_picture_is_shown_also_when_nothing_can_be_kept()
    {
        // A file stands where the folder should be: as hopeless as a full disk.
        Directory.CreateDirectory(Path.Combine(Folders.Persistent, "PentrixDigital"));
        File.WriteAllText(Path.Combine(Folders.Persistent, "PentrixDigital", "CrossPromo"), "");
        Assert.True(Load(Product(products[0])));
        bool isThere = false;
        CrossPromoCacheManager.LoadInterstitial(_ => isThere = true, null);
        kit.Frames(5);
        Assert.True(isThere);
    }

    /// <summary>
    /// Of the address, only the extension gets into the file name: the query is dropped, the
    /// characters : and | become _, and an extension with encoded slashes is left out altogether.
    /// </summary>
    [Theory]
    [InlineData("https://example.org/a/b.png?size=2", "tile_url_1x1.png")]
    [InlineData("https://example.org/a/x.%2F..%2F..%2F..%2Fevil", "tile_url_1x1")]
    [InlineData("https://example.org/..", "tile_url_1x1")]
    [InlineData("https://example.org/c.p:n|g", "tile_url_1x1.p_n_g")]
    public void Addresses_cannot_lead_out_of_the_cache(string address, string name)
    {
        ShowcaseProduct product = Product(Game(7, picture: address));
        Assert.True(Load(product));
        string folder = Path.Combine(Folders.Persistent, "PentrixDigital", "CrossPromo", "Cache", "Product", "7");
        // The search covers the whole persistent folder, and the relative path shows it if the
        // file landed elsewhere.
        Assert.Equal([name], Directory.GetFiles(Folders.Persistent, "*tile*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(folder, file)));
    }

    [Fact]
    public void Files_of_this_machine_are_no_pictures_for_a_server_to_choose()
    {
        string file = Path.Combine(Folders.Persistent, "own.png");
        Directory.CreateDirectory(Folders.Persistent);
        File.WriteAllBytes(file, png);
        Assert.False(Load(Product(Game(8, picture: file))));
        // This address begins with HTTP but, taken as a path, leads back to the same file, so a
        // check of the first letters would not do.
        Assert.False(Load(Product(Game(9, picture: "HTTP/" + Path.GetRelativePath("HTTP", file)))));
    }

    /// <summary>
    /// Runs the load on an Image of its own and waits 0.2 seconds; if the callback has not come by
    /// then, loaded is null and Value throws.
    /// </summary>
    bool Load(ShowcaseProduct product)
    {
        bool? loaded = null;
        var image = new SceneObject("Picture", kit.App.Canvas).Add<Image>();
        image.StartRoutine(CrossPromoCacheManager.LoadProductTileImage(product, image, ok => loaded = ok));
        kit.Run(0.2f);
        return loaded!.Value;
    }

    public void Dispose() => kit.Dispose();
}
