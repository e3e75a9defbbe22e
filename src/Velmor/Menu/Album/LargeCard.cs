/*
 * Builds the large view of one album card on the stage. Make turns a locked card into its darkened
 * picture with a hint and otherwise picks the layout by tab. Encounters and objectives are laid
 * out here, while factory cards and mats reuse the views of a match. The result is centred in its
 * parent, and Album animates it from there. Mat is also used for the small cells of the grid.
 */
namespace Velmor.UI;

/// <summary>A card of the album with its texts, as it lies on the table of a match.</summary>
static class LargeCard
{
    const float Ink = 14, RoomOfButton = 42;

    public static SceneObject Make(SceneObject parent, TabType tab, int number, Sprite? art)
    {
        AlbumDeck deck = AlbumDeck.All[(int)tab];
        // Comes before the choice of layout, so the texts of a locked card are not shown.
        if (!deck.IsUnlocked(number)) return Locked(parent, deck.Hint(number), art);
        return tab switch
        {
            TabType.EncounterCards => Encounter(parent, number, art),
            TabType.FactoryCards => Factory(parent, number),
            TabType.ObjectiveCards => Objective(parent, number, art),
            _ => Mat(parent, (PlayerMatType)(number - 1), 1.4f),
        };
    }

    static SceneObject Locked(SceneObject parent, string hint, Sprite? art)
    {
        SceneObject card = Skin.Group(parent, "Card").Place(new(0.5f), new(600, 400));
        AlbumObject.Lock(Skin.Painting(card, "Art", art));
        AlbumObject.AddHint(card, hint, 2.2f, 420);
        return card;
    }

    static SceneObject Encounter(SceneObject parent, int number, Sprite? art)
    {
        // Three columns start at 16, 245 and 474; each text is 229 - 18 = 211 wide, so the last
        // ends at 685 of 700.
        const float width = 700, height = 470, artHeight = 262, gap = 229;
        SceneObject card = Skin.Parchment(parent, "Card").Place(new(0.5f), new(width, height));
        Skin.Painting(card, "Art", art).At(10, 9, width - 20, artHeight);
        var content = new EncounterCard(number, null);
        for (int i = 0; i < 3; i++)
        {
            Label text = Skin.InkText(card, $"Option{i + 1}", Ink).At(16 + i * gap, artHeight + 20, gap - 18, 116);
            text.AutoSize = (8, Ink);
            // The texts count the options from 1, GetOption from 0.
            text.Text = GameController.GetEncounterOption(number, i + 1);
            ExchangeChips chips = ExchangeChips.Make(card, $"Chips{i + 1}", 18);
            chips.At(14 + i * gap, height - 62, gap - 14, 44);
            chips.Show(CardSigns.Price(content.GetOption(i)), CardSigns.Gain(content.GetOption(i)));
        }
        return card;
    }

    static SceneObject Factory(SceneObject parent, int number)
    {
        // The card has no button here, as take is null, so the room for one is cut from its
        // height.
        Vector2 size = FactoryCardView.SizeFor(1, 400) - new Vector2(0, RoomOfButton);
        SceneObject card = Skin.Group(parent, "Card").Place(new(0.5f), size);
        FactoryCardView.Make(card, new FactoryCard(number, null), size, take: null);
        // The view is laid out at its normal size and enlarged as a whole, which keeps its
        // proportions.
        card.Transform.LocalScale = new(1.8f, 1.8f, 1);
        return card;
    }

    static SceneObject Objective(SceneObject parent, int number, Sprite? art)
    {
        const float width = 430, height = 450, artHeight = 270;
        SceneObject card = Skin.Parchment(parent, "Card").Place(new(0.5f), new(width, height));
        // The picture ends at 279 and the title starts at 288; the description ends at 270 + 58 +
        // 106 = 434 of 450.
        Skin.Painting(card, "Art", art).At(10, 9, width - 20, artHeight);
        Label title = Skin.InkText(card, "Title", 28, align: Alignment.MiddleLeft).At(20, artHeight + 18, width - 40, 36);
        title.Text = GameController.GetObjectiveTitle(number);
        title.Font = "Headline";
        title.Wrap = false;
        // A long title may not wrap, so it shrinks down to 14 instead.
        title.AutoSize = (14, 28);
        Label text = Skin.InkText(card, "Text", 16).At(20, artHeight + 58, width - 40, 106);
        (text.Text, text.AutoSize) = (GameController.GetObjectiveDescription(number), (10, 16));
        return card;
    }

    /// <summary>The mat of a match, as large as wanted, under its name.</summary>
    public static SceneObject Mat(SceneObject parent, PlayerMatType type, float scale)
    {
        const float matWidth = 628, matHeight = 106, heading = 34;
        SceneObject card = Skin.Group(parent, "Card").Place(new(0.5f), new(matWidth * scale, (matHeight + heading) * scale));
        Label name = Skin.Title(card, "Name").At(2 * scale, 0, matWidth * scale, heading * scale);
        name.Text = Texts.Get($"PlayerMat/{type}");
        name.Size = 24 * scale;
        name.Align = Alignment.MiddleLeft;
        name.Color = Palette.Light;
        MatPlayerPresenter mat = MatPlayerPresenter.PreviewTemplate.Make(card);
        // Scaling works from the centre, so the unscaled mat is shifted by half of what it gains.
        // At 1.4 that is 628 * 0.4 / 2 = 125.6, which brings its left edge back to 0, and its top
        // lies at 47.6, just under the heading. Below 1 the shift is negative.
        mat.At(matWidth * (scale - 1) / 2, heading * scale + matHeight * (scale - 1) / 2, matWidth, matHeight);
        mat.Transform.LocalScale = new(scale, scale, 1);
        mat.UpdateMat(new MatPlayer(null, type));
        return card;
    }
}
