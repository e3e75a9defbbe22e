/*
 * Turns a player into XML and back for saved games and for the state that a server sends. Plain
 * values are attributes of the player's element, while the character, both mats, the cards and the
 * stars are child elements. ReadXml takes the attributes first, builds empty mats and a character
 * from them, and then lets ReadChild fill these in, one child at a time. Names and number formats
 * must match on both sides, so a change to WriteXml needs its counterpart in ReadXml or ReadChild.
 */
using System.Globalization;
using System.Xml;
using System.Xml.Schema;

namespace Velmor.GameLogic;

public partial class Player
{
    /// <summary>Of an online game only the server keeps some statistics.</summary>
    bool WritesAllStatistics => gameManager is { IsMultiplayer: false } or { IsServer: true, SendingToPlayer: false };

    public virtual XmlSchema? GetSchema() => null;

    /// <summary>
    /// Expects a freshly made player: the cards read are added to the lists, not put in place of
    /// what they hold.
    /// </summary>
    public virtual void ReadXml(XmlReader reader)
    {
        reader.MoveToContent();
        ReadStatistics(reader);
        // Without this attribute the load fails, whereas a missing AiDifficulty falls back to
        // Medium.
        IsHuman = bool.Parse(reader.GetAttribute("IsHuman") ?? throw new XmlException("Player has no IsHuman"));
        aiDifficulty = (AIDifficulty)reader.GetNumber("AiDifficulty", (int)AIDifficulty.Medium);
        wonBattle = reader.Has("WonBattle");
        Name = reader.GetAttribute("Name") ?? "";
        Power = reader.GetNumber("Power");
        Popularity = reader.GetNumber("Popularity");
        Coins = reader.GetNumber("Coins");
        ObjectivesDone = reader.GetNumber("ObjectivesDone");
        Victories = reader.GetNumber("Victories");
        lastMatSection = reader.GetNumber("LastMat");
        currentMatSection = reader.GetNumber("CurrMat");
        topActionFinished = reader.Has("TopFinished");
        downActionFinished = reader.Has("DownFinished");
        topActionInProgress = reader.Has("TopInProgress");
        bottomActionInProgress = reader.Has("DownInProgress");
        // The mats and the character must exist before the children are read, because ReadChild
        // only fills them. Faction and mat type are therefore attributes, available while the
        // reader still stands on the player's own element.
        matFaction = new MatFaction(gameManager, reader.GetValue<Faction>("Faction")) { MatOwner = this };
        matPlayer = new MatPlayer(gameManager, reader.GetValue<PlayerMatType>("MatType"));
        character = new Character(gameManager, this, 1);
        foreach (var child in reader.ReadChildren("Character", "MatPlayer", "MatFaction"))
            ReadChild(child);
    }

    public virtual void WriteXml(XmlWriter writer)
    {
        // Attributes have to be written before the first child element, since an XmlWriter refuses
        // them once content has begun; a new plain value belongs above the Character element.
        WriteStatistics(writer);
        writer.WriteAttributeString("IsHuman", IsHuman.ToString());
        writer.WriteNumber("AiDifficulty", (int)aiDifficulty);
        writer.WriteFlag("WonBattle", wonBattle);
        writer.WriteAttributeString("Name", Name);
        writer.WriteNumber("Power", Power);
        writer.WriteNumber("Popularity", Popularity);
        writer.WriteNumber("Coins", Coins);
        writer.WriteNumber("ObjectivesDone", ObjectivesDone);
        writer.WriteNumber("Victories", Victories);
        writer.WriteNumber("LastMat", lastMatSection);
        writer.WriteNumber("CurrMat", currentMatSection);
        writer.WriteFlag("TopFinished", topActionFinished);
        writer.WriteFlag("DownFinished", downActionFinished);
        writer.WriteFlag("TopInProgress", topActionInProgress);
        writer.WriteFlag("DownInProgress", bottomActionInProgress);
        // Stored as the number of the enum member, so renumbering Faction or PlayerMatType would
        // change what existing saves mean.
        writer.WriteNumber("Faction", (int)matFaction.faction);
        writer.WriteNumber("MatType", (int)matPlayer.matType);

        writer.WriteElement("Character", character);
        writer.WriteElement("MatPlayer", matPlayer);
        writer.WriteElement("MatFaction", matFaction);
        WriteCards(writer, "CombatCards", combatCards);
        WriteCards(writer, "ObjectiveCards", objectiveCards);
        writer.WriteStartElement("Stars");
        foreach (var (starType, count) in stars)
        {
            // Types without a star are left out; on reading, a missing attribute keeps the count
            // the player already has.
            if (count > 0)
                writer.WriteNumber(StarAttribute(starType), count);
        }
        writer.WriteEndElement();
    }

