namespace Velmor.UI;

/// <summary>The buttons of one action on a player mat, one for each option.</summary>
public abstract partial class PlayerActionPresenter : Component
{
    public Plate[] gainActionButton = [];
    /// <summary>The light around each option.</summary>
    public Image[] gainActionFrame = [];
    /// <summary>In the order in which they are paid.</summary>
    public Slot[] actionCost = [];
    /// <summary>What a click on each option means while one chooses an action.</summary>
    public UiEvent[] actionListeners = [];
    /// <summary>What a click on each option means while an upgrade is chosen.</summary>
    public UiEvent[] upgradeListeners = [];
    /// <summary>By option. A click on a closed one only tells why it is closed.</summary>
    public bool[] actionEnabled = new bool[2];
    /// <summary>Points at the round field that can be chosen now.</summary>
    public Image? guideline;

    public Player? player;

    /// <summary>An upgrade is being chosen: the option waits for a click on <see cref="upgradeListeners"/>.</summary>
    public virtual void ChangeModeToUpgrade(int index) { }
    public virtual void ChangeModeToNormal() { }

    /// <param name="interactable">a click still tells why the action is closed</param>
    public void DisableAllButtons(bool interactable) { }
    public void EnableAllButtons() { }

    /// <summary>Ticks off a cost.</summary>
    public virtual void PayResource(int index) { }
    /// <summary>A payment was taken back.</summary>
    public virtual void GetResource(int index) { }
    public virtual void OnPayResourceEnd() { }

    public void ProduceMill() { }
    public void ProduceRegular(int index) { }
    public void OnProduceEnded() { }

    /// <summary>Phones: darkens an option that cannot be chosen now.</summary>
    public void ShowInactiveActionOverlay(int actionIndex) { }
    public void HideInactiveActionOverlays() { }
}
