/*
 * Builds the panel of people and arranges what changes with the tab: the list, the foot with
 * counters or the field for adding a friend, and a passing message. Make wires the controls and
 * starts on the players' tab. ShowTab swaps the foot, and ShowMessage then sets the list's lower
 * edge by friendsPanelActive, so that field has to be up to date before either is called.
 */
namespace Velmor.Multiplayer;

public partial class PlayerListPanel
{
    const float MessageSeconds = 5, MessageHeight = 30;

    protected Lobby lobby = null!;
    /// <summary>Players and friends. Whoever shows the panel elsewhere may hide this and choose by tabs of its own.</summary>
    public Choice tabs = null!;
    SceneObject content = null!, addFriendPanel = null!;
    SceneObject? noFriends;
    ScrollView list = null!;
    private protected InputField addFriendName = null!;
    Label addFriendError = null!;
    private protected Label playersInLobbyAmount = null!;
    LobbyCounters counters = null!;
    PlayerCard? card;
    Routine? message;

    /// <summary>Fills its parent.</summary>
    public static PlayerListPanel Make(SceneObject parent, Lobby lobby, PlayerCard card)
    {
        SceneObject plate = Skin.Panel(parent, "People");
        var panel = plate.Add<PlayerListPanel>();
        (panel.lobby, panel.card) = (lobby, card);
        panel.tabs = Skin.Choice(plate, "Tabs", "Lobby/PlayersInLobby", "Lobby/Friends").At(11, 10, 249, 30);
        panel.tabs.Changed.Bind(panel.OnTabChosen);
        // The tab's own label carries the number of players. OnCreated writes to it, so it has to
        // be found before that runs.
        panel.playersInLobbyAmount = panel.tabs.Parts[0].Object.GetInChildren<Label>()!;

        panel.list = Skin.List(plate, "List");
        panel.content = panel.list.Content;
        panel.content.Get<VerticalLayoutGroup>()!.Spacing = 1;
        LongList.On(panel.list);
        panel.noFriends = Skin.Text(plate, "NoFriends", "Lobby/NoFriends", 12).Fill(20, 48, 20, 46).Object;
        Label nobody = panel.noFriends.Get<Label>()!;
        (nobody.Align, nobody.Color) = (Alignment.MiddleCenter, Palette.Faded);
        panel.noFriends.SetActive(false);

        panel.counters = LobbyCounters.Make(AtFoot(Skin.Group(plate, "Foot"), 10, 9, 10, 17));
        panel.addFriendPanel = AtFoot(Skin.Group(plate, "AddFriend"), 11, 10, 10, 27);
        panel.addFriendName = Skin.Input(panel.addFriendPanel, "Name", "Lobby/AddFriendByName").Fill(right: 32);
        panel.addFriendName.MaxLength = LongestName;
        panel.addFriendName.EndEdit.Bind(_ =>
        {
            // Editing also ends when the field loses focus; without this test, clicking elsewhere
            // would add the friend.
            if (Input.KeyDown(Key.Return) || Input.KeyDown(Key.KeypadEnter)) panel.AddFriend();
        });
        Skin.IconButton(panel.addFriendPanel, "Add", "Invite").Place(new Vector2(1, 0.5f), new(26), new(-13, 0)).Click.Bind(panel.AddFriend);
        Label error = panel.addFriendError = Skin.Text(plate, "Message", size: 11.5f);
        (error.Font, error.Align) = ("BodyBold", Alignment.MiddleCenter);
        (error.AutoSize, error.Rich) = ((8, 11.5f), false);
        panel.ShowTab(friends: false);
        return panel;
    }

    const int LongestName = 64;

    /// <summary>As wide as the panel, so high above its lower edge.</summary>
    static SceneObject AtFoot(SceneObject target, float left, float bottom, float right, float height)
    {
        (target.Rect.AnchorMin, target.Rect.AnchorMax) = (default, new(1, 0));
        (target.Rect.OffsetMin, target.Rect.OffsetMax) = (new(left, bottom), new(-right, bottom + height));
        return target;
    }

    void ShowTab(bool friends)
    {
        addFriendPanel.SetActive(friends);
        counters.Object.SetActive(!friends);
        // Stays hidden until ShowRows has counted the friends.
        noFriends!.SetActive(false);
        // Clears what was said on the other tab and fits the list to the new foot.
        ShowMessage("", isGood: true);
    }

    /// <summary>The list gives way to it for a moment.</summary>
    public virtual void ShowMessage(string text, bool isGood)
    {
        // Otherwise the timer of an earlier message would end the new one too soon.
        message?.Stop();
        (addFriendError.Text, addFriendError.Color) = (text, isGood ? Palette.Green : Palette.Warning);
        addFriendError.Object.SetActive(text != "");
        // Clears the foot below: the field for a friend's name ends at 10 + 27 = 37, the counters
        // at 9 + 17 = 26. With a message the list begins 30 higher, at 71 or 58.
        float foot = friendsPanelActive ? 41 : 28;
        AtFoot(addFriendError.Object, 11, foot, 11, MessageHeight);
        list.Fill(11, text != "" ? foot + MessageHeight : foot, 9, 45);
        // An empty text needs no timer, and none is started while the panel is inactive.
        if (text != "" && IsActive) message = StartRoutine(EndMessage());
    }

    IEnumerator EndMessage()
    {
        yield return Wait.RealSeconds(MessageSeconds);
        // Forgotten first, so that ShowMessage does not stop the very routine that is calling it.
        message = null;
        ShowMessage("", isGood: true);
    }
}
