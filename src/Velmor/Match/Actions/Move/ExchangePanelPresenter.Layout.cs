namespace Velmor.UI;

public sealed partial class ExchangePanelPresenter
{
    LoadPlate activeWorkers = null!, inactiveWorkers = null!;
    Plate everything = null!;
    Label all = null!;

    static float AllHeight => PlatformManager.IsMobile ? 42 : 34;

    /// <summary>A row of plates, workers first. Each click takes one more along; when all are taken it puts them back.</summary>
    public static readonly Template<ExchangePanelPresenter> Template = new(parent =>
    {
        SceneObject row = Skin.Row(parent, "Loads", 3);
        var panel = row.Add<ExchangePanelPresenter>();
        panel.activeWorkers = LoadPlate.Make(row, "WorkersWithMove", "Worker", panel.LoadFirstWorkerWithMoveMaxUnload);
        panel.inactiveWorkers = LoadPlate.Make(row, "WorkersWithoutMove", "Worker", panel.LoadFirstWorkerWithoutMoveMaxUnload).Pale();
        foreach (ResourceType good in GameBoard.Goods)
        {
            var slot = new ExchangeSlot(LoadPlate.Make(row, $"{good}", good.Capitalised(), () => panel.PassOneResourceToUnitMaxUnload(good)));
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
    }
}
