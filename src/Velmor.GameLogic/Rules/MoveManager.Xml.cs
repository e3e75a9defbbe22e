/*
 * Saves and restores the move action in progress: WriteXml stores the chosen hex and up to two
 * units, and ReadXml takes the action itself from the action manager and works out the possible
 * moves again.
 */
using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;
using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

public partial class MoveManager : IXmlSerializable
{
    public XmlSchema? GetSchema() => null;

    /// <summary>Needs the state of the action manager, which holds the move gain.</summary>
    public void ReadXml(XmlReader reader)
    {
        reader.MoveToContent();
        if (reader.Has("NotUsed"))
            return;
        action = gameManager.actionManager.GetLastSelectedGainAction() as GainMove;
        if (action == null)
            return;
        // Subscribes to the combat stages and selects the action again, as at the start of a move.
        SetMoveAction(action);
        selectedHex = reader.ReadHex(gameManager);
        foreach (var element in reader.ReadChildren())
        {
            switch (element.Name)
            {
                case "SelectedUnit":
                    selectedUnit = element.ReadUnit(gameManager, gameManager.PlayerCurrent);
                    break;
                case "MovedUnit":
                    movedUnit = element.ReadUnit(gameManager, gameManager.PlayerCurrent);
                    break;
            }
        }
        // Not stored but derived from the selected unit, so it has to come after the children;
        // without a selected unit it is empty.
        possibleMoves = GetPossibleMovesForSelectedUnit();
    }

    public void WriteXml(XmlWriter writer)
    {
        if (action == null)
        {
            writer.WriteFlag("NotUsed", true);
            return;
        }
        writer.WriteHex(selectedHex);
        if (selectedUnit != null)
            writer.WriteUnit("SelectedUnit", selectedUnit);
        if (movedUnit != null)
            writer.WriteUnit("MovedUnit", movedUnit);
    }
}
