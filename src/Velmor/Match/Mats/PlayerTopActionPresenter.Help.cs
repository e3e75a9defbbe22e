/*
 * Fills the hint window of an option and hands it to the mat to show. ShowHelp finds or makes the
 * window, sets title and description, then works out which single obstacle to report. The Explain
 * methods return title and text for the structure and the workers instead of opening a window.
 * Texts are looked up by keys made from the action type or the structure's name.
 */
namespace Velmor.UI;

/// <summary>Tells what an option costs and brings, or what speaks against it.</summary>
public sealed partial class PlayerTopActionPresenter
{
    /// <summary>
    /// One window for each option, kept for reuse. One that is no longer alive reads as null, and
    /// ShowHelp then puts a new one in its place.
    /// </summary>
    readonly ActionContextWindow?[] hints = new ActionContextWindow?[2];

    public ActionContextWindow? hintAction1 => hints[0].Alive();
    public ActionContextWindow? hintAction2 => hints[1].Alive();

    /// <param name="interactable">the action can be started from there</param>
    public void ShowHelp(int index, bool interactable)
    {
        if (GetAction() is not { } action || Section is not { } section) return;
        // An index of -1 shares window 0, but the unchanged index still goes to the description
        // and the gain checks, where it stands for the whole action.
        int option = Math.Max(0, index);
        (string title, string sign) = TitleOf(action, option);
        ActionContextWindow hint = hints[option].Alive() ?? (hints[option] = ActionContextWindow.Make($"{actionType}{option}", title, sign));
        if (actionType == TopActionType.Produce) hint.SetTitle(() => Texts.Count("MatHelp/ProduceOn", action.GetGainAction(0).Amount));
        bool moves = actionType == TopActionType.MoveGain && option == 0;
        string Describe() => moves ? $"{Texts.Count("Inputs/MovesLeft", action.GetGainAction(0).Amount)}." : MatHelp.Describe(action, index);
        // Passed as a function, so the text is put together when the window calls it.
        // WhatComesNext begins with a space, which TrimStart removes if the description before it
        // is empty.
        hint.SetDescription(() => (Describe() + WhatComesNext(section)).TrimStart());
        bool used = section.WasUsedLastTurn, canPay = action.CanPlayerPayActions();
        // The four states exclude each other, in the order used, cannot pay, nothing to gain, no
        // place. A section used last turn counts as affordable here so that only its use is
        // reported. If it is unused and payable but brings nothing, only SetMaxReached gets true.
        hint.SetCanAfford(used || canPay, MatHelp.Missing(action));
        hint.SetMaxReached(!used && canPay && !action.CanPlayerGainFromActions(index), MatHelp.Pay(action), MatHelp.Rest(action));
        hint.SetNoSuitablePlace(!used && canPay && action.CanPlayerGainFromActions(index) && IsThereNoSuitablePlaceForAction(Mat!, section.sectionID, option));
        hint.SetUsedLastTurn(used);
        // Without a callback the window only explains; with one, confirming runs StartAction with
        // the unchanged index.
        Mat!.ShowHint(hint, this, interactable ? () => StartAction(index) : null, "GameScene/Confirm");
    }

    /// <summary>The lower action can follow at once. Phones have no room for it.</summary>
    static string WhatComesNext(MatPlayerSectionPresenter section) =>
        PlatformManager.IsStandalone && section.downActionPresenter.GetAction() is { } next && next.CanPlayerPayActions() && next.CanPlayerGainFromActions()
            ? $" {Texts.Get($"MatHelp/Then{next.Type}")}" : "";

    internal (string Title, string Text) ExplainStructure()
    {
        string name = StructureOf(actionType).Structure;
        return (Texts.Get($"PlayerMat/{name}"), Texts.Get($"MatHelp/{name}"));
    }

    /// <summary>What producing costs now, and why.</summary>
    internal (string Title, string Text) ExplainWorkers() =>
        (Texts.Get("TopMenu/Workers"), (GetAction() is { } action ? MatHelp.Pay(action) : "") + Texts.Get("MatHelp/Workers"));

    (string Title, string Sign) TitleOf(TopAction action, int option) => (actionType, option) switch
    {
        (TopActionType.Bolster, 0) => ("MatHelp/BolsterPower", "Power"),
        (TopActionType.Bolster, _) => ("MatHelp/BolsterCards", "CombatCard"),
        (TopActionType.Trade, 0) => ("MatHelp/TradeGoods", "AnyResource"),
        (TopActionType.Trade, _) => ("MatHelp/TradePopularity", "Popularity"),
        (TopActionType.Produce, _) => ("MatHelp/Produce", "Produce"),
        (TopActionType.MoveGain, 0) => ("MatHelp/Move", "Move"),
        (TopActionType.MoveGain, _) => ("MatHelp/MoveCoins", "Coin"),
        _ => ("MatHelp/Factory", "FactoryCard"),
    };
}
