/*
 * Fills the phone's faction page from a stored player. SetupFactionAbilityInfo stores the player,
 * Open shows or hides the page, and UpdateTexts writes everything on it. Writing is skipped while
 * the page is closed, so data that arrives then appears at the next opening. A change of language
 * also leads to UpdateTexts.
 */
using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>Phones: what the own faction can do, which mechs and recruits have come, and which of its tokens are left.</summary>
public sealed partial class TopMenuFactionPresenter : Component
{
    static readonly Color open = new(1, 0.875f, 0, 0.875f), closed = new(1, 1, 1, 0.45f);

    Player? player;

    public void SetupFactionAbilityInfo(Player player)
    {
        this.player = player;
        UpdateTexts();
    }

    public void Open(bool isOpen)
    {
        // Must come before UpdateTexts, which returns at once while the page is inactive.
        page.SetActive(isOpen);
        if (!isOpen) return;
        UpdateTexts();
        AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.tab_faction, Contexts.ingame);
    }

    public void UpdateTexts()
    {
        if (!page.ActiveSelf || player == null) return;
        Faction faction = player.matFaction.faction;
        // The picture is found by the faction's enum name; if the bundle does not load, the
        // background gets no sprite.
        background.Sprite = AssetBundleManager.LoadAssetBundle(AssetBundleManager.BUNDLE_GRAPHIC_BACKGROUNDS)?.Sprite($"Background_Mat_Faction_{faction}");
        panelTitle.Text = GameController.GetFactionName(faction);
        (factionAbilityTitle.Text, factionAbilityDescription.Text) = (FactionTexts.AbilityName(faction), FactionTexts.Ability(faction));
        for (int i = 0; i < mechs.Length; i++)
        {
            // One index serves the unlocked skills, the icons and the texts, so all of them must
            // list the mechs in the same order.
            bool unlocked = player.matFaction.SkillUnlocked[i];
            mechs[i].Show(GameController.factionInfo[faction].mechAbilityIcons[i], FactionTexts.MechAbilityName(faction, i), FactionTexts.MechAbility(faction, i),
                unlocked, unlocked ? open : Palette.Faded, unlocked ? Palette.Light : Palette.Faded);
        }
        for (int i = 0; i < bonuses.Length; i++)
        {
            // The position is cast to GainType, so bonuses must stand in the order of that enum.
            bool taken = player.matFaction.OneTimeBonusUsed((GainType)i);
            bonuses[i].Sign.Color = bonuses[i].Amount.Color = taken ? Color.White : closed;
            bonuses[i].Tick.SetActive(taken);
        }
        tokens.Show(player);
    }

    protected override void OnCreated() => OptionsManager.OnLanguageChanged += UpdateTexts;
    protected override void OnDestroyed() => OptionsManager.OnLanguageChanged -= UpdateTexts;
}
