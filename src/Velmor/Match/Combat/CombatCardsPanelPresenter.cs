using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>
/// A hand of combat cards: one button for each value, with the number of cards that can still be played. Chosen cards are
/// locked, so that nobody plays one twice.
/// </summary>
public sealed partial class CombatCardsPanelPresenter : Component
{
    /// <summary>What a clicked card is for.</summary>
    public enum PayMode { None, Card, Resource, Battle }

    const int Values = 4, LowestValue = 2;

    readonly CardButton[] bombs = new CardButton[Values];
    readonly int[] counters = new int[Values];
    readonly HashSet<CombatCard> cardsLocked = [];
    /// <summary>The owner's own list, so that it is always up to date.</summary>
    List<CombatCard>? combatCards;
    internal IReadOnlyList<CombatCard>? Cards => combatCards;
    Action<CombatCard>? picked;
    PayMode payMode;
    bool focused;

    /// <summary>A card can be clicked now.</summary>
    public bool IsAsked => focused;

    /// <summary>The backs of the cards, while others may see the window.</summary>
    internal SceneObject? ammoCover { get; private set; }
    /// <summary>The glow around the hand.</summary>
    SceneObject? activeLight;

    static bool WaitsForCards => GameController.GameManager is { IsMultiplayer: true } && MultiplayerController.Instance.WaitingForCombatCards;

    /// <summary>Shows another hand. A payment that runs with the same hand goes on.</summary>
    public void SetCards(List<CombatCard>? cards, IEnumerable<CombatCard>? locked = null)
    {
        bool isOther = locked != null || payMode is PayMode.None or PayMode.Battle || !ReferenceEquals(cards, combatCards);
        if (!ReferenceEquals(cards, combatCards) && SharedDevice.IsShared) ammoCover?.SetActive(true);   // the next player's
        combatCards = cards;
        if (isOther && !WaitsForCards)
        {
            StopChoosing();
            if (locked != null) cardsLocked.UnionWith(locked);
        }
        Refresh();
    }

    public void Refresh()
    {
        if (combatCards == null) return;
        Array.Clear(counters);
        foreach (CombatCard card in combatCards)
            if (!cardsLocked.Contains(card)) counters[card.CombatBonus - LowestValue]++;
        for (int i = 0; i < Values; i++) bombs[i].Show(counters[i], focused);
    }

    public void PayCardMode(Action<CombatCard> picked) => Choose(PayMode.Card, picked);
    /// <summary>A card may stand in for a resource.</summary>
    public void PayResourceMode(Action<CombatCard> picked) => Choose(PayMode.Resource, picked);
    public void BattleMode(Action<CombatCard> picked) => Choose(PayMode.Battle, picked);

    void Choose(PayMode mode, Action<CombatCard> picked) => (payMode, this.picked) = (mode, picked);

    /// <summary>Lets the cards be clicked, or no longer.</summary>
    public void FocusCards(bool focus)
    {
        focused = focus;
        activeLight?.SetActive(focus && combatCards is { Count: > 0 });
        Refresh();
    }

    /// <summary>Ends whatever cards were being chosen for, and frees all of them.</summary>
    public void StopChoosing()
    {
        (payMode, picked) = (PayMode.None, null);
        cardsLocked.Clear();
        FocusCards(false);
    }

    public void LockCard(CombatCard card)
    {
        cardsLocked.Add(card);
        Refresh();
    }

    public void UnlockCard(CombatCard card)
    {
        cardsLocked.Remove(card);
        Refresh();
    }

    public void UnlockAllCards()
    {
        cardsLocked.Clear();
        Refresh();
    }

    /// <param name="power">the value on the card, 2 to 5</param>
    public void BombClicked(int power)
    {
        if (GetCard(power) is { } card) picked?.Invoke(card);
    }

    /// <param name="power">the value on the card; there is none below 2 and above 5</param>
    internal Button? ButtonOf(int power) => bombs.ElementAtOrDefault(power - LowestValue)?.Object.Get<Button>();

    /// <summary>Where a card of this value lies on the screen.</summary>
    public Vector3 PlaceOf(CombatCard card) => bombs[card.CombatBonus - LowestValue].Transform.Position;

    CombatCard? GetCard(int power) => combatCards?.Find(card => card.CombatBonus == power && !cardsLocked.Contains(card));

    /// <summary>Opens the hand. Where several people share the device it shows its backs first.</summary>
    public void Open(List<CombatCard> cards)
    {
        const float OpeningTime = 0.2f;
        SetCards(cards);
        ammoCover?.SetActive(SharedDevice.IsShared);
        if (Object.ActiveSelf) return;
        Object.SetActive(true);
        Transform.LocalScale = Vector3.One with { Y = 0.3f };
        Transform.TweenScaleY(1, OpeningTime).Unscaled();
    }

    /// <summary>Turns the cards over for their owner.</summary>
    public void ShowCombatCards()
    {
        if (GameController.Instance.device.IsWith(GameController.PlayerShown)) ammoCover?.SetActive(false);
    }

    /// <summary>Keeps the cards from the eyes of others. While one of them is wanted, their backs stay.</summary>
    public void HideCombatCards()
    {
        if (focused && SharedDevice.IsShared) ammoCover?.SetActive(true);
        else Object.SetActive(false);
    }

    /// <summary>Only the backs can be seen.</summary>
    public bool AmmoCardsInvisible() => ammoCover is { ActiveInHierarchy: true };
}
