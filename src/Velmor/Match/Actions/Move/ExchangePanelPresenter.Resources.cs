/*
 * Chooses how much of each resource the unit takes along. The commands end in OnResourceChanged,
 * which clamps the amount and writes it to the slot; the slot's ValueChanged then calls
 * OnSliderChanged, which moves the models, updates the bar and remembers the amount. Nothing here
 * changes the resources of the unit or the hex: GetResources gives the difference that the rules
 * have to carry out.
 */
namespace Velmor.UI;

/// <summary>Goods.</summary>
public sealed partial class ExchangePanelPresenter
{
    /// <summary>The model that was dropped on the unit shows the loading already.</summary>
    bool loadedOnDrop;

    public void PassOneResourceToUnit(ResourceType resource) => Pass(resource, toUnit: true, all: false);
    public void PassOneResourceToField(ResourceType resource) => Pass(resource, toUnit: false, all: false);
    public void PassAllResourcesToUnit(ResourceType resource) => Pass(resource, toUnit: true, all: true);
    public void PassAllResourcesToField(ResourceType resource, bool withoutSound = false) => Pass(resource, toUnit: false, all: true, withoutSound);

    public void PassOneResourceToUnitOnDrop(ResourceType resource)
    {
        // Set only around this call: the slot changes within it, and MoveResources then sends no
        // second model.
        loadedOnDrop = true;
        PassOneResourceToUnit(resource);
        loadedOnDrop = false;
    }

    /// <summary>One more; when there is no more, all go back.</summary>
    public void PassOneResourceToUnitMaxUnload(ResourceType resource)
    {
        // With three to be had, clicks give 1, 2, 3 and then 0.
        if (exchangePanels[resource] is var slot && slot.Value == slot.MaxValue) PassAllResourcesToField(resource);
        else PassOneResourceToUnit(resource);
    }

    public void PassAllToUnit()
    {
        // Models still on their way arrive first, before new ones set out.
        FinishResourceMoveAnimation();
        foreach (ResourceType good in GameBoard.Goods) PassAllResourcesToUnit(good);
        // On standalone platforms this takes resources only; LoadEverything adds the workers
        // there.
        if (!PlatformManager.IsStandalone) LoadAllWorkersToMech();
    }

    public void PassAllToField(bool withoutSound = false)
    {
        FinishResourceMoveAnimation();
        foreach (ResourceType good in GameBoard.Goods) PassAllResourcesToField(good, withoutSound);
        if (!PlatformManager.IsStandalone) UnloadAllWorkersFromMech();
    }

    public void LoadEverything()
    {
        PassAllToUnit();
        // Where PassAllToUnit has loaded the workers already, none are left on the hex and this
        // does nothing.
        LoadAllWorkersToMech();
    }

    public void UnloadEverything()
    {
        PassAllToField();
        UnloadAllWorkersFromMech();
    }

    void Pass(ResourceType resource, bool toUnit, bool all, bool withoutSound = false)
    {
        if (!withoutSound) WorldSFXManager.PlaySound(toUnit ? SoundEnum.TransportLoad : SoundEnum.TransportUnload, AudioSourceType.Buttons);
        OnResourceChanged(resource, toUnit, all, 1);
    }

    public void OnResourceChanged(ResourceType resource, bool toUnit, bool exchangeAll, int multiplier)
    {
        // Without a container unit, or after a battle, when only workers go along, the amounts
        // stay as they are.
        if (context is { containerUnit: null } or { battleMode: true }) return;
        context.Piece?.ForceFinishMoveAnimation();
        if (!exchangePanels.TryGetValue(resource, out ExchangeSlot? slot)) return;
        // For everything the step is the maximum, which the clamp cuts to fit: at 2 of 5,
        // unloading all gives 2 - 5 = -3 and so 0, loading one gives 3.
        int change = exchangeAll ? slot.MaxValue : multiplier;
        int wanted = Math.Clamp(slot.Value + (toUnit ? change : -change), 0, slot.MaxValue);
        // An equal amount is not written again, but the listeners below are told all the same.
        if (wanted != slot.Value) slot.Value = wanted;
        OnResourceLoaded?.Invoke();
    }

    /// <summary>Another amount was chosen: the difference walks between hex and unit.</summary>
    public void OnSliderChanged(ResourceType resource)
    {
        int value = exchangePanels[resource].Value;
        // While data is restored, or while the bar shows another unit, no model walks and the
        // remembered amount stays.
        if (!restoreData && (!DragAndDrop || BarShowsUnit))
        {
            // Needs the old amount, so it comes before the line that overwrites it. From 1 to 3
            // two walk to the unit; from 1 to 0 one walks back.
            MoveResources(resource, value - context.previousStateOfSliders[resource]);
            if (DragAndDrop) DragAndDropBar.SetResourceAmount(resource, value);
            context.previousStateOfSliders[resource] = value;
        }
        ShowAllButton();
        OnResourceLoaded?.Invoke();
    }

    void MoveResources(ResourceType resource, int count)
    {
        // The sign of count gives the direction, negative meaning from the unit to the hex.
        if (loadedOnDrop || count == 0 || context.Piece is not { } piece || context.containerUnit!.position is not { } hex) return;
        Hub.GetGameHexPresenter(hex).ExchangeShowResourceMove(resource, piece.Transform.Position, fromUnit: count < 0, Math.Abs(count), lastAnimation: false);
    }

    void FinishResourceMoveAnimation()
    {
        if (context.field is { } hex) Hub.GetGameHexPresenter(hex).ForceResourceModelToFinishMove();
    }

    /// <summary>Shows what the unit carries and what lies beside it.</summary>
    public void UpdateResourceInfo()
    {
        // A unit without a hex has nothing beside it, so field and slots keep their values.
        if (context.battleMode || context.containerUnit is not { position: { } hex } unit) return;
        context.field = hex;
        foreach (ResourceType good in GameBoard.Goods) exchangePanels[good].SetSlider(unit.resources[good], hex.resources[good]);
    }

    /// <summary>What the rules have to move to the unit; negative amounts stay on the hex.</summary>
    public OrderedDictionary<ResourceType, int> GetResources()
    {
        OrderedDictionary<ResourceType, int> change = [];
        // If the unit has 1 and the slot says 3, the change is 2; if the slot says 0, it is -1.
        foreach (ResourceType good in GameBoard.Goods) change[good] = exchangePanels[good].Value - (context.containerUnit?.resources[good] ?? 0);
        return change;
    }

    /// <summary>The part of a pile that goes along, though the rules still have it on the hex.</summary>
    public int TakenFrom(GameHex hex, ResourceType resource) =>
        context is { battleMode: false, containerUnit: { } unit } && context.field == hex && unit.position == hex
            ? exchangePanels[resource].Value - unit.resources[resource] : 0;

    /// <summary>
    /// A resource of which there is none counts as loaded, since 0 equals its maximum.
    /// </summary>
    public bool AllResourcesLoaded() => exchangePanels.Values.All(slot => slot.Value == slot.MaxValue);
    /// <summary>How much of it goes along.</summary>
    public int ValueOf(ResourceType resource) => exchangePanels[resource].Value;
}
