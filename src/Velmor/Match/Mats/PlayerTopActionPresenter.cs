namespace Velmor.UI;

/// <summary>The upper action of a mat section, with the structure that belongs to it.</summary>
public sealed partial class PlayerTopActionPresenter : PlayerActionPresenter
{
    static readonly Color missing = new(0.4f, 0.4f, 0.4f, 0.4f), faint = new(0.6f, 0.6f, 0.6f, 0.9f), used = new(0.5f, 0.5f, 0.5f);

    public TopActionType actionType;
    /// <summary>The round field: the structure and what it adds to the action. None on a factory card.</summary>
    public Image? structure, buildingSpecific, buildingBackground;
    /// <summary>
    /// As wide as the section; lies on the row while a structure is chosen, hidden otherwise. Its <see cref="Plate.Rim"/> tells
    /// the chosen one.
    /// </summary>
    public Plate buildingButton = null!;

    static readonly string[] productionCosts = ["Power", "Popularity", "Coin"];

    /// <summary>The chosen option; -1 for none, or for the action as a whole.</summary>
    int selectedId = -1;

    /// <summary>The six places of workers; the lower three bear the costs that come with more workers.</summary>
    internal Slot[] workerPlaces = [];

    /// <summary>None on a mat without a player.</summary>
    public TopAction? GetAction() => Section is { sectionID: var id } && player?.matPlayer.GetPlayerMatSection(id) is { } section ? section.ActionTop : null;

    /// <summary>It would be a pity to leave it out. Whoever could not pay for it has said already that it shall be skipped.</summary>
    internal bool CanStillBring => !IsShut && actionEnabled.Contains(true) && GetAction() is { } action && action.CanPlayerPayActions()
        && Enumerable.Range(0, action.DifferentGain ? action.GetNumberOfGainActions() : 1).Any(option => action.CanPlayerGainFromActions(option));

    public override void Reset()
    {
        selectedId = -1;
        base.Reset();
        foreach (Slot cost in actionCost) cost.IsDone = false;
        buildingButton.Object.SetActive(false);
    }

    /// <param name="workers">on the board beyond the first two; only the production asks for them</param>
    internal void UpdateSection(TopAction action, int workers, bool structureBuilt)
    {
        for (int i = 0; i < gains.Length; i++)
        {
            GainAction gain = action.GetGainAction(i);
            gains[i].Show(gain.Amount, gain.Amount + gain.GetMaxUpgradeLevel() - gain.GetUpgradeLevel());
        }
        ShowWorkers(workers);
        ShowStructure(structureBuilt);
    }

    void ShowWorkers(int workers)
    {
        for (int i = 0; i < workerPlaces.Length; i++)
        {
            Slot place = workerPlaces[i];
            if (workerPlaces.Length == productionCosts.Length)
            {
                bool isDue = 2 * i + 1 < workers;
                place.Sign.Color = isDue ? Color.White : missing;
                place.Frame.Sprite = SkinPictures.Get(isDue ? "SlotPay" : "Slot");
                continue;
            }
            bool isCost = i % 2 == 1, covered = i >= workers;
            place.Sign.Sprite = covered ? SkinPictures.Get("Worker") : isCost ? SkinPictures.Get(productionCosts[i / 2]) : null;
            place.Sign.Object.SetActive(covered || isCost);
            place.Frame.Sprite = SkinPictures.Get(isCost && !covered ? "SlotPay" : "Slot");
        }
    }

    void ShowStructure(bool isBuilt)
    {
        if (structure == null) return;
        structure.Color = isBuilt ? Color.White : missing;
        buildingSpecific!.Color = isBuilt ? Color.White : faint;
        buildingBackground!.Sprite = SkinPictures.Get(isBuilt ? "MedalOn" : "Medal");
    }

    /// <summary>The look of an action that runs.</summary>
    /// <param name="index">-1 for the action as a whole</param>
    public void SelectAction(bool fade, int index)
    {
        selectedId = index;
        if (!fade) return;
        for (int i = 0; i < gainActionButton.Length; i++) SetLook(i, index < 0 || index == i ? OptionLook.Chosen : OptionLook.Closed);
    }

    /// <summary>A gain was used.</summary>
    public void AcquireGain(int index)
    {
        int option = Math.Max(0, selectedId);
        if (option < gains.Length) gains[option].Use(index);
    }

    /// <summary>The mill was used.</summary>
    public void UseBuilding()
    {
        if (buildingSpecific != null) buildingSpecific.Color = used;
    }

    public override void ProduceMill() => UseBuilding();

    /// <summary>It was used, or can no longer be.</summary>
    public void FinishAction()
    {
        for (int i = 0; i < gainActionButton.Length; i++) SetLook(i, OptionLook.Done);
        SpendCosts();
    }

    /// <param name="id">the option, or -1 for both</param>
    /// <param name="init">the choice has just begun</param>
    public void LightUpUpgradeMarkers(bool on, int id, bool selected, bool init)
    {
        for (int i = 0; i < gainActionButton.Length; i++)
            if (id < 0 || id == i) Mark(i, !on ? Unlit(i) : selected && !init ? UpgradeMark.Chosen : UpgradeMark.Free);
    }

    public void ShowActionLabel(bool show) => actionLabel?.SetActive(show);
}
