namespace Velmor.UI;

public sealed partial class ExchangePanelPresenter
{
    const float Gap = 3;

    LoadPlate activeWorkers = null!, inactiveWorkers = null!;
    Plate everything = null!;
    PutBackPlate nothing = null!;
    Label all = null!;

    static float AllHeight => PlatformManager.IsMobile ? 42 : 34;

    int Kinds => Object.ActiveSelf ? Object.GetAllInChildren<LoadPlate>().Count(static plate => plate.Object.ActiveSelf) : 0;
    /// <summary>How far it stands out of the slip.</summary>
    internal float HeightAbove => Kinds > 0 ? PutBackPlate.Height : 0;
    /// <summary>It leaves little room for words on the slip.</summary>
    internal bool IsWide => Kinds > 3;

    /// <summary>
    /// A row of plates, workers first. Each click takes one more along; when all are taken it puts them back.
    /// On the edge of the slip, over each plate that has taken something, a smaller one puts one back.
    /// </summary>
    public static readonly Template<ExchangePanelPresenter> Template = new(parent =>
    {
        SceneObject row = Skin.Row(parent, "Loads", Gap), back = Skin.Row(row, "Back", Gap);
        back.Add<LayoutElement>().Ignore = true;
        (back.Rect.AnchorMin, back.Rect.AnchorMax, back.Rect.Pivot) = (new(0, 1), new(1, 1), default);
        (back.Rect.SizeDelta, back.Rect.AnchoredPosition) = (new(0, PutBackPlate.Height), new(0, Gap));
        var panel = row.Add<ExchangePanelPresenter>();
        panel.activeWorkers = LoadPlate.Make(row, back, "WorkersWithMove", "Worker",
            panel.LoadFirstWorkerWithMoveMaxUnload, () => panel.PassOneWorkerToField(notMoved: true));
        panel.inactiveWorkers = LoadPlate.Make(row, back, "WorkersWithoutMove", "Worker",
            panel.LoadFirstWorkerWithoutMoveMaxUnload, () => panel.PassOneWorkerToField(notMoved: false)).Pale();
        foreach (ResourceType good in GameBoard.Goods)
        {
            var slot = new ExchangeSlot(LoadPlate.Make(row, back, $"{good}", good.Capitalised(),
                () => panel.PassOneResourceToUnitMaxUnload(good), () => panel.PassOneResourceToField(good)));
            slot.ValueChanged += () => panel.OnSliderChanged(good);
            panel.exchangePanels[good] = slot;
        }
        panel.everything = Skin.Plate(row, "All", height: AllHeight);
        Label all = panel.all = Skin.Text(panel.everything.Object, "Text", "Inputs/All", PlatformManager.IsMobile ? 14 : 11.5f).Fill(3, 3, 3, 3);
        all.Font = "BodyBold";
        all.Align = Alignment.MiddleCenter;
        all.AutoSize = (6, all.Size);
        all.TakesPointerHits = false;
        panel.everything.Click.Bind(panel.LoadEverything);
        panel.nothing = PutBackPlate.Make(back, panel.everything, panel.UnloadEverything);
        back.Transform.SetAsLastSibling();   // the keys for choices count from the left
        panel.ClearPreviousSliderValues();
        return panel;
    });

    /// <summary>One thing needs no button for everything. It is as wide as its word.</summary>
    void ShowAllButton()
    {
        (float narrow, float wide) = PlatformManager.IsMobile ? (40, 72) : (28, 54);
        everything.Sized(Math.Clamp(all.PreferredWidth + 10, narrow, wide), AllHeight);
        int workers = context.containerUnit is Mech ? HexWorkers.Count + LoadedWorkers.Count : 0;
        everything.Object.SetActive(workers + exchangePanels.Values.Sum(slot => slot.MaxValue) > 1);
        nothing.Show(LoadedWorkers.Count + exchangePanels.Values.Sum(slot => slot.Value) > 0);
    }
}
