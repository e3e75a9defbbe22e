namespace Velmor.UI;

/// <summary>Reads the pictures of a tab when it is first looked at, and lets go of all of them with the album.</summary>
public sealed class AlbumBundlesLoader
{
    readonly Dictionary<TabType, Bundle> loadedBundles = [];

    public bool SpritesLoaded(TabType tab) => !AlbumDeck.All[(int)tab].HasPictures || loadedBundles.ContainsKey(tab);

    /// <summary>A bundle that cannot be read is told in the log, and its tab stays empty.</summary>
    public IEnumerator LoadBundle(TabType tab)
    {
        string name = AlbumDeck.All[(int)tab].Bundle;
        yield return AssetBundleManager.LoadAssetBundleAsync(name);
        if (AssetBundleManager.LoadAssetBundle(name) is { } bundle) loadedBundles[tab] = bundle;
    }

    /// <summary>In the order of the cards.</summary>
    public IReadOnlyList<Sprite> GetSprites(TabType tab) => loadedBundles.TryGetValue(tab, out Bundle? bundle) ? bundle.Sprites : [];

    public void Clear()
    {
        foreach (Bundle bundle in loadedBundles.Values) bundle.Unload(releaseSprites: true);
        loadedBundles.Clear();
    }
}
