/// <summary>Opens the boot scene, once the data that the store supplies is on the device.</summary>
public sealed partial class ObbDownloader : Component
{
    const float TimeBetweenChecks = 0.5f;

    static IObbStore store = new NoObbStore();

    /// <summary>
    /// The store is static, so without this a store set before a reset of the app would still be in
    /// use after it.
    /// </summary>
    static ObbDownloader() => App.Resetting += () => store = new NoObbStore();

    /// <summary>
    /// Stays null when the store is not available. Only the popup's button leads on to the
    /// download, and the popup is shown only after this is set.
    /// </summary>
    IObbStore? m_obbDownloader;
    SceneObject downloadObbPopup = null!;

    /// <summary>Taken when the first scene starts.</summary>
    public static IObbStore Store { set => store = value; }

    protected override void OnFirstRun() => DoTheJob();

    void DoTheJob()
    {
        // Without a store the boot scene loads at once. With one it does so only if the main file
        // already has a path; otherwise the routine behind the button loads it later.
        if (store.IsAvailable)
        {
            m_obbDownloader = store;
            if (NeedsToDownloadObb())
            {
                ShowDownloadObbPopup();
                return;
            }
        }
        StartRoutine(LoadBootScene());
    }

    /// <summary>
    /// Missing storage throws instead of returning true, as a download would have no folder to go
    /// to. Only the main file counts here, not the patch.
    /// </summary>
    bool NeedsToDownloadObb()
    {
        if (m_obbDownloader!.GetExpansionFilePath() == null) throw new IOException("External storage is not available");
        return m_obbDownloader.GetMainOBBPath() == null;
    }

    void ShowDownloadObbPopup() => downloadObbPopup.SetActive(true);

    public void DownloadObbButton_OnClick()
    {
        downloadObbPopup.SetActive(false);
        m_obbDownloader!.FetchOBB();
        StartRoutine(WaitForObbFile());
    }

    /// <summary>
    /// Looks for the file every half second, with no limit on the number of tries.
    /// </summary>
    IEnumerator WaitForObbFile()
    {
        string? mainPath;
        do
        {
            yield return Wait.RealSeconds(TimeBetweenChecks);
            mainPath = m_obbDownloader!.GetMainOBBPath();
        }
        while (mainPath == null);

        // Reading the whole file may take long, so it runs on another thread while this routine
        // gives way once a frame.
        Task read = Task.Run(() => ReadWhole(mainPath));
        while (!read.IsCompleted) yield return null;
        // A task wraps its failure in an AggregateException; the useful message is that of the
        // inner one. After a failure the boot scene is not loaded.
        if (read.Exception is { } error)
            throw new IOException($"Loading obb file exception: {error.InnerException?.Message}. mainPath: {mainPath}");
        yield return LoadBootScene();
    }

    /// <summary>A download may have been cut off: what cannot be read to its end is no use.</summary>
    static void ReadWhole(string path)
    {
        using FileStream file = File.OpenRead(path);
        file.CopyTo(Stream.Null);
    }

    static IEnumerator LoadBootScene()
    {
        yield return Scenes.Load(SceneController.SCENE_BOOT_NAME, additive: true);
        Scenes.Unload(Scenes.Active);
    }
}
