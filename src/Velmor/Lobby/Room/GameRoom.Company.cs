namespace Velmor.Multiplayer;

/// <summary>Beside the seats: what holds for the game, the people of the lobby, and the talk.</summary>
public sealed partial class GameRoom
{
    /// <summary>Where the list of people stands while the room is closed.</summary>
    SceneObject? homeOfPeople;

    Chat chatLocal = null!;
    UiGroup localTalk = null!, globalTalk = null!;

    void AddChat(SceneObject panel)
    {
        Choice tabs = Skin.Choice(panel, "Tabs", "Room/ThisTable", "Room/Everybody").At(11, 10, 249, 30);
        (chatLocal, localTalk) = Talk("Local", isGlobal: false);
        (_, globalTalk) = Talk("Global", isGlobal: true);
        tabs.Changed.Bind(tab => ChangeChat(local: tab == 0));
        ChangeChat(local: true);

        (Chat, UiGroup) Talk(string name, bool isGlobal)
        {
            SceneObject place = Skin.Group(panel, name).Fill(9, 9, 8, 42);
            return (Chat.Make(place, isGlobal), place.Add<UiGroup>());
        }
    }

    /// <summary>Both go on listening.</summary>
    public void ChangeChat(bool local)
    {
        Show(localTalk, local);
        Show(globalTalk, !local);

        static void Show(UiGroup talk, bool on) => (talk.Alpha, talk.Interactable, talk.TakesPointerHits) = (on ? 1 : 0, on, on);
    }

    public void TellOfRefusedGuest(string name, Data.JoinRoomErrorStatus reason) =>
        MultiplayerController.Instance.ReceivedChatMessage(new(true, false, "", "", Invitations.Named(Invitations.RefusalOf(reason), name)));

    void ShowTable() => company.Chosen = Table;

    /// <summary>There is one list of people: it moves in while somebody looks for company, and out again.</summary>
    void ShowCompany(int chosen)
    {
        table.SetActive(chosen == Table);
        if (chosen == Table) ReturnPeople();
        else
        {
            PlayerListPanel people = lobby.playerListPanel;
            homeOfPeople ??= people.Object.Parent;
            people.Transform.SetParent(peoplePlace.Transform, false);
            people.tabs.Object.SetActive(false);
            people.tabs.Chosen = chosen - 1;
        }
    }

    void ReturnPeople()
    {
        if (homeOfPeople.Alive() is not { } home) return;
        PlayerListPanel people = lobby.playerListPanel;
        people.Transform.SetParent(home.Transform, false);
        people.tabs.Object.SetActive(true);
        homeOfPeople = null;
    }
}
