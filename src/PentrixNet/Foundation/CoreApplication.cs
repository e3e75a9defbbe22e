/*
 * Sets up the kit's services once and hands them out through properties. OnCreated makes the first
 * living object the instance and runs _Initialize, while a further one destroys itself.
 * _Initialize collects the managers on the same object, chooses the store, tries Steam, and then
 * builds sign-in, skin, localization and preferences. After that OnFirstRun starts the
 * localization, OnFrame drives Steam and the preferences, and OnApplicationQuit lets go of the
 * store and Steam.
 */
using System.Globalization;
using PentrixNet.Analytics;
using PentrixNet.Foundation.Localization;
using PentrixNet.Network;
using PentrixNet.Network.RestApi;
using PentrixNet.UserInterface;
using PentrixNet.Utils;
using Language = PentrixNet.Foundation.Localization.LocalizationManager.Language;

namespace PentrixNet.Foundation;

/// <summary>The root of the kit: it lives as long as the program and gives access to everything else.</summary>
public sealed partial class CoreApplication : Component
{
    const string _consoleModuleName = "CoreApplication";

    static CoreApplication? _instance;

    /// <summary>
    /// Static state outlives a reset of App within one process; without this the next run would
    /// begin with the old instance, host and quitting flag.
    /// </summary>
    static CoreApplication() => App.Resetting += () => (_instance, Host, IsQuitting) = (null, null, false);

    SceneTransitionManager? _sceneTransitionManager;
    EventManager? _eventManager;
    UINavigationManager? _uiNavigationManager;
    AnalyticsManager? _analyticsManager;
    CommunityHubLauncher? _communityHubLauncher;
    AvatarManager? _avatarManager;
    OAuthGate? _oauthGate;
    Preferences? _preferences;
    LocalizationManager? _localizationManager;
    NotificationCenter? _notificationCenter;

    /// <summary>The game around the kit; null until it has introduced itself.</summary>
    public static IKitHost? Host { get; set; }
    public static bool IsQuitting { get; private set; }

    // Set where the object is built.
    public uint SteamGameId { get; set; }
    public NetworkParameters? NetworkParameters { get; set; }
    public InterfaceSkin? InterfaceSkin { get; set; }
    public List<Language> supportedLanguages { get; set; } = [Language.en_US];

    public static bool HasInstance => _instance.Alive() != null;

    /// <summary>
    /// Writes to the log when there is no instance: a warning while quitting, when that is to be
    /// expected, otherwise an error. Callers that can do without one ask HasInstance first, which
    /// stays silent.
    /// </summary>
    public static CoreApplication? Instance
    {
        get
        {
            if (!HasInstance)
                QuorLogger.Log(IsQuitting ? QuorLogger.Severity.Warning : QuorLogger.Severity.Error, _consoleModuleName, "Missing CoreApplication Instance");
            return _instance.Alive();
        }
    }

    /// <summary>The store that the build is made for.</summary>
    public static Channel Channel => Channel.googleplay;
    public static bool IsFullSDK => false;

    public SceneTransitionManager? SceneTransitionManager => _sceneTransitionManager;
    public EventManager? EventManager => _eventManager;
    public UINavigationManager? UINavigationManager => _uiNavigationManager;
    public AnalyticsManager? AnalyticsManager => _analyticsManager;
    public CommunityHubLauncher? CommunityHubLauncher => _communityHubLauncher;
    /// <summary>Null while it is not open.</summary>
    public CommunityHub? CommunityHub => _communityHubLauncher?.CommunityHub;
    public AvatarManager? AvatarManager => _avatarManager;
    /// <summary>
    /// This and the next two are null until _Initialize has built them, although their types do not
    /// say so. Code that runs during the set-up must not count on them.
    /// </summary>
    public OAuthGate OAuthGate => _oauthGate!;
    public Preferences Preferences => _preferences!;
    public LocalizationManager LocalizationManager => _localizationManager!;
    public ISteamManager? SteamManager { get; set; }
    /// <summary>
    /// Made at the first use, so it does not depend on _Initialize.
    /// </summary>
    public NotificationCenter NotificationCenter => _notificationCenter ??= new();

    protected override void OnCreated()
    {
        Object.SurviveSceneChanges();
        UseDecimalPoint();
        // Two objects must not both set up the kit: the later one destroys itself and leaves the
        // first untouched. For the instance itself a repeated call does nothing.
        if (!HasInstance) _Initialize();
        else if (_instance != this) Object.Destroy();
    }

