namespace Velmor.UI;

/// <summary>All cards of one value in a hand, as one card with their number.</summary>
public sealed class CardButton : Component
{
    const float Height = 1.36f, MissingOpacity = 0.3f;

    Button button = null!;
    Label count = null!;
    SceneObject counter = null!;
    UiGroup look = null!;

    /// <summary>A card alone has no counter, and on a phone a value that one does not hold keeps its place.</summary>
    public void Show(int cards, bool choosable)
    {
        count.Text = $"{cards:00}";
        counter.SetActive(cards > 1);
        Object.SetActive(cards > 0 || PlatformManager.IsMobile);
        look.Alpha = cards > 0 ? 1 : MissingOpacity;
        button.Interactable = choosable && cards > 0;
    }

    /// <summary>One side of a card.</summary>
    public static Image Picture(SceneObject parent, string name, string side, float width) =>
        Skin.Picture(parent, name, side).Sized(width, width * Height);

    public static CardButton Make(SceneObject parent, int value, float width, Action clicked)
    {
        Image picture = Picture(parent, $"Card{value}", "BattleCard", width);
        var card = picture.Object.Add<CardButton>();
        card.look = picture.Object.Add<UiGroup>();
        card.button = picture.Object.Add<Button>();
        card.button.Tints = ControlTints.None with { Hovered = Color.White, Pressed = Color.Hex("#D8D8D8") };
        card.button.Click.Add(clicked);
        Label number = Skin.Title(picture.Object, "Value").Fill(top: width * 0.06f);
        (number.Text, number.Color, number.Size) = ($"{value}", Palette.Light, width * 0.62f);
        card.counter = Skin.Pill(picture.Object, "Counter").Place(new(0.5f, 0), new(24, 15), new(0, 1));
        card.count = Skin.Text(card.counter, "Count", size: 10);
        card.count.Font = "BodyBold";
        card.count.Color = Palette.Brass;
        card.count.Align = Alignment.MiddleCenter;
        card.count.Wrap = false;
        return card;
    }
}
