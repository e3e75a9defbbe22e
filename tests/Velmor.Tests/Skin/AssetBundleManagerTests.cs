/*
 * Checks that AssetBundleManager keeps a bundle after the first load, gives it up on unloading and
 * reports a missing file. FramesToLoad drives the asynchronous way, and LoadAssetBundle is called
 * directly for the other.
 */
namespace Velmor.Tests.App.Content;

public sealed class AssetBundleManagerTests : IDisposable
{
    const string Shipped = "interface";

    readonly TestApp app = new();
    public void Dispose() => app.Dispose();

    /// <summary>
    /// Carries the routine and does nothing else, since a routine needs a component to run on.
    /// </summary>
    sealed class Waiter : Component;

    long FramesToLoad(string name)
    {
        Routine load = new SceneObject("Waiter").Add<Waiter>().StartRoutine(AssetBundleManager.LoadAssetBundleAsync(name));
        long before = Clock.FrameCount;
        app.WaitFor(() => load.IsDone);
        return Clock.FrameCount - before;
    }

    [Fact]
    public void A_bundle_is_read_once_and_stays_until_it_is_unloaded()
    {
        // Unloading returns true as long as there was something to unload, so this makes sure that
        // the next load starts from nothing.
        while (AssetBundleManager.UnloadAssetBundle(Shipped, false)) { }
        FramesToLoad(Shipped);
        Bundle loaded = Assert.Single(Bundle.All, bundle => bundle.Name == Shipped);
        // A bundle that is already there takes a single frame and adds no second one.
        Assert.Equal(1, FramesToLoad(Shipped));
        Assert.Same(loaded, AssetBundleManager.LoadAssetBundle(Shipped));
        Sprite shown = loaded.Sprites[0];
        Assert.True(AssetBundleManager.UnloadAssetBundle(Shipped, true));
        Assert.False(AssetBundleManager.UnloadAssetBundle(Shipped, true));
        Assert.NotEmpty(shown.ReadBytes());   // a widget that still shows it gets it again
    }

    [Fact]
    public void Without_its_file_there_is_no_bundle_and_an_error_says_so()
    {
        Assert.Null(AssetBundleManager.LoadAssetBundle("graphic_nothing"));
        app.TakeError("graphic_nothing");
        // The routine must come to its end without a file too, or the wait inside would fail.
        FramesToLoad("graphic_nowhere");
        app.TakeError("graphic_nowhere");
    }
}
