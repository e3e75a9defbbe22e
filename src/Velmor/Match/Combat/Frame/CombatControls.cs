/*
 * Shows one side's faction, dial, card slots and hand, and rearranges them as a battle moves on.
 * SetUp has to come first, because the texts, the ability and the preparation read Player. Then
 * Change serves a question, ShowPreparation the choice of power and cards, and ShowResult what was
 * played. These three go through Arrange, which also hides the hand, so ShowHand(true) only lasts
 * when called after them. ShowPreparation also sets slotCount, on which Slots and the later
 * ShowResult depend.
 */
namespace Velmor.UI;

/// <summary>One side of the battle frame: who fights, with which power and with which cards.</summary>
public sealed partial class CombatControls : Component
{
    /// <summary>A character, four mechs and an ability.</summary>
    public const int MostCards = 6;
    /// <summary>
    /// From this many slots on, the row is scaled to fit RoomForCards, whether or not a result is
    /// shown.
    /// </summary>
    const int SmallFrom = 5;

    /// <summary>How a result enlarges the cards that were played.</summary>
    const float ResultScale = 61f / 45, ResultDrop = 18, ResultSeconds = 0.5f;

    static readonly Color unlocked = new(1, 0.875f, 0, 0.875f), locked = new(0.62f, 0.6f, 0.58f, 0.9f), lockedSign = new(0.55f, 0.55f, 0.55f, 0.8f);

    int slotCount;

    public Player Player { get; private set; } = null!;

    /// <summary>The slots that the side may fill.</summary>
    public IEnumerable<CombatPanelCardSlot> Slots => bombs.Take(slotCount);

    /// <summary>Everything that stays the same through the whole battle.</summary>
    public void SetUp(Player player, GameHex battlefield)
    {
        Player = player;
        // Ends a running animation of the logo first, which could otherwise overwrite the scale
        // set below.
        Tweens.Complete(factionLogo.Transform);
        factionLogo.Sprite = GameController.factionInfo[player.matFaction.faction].logo;
        factionLogo.Transform.LocalScale = Vector3.One;
        presence?.Watch(player.matFaction.faction);
        // Takes back the faded colour that Lose leaves on the name.
        factionName.Color = Palette.Brass;
        army.Show(player, battlefield);
        UpdateTexts();
    }

    /// <summary>Writes everything that depends on the language.</summary>
    public void UpdateTexts()
    {
        Faction faction = Player.matFaction.faction;
        string role = Texts.Get(Player == GameController.GameManager.combatManager.attacker ? "GameScene/Attacker" : "GameScene/Defender");
        factionName.Text = GameController.GetNameAmongFriends(faction);
        // When the upper line already shows the faction's own name, only the role stands here;
        // otherwise the faction is added, so that it can still be told.
        label.Text = factionName.Text == GameController.GetFactionName(faction) ? role : $"{GameController.GetFactionName(faction)}  ·  {role}";
        ShowAbility();
    }

    void ShowAbility()
    {
        if (abilitySign == null) return;
        var ability = CombatAbility.Of(Player);
        (abilitySign.Sprite, abilityName!.Text) = (ability.Sign, ability.Title);
        (abilitySign.Color, abilityName.Color) = ability.IsUnlocked ? (Color.White, unlocked) : (lockedSign, locked);
    }

    /// <summary>For a question: only what the answer changes.</summary>
    public string Change
    {
        set
        {
            Arrange(question: true, numbers: false);
            change.Text = value;
        }
    }

    /// <summary>The side gets ready: power and cards are still to be chosen, or hidden.</summary>
    public void ShowPreparation()
    {
        Arrange(question: false, numbers: true);
        numbers.Text = $"<sprite name=Power> {Player.Power}   <sprite name=CombatCard> {Player.combatCards.Count}";
        // The dial limits this to its own number of steps, while the text above gives the full
        // power.
        powerSlider.Reach = Player.Power;
        // Has to precede PlaceFor, which works out the scale of the row from slotCount.
        SetSlots(GameController.GameManager.combatManager.GetPlayerCombatUnitsCount(Player));
        PlaceFor(result: false, 0);
    }

