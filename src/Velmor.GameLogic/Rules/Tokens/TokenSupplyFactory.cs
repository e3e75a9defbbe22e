namespace Velmor.GameLogic;

public static class TokenSupplyFactory
{
    const int FlagCount = 4;

    /// <summary>The tokens a faction starts with; none for a faction without tokens.</summary>
    public static TokenSupply? GetTokenSupply(Faction faction, GameManager? gameManager)
    {
        var supply = new TokenSupply();
        switch (faction)
        {
            case Faction.Raruda:
                for (var i = 0; i < FlagCount; i++)
                    supply.AddToken(new FlagToken(gameManager));
                return supply;
            // Online a trap is named by its penalty, so each stands at the place that its penalty's number gives.
            case Faction.Dovida:
                supply.AddToken(new TrapToken(gameManager, PayType.Coin, 4));
                supply.AddToken(new TrapToken(gameManager, PayType.Popularity, 2));
                supply.AddToken(new TrapToken(gameManager, PayType.Power, 3));
                supply.AddToken(new TrapToken(gameManager, PayType.CombatCard, 2));
                return supply;
            default:
                return null;
        }
    }
}
