/*
 * Shows and hides the faction panel of another player and swaps the numbers in the stats display
 * along with it. PlayerOrder calls Visibility when an emblem is held, slid to or let go, and
 * TurnOffEnemyPlayerInfo when a touch ends. playerOwner holds who is shown, and null means nobody;
 * the texts are read from it, so a change of language can refresh them at any time.
 */
namespace Velmor.UI;

/// <summary>Phones: what another player's faction can do. As long as that player's emblem is held, the own numbers give way to those of that player.</summary>
public sealed partial class EnemyInfoPreview : SingletonMono<EnemyInfoPreview>
{
    const float FadeTime = 0.1f;
    static readonly Color colActive = new(1, 0.875f, 0, 0.875f), backgroundInActive = Color.White with { A = 0.6f };

    public FactionOrderEnlarge factionOrderEnlarge = null!;
    Player? playerOwner;

    static GameController Hub => GameController.Instance;

    /// <summary>Hiding does nothing while the finger is still on the emblems.</summary>
    public void Visibility(bool show, Player? player)
    {
        // A null player stops hiding as well. When hiding, the player serves for this check alone:
        // whoever is shown goes away.
        if (player == null) return;
        if (show) TurnOnEnemyPlayerInfo(player);
        else TurnOffEnemyPlayerInfo();
    }

    /// <summary>True until it has faded away: the tap that ends the look means nothing else.</summary>
    public bool IsEnemyInfoVisible() => enemyInfoPreviewUIParent.Object.ActiveInHierarchy;

    void TurnOnEnemyPlayerInfo(Player player)
    {
        // Must be set before UpdateTexts, which takes the player from here.
        playerOwner = player;
        Faction faction = player.matFaction.faction;
        Sprite? logo = GameController.factionInfo[faction].logo;
        Fade(1);
        factionOrderEnlarge.Show();
        factionLogo.Sprite = logo;
        factionBackground.Sprite = AssetBundleManager.LoadAssetBundle(AssetBundleManager.BUNDLE_GRAPHIC_BACKGROUNDS)
            ?.Sprite($"Background_Mat_Faction_{faction}");
        UpdateTexts();
        Hub.playerStats.UpdatePlayerStats(player, logo);
    }

    void UpdateTexts()
    {
        // A change of language may come while nobody is shown; then there is nothing to write.
        if (playerOwner is not { matFaction: { faction: var faction } mat }) return;
        enemyFactionName.Text = GameController.GetFactionName(faction);
        factionAbility.Text = OnOneLine(FactionTexts.Ability(faction));
        for (int i = 0; i < mechs.Length; i++)
            mechs[i].Show(GameController.factionInfo[faction].mechAbilityIcons[i], FactionTexts.MechAbilityName(faction, i),
                OnOneLine(FactionTexts.MechAbility(faction, i)), mat.SkillUnlocked[i]);
    }

    /// <summary>
    /// Paired with OnDestroyed: without the removal the event would go on calling a destroyed
    /// preview.
    /// </summary>
    protected override void OnCreated() => OptionsManager.OnLanguageChanged += UpdateTexts;
    protected override void OnDestroyed() => OptionsManager.OnLanguageChanged -= UpdateTexts;

    static string OnOneLine(string text) => text.Replace('\n', ' ');

    public void TurnOffEnemyPlayerInfo()
    {
        // One lift of the finger can arrive twice, from PlayerOrder.OnFrame and from LogoReleased.
        // The second call ends here, so the fade and the return to the own numbers run once.
        if (playerOwner == null) return;
        playerOwner = null;
        Fade(0);
        factionOrderEnlarge.Object.SetActive(false);
        if (GameController.PlayerShown != null) Hub.UpdateStatsPresenter();
    }

    void Fade(float alpha)
    {
        // Ends a fade still under way; otherwise a fade-out begun just before could switch off the
        // panel that is being shown again.
        Tweens.Kill(enemyInfoPreviewUIParent);
        enemyInfoPreviewUIParent.Object.SetActive(true);
        Tween fade = enemyInfoPreviewUIParent.TweenAlpha(alpha, FadeTime).Unscaled();
        // Switched off only after the fade, which keeps IsEnemyInfoVisible true for another 0.1 s.
        if (alpha == 0) fade.Done(() => enemyInfoPreviewUIParent.Object.SetActive(false));
    }
}
