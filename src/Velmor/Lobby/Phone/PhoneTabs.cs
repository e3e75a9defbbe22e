/*
 * Builds the column of tabs at the left of the phone lobby and hands them out by name. Make turns
 * the table into toggles of one group, from top to bottom in the order of the table, and marks the
 * first. Other panels reach a tab through the indexer or hang a badge on it with AddBadge, so the
 * names in the table are keys that they rely on.
 */
namespace Velmor.Multiplayer;

/// <summary>The tabs at the left of the lobby on phones; each has its sign and name, and some count what waits there.</summary>
public sealed class PhoneTabs : Component
{
    static readonly (string Name, string Sign, string Term)[] all =
    [
        ("Join", "Figure", "Lobby/Join"),
        ("Open", "Plus", "Lobby/Open"),
        ("Resume", "Play", "Lobby/Resume"),
        ("Watch", "Eye", "Lobby/Spectate"),
        ("People", "People", "Lobby/People"),
        ("Talk", "Chat", "Lobby/Talk"),
    ];

    readonly Dictionary<string, Toggle> toggles = [];

    /// <summary>
    /// An unknown name throws, as it does in AddBadge.
    /// </summary>
    public Toggle this[string name] => toggles[name];

    public static PhoneTabs Make(SceneObject sheet)
    {
        var tabs = Skin.Group(sheet, "Tabs").Growing(8, 52, 76, 480).Add<PhoneTabs>();
        var group = tabs.Object.Add<ToggleGroup>();
        for (int i = 0; i < all.Length; i++)
        {
            (string name, string sign, string term) = all[i];
            // Anchors count from the bottom, so the index is taken from 1. With six tabs the first
            // spans 5/6 to 1 and the last 0 to 1/6, each 80 of the 480 in height. The float
            // operands matter: whole numbers would divide to 0.
            SceneObject place = Skin.Group(tabs.Object, name);
            (place.Rect.AnchorMin, place.Rect.AnchorMax) = (new(0, 1 - (i + 1f) / all.Length), new(1, 1 - (float)i / all.Length));
            Toggle toggle = tabs.toggles[name] = Skin.SignTab(place, "Tab", sign, group).Fill(0, 3, 0, 3);
            toggle.Object.Find("Sign")!.Place(new Vector2(0.5f), new(28), new(0, 10));
            Label label = Skin.Text(toggle.Object, "Label", term, 12.5f).Place(new Vector2(0.5f, 0), new(72, 18), new(0, 15));
            label.Font = "BodyBold";
            label.Align = Alignment.MiddleCenter;
            label.Wrap = false;
            label.AutoSize = (8, 12.5f);
        }
        // Marks the tab as chosen without calling listeners.
        tabs["Join"].SetWithoutNotify(true);
        return tabs;
    }

    /// <summary>A number at the corner of a tab, or only a dot.</summary>
    public (SceneObject Badge, Label Number) AddBadge(string name, float size = 21)
    {
        (SceneObject disc, Label number) = Skin.Badge(toggles[name].Object, "Badge", size);
        // Each call adds a new badge and keeps no reference, so the caller must hold on to the
        // pair to switch it or change its number.
        disc.Place(new Vector2(1), new(size), new(-13, -12));
        return (disc, number);
    }
}
