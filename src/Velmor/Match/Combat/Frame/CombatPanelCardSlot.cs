namespace Velmor.UI;

/// <summary>Takes one combat card. Two shutters hide whether the other side has put one in.</summary>
public sealed partial class CombatPanelCardSlot : Component
{
    const float DoorSeconds = 1.5f, FlightSeconds = 0.2f;

    /// <summary>The card in it was clicked.</summary>
    public event Action<CombatPanelCardSlot>? SlotClicked;

    /// <summary>Holds no card.</summary>
    public bool IsAvailable { get; private set; } = true;

    /// <summary>A card may be put in or taken out.</summary>
    public void Use(bool use)
    {
        card.Interactable = use;
        plus.Object.SetActive(use);
    }

    /// <param name="cardPower">the value on the card, 2 to 5</param>
    public void SelectSlot(int cardPower)
    {
        value.Text = $"{cardPower}";
        SetCard(true);
    }

    public void DeselectSlot() => SetCard(false);

    /// <summary>The card is seen on its way from this place of the screen.</summary>
    public void FlyFrom(Vector3 place)
    {
        Vector3 home = card.Transform.LocalPosition;
        card.Transform.Position = place;
        card.Transform.TweenLocalPosition(home, FlightSeconds);
    }

    void SetCard(bool isThere)
    {
        Tweens.Complete(card.Transform);
        IsAvailable = !isThere;
        card.Object.SetActive(isThere);
    }

    /// <summary>Shut at once, or away.</summary>
    public void SetDoors(bool shut)
    {
        doors.SetActive(shut);
        SlideDoors(0);
    }

    public Tween OpenDoors() => Move(from: 0, to: 1).Done(() => doors.SetActive(false));

    public Tween CloseDoors()
    {
        doors.SetActive(true);
        SlideDoors(1);
        return Move(from: 1, to: 0);
    }

    Tween Move(float from, float to)
    {
        float open = from;
        return Tweens.To(() => open, share => SlideDoors(open = share), to, DoorSeconds, this).Ease(EaseKind.ExpoOut);
    }

    void OnCardClicked() => SlotClicked?.Invoke(this);
}
