namespace Velmor.GameLogic;

public static class TokenSupplyFactory
{
    /// <summary>The tokens a faction starts with; none for a faction without tokens.</summary>
    public static TokenSupply? GetTokenSupply(Faction faction, GameManager? gameManager) => throw new NotImplementedException();
}