    void ReadStatistics(XmlReader reader)
    {
        CombatWon = ReadStatistic(reader, "CWon");
        EncountersVisited = ReadStatistic(reader, "Enc");
        StartedCombatsAsAnAttacker = ReadStatistic(reader, "CAttacker");
        DistanceTravelled = ReadStatistic(reader, "Distance");
        CombatLost = ReadStatistic(reader, "CLost");
        CombatPowerSpent = ReadStatistic(reader, "CPower");
        CombatMaxPowerUsed = ReadStatistic(reader, "CMPower");
        CombatWorkersChased = ReadStatistic(reader, "CWChased");
    }

    void WriteStatistics(XmlWriter writer)
    {
        writer.WriteNumber("CWon", CombatWon);
        writer.WriteNumber("Enc", EncountersVisited);
        writer.WriteNumber("CAttacker", StartedCombatsAsAnAttacker);
        // A client of an online game, or a server that is sending to a player, stops after the
        // first three; ReadStatistic then gives 0 for the other five.
        if (!WritesAllStatistics)
            return;
        writer.WriteNumber("Distance", DistanceTravelled);
        writer.WriteNumber("CLost", CombatLost);
        writer.WriteNumber("CPower", CombatPowerSpent);
        writer.WriteNumber("CMPower", CombatMaxPowerUsed);
        writer.WriteNumber("CWChased", CombatWorkersChased);
    }

    /// <summary>
    /// Children are told apart by name, not by position, and one with an unknown name is passed
    /// over.
    /// </summary>
    void ReadChild(XmlReader child)
    {
        switch (child.Name)
        {
            case "Character":
                character.ReadXml(child);
                break;
            case "MatPlayer":
                matPlayer.SetPlayer(this);
                matPlayer.ReadXml(child);
                // The workers and structures that were just read get their owner.
                matPlayer.SetPlayer(this);
                break;
            case "MatFaction":
                matFaction.ReadXml(child);
                break;
            case "CombatCards":
                // Added without the sorting that AddCombatCard does.
                combatCards.AddRange(CombatCard.FromIds(child.ReadNumbers()));
                break;
            case "ObjectiveCards":
                var numbers = child.ReadNumbers();
                // The numbers come in pairs of card and status: 5, 0, 9, 1 gives card 5 with
                // status 0 and card 9 with status 1. A last number without a partner is ignored,
                // as i + 1 then equals the count.
                for (var i = 0; i + 1 < numbers.Count; i += 2)
                    AddObjectiveCard(new ObjectiveCard(gameManager, numbers[i], (ObjectiveCard.ObjectiveStatus)numbers[i + 1]));
                break;
            case "Stars":
                foreach (var starType in starTypes)
                    stars[starType] = child.GetNumber(StarAttribute(starType), stars[starType]);
                break;
        }
    }

    /// <summary>
    /// Shared by reading and writing, so both use the same name: the star type with value 3 becomes
    /// S3.
    /// </summary>
    static string StarAttribute(StarType starType) => $"S{(int)starType}";

    /// <summary>
    /// An empty list still leaves an empty element. What the cards write must suit ReadChild, which
    /// expects one number for each combat card and two for each objective card.
    /// </summary>
    static void WriteCards<T>(XmlWriter writer, string name, List<T> cards) where T : Card
    {
        writer.WriteStartElement(name);
        foreach (var card in cards)
            card.WriteXml(writer);
        writer.WriteEndElement();
    }

    /// <summary>A statistic is not worth a match: what cannot be read counts as 0.</summary>
    static int ReadStatistic(XmlReader reader, string attribute)
        => int.TryParse(reader.GetAttribute(attribute), NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : 0;
}
