/*
 * Shows the players of a match in a fixed set of rows that the template makes once. Both public
 * overloads reduce their kind of player to a name and a faction number, and Fill writes these into
 * the rows, so the list can be refilled at any time.
 */
using Velmor.Multiplayer;

/// <summary>Who plays the match that is being loaded.</summary>
public sealed class LoadingPlayerList : Component
{
    const int MostPlayers = 7;

    LoadingPlayerInfo[] playerInfoList = [];

    public static readonly Template<LoadingPlayerList> Template = new(parent =>
    {
        var list = parent.Add<LoadingPlayerList>();
        Label title = Skin.Title(parent, "Title", "GameScene/Players");
        (title.Size, title.Align) = (17, Alignment.MiddleLeft);
        list.playerInfoList = [.. Enumerable.Range(0, MostPlayers).Select(_ => LoadingPlayerInfo.Template.Make(parent))];
        return list;
    });

    public void FillPlayerInfoList(IReadOnlyList<Player> players, Sprite?[] logos) =>
        Fill([.. players.Select(player => (player.Name, (int)player.matFaction.faction))], logos);

    public void FillPlayerInfoList(IReadOnlyList<PlayerData> players, Sprite?[] logos) =>
        Fill([.. players.Select(player => (player.Name, player.Faction))], logos);

    void Fill(List<(string Name, int Faction)> players, Sprite?[] logos)
    {
        // Runs over the rows, not the players: with three players rows 0 to 2 are shown and 3 to 6
        // hidden, and an eighth player would not appear.
        for (int i = 0; i < playerInfoList.Length; i++)
        {
            playerInfoList[i].Object.SetActive(i < players.Count);
            if (i >= players.Count) continue;
            (string name, int faction) = players[i];
            // The faction's number is the index into logos, so that array must follow the order of
            // the Faction enum.
            playerInfoList[i].FillPlayerInfo(Texts.Get($"FactionMat/{(Faction)faction}"), name, logos[faction]);
        }
    }
}
