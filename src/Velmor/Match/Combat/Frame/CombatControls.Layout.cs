/*
 * Builds one side of the battle frame from the measures: heading, power dial, card slots and hand.
 * Make anchors the side to its outer edge of the panel and then adds these parts in turn. Places
 * are given for the left side, counted inwards and down from the upper outer corner; Put, Line and
 * Corner mirror them for the right. The left side gets a hand of cards to choose from, the right
 * one only a card back with a counter.
 */
namespace Velmor.UI;

public sealed partial class CombatControls
{
    public Image factionLogo = null!;
    /// <summary>Only the opponent's.</summary>
    PresenceDot? presence;
    public Label factionName = null!, label = null!, change = null!;
    public Label overallPower = null!;
    public Army army = null!;
    public PowerDial powerSlider = null!;
    public CombatPanelCardSlot[] bombs = [];
    /// <summary>Only on phones.</summary>
    CombatPanelPowerDistribution? distribution;
    /// <summary>The player's cards to choose from.</summary>
    public CombatCardsPanelPresenter? hand;
    /// <summary>The back of the opponent's cards, with their number.</summary>
    Image? coveredHand;
    Label? enemyCombatCardsCount;
    Label numbers = null!;
    SceneObject numbersRow = null!, slotRow = null!;
    /// <summary>Not on phones.</summary>
    Image? abilitySign;
    Label? abilityName;

    const float CardHeight = 1.36f;

    bool isLeft;
    float cardStep;
    Vector2 dialAt, slotsAt;

    /// <summary>
    /// The x of slotsAt is negative on the right, hence the absolute value: on the desktop 384 -
    /// 160 leaves 224 on either side.
    /// </summary>
    float RoomForCards => Rect.Width - MathF.Abs(slotsAt.X);

    internal static CombatControls Make(SceneObject panel, bool isLeft, BattleMeasures measures)
    {
        SceneObject side = Skin.Group(panel, isLeft ? "Player" : "Opponent");
        (side.Rect.AnchorMin, side.Rect.AnchorMax) = isLeft ? (Vector2.Zero, new(0, 1)) : (new Vector2(1, 0), Vector2.One);
        (side.Rect.Pivot, side.Rect.SizeDelta, side.Rect.AnchoredPosition) = (isLeft ? Vector2.Zero : new(1, 0), new(measures.SideWidth, 0), default);
        var controls = side.Add<CombatControls>();
        (controls.isLeft, controls.cardStep) = (isLeft, measures.CardStep);
        // The side must be set by now: Put, Line and Corner read isLeft, and its default would
        // place everything as on the right.
        controls.AddHeading(measures);
        controls.AddPower(measures);
        controls.AddCards(measures);
        return controls;
    }

    void AddHeading(BattleMeasures measures)
    {
        bool isPhone = PlatformManager.IsMobile;
        float textFrom = measures.EmblemAt.X + measures.Emblem / 2 + (isPhone ? 6 : 10);
        factionLogo = Put(Skin.Picture(Object, "Emblem"), measures.EmblemAt, new(measures.Emblem));
        if (!isLeft) presence = PresenceDot.AddTo(factionLogo);
        // The numbers begin 50 before NumbersAt.X, on the desktop at 160, where the slots begin
        // too. The name stops 6 short of that, so from 62 it has 92 units and may shrink to fit.
        float numbersFrom = measures.NumbersAt.X - 50;
        factionName = Line(Skin.Title(Object, "Faction"), textFrom, isPhone ? 19 : 27.5f, new(numbersFrom - 6 - textFrom, 30), measures.NameSize);
        factionName.AutoSize = (9, measures.NameSize);
        label = Line(Skin.Text(Object, "Role"), textFrom, isPhone ? 33.5f : 45.5f, new(numbersFrom - 6 - textFrom, 15), 11);
        (label.Color, label.AutoSize) = (Palette.Faded, (7, 11));
        change = Line(Skin.Text(Object, "Change"), 20, 93, new(230, 54), 24);
        change.Font = "BodyBold";
        numbersRow = Skin.Group(Object, "Numbers");
        numbers = Line(Skin.Text(numbersRow, "Power"), numbersFrom, measures.NumbersAt.Y, new(110, 20), measures.NumbersSize);
        // The fixed places below suit the desktop side, which is 384 wide: the numbers end at 270,
        // and the ability's name runs from 297 to 381.
        if (isPhone) return;
        abilitySign = Put(Skin.Picture(numbersRow, "AbilitySign"), new(280, 34), new(24));
        abilityName = Line(Skin.Text(numbersRow, "Ability"), 297, 34, new(84, 20), 11);
        (abilityName.Font, abilityName.AutoSize) = ("BodyBold", (8, 11));
    }

