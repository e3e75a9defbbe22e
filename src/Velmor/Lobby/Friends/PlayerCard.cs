/*
 * Shows a small window beside a clicked row of the player list, with the person's name, status,
 * rating, karma and a button for each option of the row. The row's toggle calls Open, which fills
 * the card and then places it; later Refresh calls from that row redraw it where it stands. A
 * pressed button closes the card first, then calls its DropdownItem, which was given the row and
 * the option's place.
 */
namespace Velmor.Multiplayer;

/// <summary>Beside the row that was clicked: who this is, and what can be done. A click elsewhere or Escape closes it.</summary>
public sealed class PlayerCard : Component
{
    const float Width = 228, Head = 84, Step = 35, Foot = 16, ReasonHeight = 40, SlideSeconds = 0.15f, SlideWay = 12;
    /// <summary>By the number of the option.</summary>
    static readonly (string Sign, string Term)[] optionsData =
    [
        ("Invite", "Lobby/InviteToGame"),
        ("Chart", "Lobby/SeeStatistics"),
        ("Invite", "Lobby/AddToFriends"),
        ("Eye", "Lobby/WatchGame"),
        ("PersonMinus", "Lobby/RemoveFromFriends"),
    ];

    Label playerName = null!, status = null!, rating = null!, whyNotInvited = null!;
    Image dot = null!;
    readonly Image[] karma = new Image[5];
    SceneObject options = null!;
    /// <summary>
    /// The first is the row whose card is open, null while closed. The second is the row the
    /// buttons were built for; it outlives closing, so opening the same row again keeps them.
    /// </summary>
    PlayerListEntry? entry, shown;

    /// <param name="parent">what the card may cover</param>
    public static PlayerCard Make(SceneObject parent)
    {
        SceneObject window = Skin.Window(parent, "PlayerCard", Width, Head);
        var card = window.Add<PlayerCard>();
        card.playerName = Skin.Text(window, "Name", size: 16.5f).At(18, 13, 192, 24);
        card.playerName.Font = "BodyBold";
        card.playerName.Rich = false;
        card.playerName.Wrap = false;
        card.playerName.AutoSize = (9, 16.5f);
        card.dot = Skin.Picture(window, "Dot", "Dot").At(18, 44, 8, 8);
        card.status = Skin.Text(window, "Status").At(30, 38, 170, 20);
        card.status.Color = Palette.Faded;
        Skin.Picture(window, "Trophy", "Trophy").At(18, 59, 17, 17);
        card.rating = Skin.Text(window, "Rating", size: 13.5f).At(39, 58, 60, 20);
        (card.rating.Font, card.rating.Color) = ("BodyBold", Palette.Brass);
        for (int i = 0; i < card.karma.Length; i++) card.karma[i] = Skin.Picture(window, $"Karma{i}").At(124 + i * 17, 60, 16, 16);
        card.options = Skin.Group(window, "Options");
        card.whyNotInvited = Skin.Text(window, "WhyNotInvited", size: 11.5f);
        (card.whyNotInvited.Color, card.whyNotInvited.Rich, card.whyNotInvited.AutoSize) = (Palette.Faded, false, (8.5f, 11.5f));
        window.SetActive(false);
        return card;
    }

    public void Open(PlayerListEntry entry)
    {
        if (this.entry != entry) this.entry?.ShowOpen(false);
        this.entry = entry;
        // The list also stands in the page of a room.
        if (entry.Object.GetInParents<Page>() is { } page) Transform.SetParent(page.Transform, false);
        Object.SetActive(true);
        Transform.SetAsLastSibling();
        // Has to come before StandBeside, which needs the height that ExplainInvitation sets.
        Fill(entry);
        StandBeside(entry.Rect);
    }

    /// <summary>
    /// Hiding an active card runs OnDisabled, which calls this again; by then entry is null, so the
    /// second pass changes nothing.
    /// </summary>
    public void Close()
    {
        entry?.ShowOpen(false);
        entry = null;
        Object.SetActive(false);
    }

    /// <summary>Who comes back to the page finds it closed.</summary>
    protected override void OnDisabled() => Close();

    /// <summary>Only if it is this one's.</summary>
    public void Close(PlayerListEntry entry)
    {
        if (this.entry == entry) Close();
    }

    /// <summary>
    /// Rows report new data whether or not their card is open, so calls from other rows are
    /// dropped. The card is not placed anew: its pivot is at the top, so a new height moves the
    /// lower edge.
    /// </summary>
    public void Refresh(PlayerListEntry entry)
    {
        if (this.entry == entry) Fill(entry);
    }

