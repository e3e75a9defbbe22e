/*
 * Keeps what was done with a faction token and, where one was involved, the unit. The token is
 * stored as its owner's faction and its id in that owner's supply, and the same object is fetched
 * from there on reading.
 */
using System.Xml;

namespace Velmor.GameLogic;

/// <summary>A faction token placed, armed or triggered.</summary>
public class TokenActionLogInfo(GameManager gameManager) : LogInfo(gameManager)
{
    public FactionAbilityToken? token;
    public TokenActionType action;
    public Unit? unit;
    /// <summary>What a triggered trap took. Documents do not tell it, so after loading it is all that the trap can take.</summary>
    public int lost;

    public override int? RecordCode => LogInfoCodes.TokenAction;

    protected override void ReadAttributes(XmlReader reader)
    {
        Type = LogInfoType.TokenAction;
        action = (TokenActionType)reader.GetNumber("Action");
        var supply = gameManager.ReadPlayer(reader, "TokenOwner").matFaction.FactionTokens;
        var id = reader.GetNumber("Token");
        // Ids run from 0 to the count less one: with four tokens, 3 passes and 4 throws. The check
        // comes before GetToken so that a bad id is reported as a document error.
        if (supply == null || id < 0 || id >= supply.GetTokensCount())
            throw new XmlException($"There is no faction token {id}");
        token = supply.GetToken(id);
        lost = (token as TrapToken)?.Amount ?? 0;
    }

    protected override void ReadChild(XmlReader child)
    {
        if (child.Name == "Unit")
            unit = child.ReadUnit(gameManager.ReadPlayer(child, "Owner"));
    }

    /// <summary>
    /// Token and its Owner must be set before writing. The owner is stored separately because it
    /// need not be PlayerAssigned.
    /// </summary>
    protected override void WriteAttributes(XmlWriter writer)
    {
        var owner = token!.Owner!.matFaction;
        writer.WriteNumber("Action", (int)action);
        writer.WriteNumber("TokenOwner", (int)owner.faction);
        writer.WriteNumber("Token", owner.FactionTokens!.GetTokenId(token));
    }

    protected override void WriteChildren(XmlWriter writer)
    {
        // The unit carries its owner too, as it need not belong to the token's owner.
        if (unit != null)
            writer.WriteUnit(unit, withOwner: true);
    }
}
