using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;

namespace Velmor.GameLogic;

/// <summary>A faction's tokens in their fixed order; the index of a token is its id.</summary>
public class TokenSupply : IXmlSerializable
{
    public void AddToken(FactionAbilityToken? token) => throw new NotImplementedException();
    public void SetOwner(Player? owner) => throw new NotImplementedException();
    public int GetTokensCount() => throw new NotImplementedException();
    public int GetPlacedTokensCount() => throw new NotImplementedException();
    public int GetUnplacedTokensCount() => throw new NotImplementedException();
    public FactionAbilityToken GetToken(int id) => throw new NotImplementedException();
    public int GetTokenId(FactionAbilityToken token) => throw new NotImplementedException();
    public FactionAbilityToken? GetFirstUnplacedToken() => throw new NotImplementedException();
    public List<FactionAbilityToken> GetPlacedTokens() => throw new NotImplementedException();

    public XmlSchema? GetSchema() => null;
    public void ReadXml(XmlReader reader) => throw new NotImplementedException();
    /// <summary>Writes the complete element "TokenSupply".</summary>
    public void WriteXml(XmlWriter writer) => throw new NotImplementedException();
}
