/*
 * Keeps the player's options as numbers in Prefs and answers questions about them through static
 * properties. IsOn reads a switch and falls back on WhenMissing when nothing is stored; the
 * properties built on it may then add conditions from the platform or the running match, which
 * Match and InCampaign look up on each call. Music and sound are answered by Volumes instead.
 * Nothing is cached, so a stored change shows in the next answer, but only language and
 * notifications have events to announce it.
 */
using Velmor.GameLogic.Services;
using Velmor.Multiplayer.Notifications;

/// <summary>
/// Every option of the player under its stored key. The queries answer what holds now: they read the stored value each
/// time, and in the campaign the lessons decide some of them.
/// </summary>
public sealed partial class OptionsManager : Component
{
    /// <summary>
    /// The names for music and sounds repeat constants of Volumes, so a change there reaches both
    /// classes.
    /// </summary>
    public const string MIXER_VAR_MUSIC_VALUE = Volumes.Music;
    public const string MIXER_VAR_UI_VALUE = Volumes.Sounds;

    public const string PREFS_KEY_MUSIC_VOLUME = Volumes.OfMusic;
    public const string PREFS_KEY_SOUNDS_VOLUME = Volumes.OfSounds;
    public const string PREFS_KEY_MUSIC_ON = Volumes.MusicIsOn;
    public const string PREFS_KEY_SOUNDS_ON = Volumes.SoundsAreOn;
    /// <summary>
    /// These strings are what is stored on the device. Changing one leaves the player's earlier
    /// choice under the old key, and the option falls back to its default.
    /// </summary>
    public const string PREFS_KEY_WARNINGS_ACTIVE = "WarningsActivate";
    public const string PREFS_KEY_TOOLTIPS_ACTIVE = "TooltipsActivate";
    public const string PREFS_KEY_MAP_COLOR_PRESET = "MapColorPreset";
    public const string PREFS_KEY_MAP_COLOR_DYNAMIC = "MapColorDynamic";
    public const string PREFS_KEY_HEXTYPE_COLOR = "HexTypeColor";
    public const string PREFS_KEY_HEXTYPE_MARKER = "HexTypeMarker";
    public const string PREFS_KEY_CONFIRM_ACTIONS = "ConfirmActions";
    /// <summary>
    /// Not a switch: it is read with its own fallback of 0, since WhenMissing would answer 1 for
    /// this key and the first confirmation would never count as new.
    /// </summary>
    const string PREFS_CONFIRMED_BEFORE = "ConfirmedBefore";
    public const string PREFS_KEY_FAST_FORWARD = "FastForward";
    public const string PREFS_KEY_ACCEPT_GAINS = "AcceptGains";
    public const string PREFS_KEY_NOTIFICATIONS = "Notifications";
    public const string PREFS_KEY_DRAG_AND_DROP = "DragAndDrop";
    public const string PREFS_KEY_TRADITIONAL_TRACKS = "TraditionalTracks";
    public const string PREFS_KEY_ACTION_ASSIST = "ActionAssist";
    public const string PREFS_KEY_SHORTCUTS_ENABLED = "ShortcutsEnabled";
    public const string PREFS_KEY_CAMERA_ROTATION = "CameraAutorotation";
    public const string PREFS_KEY_CAMERA_ANIMATIONS = "CameraAnimations";
    /// <summary>0 while an offline game runs: found at the start of the program, the last game was cut off.</summary>
    public const string PREFS_GAME_CLOSED_CORRECT = "GameClosedCorrect";
    public const string PREFS_OFFLINE_GAME_ID = "OfflineGameId";
    public const string PREFS_ALLOW_SLEEP_MODE = "AllowSleepMode";

    public const float DEFAULT_MUSIC_VOLUME = Volumes.WhenMissing;
    public const float DEFAULT_SOUND_VOLUME = Volumes.WhenMissing;
    public const NotificationsSetting DEFAULT_NOTIFICATION_SETTING = NotificationsSetting.All;
    public static int TOOLTIPS_DEFAULT => BoolToInt(PlatformManager.IsStandalone);

    public delegate void LanguageChanged();

    /// <summary>The texts of the options are in the new language: everybody else may read theirs again.</summary>
    public static event LanguageChanged? OnLanguageChanged;
    public static event Action? OnNotificationsSettingChanged;

