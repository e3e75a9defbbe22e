namespace Velmor.UI;

// Workers that a mech takes along, and pieces that are dragged.
public sealed partial class SeaworthyRetreat : IHooksUnitControllerUser
{
    /// <summary>The mech for which workers were counted.</summary>
    Unit? container;
    int aboard;
    Unit? dropped;
    Plate? load;

    List<Unit> Workers => unitsToWithdraw.FindAll(unit => unit is Worker);
    IEnumerable<Unit> Aboard => selectedUnit is Mech ? Workers.Take(aboard) : [];

    /// <summary>The piece already stands where it goes: it was carried there.</summary>
    public bool WasDropped(Unit unit) => unit == dropped;

    int WorkersLeftBehind(GameHex hex)
    {
        bool isLastMech = selectedUnit is Mech && unitsToWithdraw.Count(unit => unit is Mech) == 1;
        return isLastMech && hex != withdrawPositions[0] ? Workers.Count - aboard : 0;
    }

    void ShowLoad()
    {
        int workers = selectedUnit is Mech ? Workers.Count : 0;
        if (load == null)
        {
            load = Skin.Plate(slip.More, "Workers", "", PlatformManager.IsMobile ? 60 : 52, PlatformManager.IsMobile ? 42 : 34);
            Label count = Skin.Text(load.Object, "Count", size: 14);
            (count.Align, count.Font, load.Label) = (Alignment.MiddleCenter, "BodyBold", count);
            load.Click.Bind(TakeOneMore);
        }
        load.Object.SetActive(workers > 0);
        load.Label.Text = $"<sprite name=Worker> {aboard}/{workers}";
    }

    /// <summary>After the last one all of them stay again.</summary>
    void TakeOneMore()
    {
        aboard = (aboard + 1) % (Workers.Count + 1);
        ShowLoad();
    }

    public void OnDragAndDropStateChanged(bool enabled)
    {
        if (!IsOn) return;
        HookController hook = Hub.hookController;
        if (!enabled)
        {
            hook.FinishWork();
            return;
        }
        hook.StartWorkWithUser(this);
        hook.StartWorkWithUnits(this);
    }

    public Unit? GetSelectedUnit() => selectedUnit;
    public bool CursorRaycastBlocked() => false;
    public bool UnitUnderTheCursorIsCorrect(UnitPresenter piece) =>
        piece.UnitLogic is Mech mech && mech.Owner == loser && mech.position == selectedUnit?.position;
    public ExchangePanelPresenter? GetExchangePanel() => null;
    public void OnConnectionBroken() { }

    /// <summary>A worker was dropped on a mech: it rides along.</summary>
    public void CursorHitUnit(UnitPresenter piece)
    {
        Hub.hookController.Break();
        if (piece.UnitLogic is not { } mech) return;
        Select(mech);
        if (aboard < Workers.Count) TakeOneMore();
    }

    /// <summary>The click on a hex that can be chosen comes next and settles it.</summary>
    public void CursorHitHex() { }

    public void CursorNoHit() => Hub.hookController.Break();
}
