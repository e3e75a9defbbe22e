using PentrixNet.Utils;

namespace PentrixNet.Foundation;

/// <summary>Leads from one scene to the next behind a cover of one colour. Draws nothing while it has nothing to do.</summary>
public sealed partial class SceneTransitionManager : Component
{
    public enum TransitionType { None, FadeOut, FadeIn, FadeOutIn }

    const string _debugModuleName = "SceneTransitionManager";
    const int Covering = 1, Holding = 0, Uncovering = -1;

    readonly Dictionary<string, SceneLoad> _loadingOperations = [];
    bool _isTransitioning;
    TransitionType _transitionType;
    /// <summary>In cover opacity per second.</summary>
    float _transitionSpeed;
    string _nextSceneName = "";
    float _fadingAlpha;
    int _fadingDirection;

    public event Action<string>? SceneWillLoad;
    public event Action<Scene>? SceneDidLoad;
    public event Action<Scene>? SceneWillUnload;
    /// <summary>The scene is gone.</summary>
    public event Action<Scene>? SceneDidUnload;

    public Color fadingColor { get; set; } = Color.Black;

    public bool IsTransitioning
    {
        get => _isTransitioning;
        private set
        {
            _isTransitioning = value;
            if (CoreApplication.Instance?.UINavigationManager is not { } navigation) return;
            if (value) navigation.BeginIgnoringInteractionEvents(_debugModuleName);
            else navigation.EndIgnoringInteractionEvents(_debugModuleName);
        }
    }

    bool IsInstantTransition => _isTransitioning && _transitionType == TransitionType.None;

    public static bool IsCurrentScene(string sceneName) => Scenes.Active.Name == sceneName;

    public void DisplayScene(string sceneName, TransitionType type = TransitionType.FadeOutIn, float duration = 1, bool forceReload = false)
    {
        if (_isTransitioning)
        {
            QuorLogger.Warning(_debugModuleName, "Displaying a scene during a transition is not supported");
            return;
        }
        duration = Math.Max(0, duration);
        (_nextSceneName, _transitionType) = (sceneName, type);
        _transitionSpeed = (type == TransitionType.FadeOutIn ? 2 : 1) / duration;
        IsTransitioning = true;
        Dictionary<string, object?> details = new() { ["type"] = type.ToString(), ["duration"] = duration, ["isInstant"] = IsInstantTransition };

        if (Loaded(sceneName) is { } scene && !forceReload)
        {
            QuorLogger.Debug(_debugModuleName, $"DisplayScene: {sceneName} [Already Loaded]", details);
            if (IsInstantTransition) SetSceneActive(scene);
        }
        else if (_loadingOperations.ContainsKey(sceneName) && !forceReload)
        {
            QuorLogger.Debug(_debugModuleName, $"DisplayScene: {sceneName} [Loading]", details);
            if (IsInstantTransition) FinishLoadingScene(sceneName);
        }
        else
        {
            QuorLogger.Debug(_debugModuleName, $"DisplayScene: {sceneName} [Not Loaded]", details);
            StartRoutine(LoadScene(sceneName, IsInstantTransition));
        }
        if (!IsInstantTransition && _isTransitioning) StartFadeOut();
    }

    /// <summary>Gets a scene ready that <see cref="DisplayScene"/> then shows at once.</summary>
    public void PreLoadScene(string sceneName)
    {
        if (_isTransitioning) QuorLogger.Warning(_debugModuleName, "Pre loading a scene during a transition is not supported");
        else StartRoutine(LoadScene(sceneName));
    }

    public IEnumerator LoadScene(string sceneName, bool allowActivation = false)
    {
        QuorLogger.Debug(_debugModuleName, "Will load scene: " + sceneName);
        SceneWillLoad?.Invoke(sceneName);
        if (Begin(sceneName, allowActivation) is not { } load) yield break;
        for (float progress = -1; !load.IsDone;)
        {
            if (load.Progress > progress)
            {
                progress = load.Progress;
                QuorLogger.Debug(_debugModuleName, FormattableString.Invariant($"Loading scene: {sceneName} [{progress * 100:0}%]"));
            }
            yield return null;
        }
        if (Scenes.All.FirstOrDefault(scene => scene.Name == sceneName && scene != Scenes.Active) is not { } loaded)
        {
            QuorLogger.Error(_debugModuleName, "Scene not found during loading");
            yield break;
        }
        QuorLogger.Debug(_debugModuleName, "Did load scene: " + sceneName);
        SceneDidLoad?.Invoke(loaded);
        SetSceneActive(loaded);
    }

    SceneLoad? Begin(string sceneName, bool allowActivation)
    {
        try
        {
            SceneLoad load = Scenes.Load(sceneName, additive: true);
            load.AllowActivation = allowActivation;
            if (!allowActivation) _loadingOperations[sceneName] = load;
            return load;
        }
        catch (ArgumentException error)
        {
            // Nobody could ever lift the cover again.
            QuorLogger.Error(_debugModuleName, error.Message);
            if (_isTransitioning) IsTransitioning = false;
            return null;
        }
    }

    void SetSceneActive(Scene scene)
    {
        Scene previous = Scenes.Active;
        if (scene == previous) return;
        QuorLogger.Debug(_debugModuleName, "Set scene active: " + scene.Name);
        Scenes.SetActive(scene);
        QuorLogger.Debug(_debugModuleName, "Will unload scene: " + previous.Name);
        SceneWillUnload?.Invoke(previous);
        Scenes.Unload(previous);
        QuorLogger.Debug(_debugModuleName, "Did unload scene: " + previous.Name);
        SceneDidUnload?.Invoke(previous);
    }

    /// <summary>Lets a scene come that was kept waiting, or shows one that had been loaded before.</summary>
    void FinishLoadingScene(string sceneName)
    {
        QuorLogger.Debug(_debugModuleName, "Finish loading scene: " + sceneName);
        if (_loadingOperations.Remove(sceneName, out SceneLoad? load)) load.AllowActivation = true;
        else if (Loaded(sceneName) is { } scene) SetSceneActive(scene);
    }

    static Scene? Loaded(string sceneName) => Scenes.All.FirstOrDefault(scene => scene.Name == sceneName);
}
