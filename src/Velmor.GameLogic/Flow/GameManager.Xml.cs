/*
 * Turns a match into XML and fills a match from it again. Flags and numbers go into attributes of
 * the root element; the board, the players, the decks and the managers go into children. Reading
 * takes the attributes first, then empties the players and decks, then hands the children one by
 * one to ReadChild. That order matters, because the children are read by what the attributes set:
 * the device's seat and the challenge decide which bot a player gets. Two states shape the text: a
 * document for a player leaves out what belongs to the writing device, and a server also hides the
 * decks in it.
 */
using System.Globalization;
using System.Xml;
using System.Xml.Schema;
using Velmor.GameLogic.Services;

namespace Velmor.GameLogic;

/// <summary>
/// The whole match as one document, for saves, undo and the online game. Online, devices compare digests of its text,
/// so the order of everything in it is fixed.
/// </summary>
public partial class GameManager
{
    /// <summary>
    /// Taken as the turn count when a document has no TurnCount attribute; WriteAttributes puts one
    /// into each document it writes.
    /// </summary>
    const int TurnCountOfOldDocuments = 1000;

    /// <summary>A player who is sent the document must not find the hidden decks in it.</summary>
    bool HidesDecks => SendingToPlayer && IsServer;

    /// <summary>
    /// IXmlSerializable demands this method, and its contract asks for null here.
    /// </summary>
    public virtual XmlSchema? GetSchema() => null;

    public virtual void ReadXml(XmlReader reader)
    {
        // Set before the first value is read, because code called during the reading looks at it.
        GameLoading = true;
        try
        {
            // Skips an XML declaration, comments and white space, so that the reader stands on the
            // element whose attributes come next.
            reader.MoveToContent();
            ReadAttributes(reader);
            // ReadChild adds to these lists and decks and does not replace them, so cards or
            // players from before would stay beside the new ones. The encounter is reset as well,
            // since its element is missing when none is open.
            players.Clear();
            LastEncounterCard = null;
            combatCards.ClearDeck();
            usedCombatCards.ClearDeck();
            objectiveCards.ClearDeck();
            encounterCards.ClearDeck();
            factoryCards.Clear();
            var knowsUsedCards = false;
            foreach (var child in reader.ReadChildren("Gameboard", "Player", "CombatManager", "ActionManager"))
            {
                knowsUsedCards |= child.Name == "UsedCombatCards";
                ReadChild(child);
            }
            // Documents for a player's device and those written with isWhole false carry no used
            // cards. They are worked out here after the loop, when the players and decks of the
            // document have been read.
            if (!knowsUsedCards)
                FillUsedCombatCards();
        }
        finally
        {
            // Reset in a finally block, so that a document that cannot be read does not leave the
            // match marked as loading.
            GameLoading = false;
        }
    }

    public virtual void WriteXml(XmlWriter writer) => WriteXml(writer, isWhole: true);

    /// <param name="isWhole">with the log and the used cards, which each side of an online game keeps in its own way</param>
    internal void WriteXml(XmlWriter writer, bool isWhole)
    {
        // Attributes must be written before the first child, since an XmlWriter accepts none once
        // the element has content.
        WriteAttributes(writer);
        writer.WriteElement("Gameboard", gameBoard);
        foreach (var player in players)
            writer.WriteElement("Player", player);
        // Stays behind the players: on reading, the card is given to the current player, who must
        // be in the list by then.
        if (LastEncounterCard != null)
            writer.WriteElement("LastEnc", LastEncounterCard);
        writer.WriteElement("CombatCards", HidesDecks ? null : combatCards);
        writer.WriteElement("EncounterCards", HidesDecks ? null : encounterCards);
        writer.WriteElement("FactoryCards", HidesDecks ? null : WriteFactoryCards);
        // Without this element the reading side fills the used cards itself, so leaving it out is
        // not the same as writing an empty deck.
        if (isWhole && !HidesDecks)
            writer.WriteElement("UsedCombatCards", usedCombatCards);
        writer.WriteElement("CombatManager", combatManager);
        writer.WriteElement("ActionManager", actionManager);
        writer.WriteElement("TokenManager", tokenManager);
        writer.WriteElement("MoveManager", moveManager);
        if (isWhole)
            writer.WriteElement("ActionLog", actionLog);
    }

