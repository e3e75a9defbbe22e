/*
 * Writes the shown player's faction onto its page: ability texts, mechs, one-time bonuses and
 * tokens. Refresh does all of it, both when the page is enabled and when the open menu hears of a
 * change. Without a player it leaves the page as it is.
 */
using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>What the own faction can do, which mechs and recruits have come, and which of its tokens are left.</summary>
public sealed partial class TopMenuFactionPresenter : TopMenuPage
{
    static readonly Color open = new(1, 0.875f, 0, 0.875f), closed = new(1, 1, 1, 0.45f);

    protected override Screens Screen => Screens.tab_faction;

    public override void Refresh()
    {
        if (PlayerShown is not { } player) return;
        Faction faction = player.matFaction.faction;
        (factionAbilityTitle.Text, factionAbilityDescription.Text) = (FactionTexts.AbilityName(faction), FactionTexts.Ability(faction));
        // The index picks unlock flag, icon and texts alike, so these must share one order.
        for (int i = 0; i < mechs.Length; i++)
        {
            bool unlocked = player.matFaction.SkillUnlocked[i];
            mechs[i].Show(
                GameController.factionInfo[faction].mechAbilityIcons[i], FactionTexts.MechAbilityName(faction, i), FactionTexts.MechAbility(faction, i),
                unlocked, unlocked ? open : Palette.Faded, unlocked ? Palette.Light : Palette.Faded);
        }
        for (int i = 0; i < bonuses.Length; i++)
        {
            // The place in bonuses is read as the GainType value.
            bool taken = player.matFaction.OneTimeBonusUsed((GainType)i);
            bonuses[i].Sign.Color = bonuses[i].Amount.Color = taken ? Color.White : closed;
            bonuses[i].Tick.SetActive(taken);
        }
        tokens.Show(player);
    }
}
