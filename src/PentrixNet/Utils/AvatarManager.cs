/*
 * Puts account pictures into images in up to two steps, a search for the URL and a download, with
 * a cache for each. The first LoadPlayerAvatar searches through CacheURLForUserIds when the URL is
 * unknown, then goes on to the second, which tries the kept pictures, the URL and the defaults in
 * that order. One RetrievalHandle goes along through both steps, so the caller can abort whichever
 * is running. URLs stay until ClearCache, while cacheCapacity limits the pictures. When no request
 * is needed, onCompletion runs before the method returns.
 */
using PentrixNet.Network;
using PentrixNet.Network.RestApi;

namespace PentrixNet.Utils;

/// <summary>Shows the pictures of accounts and keeps those used last.</summary>
public sealed class AvatarManager : Component
{
    const string ModuleName = "AvatarManager";
    const int PageSize = 100;

    sealed record Avatar(int userId, Sprite sprite);

    readonly Dictionary<int, string> userIdToAvatarURL = [];
    /// <summary>The one used last stands first.</summary>
    readonly List<Avatar> cachedAvatars = [];

    // Set where the object is built.
    public Sprite? defaultAvatar { get; set; }
    /// <summary>For users without a picture; empty: they get the one above.</summary>
    public string defaultAvatarURL { get; set; } = "";
    /// <summary>
    /// A lower value takes effect when the next picture is kept. With 0, pictures are shown but
    /// none stays.
    /// </summary>
    public uint cacheCapacity { get; set; } = 100;

    /// <summary>Ends what is under way for one request.</summary>
    public sealed class RetrievalHandle
    {
        /// <summary>
        /// Set while a search runs, as httpRequest is while a download runs.
        /// </summary>
        internal BaseEndpoint? endpoint;
        internal HttpCall? httpRequest;

        /// <summary>A search then ends without a word, a download as one without an answer.</summary>
        public void Abort()
        {
            // Both are copied and the fields emptied before anything is aborted, so a callback set
            // off by the abort, or a second Abort, finds nothing left to end.
            BaseEndpoint? search = endpoint;
            HttpCall? download = httpRequest;
            (endpoint, httpRequest) = (null, null);
            search?.Abort();
            download?.Abort();
        }
    }

    /// <param name="onCompletion">told whether the user's picture is shown</param>
    /// <returns>null when the picture was there already</returns>
    public RetrievalHandle? LoadPlayerAvatar(int userId, Image image, Action<bool>? onCompletion = null)
    {
        if (userId < 1) throw new ArgumentException("LoadPlayerAvatar called with invalid userId");
        CheckImage(image);
        if (userIdToAvatarURL.TryGetValue(userId, out string? known)) return LoadPlayerAvatar(userId, known, image, onCompletion);
        var handle = new RetrievalHandle();
        // The callback passes the same handle on, so the one the caller already holds covers the
        // download as well.
        return CacheURLForUserIds([userId], found =>
        {
            if (found && userIdToAvatarURL.TryGetValue(userId, out string? url)) LoadPlayerAvatar(userId, url, image, onCompletion, handle);
            else ShowDefault(image, onCompletion);
        }, handle);
    }

    public RetrievalHandle? LoadPlayerAvatar(int userId, string? url, Image image, Action<bool>? onCompletion = null, RetrievalHandle? handle = null)
    {
        CheckImage(image);
        // Goes by the user alone: a kept picture is shown even if a different url is given.
        int index = cachedAvatars.FindIndex(avatar => avatar.userId == userId);
        if (index >= 0)
        {
            Avatar cached = cachedAvatars[index];
            // Moved to the front, because Keep drops pictures from the end.
            cachedAvatars.RemoveAt(index);
            cachedAvatars.Insert(0, cached);
            Show(image, cached.sprite);
            onCompletion?.Invoke(true);
            return null;
        }
        string address = string.IsNullOrEmpty(url) ? defaultAvatarURL : url;
        if (address == "")
        {
            ShowDefault(image, onCompletion);
            return null;
        }
        handle ??= new();
        QuorLogger.Debug(ModuleName, "Downloading avatar", new() { ["userId"] = userId });
        var download = handle.httpRequest = new HttpCall("GET", address);
        download.Send(call =>
        {
            // The handle may hold another call by now, and that one must remain abortable.
            if (handle.httpRequest == call) handle.httpRequest = null;
            // No answer leaves the image as it is, while bytes that are no readable picture bring
            // the default one.
            if (call.Bytes.Length == 0) onCompletion?.Invoke(false);
            else if (ReadPicture(call.Bytes) is not { } sprite) ShowDefault(image, onCompletion);
            else
            {
                Keep(new(userId, sprite));
                Show(image, sprite);
                onCompletion?.Invoke(true);
            }
        });
        return handle;
    }