    void ReadAttributes(XmlReader reader)
    {
        playerCurrentId = reader.GetNumber("CurrentId");
        TurnCount = reader.GetNumber("TurnCount", TurnCountOfOldDocuments);
        IsHotSeat = reader.Has("HotSeat");
        StatsCalculated = reader.Has("StatsCalculated");
        GameFinished = reader.Has("GameFinished");
        EndGamePerformed = reader.Has("EndGamePerformed");
        TestingMode = reader.Has("TestingMode");
        IsAsynchronous = reader.Has("Asynchronous");
        IsRanked = reader.Has("Ranked");
        FactoryCardsShown = reader.Has("FactoryShown");
        promoCardsOn = reader.Has("PromoCardsOn");
        GameStarted = reader.Has("GameStarted");
        Drovenfall = reader.Has("DVF");
        // The length is there under the same condition under which it is written; ReadDouble
        // throws when it is missing. Seconds become ticks of 100 ns: 90.5 gives 905,000,000.
        // Rounding keeps a tiny error of the double from costing a tick.
        if (EndGamePerformed)
            GameLength = TimeSpan.FromTicks((long)Math.Round(ReadDouble(reader, "GameLength") * TimeSpan.TicksPerSecond));
        // Players are not sent the start; what this device sees of the match begins now.
        GameStartTime = reader.Has("StartTime")
            ? DateTime.SpecifyKind(DateTime.FromOADate(ReadDouble(reader, "StartTime")), DateTimeKind.Utc)
            : GameServices.UtcNow;
        // Without the attribute, as in a document for a player, the session of this device stays
        // as it is.
        if (reader.GetAttribute("MatchSessionID") is { } session)
            KeepMatchSession(session);
        // An online document has no UndoType, so the present value is the fallback and survives
        // the reading.
        UndoType = (UndoTypes)reader.GetNumber("UndoType", (int)UndoType);
        // The id goes to the match and to the challenge logic at once, so that the two agree.
        // Challenge 0 is a real one; a missing attribute gives -1 and with it no challenge.
        challengeId = challengesLogicStarter.currenChallengeId = reader.GetNumber("Challenge", -1);
        IsChallenge = challengeId >= 0;
        challengesLogicStarter.reachedGoals = reader.GetNumber("ChallengeGoals", 0);
        StructureBonus = CreateStructureBonusCard(reader.GetNumber("StrucBonus"));
        // A local document ends here and playerId keeps its value. In a new match that is -1, so
        // ReadPlayer then gives the players their bots.
        if (!reader.Has("IsMulti"))
            return;
        IsMultiplayer = true;
        playerId = reader.GetNumber("OwnerId");
        IsPrivate = reader.Has("Private");
    }

    void WriteAttributes(XmlWriter writer)
    {
        writer.WriteNumber("TurnCount", TurnCount);
        writer.WriteNumber("CurrentId", playerCurrentId);
        // Written as 0 when there is no card, because the reader asks for this number without a
        // fallback.
        writer.WriteNumber("StrucBonus", StructureBonus?.CardId ?? 0);
        writer.WriteFlag("HotSeat", IsHotSeat);
        WriteOne(writer, "GameStarted", GameStarted);
        WriteOne(writer, "GameFinished", GameFinished);
        WriteOne(writer, "EndGamePerformed", EndGamePerformed);
        WriteOne(writer, "StatsCalculated", StatsCalculated);
        WriteOne(writer, "FactoryShown", FactoryCardsShown);
        WriteOne(writer, "PromoCardsOn", promoCardsOn);
        WriteOne(writer, "Private", IsPrivate);
        WriteOne(writer, "DVF", Drovenfall);
        // The date is stored as a number of days with a fraction, which does not tell its time
        // zone; the reader marks it as UTC again.
        if (!SendingToPlayer)
            WriteDouble(writer, "StartTime", GameStartTime.ToOADate());
        if (EndGamePerformed)
            WriteDouble(writer, "GameLength", GameLength.TotalSeconds);
        if (!SendingToPlayer)
            writer.WriteAttributeString("MatchSessionID", GameServices.MatchSession.MatchSessionID());
        // UndoType and the challenge belong to local games, the attributes after this block to
        // online ones. A missing Challenge is what tells the reader that none is being played.
        if (!IsMultiplayer)
        {
            writer.WriteNumber("UndoType", (int)UndoType);
            if (!IsChallenge)
                return;
            writer.WriteNumber("Challenge", challengeId);
            writer.WriteNumber("ChallengeGoals", challengesLogicStarter.reachedGoals);
            return;
        }
        WriteOne(writer, "TestingMode", TestingMode);
        WriteOne(writer, "Ranked", IsRanked);
        WriteOne(writer, "Asynchronous", IsAsynchronous);
        writer.WriteFlag("IsMulti", true);
        // The receiver takes this number as its own seat. A server that writes for seat 2 sends 2
        // here and not its own playerId, and the receiver then creates no bots.
        writer.WriteNumber("OwnerId", HidesDecks ? SynchronizePlayerId : playerId);
    }

