/*
 * Builds and places the player's own plate, the panel with further numbers and the table of all
 * players. Make creates the parts once; afterwards ShowAs changes the form of the plate,
 * ShowWhatIsOpen follows the two flags expanded and expandedDown, and PlaceTable fits the table to
 * both. On desktops the parts above the plate are stacked from the shared height in above, which
 * PlaceAbove sets. Phones have a single form, with the plate at the upper left and the table below
 * it.
 */
namespace Velmor.UI;

/// <summary>Full while one chooses on the mat, low while an action runs, a strip while others play.</summary>
public enum PlateForm { Full, Low, Strip }

public sealed partial class PlayerStatsPresenter
{
    const float Edge = 8, PlateWidth = 149, StripWidth = 402, MatWidth = 960, FullHeight = 106, LowHeight = 79, StripHeight = 34;
    const float PhoneWidth = 345, PhoneHeight = 36, NarrowWidth = 306, WideWidth = 612, LineHeight = 25;
    /// <summary>From one number to the next.</summary>
    const float PlatePitch = 34.5f, StripPitch = 38, PhonePitch = 33.5f, TablePitch = 26;
    const int MostPlayers = 7, MostStars = 6;

    /// <summary>Where things begin that open above the own plate.</summary>
    float above;
    const float SlipHeight = 38;

    /// <summary>Of the slip below the table, with what stands on it.</summary>
    float slipHeight;
    SceneObject root = null!, openArrow = null!, table = null!, wideHeadings = null!;

    /// <summary>The plate at the lower left beside the mat; on phones a line at the upper left.</summary>
    public static PlayerStatsPresenter Make(SceneObject parent)
    {
        SceneObject root = Skin.Group(parent, "PlayerStats");
        var bar = root.Add<PlayerStatsPresenter>();
        bar.root = root;
        if (PlatformManager.IsStandalone)
        {
            // Stays with the mat in the middle of the lower edge, however wide the window is.
            (root.Rect.AnchorMin, root.Rect.AnchorMax, root.Rect.Pivot) = (new(0.5f, 0), new(0.5f, 0), new(0.5f, 0));
            (root.Rect.SizeDelta, root.Rect.AnchoredPosition) = (new(MatWidth, 0), default);
        }
        // Header and table must exist before ShowAs, which on desktops places both, and the lines
        // before ShowWhatIsOpen, which switches their extensions.
        bar.MakeHeader();
        bar.MakeTable();
        bar.ShowAs(PlateForm.Full);
        bar.ShowWhatIsOpen();
        return bar;
    }

    void MakeHeader()
    {
        SceneObject plate = Skin.Panel(root, "Own");
        header = plate.Add<PlayerStatsLine>();
        var click = plate.Add<Button>();
        click.Click.Bind(OnClick);
        header.emblem = Skin.Picture(plate, "Emblem");
        // The emblem has a button of its own, so a click on it shows the faction instead of
        // opening the bar.
        header.emblem.Object.Add<Button>().Click.Bind(ShowFaction);
        if (PlatformManager.IsStandalone)
        {
            header.nameText = Skin.Title(plate, "Faction");
            (header.nameText.Align, header.nameText.Wrap, header.nameText.AutoSize) = (Alignment.MiddleLeft, false, (9, 14));
        }
        Image arrow = Skin.Picture(plate, "Open", "ArrowUp");
        // Lets a click on the arrow reach the plate's button.
        arrow.TakesPointerHits = false;
        openArrow = arrow.Object;
        header.stars = MakeStars(plate);
        foreach (Image star in header.stars) star.Explained("Stars");
        StatNumber[] holdings = [.. PlayerNumber.Holdings.Select(number => MakeNumber(plate, number, withSign: true).Explained($"Number{number.Sign}"))];
        header.numbers = holdings;
        StatNumber cards = holdings.First(number => number.Number.Gain == GainType.CombatCard);
        // The invisible image gives the button an area to hit, since the sign takes no pointer
        // hits.
        cards.Object.GetOrAdd<Image>().Color = Color.Clear;
        cards.Object.Add<Button>().Click.Bind(ToggleHand);
        header.resourceAnimation = ResourcesGainAnimation.Add(plate);
        header.contextAreaGainNotification = ContextAreaGainNotification.Make(root);
        // Phones keep this position; on desktops PlaceAbove moves the notice whenever the form
        // changes.
        header.contextAreaGainNotification.Object.Place(PlatformManager.IsMobile ? new(0, 1) : default, new(180, 24),
            PlatformManager.IsMobile ? new(180, -60) : new(100, FullHeight + 26));
        // From here on desktops only: on phones header.extension stays null and header.numbers
        // holds just the holdings.
        if (PlatformManager.IsMobile) return;

        header.extension = Skin.Panel(root, "Progress");
        SceneObject extension = header.extension;
        extension.Add<Canvas>().Order = CanvasOrder.Pages;   // the hand opens in the same place
        StatNumber[] progress = [.. PlayerNumber.Progress.Select(number => MakeNumber(extension, number, withSign: true).Explained($"Number{number.Sign}"))];
        for (int i = 0; i < progress.Length; i++)
            PlaceNumber(progress[i], new(8 + i % 4 * PlatePitch, i < 4 ? 32 : 10), 14, 12, PlatePitch);
        // Holdings come first, because ShowAs places the numbers by their index in
        // PlayerNumber.Holdings. The progress numbers were placed above and keep their positions.
        header.numbers = [.. holdings, .. progress];
    }

