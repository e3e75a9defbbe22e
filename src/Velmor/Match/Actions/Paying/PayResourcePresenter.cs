/*
 * Runs the payment of one resource cost from the first offer until the picks are handed in.
 * ChangeLayoutForAction prepares the payment, switches the match to temporary counts and makes the
 * first offer. Clicks on hexes, kinds, cards and slots then change the selection or the picks, and
 * lead to Offer while pieces are due or to HandIn when the cost is met. The action receives the
 * picks in HandIn; until then the piles, the match counts, the mat and
 * GameController.resourcePayed just mirror them and have to be changed together. TidyUp takes the
 * display back.
 */
namespace Velmor.UI;

/// <summary>
/// Lets a person pay a cost in resources from the board, one piece with each click. Where the kind is free, the desktop asks
/// for the kind first and then for its piles; a phone asks for the hex first.
/// </summary>
public sealed partial class PayResourcePresenter : PaymentPresenter
{
    public delegate void PayResourceStart();
    public delegate void PayResourceEnd();

    public static event PayResourceStart? PayResourceStarted;
    public static event PayResourceEnd? PayResourceEnded;

    /// <summary>
    /// Static events hold on to their subscribers after a presenter is gone, so they are emptied
    /// when the app resets. A static constructor runs once, which adds this handler once.
    /// </summary>
    static PayResourcePresenter() => App.Resetting += () => (PayResourceStarted, PayResourceEnded) = (null, null);

    PayResource action = null!;
    ResourcePayment payment = null!;
    bool isPaid;
    /// <summary>The kind whose piles are offered.</summary>
    ResourceType resourceChoosen;
    /// <summary>Phones: the hex whose goods are offered.</summary>
    GameHexPresenter? selectedHex;

    static GameManager Match => GameController.GameManager;
    bool AsksForHexFirst => PlatformManager.IsMobile && action.AnyResource;

    /// <summary>The costs on the mat; an encounter has none there.</summary>
    PlayerActionPresenter? CostRow
    {
        get
        {
            // No row is found for an encounter or for a section outside the mat, which is why
            // callers use CostRow with a null test.
            int index = action.GetPlayer().currentMatSection;
            if (action.IsEncounter || index < 0 || index >= Hub.matPlayer.matSection.Count) return null;
            MatPlayerSectionPresenter section = Hub.matPlayer.matSection[index];
            // The factory section shows the cost at its top action, the other sections at their
            // bottom action.
            return index == MatPlayer.FactorySection ? section.topActionPresenter : section.downActionPresenter;
        }
    }

    /// <summary>Between two different goods the mat has a sign of its own.</summary>
    int CostOf(int pick) => action.DifferentResources ? 2 * pick : pick;

    public override void ChangeLayoutForAction(BaseAction action)
    {
        this.action = (PayResource)action;
        payment = new(this.action);
        (selectedHex, isPaid) = (null, false);
        GameController.resourcePayed = 0;
        // FirstKind searches the piles through payment, so payment has to exist by now.
        resourceChoosen = this.action.AnyResource ? FirstKind() : this.action.ResourceToPay;
        UsePool(true);
        Begin();
        // Starts without hexes. Offer fills them in and needs choice to be there already.
        choice = new(GameController.SelectionMode.PayResource, HexMarkers.MarkerType.PayResource, [], OnHexSelected);
        OfferCards();
        Offer();
        OfferFlight.To(choice.Hexes);
        // Forced means, for example, that 3 are due and the open piles hold exactly 3, or that the
        // one open pile holds at least 3. The cost is then paid without a click, unless clicks are
        // being explained.
        if (payment.IsForced && !EachClickIsExplained) AnswerByItself(PayRest);
        PayResourceStarted?.Invoke();
    }

    public override void EnableVisuals(bool enabled) => LightPiles(enabled);

    /// <summary>Food, unless the player has none to pay with.</summary>
    ResourceType FirstKind() => Array.Find([ResourceType.food, .. GameBoard.Goods], kind => payment.HexesWith(kind).Any());

