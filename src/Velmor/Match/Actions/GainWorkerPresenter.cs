namespace Velmor.UI;

/// <summary>Asks a person whether a new worker is wanted, and where it appears.</summary>
public sealed partial class GainWorkerPresenter : SlipPresenter
{
    Button refuse = null!;
    GainWorker? action;
    bool isAsking;

    /// <summary>The question has both answers itself.</summary>
    public override bool CanBeEndedEarly => !isAsking && base.CanBeEndedEarly;

    bool IsFromFactoryCard => action!.GetPlayer().currentMatSection == MatPlayer.FactorySection;

    public override void ChangeLayoutForAction(BaseAction action)
    {
        this.action = (GainWorker)action;
        isAsking = true;
        Begin();
        Slip.Sign.Sprite = SkinPictures.Get("Worker");
        refuse.Object.SetActive(true);
        Slip.Offer("Common/Yes", () => OptionSelected(1));
        Speak();
    }

    /// <param name="option">0 declines</param>
    public void OptionSelected(int option)
    {
        if (!isAsking || action == null) return;
        isAsking = false;
        refuse.Object.SetActive(false);
        if (option == 0) OnActionEnded();
        else OfferHexes();
    }

    /// <returns>false when nothing is asked</returns>
    public bool KeyboardShortcut_Reject() => isAsking && ScreenKeys.Press(refuse);

    public void OnHexSelected(GameHexPresenter hex)
    {
        if (action?.SetLocationAndWorkersAmount(hex.GetGameHexLogic(), 1) == true) OnActionEnded();
    }

    public override void OnActionEnded()
    {
        if (action is { ActionSelected: false }) Decline(action);
        base.OnActionEnded();
        Hub.gameBoardPresenter.UpdateBoard(true, true);
    }

    public override void EnableVisuals(bool enabled) => EnableMarkers(enabled);

    public void EnableMarkers(bool enabled)
    {
        foreach (GameHexPresenter hex in choice?.Hexes ?? []) hex.SetFocus(enabled, HexMarkers.MarkerType.FieldSelected);
    }

    void OfferHexes()
    {
        GameController.ClearFocus();
        GameHexPresenter[] hexes = [.. Places().Select(Hub.GetGameHexPresenter)];
        choice = new(GameController.SelectionMode.GainWorker, HexMarkers.MarkerType.FieldSelected, hexes, OnHexSelected);
        MapDarkness.Instance.Light(this, hexes);
        OfferFlight.To(hexes);
        if (hexes.Length == 1) AnswerByItself(() => OnHexSelected(hexes[0]));
        Speak();
        HumanInputHandler.Instance.OfferEnd();
    }

    /// <summary>Where the worker may appear: in an encounter there, beside the mechs with the factory's card, else beside other workers.</summary>
    IEnumerable<GameHex> Places()
    {
        Player player = action!.GetPlayer();
        if (action.IsEncounter) return [player.character.position!];
        IEnumerable<Unit> units = IsFromFactoryCard ? player.matFaction.mechs : player.matPlayer.workers;
        return units.Select(unit => unit.position).OfType<GameHex>().Distinct().Where(hex => hex.hexType != HexType.capital);
    }

    /// <summary>No worker is a choice, too: the gains behind this one are not lost with it.</summary>
    void Decline(GainWorker step) => step.SetLocationAndWorkersAmount(Places().FirstOrDefault(), 0);

    protected override void Speak() => Slip.Say(Texts.Get("Inputs/NewWorker"), isAsking ? Texts.Get("Inputs/NewWorkerQuestion")
        : choice?.Hexes.Count == 1 ? "" : Texts.Get(IsFromFactoryCard ? "Inputs/NewWorkerAtMech" : "Inputs/NewWorkerAtWorker"));

    protected override void TidyUp()
    {
        action = null;
        isAsking = false;
    }
}
