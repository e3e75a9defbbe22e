/*
 * Lays out the log column from one of two sets of measures and wires the pointer to the scrolling
 * and explaining methods of the class. The entries are made once and keep their places; scrolling
 * changes which step each one shows. Wheel and drag call ScrollTo directly, while a held arrow
 * sets a state that OnFrame turns into ScrollTo calls. Desktop starts from MakeWithTab, which
 * makes the column through Template and adds the tab.
 */
namespace Velmor.UI;

public sealed partial class ActionLogPresenter
{
    /// <param name="Corner">of the window; the column stands there, <paramref name="Place"/> away from it</param>
    /// <param name="Foot">room at the lower end, on phones for the button that closes the column</param>
    /// <param name="FreeEnd">of the column: the arrows stand there</param>
    sealed record Measures(int Entries, float Size, float Step, float Width, Vector2 Corner, Vector2 Place, float Foot, Vector2 FreeEnd, float Arrows);

    /// <summary>
    /// Corner is used as anchor and pivot alike, so the desktop column hangs from the upper right
    /// and grows downwards, while that of phones stands at the lower left and grows upwards. Step
    /// minus Size is the gap between entries, 2 or 3.
    /// </summary>
    static readonly Measures
        desktop = new(Entries: 10, Size: 30, Step: 32, Width: 40, Corner: new(1), Place: new(-48, -50), Foot: 0, FreeEnd: new(0.5f, 0), Arrows: -10),
        phone = new(Entries: 5, Size: 34, Step: 37, Width: 44, Corner: new(0), Place: new(8, 113), Foot: 38, FreeEnd: new(0.5f, 1), Arrows: 10);
    const float Padding = 5, MoveTime = 0.2f;

    static Measures Now => PlatformManager.IsMobile ? phone : desktop;

    public static readonly Template<ActionLogPresenter> Template = new(parent =>
    {
        var log = Skin.Group(parent, "ActionLog").Add<ActionLogPresenter>();
        SceneObject column = log.column = Skin.Panel(log.Object, "Column");
        log.fading = column.Add<UiGroup>();
        RectTransform rect = column.Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (Now.Corner, Now.Corner, Now.Corner);
        rect.AnchoredPosition = Now.Place;
        var pointer = column.Add<PointerTrigger>();
        // While this is set, TakeNewEntries keeps the view on the older entries instead of jumping
        // to the newest.
        pointer.Enter.Bind(_ => log.userActivityDetected = true);
        pointer.Exit.Bind(_ => log.userActivityDetected = false);
        log.ListenTo(pointer);
        // MakeEntry hangs each entry on log.column, so the column has to be assigned before.
        // Number 0 is the lowest entry.
        log.entries = [.. Enumerable.Range(0, Now.Entries).Select(log.MakeEntry)];
        log.toOlder = log.MakeArrow("Older", "ArrowUp", toNewer: false);
        log.toNewer = log.MakeArrow("Newer", "ArrowDown", toNewer: true);
        Image indicator = Skin.Rim(log.toNewer.Object, Color.Hex("#FFD36A"));
        log.newLogIndicator = indicator.Object;
        log.newLogIndicator.SetActive(false);
        log.ShowNothing();
        return log;
    });

    /// <summary>Desktop: below the tabs stands the one of the log. While an emblem is held, only the column hides.</summary>
    public static void MakeWithTab(SceneObject parent, PlayerOrder players)
    {
        // The tab hangs on the parent and not on this group, so hiding the group leaves the tab
        // where it is.
        players.actionLog = Skin.Group(parent, "Log");
        ActionLogPresenter log = Template.Make(players.actionLog);
        Toggle tab = log.openTab = Skin.SignTab(parent, "TabLog", "List").Place(new(1, 1), new(34, 32), new(-25, -264)).Explained("TabLog");
        // Set before the binding and without notice, so building does not call SetActive, which
        // would read the log of the match.
        tab.SetWithoutNotify(true);
        tab.Changed.Bind(log.SetActive);
    }

    LogEntry MakeEntry(int number)
    {
        // Desktop entry 0 has its middle at 0 + 5 + 15 = 20 and entry 9 at 308; its upper edge at
        // 323 leaves the padding of 5 below the full height of 328.
        LogEntry entry = LogEntry.Make(column, number, Now.Size)
            .Place(new(0.5f, 0), new(Now.Size), new(0, Now.Foot + Padding + Now.Size / 2 + number * Now.Step));
        PointerTrigger pointer = entry.Pointer;
        // A finger cannot hover, so on phones pressing explains, and FingerLifted decides by the
        // length of the press whether the explanation stays. With a mouse, entering and leaving
        // the entry is enough.
        if (PlatformManager.IsMobile)
        {
            pointer.Down.Bind(_ => LogClicked(entry));
            pointer.Up.Bind(_ => FingerLifted());
        }
        else
        {
            pointer.Enter.Bind(_ => LogClicked(entry));
            pointer.Exit.Bind(_ => LogReleased());
        }
        // The entries lie on the column and take the pointer themselves, so each needs the same
        // scrolling as the column behind it.
        ListenTo(pointer);
        return entry;
    }

    /// <summary>Wheel and finger scroll the column wherever they are on it.</summary>
    void ListenTo(PointerTrigger pointer)
    {
        // A positive wheel value raises below and so leads to older entries, two for a value of 1.
        pointer.Scroll.Bind(e => ScrollTo(below + e.Wheel * EntriesPerNotch));
        pointer.BeginDrag.Bind(_ => userActivityDetected = true);
        // Screen pixels become layout units and then entries. On phones, dragging down by 74 units
        // raises below by 2. Fractions are kept in below, so slow drags add up; ShowEntries rounds
        // only for display.
        pointer.Drag.Bind(e => ScrollTo(below - e.Delta.Y * (Rect.Height / Display.Height) / Now.Step));
    }

    /// <summary>Both stand side by side at the free end of the column.</summary>
    Button MakeArrow(string name, string sign, bool toNewer)
    {
        Vector2 size = new(Now.Width / 2 - 1, 16);
        // Width 40 gives arrows 19 wide with their middles at 10 on either side, which leaves a
        // gap of 1 between them.
        Button arrow = Skin.Plate(column, name, "", size.X, size.Y)
            .Place(Now.FreeEnd, size, new(toNewer ? Now.Width / 4 : -Now.Width / 4, Now.Arrows));
        Skin.Picture(arrow.Object, "Sign", sign).Place(new(0.5f), new(11), new(0, 1)).TakesPointerHits = false;
        var press = arrow.Object.Add<PointerTrigger>();
        // Down and up are bound instead of a click, because the log scrolls for as long as the
        // arrow is held.
        press.Down.Bind(_ => StartScrollingLog(toNewer));
        press.Up.Bind(_ => StopScrollingLog());
        return arrow;
    }

    void ShowNothing()
    {
        column.SetActive(false);
        FitHeight(0);
    }

    /// <summary>
    /// The last entry has no gap after it, so one gap is taken off: 10 entries on desktop give 10 +
    /// 320 - 2 = 328, and 5 on phones 38 + 10 + 185 - 3 = 230.
    /// </summary>
    void FitHeight(int shown) => column.Rect.SizeDelta = new(Now.Width, Now.Foot + 2 * Padding + shown * Now.Step - (Now.Step - Now.Size));

    /// <summary>Desktop: an open tab pushes the column aside.</summary>
    public void StandBeside(bool openTab) =>
        column.Rect.TweenAnchoredX(Now.Place.X - (openTab ? TabPanelWindow.Width + 6 : 0), MoveTime).Unscaled();
}
