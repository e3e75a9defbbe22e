/*
 * Saves the progress of the running section action as attributes and up to two child elements, and
 * rebuilds it on loading. The section itself is not written: reading finds it again through the
 * current player's progress flags or the encounter card, then puts the saved gain back into it.
 * Both directions must agree on names and on the values left out. Loading asks for no choice;
 * PreparePreviousAction does that afterwards, and SetActionProxy restores the view, which is not
 * saved either.
 */
using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;
using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>The running section action in the game's document.</summary>
public partial class ActionManager : IXmlSerializable
{
    public XmlSchema? GetSchema() => null;

    public void WriteXml(XmlWriter writer)
    {
        if (section == null)
        {
            writer.WriteFlag("NotUsed", true);
            return;
        }
        // These three are left out at their usual values, so the fallbacks in ReadXml must stay
        // the same: -1, 0 and 0.
        WriteUnless(-1, "ActionId", gainActionId);
        WriteUnless(0, "ActionIter", actionIterator);
        WriteUnless(0, "NextPlayer", nextPlayer);
        writer.WriteFlag("ActionPrepared", payActionsPrepared);
        writer.WriteFlag("GainExecuted", gainActionsExecuted);
        writer.WriteFlag("BonusExecuted", bonusActionsExecuted);
        // Written inverted because moreActions starts as true, so a missing flag reads back as the
        // starting value.
        writer.WriteFlag("NoMoreAction", !moreActions);
        writer.WriteFlag("ActionExecuted", previousActionExecuted);
        writer.WriteFlag("ActionCanceled", actionCanceled);
        writer.WriteFlag("PayActionsExecuted", payActionsExecuted);
        writer.WriteFlag("LastEncounter", lastActionEncounter);
        if (neighbours.Count > 0)
            writer.WriteAttributeString("Neighbours", string.Concat(neighbours.Select(player => $"{(int)player.matFaction.faction} ")));
        // The gains come after all attributes, since an XmlWriter takes no more attributes for an
        // element once a child has begun.
        WriteGain("GainBonus", lastBonusAction);
        WriteGain("GainAction", lastSelectedGainAction);

        void WriteUnless(int usual, string attribute, int value)
        {
            if (value != usual)
                writer.WriteNumber(attribute, value);
        }

        void WriteGain(string element, GainAction? gain)
        {
            if (gain == null)
                return;
            writer.WriteStartElement(element);
            // Stands on the element ahead of the gain's own data because ReadGain must know the
            // class before it can let the gain read itself.
            writer.WriteNumber("GainType", (int)gain.GetGainType());
            gain.WriteXml(writer);
            writer.WriteEndElement();
        }
    }

    /// <summary>Needs the players, the encounter card and the battles of the match, which say what section action is running.</summary>
    public void ReadXml(XmlReader reader)
    {
        // Resets every step field first, so NotUsed can return at once; it also drops the combat
        // handler, so it must run before ListenToCombat.
        Clear();
        reader.MoveToContent();
        if (reader.Has("NotUsed"))
            return;
        gainActionId = reader.GetNumber("ActionId", -1);
        actionIterator = reader.GetNumber("ActionIter", 0);
        nextPlayer = reader.GetNumber("NextPlayer", 0);
        payActionsPrepared = reader.Has("ActionPrepared");
        gainActionsExecuted = reader.Has("GainExecuted");
        bonusActionsExecuted = reader.Has("BonusExecuted");
        moreActions = !reader.Has("NoMoreAction");
        previousActionExecuted = reader.Has("ActionExecuted");
        actionCanceled = reader.Has("ActionCanceled");
        payActionsExecuted = reader.Has("PayActionsExecuted");
        lastActionEncounter = reader.Has("LastEncounter");
        // Before the gains are executed OnCombatResolved ignores the battle of a running section,
        // so it is only needed from then on, or after a cancelled action.
        if (gameManager.combatManager.GetBattlefields().Count > 0 && (actionCanceled || gainActionsExecuted))
            ListenToCombat();
        // Must follow the reading of lastActionEncounter, which decides whether the encounter card
        // is asked.
        section = FindRunningSection();
        // Factions without a player in this match are dropped.
        neighbours.AddRange(reader.GetNumbers("Neighbours").Select(faction => gameManager.GetPlayerByFaction((Faction)faction)).OfType<Player>());
        foreach (var child in reader.ReadChildren())
        {
            if (child.Name == "GainBonus")
                lastBonusAction = ReadGain(child);
            else if (child.Name == "GainAction")
                lastSelectedGainAction = ReadGain(child);
        }
        // The section must hold the same object as lastSelectedGainAction, or a choice written
        // into it would not reach the gain that is executed. With a bonus pending, the last gain
        // may not belong to the section at all.
        if (lastBonusAction == null && lastSelectedGainAction != null && section != null)
            PutIntoSection(section, lastSelectedGainAction);
        // The bonus that waits for its choice is the gain prepared last: one step, written twice.
        else if (lastBonusAction != null && lastBonusAction.GetGainType() == lastSelectedGainAction?.GetGainType())
            lastSelectedGainAction = lastBonusAction;
        section?.Resume(payActionsExecuted, gainActionsExecuted);
    }

    /// <summary>
    /// Tests top action, encounter and bottom action in the same order as FinishActionOf. Null when
    /// none of them is in progress.
    /// </summary>
    SectionAction? FindRunningSection()
    {
        if (gameManager.PlayerCurrent is not { } player)
            return null;
        var matSection = player.matPlayer.GetPlayerMatSection(player.currentMatSection);
        if (player.topActionInProgress)
            return matSection?.ActionTop;
        if (lastActionEncounter && gameManager.LastEncounterCard is { } card)
            return card.GetCurrentAction();
        return player.bottomActionInProgress ? matSection?.ActionDown : null;
    }

    void PutIntoSection(SectionAction section, GainAction gain)
    {
        // The iterator already points behind the gain that was prepared: at 2 the pending gain is
        // 1. At 0 it stays 0, and a single chosen gain uses its own id.
        var id = gainActionId >= 0 ? gainActionId : Math.Max(0, actionIterator - 1);
        if (id < section.GetNumberOfGainActions())
            section.OverrideGainAction(id, gain);
    }

    /// <summary>
    /// Gives null for an element without a gain type; an unknown type number stops the load with an
    /// XmlException. A new kind of gain needs its case here, or games saved with it cannot be read.
    /// </summary>
    GainAction? ReadGain(XmlReader reader)
    {
        if (string.IsNullOrEmpty(reader.GetAttribute("GainType")))
            return null;
        GainAction gain = (GainType)reader.GetNumber("GainType") switch
        {
            GainType.Coin => new GainCoin(gameManager),
            GainType.Popularity => new GainPopularity(gameManager),
            GainType.Power => new GainPower(gameManager),
            GainType.CombatCard => new GainCombatCard(gameManager),
            GainType.Produce => new GainProduce(gameManager),
            GainType.AnyResource => new GainAnyResource(gameManager),
            GainType.Resource => new GainResource(gameManager),
            GainType.Move => new GainMove(gameManager),
            GainType.Upgrade => new GainUpgrade(gameManager),
            GainType.Mech => new GainMech(gameManager),
            GainType.Worker => new GainWorker(gameManager),
            GainType.Building => new GainBuilding(gameManager),
            GainType.Recruit => new GainRecruit(gameManager),
            GainType.PeekCombatCards => new GainPeekCombatCards(gameManager, 0, 0, false),
            var unknown => throw new XmlException($"There is no gain {(int)unknown}"),
        };
        gain.ReadXml(reader);
        return gain;
    }
}
