public sealed partial class MusicManager
{
    /// <summary>
    /// Also decides which playlist is active, and keeps battle themes from looping.
    /// </summary>
    bool battleMusicActive;
    /// <summary>Its music begins with the next frame: nobody hears the battles that bots settle within one call.</summary>
    bool isBattleNew;

    /// <summary>Follows the stages of a battle in which somebody at this device takes part.</summary>
    public void AdjustCombatMusic(CombatStage stage)
    {
        if (CombatEnded(stage))
        {
            // Reads battleMusicActive, so it must come before the flag is cleared. If the battle
            // is still new, no theme of it has started and there is nothing to fade out.
            if (!PlayerWasInEndedCombat(stage)) return;
            battleMusicActive = false;
            if (!isBattleNew) FactionFadeOut();
        }
        else if (CanPlayCombatMusic(stage))
        {
            if (!battleMusicActive) PrepareCombatMusic();
            else if (stage == CombatStage.SelectingBattlefield) AdjustBattleMusicToActivePlayers();
            else if (stage is CombatStage.Diversion or CombatStage.Preparation) AddDefenderIfAble();
        }
    }

    public bool CanPlayCombatMusic(CombatStage stage) => CombatEnded(stage) ? battleMusicActive : PlayerOwnerInCombat();
    public bool CombatEnded(CombatStage stage) => stage == CombatStage.CombatResovled;
    public bool PlayerWasInEndedCombat(CombatStage stage) => CombatEnded(stage) && battleMusicActive;

    /// <summary>
    /// On a shared device any battle counts; in multiplayer only one in which the owner of this
    /// device fights. Without a match it is false.
    /// </summary>
    static bool PlayerOwnerInCombat() =>
        Match is { } match && (!match.IsMultiplayer || match.PlayerOwner is { } owner && match.combatManager.IsPlayerInCombat(owner));

    /// <summary>
    /// Only fills the playlist; the sound waits for StartCombatMusic.
    /// </summary>
    void PrepareCombatMusic()
    {
        battleMusicActive = isBattleNew = true;
        SetPlaylistBattle();
    }

    void StartCombatMusic()
    {
        // A battle that began and ended before this call has cleared battleMusicActive, so it
        // stays silent. The new mark is dropped either way.
        if (isBattleNew && battleMusicActive) FadeOut(PlayCombatMusic);
        isBattleNew = false;
    }

    void PlayCombatMusic() => PlayNow(playlistBattle.FirstOrDefault());

    void AdjustBattleMusicToActivePlayers()
    {
        SetPlaylistBattle();
        // A theme that is still in the rebuilt list plays on without a break.
        if (!isBattleNew && !playlistBattle.Contains(musicAudioSource.Clip)) ResetMusic();
    }

    /// <summary>Silence while the volume goes down and comes back, then the next theme.</summary>
    void ResetMusic()
    {
        StopMusic();
        FadeOut(FactionFadeIn);
    }

    void SetPlaylistBattle()
    {
        playlistBattle.Clear();
        if (Match is not { } match) return;
        if (match.IsMultiplayer)
        {
            // Multiplayer has a single theme, that of the owner, and AddDefenderIfAble leaves it
            // so.
            if (match.PlayerOwner is { } owner) playlistBattle.Add(GetFactionBattleMusic(owner.matFaction.faction));
            return;
        }
        // While no attacker is known, the current player stands in. The attacker's theme comes
        // first, and PlayCombatMusic starts with the first entry.
        if ((match.combatManager.GetAttacker() ?? match.PlayerCurrent) is { } attacker) playlistBattle.Add(GetFactionBattleMusic(attacker.matFaction.faction));
        AddDefenderIfAble();
    }

    void AddDefenderIfAble()
    {
        if (Match is not { IsMultiplayer: false } match || match.combatManager.GetDefender() is not { } defender) return;
        AudioClip? theme = GetFactionBattleMusic(defender.matFaction.faction);
        // Called again at later stages, so a theme already listed is not added twice.
        if (!playlistBattle.Contains(theme)) playlistBattle.Add(theme);
    }
}
