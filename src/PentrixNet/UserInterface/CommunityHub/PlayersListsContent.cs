/*
 * Shows the signed-in user's friends as a hub tab. PlayersListsContent picks template and icons,
 * and PlayersListsContentController.Make builds the tab and adds the FriendList that does the
 * work. FriendList watches the gate in each frame, loads all pages when the user changes, and
 * serves the table as its data source. FriendCell draws a single row and is reused for others.
 */
using PentrixNet.Foundation;
using PentrixNet.Network.RestApi;
using Velmor;
using static PentrixNet.UserInterface.KitLook;

namespace PentrixNet.UserInterface;

/// <summary>Other users. Everything about it stands in its template.</summary>
public sealed class PlayersListsContent : TemplateContent<PlayersListsContentController>
{
    public override Layout DisplayedLayout => Layout.Tab;
    protected override CommunityHubSkin.PerDisplayModeTemplate TemplatesIn(CommunityHubSkin skin) => skin.playersListsContent;
    protected override void Connect(PlayersListsContentController controller, CommunityHubSkin skin) => TabIcons = skin.playersListsContentIcons;
}

/// <summary>
/// Has no behaviour of its own; it gives TemplateContent a controller type and holds the building
/// code.
/// </summary>
public sealed class PlayersListsContentController : Component
{
    internal static SceneObject Make(SceneObject parent)
    {
        SceneObject root = new SceneObject("PlayersLists", parent, ui: true).Fill();
        root.Add<Image>().Color = Ground;
        root.Add<PlayersListsContentController>();
        Write(root, "Title", "Hub.Friends.Title", 18, Brass, font: "Headline").Across(8, 28, 16, 16);

        ScrollView list = Scrolling(root, "List").Fill(8, 4, 4, 42);
        var rows = list.Content.Add<VerticalLayoutGroup>();
        rows.Spacing = 2;
        rows.ControlWidth = true;
        rows.ControlHeight = true;
        rows.ExpandWidth = true;
        var friends = root.Add<FriendList>();
        friends.table = list.Object.Add<TableView>();
        friends.empty = UserAccountContentController.Notice(root, "Empty", "People", Faded, "Hub.Friends.Empty");
        friends.failed = UserAccountContentController.Notice(root, "Error", "Exclamation", Wrong, "Hub.Friends.Error");
        friends.nobody = UserAccountContentController.Notice(root, "NobodySignedIn", "Person", Faded, "Hub.Account.NobodySignedIn");
        friends.loading = Spinner(root, 40, Faded).Object;
        return root;
    }
}

/// <summary>The signed-in user's friends.</summary>
sealed class FriendList : Component, ITableViewDataSource
{
    const float CellHeight = 46;

    /// <summary>
    /// The rows of the table. It is filled page by page, but the table hears of it only after the
    /// last page.
    /// </summary>
    readonly List<BuddyOrIgnored> friends = [];
    /// <summary>
    /// The request whose answers still count; not null means that loading is under way.
    /// </summary>
    GetBuddyEndpoint? request;
    /// <summary>
    /// The user whose friends are listed, 0 for nobody. -1 matches neither, so the next frame loads
    /// in any case.
    /// </summary>
    int shownFor = -1;
    bool hasFailed;

    // Set where the object is built.
    internal TableView table = null!;
    internal SceneObject empty = null!, failed = null!, nobody = null!, loading = null!;

    protected override void OnCreated()
    {
        table.DataSource = this;
        table.OnCellSelected += index => Mark(index, true);
        table.OnCellDeselected += index => Mark(index, false);
    }

    /// <summary>
    /// Does nothing when the table has no FriendCell to return for the index.
    /// </summary>
    void Mark(int index, bool isSelected) => (table.GetCellAtIndex(index) as FriendCell)?.ShowSelected(isSelected);

    protected override void OnDisabled()
    {
        // Besides stopping the request, this resets shownFor, so the list is loaded afresh after
        // enabling.
        request?.Abort();
        (request, shownFor) = (null, -1);
    }

