using System.Xml;

namespace Velmor.GameLogic;

public class Worker : Unit
{
    /// <summary>The worker rides on a mech and moves with it.</summary>
    public bool OnMech { get; set; }

    /// <param name="gameManager">The match.</param>
    /// <param name="owner">None while the player mat is being read; it sets the owner afterwards.</param>
    /// <param name="maxMoveCount">The moves of every move action.</param>
    /// <param name="id">The number of a worker without owner; with one, it is the next free number.</param>
    public Worker(GameManager? gameManager, Player? owner, short maxMoveCount, int id) : base(gameManager, owner, maxMoveCount)
    {
        UnitType = UnitType.Worker;
        Id = owner?.matPlayer.workers.Count ?? id;
    }

    public override void ReadXml(XmlReader reader)
    {
        base.ReadXml(reader);
        OnMech = reader.Has("OnMech");
    }

    public override void WriteXml(XmlWriter writer)
    {
        base.WriteXml(writer);
        writer.WriteFlag("OnMech", OnMech);
    }
}
