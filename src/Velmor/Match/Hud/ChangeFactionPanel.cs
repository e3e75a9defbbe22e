namespace Velmor.UI;

/// <summary>
/// Lets a spectator choose whose mat and numbers are shown: one emblem for each player.
/// On computers it also brings the mat up, and takes it away again.
/// On phones the mat has a button of its own, and the emblems stand on it while one looks.
/// </summary>
public sealed class ChangeFactionPanel : Component
{
    /// <summary>How high the row stands where nothing is under it.</summary>
    public const float Foot = 4;
    const float Size = 38, Gap = 6, Side = 12;

    readonly List<(Faction Faction, Plate Button)> buttons = [];
    SceneObject row = null!;

    /// <summary>Another player is shown now.</summary>
    public static event Action? spectatingFactionSwitched;

    static ChangeFactionPanel() => App.Resetting += () => spectatingFactionSwitched = null;

    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;

    /// <summary>Over the mat.</summary>
    public static ChangeFactionPanel Make(SceneObject parent)
    {
        SceneObject panel = Skin.Panel(parent, "WatchedFaction");
        var change = panel.Add<ChangeFactionPanel>();
        change.row = Skin.Row(panel, "Players", Gap, Alignment.MiddleCenter);
        panel.SetActive(false);
        return change;
    }

    public void Init()
    {
        buttons.Clear();
        row.DestroyChildren();
        foreach (Player player in Match.GetPlayers()) InstantiateButton(player.matFaction.faction);
        Object.Place(new(0.5f, 0), new(2 * Side + buttons.Count * (Size + Gap) - Gap, Size + 10));
        StandOn(PlatformManager.IsStandalone ? Hub.slips.Rect.OffsetMin.Y : Foot);
        Object.SetActive(true);
        if (Match.PlayerOwner == null) Match.SetOwnerIdFromFaction(buttons[0].Faction);
        ShowOwner();
    }

    public void Disable() => Object.SetActive(false);

    /// <param name="top">the upper edge of the mat, or of the strip that is there without it</param>
    public void StandOn(float top) => Object.Rect.AnchoredPosition = new(0, top + Size / 2 + 9);

    public bool IsAt(Vector2 point) => Ui.HitsAt(point).Exists(graphic => graphic.Object.GetInParents<ChangeFactionPanel>() == this);

    void InstantiateButton(Faction faction)
    {
        Plate button = Skin.Plate(row, $"{faction}", "", Size, Size);
        Image emblem = Skin.Picture(button.Object, "Emblem").Place(new(0.5f), new(27), new(0, 1));
        (emblem.Sprite, emblem.TakesPointerHits) = (GameController.factionInfo[faction].logo, false);
        button.Click.Bind(() => SwitchFaction(faction));
        buttons.Add((faction, button));
    }

    void SwitchFaction(Faction faction)
    {
        WorldSFXManager.PlaySound(SoundEnum.GuiUpperBeltClick, AudioSourceType.Buttons);
        bool isShownAlready = Match.PlayerOwner?.matFaction.faction == faction;
        if (!isShownAlready) Match.SetOwnerIdFromFaction(faction);
        ShowOwner();
        Hub.matPlayer.Object.Get<MatStage>()?.Watch(isShownAlready);
        spectatingFactionSwitched?.Invoke();
    }

    void ShowOwner()
    {
        foreach ((Faction faction, Plate button) in buttons)
            button.State = faction == Match.PlayerOwner!.matFaction.faction ? PlateState.Chosen : PlateState.Plain;
        Hub.display.ShowEverythingOf(Match.PlayerOwner!);
        Hub.UpdateStats(false, false);
    }
}