    /// <summary>While pieces are picked, everything on the screen counts what is left.</summary>
    void UsePool(bool on)
    {
        if (on)
        {
            // The counts are filled from what the player owns before the mechanism is turned on,
            // so that picks are subtracted from the full amount.
            Match.SetTemporaryResources(action.GetPlayer().Resources(false));
            Match.SetTemporaryCombatCardsCount(action.GetPlayer().combatCards.Count);
        }
        Match.EnableTemporaryResourcesMechanism(on);
    }

    void OfferCards()
    {
        // IsAsked keeps a hand that is still open from being opened again when a returned piece
        // leads here.
        if (!payment.CanPickCard || Hand.IsAsked) return;
        Hand.Open(action.GetPlayer().combatCards);
        Hand.PayResourceMode(OnCombatCardSelected);
        Hand.FocusCards(true);
    }

    /// <summary>Lights what can be paid next.</summary>
    void Offer()
    {
        // The lights go out before the hexes change and come on afterwards, so that a hex dropping
        // out of the offer does not keep its light.
        LightPiles(false);
        choice!.Offer([.. action.GetPlayer().OwnedFields(false).Where(CanPayFrom).Select(Hub.GetGameHexPresenter)]);
        LightPiles(true);
        MapDarkness.Instance.Light(this, choice.Hexes);
        Hub.hexPointerController.SetHexesWithResource([.. choice.Hexes]);
        Speak();
    }

    bool CanPayFrom(GameHex hex) => AsksForHexFirst ? payment.KindsOn(hex).Any() : payment.CanPick(hex, resourceChoosen);

    void LightPiles(bool on)
    {
        foreach (GameHexPresenter hex in GetAvaliableHexes())
        {
            if (on) Hub.gameBoardPresenter.RevertResourcesLabels(hex);
            foreach (GameHexPresenter.HexResource pile in hex.resources)
            {
                ResourcePresenter view = hex.GetResourcePresenter(pile.resourceType)!;
                // Where the kind comes first, only piles of that kind are lit. For a fixed cost
                // resourceChoosen is the kind to pay, so the same test serves.
                bool isOffered = on && payment.CanPick(hex.GetGameHexLogic(), pile.resourceType) && (AsksForHexFirst || pile.resourceType == resourceChoosen);
                view.SetFocus(isOffered);
                // When the lights are turned off, nothing is in focus and nothing is faded either.
                view.FadeCount(on && !isOffered);
            }
        }
    }

    public void OnHexSelected(GameHexPresenter hex)
    {
        if (!IsOpen || payment.IsComplete) return;
        selectedHex = hex;
        if (!AsksForHexFirst)
        {
            PayFrom(hex, resourceChoosen);
            return;
        }
        // Counts what lies there, even kinds that may not be picked again. With two kinds left the
        // row opens, though one plate may be off; a single kind is paid at once.
        ResourceType[] there = [.. GameBoard.Goods.Where(kind => payment.LeftOn(hex.GetGameHexLogic(), kind) > 0)];
        if (there.Length == 1) PayFrom(hex, there[0]);
        else Speak();
    }

    /// <summary>The desktop looks for this kind from now on; on a phone the tapped hex gives it.</summary>
    void Choose(ResourceType kind)
    {
        resourceChoosen = kind;
        // On the desktop a new kind moves the offer to other hexes and pays nothing yet. On a
        // phone the hex is known, so the kind completes the pick.
        if (!AsksForHexFirst) Offer();
        else if (selectedHex != null && payment.CanPick(selectedHex.GetGameHexLogic(), kind)) PayFrom(selectedHex, kind);
    }

    void PayFrom(GameHexPresenter hex, ResourceType kind)
    {
        // Read before PayOne, which changes the picks. If 2 are due and the sole pile holds 5, the
        // first click pays both; after an earlier pick, the pieces are clicked one by one.
        bool neverHadChoice = payment.Picks.Count == 0 && payment.IsForced;
        PayOne(hex, kind);
        WorldSFXManager.PlaySound(SoundOf(kind), AudioSourceType.WorldSfx);
        if (neverHadChoice) PayRest();
        else if (payment.IsComplete) HandIn();
        else Offer();
    }

    /// <summary>What is left can only come from the piles that are left.</summary>
    void PayRest()
    {
        while (payment.Piles.FirstOrDefault() is { Hex: { } hex, Kind: var kind }) PayOne(Hub.GetGameHexPresenter(hex), kind);
        // Once the amount is met CanPick refuses every pile, so Piles is empty, FirstOrDefault
        // gives a null Hex and the loop ends.
        HandIn();
    }