    /// <summary>
    /// Static events outlive the objects that listen. Dropping the handlers at a reset keeps old
    /// listeners from being called, and whoever still wants to hear must subscribe again.
    /// </summary>
    static OptionsManager() => App.Resetting += () => (OnLanguageChanged, OnNotificationsSettingChanged) = (null, null);

    /// <summary>
    /// The stored number is cast without a range check, so a number outside the enum comes through
    /// as it is.
    /// </summary>
    public static NotificationsSetting Notifications => (NotificationsSetting)Prefs.GetInt(PREFS_KEY_NOTIFICATIONS, (int)DEFAULT_NOTIFICATION_SETTING);
    /// <summary>
    /// The campaign forces this one on, whereas it forces warnings, confirmations and fast forward
    /// off.
    /// </summary>
    public static bool IsActionAssist => IsOn(PREFS_KEY_ACTION_ASSIST) || InCampaign;
    public static bool IsTraditionalTracks => IsOn(PREFS_KEY_TRADITIONAL_TRACKS) && !InCampaign;
    /// <summary>
    /// The pattern also holds when there is no match, so outside a game the player's choice decides
    /// alone. Once a match is finished the answer is false.
    /// </summary>
    public static bool IsFastForward => IsOn(PREFS_KEY_FAST_FORWARD) && !InCampaign && Match is not { GameFinished: true };
    public static bool IsConfirmActions => IsOn(PREFS_KEY_CONFIRM_ACTIONS) && !InCampaign;
    /// <summary>Nobody has confirmed an action here yet.</summary>
    public static bool IsConfirmationNew => IsConfirmActions && Prefs.GetInt(PREFS_CONFIRMED_BEFORE, 0) == 0;
    public static bool IsAcceptGains => IsOn(PREFS_KEY_ACCEPT_GAINS);
    public static bool IsWarningsActive => IsOn(PREFS_KEY_WARNINGS_ACTIVE) && !InCampaign;
    public static bool IsSoundsActive => Volumes.HasSounds;
    public static bool IsMusicActive => Volumes.HasMusic;
    public static bool IsShotcutsActive => !InCampaign;
    public static bool IsCameraAnimationsActive => IsOn(PREFS_KEY_CAMERA_ANIMATIONS);
    public static bool IsDragAndDropActive => IsOn(PREFS_KEY_DRAG_AND_DROP) && !InCampaign && PlatformManager.IsStandalone;

    /// <summary>
    /// Null while no game is current, which makes InCampaign false.
    /// </summary>
    static GameManager? Match => GameServices.CurrentGame?.GameManager;
    static bool InCampaign => Match is { IsCampaign: true };

    /// <summary>What the player chose, whatever a lesson decides.</summary>
    internal static bool IsOn(string key) => Prefs.GetInt(key, WhenMissing(key)) != 0;

    internal static void RememberConfirmation()
    {
        // Writes once at most. In the campaign, or with confirmations switched off,
        // IsConfirmationNew is false, so nothing is stored and the first real confirmation still
        // counts as new.
        if (IsConfirmationNew) Prefs.SetInt(PREFS_CONFIRMED_BEFORE, 1);
    }

    /// <summary>
    /// The value of a switch that the player has never touched. Keys not listed here count as on,
    /// so a new option that should begin switched off must be added to the second arm.
    /// </summary>
    static int WhenMissing(string key) => key switch
    {
        PREFS_KEY_TOOLTIPS_ACTIVE => TOOLTIPS_DEFAULT,
        PREFS_KEY_FAST_FORWARD or PREFS_KEY_DRAG_AND_DROP or PREFS_KEY_TRADITIONAL_TRACKS or PREFS_KEY_CAMERA_ROTATION => 0,
        _ => 1,
    };

    public static int BoolToInt(bool value) => value ? 1 : 0;
    public static bool IntToBool(int value) => value != 0;

    /// <summary>
    /// An event can only be raised inside its own class, so other classes announce a new language
    /// through this method.
    /// </summary>
    internal static void TellLanguageChanged() => OnLanguageChanged?.Invoke();
    internal static void TellNotificationsSettingChanged() => OnNotificationsSettingChanged?.Invoke();
}
