/*
 * Fetches recommended games from the server, writes their records to disk and fills Image
 * components with their pictures. LoadBanner, LoadInterstitial and LoadMoreGame go through Load,
 * which holds one Pending slot for each kind of request, saves the answer and then tells the
 * caller. The picture methods are coroutines that go through LoadTexture, which tries a fresh
 * local file first and the web second. Disk errors end as a warning in Try, so a caller still gets
 * its answer when nothing could be written.
 */
using System.Text;
using PentrixNet.Foundation;
using PentrixNet.Network;
using PentrixNet.Network.RestApi;
using PentrixNet.Utils;

namespace PentrixNet.UserInterface;

/// <summary>Brings the publisher's other games to the screens: one request of each kind at a time, and pictures that are kept for a day.</summary>
public static class CrossPromoCacheManager
{
    /// <summary>The request of one kind that is under way.</summary>
    sealed class Pending
    {
        public BaseEndpoint? Request;

        public void Cancel()
        {
            // The slot is emptied before Abort. If aborting leads straight to a new request, that
            // one finds the slot free and is not wiped out afterwards.
            BaseEndpoint? request = Request;
            Request = null;
            request?.Abort();
        }
    }

    const string ModuleName = "CrossPromoCacheManager";
    const double DaysFresh = 1;

    static readonly Pending _requestGamesEndpoint = new(), _requestInterstitialEndpoint = new(), requestBannerEndpoint = new();

    /// <summary>
    /// A reset only forgets the requests and does not abort them. The identity check in Load keeps
    /// a late answer from emptying a slot that has been filled again since.
    /// </summary>
    static CrossPromoCacheManager() =>
        App.Resetting += () => _requestGamesEndpoint.Request = _requestInterstitialEndpoint.Request = requestBannerEndpoint.Request = null;

    /// <summary>
    /// Null as long as there is no application instance, so a request made that early carries no
    /// language.
    /// </summary>
    static string? _LanguageCode => CoreApplication.HasInstance ? CoreApplication.Instance!.LocalizationManager.CurrentLanguageCode : null;

    public static void LoadBanner(Action<ShowcaseProduct>? onSucceed, Action? onCannotLoadBanner) =>
        Load(requestBannerEndpoint, () => new RequestBannerEndpoint(CoreApplication.Channel, _LanguageCode), SaveBannerInCache, onSucceed, onCannotLoadBanner);

    public static void LoadInterstitial(Action<ShowcaseProduct[]>? onSucceed, Action? onCannotLoadInterstitial) => Load(_requestInterstitialEndpoint,
        () => new RequestInterstitialEndpoint(CoreApplication.Channel, _LanguageCode),
        products => SaveGroupProductInCache(products, null), onSucceed, onCannotLoadInterstitial);

    /// <param name="filter">left out: games of all kinds</param>
    public static void LoadMoreGame(GameProductTag? filter, Action<ShowcaseProduct[]>? onSucceed, Action? onCannotLoadMoreGames) => Load(_requestGamesEndpoint,
        () => filter is { } tag ? new RequestGamesEndpoint(CoreApplication.Channel, _LanguageCode, tag) : new(CoreApplication.Channel, _LanguageCode),
        products => SaveGroupProductInCache(products, filter), onSucceed, onCannotLoadMoreGames);

    public static void CancelLoadBanner() => requestBannerEndpoint.Cancel();
    public static void CancelLoadInterstitial() => _requestInterstitialEndpoint.Cancel();
    public static void CancelLoadMoreGame() => _requestGamesEndpoint.Cancel();

    static void Load<T>(Pending pending, Func<Endpoint<T>> make, Action<T> save, Action<T>? onSucceed, Action? onFail) where T : class
    {
        // While the slot is taken, a further call returns without invoking either of its
        // callbacks; the answer goes to the caller that came first.
        if (pending.Request != null) return;
        Endpoint<T> request;
        try
        {
            // Building the endpoint can throw for arguments it refuses. The slot is not taken yet
            // at this point, so after the failure the next call can try again.
            request = make();
        }
        catch (ArgumentException error)
        {
            QuorLogger.Warning(ModuleName, error.Message);
            onFail?.Invoke();
            return;
        }
        // This has to come before Execute: if the answer arrived during that call, a later
        // assignment would leave a finished request in the slot and block its kind.
        pending.Request = request;
        request.Execute((result, error) =>
        {
            // Only the request that still owns the slot may empty it. If A was cancelled and B
            // started, a late answer to A leaves B in place.
            if (pending.Request == request) pending.Request = null;
            if (result == null || error != null)
            {
                onFail?.Invoke();
                return;
            }
            // Saving comes first, so the record is normally on disk when onSucceed runs.
            save(result);
            onSucceed?.Invoke(result);
        });
    }