    void PayOne(GameHexPresenter hex, ResourceType kind)
    {
        // The pick is entered in the payment, on the hex, in the match counts and, through
        // AfterPick, on the mat. OnResourceReturn undoes all of these.
        payment.Pick(hex.GetGameHexLogic(), kind);
        hex.UpdateTempResource(kind, increase: false);
        Match.UpdateTemporaryResource(kind, -1);
        AfterPick();
    }

    public void OnCombatCardSelected(CombatCard card)
    {
        // False as soon as one card is picked, so a second card is ignored. The card counts as one
        // piece of the cost.
        if (!payment.CanPickCard) return;
        payment.PickCard(card);
        Match.UpdateTemporaryCombatCardsCount(-1);
        Hand.StopChoosing();
        Hand.HideCombatCards();
        AfterPick();
        if (payment.IsComplete) HandIn();
        else Offer();
    }

    void AfterPick()
    {
        // Uses the count before it goes up, as the index of this pick. With different goods the
        // second pick has index 1 and lands at position 2, since the sign takes position 1.
        CostRow?.PayResource(CostOf(GameController.resourcePayed));
        GameController.resourcePayed++;
        Hub.OnUpdatePlayerStats();
    }

    void HandIn()
    {
        // Kept for TidyUp, which drops the picks when they were not accepted. A refusal is logged
        // and the step ends all the same.
        isPaid = payment.HandIn();
        if (!isPaid) Log.Error("PayDownAction error on action.SetResource");
        CostRow?.OnPayResourceEnd();
        PayResourceEnded?.Invoke();
        OnActionEnded();
    }

    /// <param name="index">the pick; on the desktop always the last one is taken back</param>
    public void OnResourceReturn(int index)
    {
        // A complete payment can no longer be taken back.
        if (!IsOpen || payment.IsComplete || index < 0 || payment.Picks.Count == 0) return;
        if (PlatformManager.IsStandalone) index = payment.Picks.Count - 1;
        if (index >= payment.Picks.Count) return;
        ResourceBundle pick = payment.TakeBack(index);
        // A card pick bears the hex of the character but takes nothing from it, so just the card
        // count goes up.
        if (pick.resourceType == ResourceType.combatCard) Match.UpdateTemporaryCombatCardsCount(1);
        else
        {
            Hub.GetGameHexPresenter(pick.gameHex).UpdateTempResource(pick.resourceType, increase: true);
            Match.UpdateTemporaryResource(pick.resourceType, 1);
        }
        // Lowered first, to reach the index that AfterPick used: from 2 paid pieces it falls to 1,
        // and CostOf(1) is given back.
        GameController.resourcePayed--;
        CostRow?.GetResource(CostOf(GameController.resourcePayed));
        // If the card came back, or the payment still has room for one, the hand is offered again.
        OfferCards();
        Hub.OnUpdatePlayerStats();
        Offer();
    }

    protected override void TidyUp()
    {
        LightPiles(false);
        // An accepted payment keeps the piles as they are shown; otherwise the picks existed on
        // the screen alone and are removed from it.
        if (!isPaid) ForgetPicks();
        Hub.hexPointerController.Clear();
        UsePool(false);
        base.TidyUp();
    }

    /// <summary>Nothing was paid: the piles show again what lies there.</summary>
    void ForgetPicks()
    {
        for (int i = 0; i < payment.Picks.Count; i++)
        {
            ResourceBundle pick = payment.Picks[i];
            // A card pick points at the character's hex, where its kind may have no presenter; the
            // null test passes over it.
            Hub.GetGameHexPresenter(pick.gameHex).GetResourcePresenter(pick.resourceType)?.UpdateTempResourceAfterMove(0);
            CostRow?.GetResource(CostOf(i));
        }
    }

    static SoundEnum SoundOf(ResourceType kind) => kind switch
    {
        ResourceType.oil => SoundEnum.UseOil,
        ResourceType.metal => SoundEnum.UseIron,
        ResourceType.food => SoundEnum.UseGrain,
        _ => SoundEnum.UseWood,
    };
}
