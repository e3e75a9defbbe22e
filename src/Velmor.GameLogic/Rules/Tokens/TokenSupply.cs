/*
 * Holds a faction's tokens in a list that TokenSupplyFactory fills through AddToken. Whether a
 * token is placed is not stored here but asked of the token, so the counts and searches follow the
 * board. Saving writes the tokens in list order and loading matches them by position, so the order
 * must stay the same between the two.
 */
using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;

namespace Velmor.GameLogic;

/// <summary>A faction's tokens in their fixed order; the index of a token is its id.</summary>
public class TokenSupply : IXmlSerializable
{
    readonly List<FactionAbilityToken> factionAbilityTokens = [];

    public void AddToken(FactionAbilityToken? token)
    {
        if (token != null)
            factionAbilityTokens.Add(token);
    }

    public void SetOwner(Player? owner) => factionAbilityTokens.ForEach(token => token.SetOwner(owner));

    public int GetTokensCount() => factionAbilityTokens.Count;
    public int GetPlacedTokensCount() => factionAbilityTokens.Count(token => token.IsTokenPlaced());
    public int GetUnplacedTokensCount() => GetTokensCount() - GetPlacedTokensCount();
    public FactionAbilityToken GetToken(int id) => factionAbilityTokens[id];
    /// <summary>
    /// Gives -1 for a token that is not in this supply.
    /// </summary>
    public int GetTokenId(FactionAbilityToken token) => factionAbilityTokens.IndexOf(token);
    /// <summary>
    /// Goes by list order, and gives null once all are placed.
    /// </summary>
    public FactionAbilityToken? GetFirstUnplacedToken() => factionAbilityTokens.Find(token => !token.IsTokenPlaced());
    public List<FactionAbilityToken> GetPlacedTokens() => factionAbilityTokens.FindAll(token => token.IsTokenPlaced());

    public override string ToString() => factionAbilityTokens.Count == 0
        ? "[TokenSupply] Empty token supply."
        : $"[TokenSupply] Token count: {GetTokensCount()}. Owner: {factionAbilityTokens[0].Owner?.matFaction.faction}"
            + string.Concat(factionAbilityTokens.Select(token => "\n" + token));

    public XmlSchema? GetSchema() => null;

    public void ReadXml(XmlReader reader)
    {
        // The tokens must already exist, as loading only fills them in and creates none.
        var count = reader.GetNumber("TokenCount");
        var id = 0;
        foreach (var child in reader.ReadChildren())
        {
            if (id < count && id < factionAbilityTokens.Count && child.Name is nameof(TrapToken) or nameof(FlagToken))
                factionAbilityTokens[id].ReadXml(child);
            // Counts children of other names too, so an element's position stays its id: the third
            // child fills token 2, whatever came before it.
            id++;
        }
    }

    /// <summary>Writes the complete element "TokenSupply".</summary>
    public void WriteXml(XmlWriter writer)
    {
        writer.WriteStartElement(nameof(TokenSupply));
        writer.WriteNumber("TokenCount", GetTokensCount());
        // Unplaced tokens are written as well, since leaving one out would shift the ids of those
        // after it.
        foreach (var token in factionAbilityTokens)
            token.WriteXml(writer);
        writer.WriteEndElement();
    }
}