    protected override void OnFrame()
    {
        // A token alone is not enough: until the user details are there too, the user counts as 0.
        int user = CoreApplication.Instance!.OAuthGate is { HasPrivateToken: true, UserDetails: { } details } ? details.UserId : 0;
        if (user != shownFor) Load(user);
        nobody.SetActive(user == 0);
        loading.SetActive(request != null);
        // The error notice needs an empty list. If the first page came and the second failed, the
        // rows of the first are shown instead.
        failed.SetActive(user != 0 && hasFailed && friends.Count == 0);
        empty.SetActive(user != 0 && request == null && !hasFailed && friends.Count == 0);
    }

    void Load(int user)
    {
        request?.Abort();
        (request, shownFor, hasFailed) = (null, user, false);
        friends.Clear();
        // Takes the old user's rows away at once instead of leaving them until the new answer.
        table.ReloadData();
        if (user == 0) return;
        // The field is set before Execute, so that an answer given during the call already passes
        // the check in OnPage.
        GetBuddyEndpoint asked = request = new();
        asked.Execute(OnPage);

        void OnPage(PaginatedResult<BuddyOrIgnored>? page, Network.WebError? error)
        {
            // Drops answers to a request that Load or OnDisabled has replaced or given up; they
            // would mix one user's friends into another's list.
            if (asked != request) return;
            friends.AddRange(page?.Elements ?? []);
            hasFailed = error != null;
            if (page?.Next is { } next)
            {
                // The same handler takes the next page, so request stays set and the loading sign
                // stays on until no page follows.
                next(OnPage);
                return;
            }
            request = null;
            table.ReloadData();
        }
    }

    public int GetNumberOfCellsInTableView(TableView tableView) => friends.Count;
    public float GetHeightForCellIndexInTableView(TableView tableView, int index) => CellHeight;

    public TableViewCell GetCellForIndexInTableView(TableView tableView, int index)
    {
        FriendCell cell = tableView.GetReusableCell(nameof(FriendCell)) as FriendCell ?? new Template<FriendCell>(FriendCell.Make).Make(tableView.Object);
        // A reused cell still carries another friend's look, so all of it is set again, the
        // selection included.
        cell.Show(friends[index], tableView.SelectedCellIndex == index);
        return cell;
    }
}

sealed class FriendCell : TableViewCell
{
    static readonly Color[] colors = [.. new[] { "#3F7F8C", "#8C5A3F", "#6B7F3F", "#7A4F86", "#A1743A", "#4A6FA5" }.Select(Color.Hex)];

    SceneObject raised = null!;
    Image disc = null!;
    Label letter = null!, friendName = null!;

    internal void Show(BuddyOrIgnored friend, bool isSelected)
    {
        // Takes the first whole text element rather than the first char, so that a letter made of
        // several chars is not cut apart. "anna" gives "A", and an empty name gives no letter.
        string name = friend.Name ?? "";
        (friendName.Text, letter.Text) = (name, name == "" ? "" : System.Globalization.StringInfo.GetNextTextElement(name).ToUpperInvariant());
        // The same friend gets the same colour each time. The mask clears the sign bit, as a
        // negative remainder would fall outside the array: Id 13 gives 13 % 6 = 1, and Id -1
        // becomes 2147483647, which also gives 1.
        disc.Color = colors[(friend.Id & int.MaxValue) % colors.Length];
        ShowSelected(isSelected);
    }

    internal void ShowSelected(bool isSelected) => raised.SetActive(isSelected);

    internal static FriendCell Make(SceneObject parent)
    {
        SceneObject root = Skin.Group(parent, "Friend");
        root.Add<Image>().Color = Color.Clear;
        var cell = root.Add<FriendCell>();
        cell.raised = Plate(root, "Raised", Raised, Brass);
        cell.disc = Flat(root, "Disc", Color.White).Place(new(0, 0.5f), new(34), new(25, 0));
        cell.disc.Sprite = Picture("WhiteDisc");
        cell.letter = Write(cell.disc.Object, "Letter", size: 16, align: Alignment.MiddleCenter, font: "BodyBold");
        cell.friendName = Write(root, "Name", size: 14.5f, font: "BodyBold").Fill(52, 2, 8, 2);
        cell.friendName.AutoSize = null;   // all rows alike
        return cell;
    }
}
