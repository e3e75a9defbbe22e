/*
 * Shows the final points and, as a preview, how the match would end now. ShowStats and
 * ShowPreviewStats both go through Open, which stores the list, sizes the window and fills the
 * texts; UpdateEntries then fills the rows, and runs again when the details toggle or the language
 * changes. Only the final table can be put aside with Minimize and called back with Maximize, and
 * SizeChanged tells listeners of both. The camera is held while the table covers the board and
 * released in Minimize and OnDisabled. The list must have the winner first, since the headline is
 * taken from its first entry.
 */
using Velmor.Analytics;
using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>The table of points, the winner first. It can be put aside to look at the board.</summary>
public sealed partial class EndGameStatsPresenter : Component
{
    public bool isPreview;
    List<PlayerEndGameStats> stats = [];
    /// <summary>
    /// Both false: the table cannot be put aside. Only the first true: it is open and may be. Both
    /// true: it is aside and waits for Maximize.
    /// </summary>
    bool allowForMinimize, allowForMaximize;

    /// <summary>Told whether the table covers the board.</summary>
    public event Action<bool>? SizeChanged;

    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;

    public void ShowStats(List<PlayerEndGameStats> playerStats)
    {
        if (playerStats.Count == 0) return;
        Open(playerStats);
        allowForMinimize = true;
        Bounce();
        AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.score, Contexts.ingame);
    }

    /// <summary>The end of a ranked match.</summary>
    public void ShowMultiplayerStats(List<PlayerEndGameStats> serverStats) => ShowStats(serverStats);

    /// <summary>How the match would end now.</summary>
    public void ShowPreviewStats(List<PlayerEndGameStats> playerStats) => Open(playerStats);

    void Open(List<PlayerEndGameStats> playerStats)
    {
        stats = playerStats;
        Object.SetActive(true);
        Hub.cameraControler.Hold(this);
        Hub.turnInfoPanel.DisableEnemyActionInfo();
        // For four players 54 + 4 * 38 + 128 = 334. On phones the whole table shrinks if that does
        // not fit with 12 units to spare: a height of 300 gives 288 / 334, about 0.86.
        table.Rect.SizeDelta = new(Width, FirstRow + stats.Count * RowHeight + Foot);
        if (PlatformManager.IsMobile) table.Transform.LocalScale = new(Math.Min(1, (Object.Rect.Height - 12) / table.Rect.Height));
        table.Rect.AnchoredPosition = Place;
        table.Parent!.SetActive(true);
        maximize.SetActive(false);
        winner.SetActive(!isPreview && !PlatformManager.IsMobile);
        boardButton.Object.SetActive(!isPreview);
        okButton.Label.Term = isPreview ? "Common/Ok" : Match.IsMultiplayer ? "EndOfMatch/ToLobby" : "GameScene/ExitToMenu";
        UpdateTexts();
    }

    void UpdateTexts()
    {
        // The preview may be opened with an empty list, and the lines below need a first entry.
        if (stats.Count == 0) return;
        roundCount.Text = string.Format(Texts.Get("GameScene/Round"), Match.TurnCount + 1);
        Faction faction = PointsCountingPresenter.FactionOf(stats[0]);
        winnerName.Text = string.Format(Texts.Get("EndOfMatch/Wins"), NameOf(stats[0]));
        victoryLine.Text = Texts.Get($"GameScene/Victory{faction}");
        winnerEmblem.Sprite = SkinPictures.Get($"{faction}Emblem");
        int bonus = Match.StructureBonus!.CardId;
        StructureBonusName.Text = GameController.GetStructureBonusName(bonus);
        StructureBonusDescription.Text = GameController.GetStructureBonusDescription(bonus);
        StructureBonusValues.Text = StructureBonusPage.ValuesOf(Match.StructureBonus);
        structureBonusPicture.Sprite = BoardPictures.Get($"StructureBonus{bonus}");
        UpdateEntries(!detailsToggle.IsOn, Match.IsMultiplayer);
    }

    /// <param name="normal">only the points; otherwise how they come about</param>
    public void UpdateEntries(bool normal, bool multiplayer)
    {
        // Head and rows share this one layout. Ratings get a column only in the final table of a
        // ranked online match.
        var room = new EndGameTableRoom(new(HasRatings: multiplayer && Match.IsRanked && !isPreview, HasBonus: TopMenuScoreLegend.ShowsBonus));
        ArrangeHead(room);
        Player? own = OwnPlayer(multiplayer);
        for (int i = 0; i < rows.Length; i++)
        {
            rows[i].Object.SetActive(i < stats.Count);
            if (i >= stats.Count) continue;
            rows[i].Arrange(room);
            rows[i].Fill(stats[i], isOwn: own != null && stats[i].player == own, detailed: !normal);
        }
        // A preview or a running match must not count towards achievements. In a local match the
        // first human player is taken, or null when only the computer played.
        if (Match.GameFinished && !isPreview)
            AchievementManager.UpdateAchievementsEndgame(stats, multiplayer ? Match.PlayerOwner : Match.GetPlayersWithoutAI().FirstOrDefault());
    }

    /// <summary>None where several people share the device.</summary>
    static Player? OwnPlayer(bool multiplayer) =>
        multiplayer ? Match.PlayerOwner : Match.GetPlayersWithoutAICount() == 1 ? Match.GetPlayersWithoutAI().First() : null;

    public void ShowDetailsToggled() => UpdateEntries(!detailsToggle.IsOn, Match.IsMultiplayer);

    public void KeyboardShortcut_Details()
    {
        if (detailsToggle.Object.ActiveInHierarchy) detailsToggle.IsOn = !detailsToggle.IsOn;
    }

    /// <summary>The talk over the final scores closes first: whoever ends writing by the key may press it again, and could not come back.</summary>
    public bool KeyboardShortcut_Leave() =>
        !isPreview && ScreenKeys.IsReachable(okButton) && Hub.chat?.KeyboardShortcut_Close() == true || ScreenKeys.Press(okButton);

    public List<PlayerEndGameStats> GetPlayerEndGameStats() => stats;

    /// <summary>The name of the online seat that plays this faction.</summary>
    public static string GetMultiplayerName(Faction faction) => MultiplayerController.Instance.GetPlayerData((int)faction)?.Name ?? "";

    /// <summary>
    /// In an online match the seat's name goes first; without one the player's own name is used,
    /// then the name stored in the entry. The result still passes through NameInSeat together with
    /// the faction.
    /// </summary>
    internal static string NameOf(PlayerEndGameStats entry)
    {
        Faction faction = PointsCountingPresenter.FactionOf(entry);
        string online = Match.IsMultiplayer ? GetMultiplayerName(faction) : "";
        return MultiplayerController.Instance.NameInSeat(online != "" ? online : entry.player?.Name ?? entry.name, faction);
    }

    /// <summary>
    /// From 660 units outside its place the table slides 6 units too far and settles back: it
    /// starts at -322 + 660 = 338, reaches -328 after 0.315 s and -322 after another 0.135 s. On
    /// phones it stays where Open has put it.
    /// </summary>
    void Bounce()
    {
        if (PlatformManager.IsMobile) return;
        table.Rect.AnchoredPosition = Place with { X = Place.X + Outside };
        Tweens.Sequence(this).Append(table.Rect.TweenAnchoredX(Place.X - Overshoot, SlideSeconds * 0.7f))
            .Append(table.Rect.TweenAnchoredX(Place.X, SlideSeconds * 0.3f).Ease(EaseKind.SineInOut));
    }

    /// <summary>Puts the table aside, so that the board can be looked at.</summary>
    public void Minimize()
    {
        if (!allowForMinimize || allowForMaximize) return;
        allowForMaximize = true;
        Hub.cameraControler.Release(this);
        Tweens.Kill(this);
        // The group around the window is switched off only when the slide is done; this object
        // stays active, because the button for Maximize hangs from it.
        Tweens.Sequence(this).Append(table.Rect.TweenAnchoredX(Place.X + Outside, MinimizeSeconds)).Done(() => table.Parent!.SetActive(false));
        maximize.SetActive(true);
        winner.SetActive(false);
        SizeChanged?.Invoke(false);
    }

    public void Maximize()
    {
        if (!allowForMaximize) return;
        allowForMaximize = false;
        Hub.cameraControler.Hold(this);
        // A slide started by Minimize may still be running, and its end would switch the table off
        // again.
        Tweens.Kill(this);
        table.Parent!.SetActive(true);
        maximize.SetActive(false);
        winner.SetActive(!PlatformManager.IsMobile);
        table.Rect.TweenAnchoredX(Place.X, SlideSeconds);
        SizeChanged?.Invoke(true);
    }

    public void TurnOff()
    {
        if (!Object.ActiveSelf) return;
        allowForMinimize = allowForMaximize = false;
        detailsToggle.SetWithoutNotify(false);
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonCheckBoxV2);
        Object.SetActive(false);
    }

    void Leave()
    {
        if (isPreview)
        {
            TurnOff();
            return;
        }
        WorldSFXManager.PlaySound(SoundEnum.ExitButton, AudioSourceType.Buttons);
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_exit_button;
        Hub.ExitGame();
    }

    /// <summary>
    /// Subscribed only while enabled: the event is static and outlives this component, so
    /// OnDisabled has to take the handler off again.
    /// </summary>
    protected override void OnEnabled() => OptionsManager.OnLanguageChanged += UpdateTexts;

    protected override void OnDisabled()
    {
        OptionsManager.OnLanguageChanged -= UpdateTexts;
        Tweens.Kill(this);
        Hub?.cameraControler.Release(this);
    }
}
