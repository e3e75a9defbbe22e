/*
 * Lets a bot take the bottom gain of a section: an upgrade, a mech, a building or a recruit.
 * ActionDownExecute finds the kind of gain and TakeBottomGain passes it to the matching method.
 * Each method gets cost and gain from Offer, picks a target by the bot's own analysis, has the
 * gain checked, pays through Pay4Action and only then moves the action manager on. A failure at
 * any of these points just returns, without a report to the caller.
 */
using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>
/// How a bot carries out the bottom half of a section. It chooses first, and pays only for what the rules will let it have.
/// What it cannot have or pay it leaves open, and the end of the turn closes it.
/// </summary>
public partial class AiAction
{
    public void ActionDownExecute(AiPlayer player)
    {
        if (downAction.gainActionsCount > 0)
            TakeBottomGain(downAction.GetGainAction(0).GetGainType(), player);
    }

    /// <summary>
    /// Takes the kind of gain directly, so it also serves gains that do not come from this section;
    /// kinds not listed do nothing.
    /// </summary>
    internal void TakeBottomGain(GainType gain, AiPlayer player)
    {
        switch (gain)
        {
            case GainType.Upgrade:
                GainUpgrade(player);
                break;
            case GainType.Mech:
                GainMech(player);
                break;
            case GainType.Building:
                GainBuilding(player);
                break;
            case GainType.Recruit:
                GainRecruit(player);
                break;
        }
    }

    public void GainUpgrade(AiPlayer player)
    {
        var (cost, gain) = Offer<GainUpgrade>(player, player.gainUpgradeActionPosition);
        // The order matters: an unavailable gain must not cost anything, and the price is paid
        // before the choice of a cost to cheapen.
        if (!gain.GainAvaliable() || !player.Pay4Action(cost))
            return;
        SetUpgradeActions(player, gain);
        gameManager.actionManager.PrepareNextAction();
    }

    /// <summary>Improves the gain and cheapens the cost that matter most to the bot.</summary>
    public void SetUpgradeActions(AiPlayer player, GainUpgrade gainUpgrade)
    {
        GainAction? top = null;
        PayAction? bottom = null;
        // The null tests below let the first candidate in whatever its priority; starting from 0
        // alone would shut out one whose priority is 0.
        int topPriority = 0, bottomPriority = 0;
        foreach (var action in player.AiActions)
        {
            var gain = action.GetTopGainAction();
            // The var pattern always matches and only names the value. Ties stay with the earlier
            // section: priorities 0, 3, 3 choose the second.
            if (gain.CanUpgrade() && UpgradePriority(gain.GetGainType(), player) is var wish && (top == null || wish > topPriority))
                (top, topPriority) = (gain, wish);
            var cost = action.downAction.GetPayAction(0);
            // A cost is ranked by the gain it buys, not by what is paid.
            if (cost.CanUpgrade() && UpgradePriority(action.downAction.GetGainAction(0).GetGainType(), player) is var need
                && (bottom == null || need > bottomPriority))
                (bottom, bottomPriority) = (cost, need);
        }
        // Either side may still be null here if nothing on it can be upgraded.
        gainUpgrade.SetPayAndGainActions(top, bottom);
    }

    public int UpgradePriority(GainType gain, AiPlayer player) => AiUpgradePriorities.Of(player).Get(gain);

    public void GainMech(AiPlayer player)
    {
        var (cost, gain) = Offer<GainMech>(player, player.gainMechActionPosition);
        var mech = new Mech(gameManager, gameManager.PlayerCurrent!, 1);
        var site = gain.IsEncounter ? player.player.character.position : FindDeployHex(player);
        var skill = player.strategicAnalysis.mechNext;
        // The chain stops at the first failure, so a mech the rules refuse is never paid for, and
        // the next action is prepared only once the mech is set.
        if (gain.CheckLogic(mech, site, skill) && player.Pay4Action(cost) && gain.SetMechAndLocation(mech, site, skill))
            gameManager.actionManager.PrepareNextAction();
    }

    public void GainBuilding(AiPlayer player)
    {
        var (cost, gain) = Offer<GainBuilding>(player, player.gainBuildingActionPosition);
        var wanted = player.strategicAnalysis.buildingNext;
        Building? structure = null;
        for (var section = 0; section < 4 && structure == null; section++)
        {
            // Sections without a structure are skipped. If the wanted one is already on the map,
            // null goes on to CheckLogic, still ahead of any payment.
            if (player.player.matPlayer.GetPlayerMatSection(section)?.ActionTop.Structure is { } next && !next.IsOnMap() && next.buildingType == wanted)
                structure = next;
        }
        var site = gain.IsEncounter ? player.player.character.position : FindBuildingSite(player.player, wanted);
        if (gain.CheckLogic(structure, site) && player.Pay4Action(cost) && gain.SetStructureAndLocation(structure, site))
            gameManager.actionManager.PrepareNextAction();
    }

    public void GainRecruit(AiPlayer player)
    {
        var (cost, gain) = Offer<GainRecruit>(player, player.gainRecruitActionPosition);
        var analysis = player.strategicAnalysis;
        DownAction? place = null;
        for (var section = 0; section < MatPlayer.Columns; section++)
        {
            // Only a strictly higher priority replaces the place found, so the first section wins
            // a tie.
            if (player.player.matPlayer.GetPlayerMatSection(section)?.ActionDown is { IsRecruitEnlisted: false } free
                && (place == null || analysis.recruitPriority[free.Type] > analysis.recruitPriority[place.Type]))
                place = free;
        }
        if (place == null)
            return;

        var mat = player.player.matFaction;
        // Merely a starting point, which may itself be used up already.
        var bonus = GainType.CombatCard;
        foreach (var (candidate, used) in mat.OneTimeBonuses)
        {
            // A used bonus gives way to any unused one, even of lower priority. With the card
            // used, Coin at 1 and Power at 3, the choice ends on Power in whichever order they
            // come.
            if (!used && (mat.OneTimeBonusUsed(bonus) || analysis.recruitOneTimePriority[candidate] > analysis.recruitOneTimePriority[bonus]))
                bonus = candidate;
        }
        var oneTimeBonus = mat.GetOneTimeBonus(bonus);
        if (gain.CheckLogic(place.Type, oneTimeBonus) && player.Pay4Action(cost) && gain.SetSectionAndBonus(place.Type, oneTimeBonus))
            gameManager.actionManager.PrepareNextAction();
    }

    /// <summary>The bottom action of the first listed section, or what a leaver has paid for at an encounter.</summary>
    (PayResource? Cost, T Gain) Offer<T>(AiPlayer player, List<int> positions) where T : GainAction
    {
        // Cost is null in this case, and the callers pass that null on to Pay4Action.
        if (gameManager.actionManager.lastSelectedGainAction is T { IsEncounter: true } paid)
            return (null, paid);
        // The list must hold at least one position, and that section's first cost and gain must be
        // of the types cast to, or this throws.
        var action = player.AiActions[positions[0]].downAction;
        return ((PayResource)action.GetPayAction(0), (T)action.GetGainAction(0));
    }
}
