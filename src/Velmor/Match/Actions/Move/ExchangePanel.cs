namespace Velmor.UI;

/// <summary>What a unit is about to take along. The rules learn of it when the unit moves.</summary>
public sealed class ExchangePanel
{
    /// <summary>None while nobody loads.</summary>
    public Unit? containerUnit { get; set; }
    /// <summary>Where that unit stands.</summary>
    public GameHex? field { get; set; }
    /// <summary>The losers of a battle leave: only workers go along.</summary>
    public bool battleMode;
    /// <summary>The amounts that have been shown on the board already.</summary>
    public readonly OrderedDictionary<ResourceType, int> previousStateOfSliders = [];
    /// <summary>Workers on the hex that stay behind.</summary>
    public List<Unit> HexWorkers = [];

    /// <summary>The piece of the mech keeps them, in the order of loading.</summary>
    public List<Unit> LoadedWorkers
    {
        get => Piece?.loadedUnits ?? [];
        set
        {
            if (containerUnit is Mech) Piece?.AddWorkers(value);
        }
    }

    public UnitPresenter? Piece => containerUnit == null ? null : GameController.GetUnitPresenter(containerUnit);
}
