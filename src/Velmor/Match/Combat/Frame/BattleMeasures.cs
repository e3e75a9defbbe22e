namespace Velmor.UI;

/// <summary>
/// Sizes and places in the battle frame. Places are counted from its upper left corner to the middle of the thing; the opponent's side
/// is the mirror image.
/// </summary>
sealed record BattleMeasures
{
    const float PhoneWidest = 820, PhoneMiddle = 150, PhoneEdge = 16, NarrowSide = 300;
    const int CardValues = 4;

    public required float Width, Height, Bottom, Middle;
    /// <summary>How high mechs stand on the ledge; other pieces keep their proportion.</summary>
    public required float MechHeight;
    public required float Emblem, NameSize, NumbersSize, TotalSize;
    public required Vector2 EmblemAt, NumbersAt;
    public required float DialWidth;
    public required Vector2 DialAt;
    /// <summary>The corner of the first slot and of the hand.</summary>
    public required Vector2 SlotsFrom, HandFrom;
    public required Vector2 Card;
    public required float CardStep, HandCard;
    public required Vector2 ButtonAt, ButtonSize;

    public float SideWidth => (Width - Middle) / 2;

    /// <param name="parent">fills the whole canvas</param>
    public static BattleMeasures For(SceneObject parent) => PlatformManager.IsMobile ? Phone(parent.Rect.Width) : Desktop;

    static readonly BattleMeasures Desktop = new()
    {
        Width = 944, Height = 200, Bottom = 8, Middle = 176,
        MechHeight = 168,
        Emblem = 36, EmblemAt = new(34, 37), NameSize = 18, NumbersAt = new(210, 34), NumbersSize = 14, TotalSize = 54,
        DialWidth = 136, DialAt = new(82, 104.5f),
        SlotsFrom = new(160, 60), HandFrom = new(160, 129), Card = new(45, 61), CardStep = 50, HandCard = 43,
        ButtonAt = new(88, 141), ButtonSize = new(160, 46),
    };

    /// <summary>As wide as the screen allows.</summary>
    static BattleMeasures Phone(float canvasWidth)
    {
        float width = Math.Min(canvasWidth - PhoneEdge, PhoneWidest), side = (width - PhoneMiddle) / 2;
        bool isNarrow = side < NarrowSide;
        float dial = isNarrow ? 96 : 122, cardsFrom = dial + 26, step = Math.Min(46, (side - cardsFrom + 4) / CardValues), card = step - 4;
        return new()
        {
            Width = width, Height = 176, Bottom = 6, Middle = PhoneMiddle,
            MechHeight = 124,
            Emblem = 28, EmblemAt = new(28, 26), NameSize = 17, NumbersAt = new(isNarrow ? side - 44 : cardsFrom + 50, 24), NumbersSize = 15, TotalSize = 50,
            DialWidth = dial, DialAt = new(14 + dial / 2, 115 - PowerDial.HeightFor(dial) / 2),
            SlotsFrom = new(cardsFrom, 46), HandFrom = new(cardsFrom, 110), Card = new(card, card * 61 / 45), CardStep = step, HandCard = card,
            ButtonAt = new(PhoneMiddle / 2, 141), ButtonSize = new(PhoneMiddle - 16, 50),
        };
    }
}
