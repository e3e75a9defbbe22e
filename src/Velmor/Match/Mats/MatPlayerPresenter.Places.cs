/*
 * Each check asks whether at least one of the player's workers, or for the last check one mech,
 * stands on a fitting hex; without a player all answer false.
 */
namespace Velmor.UI;

/// <summary>Whether the bound player's pieces stand where an action needs them.</summary>
public sealed partial class MatPlayerPresenter
{
    public bool SuitablePlaceForMechCheck() => HasWorker(IsDryLand);
    /// <summary>
    /// A worker on the factory hex passes the mech check but not this one.
    /// </summary>
    public bool SuitablePlaceForProduceCheck() => HasWorker(hex => IsDryLand(hex) && hex.hexType != HexType.factory);
    public bool SuitablePlaceForBuildCheck() => HasWorker(hex => IsDryLand(hex) && hex.Building == null);

    /// <summary>On a lake goods need a mech.</summary>
    public bool SuitablePlaceForTradeCheck() =>
        HasWorker(hex => hex.hexType != HexType.capital && (hex.hexType != HexType.lake || player!.matFaction.mechs.Exists(mech => mech.position == hex)));

    public bool SuitablePlaceForTradeWorkerCheck() => player is { } owner && owner.matFaction.mechs.Exists(mech => mech.position != owner.GetCapital());

    /// <summary>
    /// A worker without a position is passed over, so the conditions get a real hex and an owner.
    /// </summary>
    bool HasWorker(Func<GameHex, bool> suits) => player is { } owner && owner.matPlayer.workers.Exists(worker => worker.position is { } hex && suits(hex));

    static bool IsDryLand(GameHex hex) => hex.hexType is not (HexType.capital or HexType.lake);
}
