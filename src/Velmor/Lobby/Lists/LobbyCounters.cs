using System.Globalization;

namespace Velmor.Multiplayer;

/// <summary>How many people are connected, and how many games run.</summary>
public sealed class LobbyCounters : Component
{
    const float REFRESH_TIME = 60;
    /// <summary>In a longer list nobody sees that a number is a minute old, and asking anew for each arrival would keep the server busy.</summary>
    const int FewPeople = 20;
    const string Players = "Lobby/ConnectedPlayers", Games = "Lobby/OngoingGames";

    Label connectedPlayersText = null!, ongoingGamesText = null!;

    public static LobbyCounters Make(SceneObject parent, float size = 10.5f)
    {
        var counters = Skin.Group(parent, "Counters").Add<LobbyCounters>();
        (counters.connectedPlayersText, counters.ongoingGamesText) = (Half("Players", 0), Half("Games", 0.5f));
        return counters;

        Label Half(string name, float from)
        {
            Label half = Skin.Text(counters.Object, name, size: size);
            (half.Rect.AnchorMin, half.Rect.AnchorMax) = (new(from, 0), new(from + 0.5f, 1));
            half.Color = Palette.Faded;
            half.Align = Alignment.MiddleCenter;
            half.Wrap = false;
            half.AutoSize = (7, size);
            return half;
        }
    }

    protected override void OnEnabled()
    {
        ResetCounters();
        StartRoutine(Refresh());
    }

    protected override void OnDisabled() => StopRoutines();

    public void ResetCounters() => (connectedPlayersText.Term, ongoingGamesText.Term) = (Players, Games);

    static int PeopleListed => LobbyLogic.Instance.PlayersListLogic.Players.Count;

    IEnumerator Refresh()
    {
        // Earlier, oneself would not be counted.
        while (!LobbyLogic.Instance.LobbyLoaded()) yield return null;
        while (true)
        {
            LobbyRestAPI.GetAmountOfConnectedPlayers(RefreshConnectedPlayersAmount, null);
            LobbyRestAPI.GetAmountOfOngoingGames(RefreshOngoingGamesAmount, null);
            // Somebody who comes or goes is seen in the short list beside it.
            int listed = PeopleListed;
            for (double end = Clock.RealTime + REFRESH_TIME; Clock.RealTime < end && (PeopleListed == listed || PeopleListed > FewPeople);)
                yield return Wait.RealSeconds(1);
        }
    }

    public void RefreshConnectedPlayersAmount(string amount) => Show(connectedPlayersText, Players, amount);
    public void RefreshOngoingGamesAmount(string amount) => Show(ongoingGamesText, Games, amount);

    static void Show(Label label, string term, string amount)
    {
        if (int.TryParse(amount, CultureInfo.InvariantCulture, out int number)) label.Write(() => $"{Texts.Get(term)} {number}");
    }
}
