/*
 * Edits which gains (power, coins, popularity, combat cards) a player takes automatically, held in
 * that player's automaticGain. LoadPreferences fills it from the stored options. Each click runs
 * through Set, which changes the player that Edited picks, then keeps the choice in chosenForMatch
 * if a local match has any number of people but one, and in the stored options otherwise. The
 * switches only mirror automaticGain and are refreshed whenever the panel is enabled.
 */
namespace Velmor.UI;

/// <summary>Which gains are taken without a question. The choices belong to each player of the match.</summary>
public sealed class AutomaticGainPresenter : Component
{
    /// <summary>
    /// Load and Set both walk this table, so a gain that is missing here is neither read from the
    /// options nor written to them.
    /// </summary>
    static readonly (string Key, GainType Gain)[] preferences =
    [
        (Player.AUTOGAIN_POWER_KEY, GainType.Power), (Player.AUTOGAIN_COIN_KEY, GainType.Coin),
        (Player.AUTOGAIN_POPULARITY_KEY, GainType.Popularity), (Player.AUTOGAIN_AMMO_KEY, GainType.CombatCard),
    ];

    // A switch that is on takes the gain at once. Desktop: one for each gain.
    public Toggle? GainPowerToggle, GainCoinsToggle, GainPopularityToggle, GainCombatCardsToggle;
    /// <summary>Phones: one switch for all four.</summary>
    public Toggle? AutomaticGainsToggle;
    /// <summary>The copy outside a match.</summary>
    public bool isWelcomePage;

    /// <summary>What people who share the device have chosen. It outlasts steps back, but not the match.</summary>
    readonly Dictionary<Faction, Dictionary<GainType, bool>> chosenForMatch = [];

    public static readonly Template<AutomaticGainPresenter> Template = new(parent =>
    {
        SceneObject shade = Skin.Shade(parent, "Shade"), panel = Skin.Dialog(shade, "AutomaticGains", 300);
        var gains = shade.Add<AutomaticGainPresenter>();
        if (PlatformManager.IsMobile)
        {
            gains.AutomaticGainsToggle = Skin.Toggle(panel, "All", "GameScene/AutomaticGains");
            gains.AutomaticGainsToggle.Changed.Bind(_ => gains.OnAcceptGainsClicked());
            Skin.Message(panel, "Info", "GameScene/AutomaticGainsInfo", size: 12);
        }
        else
        {
            Skin.Title(panel, "Title", "GameScene/AutomaticGains");
            Skin.Message(panel, "Info", "GameScene/AutomaticGainsInfo", size: 12);
            gains.GainPowerToggle = Switch("Power", gains.OnPowerClicked);
            gains.GainCoinsToggle = Switch("Coins", gains.OnCoinsClicked);
            gains.GainPopularityToggle = Switch("Popularity", gains.OnPopularityClicked);
            gains.GainCombatCardsToggle = Switch("CombatCards", gains.OnCombatCardsClicked);
        }
        Skin.Answer(Skin.Answers(panel), "Close", "Common/Close", ButtonKind.Main).Click.Bind(gains.Close);
        shade.SetActive(false);
        return gains;

        Toggle Switch(string name, Action clicked)
        {
            // The name is also the end of the text key: "Coins" gives GameScene/GainCoins.
            Toggle toggle = Skin.Toggle(panel, name, "GameScene/Gain" + name);
            // The handlers read IsOn from the switch itself, so the event's value is dropped.
            toggle.Changed.Bind(_ => clicked());
            return toggle;
        }
    });

    /// <summary>While a bot acts, the person who played last. Outside a match only the stored choices are changed.</summary>
    static Player Edited => GameController.GameManager switch
    {
        { IsMultiplayer: true, PlayerOwner: { } owner } => owner,
        { IsMultiplayer: false, PlayerCurrent: { IsHuman: true } current } => current,
        { IsMultiplayer: false, PlayerCurrent: not null } match => match.GetPreviousHumanPlayer()!,
        var match => Load(new Player(match)),
    };

