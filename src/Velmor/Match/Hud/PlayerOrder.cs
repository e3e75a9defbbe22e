namespace Velmor.UI;

/// <summary>The players in turn order, first the one whose turn it is. Holding a player shows what that player has.</summary>
public sealed class PlayerOrder : Component
{
    const int MostPlayers = 7, None = -1;
    const float PreviewDelay = 0.2f;

    /// <summary>One picture for each position.</summary>
    public Image[] logos = [];
    PlayerOrderLogo[] entries = [];
    public SceneObject? actionLog;
    public MatPreview? matPreview;
    public PlayerDashboardPresenter? dashboard;
    public ToggleGroup? panelToggleGroup;
    public PassCoinPresenter? passCoinsPresenter;
    public EnemyInfoPreview? enemyInfoPreview;
    /// <summary>Nobody passes coins while a card has to be answered.</summary>
    public bool blockPassCoins => Match.EncounterIsBeignResolved();

    readonly StarMemory starMemory = new();
    int idPressed = None;
    Routine? delayShowPlayerDashboard;

    public static readonly Template<PlayerOrder> Template = new(parent =>
    {
        SceneObject strip = PlatformManager.IsMobile ? MakeLine(parent) : MakeColumn(parent);
        var order = strip.Add<PlayerOrder>();
        order.entries = PlatformManager.IsMobile
            ? [.. Enumerable.Range(0, MostPlayers).Reverse().Select(id => PlayerOrderLogo.MakeSmall(strip, id)).Reverse()]
            : [.. Enumerable.Range(0, MostPlayers).Select(id => PlayerOrderLogo.Make(strip, id))];
        order.logos = [.. order.entries.Select(entry => entry.factioEmblem)];
        for (int i = 0; i < MostPlayers; i++)
        {
            int id = i;
            order.entries[i].Pointer.Click.Bind(_ => order.LogoPressed(id));
            order.entries[i].Pointer.Down.Bind(_ => order.LogoHovered(id));
            order.entries[i].Pointer.Up.Bind(_ => order.LogoReleased(id));
            order.entries[i].Object.SetActive(false);
        }
        return order;
    });

    static SceneObject MakeColumn(SceneObject parent)
    {
        SceneObject strip = Skin.Column(parent, "PlayerOrder", PlayerOrderLogo.Gap);
        (strip.Rect.AnchorMin, strip.Rect.AnchorMax, strip.Rect.Pivot) = (new(0, 1), new(0, 1), new(0, 1));
        strip.Rect.SizeDelta = new(PlayerOrderLogo.Width, MostPlayers * (PlayerOrderLogo.Height + PlayerOrderLogo.Gap));
        strip.Rect.AnchoredPosition = new(8, -8);
        return strip;
    }

    /// <summary>On phones: over the end-turn button, the acting player at the right end.</summary>
    static SceneObject MakeLine(SceneObject parent)
    {
        SceneObject strip = Skin.Panel(parent, "PlayerOrder").Place(new(1, 0), new(153, 38), new(-8 - 153 / 2f, 89));
        var line = strip.Add<HorizontalLayoutGroup>();
        line.Padding = new(5, 5, 0, 0);
        line.ControlWidth = line.ControlHeight = line.ExpandWidth = line.ExpandHeight = true;
        return strip;
    }

    static GameManager Match => GameController.GameManager;

    /// <summary>The player shown at this position.</summary>
    static Player PlayerAt(int id) => Match.players[(id + Match.players.IndexOf(Match.PlayerCurrent!)) % Match.players.Count];

    /// <summary>The lower edge of the last player, in pixels.</summary>
    public float Foot => entries[Match.players.Count - 1].Object.Rect.GetWorldCorners()[0].Y;

    public void UpdateStatus()
    {
        for (int i = 0; i < entries.Length; i++)
        {
            if (i >= Match.players.Count)
            {
                entries[i].Object.SetActive(false);
                continue;
            }
            Player player = PlayerAt(i);
            entries[i].SetupEmblemImage(GameController.factionInfo[player.matFaction.faction].logo);
            entries[i].Show(player, isActing: i == 0);
        }
    }

    public void ShowNames()
    {
        foreach (PlayerOrderLogo entry in entries) entry.ShowName();
    }

