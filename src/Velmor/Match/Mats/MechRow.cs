/*
 * Builds and paints one row of a list: icon, title, description and a tick on a plate. Make
 * assembles the parts, fills the fields and subscribes ShowColors to the plate's state changes;
 * Show then puts in the content and can be called again with other content. The text colours
 * depend on both the plate's state and the colours last given to Show, so a change of either runs
 * ShowColors.
 */
namespace Velmor.UI;

/// <summary>One ability of the faction's mechs. Its plate can be pressed while a mech is being chosen.</summary>
sealed class MechRow : Component
{
    const float LeastHeight = 46;
    static readonly Color inkOnGold = Palette.Ink, fadedInkOnGold = Palette.Ink with { A = 0.85f };

    public Plate Plate { get; private set; } = null!;
    public Label Description { get; private set; } = null!;

    Image icon = null!, tick = null!;
    Label title = null!;
    (Color Title, Color Description) colors;

    public static MechRow Make(SceneObject page, int ability)
    {
        Plate plate = Skin.Plate(page, $"Mech{ability}");
        LayoutElement size = plate.Object.Get<LayoutElement>()!;
        (size.PreferredWidth, size.PreferredHeight, size.MinHeight) = (-1, -1, LeastHeight);
        var line = plate.Object.Add<HorizontalLayoutGroup>();
        (line.Padding, line.Spacing, line.ChildAlignment) = (new(8, 8, 4, 7), 8, Alignment.MiddleLeft);
        line.ControlWidth = line.ControlHeight = true;
        var row = plate.Object.Add<MechRow>();
        plate.Tints = ControlTints.None;
        row.Plate = plate;
        row.icon = Skin.Picture(plate.Object, "Icon");
        row.icon.Object.KeepWidth(32, 32);
        SceneObject texts = Skin.Column(plate.Object, "Texts", 0);
        texts.Add<LayoutElement>().FlexibleWidth = 1;
        row.title = Skin.Text(texts, "Title", size: 13.5f);
        (row.title.Font, row.title.Wrap) = ("Headline", false);
        row.Description = Skin.Text(texts, "Description", size: 10.5f);
        row.tick = Skin.Picture(plate.Object, "Tick", "Check").Place(new(1, 1), new(13), new(-14, -13));
        // The tick has a fixed spot in the top right corner; without this the horizontal group
        // would line it up after the texts.
        row.tick.Object.Add<LayoutElement>().Ignore = true;
        row.icon.TakesPointerHits = row.tick.TakesPointerHits = false;
        // Subscribed only after both labels exist, since ShowColors writes to them without a null
        // check.
        plate.StateChanged += row.ShowColors;
        return row;
    }

    public void Show(Sprite? icon, string title, string description, bool isUnlocked, Color titleColor, Color descriptionColor)
    {
        (this.icon.Sprite, this.title.Text, Description.Text) = (icon, title, description);
        this.icon.Look = isUnlocked ? Look.Normal : Look.Sepia;
        tick.Object.SetActive(isUnlocked);
        // Kept because a later change of state, say from Chosen back to Off, needs them without a
        // new Show.
        colors = (titleColor, descriptionColor);
        ShowColors();
    }

    /// <summary>What can be chosen has to be read before.</summary>
    void ShowColors() => (title.Color, Description.Color) = Plate.State switch
    {
        PlateState.Chosen => (inkOnGold, fadedInkOnGold),
        PlateState.Plain => (Palette.Brass, Palette.Light),
        _ => colors,
    };
}
