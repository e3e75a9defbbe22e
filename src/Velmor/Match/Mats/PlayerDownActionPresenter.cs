namespace Velmor.UI;

/// <summary>The lower action of a mat section, with the recruit that belongs to it.</summary>
public sealed partial class PlayerDownActionPresenter : PlayerActionPresenter
{
    static readonly Color missing = new(0.4f, 0.4f, 0.4f, 0.4f), faint = new(0.6f, 0.6f, 0.6f, 0.9f), used = new(0.5f, 0.5f, 0.5f);

    public DownActionType actionType;
    /// <summary>The round field: the recruit and what it brings. None on a factory card.</summary>
    public Image? recruit, recruitBonus, recruitBackground;
    /// <summary>
    /// As wide as the section; lies on the row while a recruit is chosen, hidden otherwise. Its <see cref="Plate.Rim"/> tells
    /// the chosen one.
    /// </summary>
    public Plate recruitButton = null!;
    /// <summary>The neighbours whose recruits take part as well.</summary>
    public Image? recruitNeighbourRight, recruitNeighbourLeft;

    /// <summary>They come with the main gain.</summary>
    internal Label? coins;
    internal Image mainGain = null!;
    /// <summary>Phones: how many goods are due.</summary>
    Label? costNumber;
    Slot? costSlot;
    /// <summary>Lies over the cost that an upgrade takes away.</summary>
    SceneObject? cheaperMark;
    /// <summary>Tell how often upgrades can still lower the cost: on the goods that they take away, on phones beside the number.</summary>
    Image[] cheaperSigns = [];

    int costs;

    public DownAction? GetAction() => Section is { sectionID: var id } && player?.matPlayer.GetPlayerMatSection(id) is { } section ? section.ActionDown : null;

    public override void Reset()
    {
        base.Reset();
        recruitButton.Object.SetActive(false);
        foreach (Slot cost in actionCost) cost.IsDone = false;
    }

    internal void UpdateSection(DownAction action)
    {
        if (action.Type == DownActionType.Factory) return;
        PayAction cost = action.GetPayAction(0);
        costs = cost.Amount;
        for (int i = 0; i < actionCost.Length; i++) actionCost[i].Object.SetActive(i < costs);
        int upgradesLeft = cost.GetMaxUpgradeLevel() - cost.GetUpgradeLevel();
        for (int i = 0; i < cheaperSigns.Length; i++) cheaperSigns[i].Object.SetActive(IsPhone ? i < upgradesLeft : i >= costs - upgradesLeft);
        if (costNumber != null) costNumber.Text = $"{costs}";
        int amount = action.gainActionsCount > 1 ? action.GetGainAction(1).Amount : 0;
        coins!.Text = $"{amount}<sprite name=Coin>";
        coins.Object.SetActive(amount > 0);
        bool enlisted = action.RecruitEnlisted();
        recruit!.Color = enlisted ? Color.White : missing;
        recruitBonus!.Color = enlisted ? Color.White : faint;
        recruitBackground!.Sprite = SkinPictures.Get(enlisted ? "MedalOn" : "Medal");
        ShowBadge(0, BadgeFor(action));
    }

    string BadgeFor(DownAction action) =>
        player == null ? "" : action.IsMaxReached() ? "BadgeFull" : action.CanPlayerPayActions() && !HasSuitablePlace ? "BadgeNoPlace" : "";

    bool HasSuitablePlace => Mat is not { } mat || actionType switch
    {
        DownActionType.Build => mat.SuitablePlaceForBuildCheck(),
        DownActionType.Deploy => mat.SuitablePlaceForMechCheck(),
        _ => true,
    };

    public void UpdateEnemyRecruits(Player player)
    {
        if (actionType == DownActionType.Factory) return;
        List<Player> neighbours = GameController.GameManager.GetPlayerNeighbours(player);
        ShowNeighbour(recruitNeighbourRight, neighbours.ElementAtOrDefault(0));
        ShowNeighbour(recruitNeighbourLeft, neighbours.ElementAtOrDefault(1));
    }

    void ShowNeighbour(Image? marker, Player? neighbour)
    {
        if (marker == null) return;
        marker.Object.SetActive(neighbour != null);
        if (neighbour == null) return;
        bool takesPart = neighbour.matPlayer.GetDownAction(actionType) is { IsRecruitEnlisted: true };
        marker.Sprite = GameController.factionInfo[neighbour.matFaction.faction].logo;
        (marker.Look, marker.Color) = takesPart ? (Look.Normal, Color.White) : (Look.Grey, Color.White with { A = 0.3f });
    }

    /// <summary>The look of an action that runs.</summary>
    internal void SelectAction() => SetLook(0, OptionLook.Chosen);

    public void AcquireGain(int index)
    {
        if (index == 0) mainGain.Color = used;
        else if (coins != null) coins.Color = Palette.Light with { A = 0.45f };
    }

    public void FinishAction(MatPlayerSectionPresenter section)
    {
        GameController.Instance.undoController.TriggerUndoInteractivityChange(true);
        OnPayResourceEnd();
        SetLook(0, OptionLook.Done);
        SpendCosts();
    }

    public void LightUpUpgradeMarkers(bool on)
    {
        ShowCheaperMark(on);
        Mark(0, on ? UpgradeMark.Free : UpgradeMark.None);
    }

    public override void ChangeModeToUpgrade(int index)
    {
        ShowCheaperMark(true);
        base.ChangeModeToUpgrade(index);
    }

    public override void ChangeModeToNormal()
    {
        ShowCheaperMark(false);
        base.ChangeModeToNormal();
    }

    /// <summary>Lies over the last cost, which an upgrade would take away.</summary>
    void ShowCheaperMark(bool show)
    {
        const float Share = 0.72f;
        if (show && cheaperMark == null)
        {
            cheaperMark = Skin.Picture(Object, "Cheaper", "MedalOn").Object;
            RectTransform arrow = Skin.Picture(cheaperMark, "Arrow", "UpgradeDecrease").Rect;
            (arrow.AnchorMin, arrow.AnchorMax) = (new((1 - Share) / 2), new((1 + Share) / 2));
            cheaperMark.Get<Image>()!.TakesPointerHits = false;
        }
        if (show && costNumber?.Object.Parent is { } chip) PlaceMark(chip, new(1), 14, new(-2, -2));
        else if (show && costs > 0 && costs <= actionCost.Length) PlaceMark(actionCost[costs - 1].Object, new(0.5f), 18, default);
        cheaperMark?.SetActive(show);
        for (int i = 0; i < actionCost.Length; i++) cheaperSigns[i].Color = show && i == costs - 1 ? Color.Clear : Color.White;   // the mark lies there

        void PlaceMark(SceneObject over, Vector2 anchor, float size, Vector2 offset)
        {
            cheaperMark!.Transform.SetParent(over.Transform, false);
            cheaperMark.GetOrAdd<LayoutElement>().Ignore = true;
            cheaperMark.Place(anchor, new(size), offset);
        }
    }

    protected override void ShowContent(int index, PlateState state, bool isDone, UpgradeMark mark)
    {
        mainGain.Color = isDone ? used : state == PlateState.Dear ? new(0.75f, 0.75f, 0.75f) : Color.White;
        if (coins != null) coins.Color = isDone ? Palette.Light with { A = 0.45f } : state == PlateState.Chosen ? Palette.Ink : Palette.Light;
    }
}
