namespace Velmor.UI;

/// <summary>Lets a person choose one of the mechs that are still on the faction mat, with the ability below it, and then its hex.</summary>
public sealed partial class DeployPresenter : SlipPresenter
{
    public delegate void DeployEnd();

    public static event DeployEnd? DeployEnded;

    static DeployPresenter() => App.Resetting += () => DeployEnded = null;

    readonly HexSigns signs = new();
    GainMech action = null!;
    /// <summary>The ability that the mech sets free; -1 for none.</summary>
    int skillIndex;

    Player Player => action.GetPlayer();

    bool IsDeployed(int index) => Player.matFaction.SkillUnlocked[index];

    public override void ChangeLayoutForAction(BaseAction action)
    {
        this.action = (GainMech)action;
        skillIndex = -1;
        Begin();
        tab.Open();
        MakePlates();
        ShowMechs();
        Speak();
        if (!EachClickIsExplained && PlateChoice.OnlyOneLeft(IsDeployed) is { } last) OnMechSelected(last);
    }

    public override void EnableVisuals(bool enabled) => signs.SetActive(enabled);

    /// <summary>Another mech may be chosen until the hex is. False when none can be chosen now.</summary>
    public bool OnMechSelected(int index)
    {
        if (!IsOpen || IsDeployed(index)) return false;
        skillIndex = index;
        if (choice == null) OfferHexes();
        ShowMechs();
        Speak();
        return true;
    }

    void OfferHexes()
    {
        GameHexPresenter[] hexes = [.. HexesToDeployOn().Select(Hub.GetGameHexPresenter)];
        choice = new(GameController.SelectionMode.Deploy, HexMarkers.MarkerType.DeployTrade, hexes, OnHexSelected);
        signs.Show(choice.Hexes, "Mech");
        Hub.hexPointerController.SetHexesWithResource([.. choice.Hexes]);
        OfferFlight.To(choice.Hexes);
    }

    IEnumerable<GameHex> HexesToDeployOn() => action.IsEncounter
        ? [Player.character.position!]
        : Player.matPlayer.workers.Select(worker => worker.position!).Distinct().Where(hex => hex.hexType is not (HexType.capital or HexType.lake));

    /// <summary>What the rules refuse leaves the step open: it has been paid for.</summary>
    public void OnHexSelected(GameHexPresenter hex)
    {
        if (action.SetMechAndLocation(new Mech(GameController.GameManager, Player, 1), hex.GetGameHexLogic(), skillIndex)) OnActionEnded();
    }

    public override void OnActionEnded()
    {
        base.OnActionEnded();
        DeployEnded?.Invoke();
    }

    protected override void TidyUp()
    {
        signs.Clear();
        Hub.hexPointerController.Clear();
        mechs.Close();
        tab.Close();
    }
}