    static Image[] MakeStars(SceneObject parent) => [.. Enumerable.Range(0, MostStars).Select(_ =>
    {
        Image star = Skin.Picture(parent, "Star", "StarUnlocked");
        star.TakesPointerHits = false;
        return star;
    })];

    /// <summary>
    /// In the table the headings carry the signs, so its numbers are made without one and icon
    /// stays null. The small star is made only for numbers that can earn one.
    /// </summary>
    static StatNumber MakeNumber(SceneObject parent, PlayerNumber number, bool withSign)
    {
        var shown = Skin.Group(parent, number.Sign).Add<StatNumber>();
        shown.Number = number;
        if (withSign)
        {
            shown.icon = Skin.Picture(shown.Object, "Sign", number.Sign);
            shown.icon.TakesPointerHits = false;
        }
        shown.label = Skin.Text(shown.Object, "Value");
        (shown.label.Font, shown.label.Wrap) = ("BodyBold", false);
        if (number.Star == null) return shown;
        shown.miniStar = Skin.Picture(shown.Object, "Star", "StarUnlocked");
        shown.miniStar.TakesPointerHits = false;
        shown.starCount = Skin.Text(shown.miniStar.Object, "Count", size: 7);
        (shown.starCount.Align, shown.starCount.Color, shown.starCount.Font) = (Alignment.MiddleCenter, Palette.Ink, "BodyBold");
        return shown;
    }

    /// <param name="corner">lower left, from the lower left of the parent</param>
    /// <param name="pitch">from one number to the next: long ones get smaller before they reach it</param>
    static void PlaceNumber(StatNumber number, Vector2 corner, float sign, float text, float pitch)
    {
        // With pitch 34.5 and sign 14 the number is 31 wide and 16 high, so a corner at (8, 32)
        // puts its centre at (23.5, 40). The text starts at 15.5, right of the sign, and shrinks
        // to 7 at the least.
        const float Gap = 3.5f, Smallest = 7;
        Vector2 size = new(pitch - Gap, sign + 2);
        number.Place(default, size, corner + size / 2);
        number.icon?.Place(new(0, 0.5f), new(sign), new(sign / 2, 0));
        number.label.Fill(number.icon == null ? 0 : sign + 1.5f);
        number.label.AutoSize = (Smallest, text);
        number.miniStar?.Place(new(0, 0.5f), new(9), new(number.icon == null ? 22 : 1, sign / 2 - 1));
    }

    /// <summary>Gives the own plate the form that suits the mat beside it.</summary>
    public void ShowAs(PlateForm form)
    {
        if (PlatformManager.IsMobile)
        {
            PlaceOnPhone();
            return;
        }
        bool isFull = form == PlateForm.Full, isStrip = form == PlateForm.Strip;
        float height = isStrip ? StripHeight : isFull ? FullHeight : LowHeight, width = isStrip ? StripWidth : PlateWidth;
        // Only the plate itself glides; its contents and whatever lies above it take their final
        // positions at once.
        Resize(header.Object, new(width, height));
        header.emblem!.Place(new(0, 1), new(isFull ? 34 : 20), new(isFull ? 26 : 19, isFull ? -27 : isStrip ? -17 : -16));
        header.nameText!.Object.SetActive(isFull);
        header.nameText.Place(new(0, 1), new(76, 18), new(87, -17));
        openArrow.SetActive(isFull);
        openArrow.Place(new(1, 1), new(12), new(-15, -17));
        for (int i = 0; i < MostStars; i++)
        {
            header.stars[i].Object.SetActive(!isStrip);
            header.stars[i].Place(new(0, 1), new(14.5f), isFull ? new(55 + i * 15.5f, -36) : new(41 + i * 15, -16));
        }
        for (int i = 0; i < PlayerNumber.Holdings.Length; i++)
        {
            // The strip leaves an extra gap of 10 before the goods: index 3 starts at 152, index 4
            // at 200 instead of 190. On the plate the same numbers form two rows of four, so index
            // 5 starts at (42.5, 10).
            if (isStrip) PlaceNumber(header.numbers[i], new((i < 4 ? 38 : 48) + i * StripPitch, 9), 15, 13, StripPitch);
            else PlaceNumber(header.numbers[i], new(8 + i % 4 * PlatePitch, i < 4 ? 32 : 10), 14, 12, PlatePitch);
        }
        PlaceAbove(height);
    }

