/*
 * Repeats on this device what another player gained on the mat: upgrades, recruits, mechs,
 * structures and workers. The messages carry numbers instead of objects, and Execute finds the
 * matching objects through MatchLookup. The gain step that waits in the action manager must be of
 * the message's kind and accept the values; only then does PrepareNextAction move the turn on.
 * Mechs and structures also report OnActionFinished afterwards.
 */
using Newtonsoft.Json;
using Velmor.GameLogic;
using Velmor.GameLogic.Actions;

namespace Velmor.Multiplayer.Messages;

/// <summary>A gain of one section's top action grew and the cost of another section's bottom action shrank.</summary>
public class GainUpgradeMessage(int topId, int downId, int actionIndex, bool encounter) : Message, IExecutableMessage
{
    public int topId = topId;
    public int downId = downId;
    public int actionIndex = actionIndex;
    /// <summary>
    /// Left out of the text when false; a received message without it keeps false.
    /// </summary>
    [JsonProperty(DefaultValueHandling = DefaultValueHandling.Ignore)]
    public bool encounter = encounter;

    public void Execute(GameManager gameManager)
    {
        var top = gameManager.SectionOfCurrentPlayer(topId)?.ActionTop;
        var down = gameManager.SectionOfCurrentPlayer(downId)?.ActionDown;
        // Checked before anything changes. With two gain actions, index 0 and 1 pass and 2 drops
        // the message; the bottom action needs at least one cost, because the first is taken
        // below.
        if (top == null || down == null || down.GetNumberOfPayActions() == 0 || actionIndex < 0 || actionIndex >= top.gainActionsCount)
            return;
        // Comparing with true covers both cases that must not go on: no waiting upgrade, and an
        // upgrade that refuses the pair.
        if (gameManager.PendingGain<GainUpgrade>()?.SetPayAndGainActions(top.GetGainAction(actionIndex), down.GetPayAction(0)) == true)
            gameManager.actionManager.PrepareNextAction();
    }
}

public class GainRecruitMessage(GainType bonusType, DownActionType downType, bool encounter) : Message, IExecutableMessage
{
    public int bonusType = (int)bonusType;
    public int downType = (int)downType;
    [JsonProperty(DefaultValueHandling = DefaultValueHandling.Ignore)]
    public bool encounter = encounter;

    public void Execute(GameManager gameManager)
    {
        var step = gameManager.PendingGain<GainRecruit>();
        // The bonus is taken from the faction mat of the player who owns the waiting step. Without
        // a step or player it is null, and the message is dropped.
        var bonus = step?.GetPlayer()?.matFaction.GetOneTimeBonus((GainType)bonusType);
        if (step == null || bonus == null)
            return;
        gameManager.actionManager.HandleAutomaticGain(bonus);
        if (step.SetSectionAndBonus((DownActionType)downType, bonus))
            gameManager.actionManager.PrepareNextAction();
    }
}

public class GainMechMessage(GameHex hex, int skillIndex, bool encounter) : Message, IExecutableMessage
{
    /// <summary>
    /// The hex object belongs to the sender's match, so only its position travels; HexAt finds the
    /// receiver's own.
    /// </summary>
    public int x = hex.posX;
    public int y = hex.posY;
    public int skillIndex = skillIndex;
    [JsonProperty(DefaultValueHandling = DefaultValueHandling.Ignore)]
    public bool encounter = encounter;

    public void Execute(GameManager gameManager)
    {
        var step = gameManager.PendingGain<GainMech>();
        if (step == null || gameManager.PlayerCurrent is not { } player)
            return;
        // The mech is created here for the current player, as the sender's object does not travel.
        // If the step refuses it, the turn does not advance.
        if (!step.SetMechAndLocation(new Mech(gameManager, player, 1), gameManager.HexAt(x, y), skillIndex))
            return;
        gameManager.actionManager.PrepareNextAction();
        gameManager.OnActionFinished();
    }
}

/// <summary>A structure was built. It is named by the mat section whose top action it stands on.</summary>
public class GainBuildingMessage(GameHex hex, int sectionId, bool encounter) : Message, IExecutableMessage
{
    public int x = hex.posX;
    public int y = hex.posY;
    public int sectionId = sectionId;
    [JsonProperty(DefaultValueHandling = DefaultValueHandling.Ignore)]
    public bool encounter = encounter;

    public void Execute(GameManager gameManager)
    {
        // Section numbers outside 0 to 4 give no section, hence no structure, and the message is
        // dropped.
        var structure = gameManager.SectionOfCurrentPlayer(sectionId)?.ActionTop.Structure;
        if (structure == null || gameManager.PendingGain<GainBuilding>()?.SetStructureAndLocation(structure, gameManager.HexAt(x, y)) != true)
            return;
        gameManager.actionManager.PrepareNextAction();
        gameManager.OnActionFinished();
    }
}

public class GainWorkerMessage(GameHex hex, int workersAmount, bool encounter) : Message, IExecutableMessage
{
    public int x = hex.posX;
    public int y = hex.posY;
    public int workersAmount = workersAmount;
    [JsonProperty(DefaultValueHandling = DefaultValueHandling.Ignore)]
    public bool encounter = encounter;

    public void Execute(GameManager gameManager)
    {
        // The step takes place and number together; the next action is prepared only if it accepts
        // both.
        if (gameManager.PendingGain<GainWorker>()?.SetLocationAndWorkersAmount(gameManager.HexAt(x, y), workersAmount) == true)
            gameManager.actionManager.PrepareNextAction();
    }
}
