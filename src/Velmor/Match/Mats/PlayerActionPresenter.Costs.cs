namespace Velmor.UI;

/// <summary>What was paid and what worked is ticked off while the action runs.</summary>
public abstract partial class PlayerActionPresenter
{
    /// <summary>Ticks off a cost.</summary>
    public virtual void PayResource(int index) => Tick(index, true);

    /// <summary>A payment was taken back.</summary>
    public virtual void GetResource(int index) => Tick(index, false);

    /// <summary>The ticks stay until the section is drawn anew.</summary>
    public virtual void OnPayResourceEnd() { }

    /// <summary>Everything is paid and over: the costs turn grey without ticks.</summary>
    protected void SpendCosts()
    {
        foreach (Slot cost in actionCost)
        {
            cost.IsDone = true;
            cost.Tick.Object.SetActive(false);
        }
    }

    void Tick(int index, bool isPaid)
    {
        if (index >= 0 && index < actionCost.Length) actionCost[index].IsDone = isPaid;
    }

    /// <summary>The mill has produced.</summary>
    public virtual void ProduceMill() { }

    /// <summary>The workers of another hex have produced.</summary>
    public void ProduceRegular(int index)
    {
        foreach (GainSigns gain in gains) gain.Use(index);
    }

    /// <summary>Phones: an option that cannot be chosen now lies in the dark.</summary>
    public void ShowInactiveActionOverlay(int actionIndex)
    {
        if (PlatformManager.IsMobile && actionIndex < gainActionButton.Length) SetLook(actionIndex, OptionLook.Closed);
    }

    public void HideInactiveActionOverlays()
    {
        if (!PlatformManager.IsMobile) return;
        for (int i = 0; i < gainActionButton.Length; i++)
            if (actionEnabled[i]) SetLook(i, OptionLook.Open);
    }
}
