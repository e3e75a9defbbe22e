/*
 * Builds the phone form of the lobby as one page with a row of tabs. MakeForPhones creates the
 * page, the games, the people, the quick game and the chat, and only then ties the tabs to them.
 * Join, Resume, Watch and Open switch the mode of the one games panel, while People and Talk hide
 * that panel and show their own content in its place. After that, the only work per frame is to
 * keep the unread badge on the Talk tab up to date.
 */
namespace Velmor.Multiplayer;

public sealed partial class MainLobbyScreen
{
    SceneObject? unreadTalk;

    /// <summary>
    /// Asked anew in each frame, so nothing has to report when a message is read. The badge is null
    /// until MakeForPhones has added it.
    /// </summary>
    protected override void OnFrame() => unreadTalk?.SetActive(ChatLogic.Instance.HasUnreadMessages(ChatLogic.ChatType.Global));

    /// <summary>For fingers: what stands beside each other on the desktop lies behind tabs.</summary>
    public static MainLobbyScreen MakeForPhones(SceneObject canvas, Lobby lobby, CreateGamePanel openings, MenuPopupUI popup)
    {
        Page page = Skin.Page(canvas, "MainLobby", "MainMenu/Multiplayer");
        page.CanBeLow = true;
        // A stray press must not cost the lobby; while it loads, the lobby itself answers the back key.
        page.BackButton.Object.Get<InvokeButtonOnAndroidBack>()!.Destroy();
        SceneObject sheet = page.Sheet;
        var screen = page.Object.Add<MainLobbyScreen>();
        (screen.lobbyTitle, screen.closeLobbyButton, screen.createGamePanel) = (page.Title, page.BackButton.Object, openings);
        page.BackButton.Click.Bind(lobby.LeaveLobby);
        openings.Closed.Bind(screen.CloseCreateGame_OnClick);
        NameAndKarmaBar.Make(sheet);

        PhoneTabs tabs = PhoneTabs.Make(sheet);
        GameListPanelMobile games = GameListPanelMobile.Make(sheet, lobby, tabs);
        PlayerListPanelMobile people = PlayerListPanelMobile.Make(sheet, lobby, tabs, popup);
        (lobby.gameListPanel, screen.gameListPanel, lobby.playerListPanel) = (games, games, people);
        (screen.resumeJoinToggle, screen.spectateToggle) = (tabs["Join"], tabs["Watch"]);
        // Created with the scene, as it hears from the first moment who comes and goes.
        var peopleShown = people.Object.Add<UiGroup>();
        ShowPeople(false);

        SceneObject place = Skin.Group(sheet, "QuickGame").AtFoot(684, 265, 271, 207);
        const float forFingers = 1.35f;
        place.Rect.Pivot = new(1, 0);
        // With the pivot in the lower right corner the enlargement grows to the left and upwards:
        // 271 by 207 becomes about 366 by 279 while that corner stays put. 472 is 265 + 207, the
        // lower edge counted from the top.
        place.Rect.AnchoredPosition = new(953, Velmor.Page.Height - 472);
        place.Transform.LocalScale = new(forFingers, forFingers, 1);
        QuickPlay.Make(place, lobby, page);

        SceneObject talk = Skin.Panel(sheet, "Talk").Growing(GameListPanelMobile.Left - 1.5f, 53, GameListPanelMobile.Width + 3, 481);
        ChatUIMobile.Make(Skin.Group(talk, "Place").Fill(12, 12, 12, 12), ChatLogic.ChatType.Global);
        talk.SetActive(false);
        (screen.unreadTalk, _) = tabs.AddBadge("Talk", 13);

        Bind("Join", games.SwitchToJoinTab);
        Bind("Resume", games.SwitchToResumeTab);
        Bind("Watch", games.SwitchToSpectateTab);
        // Bound by hand rather than through Bind, which would also play the click here.
        tabs["Open"].Changed.Bind(on =>
        {
            if (on) games.SwitchToCreateTab();
        });
        BindOther("People", ShowPeople);
        BindOther("Talk", talk.SetActive);
        return screen;

        // The games make room for it.
        void BindOther(string tab, Action<bool> show) => tabs[tab].Changed.Bind(on =>
        {
            // Runs both when the tab goes on and when it goes off, so leaving it brings the games
            // back. Going straight from People to Talk runs it for both tabs, and the games stay
            // hidden only if the tab going off reports first.
            show(on);
            games.Object.SetActive(!on);
            page.MainButton.Object.SetActive(!on);
            if (on) LobbyClick.Play(SoundEnum.GuiUpperBeltClick);
        });

        void Bind(string tab, Action open) => tabs[tab].Changed.Bind(on =>
        {
            // The tab being left reports too, and must not open anything.
            if (!on) return;
            open();
            LobbyClick.Play(SoundEnum.GuiUpperBeltClick);
        });

        // Hidden by the group and not by SetActive, so the list stays active and goes on
        // listening. The three belong together: with the alpha alone, an unseen list would still
        // catch presses.
        void ShowPeople(bool shown) => (peopleShown.Alpha, peopleShown.Interactable, peopleShown.TakesPointerHits) = (shown ? 1 : 0, shown, shown);
    }
}
