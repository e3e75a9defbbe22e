/*
 * Stores the combat in the game's document and restores it. WriteXml leaves out what does not
 * exist yet, first the players and then the selected battle, and ReadXml takes the absence of Att
 * or SelX as the sign to stop at the same point. Players are stored as indexes into GetPlayers and
 * hexes as coordinates, so the board and the player list must be in place, in the same order,
 * before reading. UpdateBattlefieldsOwners adds what can be derived from the units.
 */
using System.Globalization;
using System.Xml;
using System.Xml.Schema;

namespace Velmor.GameLogic;

// The combat's part of the game's document.
public partial class CombatManager
{
    public XmlSchema? GetSchema() => null;

    /// <summary>Writes the combat into the element that the caller has opened.</summary>
    public void WriteXml(XmlWriter writer)
    {
        writer.WriteNumber("Stage", (int)stage);
        writer.WriteNumber("Battles", battlefields.Count);
        for (var i = 0; i < battlefields.Count; i++)
        {
            // The index becomes part of the name, so two battles give X0, Y0, X1 and Y1, and
            // Battles tells the reader how many to expect.
            writer.WriteNumber(Numbered("X", i), battlefields[i].posX);
            writer.WriteNumber(Numbered("Y", i), battlefields[i].posY);
        }
        writer.WriteFlag("WorCom", workersWithoutCombatSupport);
        if (attacker == null)
            return;
        var players = gameManager.GetPlayers();
        // A player missing from the list would give -1, which is raised to 0 to keep the index
        // usable.
        var attackerIndex = Math.Max(0, players.IndexOf(attacker));
        var defenderIndex = defender == null ? 0 : Math.Max(0, players.IndexOf(defender));
        writer.WriteNumber("Att", attackerIndex);
        writer.WriteNumber("Act", actualPlayer == attacker ? attackerIndex : defenderIndex);
        // Between battles there is an attacker but no selected battlefield, and the values below
        // would have no meaning.
        if (selectedBattlefield == null)
            return;
        writer.WriteNumber("Def", defenderIndex);
        writer.WriteNumber("Counter", actionCounter);
        writer.WriteNumber("Workers", numberOfWorkersOnBattlefield);
        writer.WriteNumber("SelX", selectedBattlefield.posX);
        writer.WriteNumber("SelY", selectedBattlefield.posY);
        writer.WriteFlag("Started", combatAlreadyStarted);
        writer.WriteFlag("AttWin", attackerIsWinner);
        writer.WriteFlag("CombatCard", combatCardChoosingExecuted);
        writer.WriteFlag("Star", starChecked);
        writer.WriteFlag("AttAbilityUsed", attackerAbilityUsed);
        writer.WriteFlag("DefAbilityUsed", defenderAbilityUsed);
        // At most one element for each side, as usedPower is keyed by player. They come last, just
        // as ReadXml turns to the children after the single values.
        foreach (var (player, power) in usedPower)
        {
            writer.WriteStartElement("PS");
            writer.WriteNumber("Player", player == attacker ? attackerIndex : defenderIndex);
            power.WriteXml(writer);
            writer.WriteEndElement();
        }
    }

    public void ReadXml(XmlReader reader)
    {
        // What an earlier combat left behind must go first, because values absent from the
        // document are not assigned below.
        Clear();
        battlefields.Clear();
        var players = gameManager.GetPlayers();
        // Read ahead of the commitments, since ReadCommitment decides by the stage where the cards
        // are looked up.
        stage = (CombatStage)reader.GetNumber("Stage");
        var battles = reader.GetNumber("Battles");
        for (var i = 0; i < battles; i++)
            battlefields.Add(ReadHex(reader, Numbered("X", i), Numbered("Y", i)));
        // A flag is true when its name is present, whatever its value.
        workersWithoutCombatSupport = reader.Has("WorCom");
        if (!reader.Has("Att"))
            return;
        attacker = players[reader.GetNumber("Att")];
        actualPlayer = players[reader.GetNumber("Act")];
        if (!reader.Has("SelX"))
        {
            // These stages work on a selected battlefield, so a document without one is rejected
            // here instead of failing later in the middle of a battle.
            if (stage is CombatStage.Diversion or CombatStage.Preparation or CombatStage.DeterminatingTheWinner or CombatStage.EndingTheBattle)
                throw new XmlException($"The battle has no battlefield in its stage {stage}");
            return;
        }
        defender = players[reader.GetNumber("Def")];
        actionCounter = reader.GetNumber("Counter");
        numberOfWorkersOnBattlefield = reader.GetNumber("Workers");
        selectedBattlefield = ReadHex(reader, "SelX", "SelY");
        // The two sides are not stored with the hex but follow from the roles just read.
        selectedBattlefield.Owner = defender;
        selectedBattlefield.Enemy = attacker;
        combatAlreadyStarted = reader.Has("Started");
        attackerIsWinner = reader.Has("AttWin");
        combatCardChoosingExecuted = reader.Has("CombatCard");
        starChecked = reader.Has("Star");
        attackerAbilityUsed = reader.Has("AttAbilityUsed");
        defenderAbilityUsed = reader.Has("DefAbilityUsed");
        foreach (var child in reader.ReadChildren())
        {
            if (child.Name == "PS")
                ReadCommitment(child, players[child.GetNumber("Player")]);
        }
    }

    // Until the winner is known the committed cards are still in the hand; afterwards they have been paid.
    void ReadCommitment(XmlReader element, Player player)
    {
        var cardsArePaid = stage is CombatStage.DeterminatingTheWinner or CombatStage.EndingTheBattle;
        var power = PowerSelected.ReadXml(element, cardsArePaid ? CombatCard.FromIds : player.FindCombatCards);
        // Stored with a list even when no cards were committed, as AddPlayerPowerInBattle does.
        power.selectedCards ??= [];
        // If the document names a player twice, the first commitment stands.
        usedPower.TryAdd(player, power);
    }

    GameHex ReadHex(XmlReader reader, string x, string y)
        => gameManager.gameBoard.hexMap[reader.GetNumber(x), reader.GetNumber(y)];

    /// <summary>
    /// The invariant culture gives the same names on every device, whatever its language settings.
    /// </summary>
    static string Numbered(string name, int number) => name + number.ToString(CultureInfo.InvariantCulture);

    /// <summary>Who owns a pending battlefield is not stored, but it follows from the units on it.</summary>
    public void UpdateBattlefieldsOwners()
    {
        foreach (var battlefield in battlefields)
        {
            // The units must already stand on their hexes when this is called, because a player
            // without a unit there is skipped.
            foreach (var player in gameManager.GetPlayers().Where(player => player.GetAllUnits().Exists(unit => unit.StandsOn(battlefield))))
            {
                // Battles are fought in the current player's turn, so that player is the attacker
                // and goes in as Enemy, while another player found there becomes the Owner.
                if (player == gameManager.PlayerCurrent)
                    battlefield.Enemy = player;
                else
                    battlefield.Owner = player;
            }
        }
    }
}
