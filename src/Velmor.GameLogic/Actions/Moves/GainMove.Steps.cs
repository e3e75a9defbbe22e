/*
 * Names the kinds of step in a move action and gives them one base type, so that GainMove can list
 * them together in order.
 */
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

    /// <summary>One thing done during a move action.</summary>
    public abstract class MoveActionStep : IXmlSerializable
    {
        public StepType stepType { get; set; }

        /// <summary>
        /// Takes no arguments, so a step has to run from what it holds itself.
        /// </summary>
        public abstract void Execute();
        public XmlSchema? GetSchema() => null;
        public virtual void ReadXml(XmlReader reader) => throw new NotImplementedException();
        public virtual void WriteXml(XmlWriter writer) => throw new NotImplementedException();
    }
}
