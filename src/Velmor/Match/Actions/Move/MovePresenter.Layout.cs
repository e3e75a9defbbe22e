namespace Velmor.UI;

public sealed partial class MovePresenter
{
    MoveRings rings = null!;
    MovePath path = null!;
    YesNoDialog unattendedResources = null!;
    /// <summary>The flag or trap that the slip speaks of.</summary>
    string? toldOffer;

    public static readonly Template<MovePresenter> Template = new(parent =>
    {
        var presenter = Skin.Group(parent, "Move").Add<MovePresenter>();
        presenter.rings = presenter.Object.Add<MoveRings>();
        presenter.path = MovePath.Template.Make();
        presenter.path.Object.SetActive(false);
        presenter.unattendedResources = YesNoDialog.Make(Skin.Canvas("Question", CanvasOrder.Dialog, presenter.Object), "UnattendedResources");
        return presenter;
    });

    internal static string Phrase(string term) => Texts.Get(PlatformManager.IsMobile ? $"{term}OnPhone" : term);

    /// <summary>Whose turn it is to go, and how many may still go.</summary>
    void SayWhatToDo()
    {
        if (action is not { } move) return;
        toldOffer = Hub.tokensController.WhatIsOffered;
        if (move.MovesLeft == 0)
        {
            Slip.Hide();
            return;
        }
        Unit? chosen = Rules.selectedUnit is { MovesLeft: > 0 } unit && Rules.CanUnitMove(unit) ? unit : null;
        Slip.Sign.Sprite = SkinPictures.Get(chosen == null ? "Move" : $"{chosen.UnitType}");
        int moves = MovesFor(chosen, move);
        string left = PlatformManager.IsMobile ? MoveSigns(move, moves) : Texts.Count("Inputs/MovesLeft", moves);
        string task = Texts.Get(chosen == null ? "Inputs/MoveUnits" : $"Inputs/Move{chosen.UnitType}");
        string heading = string.Format(Texts.Get("Inputs/ActionAndRest"), task, left);
        if (WarningAt(pointedAt, chosen) is { } warning) Slip.Say(heading, warning, warning: true);
        else Slip.Say(heading, Request(chosen));
        Slip.HeightAbove = exchangePanel.HeightAbove;
        Slip.Explain(toldOffer != null && LacksRoom ? Texts.Get(toldOffer) : "");
    }

    /// <summary>What the unit would lose by going there.</summary>
    static string? WarningAt(GameHex? hex, Unit? unit)
    {
        if (hex == null || unit == null) return null;
        if (FleeCost.Of(hex, unit) is > 0 and int cost) return string.Format(Texts.Get("Battle/WorkersFlee"), cost);
        return hex.Token is TrapToken { Armed: true } trap && trap.Owner != unit.Owner ? Texts.Get("Tooltips/TrapTokenBasic") : null;
    }

    /// <summary>Beside the loads a long line would be cut.</summary>
    bool LacksRoom => PlatformManager.IsMobile || exchangePanel.IsWide;

    string Request(Unit? chosen)
    {
        if (toldOffer != null && !LacksRoom) return Texts.Get(toldOffer);
        if (!Hub.DragAndDrop) return Phrase(chosen == null ? "Inputs/ChooseUnit" : "Inputs/ChooseTarget");
        bool canLoad = chosen == null ? Rules.GetUnitsWithMove().Exists(CanBeLoaded) : CanBeLoaded(chosen);
        return Texts.Get(canLoad && !LacksRoom ? "Inputs/DragLoad" : "Inputs/DragUnit");
    }

    /// <summary>Something lies or stands beside the unit that it could take along.</summary>
    static bool CanBeLoaded(Unit unit) => unit.position is { } hex
        && (hex.resources.Values.Any(amount => amount > 0) || unit is Mech && hex.GetOwnerWorkers().Count > 0);

    /// <summary>Another unit that stopped halfway loses the rest of its move as soon as this one goes.</summary>
    static int MovesFor(Unit? chosen, GainMove move) =>
        chosen != null && Rules.movedUnit is { MovesLeft: > 0 } begun && begun != chosen ? move.MovesLeft - 1 : move.MovesLeft;

    /// <summary>One arrow for each move; used ones are faded.</summary>
    static string MoveSigns(GainMove move, int left) =>
        string.Concat(Enumerable.Range(0, move.Amount)
            .Select(id => id < left ? "<sprite name=Move>" : "<color=#FFFFFF55><sprite name=Move></color>"));

    void ShowLakeInfo(Unit unit) =>
        Slip.Say(Texts.Get($"Inputs/Move{unit.UnitType}"), Texts.Get(unit is Mech ? "PlayerMat/MechLakeInfo" : "PlayerMat/UnitLakeInfo"), warning: true);
}