    /// <summary>Whatever the player's language, the services read and write numbers with a point.</summary>
    static void UseDecimalPoint()
    {
        // Cloned because the current culture may be read-only. Only the decimal separator changes:
        // under fr-FR 1.5 is written "1.5" instead of "1,5", while dates keep their French form.
        var culture = (CultureInfo)CultureInfo.CurrentCulture.Clone();
        culture.NumberFormat.NumberDecimalSeparator = ".";
        CultureInfo.CurrentCulture = culture;
    }

    void _Initialize()
    {
        Dictionary<string, object?> details = new() { ["SDK Version"] = SDKVersionManager.Version() };
        QuorLogger.Info(_consoleModuleName, "Initialization", details);
        // Set early, so that code called by the steps below finds the instance, though some of its
        // properties are still null.
        _instance = this;
        _sceneTransitionManager = Sibling<SceneTransitionManager>();
        _eventManager = Sibling<EventManager>();
        // These two are added when absent, whereas a missing sibling is only logged.
        _uiNavigationManager = Object.GetOrAdd<UINavigationManager>();
        Object.GetOrAdd<FocusableLayer>();
        _analyticsManager = Sibling<AnalyticsManager>();
        _avatarManager = Sibling<AvatarManager>();
        _communityHubLauncher = Sibling<CommunityHubLauncher>();
        // Chosen before the objects below are built, so that whatever they read or write through
        // KeyValueStore goes to this store.
        KeyValueStore.Instance = new PlayerPrefsKeyValueStore();
        // Has to come before the OAuthGate, which is handed the SteamManager when it is made.
        StartSteam(details);

        // Unlike a missing skin or sibling, this ends the set-up with an exception, because the
        // OAuthGate is built from these parameters.
        if (NetworkParameters == null)
        {
            const string missing = "NetworkParameters must be set for CoreApplication to work";
            QuorLogger.Error(_consoleModuleName, missing, details);
            throw new ArgumentException(missing);
        }
        QuorLogger.Info(_consoleModuleName, "Instantiating OAuthGate", details);
        _oauthGate = new OAuthGate(NetworkParameters) { SteamManager = SteamManager };
        QuorLogger.Info(_consoleModuleName, "OAuthGate instantiated correctly.", details);
        if (InterfaceSkin == null)
        {
            QuorLogger.Warning(_consoleModuleName, "Interface Skin not provided -> Fall back to default", details);
            InterfaceSkin = InterfaceSkin.MakeDefault();
        }
        QuorLogger.Info(_consoleModuleName, "InterfaceSkin instantiated correctly.", details);
        _localizationManager = new LocalizationManager(supportedLanguages);
        _preferences = new Preferences();
        QuorLogger.Info(_consoleModuleName, "Initialized (Lite SDK)", details);

        // Logs a missing component and returns null instead of throwing, so the set-up goes on and
        // the matching property stays null.
        T? Sibling<T>() where T : Component
        {
            T? sibling = Object.Get<T>();
            if (sibling == null) QuorLogger.Error(_consoleModuleName, $"Missing {typeof(T).Name} component", details);
            return sibling;
        }
    }

    /// <summary>
    /// Steam is optional: a failure of any kind is logged and the set-up goes on. SteamManager then
    /// keeps the value it had, which is null unless somebody set it before.
    /// </summary>
    void StartSteam(Dictionary<string, object?> details)
    {
        try
        {
            SteamManager = new SteamManagerZELQ(SteamGameId);
        }
        catch (Exception error)
        {
            QuorLogger.Error("CoreApplication.Steam", $"Couldn't initialize Steam because: \"{error.Message}\" (exception type = {error.GetType()})", details);
        }
    }

    /// <summary>
    /// Null in an object that never ran _Initialize, such as a second one about to be destroyed; it
    /// then does nothing.
    /// </summary>
    protected override void OnFirstRun() => _localizationManager?.Init();

    protected override void OnFrame()
    {
        SteamManager?.Update();
        _preferences?.Update();
    }

    /// <summary>Meanwhile users may have changed their pictures.</summary>
    protected override void OnApplicationPause(bool paused)
    {
        // The call comes both on pausing and on returning; only the return empties the cache, so
        // pictures are fetched anew.
        if (!paused) _avatarManager?.ClearCache();
    }

    protected override void OnApplicationQuit()
    {
        // Set first, so that a missing instance from here on is logged as a warning and not as an
        // error.
        IsQuitting = true;
        KeyValueStore.ResetInstance();
        SteamManager?.Dispose();
        // Cleared after disposal, so that a frame that still follows does not update a disposed
        // manager.
        SteamManager = null;
    }
}
