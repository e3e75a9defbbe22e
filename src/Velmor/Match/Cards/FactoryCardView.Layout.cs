/*
 * Measures, places and builds the cards of the factory row. SizeFor gives one size for all, from
 * which Make lays out picture, number, price, gain and button; Arrange then puts the row's
 * children side by side. Size and layout share PictureHeight, so both must keep using it. MakeBack
 * gives a plain back that Arrange places in the same way.
 */
namespace Velmor.UI;

sealed partial class FactoryCardView
{
    const float Gap = 8, Widest = 164, HighestPicture = 104, Frame = 7, BelowPicture = 172;
    /// <summary>Narrower cards show signs in place of words.</summary>
    const float RoomForWords = 145;
    static readonly Color warm = Color.Hex("#FFC96B") with { A = 0.6f };

    /// <summary>The size of each of so many cards, side by side in this width.</summary>
    public static Vector2 SizeFor(int count, float room)
    {
        // So many cards have one gap fewer between them. In a room of 884, five cards could be
        // 170.4 wide and are held at 164; six become about 140.7, too narrow for words.
        float width = Math.Min(Widest, (room - Gap * (count - 1)) / count);
        return new(width, PictureHeight(width) + BelowPicture);
    }

    /// <summary>
    /// The frame is taken off at both sides first: a width of 164 gives 150 * 0.68 = 102, and thus
    /// a card 274 high.
    /// </summary>
    static float PictureHeight(float width) => Math.Min(HighestPicture, (width - 2 * Frame) * 0.68f);

    /// <summary>Places the cards of a row from left to right.</summary>
    public static void Arrange(SceneObject row, Vector2 size)
    {
        int count = row.Transform.ChildCount;
        // The last card has no gap after it: five cards of 164 need 5 * 172 - 8 = 852. Places
        // follow the order of the children, so a replaced card needs its old sibling index.
        row.Rect.SizeDelta = new(count * (size.X + Gap) - Gap, size.Y);
        for (int i = 0; i < count; i++) row.Transform.GetChild(i).Object.At(i * (size.X + Gap), 0, size.X, size.Y);
    }

    /// <param name="take">none for a card that somebody else has taken</param>
    public static FactoryCardView Make(SceneObject row, FactoryCard card, Vector2 size, Action? take) => new Template<FactoryCardView>(_ =>
    {
        (float width, float height) = (size.X, size.Y);
        var view = Skin.Group(row, $"Card{card.CardId}").Add<FactoryCardView>();
        // Pointing at the card lifts only this sheet, so the place that Arrange gave to the card
        // itself stays untouched.
        view.sheet = Skin.Group(view.Object, "Sheet");
        // Reaches 46 beyond the sheet on all sides, and is made before the ground so that it
        // shines out from behind it.
        view.light = Skin.Picture(view.sheet, "Light", "Shine").Fill(-46, -46, -46, -46);
        (view.light.KeepAspect, view.light.TakesPointerHits, view.light.Color) = (false, false, warm);
        view.light.Object.SetActive(false);
        view.ground = Skin.Parchment(view.sheet, "Ground").Get<Image>()!;

        float picture = PictureHeight(width);
        Sprite? painting = AssetBundleManager.LoadAssetBundle(AssetBundleManager.BUNDLE_GRAPHIC_FACTORY)?.Sprite($"factory_{card.CardId:00}");
        painting?.Prepare();   // before the card has risen
        Skin.Painting(view.sheet, "Picture", painting).At(Frame, 6, width - 2 * Frame, picture);
        view.AddNumber(card);
        view.AddActions(card, width, picture);
        // Without an action there is neither button nor pointer trigger, so the card does not rise
        // or light up.
        if (take != null) view.AddButton(take, width, height);
        return view;
    }).Make(row);

    void AddNumber(FactoryCard card)
    {
        Image medal = Skin.Picture(sheet, "Number", "MedallionDark").At(8, 7, 30, 30);
        medal.TakesPointerHits = false;
        Label number = Skin.Text(medal.Object, "Text", size: 12).Fill(0, 1, 0, 0);
        number.Text = $"{card.CardId}";
        number.Font = "BodyBold";
        number.Color = Palette.Brass;
        number.Align = Alignment.MiddleCenter;
    }

    void AddActions(FactoryCard card, float width, float picture)
    {
        // Everything below the picture hangs on y. With a picture of 102, y is 116: price at 116,
        // gain at 157, line at 193, move at 197 to 217, and the button of a card 274 high at 232.
        float signs = width > 110 ? 18 : 14, y = picture + 14;
        ExchangeChips price = ExchangeChips.Make(sheet, "Price", signs).At(2, y, width - 4, 30);
        ExchangeChips gain = ExchangeChips.Make(sheet, "Gain", signs).At(2, y + 41, width - 4, 30);
        // Given no gains, the chips draw no arrow of their own; the turned one below joins the two
        // stacked rows instead.
        price.Show(CardSigns.PriceUnits(card.ActionTop));
        gain.Show("", CardSigns.GainUnits(card.ActionTop));
        Image arrow = Skin.Picture(sheet, "Arrow", "ChipArrow").At(width / 2 - 9, y + 29, 18, 13);
        (arrow.Transform.LocalEulerAngles, arrow.TakesPointerHits) = (new(0, 0, -90), false);
        // The label begins where the arrow ends, at width / 2 + 9, and stops 7 before the edge of
        // the card.
        if (card.CardId == GainWorker.WorkerAtMechCard)
        {
            Label place = Skin.InkText(sheet, "Place", 10, align: Alignment.MiddleLeft).At(width / 2 + 9, y + 27, width / 2 - 16, 16);
            (place.Term, place.Wrap, place.AutoSize) = ("Cards/AtAMech", false, (6, 10));
        }
        Skin.Stretched(sheet, "Line", "Separator").At(14, y + 77, width - 28, 2);
        Label move = Skin.InkText(sheet, "Move", 11, align: Alignment.MiddleCenter).At(4, y + 81, width - 8, 20);
        (move.Wrap, move.AutoSize) = (false, (7, 11));
        string step = RichTextHelper.GetSpriteTag("Move");
        move.Write(() => width > RoomForWords ? $"{step} {Texts.Get("Cards/OnePieceOneStep")}" : $"{step} 1 {RichTextHelper.GetSpriteTag("Speed")} +1");
    }

    void AddButton(Action take, float width, float height)
    {
        TakeButton = Skin.Button(sheet, "Take", "Cards/Take").At(10, height - 42, width - 20, 34);
        TakeButton.Label.AutoSize = (9, 15);
        TakeButton.Click.Bind(take);
        var pointer = Object.Add<PointerTrigger>();
        pointer.Enter.Bind(_ => OnPointerCame());
        pointer.Exit.Bind(OnPointerLeft);
    }

    /// <summary>A card that others look at.</summary>
    public static SceneObject MakeBack(SceneObject row)
    {
        // Carries no FactoryCardView, so ButtonOf finds no button on a back.
        SceneObject back = Skin.Stretched(row, "Back", "FactoryCardBack").Object;
        Skin.MedalSign(back, "Sign", 56, "FactoryCard");
        return back;
    }
}
