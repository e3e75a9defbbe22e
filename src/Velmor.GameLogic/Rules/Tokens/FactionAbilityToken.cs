using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;

namespace Velmor.GameLogic;

/// <summary>A token of a faction that lies in the faction's supply until it is placed on a hex.</summary>
public class FactionAbilityToken : IXmlSerializable
{
    public Player? Owner { get; set; }
    public GameHex? Position { get; set; }

    public FactionAbilityToken(GameManager? gameManager) => throw new NotImplementedException();

    public virtual void OnTokenPlaced() => throw new NotImplementedException();
    public virtual TokenActionLogInfo CreateLogInfo(TokenActionType actionType, Unit? unit) => throw new NotImplementedException();
    public virtual XmlSchema? GetSchema() => null;
    public virtual void ReadXml(XmlReader reader) => throw new NotImplementedException();
    public virtual void WriteXml(XmlWriter writer) => throw new NotImplementedException();

    public void SetOwner(Player? owner) => throw new NotImplementedException();
    public bool CanTokenBePlaced(GameHex gameHex) => throw new NotImplementedException();
    public bool IsTokenPlaced() => throw new NotImplementedException();
    public void PlaceToken(GameHex gameHex, bool placedOnSave) => throw new NotImplementedException();
}
