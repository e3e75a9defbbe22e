namespace Velmor.GameLogic.Actions;

/// <summary>What one hex gives to a payment in resources.</summary>
public struct ResourceBundle(GameHex gameHex, ResourceType resourceType, int amount)
{
    public GameHex gameHex = gameHex;
    public ResourceType resourceType = resourceType;
    public int amount = amount;
}
