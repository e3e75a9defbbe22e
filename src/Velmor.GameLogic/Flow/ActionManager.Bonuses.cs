/*
 * Settles the bonuses that follow a top or bottom action. HandleBonusActions picks the kind, and
 * bonusActionsExecuted tells whether the phase is over. A bonus that still needs input stays in
 * lastBonusAction and the method returns; SetBonusAction can put the player's choice in its place,
 * and a further call executes it. For recruits, neighbours and nextPlayer keep the position
 * between those calls.
 */
using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>The bonus phase: the structure of a top action, and the recruits that a bottom action pays.</summary>
public partial class ActionManager
{
    /// <summary>The players whose recruits the running bottom action pays, in order, and the next of them.</summary>
    readonly List<Player> neighbours = [];
    /// <summary>
    /// Already points behind the player whose bonus is pending.
    /// </summary>
    int nextPlayer;

    /// <summary>The bonus that waits to be taken.</summary>
    public GainAction? lastBonusAction { get; private set; }

    public GainAction? GetLastBonusAction() => lastBonusAction;

    /// <summary>
    /// Leaves out the player being served: with three in the list and nextPlayer at 1, it looks at
    /// the second and third.
    /// </summary>
    public bool MoreHumanPlayersToGetBonus() => neighbours.Skip(nextPlayer).Any(player => player.IsHuman);

    /// <summary>
    /// Replaces the pending bonus with the player's version of it; a refused one leaves the pending
    /// bonus in place.
    /// </summary>
    public bool SetBonusAction(GainAction action)
    {
        // The choice may be smaller than the offer but not larger: for a pending amount of 1, an
        // amount of 2 is refused. Type and faction have to match as well.
        if (lastBonusAction == null || lastBonusAction.GetGainType() != action.GetGainType() || action.Amount > lastBonusAction.Amount
            || !HaveSameFaction(lastBonusAction, action) || !action.CanExecute())
            return false;
        lastBonusAction = action;
        return true;
    }

    /// <summary>
    /// Offers one player the bonus that belongs to the running bottom action. Without such an
    /// action, or with a factory one, nothing is pending afterwards.
    /// </summary>
    public void GainRecruitBonus(Player player)
    {
        lastBonusAction = null;
        if (section is not DownAction { Type: not DownActionType.Factory } action)
            return;
        var type = action.Type switch
        {
            DownActionType.Upgrade => GainType.Power,
            DownActionType.Deploy => GainType.Coin,
            DownActionType.Build => GainType.Popularity,
            _ => GainType.CombatCard,
        };
        // The four types chosen above are the only ones that get here, and the ! relies on Create
        // knowing them.
        var bonus = GainStat.Create(type, gameManager, 1, isBonusAction: true)!;
        bonus.SetPlayer(player);
        if (bonus.GainAvaliable())
            ReplayRecruitBonus(type, player);
        // Set even when nothing can be gained; only the replay is skipped then.
        lastBonusAction = bonus;
        PrepareInputForGainAction(bonus);
    }

    void HandleBonusActions(SectionAction section)
    {
        switch (section)
        {
            case TopAction top:
                PrepareBuildingBonus(top);
                break;
            case DownAction down:
                PrepareRecruitBonus(down);
                break;
            default:
                bonusActionsExecuted = true;
                break;
        }
    }

    /// <summary>
    /// Runs again after input, so a bonus that is already pending is kept and not fetched anew from
    /// the structure.
    /// </summary>
    void PrepareBuildingBonus(TopAction action)
    {
        if (lastBonusAction == null && action.Structure is { } structure && structure.IsOnMap())
            lastBonusAction = structure.GetBonus(gameManager.PlayerCurrent!);
        if (lastBonusAction is not { } bonus)
        {
            bonusActionsExecuted = true;
            return;
        }
        if (!bonus.ActionSelected)
        {
            bonusActionsExecuted = false;
            PrepareInputForGainAction(bonus);
        }
        // Tested again rather than in an else, because preparing the input may already have
        // selected the bonus, which is then executed in the same call.
        if (bonus.ActionSelected)
        {
            bonusActionsExecuted = true;
            ExecuteBonus(bonus, ActionPositionType.BuildingBonus);
        }
    }

