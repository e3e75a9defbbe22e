/*
 * Builds the objects of the preview once and keeps hold of what changes later. Make sets up the
 * panel with its head and four mech rows, puts the lens beside it and leaves both switched off.
 * TurnOnEnemyPlayerInfo later fills the head and, through UpdateTexts, calls MechLine.Show for
 * each row.
 */
namespace Velmor.UI;

public sealed partial class EnemyInfoPreview
{
    const float Width = 424, HeadHeight = 72, AboveMat = 113, BelowNumbers = 47;

    /// <param name="Plate">behind the ability</param>
    sealed record MechLine(Image Plate, Image Icon, Label Title, Label Description)
    {
        /// <summary>
        /// Sets every colour in both cases, because a row is reused for one player after another: a
        /// colour set only for locked mechs would stay on for the next player.
        /// </summary>
        public void Show(Sprite? icon, string title, string description, bool isUnlocked)
        {
            (Icon.Sprite, Icon.Look) = (icon, isUnlocked ? Look.Normal : Look.Sepia);
            (Title.Text, Title.Color) = (title, isUnlocked ? colActive : Palette.Faded);
            (Description.Text, Description.Color) = (description, isUnlocked ? Palette.Light : Palette.Faded);
            Plate.Color = isUnlocked ? Color.White : backgroundInActive;
        }
    }

    UiGroup enemyInfoPreviewUIParent = null!;
    Painting factionBackground = null!;
    Image factionLogo = null!;
    Label enemyFactionName = null!, factionAbility = null!;
    MechLine[] mechs = [];

    /// <summary>The panel between the numbers and the mat, and the lens over the emblems; both hidden.</summary>
    public static EnemyInfoPreview Make(SceneObject parent)
    {
        var preview = Skin.Group(parent, "OpponentInfo").Add<EnemyInfoPreview>();
        // Anchored to the parent's left edge over its full height, so the width is fixed at 424
        // while the height is that of the parent less 113 + 47 = 160.
        SceneObject panel = Skin.Panel(preview.Object, "Panel");
        (panel.Rect.AnchorMin, panel.Rect.AnchorMax) = (default, new(0, 1));
        (panel.Rect.OffsetMin, panel.Rect.OffsetMax) = (new(8, AboveMat), new(8 + Width, -BelowNumbers));
        // Fades the panel as a whole, from alpha 0 at the first look. It takes no pointer hits, so
        // the panel cannot catch the finger that holds an emblem.
        preview.enemyInfoPreviewUIParent = panel.Add<UiGroup>();
        (preview.enemyInfoPreviewUIParent.Alpha, preview.enemyInfoPreviewUIParent.TakesPointerHits) = (0, false);
        preview.MakeHead(panel);
        SceneObject rows = Skin.Column(panel, "Mechs", 3).Fill(8, 8, 8, HeadHeight + 8);
        rows.Get<VerticalLayoutGroup>()!.ExpandHeight = true;
        // The index of a row is also the index into the faction's ability icons and texts and into
        // the player's SkillUnlocked, so the order must stay.
        preview.mechs = [.. Enumerable.Range(0, 4).Select(i => MakeMech(rows, i))];
        // A child of the outer object and not of the panel, so fading or switching off the panel
        // leaves the lens alone.
        preview.factionOrderEnlarge = FactionOrderEnlarge.Make(preview.Object);
        panel.SetActive(false);
        return preview;
    }

    void MakeHead(SceneObject panel)
    {
        factionBackground = Skin.Painting(panel, "Painting", framed: false, shade: PaintingShade.Left);
        factionBackground.Rect.AnchorMin = new(0, 1);
        factionBackground.Rect.OffsetMin = new(5, -HeadHeight - 5);
        factionBackground.Rect.OffsetMax = new(-5, -5);
        SceneObject head = Skin.Group(panel, "Head");
        (head.Rect.AnchorMin, head.Rect.OffsetMin, head.Rect.OffsetMax) = (new(0, 1), new(5, -HeadHeight - 5), new(-5, -5));
        head.Add<Image>().Color = Color.Hex("#160C07") with { A = 0.5f };
        factionLogo = Skin.Picture(head, "Emblem").Place(new(0, 0.5f), new(42), new(30, 0));
        // The title ends 47 above the foot of the head and the ability text starts 25 below its
        // top; in a head 72 high both lie at the same height, so they meet without overlapping.
        enemyFactionName = Skin.Title(head, "Faction").Fill(60, HeadHeight - 25, 8, 3);
        (enemyFactionName.Align, enemyFactionName.Wrap) = (Alignment.MiddleLeft, false);
        factionAbility = Skin.Text(head, "Ability").Fill(60, 2, 10, 25);
        (factionAbility.Align, factionAbility.AutoSize) = (Alignment.UpperLeft, (8, 12.5f));
    }

    static MechLine MakeMech(SceneObject rows, int ability)
    {
        Image plate = Skin.Stretched(rows, $"Mech{ability}", "ActionPlateOff");
        plate.Object.KeepWidth(100, 30, takesRest: true);
        Image icon = Skin.Picture(plate.Object, "Icon").Place(new(0, 0.5f), new(29), new(23, 0));
        // Pinning the right edge at 138 from the left makes the title 93 wide on any plate, 6
        // short of the description that starts at 144.
        Label title = Skin.Title(plate.Object, "Title").Fill(45, 2, 0, 2);
        (title.Rect.AnchorMax, title.Rect.OffsetMax) = (new(0, 1), new(138, -2));
        (title.Align, title.Wrap, title.AutoSize) = (Alignment.MiddleLeft, false, (8, 14.5f));
        Label description = Skin.Text(plate.Object, "Description").Fill(144, 2, 10, 2);
        description.AutoSize = (7, 11.5f);
        return new(plate, icon, title, description);
    }
}
