namespace Velmor.UI;

/// <summary>
/// The numbers of the player at this device. Opened once it shows what else that player has reached, opened again it shows
/// all players, one line each.
/// </summary>
public sealed partial class PlayerStatsPresenter : Component
{
    public delegate void RightArrowExpand();
    public delegate void BottomArrowExpand();

    const int AsSeated = -1;

    public PlayerStatsLine header = null!;
    /// <summary>One for each seat.</summary>
    public PlayerStatsLine[] lines = [];
    public MatPreview? matPreview;
    public bool expanded, expandedDown;
    public Player? player;

    static readonly Color starInactive = new(0.62f, 0.58f, 0.55f, 0.6f);
    /// <summary>What the lines can be sorted by, after the stars.</summary>
    static readonly string[] sortSigns =
        [
            "Coin", "Popularity", "Power", "CombatCard", "Upgrade", "Mech", "Building",
            "Recruit", "Objective", "CombatVictory", "Worker", "Oil", "Metal", "Wood", "Food",
        ];

    /// <summary>The bar became wide or narrow.</summary>
    public static event RightArrowExpand? RightArrowExpanded;
    /// <summary>The lines of all players are about to open or close.</summary>
    public static event BottomArrowExpand? BottomArrowExpanded;

    static PlayerStatsPresenter() => App.Resetting += () => (RightArrowExpanded, BottomArrowExpanded) = (null, null);

    protected override void OnCreated() => expanded = PlatformManager.IsMobile;
    protected override void OnDisabled() => StopStatAnimations();

    public void UpdateAllStats(Player player, Sprite? logo)
    {
        UpdatePlayerStats(player, logo);
        this.player = player;
        if (PlatformManager.IsMobile && player == GameController.GameManager.PlayerCurrent) TopMenuPanelsManager.Instance.UpdateStats(player);
    }

    /// <summary>Only changes of the player who was shown before move.</summary>
    public void UpdatePlayerStats(Player player, Sprite? logo)
    {
        bool isLoaded = GameController.Instance.GameIsLoaded, isAnother = player.matFaction.faction != header.player?.matFaction.faction;
        header.UpdateLine(player, logo, starInactive, skipAnimation: isAnother || isLoaded, tellStars: !isLoaded);
        if (header.nameText != null) header.nameText.Term = $"FactionMat/{player.matFaction.faction}";
        if (expandedDown) UpdateBottomLines(AsSeated);
    }

    public void OnClick()
    {
        if (!expanded) Expand();
        else
        {
            if (expandedDown) Expand();
            ExpandDown();
        }
    }

    /// <summary>Opens the hand above the own plate to look at it, and puts it away again.</summary>
    void ToggleHand()
    {
        if (GameController.PlayerShown is not { IsHuman: true } owner || !GameController.Instance.device.IsWith(owner)) return;
        CombatCardsPanelPresenter hand = GameController.Instance.matFaction.combatCardsPresenter;
        if (!hand.Object.ActiveSelf) hand.Open(owner.combatCards);
        else if (!hand.IsAsked) hand.HideCombatCards();
    }

    /// <summary>A click on the own emblem.</summary>
    static void ShowFaction()
    {
        if (PlatformManager.IsMobile) TopMenuPanelsManager.Instance.ShowPanel(TopMenuTab.Faction);
        else GameController.Instance.tabToggles[(int)PlayerTab.Mechs].IsOn ^= true;
    }

    public void Sort(int id) => OnClick();

    public void Expand()
    {
        if (PlatformManager.IsMobile) return;
        WorldSFXManager.PlaySound(SoundEnum.GuiUpperBeltRoll, AudioSourceType.Buttons);
        expanded = !expanded;
        RightArrowExpanded?.Invoke();
        ShowWhatIsOpen();
    }

    public void ExpandDown()
    {
        WorldSFXManager.PlaySound(SoundEnum.GuiUpperBeltRoll, AudioSourceType.Buttons);
        BottomArrowExpanded?.Invoke();
        expandedDown = !expandedDown;
        ShowWhatIsOpen();
    }

    /// <param name="sortId">0 for the stars, then as in <see cref="sortSigns"/>, the largest first; anything else keeps the turn order</param>
    public void UpdateBottomLines(int sortId)
    {
        Player[] players = [.. GameController.GameManager.players];
        if (sortId >= 0 && sortId <= sortSigns.Length) players = [.. players.OrderByDescending(ValueToSort(sortId))];
        for (int i = 0; i < lines.Length; i++)
        {
            bool isShown = expandedDown && i < players.Length;
            lines[i].Object.SetActive(isShown);
            if (!isShown) continue;
            lines[i].UpdateLine(players[i], GameController.factionInfo[players[i].matFaction.faction].logo, starInactive, skipAnimation: true);
            if (lines[i].nameText is { } name) name.Text = players[i].Name;
        }
    }

    static Func<Player, int> ValueToSort(int sortId) =>
        sortId == 0
            ? player => player.GetNumberOfStars()
            : PlayerNumber.Holdings.Concat(PlayerNumber.Progress).First(number => number.Sign == sortSigns[sortId - 1]).Value;

    public void StopStatAnimations()
    {
        header.StopStatsAnimation();
        foreach (PlayerStatsLine line in lines) line.StopStatsAnimation();
    }
}