    /// <summary>Asks where the pictures of these users are. What came before an error stays.</summary>
    public RetrievalHandle CacheURLForUserIds(int[] userIds, Action<bool>? onCompletion = null, RetrievalHandle? handle = null)
    {
        if (userIds is not { Length: > 0 }) throw new ArgumentException("CacheURLForUserIds called without userIds");
        RetrievalHandle used = handle ?? new();
        QuorLogger.Debug(ModuleName, "Searching for avatar URLs", new() { ["userIds"] = userIds });
        var search = new SearchByIdEndpoint(userIds, Extras.None, 0, PageSize);
        // Stored before Execute, so the search can be aborted from its start.
        used.endpoint = search;
        search.Execute(OnPage);
        return used;

        void OnPage(PaginatedResult<UserSearchResult>? page, WebError? error)
        {
            // A null page has no elements and no next, so it leads straight to the end of the
            // search. The test below keeps out entries for which UpdateCacheURLForUserId would
            // throw.
            foreach (UserSearchResult user in page?.Elements ?? [])
                if (user.UserId >= 1 && !string.IsNullOrEmpty(user.Avatar)) UpdateCacheURLForUserId(user.UserId, user.Avatar);
            if (page?.Next is { } next)
            {
                // The same callback takes the further page, so onCompletion is told once, after
                // the last.
                next(OnPage);
                return;
            }
            used.endpoint = null;
            onCompletion?.Invoke(error == null);
        }
    }

    public void UpdateCacheURLForUserId(int userId, string url)
    {
        if (userId < 1) throw new ArgumentException("UpdateCacheURLForUserId called with invalid userId");
        if (string.IsNullOrEmpty(url)) throw new ArgumentException("UpdateCacheURLForUserId called with empty url");
        // Replaces an older URL, but a picture already kept for the user stays in use.
        userIdToAvatarURL[userId] = url;
    }

    public void ClearCache()
    {
        // Requests under way are not ended and may fill the caches again.
        userIdToAvatarURL.Clear();
        cachedAvatars.Clear();
    }

    /// <summary>
    /// Bytes that begin as neither JPEG nor PNG are not decoded at all.
    /// </summary>
    static Sprite? ReadPicture(byte[] bytes) =>
        TextureLoader.StartWithJPEGHeader(bytes) || TextureLoader.StartWithPNGHeader(bytes) ? Pictures.Read(bytes, "Avatar") : null;

    void Keep(Avatar avatar)
    {
        // Downloads for one user can overlap; the later picture replaces the earlier, so a user
        // has one entry. With room for 2, adding C to B, A leaves C, B.
        cachedAvatars.RemoveAll(other => other.userId == avatar.userId);
        cachedAvatars.Insert(0, avatar);
        while (cachedAvatars.Count > cacheCapacity) cachedAvatars.RemoveAt(cachedAvatars.Count - 1);
    }

    void ShowDefault(Image image, Action<bool>? onCompletion)
    {
        // Without a defaultAvatar this empties the image.
        Show(image, defaultAvatar);
        onCompletion?.Invoke(false);
    }

    /// <summary>The screen may have closed meanwhile.</summary>
    static void Show(Image image, Sprite? sprite)
    {
        if (image.Alive() != null) image.Sprite = sprite;
    }

    static void CheckImage(Image image)
    {
        if (image == null) throw new ArgumentException("LoadPlayerAvatar called with null image");
    }
}
