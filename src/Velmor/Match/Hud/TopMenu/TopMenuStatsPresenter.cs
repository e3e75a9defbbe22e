/*
 * Shows a table with sixteen numbers for each player, whole on wide screens and in two overlapping
 * halves on others. Make builds the table and two arrow buttons and picks the starting half.
 * Refresh updates the numbers and then the choice of columns, while an arrow only changes that
 * choice. The field visibility holds the half in view between calls.
 */
using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>All numbers of all players. Most phones show them in two halves.</summary>
public sealed class TopMenuStatsPresenter : TopMenuPage
{
    public enum Visibility { All, Left, Right }

    /// <summary>With the emblem, which is the first and stays in both halves.</summary>
    const int CELLS_COUNT = 17;
    /// <summary>
    /// Room under the table for the arrows, which are 40 high and stand on the lower edge.
    /// </summary>
    const float Foot = 44;

    /// <summary>
    /// The sign is at once the picture, the name of the cells and the key for ShowColumn, so each
    /// may occur only once. A new column also changes CELLS_COUNT, which is these sixteen and the
    /// emblem.
    /// </summary>
    static readonly (string Sign, Func<Player, int> Value)[] columns =
    [
        ("StarUnlocked", player => player.GetNumberOfStars()),
        ("Coin", player => player.Coins), ("Popularity", player => player.Popularity), ("Power", player => player.Power),
        ("CombatCard", player => player.GetCombatCardsCount()),
        ("Metal", player => player.Resources(false)[ResourceType.metal]), ("Wood", player => player.Resources(false)[ResourceType.wood]),
        ("Oil", player => player.Resources(false)[ResourceType.oil]), ("Food", player => player.Resources(false)[ResourceType.food]),
        ("Upgrade", player => player.matPlayer.UpgradesDone), ("Mech", player => player.matFaction.mechs.Count),
        ("Building", player => player.matPlayer.buildings.Count),
        ("Recruit", player => player.matPlayer.RecruitsEnlisted), ("Worker", player => player.matPlayer.workers.Count),
        ("Objective", player => player.ObjectivesDone), ("CombatVictory", player => player.Victories),
    ];

    PlayerTable table = null!;
    SceneObject buttonsRow = null!;
    Button buttonLeft = null!, buttonRight = null!;
    Visibility visibility;

    protected override Screens Screen => Screens.tab_stats;

    public static TopMenuStatsPresenter Make(SceneObject page)
    {
        var stats = page.Add<TopMenuStatsPresenter>();
        stats.table = PlayerTable.Make(page, Foot, MakeRow);
        foreach ((string sign, _) in columns) Skin.Picture(PlayerTable.Cell(stats.table.Head, sign), "Sign", sign).Place(new(0.5f), new(26));
        stats.buttonsRow = Skin.Group(page, "Halves").Place(new(0.5f, 0), new(150, 40), new(0, 20));
        stats.buttonLeft = Half("Left", "ArrowLeft", -38, Visibility.Left);
        stats.buttonRight = Half("Right", "ArrowRight", 38, Visibility.Right);
        // Decided once; afterwards only the arrows change it.
        stats.visibility = ColumnsInHalf is null ? Visibility.All : Visibility.Left;
        return stats;

        Button Half(string name, string arrow, float x, Visibility half)
        {
            Button button = Skin.Button(stats.buttonsRow, name, "").Place(new(0.5f), new(64, 40), new(x, 0));
            Image sign = Skin.Picture(button.Object, "Arrow", arrow).Place(new(0.5f), new(20));
            // Keeps a layout of the button from moving the arrow out of its centre.
            sign.Object.Add<LayoutElement>().Ignore = true;
            sign.TakesPointerHits = false;
            button.Click.Bind(() => stats.Scroll(half));
            return button;
        }
    }

    static Action MakeRow(SceneObject row, Player player)
    {
        Label[] numbers = [.. columns.Select(column => PlayerTable.Number(row, column.Sign))];
        return () =>
        {
            for (int i = 0; i < columns.Length; i++) numbers[i].Text = $"{columns[i].Value(player)}";
        };
    }

    /// <summary>None where all columns fit.</summary>
    static int? ColumnsInHalf => (PlatformManager.DeviceSize, PlatformManager.ScreenAspectRatio) switch
    {
        (PlatformManager.DeviceSizeType.XL, > 1.2f) or (PlatformManager.DeviceSizeType.L, > 1.5f) or (PlatformManager.DeviceSizeType.M, > 1.8f) => null,
        (PlatformManager.DeviceSizeType.XS, < 2) or (PlatformManager.DeviceSizeType.S, < 1.8f) or (PlatformManager.DeviceSizeType.M, < 1.5f) => 10,
        _ => 12,
    };

    void Scroll(Visibility half)
    {
        WorldSFXManager.PlaySound(SoundEnum.GuiChatButton, AudioSourceType.Buttons);
        visibility = half;
        ShowColumns();
    }

    public override void Refresh()
    {
        table.Refresh();
        // Asks for the device's size and aspect ratio again, so a half can grow or shrink between
        // refreshes.
        ShowColumns();
    }

    void ShowColumns()
    {
        // A device of size M gets all columns at a ratio of 1.9, twelve cells at 1.6 and ten at
        // 1.4. Where all fit, 17 makes either half show every column.
        int shown = ColumnsInHalf ?? CELLS_COUNT;
        for (int i = 0; i < columns.Length; i++)
        {
            // One cell of each half belongs to the emblem, hence the i + 1. With ten cells the
            // left half shows indexes 0 to 8 and the right half 7 to 15, so Oil and Food appear in
            // both. With twelve they are 0 to 10 and 5 to 15.
            bool isShown = visibility switch
            {
                Visibility.Left => i + 1 < shown,
                Visibility.Right => i + 1 > CELLS_COUNT - shown,
                _ => true,
            };
            table.ShowColumn(columns[i].Sign, isShown);
        }
        // Of the two arrows only the one to the other half can be pressed.
        buttonsRow.SetActive(visibility != Visibility.All);
        (buttonLeft.Interactable, buttonRight.Interactable) = (visibility == Visibility.Right, visibility == Visibility.Left);
    }
}