    void Fill(PlayerListEntry entry)
    {
        PlayerInfo player = entry.PlayerData;
        playerName.Text = entry.PlayerName;
        status.Text = PlayerListEntry.PlayerStatusToLocalizedString(player.PlayerStatus);
        rating.Text = $"{player.PlayerStats.ELO}";
        dot.Color = PlayerListEntry.DotOf(player.PlayerStatus);
        int level = TopBar.LevelOf(player.PlayerStats.Karma);
        // The level sets both how many are lit and with which picture: level 3 gives three times
        // Karma3, then twice Karma0.
        for (int i = 0; i < karma.Length; i++) karma[i].Sprite = SkinPictures.Get(i < level ? $"Karma{level}" : "Karma0");
        ExplainInvitation(entry);
        // The lists refresh every few seconds: a button that is being pressed has to stay.
        if (shown == entry)
        {
            foreach (DropdownItem item in options.GetAllInChildren<DropdownItem>()) item.ShowAvailability();
            return;
        }
        shown = entry;
        options.DestroyChildren();
        for (int i = 0; i < entry.Options.Count; i++) AddOption(entry, i);
    }

    /// <summary>Why the first of the options is dim.</summary>
    void ExplainInvitation(PlayerListEntry entry)
    {
        string? obstacle = entry.CanInvite() ? null : Invitations.ObstacleFor(entry.PlayerData);
        // Just under the last button: 84 + 4 * 35 = 224 for a friend, 84 + 3 * 35 = 189 for
        // another player.
        float foot = Head + entry.Options.Count * Step;
        whyNotInvited.Object.SetActive(obstacle != null);
        whyNotInvited.At(18, foot, 192, ReasonHeight - 4);
        if (obstacle != null) whyNotInvited.Text = Invitations.Named(obstacle, entry.PlayerName);
        // For a friend 224 + 13 = 237, or 277 with the reason shown.
        Rect.SizeDelta = new(Width, foot + (obstacle != null ? ReasonHeight : 0) + Foot - 3);
    }

    /// <summary>
    /// The place is a position in entry.Options, and the number found there picks the line of
    /// optionsData: a friend's place 2 holds 3, Lobby/WatchGame.
    /// </summary>
    void AddOption(PlayerListEntry entry, int place)
    {
        (string sign, string term) = optionsData[entry.Options[place]];
        Button button = Skin.SignButton(options, term[(term.IndexOf('/') + 1)..], term, sign, 17).At(14, Head + place * Step, 200, 32);
        var item = button.Object.Add<DropdownItem>();
        (item.player, item.label, item.Place) = (entry, button.Label, place);
        item.ShowAvailability();
        button.Click.Bind(() =>
        {
            // This clears entry, but the item keeps its own reference to the row, so the choice
            // still reaches the right person.
            Close();
            item.OnOptionChose();
        });
    }

    /// <summary>Left of the list, level with the row, but never beyond the window.</summary>
    void StandBeside(RectTransform row)
    {
        RectTransform room = Object.Parent!.Rect;
        Vector3[] corners = row.GetWorldCorners();
        Vector3 upperLeft = room.InverseTransformPoint(corners[1]);
        Area area = room.Area;
        const float gap = 14, margin = 6;
        // The top goes 42 above the row's upper edge, then is held 6 inside the room. In a room
        // from -300 to 300, a card 237 high beside a row at -250 would start at -208 and is raised
        // to -57. The room has to be at least 12 higher than the card, as Math.Clamp throws when
        // its minimum exceeds its maximum.
        float top = Math.Clamp(upperLeft.Y + Head / 2, area.Y + Rect.Height + margin, area.Top - margin);
        (Rect.AnchorMin, Rect.AnchorMax, Rect.Pivot) = (new(0, 1), new(0, 1), new(1, 1));
        // Measured from the room's upper left corner to the card's upper right one, as anchors and
        // pivot say, so the card ends 14 left of the row.
        Vector2 place = new(upperLeft.X - area.X - gap, top - area.Top);
        Rect.AnchoredPosition = place + new Vector2(SlideWay, 0);
        Rect.TweenAnchoredX(place.X, SlideSeconds).Unscaled();
    }

    protected override void OnFrame()
    {
        // Escape counts wherever the pointer is. A press on the list is left to the rows: closing
        // here would switch the open row off, and the click that follows could switch it on again.
        if (Input.KeyDown(Key.Escape) || Input.ButtonDown(0) && !Holds(Rect) && !IsOnList()) Close();
    }

    /// <summary>A click there opens the card of somebody else.</summary>
    bool IsOnList() => entry.Alive() is { } open && Holds(open.Object.GetInParents<ScrollView>()!.Rect);

    static bool Holds(RectTransform part) => part.Area.Contains(part.ToLocal(Input.Pointer));
}
