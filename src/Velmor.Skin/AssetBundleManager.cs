/// <summary>The large pictures of the game by bundle. A screen loads its bundle when it opens and unloads it when it closes.</summary>
public static class AssetBundleManager
{
    public const string BUNDLE_GRAPHIC_BACKGROUNDS = "graphic_backgrounds";
    public const string BUNDLE_GRAPHIC_BACKGROUNDS_MENU = "graphic_backgrounds_menu";
    public const string BUNDLE_GRAPHIC_ENCOUNTERS = "graphic_encounters";
    public const string BUNDLE_GRAPHIC_ENCOUNTERS_MOBILE = "graphic_encounters_mobile";
    public const string BUNDLE_GRAPHIC_OBJECTIVES = "graphic_objectives";
    public const string BUNDLE_GRAPHIC_OBJECTIVES_INGAME = "graphic_objectivesmobileingame";
    public const string BUNDLE_GRAPHIC_FACTORY = "graphic_factory";

    /// <summary>The bundle, read from its file unless it is loaded. Null and an error in the log if it cannot be read.</summary>
    public static Bundle? LoadAssetBundle(string assetBundleName) => Bundle.Load(assetBundleName);

    /// <summary>Reads the bundle in the background; the pictures are taken through <see cref="LoadAssetBundle"/> afterwards.</summary>
    public static IEnumerator LoadAssetBundleAsync(string assetBundleName)
    {
        bool loaded = Bundle.All.Any(bundle => bundle.Name == assetBundleName);
        yield return loaded ? null : Bundle.LoadAsync(assetBundleName);
    }

    /// <param name="unloadAllLoadedObjects">also lets go of the pictures that were taken from it</param>
    /// <returns>whether it was loaded</returns>
    public static bool UnloadAssetBundle(string assetBundleName, bool unloadAllLoadedObjects)
    {
        Bundle? loaded = Bundle.All.LastOrDefault(bundle => bundle.Name == assetBundleName);
        loaded?.Unload(unloadAllLoadedObjects);
        return loaded != null;
    }
}
