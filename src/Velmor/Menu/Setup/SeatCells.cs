/// <summary>Shows whether a person or a bot of which level has a seat.</summary>
public sealed class SeatTypeCell : Component
{
    SceneObject personSign = null!, botSign = null!;
    Image[] levelBars = [];

    public Stepper Stepper { get; private set; } = null!;

    public static SeatTypeCell Make(SceneObject row)
    {
        Stepper stepper = Skin.Stepper(row, "Type").At(10, 10, 84, 40);
        var cell = stepper.Object.Add<SeatTypeCell>();
        cell.Stepper = stepper;
        cell.personSign = SeatCells.Sign(stepper.Object, "Person").At(30, 8, 24, 24).Object;
        cell.botSign = Skin.Group(stepper.Object, "Bot");
        SeatCells.Sign(cell.botSign, "Bot").At(30, 4, 24, 24);
        // Bars of 9 stand 10.5 apart, at 27, 37.5 and 48, which leaves gaps of 1.5.
        cell.levelBars = [.. Enumerable.Range(0, 3).Select(i => SeatCells.Sign(cell.botSign, "SliderFill").At(27 + i * 10.5f, 29, 9, 5))];
        foreach (Image bar in cell.levelBars) (bar.Kind, bar.KeepAspect) = (ImageKind.Sliced, false);
        return cell;
    }

    /// <param name="type">0 for a person, 1 to 3 for a bot of rising level</param>
    public void Show(int type)
    {
        personSign.SetActive(type == 0);
        botSign.SetActive(type != 0);
        // A bar is lit when its index is below the type: level 2 lights bars 0 and 1 and leaves
        // bar 2 at 0.2. For a person the bars are hidden with their group.
        for (int i = 0; i < levelBars.Length; i++) levelBars[i].Color = Color.White with { A = i < type ? 1 : 0.2f };
    }

    /// <summary>Makes room for another sign at the right.</summary>
    public void MoveAside(bool aside)
    {
        float way = aside ? -16 : 0;
        personSign.At(30 + way, 8, 24, 24);
        // The left and right insets change by opposite amounts, so the bot's group moves by 16
        // without changing its width, and the sign and bars inside it move along.
        botSign.Fill(way, 0, -way, 0);
    }
}

/// <summary>The faction of a seat: its painting, emblem and name.</summary>
public sealed class SeatFactionCell : Component
{
    const float NameFrom = 64, NameRoom = 108;

    Image emblem = null!;
    Painting painting = null!;

    public Stepper Stepper { get; private set; } = null!;
    public Label Name { get; private set; } = null!;
    /// <summary>Two factions play by another text when more than five take part.</summary>
    public HotseatAbilityChangeInfo AbilityChange { get; private set; } = null!;

    public static SeatFactionCell Make(SceneObject row, HotseatAbilityChangeInfoMaximized abilityNote)
    {
        Stepper stepper = Skin.Stepper(row, "Faction").At(248, 5, 214, 50);
        var cell = stepper.Object.Add<SeatFactionCell>();
        cell.Stepper = stepper;
        cell.painting = Skin.Painting(stepper.Object, "Picture", shade: PaintingShade.Left);
        cell.painting.Show(new(0.475f, 0.505f), 2.1f);
        // Puts the painting first among the stepper's children, so that the emblem and name are
        // drawn over it.
        cell.painting.Transform.SiblingIndex = 0;
        cell.emblem = SeatCells.Sign(stepper.Object, "").At(26, 9, 32, 32);
        cell.Name = SeatCells.Name(stepper.Object).At(NameFrom, 10, NameRoom, 30);
        cell.Name.Size = 14;
        cell.AbilityChange = HotseatAbilityChangeInfo.Make(stepper.Object, abilityNote);
        return cell;
    }

    public void Show(int faction)
    {
        bool isKnown = faction != TakenValues.Random;
        emblem.Sprite = HotseatPanelController.GetFactionSprite(faction);
        Name.Text = isKnown ? Texts.Get("FactionMat/" + (Faction)faction) : Texts.Get("GameScene/Random");
        // Must follow the change of the text, whose width it uses: a name 60 wide puts the mark at
        // 130, while one wider than 108 is capped and puts it at 178.
        AbilityChange.At(NameFrom + Math.Min(Name.PreferredWidth, NameRoom) + 6, 15, 20, 20);
        painting.Object.SetActive(isKnown);
        // Random has no background to look up, so the hidden painting just keeps its last sprite.
        if (isKnown) painting.Sprite = FactionSelectionWindow.BackgroundOf((Faction)faction);
    }
}

/// <summary>The player mat of a seat, and when its owner begins.</summary>
public sealed class SeatMatCell : Component
{
    Label order = null!;

    public Stepper Stepper { get; private set; } = null!;
    public Label Name { get; private set; } = null!;

    public static SeatMatCell Make(SceneObject row)
    {
        Stepper stepper = Skin.Stepper(row, "PlayerMat").At(468, 10, 166, 40);
        var cell = stepper.Object.Add<SeatMatCell>();
        cell.Stepper = stepper;
        cell.Name = SeatCells.Name(stepper.Object).At(27, 5, 86, 30);
        // Narrows the range of 9 to 14 that SeatCells.Name sets, because the name has just 86
        // units before the pill at 114.
        cell.Name.AutoSize = (9, 12.5f);
        SceneObject pill = Skin.Pill(stepper.Object, "Order").At(114, 10, 26, 20);
        cell.order = SeatCells.Name(pill).Fill(2, 1, 2, 1);
        (cell.order.Size, cell.order.Color, cell.order.Align) = (11, Palette.Brass, Alignment.MiddleCenter);
        return cell;
    }

    public void Show(int mat)
    {
        bool isKnown = mat != TakenValues.Random;
        Name.Text = isKnown ? Texts.Get("PlayerMat/" + (PlayerMatType)mat) : Texts.Get("GameScene/Random");
        // The order of a random mat is open until one is dealt, hence the question mark; known
        // ones use the same labels as the picker's discs.
        order.Text = isKnown ? PlayerMatSelectionWindow.GetMatPriority((PlayerMatType)mat) : "?";
    }
}

/// <summary>
/// Labels and signs shared by the seat cells, with defaults that a cell may override after the
/// call, as SeatMatCell does with the size range.
/// </summary>
static class SeatCells
{
    public static Label Name(SceneObject parent)
    {
        Label name = Skin.Text(parent, "Text");
        (name.Font, name.Wrap, name.AutoSize) = ("BodyBold", false, (9, 14));
        return name;
    }

    public static Image Sign(SceneObject parent, string sprite)
    {
        Image sign = Skin.Picture(parent, sprite == "" ? "Sign" : sprite, sprite);
        // Lets presses pass the sign, so that they reach the control it decorates.
        sign.TakesPointerHits = false;
        return sign;
    }
}