    /// <summary>There it has one form.</summary>
    void PlaceOnPhone()
    {
        header.Object.Place(new(0, 1), new(PhoneWidth, PhoneHeight), new(Edge + PhoneWidth / 2, -6 - PhoneHeight / 2));
        header.emblem!.Place(new(0, 0.5f), new(24), new(19, 0));
        // Two rows of three, since one row of six would run into the numbers, which begin at 71.
        for (int i = 0; i < MostStars; i++) header.stars[i].Place(new(0, 0.5f), new(10), new(40 + i % 3 * 10, i < 3 ? 5 : -5));
        for (int i = 0; i < header.numbers.Length; i++) PlaceNumber(header.numbers[i], new(71 + i * PhonePitch, 9), 15, 13.5f, PhonePitch);
        openArrow.SetActive(false);
    }

    /// <summary>The hand of cards and whatever opens over the plate.</summary>
    void PlaceAbove(float height)
    {
        // The target height counts, not that of the running animation: 120 for the full plate, 93
        // for the low one, 48 for the strip.
        above = Edge + height + 6;
        // Skipped while there is no GameController instance. Adding the pivot's share of the
        // height makes the lower edge of the hand the one that is placed, whatever its pivot is.
        if (GameController.Instance?.matFaction.combatCardsPresenter.Rect is { } hand)
            hand.AnchoredPosition = hand.AnchoredPosition with { Y = above + hand.Height * hand.Pivot.Y };
        header.extension!.Place(default, new(PlateWidth, 58), new(Edge + PlateWidth / 2, above + 29));
        header.contextAreaGainNotification!.Rect.AnchoredPosition = new(100, above + 14);
        PlaceTable();
    }

    /// <summary>As fast as the mat beside it.</summary>
    static void Resize(SceneObject plate, Vector2 size)
    {
        const float Seconds = 0.25f;
        RectTransform rect = plate.Rect;
        // An older animation would go on pulling the plate towards its former size.
        Tweens.Kill(rect);
        // Anchors and pivot at the lower left keep that corner in place while the height changes.
        rect.AnchorMin = default;
        rect.AnchorMax = default;
        rect.Pivot = default;
        rect.AnchoredPosition = new(Edge);
        // Full and Low share the width 149, so only the height glides between them. A change to or
        // from the strip, 402 wide, is made at once, as is any change while the plate is inactive.
        if (plate.ActiveInHierarchy && rect.SizeDelta.X == size.X) rect.TweenSizeDelta(size, Seconds).Ease(EaseKind.CubicInOut).Unscaled();
        else rect.SizeDelta = size;
    }

    void MakeTable()
    {
        table = Skin.Panel(root, "AllPlayers");
        table.Add<Canvas>().Order = CanvasOrder.Pages;   // it must not hide what is asked
        SceneObject headings = Skin.Group(table, "Headings").Place(new(0, 1), new(WideWidth, LineHeight), new(WideWidth / 2, -4 - LineHeight / 2));
        wideHeadings = Skin.Group(headings, "Progress");
        for (int i = 0; i < PlayerNumber.Holdings.Length + PlayerNumber.Progress.Length; i++)
        {
            bool isWide = i >= PlayerNumber.Holdings.Length;
            PlayerNumber number = isWide ? PlayerNumber.Progress[i - PlayerNumber.Holdings.Length] : PlayerNumber.Holdings[i];
            // The centre at column + 5 fits the numbers in MakeLine: they start at column - 6 and
            // are 22.5 wide, so their centre is at column + 5.25.
            Skin.Picture(isWide ? wideHeadings : headings, number.Sign, number.Sign)
                .Place(new(0, 0.5f), new(15), new(ColumnOf(i) + 5, 0)).TakesPointerHits = false;
        }
        PlayerClockPresenter.Make(table);
        // A line is made for each possible seat, and UpdateBottomLines hides those without a
        // player, so no line is made or destroyed when the number of players changes.
        lines = [.. Enumerable.Range(0, MostPlayers).Select(MakeLine)];
        if (!PlatformManager.IsMobile) return;
        // On phones a tap on the table leads to the full score panel.
        table.Add<Button>().Click.Bind(() => TopMenuPanelsManager.Instance.ShowPanel(TopMenuTab.Score));
        PlaceTable();
    }

