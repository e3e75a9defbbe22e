namespace Velmor.Multiplayer;

/// <summary>Beside the seats: what holds for the game, the people of the lobby, and the talk.</summary>
public sealed partial class GameRoom
{
    /// <summary>Where the list of people stands while the room is closed.</summary>
    SceneObject? homeOfPeople;

    static void AddChat(SceneObject panel) { }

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
