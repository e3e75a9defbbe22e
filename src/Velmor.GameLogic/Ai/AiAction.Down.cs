using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>
/// How a bot carries out the bottom half of a section. What it cannot pay or place it leaves open, and the end of the turn
/// closes it.
/// </summary>
public partial class AiAction
{
    public void ActionDownExecute(AiPlayer player)
    {
        if (downAction.gainActionsCount == 0)
            return;
        switch (downAction.GetGainAction(0).GetGainType())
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
        if (!TryPay(player, player.gainUpgradeActionPosition, out GainUpgrade gain))
            return;
        SetUpgradeActions(player, gain);
        gameManager.actionManager.PrepareNextAction();
    }

    /// <summary>Improves the gain and cheapens the cost that matter most to the bot.</summary>
    public void SetUpgradeActions(AiPlayer player, GainUpgrade gainUpgrade)
    {
        GainAction? top = null;
        PayAction? bottom = null;
        int topPriority = 0, bottomPriority = 0;
        foreach (var action in player.AiActions)
        {
            var gain = action.GetTopGainAction();
            if (gain.CanUpgrade() && UpgradePriority(gain.GetGainType(), player) is var wish && (top == null || wish > topPriority))
                (top, topPriority) = (gain, wish);
            var cost = action.downAction.GetPayAction(0);
            if (cost.CanUpgrade() && UpgradePriority(action.downAction.GetGainAction(0).GetGainType(), player) is var need
                && (bottom == null || need > bottomPriority))
                (bottom, bottomPriority) = (cost, need);
        }
        gainUpgrade.SetPayAndGainActions(top, bottom);
    }

    public int UpgradePriority(GainType gain, AiPlayer player) => AiUpgradePriorities.Of(player).Get(gain);

    public void GainMech(AiPlayer player)
    {
        if (!TryPay(player, player.gainMechActionPosition, out GainMech gain))
            return;
        var mech = new Mech(gameManager, gameManager.PlayerCurrent!, 1);
        var hex = FindDeployHex(player);
        if (!IsOnBoard(hex))
            return;
        gain.SetMechAndLocation(mech, hex, player.strategicAnalysis.mechNext);
        gameManager.actionManager.PrepareNextAction();
    }

    public void GainBuilding(AiPlayer player)
    {
        if (!TryPay(player, player.gainBuildingActionPosition, out GainBuilding gain))
            return;
        var wanted = player.strategicAnalysis.buildingNext;
        Building? structure = null;
        for (var section = 0; section < 4 && structure == null; section++)
        {
            if (player.player.matPlayer.GetPlayerMatSection(section)?.ActionTop.Structure is { } next && !next.IsOnMap() && next.buildingType == wanted)
                structure = next;
        }
        if (structure == null || FindBuildingSite(player.player, structure.buildingType) is not { } site)
            return;
        gain.SetStructureAndLocation(structure, site);
        gameManager.actionManager.PrepareNextAction();
    }

    public void GainRecruit(AiPlayer player)
    {
        if (!TryPay(player, player.gainRecruitActionPosition, out GainRecruit gain))
            return;
        var analysis = player.strategicAnalysis;
        DownAction? place = null;
        for (var section = 0; section < MatPlayer.Columns; section++)
        {
            if (player.player.matPlayer.GetPlayerMatSection(section)?.ActionDown is { IsRecruitEnlisted: false } free
                && (place == null || analysis.recruitPriority[free.Type] > analysis.recruitPriority[place.Type]))
                place = free;
        }
        if (place == null)
            return;

        var mat = player.player.matFaction;
        var bonus = GainType.CombatCard;
        foreach (var (candidate, used) in mat.OneTimeBonuses)
        {
            if (!used && (mat.OneTimeBonusUsed(bonus) || analysis.recruitOneTimePriority[candidate] > analysis.recruitOneTimePriority[bonus]))
                bonus = candidate;
        }
        gain.SetSectionAndBonus(place.Type, mat.GetOneTimeBonus(bonus));
        gameManager.actionManager.PrepareNextAction();
    }

    /// <summary>Pays for the bottom action of the first listed section; false when there is nothing to gain or nothing to pay with.</summary>
    static bool TryPay<T>(AiPlayer player, List<int> positions, out T gain) where T : GainAction
    {
        var action = player.AiActions[positions[0]].downAction;
        gain = (T)action.GetGainAction(0);
        return gain.GainAvaliable() && player.Pay4Action((PayResource)action.GetPayAction(0));
    }
}
