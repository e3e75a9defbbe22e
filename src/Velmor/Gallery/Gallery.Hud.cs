/*
 * Opens what surrounds the board in a match: statistics, stars, tabs, log, menus and hand-over
 * screens. AddHud registers the panels, most of which act on the GameController of a ready match;
 * some first replace that match through SeatAsMany, SetUpOnline or BattleExample. SetUpOnline also
 * serves the chat and battle panels, so a change to its seats or flags is felt there. Steps that
 * need the screen to settle are put off with Tweens.After, and some act only on phones or only on
 * standalone platforms.
 */
using Velmor.Multiplayer;

namespace Velmor;

public static partial class Gallery
{
    static void AddHud()
    {
        AddInMatch("PlayerStats", _ => { });
        AddInMatch("PlayerStatsOpen", hub => hub.playerStats.Expand());
        AddInMatch("PlayerStatsAll", hub =>
        {
            // On standalone platforms the statistics are expanded before they are expanded down;
            // elsewhere only the second step is taken.
            if (PlatformManager.IsStandalone) hub.playerStats.Expand();
            hub.playerStats.ExpandDown();
        });
        AddInMatch("PlayerStatsStrip", hub => hub.playerStats.ShowAs(PlateForm.Strip));
        AddInMatch("PlayerDashboard", hub => hub.playersFactions.dashboard?.Show(GameController.GameManager.players[0]));
        AddInMatch("ActionLog", ShowLog);
        AddInMatch("StarEarned", hub =>
        {
            GameController.GameManager.PlayerCurrent!.GainStar(StarType.Mechs);
            // GainStar changes the player alone; the display follows with UpdateStats, so the
            // stars have to be given first.
            hub.UpdateStats(true, true);
        });
        AddInMatch("StarsEarned", hub =>
        {
            List<Player> players = GameController.GameManager.players;
            GameController.GameManager.PlayerCurrent!.GainStar(StarType.Mechs);
            GameController.GameManager.PlayerCurrent!.GainStar(StarType.Power);
            players[1].GainStar(StarType.Workers);
            players[2].GainStar(StarType.Combat);
            hub.UpdateStats(true, true);
            hub.playersFactions.ShowNewStars();
        });
        AddInMatch("OpeningFlight", hub => hub.StartRoutine(hub.cameraMovementEffects.ShowPresentation()));
        AddInMatch("Introduction", hub =>
        {
            var panel = hub.Object.Scene.First<IntroductionPanel>()!;
            panel.ActivateIntroductionPanel();
            panel.ShowInfo(Faction.Varuza, 8);
        });
        Add("FactionStars", canvas =>
        {
            SceneObject rows = Skin.Column(canvas, "Rows", 6);
            foreach (Faction faction in Enum.GetValues<Faction>())
            {
                SceneObject row = Skin.Row(rows, $"{faction}", 6);
                ColorFactionMarks.ColorMarks marks = ColorFactionMarks.colorFactionMarks[faction];
                // Pictures exist here for one to six stars, so the loop leaves out zero.
                for (int stars = 1; stars < 7; stars++) Skin.Picture(row, "Stars").Sized(40, 40).Sprite = marks.GetProperStarsImage(stars);
            }
        });
        // The loop variable is new in each round, so the delayed step of a panel keeps its own
        // tab.
        foreach (TopMenuTab tab in Enum.GetValues<TopMenuTab>())
            AddInMatch($"TopMenu{tab}", _ =>
            {
                if (PlatformManager.IsMobile) TopMenuPanelsManager.Instance.ShowPanel(tab);
            }, SeatAsMany);
        AddInMatch("OpponentInfo", hub =>
        {
            if (!PlatformManager.IsMobile) return;
            Tweens.After(1, () =>
            {
                // Corners 0 and 2 lie opposite each other, so their mean is the middle of the
                // logo: (100, 40) and (140, 80) give (120, 60).
                Vector3[] corners = hub.playersFactions.logos[1].Rect.GetWorldCorners();
                // The pointer must be over the logo before the button goes down. No release is
                // fed, so the button stays held.
                Input.Feed(InputEvent.Move(new((corners[0].X + corners[2].X) / 2, (corners[0].Y + corners[2].Y) / 2)));
                Input.Feed(InputEvent.Button(0, true));
            });
        });
        foreach (Faction faction in (Faction[])[Faction.Raruda, Faction.Dovida])
            AddInMatch($"TokensOf{faction}", hub => Tweens.After(1, () =>
            {
                // Dovida has the traps panel, and the other faction of this loop, Raruda, the
                // flags panel.
                TokenPanelPresenter tokens = faction == Faction.Dovida ? hub.tokensController.trapsPanel : hub.tokensController.flagsPanel;
                if (PlatformManager.IsMobile) tokens.panelOnPhones!.OpenPreview();
            }), () => BattleExample.SetUp((faction, true), (Faction.Dudaror, false)));
        AddInMatch("PhoneHelp", _ => Tweens.After(1, () => Scenes.FindFirst<HelpScreen>()?.Show()));
        AddInMatch("OnlineHud", hub => hub.playerStats.ExpandDown(), () => SetUpOnline(watches: false));
        AddInMatch("LeaveOnline", hub =>
        {
            // The match is marked as ranked before the way out is followed, so that leaving sees a
            // ranked online match.
            GameController.GameManager.IsRanked = true;
            hub.menu.FollowOut(static () => { });
        }, () => SetUpOnline(watches: false));
        AddInMatch("OnlineEncounter", hub => Tweens.After(2, () =>
        {
            // The encounter is opened first, as only then is there a card to minimize.
            MeetEncounter(hub, 29);
            hub.encounterCardPresenter.Minimize();
        }), () => SetUpOnline(watches: false));
        AddInMatch("Spectator", _ => { }, () => SetUpOnline(watches: true));
        AddInMatch("HandOverToDefender", hub => Tweens.After(1, () =>
            hub.turnInfoPanel.ActivateTurnInfoPanelCombat(GameController.GameManager.players[1], "Battle/YouAreAttacked")));
        AddInMatch("HandOver", hub =>
        {
            // A second person and the hot-seat flags must be in place before the panel opens, as
            // SetUp may have seated a bot there.
            GameController.GameManager.players[1].IsHuman = true;
            (GameController.GameManager.IsHotSeat, GameController.GameManager.IsAIHotSeat) = (true, false);
            hub.turnInfoPanel.ActivateTurnInfoPanel();
        });
        AddInMatch("MatchOptions", hub => hub.optionsMenu!.ShowOptionsPanel());
        AddInMatch("KeyHints", _ => Input.Feed(InputEvent.Key(Key.LeftAlt, true)));
        foreach (PlayerTab tab in Enum.GetValues<PlayerTab>())
            AddInMatch($"Tab{tab}", hub =>
            {
                // The tab's number is the index into tabToggles, so enum and toggles must keep the
                // same order.
                if (PlatformManager.IsStandalone) hub.tabToggles[(int)tab].IsOn = true;
            }, SeatAsMany);
        AddInMatch("Riverwalk", hub =>
        {
            if (PlatformManager.IsMobile) return;
            // The skill is unlocked before the tab is opened and the preview asked for, so both
            // find it already there.
            GameController.GameManager.players[0].matFaction.SkillUnlocked[0] = true;
            hub.tabToggles[(int)PlayerTab.Mechs].IsOn = true;
            hub.ShowRiverwalkPreview();
        }, SeatAsMany);
    }

