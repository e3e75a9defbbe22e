using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;

namespace Velmor.GameLogic;

/// <summary>Follows the current player's moves and decides when a faction token may be placed or a trap armed again.</summary>
public class TokenManager : IXmlSerializable
{
    public delegate void CanUnitPlaceToken(Unit? unit, bool canPlace);

    public delegate void OnTokenPlaced(FactionAbilityToken placedToken);

    public delegate void OnTrapTriggered(FactionAbilityToken triggeredTrap);

    public Unit? lastMovedUnit { get; private set; }

    public CanUnitPlaceToken? CanPlaceTokenInfo;
    public OnTokenPlaced? TokenWasPlaced;
    public OnTrapTriggered? TrapWasArmed;

    public TokenManager(GameManager gameManager) => throw new NotImplementedException();

    public void AttachListeners() => throw new NotImplementedException();
    public void RemoveListeners() => throw new NotImplementedException();
    public void OnUndo() => throw new NotImplementedException();
    public bool PlayerCurrentHasTokens() => throw new NotImplementedException();
    public bool CanPlaceFlag(GameHex gameHex, Unit unit) => throw new NotImplementedException();
    public bool CanPlaceTrap(GameHex gameHex, Unit unit) => throw new NotImplementedException();
    public bool HexCondition(Unit unit) => throw new NotImplementedException();
    public bool CanRearmTrap(GameHex gameHex, Faction faction) => throw new NotImplementedException();
    public bool MoveCondition(Unit unit) => throw new NotImplementedException();
    public bool SameAsLastMovedUnit(Unit unit) => throw new NotImplementedException();
    public Unit? GetLastMovedUnit() => throw new NotImplementedException();
    public bool TokenAlreadyPlaced() => throw new NotImplementedException();
    public FactionAbilityToken? PlaceToken(GameHex gameHex, int tokenId) => throw new NotImplementedException();
    public FactionAbilityToken? PlaceToken(GameHex gameHex) => throw new NotImplementedException();
    public FactionAbilityToken? ArmTrap(GameHex gameHex) => throw new NotImplementedException();
    public void TrapTriggered(TrapToken trapToken, Unit initiator) => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();

    public XmlSchema? GetSchema() => null;
    public void ReadXml(XmlReader reader) => throw new NotImplementedException();
    public void WriteXml(XmlWriter writer) => throw new NotImplementedException();
}
