using Newtonsoft.Json;
using Velmor.GameLogic.Actions;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;

namespace Velmor.Server;

// What people do.
sealed partial class MatchHost
{
    /// <summary>In letters. All others have to fetch each step, and honest ones are much shorter.</summary>
    const int LongestStep = 2000;

    bool botTurnIsOver;
    /// <summary>The last turn in which somebody was shown the factory cards. Not stored: a new server sends all devices its board.</summary>
    (int Round, int Faction)? factoryCardsShown;

    /// <summary>The next text of a player; false refuses it.</summary>
    public bool Take(Session player, string text)
    {
        if (!IsHere(player) || SeatOf(player.Id) is not { IsPerson: true } seat || Read<Message>(text) is not { } message)
            return false;
        if (message is ChatMessage line)
            return Say(seat, line);
        // The last steps of whoever brought it to its end may still be on their way.
        if (IsOver)
            return true;
        return message switch
        {
            MapLoadedMessage loaded => loaded.playerFaction == seat.Faction && Change(() => TakeLoadedMap(seat)),
            ForceStartMessage => Settings.IsAsynchronous && Change(() => ForceStart(seat)),
            // One that is on its way already will do.
            GetGameStateMessage => seat.HasOldBoard || Change(() => SendMatch(seat)),
            _ => TakeStep(seat, message, text.Length),
        };
    }

    bool TakeStep(HostedSeat seat, Message message, int length)
    {
        if (seat.HasOldBoard || !IsStarted)
            return false;
        // Nearly all are so short that they stay so, however the server writes them.
        var isShort = length <= LongestStep / 5 || GameSerializer.JsonMessageSerializer(message).Length <= LongestStep;
        var seesFactoryCards = factoryCardsShown == (Match.TurnCount, seat.Faction);
        if (isShort && StepJudge.Allows(Match, PlayerOf(seat), message, seesFactoryCards) && Change(() => CarryOut(seat, message)))
            return true;
        // The player's board is ahead of this one now.
        Change(() => SendMatch(Seats.Find(same => same.Faction == seat.Faction)!));
        return false;
    }

    static T? Read<T>(string text) where T : class
    {
        try
        {
            return GameSerializer.JsonMessageDeserializer<T>(text);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    void SendMatch(HostedSeat seat)
    {
        Forget(seat);
        TellOnly(seat, new GameStateMessage(DocumentFor(seat.Faction)));
    }

    /// <summary>The player begins anew with this match's document. What it does not hold he is asked again.</summary>
    void Forget(HostedSeat seat)
    {
        seat.HasOldBoard = true;
        if (record.Held?.Faction == seat.Faction)
            Hold(seat, null);
    }

    void CarryOut(HostedSeat seat, Message message)
    {
        switch (message)
        {
            case GetEncounterCardMessage:
                Match.PlayerCurrent!.character.position!.encounterUsed = true;
                Tell(new EncounterCardMessage(Match.GetEncounterCard()!.Serialize(), seat.Faction));
                break;
            case GetFactoryCardsMessage:
                // The match is not told that they are open: who comes back before choosing could not open them again.
                Tell(new EmptyCardsMessage(Match.factoryCards.Count), except: seat);
                TellOnly(seat, new FactoryCardsMessage(Match.factoryCards.ConvertAll(card => card.Serialize())));
                factoryCardsShown = (Match.TurnCount, seat.Faction);
                break;
            case GetFactoryMessage choice:
                Tell(new FactoryMessage(Match.factoryCards[choice.index].Serialize(), seat.Faction, choice.index), except: seat);
                Match.AddFactoryCard(choice.index);
                break;
            case AddPowerMessage when record.Held == null && OtherPersonChoosesPower(seat):
                Hold(seat, new HeldCommitment(seat.Faction, GameSerializer.JsonMessageSerializer(message)));
                break;
            case AddPowerMessage:
                CarryOutHeld();
                Run(seat, message);
                break;
            default:
                if (message is EndTurnMessage end)
                    end.timeLeft = Math.Clamp(end.timeLeft, seat.TimeLeft, seat.MostTimeLeft);
                Run(seat, message);
                if (message is GetCombatCardsMessage cards)
                    DealCombatCards(seat, cards);
                if (message is GainRecruitMessage or CardChoosenMessage or EndTurnMessage)
                    record.DealtAhead = null;
                if (message is EndTurnMessage)
                    TellDigest();
                break;
        }
    }

    void Run(HostedSeat seat, Message message)
    {
        // First, because what bots answer has to arrive behind it.
        Tell(message, except: seat);
        ((IExecutableMessage)message).Execute(Match);
    }

    void DealCombatCards(HostedSeat seat, GetCombatCardsMessage request)
    {
        var type = (GainCombatCard.CombatCardGainType)request.type;
        var hasThem = record.DealtAhead == request.type;
        if (type != GainCombatCard.CombatCardGainType.Bolster)
            record.DealtAhead = request.type;
        DealCombatCards(hasThem ? 0 : request.amount, seat.Faction, type);
    }

    void CarryOutHeld()
    {
        if (record.Held is not { } held)
            return;
        var seat = SeatOf(held.Faction)!;
        Hold(seat, null);
        Run(seat, Read<Message>(held.Text)!);
    }

    /// <summary>The others learn only that his clock stands, or goes on.</summary>
    void Hold(HostedSeat seat, HeldCommitment? commitment)
    {
        record.Held = commitment;
        Tell(new TimeLeftMessage(seat.TimeLeft, seat.Faction, hasCommitted: commitment != null), except: seat);
    }

    bool OtherPersonChoosesPower(HostedSeat seat) =>
        Match.combatManager.GetEnemyOf(PlayerOf(seat)) is { IsHuman: true } other && !Match.combatManager.IsPowerSet(other);

    void NextTurn()
    {
        Match.TakeEncountersUnderCharacters();
        Match.NextTurn();
    }

    /// <summary>
    /// Whoever sees another match asks for the whole. The player whose turn begins may have gone on already, when this
    /// arrives.
    /// </summary>
    void TellDigest()
    {
        var digest = server.Faults.WrongDigest ? new string('0', 32) : MatchDigest.Of(Match);
        Tell(new GameStateHashMessage(digest), except: SeatOf(clocks.OwnFaction));
    }

    /// <summary>Until a person has to decide something. Without anybody there the match waits.</summary>
    void PlayBots()
    {
        while (IsStarted && !Match.GameFinished && Seats.Exists(seat => seat.IsPerson))
        {
            if (botTurnIsOver)
            {
                botTurnIsOver = false;
                NextTurn();
                TellDigest();
            }
            else if (Match.PlayerCurrent is { IsHuman: false } bot && !bot.PlayerMatSectionSelected())
            {
                bot.aiPlayer!.PlayTurn();
                Match.CheckStars();
            }
            else
            {
                break;
            }
        }
    }

    void EndWhenOver()
    {
        if (!Match.EndGamePerformed || IsOver)
            return;
        var standings = Match.CalculateStats();
        StoreResults(standings);
        End(standings);
        Tell(Scores);
    }
}
