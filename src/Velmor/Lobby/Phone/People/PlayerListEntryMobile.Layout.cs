/*
 * The look of one row in the list of players, for friends and for others. Make creates only an
 * empty place of the right height; Build puts the contents in it, and Fill writes the player's
 * data into them, so Build has to come first. A press on the head calls Open, which makes the row
 * taller and shows the buttons at its foot.
 */
namespace Velmor.Multiplayer;

public sealed partial class PlayerListEntryMobile
{
    /// <summary>
    /// The 56 units gained by opening hold the actions, which are 50 high and centred 30 above the
    /// foot, so they reach from 5 to 55.
    /// </summary>
    const float Closed = 48, Opened = 104;

    ToggleGroup group = null!;
    /// <summary>
    /// Null until Build has run.
    /// </summary>
    Toggle? dropdownToggle;
    SceneObject openPlate = null!;
    PlayerListEntryDropdownMobile dropdownPanel = null!;
    Button inviteToGameButton = null!, seeStatisticsButton = null!, spectateButton = null!, addBuddyButton = null!, removeBuddyButton = null!;
    Label nameLabel = null!, statusLabel = null!;
    Image presence = null!, arrow = null!;

    public static PlayerListEntryMobile Make(SceneObject content, ToggleGroup group, bool friend)
    {
        SceneObject place = Skin.Group(content, friend ? "Friend" : "Player");
        var entry = place.Add<PlayerListEntryMobile>();
        (entry.group, entry.isFriend) = (group, friend);
        // Set before there are any contents, so the list can already reckon with the row's place.
        entry.SetHeight(Closed);
        return entry;
    }

    void SetHeight(float height) => Object.Sized(-1, height).Get<LayoutElement>()!.MinHeight = height;

    protected override SceneObject Build(SceneObject place)
    {
        SceneObject plate = Skin.DarkPlate(place, "Plate");
        openPlate = Skin.LitPlate(plate, "Open");
        openPlate.SetActive(false);
        // Tied to the upper edge, so the head stays where it is while the row grows downwards.
        SceneObject head = Skin.Group(plate, "Head").Place(new(0.5f, 1), new(500, Closed), new(0, -Closed / 2));
        // Invisible, but makes the head pressable over its whole width.
        head.Add<Image>().Color = Color.Clear;
        dropdownToggle = head.Add<Toggle>();
        // Shared with the other rows, so that opening one closes the one that was open.
        dropdownToggle.Group = group;
        dropdownToggle.Changed.Bind(Open);
        presence = Skin.Picture(head, "Dot", "Dot").At(14, 18, 12, 12);
        arrow = Skin.Picture(head, "Arrow", "ArrowDown").At(466, 15, 18, 18);
        // Otherwise the pictures would take presses meant for the toggle beneath them.
        presence.TakesPointerHits = arrow.TakesPointerHits = false;
        // A friend's name begins further right, to leave room for the dot, which ends at 26.
        nameLabel = Skin.Text(head, "Name", size: 16).At(isFriend ? 38 : 16, 0, 270, Closed);
        nameLabel.Font = "BodyBold";
        nameLabel.Rich = false;
        nameLabel.Wrap = false;
        nameLabel.AutoSize = (10, 16);
        statusLabel = Skin.Text(head, "Status", size: 13.5f).At(310, 0, 146, Closed);
        (statusLabel.Align, statusLabel.Wrap, statusLabel.AutoSize) = (Alignment.MiddleRight, false, (9, 13.5f));
        AddActions(plate);
        return plate;
    }

    void AddActions(SceneObject plate)
    {
        SceneObject actions = Skin.Group(plate, "Actions").Place(new(0.5f, 0), new(500, 50), new(0, 30));
        dropdownPanel = actions.Add<PlayerListEntryDropdownMobile>();
        inviteToGameButton = Action("Invite", "Lobby/Invite", "Invite", 0, InviteToGameButton_OnClick);
        seeStatisticsButton = Action("Statistics", "Lobby/Scores", "Chart", 1, SeeStatisticsButton_OnClick);
        spectateButton = Action("Watch", "Lobby/Spectate", "Eye", 2, SpectateButton_OnClick);
        // Shares place 2 with Watch; isFriend decides below which of them is shown.
        addBuddyButton = Action("Add", "Lobby/AddToFriends", "Invite", 2, AddBuddyButton_OnClick);
        removeBuddyButton = Action("Remove", "Lobby/Remove", "PersonMinus", 3, RemoveBuddyButton_OnClick);
        spectateButton.Object.SetActive(isFriend);
        removeBuddyButton.Object.SetActive(isFriend);
        addBuddyButton.Object.SetActive(!isFriend);
        // Without a fourth button Add fills the last two places: it begins at 8 + 2 * 121 = 250
        // and is 117 + 4 + 117 = 238 wide.
        if (!isFriend) addBuddyButton.At(250, 3, 238, 44);
        // The position in this list is the option number given to IsOptionAvailable, so the order
        // must not change by itself. The null keeps the fourth number free for players who are not
        // friends, and is skipped.
        dropdownPanel.Bind(this, inviteToGameButton, seeStatisticsButton, isFriend ? spectateButton : addBuddyButton, isFriend ? removeBuddyButton : null);
        // A closed row is only as high as its head, which the buttons would otherwise overlap.
        dropdownPanel.ShowHide(false);

        Button Action(string name, string term, string sign, int place, Action clicked)
        {
            Button button = Skin.SignButton(actions, name, term, sign, 20).At(8 + place * 121, 3, 117, 44);
            button.Object.Get<HorizontalLayoutGroup>()!.Padding = new(36, 6, 2, 4);
            button.Label.AutoSize = (9, 14);
            button.Click.Bind(clicked);
            return button;
        }
    }

    void Open(bool open)
    {
        SetHeight(open ? Opened : Closed);
        openPlate.SetActive(open);
        arrow.Sprite = SkinPictures.Get(open ? "ArrowUp" : "ArrowDown");
        dropdownPanel.ShowHide(open);
        // The colour depends on the plate behind the text as well as on the status, so it changes
        // with opening.
        statusLabel.Color = ColorOf(playerData.PlayerStatus, open);
    }

    protected override void Fill()
    {
        nameLabel.Text = PlayerName;
        nameLabel.Color = IsMine ? TopBar.OwnName : Palette.Light;
        arrow.Object.SetActive(!IsMine);
        // One's own row has nothing to offer and cannot be opened, hence no arrow either.
        dropdownToggle!.Interactable = !IsMine;
        presence.Object.SetActive(isFriend);
        statusLabel.Object.SetActive(isFriend);
        presence.Color = DotOf(playerData.PlayerStatus);
        statusLabel.Text = PlayerStatusToLocalizedString(playerData.PlayerStatus);
        statusLabel.Color = ColorOf(playerData.PlayerStatus, dropdownToggle.IsOn);
        // New data may change what is possible, so the buttons of an open row are checked again. A
        // closed row does this when it next opens.
        if (dropdownToggle.IsOn) dropdownPanel.ShowHide(true);
    }
}