    void AddPower(BattleMeasures measures)
    {
        powerSlider = PowerDial.Make(Object, measures.DialWidth, showsReach: PlatformManager.IsMobile);
        Put(powerSlider, measures.DialAt, new(measures.DialWidth, PowerDial.HeightFor(measures.DialWidth)));
        // Read after placing, so it is already mirrored and y counts upwards: on the desktop (82,
        // -104.5) on the left, (-82, -104.5) on the right.
        dialAt = powerSlider.Rect.AnchoredPosition;
        // Has to follow the dial, which it is given.
        if (isLeft && PlatformManager.IsMobile) distribution = CombatPanelPowerDistribution.Make(Object, powerSlider, measures);
    }

    void AddCards(BattleMeasures measures)
    {
        slotRow = Skin.Group(Object, "Slots");
        Corner(slotRow, measures.SlotsFrom, measures.Card with { X = measures.CardStep * MostCards });
        slotsAt = slotRow.Rect.AnchoredPosition;
        bombs = [.. Enumerable.Range(0, MostCards).Select(i =>
        {
            var slot = CombatPanelCardSlot.Make(slotRow, $"Slot{i + 1}", measures.Card);
            // Slots count from the outer edge on both sides, so the first one of the opponent is
            // the rightmost.
            Corner(slot.Object, new(i * measures.CardStep, 0), measures.Card);
            return slot;
        })];

        if (isLeft) AddHand(measures);
        else AddCoveredHand(measures);
    }

    void AddHand(BattleMeasures measures)
    {
        hand = CombatCardsPanelPresenter.Make(Object, "Hand", measures.HandCard);
        Corner(hand.Object, measures.HandFrom, new(measures.CardStep * 4, measures.HandCard * CardHeight));
        // Card and gap together make the step of the slots, on the desktop 43 + 7 = 50, so the
        // cards in the hand line up with the slots above them.
        var row = hand.Object.Get<HorizontalLayoutGroup>()!;
        (row.Spacing, row.ChildAlignment) = (measures.CardStep - measures.HandCard, Alignment.MiddleLeft);
    }

    void AddCoveredHand(BattleMeasures measures)
    {
        coveredHand = Skin.Picture(Object, "Hand", "BattleCardBack");
        Corner(coveredHand.Object, measures.HandFrom, new(measures.HandCard, measures.HandCard * CardHeight));
        SceneObject counter = Skin.Pill(coveredHand.Object, "Counter").Place(new(0.5f, 0), new(26, 16), new(0, 1));
        enemyCombatCardsCount = Skin.Text(counter, "Count", size: 10.5f);
        (enemyCombatCardsCount.Font, enemyCombatCardsCount.Color, enemyCombatCardsCount.Align) = ("BodyBold", Palette.Brass, Alignment.MiddleCenter);
    }

    /// <param name="at">its middle, from the upper corner at the outer edge</param>
    T Put<T>(T thing, Vector2 at, Vector2 size) where T : Component
    {
        // Pictures let the pointer through; the dial is placed here as well and keeps its own
        // setting.
        if (thing is Image image) image.TakesPointerHits = false;
        return thing.Place(new(isLeft ? 0 : 1, 1), size, new(isLeft ? at.X : -at.X, -at.Y));
    }

    Label Line(Label text, float from, float y, Vector2 size, float letters)
    {
        (text.Size, text.Align, text.Wrap) = (letters, isLeft ? Alignment.MiddleLeft : Alignment.MiddleRight, false);
        // Put wants the middle: a line from 62 that is 92 wide goes to 108. As the alignment is
        // mirrored too, the text starts at the outer end on both sides.
        return Put(text, new(from + size.X / 2, y), size);
    }

    /// <summary>Puts its upper outer corner there, so that it grows towards the middle.</summary>
    void Corner(SceneObject thing, Vector2 at, Vector2 size)
    {
        RectTransform rect = thing.Rect;
        // With both anchors on one point, SizeDelta is the full size and not a difference from the
        // parent's.
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new(isLeft ? 0 : 1, 1);
        (rect.SizeDelta, rect.AnchoredPosition) = (size, new(isLeft ? at.X : -at.X, -at.Y));
    }
}
