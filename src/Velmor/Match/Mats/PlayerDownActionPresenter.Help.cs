/*
 * Puts the lower action into words, in a hint window or as title and text for its recruit.
 * ShowHelp keeps one window per presenter, refills it from the current action on each call and
 * hands it to the mat, with StartAction as the way on if the action may be started from there.
 */
namespace Velmor.UI;

/// <summary>Tells what the action costs and brings, or what speaks against it.</summary>
public sealed partial class PlayerDownActionPresenter
{
    /// <summary>
    /// Indexed by the number of the DownActionType, so the order must follow that enum: number 0
    /// brings Power, number 3 a CombatCard.
    /// </summary>
    internal static readonly string[] RecruitBonuses = ["Power", "Coin", "Popularity", "CombatCard"];

    ActionContextWindow? hint;

    public ActionContextWindow? hintAction => hint.Alive();

    /// <summary>The sign of what the action is for.</summary>
    internal static string SignOf(DownActionType action) => action switch
    {
        DownActionType.Upgrade => "Upgrade",
        DownActionType.Deploy => "Mech",
        DownActionType.Build => "Building",
        DownActionType.Enlist => "Recruit",
        _ => "Move",
    };

    /// <summary>Names the neighbours: their emblems on the mat are small.</summary>
    internal (string Title, string Text) ExplainRecruit()
    {
        string what = string.Format(Texts.Get($"MatHelp/Recruit{actionType}"), $"<sprite name={RecruitBonuses[(int)actionType]}> 1");
        // Two at most, as many as the mat has emblems; without a player only the bonus is told.
        IEnumerable<Player> besides = player == null ? [] : GameController.GameManager.GetPlayerNeighbours(player).Take(2);
        string neighbours = string.Join(", ", besides.Select(neighbour => RichText.Plain(neighbour.Name)));
        return (Texts.Get("PlayerMat/Recruit"), neighbours == "" ? what : $"{what} ({neighbours})");
    }

    string OwnRecruitBonus(DownAction action) => action.RecruitEnlisted() ? RecruitBonuses[(int)actionType] : "";

    /// <param name="interactable">the action can be started from there</param>
    public void ShowHelp(bool interactable)
    {
        if (GetAction() is not { } action || Section is not { } section) return;
        string title = actionType == DownActionType.Factory ? "MatHelp/FactoryMove" : $"MatHelp/{actionType}";
        hint = hintAction ?? ActionContextWindow.Make($"{actionType}", title, SignOf(actionType));
        hint.SetDescription(() => MatHelp.Describe(action, OwnRecruitBonus(action)));
        bool used = section.WasUsedLastTurn, canPay = action.CanPlayerPayActions(), isFull = action.IsMaxReached();
        // At most one objection holds, in this order: used last turn, cannot pay, maximum reached,
        // no place. If the action was used last turn and the goods are missing too, it counts as
        // affordable here and only the use is reported.
        hint.SetCanAfford(used || canPay, MatHelp.Missing(action));
        hint.SetMaxReached(!used && canPay && isFull, MatHelp.Pay(action), MatHelp.Rest(action, OwnRecruitBonus(action)));
        hint.SetNoSuitablePlace(!used && canPay && !isFull && !HasSuitablePlace);
        hint.SetUsedLastTurn(used);
        // An action that cannot be paid can still be started from here; the caption is then the
        // one for ending the turn.
        Mat!.ShowHint(hint, this, interactable ? StartAction : null, canPay ? "GameScene/Confirm" : "GameScene/EndTurn");
    }
}