    /// <summary>Tells which stars the others have earned in the turn that was just seen. Those of the player at this device have shone already.</summary>
    public void ShowNewStars()
    {
        if (StarEarned.IsResultOpen) return;   // one of them would tell who has won; the end of the next turn tells them all
        foreach (Player player in Match.players)
        {
            List<StarType> deeds = starMemory.TakeNew(player);
            if (deeds.Count == 0 || Match.GameFinished || player == GameController.PlayerShown) continue;
            foreach (StarType deed in deeds) StarOfOther.Show(player, deed);
        }
    }

    /// <summary>Another match, or another moment of it: what was earned there is no news.</summary>
    public void KnowAllStars()
    {
        foreach (Player player in Match.players) starMemory.TakeNew(player);
    }

    public void LogoPressed(int id)
    {
        if (Match.SpectatorMode || blockPassCoins || id >= Match.players.Count || Match.GetPlayersWithoutAICount() == 0) return;
        // Letting go after a look means nothing else.
        if (dashboard is { Object.ActiveInHierarchy: true } || enemyInfoPreview?.IsEnemyInfoVisible() == true) return;
        if (PlatformManager.IsMobile)
        {
            ForgetPreview();
            passCoinsPresenter?.Show();   // the emblems are small there, so who gets them is chosen in the window
        }
        else passCoinsPresenter?.Show(PlayerAt(id));
    }

    public void LogoHovered(int id)
    {
        if (id >= Match.players.Count) return;
        WorldSFXManager.PlaySound(SoundEnum.PlayersBoardShowEnemysboardHold, AudioSourceType.Buttons);
        idPressed = id;
        ForgetPreview();
        delayShowPlayerDashboard = StartRoutine(ShowDelayed());
    }

    IEnumerator ShowDelayed()
    {
        yield return Wait.RealSeconds(PreviewDelay);
        if (idPressed != None) LogoPush(idPressed, true);
    }

    public void LogoReleased(int id)
    {
        if (id >= Match.players.Count) return;
        WorldSFXManager.PlaySound(SoundEnum.PlayersBoardShowEnemysboardRelease, AudioSourceType.Buttons);
        idPressed = None;
        LogoPush(id, false);
    }

    void LogoPush(int id, bool down)
    {
        if (down)
        {
            delayShowPlayerDashboard = null;
            HidePassCoinPresenter();   // it would lie over what is shown
        }
        Player player = PlayerAt(id);
        matPreview?.Visibility(down, player);
        if (ActionLogInterpreter.IsSupported) MarkOnBoard(player, down);
        if (down) dashboard?.Show(player);
        else dashboard?.Hide();
        enemyInfoPreview?.Visibility(down, player);
    }

    /// <summary>The finger that holds an emblem has slid to another one.</summary>
    internal void Preview(int id)
    {
        if (idPressed == id || idPressed == None) return;
        idPressed = id;
        LogoPush(id, true);
    }

    internal void EndPreview()
    {
        if (idPressed == None) return;
        LogoPush(idPressed, false);
        idPressed = None;
    }

    void MarkOnBoard(Player player, bool show)
    {
        ActionLogInterpreter board = ActionLogInterpreter.Instance;
        board.HideMarkers();
        if (show)
        {
            board.ShowMarkers([.. player.OwnedFields(false)]);
            board.ShowOutlineOnUnits(player.GetAllUnits());
        }
        else board.HideOutlineOnUnits();
        if (PlatformManager.IsStandalone && (show || panelToggleGroup?.Active == null)) actionLog?.SetActive(!show);
    }

    void ForgetPreview()
    {
        delayShowPlayerDashboard?.Stop();
        delayShowPlayerDashboard = null;
    }

    public PlayerOrderLogo EntryOf(Player player) =>
        entries[(Match.players.IndexOf(player) - Match.players.IndexOf(Match.PlayerCurrent!) + Match.players.Count) % Match.players.Count];

    public void HidePassCoinPresenter() => passCoinsPresenter?.Dismiss();
    public void OnUndo() => passCoinsPresenter?.OnUndo();
    public Image[] GetBasicLogos() => logos;

    protected override void OnFrame()
    {
        if (Input.Touches is [{ Ended: true }, ..]) enemyInfoPreview?.TurnOffEnemyPlayerInfo();
    }
}