    /// <summary>
    /// Campaign players are left as they are. In other local matches the stored options come first
    /// and the choices of this match go on top: if someone sharing the device turned coins off, a
    /// step back loads the stored value and then sets coins to false again.
    /// </summary>
    public void LoadPreferences()
    {
        GameManager match = GameController.GameManager;
        if (!GameController.Instance.IsTakingBack) chosenForMatch.Clear();   // otherwise the player has changed the option
        if (match.IsMultiplayer) Load(match.PlayerOwner);
        else if (!match.IsCampaign)
            foreach (Player player in match.GetPlayersWithoutAI())
            {
                Load(player);
                foreach ((GainType gain, bool automatic) in chosenForMatch.GetValueOrDefault(player.matFaction.faction) ?? [])
                    player.automaticGain[gain] = automatic;
            }
    }

    /// <summary>
    /// An option that was never stored counts as on. A null player is passed through untouched.
    /// </summary>
    static Player Load(Player? player)
    {
        foreach ((string key, GainType gain) in preferences)
            if (player != null) player.automaticGain[gain] = Prefs.GetInt(KeyOf(key), 1) == 1;
        return player!;
    }

    /// <summary>
    /// SetWithoutNotify keeps a refresh from running Set, which would play the sound and store the
    /// values again. Switches that this platform lacks are null and skipped.
    /// </summary>
    public void UpdateToggles()
    {
        Dictionary<GainType, bool> automatic = Edited.automaticGain;
        GainPowerToggle?.SetWithoutNotify(automatic[GainType.Power]);
        GainCoinsToggle?.SetWithoutNotify(automatic[GainType.Coin]);
        GainPopularityToggle?.SetWithoutNotify(automatic[GainType.Popularity]);
        GainCombatCardsToggle?.SetWithoutNotify(automatic[GainType.CombatCard]);
        // One gain can stand for all four here, since phones load them from one key and change
        // them together.
        AutomaticGainsToggle?.SetWithoutNotify(automatic[GainType.CombatCard]);
    }

    protected override void OnEnabled() => UpdateToggles();

    public void OnPowerClicked() => Set(GainPowerToggle!.IsOn, GainType.Power);
    public void OnCoinsClicked() => Set(GainCoinsToggle!.IsOn, GainType.Coin);
    public void OnPopularityClicked() => Set(GainPopularityToggle!.IsOn, GainType.Popularity);
    public void OnCombatCardsClicked() => Set(GainCombatCardsToggle!.IsOn, GainType.CombatCard);
    public void OnAcceptGainsClicked() => Set(AutomaticGainsToggle!.IsOn, [.. preferences.Select(entry => entry.Gain)]);

    /// <summary>
    /// The player is fetched once, because outside a match each call of Edited makes a new one and
    /// the change would be lost before it is stored.
    /// </summary>
    void Set(bool automatic, params GainType[] gains)
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonCheckBoxV2);
        Player player = Edited;
        foreach (GainType gain in gains) player.automaticGain[gain] = automatic;
        if (!isWelcomePage && GameController.GameManager is { IsMultiplayer: false } match && match.GetPlayersWithoutAICount() != 1)
        {
            // A copy, so later changes to the player do not alter what was kept.
            chosenForMatch[player.matFaction.faction] = new(player.automaticGain);
            return;
        }
        // On phones all four writes go to the same key, with equal values.
        foreach ((string key, GainType gain) in preferences) Prefs.SetInt(KeyOf(key), OptionsManager.BoolToInt(player.automaticGain[gain]));
    }

    /// <summary>Phones have one choice for all gains, which stands in their options, too.</summary>
    static string KeyOf(string gain) => PlatformManager.IsMobile ? OptionsManager.PREFS_KEY_ACCEPT_GAINS : gain;

    /// <summary>
    /// Nothing is left to store here, as each click has already done so.
    /// </summary>
    public void Close() => Object.SetActive(false);
}