    void ReadChild(XmlReader child)
    {
        // Children arrive in the order of the document, and a name without a case is passed over.
        switch (child.Name)
        {
            case "Gameboard":
                gameBoard.ReadXml(child);
                break;
            case "Player":
                ReadPlayer(child);
                break;
            case "LastEnc":
                LastEncounterCard = new EncounterCard(0, this);
                LastEncounterCard.ReadXml(child);
                // The writer puts the players ahead of this element, so the current one can be
                // found here.
                if (PlayerCurrent != null)
                    LastEncounterCard.SetPlayer(PlayerCurrent);
                break;
            case "CombatCards":
                combatCards.AddCards(CombatCard.FromIds(child.ReadNumbers()));
                break;
            case "ObjectiveCards":
                objectiveCards.AddCards(child.ReadNumbers().Select(id => new ObjectiveCard(this, id)));
                break;
            case "EncounterCards":
                encounterCards.AddCards(child.ReadNumbers().Select(id => new EncounterCard(id, this)));
                break;
            case "FactoryCards":
                factoryCards.AddRange(child.ReadNumbers().Select(id => new FactoryCard(id, this)));
                break;
            case "UsedCombatCards":
                usedCombatCards.AddCards(CombatCard.FromIds(child.ReadNumbers()));
                break;
            case "CombatManager":
                combatManager.ReadXml(child);
                break;
            case "ActionManager":
                actionManager.ReadXml(child);
                break;
            case "TokenManager":
                tokenManager.ReadXml(child);
                break;
            case "MoveManager":
                moveManager.ReadXml(child);
                break;
            case "ActionLog":
                actionLog.ReadXml(child);
                break;
        }
    }

    /// <summary>
    /// Adds at the end of the list, so the order of the Player elements becomes the turn order. The
    /// player is read before the bot is made, so the bot is handed a filled player. People get a
    /// bot too: OverridePlayerWithAI needs it when one of them leaves.
    /// </summary>
    void ReadPlayer(XmlReader child)
    {
        var player = new Player(this);
        player.ReadXml(child);
        // A device with a seat plays no bots.
        if (playerId == -1)
            player.aiPlayer = IsChallenge ? FixedStart.BotOf(player, this) : new AiPlayer(player, this);
        players.Add(player);
    }

    /// <summary>
    /// The space after each card parts the numbers for ReadNumbers: cards that serialize as 3 and 7
    /// give "3 7 ".
    /// </summary>
    void WriteFactoryCards(XmlWriter writer)
    {
        foreach (var card in factoryCards)
            writer.WriteString(card.Serialize() + " ");
    }

    /// <summary>
    /// A false flag leaves no attribute at all, which keeps it out of the compared text too.
    /// </summary>
    static void WriteOne(XmlWriter writer, string attribute, bool value)
    {
        if (value)
            writer.WriteAttributeString(attribute, "1");
    }

    /// <summary>
    /// The invariant culture writes 1.5 as "1.5" whatever the language of the device, so the text
    /// does not differ between devices.
    /// </summary>
    static void WriteDouble(XmlWriter writer, string attribute, double value)
        => writer.WriteAttributeString(attribute, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>Some documents were written with a decimal comma.</summary>
    static double ReadDouble(XmlReader reader, string attribute)
        => double.Parse(reader.GetAttribute(attribute)?.Replace(',', '.') ?? throw new XmlException($"{reader.Name} has no {attribute}"),
            NumberStyles.Any, CultureInfo.InvariantCulture);

    /// <summary>The telemetry must never keep a match from being read.</summary>
    static void KeepMatchSession(string id)
    {
        try
        {
            GameServices.MatchSession.UpdateMatchSessionID(id);
        }
        catch (Exception e)
        {
            GameServices.Log.Warning($"The match keeps its session: {e.Message}");
        }
    }
}
