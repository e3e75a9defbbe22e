using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;

namespace Velmor.GameLogic.Actions;

public partial class GainMove
{
    public enum StepType
    {
        LoadResource = 0,
        LoadWorker = 1,
        UnloadWorker = 2,
        MoveUnit = 3,
        WithdrawUnit = 4,
    }

    /// <summary>One thing done during a move action. It takes effect as soon as it is executed.</summary>
    public abstract class MoveActionStep : IXmlSerializable
    {
        public StepType stepType { get; set; }
        /// <summary>Where the container unit stood when the step began.</summary>
        public int posX;
        public int posY;
        /// <summary>The unit that moves, that takes or puts down resources, or the mech that a worker boards or leaves.</summary>
        public Unit? containerUnit;
        public Player player;

        protected readonly GameManager gameManager;

        protected MoveActionStep(StepType stepType, GameManager? gameManager, Player? player)
        {
            this.stepType = stepType;
            this.gameManager = gameManager!;
            this.player = player!;
        }

        public void SetContainerUnit(Unit unit)
        {
            containerUnit = unit;
            posX = unit.position!.posX;
            posY = unit.position.posY;
        }

        /// <summary>Does the step again with what it has stored.</summary>
        public abstract void Execute();

        /// <summary>Adds the step to the record of its unit's move. The steps come from the newest to the oldest.</summary>
        internal virtual void AddTo(HexUnitResourceLogInfo log) { }

        public XmlSchema? GetSchema() => null;

        public virtual void ReadXml(XmlReader reader)
        {
            reader.MoveToContent();
            if (!gameManager.GameLoading)
                player = gameManager.GetPlayerByFaction((Faction)reader.GetNumber("Faction")) ?? player;
            stepType = (StepType)reader.GetNumber("Type", (int)stepType);
            foreach (var element in reader.ReadChildren())
                ReadChild(element);
        }

        public virtual void WriteXml(XmlWriter writer)
        {
            writer.WriteNumber("Faction", (int)player.matFaction.faction);
            writer.WriteNumber("Type", (int)stepType);
            if (containerUnit == null)
                return;
            writer.WriteStartElement("Unit");
            writer.WriteNumber("X", posX);
            writer.WriteNumber("Y", posY);
            writer.WriteNumber("Id", containerUnit.Id);
            writer.WriteNumber("Type", (int)containerUnit.UnitType);
            writer.WriteEndElement();
        }

        protected virtual void ReadChild(XmlReader element)
        {
            if (element.Name == "Unit" && element.ReadUnit(gameManager, player) is { } unit)
                SetContainerUnit(unit);
        }
    }
}
