/*
 * Lets a person on a phone set and confirm the amount for one tapped hex. OnHexSelectedMobile
 * reads the amount from the hex's grid and opens the controls, ChangeAmount alters it, and
 * OnHexApprovedMobile hands it to OnHexApproved. While produceHexMobile is null no hex is being
 * asked about, and changes and approvals do nothing.
 */
namespace Velmor.UI;

/// <summary>Phones: a tapped hex is produced on with the slip.</summary>
public sealed partial class ProducePresenter
{
    int produceAmountMobile, produceAmountMaxMobile;
    GameHexPresenter? produceHexMobile;

    public void OnHexSelectedMobile(GameHexPresenter hex, int amountToProduce)
    {
        if (!productionGrids.TryGetValue(hex, out ProductionGridPresenter? grid)) return;
        produceHexMobile = hex;
        produceAmountMobile = grid.AmountToProduce;   // as it was left when another hex was tapped
        produceAmountMaxMobile = amountToProduce;
        if (EachClickIsExplained) OnHexApprovedMobile();
        else ShowProduceWindow(true);
    }

    public void OnHexApprovedMobile()
    {
        if (produceHexMobile is not { } hex) return;
        // Forgotten before producing, so that the redrawing in OnHexApproved finds no hex chosen.
        produceHexMobile = null;
        OnHexApproved(hex, produceAmountMobile);
    }

    public void OnAmountIncreaseMobile() => ChangeAmount(1);
    public void OnAmountDecreaseMobile() => ChangeAmount(-1);

    /// <summary>Closes the question about one hex, or gives up what is left.</summary>
    public void OnXClickedInProduceWindowMobile()
    {
        if (produceHexMobile == null) HumanInputHandler.Instance.AskToEnd();
        else ShowProduceWindow(false);
    }

    void ChangeAmount(int change)
    {
        if (produceHexMobile is not { } hex) return;
        // With a maximum of 3, one more at 3 gives 4 and is held at 3; one less at 0 stays at 0.
        produceAmountMobile = Math.Clamp(produceAmountMobile + change, 0, produceAmountMaxMobile);
        productionGrids[hex].KeepAmount(produceAmountMobile);
        ProductionGridPresenter.ToogleChangedSFX();
        ShowAmount();
    }

    void ShowAmount()
    {
        produceCounterMobile.Text = $"{produceAmountMobile}<size=13>/{produceAmountMaxMobile}</size>";
        produceButtonLess.Interactable = produceAmountMobile > 0;
        produceButtonMore.Interactable = produceAmountMobile < produceAmountMaxMobile;
    }

    void ShowProduceWindow(bool show)
    {
        // Comes before the loop and Speak: with null no grid is marked as chosen, and the slip
        // returns to its general request.
        if (!show) produceHexMobile = null;
        foreach ((GameHexPresenter hex, ProductionGridPresenter grid) in productionGrids) grid.SetChosen(hex == produceHexMobile);
        foreach (Component part in (Component[])[produceButtonLess, produceCounterMobile, produceButtonMore]) part.Object.SetActive(show);
        // With no hex chosen the cross leads to AskToEnd. It is needed for that when the slip's
        // own button offers to produce everywhere.
        Slip.CloseButton.Object.SetActive(show || CanProduceEverywhere);
        Speak();
        if (show)
        {
            ShowAmount();
            Slip.Offer("PlayerMat/Produce", OnHexApprovedMobile);
        }
        else OfferButton();
    }
}
