public sealed partial class MusicManager
{
    readonly List<AudioClip?> playlistNormal = [];
    readonly List<AudioClip?> playlistBattle = [];
    int currentClip = -1;   // shared by both playlists: switching goes on from where the other one was

    List<AudioClip?> ActivePlaylist => battleMusicActive ? playlistBattle : playlistNormal;

    void CreatePlayList()
    {
        if (Match is not { } match) return;
        if (match.IsMultiplayer) CreatePlaylistMultiplayer(match);
        else if (match.IsCampaign) CreatePlaylistCampaign(match);
        else CreatePlaylistHotseat(match);
    }

    void CreatePlaylistMultiplayer(GameManager match)
    {
        if (match.PlayerOwner is { } owner) playlistNormal.Add(GetFactionStartingMusic(owner.matFaction.faction));
    }

    void CreatePlaylistCampaign(GameManager match)
    {
        if (match.GetPlayersWithoutAI().FirstOrDefault() is { } player) playlistNormal.Add(GetFactionStartingMusic(player.matFaction.faction));
    }

    void CreatePlaylistHotseat(GameManager match)
    {
        playlistNormal.Clear();
        // Who only watches bots hears all of their themes.
        IEnumerable<Player> heard = match.GetPlayersWithoutAICount() > 0 ? match.GetPlayersWithoutAI() : match.players;
        playlistNormal.AddRange(heard.Select(player => GetFactionStartingMusic(player.matFaction.faction)));
        Shuffle(playlistNormal);
    }

    static void Shuffle(List<AudioClip?> list)
    {
        for (int n = list.Count; n > 1;)
        {
            int k = GameManager.random.Next(n);
            n--;
            (list[k], list[n]) = (list[n], list[k]);
        }
    }

    void SetMusicFromPlaylist(List<AudioClip?> playlist)
    {
        if (!musicAudioSource.IsPlaying && playlist.Count > 0)
        {
            currentClip = currentClip + 1 < playlist.Count ? currentClip + 1 : 0;
            musicAudioSource.Clip = playlist[currentClip];
            // The theme of a single player goes round without a seam; battles may still get a second theme.
            musicAudioSource.Loop = !battleMusicActive && playlist.TrueForAll(clip => clip == playlist[0]);
        }
        musicAudioSource.Play();
        paused = false;
    }
}