    public static void SaveGroupProductInCache(ShowcaseProduct[] products, GameProductTag? filter)
    {
        Try(() => Directory.CreateDirectory(Path.GetDirectoryName(CrossPromoPaths.GroupOf(filter))!));
        // Each record is written under its own Try, so one that fails does not keep the rest from
        // being saved.
        foreach (ShowcaseProduct product in products) SaveProductInCache(product, CrossPromoPaths.RecordOf(product));
    }

    public static void SaveBannerInCache(ShowcaseProduct product) => SaveProductInCache(product, CrossPromoPaths.Banner);

    public static void SaveProductInCache(ShowcaseProduct product, string pathProductJson)
    {
        // A record written within the last day stays as it is, which spares a disk write when the
        // same games are sent again.
        if (FreshResourceInCache(pathProductJson)) return;
        Try(() =>
        {
            // The product's folder lies below Base, so creating it also creates the folder that
            // holds banner.json.
            Directory.CreateDirectory(CrossPromoPaths.FolderOf(product));
            SafeFile.Write(pathProductJson, Encoding.UTF8.GetBytes(product.ToJson()));
        });
    }

    /// <summary>The cache only saves time: without room or rights for it everything else goes on.</summary>
    static void Try(Action write)
    {
        // Just disk and permission errors are swallowed; other exceptions pass through to the
        // caller.
        try
        {
            write();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            QuorLogger.Warning(ModuleName, $"Nothing can be kept: {error.Message}");
        }
    }

    /// <summary>
    /// Age is counted from the last write: a file written 12 hours ago gives 0.5 and is fresh, one
    /// written 36 hours ago gives 1.5 and is not. A write time in the future gives a negative age
    /// and counts as fresh.
    /// </summary>
    public static bool FreshResourceInCache(string path) => path != "" && File.Exists(path) && (Clock.Now - File.GetLastWriteTime(path)).TotalDays <= DaysFresh;

    public static IEnumerator LoadBannerImage(ShowcaseProduct product, Image image, Action<bool>? afterLoading = null) =>
        LoadTexture(product.BannerUrl, CrossPromoPaths.BannerPicture(product), image, afterLoading);
    public static IEnumerator LoadProductTileImage(ShowcaseProduct product, Image image, Action<bool>? afterLoading = null) =>
        LoadTexture(product.Tile.ImageUrl, CrossPromoPaths.TilePicture(product), image, afterLoading);
    public static IEnumerator LoadProductIcon(ShowcaseProduct product, Image image, Action<bool>? afterLoading = null) =>
        LoadTexture(product.IconUrl, CrossPromoPaths.IconPicture(product), image, afterLoading);

    /// <param name="pathImage">the address of a screenshot or of its small form</param>
    public static IEnumerator LoadProductImage(ShowcaseProduct product, string? pathImage, Image image, Action<bool>? afterLoading = null) =>
        LoadTexture(pathImage, CrossPromoPaths.Image(product, pathImage ?? ""), image, afterLoading);

    /// <summary>
    /// A missing address becomes "" just for building the local path. LoadTexture still receives
    /// the null and does not go to the web for it.
    /// </summary>
    public static IEnumerator LoadProductAward(ShowcaseProduct product, string? pathImage, Image image, Action<bool>? afterLoading = null) =>
        LoadTexture(pathImage, CrossPromoPaths.Award(product, pathImage ?? ""), image, afterLoading);

    static IEnumerator LoadTexture(string? path, string pathLocalCache, Image image, Action<bool>? completion)
    {
        if (FreshResourceInCache(pathLocalCache))
        {
            // The loader reports through its callback, so the result is carried in this variable
            // across the yield.
            bool isThere = false;
            yield return TextureLoader.LoadTexture(pathLocalCache, image, (loaded, _) => isThere = loaded);
            if (isThere)
            {
                completion?.Invoke(true);
                yield break;
            }
            // What is kept is damaged: it comes anew.
        }
        else QuorLogger.Warning(ModuleName, "Asset needs to be refreshed", new() { ["path"] = path });
        // A null address ends up here too, because the comparison gives null and not true. The
        // test is case-sensitive, and "https" passes it as well.
        if (path?.StartsWith("http", StringComparison.Ordinal) != true)
        {
            completion?.Invoke(false);   // only the web has pictures; files of this machine are not for a server to choose
            yield break;
        }
        yield return LoadAndWriteTexture(path, pathLocalCache, image, completion);
    }

    static IEnumerator LoadAndWriteTexture(string path, string pathLocalCache, Image image, Action<bool>? completion) =>
        TextureLoader.LoadTexture(path, image, (loaded, bytes) =>
        {
            // The caller is told before the bytes are written, so a slow or failing disk does not
            // hold back the picture.
            completion?.Invoke(loaded);
            if (loaded && bytes != null) Try(() => SafeFile.Write(pathLocalCache, bytes));
        });
}
