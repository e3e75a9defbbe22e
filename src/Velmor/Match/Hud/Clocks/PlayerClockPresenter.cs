/*
 * Writes the remaining time of each person in an online match into one label, a line per seat, and
 * leaves bots out. Make builds a panel that grows with its text; OnFrame decides whether it is
 * shown and rebuilds the text when a hash over the seats has changed.
 */
using System.Text;
using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>Online: the times of all players as a list beside the table with their numbers.</summary>
public sealed class PlayerClockPresenter : Component
{
    SceneObject panel = null!;
    Label timeLeftText = null!;
    int shownTimes;

    static MultiplayerController Online => MultiplayerController.Instance;

    /// <summary>Above the table; on phones below it.</summary>
    public static PlayerClockPresenter Make(SceneObject table)
    {
        // The component sits on this outer group and not on the panel, so hiding the panel does
        // not switch off the component that has to show it again.
        SceneObject place = Skin.Group(table, "Clocks");
        var clock = place.Add<PlayerClockPresenter>();
        SceneObject panel = clock.panel = Skin.Panel(place, "Times");
        (float edge, float left) = PlatformManager.IsMobile ? (0, 44) : (1, 0);   // on phones beside the buttons at the left edge
        // With edge 1 the panel hangs with its bottom 4 above the table's top and grows upwards;
        // with edge 0 its top is 4 below the table's bottom and it grows downwards.
        panel.Rect.AnchorMin = panel.Rect.AnchorMax = new(0, edge);
        (panel.Rect.Pivot, panel.Rect.SizeDelta, panel.Rect.AnchoredPosition) = (new(0, 1 - edge), new(176, 40), new(left, 8 * edge - 4));
        var column = panel.Add<VerticalLayoutGroup>();
        column.Padding = new(12, 12, 7, 8);
        column.ControlWidth = true;
        column.ControlHeight = true;
        column.ExpandWidth = true;
        panel.Add<ContentSizeFitter>().Height = FitMode.Preferred;
        clock.timeLeftText = Skin.Text(panel, "Text", size: 12);
        panel.SetActive(false);
        return clock;
    }

    /// <summary>
    /// Forgets the last hash, so that the text is written anew after a pause.
    /// </summary>
    protected override void OnEnabled() => shownTimes = 0;

    protected override void OnFrame()
    {
        bool isShown = GameController.GameManager.IsMultiplayer && (GameController.GameManager.GameStarted || Online.AllPlayersLoaded);
        panel.SetActive(isShown);
        if (!isShown) return;
        var times = new HashCode();
        // The bot flag is hashed along with the time, so a seat that a bot takes over leaves the
        // list even if its clock stands still.
        foreach (PlayerData seat in Online.playersInGame) times.Add((seat.PlayerClock, seat.IsBot()));
        int now = times.ToHashCode();
        if (now == shownTimes) return;
        shownTimes = now;
        var list = new StringBuilder();
        foreach (PlayerData seat in Online.playersInGame.Where(static seat => !seat.IsBot()))
        {
            if (list.Length > 0) list.Append('\n');
            list.Append(GameController.GetNameAmongFriends((Faction)seat.Faction)).Append(": ").Append(ClockTexts.Plain(seat.PlayerClock));
        }
        timeLeftText.Text = list.ToString();
    }
}