    /// <summary>
    /// Holdings stand 26 apart; progress numbers start after an extra gap of 8 and stand 31 apart.
    /// Thus number 7 is at 282, number 8 at 316 and number 9 at 347.
    /// </summary>
    static float ColumnOf(int number) =>
        100 + number * TablePitch + (number >= PlayerNumber.Holdings.Length ? 8 + (number - PlayerNumber.Holdings.Length) * 5 : 0);

    PlayerStatsLine MakeLine(int seat)
    {
        // The headings take the first line, hence the 1.5: the centre of seat 0 lies 41.5 below
        // the top, one line height under that of the headings.
        SceneObject row = Skin.Group(table, $"Line{seat}").Place(new(0, 1), new(WideWidth, LineHeight), new(WideWidth / 2, -4 - LineHeight * (seat + 1.5f)));
        var line = row.Add<PlayerStatsLine>();
        line.emblem = Skin.Picture(row, "Emblem").Place(new(0, 0.5f), new(19), new(19, 0));
        var press = line.emblem.Object.Add<PointerTrigger>();
        // The line looks up its player at the moment of the press, so the handler stays right when
        // UpdateLine gives the line another player.
        press.Down.Bind(_ => line.LogoPressed(true));
        press.Up.Bind(_ => line.LogoPressed(false));
        press.Click.Bind(static _ => { });   // letting go is no tap on the table
        line.nameText = Skin.Text(row, "Name").Place(new(0, 0.5f), new(62, 18), new(65, 0));
        (line.nameText.Rich, line.nameText.Wrap, line.nameText.Shortens, line.nameText.AutoSize) = (false, false, true, (7, 11));
        line.extension = Skin.Group(row, "Progress");
        StatNumber[] holdings = [.. PlayerNumber.Holdings.Select(number => MakeNumber(row, number, withSign: false))];
        StatNumber[] progress = [.. PlayerNumber.Progress.Select(number => MakeNumber(line.extension, number, withSign: false))];
        // The same order as the headings in MakeTable, as both get their place from ColumnOf by
        // index.
        line.numbers = [.. holdings, .. progress];
        for (int i = 0; i < line.numbers.Length; i++)
        {
            PlaceNumber(line.numbers[i], new(ColumnOf(i) - 6, 3.5f), 16, 12, TablePitch);
            line.numbers[i].label.Align = Alignment.MiddleCenter;   // below its sign
        }
        line.stars = MakeStars(line.extension);
        // Counted from the right end of the wide line, with centres from -76 to -18.5, beyond the
        // last number.
        for (int i = 0; i < MostStars; i++) line.stars[i].Place(new(1, 0.5f), new(11), new(-76 + i * 11.5f, 0));
        return line;
    }

    /// <summary>
    /// Has to run again whenever expanded, above or slipHeight changes, as it reads all three. The
    /// narrow width ends after the holdings, the wide one after the stars.
    /// </summary>
    void PlaceTable()
    {
        float width = expanded || PlatformManager.IsMobile ? WideWidth : NarrowWidth;
        int players = GameController.GameManager?.players.Count ?? MostPlayers;
        // One line more than there are players, for the headings: 5 players give 160. Without a
        // match there is room for all seven.
        float height = 10 + LineHeight * (players + 1);
        if (PlatformManager.IsMobile) table.Place(new(0, 1), new(width, height), new(Edge + width / 2, -PhoneHeight - 12 - height / 2));
        else table.Place(default, new(width, height), new(Edge + width / 2, above + slipHeight + height / 2));
    }

    /// <summary>A slip lies over the middle of the window: the wide table makes room for it.</summary>
    protected override void OnLateFrame()
    {
        // While the table is closed slipHeight keeps its last value, and the first late frame
        // after opening corrects it.
        if (PlatformManager.IsMobile || !table.ActiveSelf) return;
        float height = expanded && GameController.Instance.slips.Get<SlipStack>() is { Front: { IsShown: true } slip } ? SlipHeight + slip.HeightAbove : 0;
        // Looked at in each frame, but the table is placed anew only when the height differs.
        if (height == slipHeight) return;
        slipHeight = height;
        PlaceTable();
    }

    void ShowWhatIsOpen()
    {
        openArrow.Transform.LocalEulerAngles = new(0, 0, expanded ? 90 : -90);
        // The panel of further numbers gives way once the table is open, since the table shows
        // them for everybody. Phones have no such panel.
        header.extension?.SetActive(expanded && !expandedDown);
        wideHeadings.SetActive(expanded);
        foreach (PlayerStatsLine line in lines) line.extension!.SetActive(expanded);
        table.SetActive(expandedDown);
        PlaceTable();
        // UpdatePlayerStats leaves the lines alone while the table is closed, so they are brought
        // up to date on opening. The flag must be set before this call, because UpdateBottomLines
        // hides every line without it.
        if (expandedDown) UpdateBottomLines(AsSeated);
    }
}
