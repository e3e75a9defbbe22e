/*
 * Fills the faction card for one player and fades it in and out. Show writes all texts, signs and
 * colours before the fade begins, and Hide fades the card out and then deactivates it. The values
 * are read only in Show, so a change in the match appears at the next call.
 */
namespace Velmor.UI;

/// <summary>What a player's faction can do. It is shown for as long as that player's emblem is held.</summary>
public sealed partial class PlayerDashboardPresenter : Component
{
    const float FadeTime = 0.15f;
    static readonly Color active = new(1, 0.875f, 0, 0.875f), inactive = new(0.5f, 0.5f, 0.5f, 0.75f), starInactive = new(0.62f, 0.58f, 0.55f, 0.6f);

    UiGroup canvasGroup = null!;
    Image logoSprite = null!;
    Label factionName = null!, playerName = null!, matType = null!, factionAbilityTitle = null!, factionAbilityDescription = null!;
    Image[] stars = [], mechAbilityIcons = [];
    Label[] mechAbilityTitles = [], mechAbilityDescriptions = [];
    /// <summary>
    /// Only the fade-out is kept, because Show has to be able to stop it.
    /// </summary>
    Tween? hideSequence;

    public void Show(Player player)
    {
        // A fade-out that is still running would deactivate the card at its end, although it is
        // shown again.
        hideSequence?.Kill();
        Object.SetActive(true);
        UpdateGeneralInfo(player);
        UpdateAbilities(player);
        // Unscaled, so the fade keeps its length when game time is slowed or halted.
        canvasGroup.TweenAlpha(1, FadeTime).Unscaled();
    }

    public void Hide() => hideSequence = canvasGroup.TweenAlpha(0, FadeTime).Unscaled().Done(() => Object.SetActive(false));

    void UpdateGeneralInfo(Player player)
    {
        Faction faction = player.matFaction.faction;
        logoSprite.Sprite = GameController.factionInfo[faction].logo;
        factionName.Text = GameController.GetFactionName(faction);
        playerName.Text = player.Name;
        matType.Text = Texts.Get($"PlayerMat/{player.matPlayer.matType}");
        int reached = player.GetNumberOfStars();
        // With 2 stars reached, indices 0 and 1 turn white and the other four stay dull.
        for (int i = 0; i < stars.Length; i++) stars[i].Color = i < reached ? Color.White : starInactive;
    }

    void UpdateAbilities(Player player)
    {
        Faction faction = player.matFaction.faction;
        factionAbilityTitle.Text = FactionTexts.AbilityName(faction);
        factionAbilityDescription.Text = FactionTexts.Ability(faction);
        // One index picks the row, the unlocked skill, the sign and the texts, so all of them must
        // keep the same order.
        for (int i = 0; i < mechAbilityIcons.Length; i++)
        {
            bool unlocked = player.matFaction.SkillUnlocked[i];
            mechAbilityIcons[i].Sprite = GameController.factionInfo[faction].mechAbilityIcons[i];
            mechAbilityIcons[i].Look = unlocked ? Look.Normal : Look.Sepia;
            mechAbilityTitles[i].Text = FactionTexts.MechAbilityName(faction, i);
            mechAbilityTitles[i].Color = unlocked ? active : inactive;
            mechAbilityDescriptions[i].Text = FactionTexts.MechAbility(faction, i);
            mechAbilityDescriptions[i].Color = unlocked ? Palette.Light : inactive;
        }
    }
}