    /// <summary>As many players as the panel's name is followed by.</summary>
    static void SeatAsMany()
    {
        // The number comes from the detail of the panel's name, as in TabMechs:5. Without a number
        // nothing is set up here, and the match at hand stays as it is.
        if (int.TryParse(detail, out int players)) BotMatch.SetUp(players, seed: 1);
    }

    /// <summary>An online match whose server is silent.</summary>
    static void SetUpOnline(bool watches)
    {
        BotMatch.SetUp(4, seed: 3);
        GameManager match = GameController.GameManager;
        // People take all four seats, so no bot plays on by itself while the panel is looked at.
        foreach (Player player in match.players) player.IsHuman = true;
        match.IsMultiplayer = true;
        match.IsHotSeat = false;
        match.IsAIHotSeat = false;
        match.GameStarted = true;
        // A spectator owns no seat. Otherwise the own player is seat 1, the same seat from which
        // PlayerInfo takes its faction below.
        if (watches) match.StartSpectatorMode();
        else match.playerId = 1;
        // The spectator's match is asynchronous, and the one with an own seat is not.
        match.IsAsynchronous = watches;
        MultiplayerController online = MultiplayerController.Instance;
        // The controller is shared and outlives a panel, so seats from an earlier match are
        // removed before four new ones are added.
        online.Clear();
        // The online seats follow the order of match.players, which SetUpTalk relies on when it
        // names both by the same index. Clocks run from 183909 down to 171909 in steps of 4000,
        // and seat 2 is the one offline.
        online.playersInGame.AddRange(match.players.Select((player, i) => new PlayerData($"Player {i + 1}", Guid.NewGuid(), (int)player.matFaction.faction, 0)
        {
            PlayerClock = 183909 - 4000 * i,
            MapLoaded = true,
            IsOnline = i != 2,
        }));
        // The seats must be filled before this call, and the own player is adjusted only after it.
        online.StartMultiplayer(match);
        if (!watches) online.AdjustOwnerPlayer();
        PlayerInfo.me.Faction = online.playersInGame[1].Faction;
    }

    /// <summary>Some steps, one of which is pointed at.</summary>
    static void ShowLog(GameController hub)
    {
        GameManager match = GameController.GameManager;
        Player player = match.players[0];
        Faction faction = player.matFaction.faction;
        GameHex home = player.character.position!;
        ActionLog log = match.actionLog;
        // Four rounds of three entries make twelve, so there is an entry for GetLogInfo(8) below.
        // The remainder by 3 spreads them over the first three players, who must therefore exist.
        for (int i = 0; i < 4; i++)
        {
            log.CreateNewLog(new GainNonboardResourceLogInfo(match)
            {
                Type = LogInfoType.BolsterPower,
                PlayerAssigned = faction,
                Gained = GainType.Power,
                Amount = 2 + i,
            });
            log.CreateNewLog(new StarLogInfo(match)
            {
                Type = LogInfoType.GainStar,
                PlayerAssigned = match.players[i % 3].matFaction.faction,
                GainedStar = StarType.Mechs,
                starsUnlocked = i,
            });
            log.CreateNewLog(new HexUnitResourceLogInfo(match)
            {
                Type = LogInfoType.TradeResources,
                PlayerAssigned = match.players[(i + 1) % 3].matFaction.faction,
                Hexes = [home],
                Resources = [new() { [ResourceType.metal] = 1, [ResourceType.food] = 1 }],
                PayLogInfos = [new PayNonboardResourceLogInfo(match) { Resource = PayType.Coin, Amount = 1 }],
            });
        }
        // On phones the log has to be made visible first; the half second that follows gives its
        // entries time to appear before one is looked up by name.
        if (PlatformManager.IsMobile) ActionLogVisibilityMobile.Instance.ActionLogActive(true);
        Tweens.After(0.5f, () => hub.logInterpreter!.InterpretLog(log.GetLogInfo(8), Scenes.FindObject("Entry3")!));
    }
}
