/*
 * Builds and draws the row of one person: a toggle with a name and an arrow, and for friends a dot
 * and a status too. Make creates the entry, Build lays out its parts and Fill writes the player's
 * data into them. The toggle and the card drive each other: a click opens or closes the card, and
 * the card reports back through ShowOpen when it closes or moves to another row.
 */
namespace Velmor.Multiplayer;

public partial class PlayerListEntry
{
    const float Height = 23;

    static readonly Color offline = Color.Hex("#EB5757") with { A = 0.7f }, present = Color.White with { A = 0.7f };

    /// <summary>Phones have none: there the row itself opens.</summary>
    PlayerCard? dropdown;
    Toggle row = null!;
    Label label = null!, status = null!;
    Image dot = null!, arrow = null!;

    public static PlayerListEntry Make(SceneObject content, PlayerCard card, bool friend)
    {
        SceneObject place = Skin.Group(content, friend ? "Friend" : "Player");
        place.Sized(-1, Height).Get<LayoutElement>()!.MinHeight = Height;
        var entry = place.Add<PlayerListEntry>();
        (entry.dropdown, entry.isFriend) = (card, friend);
        return entry;
    }

    /// <summary>
    /// Reads isFriend for the insets of the name, so that has to be set before the row is built.
    /// </summary>
    protected override SceneObject Build(SceneObject place)
    {
        row = Skin.ListRow(place, "Row").Fill();
        row.Changed.Bind(open =>
        {
            if (open) dropdown!.Open(this);
            else dropdown!.Close(this);
            Refresh();
        });
        dot = Skin.Picture(row.Object, "Dot", "Dot").At(7, 7.5f, 8, 8);
        arrow = Skin.Picture(row.Object, "Arrow", "ArrowDown").Place(new(1, 0.5f), new(11), new(-13, 0));
        // Lets clicks on them reach the row underneath.
        dot.TakesPointerHits = arrow.TakesPointerHits = false;
        // A friend's name starts at 22, clear of the dot that ends at 15, and leaves 100 on the
        // right for the status.
        label = Skin.Text(row.Object, "Name", size: 12).Fill(isFriend ? 22 : 10, 0, isFriend ? 100 : 24, 0);
        (label.Rich, label.Wrap, label.Shortens, label.AutoSize) = (false, false, true, (8, 12));
        status = Skin.Text(row.Object, "Status", size: 10.5f).Fill(120, 0, 26, 0);
        (status.Align, status.Wrap, status.AutoSize) = (Alignment.MiddleRight, false, (7, 10.5f));
        return row.Object;
    }

    protected override void Fill()
    {
        label.Text = PlayerName;
        (label.Font, label.Color) = IsMine ? ("BodyBold", TopBar.OwnName) : ("Body", Color.White);
        // One's own row cannot be clicked, so it opens no card and shows no arrow.
        row.Interactable = !IsMine;
        row.Tints = row.Tints with { DisabledContent = 1 };
        arrow.Object.SetActive(!IsMine);
        arrow.Color = Color.White with { A = 0.6f };
        dot.Object.SetActive(isFriend);
        status.Object.SetActive(isFriend);
        if (isFriend) UpdateFriendStatus(playerData);
    }

    /// <summary>
    /// Draws from the argument without storing it in playerData. The colour depends on row.IsOn,
    /// which is why a change of the toggle is followed by a Refresh.
    /// </summary>
    public void UpdateFriendStatus(PlayerInfo friend)
    {
        status.Text = PlayerStatusToLocalizedString(friend.PlayerStatus);
        status.Color = ColorOf(friend.PlayerStatus, row.IsOn);
        dot.Color = DotOf(friend.PlayerStatus);
    }

    /// <summary>Red cannot be read on the plate of an open row.</summary>
    private protected static Color ColorOf(Data.PlayerStatus status, bool isOpen) =>
        isOpen ? Color.White : status == Data.PlayerStatus.Offline ? offline : present;

    /// <summary>Green can be invited, golden plays.</summary>
    internal static Color DotOf(Data.PlayerStatus status) => status switch
    {
        Data.PlayerStatus.Offline => Color.Hex("#7A6A5C"),
        Data.PlayerStatus.InGame => Palette.Brass,
        _ => Palette.Green,
    };

    /// <summary>Its card is open or not.</summary>
    internal void ShowOpen(bool open)
    {
        if (row.Alive() == null) return;
        // With a notification, Changed would call the card's Open or Close again from within the
        // card's own call.
        row.SetWithoutNotify(open);
        Refresh();
    }
}
