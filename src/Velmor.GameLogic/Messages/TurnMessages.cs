using Velmor.GameLogic;
using Velmor.GameLogic.Actions;

namespace Velmor.Multiplayer.Messages;

public class ChooseSectionMessage(int faction, int section) : Message, IExecutableMessage
{
    public int faction = faction;
    public int section = section;

    public void Execute(GameManager gameManager)
    {
        if (gameManager.PlayerOf(faction) == gameManager.PlayerCurrent && gameManager.SectionOfCurrentPlayer(section) != null)
            gameManager.ChooseSection(section);
    }
}

public class ChooseActionMessage(int senderFaction, int actionType, int actionIndex) : Message, IExecutableMessage
{
    public const int DownAction = 0;
    public const int TopAction = 1;
    /// <summary>Encounter options have a message of their own, so this kind does nothing where it arrives.</summary>
    public const int OtherAction = 2;
    /// <summary>What was begun is given up.</summary>
    public const int NoAction = 3;

    public int faction = senderFaction;
    public int actionType = actionType;
    public int actionIndex = actionIndex;

    public void Execute(GameManager gameManager)
    {
        // Whoever took it for the current player's action would report it as such, and be answered in the same way for ever.
        if (gameManager.PlayerCurrent is not { } player || player != gameManager.PlayerOf(faction)
            || gameManager.SectionOfCurrentPlayer(player.currentMatSection) is not { } section)
            return;
        if (actionType == NoAction)
            gameManager.actionManager.BreakSectionAction(false);
        SectionAction? action = actionType switch { TopAction => section.ActionTop, DownAction => section.ActionDown, _ => null };
        if (action == null || actionIndex >= action.gainActionsCount)
            return;
        if (actionType == TopAction)
            gameManager.ClearLastEncounterCard();
        gameManager.actionManager.BreakSectionAction(false);
        gameManager.actionManager.SetSectionAction(action, null, actionIndex);
    }
}

public class SkipActionMessage : Message, IExecutableMessage
{
    public void Execute(GameManager gameManager) => gameManager.actionManager.PrepareNextAction();
}

public class EndTurnMessage : Message, IExecutableMessage
{
    public int faction;
    public int timeLeft;

    /// <summary>The seat and its clock are this device's own, whichever match has ended its turn.</summary>
    public EndTurnMessage(GameManager _)
    {
        faction = OnlineSeats.Current.OwnFaction;
        timeLeft = OnlineSeats.Current.OwnTimeLeft;
    }

    public void Execute(GameManager gameManager)
    {
        var seats = OnlineSeats.Current;
        seats.StopPlayerClock();
        gameManager.EndTurn();
        seats.NextTurn();
        seats.UpdatePlayerTimeLeft(faction, timeLeft);
        seats.StartPlayerClock();
    }
}

public class PassCoinsMessage(int senderFaction, int receiverFaction, int amount) : Message, IExecutableMessage
{
    public int senderFaction = senderFaction;
    public int receiverFaction = receiverFaction;
    public int amount = amount;

    public void Execute(GameManager gameManager)
    {
        var giver = gameManager.PlayerOf(senderFaction);
        var receiver = gameManager.PlayerOf(receiverFaction);
        // Nobody may spend the coins of a player whose turn it is not.
        if (giver == null || receiver == null || giver != gameManager.PlayerCurrent)
            return;
        PassCoins.PassCoinsBetweenPlayers(gameManager, giver, receiver, amount);
        gameManager.OnActionFinished();
    }
}

public class ObjectiveCompletedMessage(int index, int faction) : Message, IExecutableMessage
{
    public int index = index;
    public int faction = faction;

    public void Execute(GameManager gameManager)
    {
        var player = gameManager.PlayerOf(faction);
        if (player != null && index >= 0 && index < player.objectiveCards.Count)
            gameManager.CompleteObjective(index, faction);
    }
}

public class EncounterOptionMessage(int option) : Message, IExecutableMessage
{
    public int option = option;

    public void Execute(GameManager gameManager)
    {
        if (option is < 0 or > 2 || gameManager.LastEncounterCard is not { } card)
            return;
        gameManager.actionManager.BreakSectionAction(false);
        gameManager.actionManager.SetSectionAction(card.GetAction(option), null, option);
        gameManager.EncounterOption(option);
    }
}

public class EncounterEndedMessage(int x, int y) : Message, IExecutableMessage
{
    public int x = x;
    public int y = y;

    public void Execute(GameManager gameManager)
    {
        if (gameManager.HexAt(x, y) == null)
            return;
        // A bot does not say what it leaves undone, such as an option that a leaver had not paid for.
        gameManager.actionManager.BreakSectionAction(false);
        gameManager.EndEncounter(x, y);
    }
}
