/*
 * Builds one cell of the album grid, clickable whether the card is unlocked or not. Make asks the
 * deck for the state of the card: an unlocked one gets its number, a locked one is darkened and
 * carries a sign and a hint. Lock and AddHint also serve the large view of a locked card.
 */
namespace Velmor.UI;

/// <summary>One card of the album: its picture and number, or what has to be done for it.</summary>
sealed class AlbumObject : Component
{
    static readonly Color additionalLockColor = new(82 / 255f, 82 / 255f, 82 / 255f);

    public Button Button { get; private set; } = null!;

    public static AlbumObject Make(SceneObject grid, int number, AlbumDeck deck, Sprite? art, Action clicked)
    {
        SceneObject cell = Skin.Group(grid, $"Card{number}");
        var card = cell.Add<AlbumObject>();
        bool unlocked = deck.IsUnlocked(number);
        Painting painting = Skin.Painting(cell, "Art", art);
        card.Button = cell.Add<Button>();
        cell.Add<Image>().Color = Color.Clear;
        // The tint has to reach the picture, as the image on the cell itself is clear.
        card.Button.Target = painting.Picture;
        // A locked card can still be clicked, but does not darken under the finger.
        card.Button.Tints = unlocked ? ControlTints.None with { Pressed = new(0.8f, 0.8f, 0.8f) } : ControlTints.None;
        card.Button.Click.Bind(clicked);
        if (unlocked) AddNumber(cell, number);
        else
        {
            Lock(painting);
            AddHint(cell, deck.Hint(number), 1, deck.Cell.X);
        }
        return card;
    }

    /// <summary>Brown and dark.</summary>
    public static void Lock(Painting painting) => (painting.Picture.Look, painting.Picture.Color) = (Look.Sepia, additionalLockColor);

    /// <summary>
    /// All measures grow with scale, while width is given in final size. For 2.2 and 420 the sign
    /// is 61.6 wide and the text 420 - 30.8 = 389.2.
    /// </summary>
    public static void AddHint(SceneObject card, string text, float scale, float width)
    {
        Image sign = Skin.Picture(card, "Lock", "Lock").Place(new(0.5f), new(28 * scale), new(0, 20 * scale));
        Label hint = Skin.Text(card, "Hint", size: 11 * scale).Place(new(0.5f), new(width - 14 * scale, 46 * scale), new(0, -20 * scale));
        (hint.Text, hint.Align, hint.AutoSize) = (text, Alignment.UpperCenter, (7 * scale, 11 * scale));
        // Sign and text lie over the card and must let clicks through to it.
        sign.TakesPointerHits = hint.TakesPointerHits = false;
    }

    static void AddNumber(SceneObject cell, int number)
    {
        SceneObject pill = Skin.Pill(cell, "Number").Place(default, new(28, 18), new(20, 15));
        Label text = Skin.Text(pill, "Text", size: 11);
        text.Text = $"{number}";
        text.Font = "BodyBold";
        text.Color = Palette.Brass;
        text.Align = Alignment.MiddleCenter;
    }
}