    /// <summary>
    /// Can be left and entered again. With two players A and B, the first call offers A's bonus and
    /// returns with nextPlayer at 1; the next executes A's choice and offers B's. Once B's is
    /// executed, nextPlayer is 2 and the phase ends.
    /// </summary>
    void PrepareRecruitBonus(DownAction action)
    {
        // An empty list means that this action's recruits have not been looked up, so it has to be
        // empty when a new bottom action starts.
        if (neighbours.Count == 0)
        {
            FindRecruits(action);
            nextPlayer = 0;
            bonusActionsExecuted = neighbours.Count == 0;
            if (bonusActionsExecuted)
                return;
        }
        while (true)
        {
            if (lastBonusAction is { ActionSelected: true } bonus)
            {
                // Cleared first, so that the executed bonus is not taken for a pending one below.
                lastBonusAction = null;
                ExecuteBonus(bonus, ActionPositionType.OngoingRecruitBonus);
            }
            if (nextPlayer >= neighbours.Count)
            {
                gameManager.EnemysEnlistBonusEnd();
                bonusActionsExecuted = true;
                return;
            }
            var player = neighbours[nextPlayer++];
            // Once the game is finished, only the current player is still paid; others still in
            // the list are passed over.
            if (!gameManager.GameFinished || player == gameManager.PlayerCurrent)
                GainRecruitBonus(player);
            // Waits for input; a bonus that is already selected is executed in the next round of
            // the loop.
            if (lastBonusAction is { ActionSelected: false })
                return;
        }
    }

    /// <summary>A recruit that this very action enlisted brings its player nothing yet.</summary>
    void FindRecruits(DownAction action)
    {
        if (action.Type == DownActionType.Factory)
            return;
        var current = gameManager.PlayerCurrent!;
        // The current player comes first, ahead of the neighbours.
        if (action.OldRecruitValue && action.IsRecruitEnlisted)
            neighbours.Add(current);
        // A neighbour whose mat has no action of this type counts as not enlisted.
        if (!gameManager.GameFinished)
            neighbours.AddRange(gameManager.GetPlayerNeighbours(current)
                .Where(player => player.matPlayer.GetDownAction(action.Type)?.IsRecruitEnlisted == true));
    }

    /// <summary>
    /// The record is made and reported before Execute, so it precedes whatever the execution itself
    /// reports.
    /// </summary>
    void ExecuteBonus(GainAction bonus, ActionPositionType placement)
    {
        var record = bonus.GetLogInfo();
        record.ActionPlacement = placement;
        gameManager.actionLog.LogInfoReported(record);
        bonus.Execute();
    }

    /// <summary>Online another player's bottom action pays a recruit of this device's player, outside any action of its own.</summary>
    void TakeBonusOfOtherPlayersAction(GainAction bonus)
    {
        gameManager.ChangeActivePlayer((int)gameManager.PlayerCurrent!.matFaction.faction);
        var record = bonus.GetLogInfo();
        record.ActionPlacement = ActionPositionType.OngoingRecruitBonus;
        // An amount of 0 leaves no trace in the log, but the steps below run all the same.
        if (record is not GainNonboardResourceLogInfo { Amount: 0 })
            gameManager.actionLog.LogInfoReported(record);
        bonus.Execute();
        // Stars are checked after Execute, to count what the bonus brought, and the manager is
        // cleared before the end of the action is announced.
        gameManager.CheckStars();
        Clear();
        gameManager.OnActionFinished();
    }

    /// <summary>
    /// Only reports the bonus for display while steps are replayed; the gain itself comes from
    /// ExecuteBonus.
    /// </summary>
    void ReplayRecruitBonus(GainType bonus, Player player)
    {
        if (!gameManager.ReplaysSteps())
            return;
        gameManager.EnemyEnlistBonus(new EnlistBonusEnemyActionInfo
        {
            actionOwner = player.matFaction.faction,
            actionType = LogInfoType.RecruitBonus,
            oneTimeBonus = bonus,
        });
    }
}
