using System.Xml;

namespace Velmor.Multiplayer;

/// <summary>The people in the lobby: fetched page by page when it opens, then kept by the server's messages.</summary>
public sealed class PlayerListLogic
{
    const float SecondsBetweenTries = 1;
    /// <summary>A page that brings fewer is the last one.</summary>
    const int FewestNew = 3;

    bool morePlayersToDownload, waitingForResponse, failed, isDownloaded;
    /// <summary>A page that was asked for before may still bring them.</summary>
    readonly HashSet<Guid> left = [];

    public OrderedDictionary<Guid, PlayerInfo> Players { get; } = [];

    public event Action<PlayerInfo>? PlayerDownloaded;
    public event Action? PlayersListDownloaded;

    /// <summary>In this visit, which may fetch it anew later.</summary>
    public bool IsPlayersListDownloaded() => isDownloaded;

    public IEnumerator DownloadPlayerList()
    {
        ClearData();   // an answer to an earlier visit may have come late
        morePlayersToDownload = true;
        while (morePlayersToDownload)
        {
            DownloadBunchOfPlayers();
            while (waitingForResponse) yield return null;
            if (failed) yield return Wait.RealSeconds(SecondsBetweenTries);
        }
        isDownloaded = true;
        PlayersListDownloaded?.Invoke();
    }

    public void DownloadBunchOfPlayers()
    {
        (waitingForResponse, failed) = (true, false);
        LobbyRestAPI.GetPlayersInLobby(OnPage, _ => (waitingForResponse, failed) = (false, true));
    }

    void OnPage(string reply)
    {
        waitingForResponse = false;
        List<PlayerInfo> page;
        try
        {
            page = GameSerializer.DeserializeObject<List<PlayerInfo>>(reply) ?? [];
        }
        catch (Exception error) when (error is XmlException or InvalidOperationException)
        {
            Log.Warning($"The people in the lobby cannot be read: {error.Message}");
            failed = true;
            return;
        }
        int before = Players.Count;
        foreach (PlayerInfo player in page)
            if (!left.Contains(player.PlayerStats.Id) && Players.TryAdd(player.PlayerStats.Id, player)) PlayerDownloaded?.Invoke(player);
        if (Players.Count - before < FewestNew) morePlayersToDownload = false;
    }

    /// <summary>Who is known already may do something else now.</summary>
    public void AddNewPlayer(PlayerInfo player)
    {
        left.Remove(player.PlayerStats.Id);
        Players[player.PlayerStats.Id] = player;
    }

    public void RemovePlayer(Guid id)
    {
        left.Add(id);
        Players.Remove(id);
    }

    public void ClearData()
    {
        left.Clear();
        Players.Clear();
    }

    public void ClearEvents() => (PlayerDownloaded, PlayersListDownloaded) = (null, null);

    public void Clear()
    {
        waitingForResponse = isDownloaded = false;
        ClearData();
        ClearEvents();
    }
}
