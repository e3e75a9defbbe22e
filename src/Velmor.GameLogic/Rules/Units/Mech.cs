/*
 * Carries workers over the board. LoadWorker takes one from the mech's own hex, MoveTo brings the
 * loaded ones along, and UnloadWorker leaves one where it stands. The list and each worker's
 * OnMech flag have to change together, because a save keeps only the flags and ReadXml rebuilds
 * the list from them.
 */
using System.Xml;

namespace Velmor.GameLogic;

public class Mech : Unit
{
    /// <summary>The workers that ride on the mech; they stand on its hex.</summary>
    public List<Worker> LoadedWorkers { get; set; } = [];

    public Mech(GameManager? gameManager, Player owner, short maxMoveCount) : base(gameManager, owner, maxMoveCount)
    {
        UnitType = UnitType.Mech;
        Id = owner.matFaction.mechs.Count;
        // With Speed already unlocked, a new mech given 1 move starts with a maximum of 2.
        if (owner.matFaction.HasUnlocked(AbilityPerk.Speed))
            UpgradeMaxMoveCount();
    }

    public int GetLoadedWorkersCount() => LoadedWorkers.Count;

    public override void MoveTo(GameHex hex)
    {
        base.MoveTo(hex);
        foreach (var worker in LoadedWorkers)
            worker.MoveTo(hex);
    }

    public bool LoadWorker(Worker worker)
    {
        if (worker.position != position)
            return false;
        LoadedWorkers.Add(worker);
        worker.OnMech = true;
        return true;
    }

    public bool UnloadWorker(Worker worker)
    {
        if (!LoadedWorkers.Remove(worker))
            return false;
        worker.OnMech = false;
        return true;
    }

    public override void ReadXml(XmlReader reader)
    {
        base.ReadXml(reader);
        if (!reader.Has("WLoaded"))
            return;
        // The owner's workers must have their OnMech flags by now; the Contains check keeps a
        // repeated read from adding one twice.
        foreach (var worker in Owner.matPlayer.workers)
        {
            if (worker.OnMech && !LoadedWorkers.Contains(worker))
                LoadedWorkers.Add(worker);
        }
    }

    public override void WriteXml(XmlWriter writer)
    {
        base.WriteXml(writer);
        writer.WriteFlag("WLoaded", LoadedWorkers.Count > 0);
    }
}
