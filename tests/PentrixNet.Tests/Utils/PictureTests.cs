/*
 * Checks how player avatars and other pictures are fetched, cached, refused and given up. The kit
 * records each web call, answers token requests by itself and leaves the rest to the test, which
 * replies by hand and then runs frames so that the result arrives. Note collects the outcome of
 * every finished request in one list. Pictures are told apart by their pixel width alone.
 */
using System.Buffers.Binary;

namespace PentrixNet.Tests;

public sealed class PictureTests : IDisposable
{
    readonly TestKit kit = new();
    readonly Image image = new SceneObject("Picture", ui: true).Add<Image>();
    readonly Sprite nobody = Sprite.FromBytes(Png(1, 1), "nobody")!;
    readonly List<string> ends = [];

    AvatarManager Avatars => kit.Root.AvatarManager!;

    public PictureTests()
    {
        Avatars.defaultAvatar = nobody;
        // Null leaves a call open, so that a test can answer it later or not at all.
        kit.Answer = call => TestKit.AsksForToken(call) ? (200, TestKit.Tokens("public")) : null;
    }

    [Fact]
    public void Pictures_are_looked_up_once_and_those_used_last_are_kept()
    {
        // With room for two, loading users 1, 2 and 3 pushes out the picture of user 1.
        Avatars.cacheCapacity = 2;
        for (int user = 1; user <= 3; user++) Load(user);
        Assert.Equal(4, image.Sprite!.PixelWidth);
        int calls = kit.Calls.Count;
        // A null handle means that nothing had to be requested: the picture was in the cache and
        // the callback has already run, which gives the fourth True.
        Assert.Null(Avatars.LoadPlayerAvatar(2, image, Note));
        Assert.Equal(calls, kit.Calls.Count);
        Avatars.LoadPlayerAvatar(1, image, Note);
        // Only the picture is asked for again. The address of user 1 is still known, so no second
        // user lookup comes first.
        Assert.Equal("/pictures/1", TestKit.Path(kit.Calls[^1]));
        Assert.Equal(["True", "True", "True", "True"], ends);

        // The picture of user 3 was still cached up to here. Pausing and coming back forgets
        // pictures and addresses, so the user is looked up anew.
        App.SetPaused(true);
        App.SetPaused(false);
        Avatars.LoadPlayerAvatar(3, image, Note);
        Assert.Contains("users?ids=3&extras=avatar&limit=100", kit.Calls[^2].Address + kit.Calls[^1].Address);
    }

    /// <summary>
    /// The cases are a header that claims 60000 by 60000 pixels, an error page, a JPEG with nothing
    /// between its start and end marks, and an empty body. Only the empty body leaves the image
    /// without any sprite instead of the default one.
    /// </summary>
    public static TheoryData<int, byte[], bool> Damaged => new()
    {
        { 200, Png(60000, 60000), true },
        { 404, "<html>"u8.ToArray(), true },
        { 200, [0xFF, 0xD8, 0xFF, 0xD9], true },
        { 200, [], false },
    };

    [Theory]
    [MemberData(nameof(Damaged))]
    public void What_is_no_usable_picture_is_not_shown(int status, byte[] body, bool showsDefault)
    {
        // With an address given there is no user lookup, so the last call is the picture itself.
        Avatars.LoadPlayerAvatar(1, "http://127.0.0.1:1/kit/x", image, Note);
        kit.Calls[^1].Answer(status, body);
        kit.Frames();
        Assert.Equal(["False"], ends);
        Assert.Same(showsDefault ? nobody : null, image.Sprite);
    }

    [Fact]
    public void Who_leaves_ends_his_request()
    {
        AvatarManager.RetrievalHandle handle = Avatars.LoadPlayerAvatar(1, "http://127.0.0.1:1/kit/x", image, Note)!;
        handle.Abort();
        kit.Frames();
        Assert.Equal(["False"], ends);
        // Without an address the request is still at the user lookup. Aborted there it reports
        // nothing, so the list keeps its single entry.
        Avatars.LoadPlayerAvatar(1, image, Note)!.Abort();
        kit.Frames(2);
        Assert.Single(ends);

        Avatars.LoadPlayerAvatar(1, "http://127.0.0.1:1/kit/x", image, Note);
        // The image is gone before the answer comes; the download still counts as a success and
        // must not fail on the missing target.
        image.Object.Destroy();
        kit.Calls[^1].Answer(200, Png(4, 4));
        kit.Frames();
        Assert.Equal("True", ends[^1]);
        Assert.Throws<ArgumentException>(() => Avatars.LoadPlayerAvatar(0, image));
    }

    [Fact]
    public void A_picture_is_loaded_from_the_web_or_from_a_file()
    {
        // Loading has to switch the inactive image on again, which the check below reads from
        // ActiveSelf.
        image.Object.SetActive(false);
        Start("http://127.0.0.1:1/kit/x");
        kit.Calls[^1].Answer(200, Png(4, 4));
        kit.Frames(4);
        Assert.Equal((true, 4), (image.Object.ActiveSelf, image.Sprite!.PixelWidth));

        string file = Path.Combine(Folders.Persistent, "picture.png");
        Directory.CreateDirectory(Folders.Persistent);
        File.WriteAllBytes(file, Png(7, 7));
        Start(file);
        kit.Frames(4);
        Assert.Equal(7, image.Sprite!.PixelWidth);

        // A missing file fails within Start, so both errors can be taken without running a frame.
        Start(file + ".missing");
        kit.TakeError("The file cannot be read");
        kit.TakeError("Something was wrong");
        Start("http://127.0.0.1:1/kit/x");
        // The body is a usable picture, but the status alone makes the download fail.
        kit.Calls[^1].Answer(500, Png(4, 4));
        kit.Frames();
        kit.TakeError("Download failed");
        Assert.Equal(["True", "True", "False", "False"], ends);
        Assert.Equal("Pictures/Banner", TextureLoader.GetResourcePath("Assets/Resources/Pictures/Banner.png"));

        void Start(string address) => Avatars.StartRoutine(TextureLoader.LoadTexture(address, image, (isThere, _) => Note(isThere)));
    }

    /// <summary>
    /// Plays a whole load in its fixed order: user lookup first, then the picture at the address
    /// from the reply. The width is the user number plus one, so user 3 shows a picture 4 wide.
    /// </summary>
    void Load(int user)
    {
        Avatars.LoadPlayerAvatar(user, image, Note);
        kit.Frames();
        // Three braces mark a value in this literal, so the double ones that close the JSON stay
        // plain text.
        kit.Reply($$$"""{"data":{"total":1,"users":[{"user_id":{{{user}}},"avatar":"http://127.0.0.1:1/kit/pictures/{{{user}}}"}]}}""");
        kit.Calls[^1].Answer(200, Png(user + 1, 4));
        kit.Frames();
    }

    void Note(bool isShown) => ends.Add(isShown.ToString());

    /// <summary>
    /// Writes only the PNG signature and the big-endian width and height at bytes 16 and 20. That
    /// is enough where only the size is read; there are no pixels to decode.
    /// </summary>
    static byte[] Png(int width, int height)
    {
        var file = new byte[40];
        new byte[] { 137, 80, 78, 71, 13, 10, 26, 10 }.CopyTo(file, 0);
        BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(16), width);
        BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(20), height);
        return file;
    }

    public void Dispose() => kit.Dispose();
}
