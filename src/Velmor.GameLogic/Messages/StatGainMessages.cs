/*
 * Applies gains of coins, popularity and power, and the choice of whose combat cards to look at.
 * Each Execute hands its value to the pending gain of its own kind, and that step decides whether
 * to accept it. Only then does the action manager prepare the next action; otherwise the message
 * has no further effect.
 */
using Newtonsoft.Json;
using Velmor.GameLogic;
using Velmor.GameLogic.Actions;

namespace Velmor.Multiplayer.Messages;

public class GainCoinMessage(short amount, bool encounter) : Message, IExecutableMessage
{
    public short amount = amount;
    [JsonProperty(DefaultValueHandling = DefaultValueHandling.Ignore)]
    public bool encounter = encounter;

    public void Execute(GameManager gameManager)
    {
        // Without a pending gain the call yields null, which is not true, so a late or repeated
        // message does not move the match on. Zero is allowed: a player may take nothing.
        if (amount >= 0 && gameManager.PendingGain<GainCoin>()?.SetCoins(amount) == true)
            gameManager.actionManager.PrepareNextAction();
    }
}

public class GainPopularityMessage(short amount, bool bonusAction, bool encounter) : Message, IExecutableMessage
{
    public short amount = amount;
    public bool bonusAction = bonusAction;
    [JsonProperty(DefaultValueHandling = DefaultValueHandling.Ignore)]
    public bool encounter = encounter;

    public void Execute(GameManager gameManager)
    {
        if (amount >= 0 && gameManager.PendingGain<GainPopularity>()?.SetPopularity(amount) == true)
            gameManager.actionManager.PrepareNextAction();
    }
}

public class GainPowerMessage(short amount, bool bonusAction, bool encounter) : Message, IExecutableMessage
{
    public short amount = amount;
    public bool bonusAction = bonusAction;
    [JsonProperty(DefaultValueHandling = DefaultValueHandling.Ignore)]
    public bool encounter = encounter;

    public void Execute(GameManager gameManager)
    {
        if (amount >= 0 && gameManager.PendingGain<GainPower>()?.SetPower(amount) == true)
            gameManager.actionManager.PrepareNextAction();
    }
}

/// <summary>Another player looked at the combat cards of a faction.</summary>
public class GainPeekCombatCardsMessage(int faction) : Message, IExecutableMessage
{
    public int faction = faction;

    public void Execute(GameManager gameManager)
    {
        // The number is first matched with a player of this match, so the cast to Faction is
        // reached only for a faction that somebody plays.
        if (gameManager.PlayerOf(faction) != null && gameManager.PendingGain<GainPeekCombatCards>()?.SetFaction((Faction)faction) == true)
            gameManager.actionManager.PrepareNextAction();
    }
}