    /// <summary>What was played takes the room of the hand.</summary>
    public void ShowResult(float seconds = ResultSeconds)
    {
        Arrange(question: false, numbers: false);
        PlaceFor(result: true, seconds);
    }

    /// <summary>
    /// Dial and slots give way to a question, so exactly one of the two groups is active.
    /// </summary>
    void Arrange(bool question, bool numbers)
    {
        change.Object.SetActive(question);
        powerSlider.Object.SetActive(!question);
        slotRow.SetActive(!question);
        numbersRow.SetActive(numbers);
        ShowHand(false);
    }

    public void ShowHand(bool show)
    {
        hand?.Object.SetActive(show);
        distribution?.Object.SetActive(show);
        if (coveredHand == null) return;
        // Without cards there is no pile to show, but the count is still written, with two digits:
        // 3 becomes "03".
        coveredHand.Object.SetActive(show && Player.combatCards.Count > 0);
        enemyCombatCardsCount!.Text = $"{Player.combatCards.Count:00}";
    }

    void SetSlots(int count)
    {
        slotCount = Math.Min(count, MostCards);
        // Runs over all slots, not just the active ones, so that no card or shut door is left from
        // an earlier battle.
        for (int i = 0; i < MostCards; i++)
        {
            bombs[i].Object.SetActive(i < slotCount);
            bombs[i].DeselectSlot();
            bombs[i].SetDoors(false);
        }
    }

    void PlaceFor(bool result, float seconds)
    {
        bool isCrowded = slotCount >= SmallFrom;
        // Four slots get scale 1, or about 1.36 for a result. Five get RoomForCards / (5 *
        // cardStep), so their row is exactly as wide as the room. The divisor cannot be 0, since a
        // crowded row has at least SmallFrom slots.
        float scale = isCrowded ? RoomForCards / (slotCount * cardStep) : result ? ResultScale : 1, drop = result ? ResultDrop : 0;
        // A move still running from an earlier call would go on pulling the row and the dial away
        // from their new places.
        Tweens.Kill(slotRow.Transform);
        Tweens.Kill(powerSlider.Transform);
        Vector2 dial = dialAt - new Vector2(0, drop), cards = slotsAt - new Vector2(0, drop);
        if (seconds == 0)
        {
            slotRow.Transform.LocalScale = new(scale);
            (powerSlider.Rect.AnchoredPosition, slotRow.Rect.AnchoredPosition) = (dial, cards);
            return;
        }
        slotRow.Transform.TweenScale(scale, seconds);
        slotRow.Rect.TweenAnchoredPosition(cards, seconds);
        powerSlider.Rect.TweenAnchoredPosition(dial, seconds);
    }

    /// <summary>Puts these cards into the slots and empties the others.</summary>
    public void SetCards(IReadOnlyList<CombatCard> cards)
    {
        // Cards beyond MostCards are ignored; with two cards, slots 0 and 1 are filled and 2 to 5
        // emptied.
        for (int i = 0; i < MostCards; i++)
        {
            if (i < cards.Count) bombs[i].SelectSlot(cards[i].CombatBonus);
            else bombs[i].DeselectSlot();
        }
    }

    public void SetDoors(bool shut)
    {
        foreach (CombatPanelCardSlot slot in bombs) slot.SetDoors(shut);
    }

    public void SetPower(int total) => overallPower.Text = $"{total}";

    /// <summary>The side has lost.</summary>
    public Tween Lose(float seconds, float pace)
    {
        factionName.Color = Palette.Faded;
        // The fall and the darkening start together; the caller gets one tween for both.
        return Tweens.Sequence(this).Append(army.Fall(pace)).Join(army.Darken(seconds));
    }

    /// <summary>The side has won.</summary>
    public Tween Win(float pace) => army.Cheer(pace);
}
