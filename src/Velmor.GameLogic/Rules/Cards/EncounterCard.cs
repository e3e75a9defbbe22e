/*
 * Keeps the state of one encounter: the options that EncounterTable makes for the card's number,
 * which of them is being played and which was played last. SetPlayer hands the player to the
 * options, GetAction makes one of them current, and FinishAction turns the current one into the
 * previous one. In a document a card that was not begun is just its number, while one in play or
 * finished also carries its state, and the current option the progress of its steps.
 */
using System.Xml;
using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>What a character meets on the way: three options, of which the player takes one.</summary>
public class EncounterCard : Card
{
    const int None = -1;

    /// <summary>
    /// The place in the list is the id by which the other methods name an option. The list is empty
    /// for a number that the table does not know.
    /// </summary>
    readonly List<SectionAction> actions = [];
    readonly GameManager gameManager;
    int currentAction = None;
    int previousAction = None;

    public int AmountChoosen { get; private set; }

    public EncounterCard(int cardId, GameManager? gameManager)
    {
        this.cardId = cardId;
        this.gameManager = gameManager!;
        SetSections();
    }

    public void SetPlayer(Player player) => actions.ForEach(action => action.SetPlayer(player));

    /// <summary>Whether the player can afford the option.</summary>
    public bool CanExecute(int action)
        => actions[action].GetNumberOfPayActions() == 0 || actions[action].GetPayAction(0).CanPlayerPay();

    /// <summary>Only looks at the option.</summary>
    public SectionAction GetOption(int id) => actions[id];

    /// <summary>Makes the option the current one.</summary>
    public SectionAction GetAction(int id)
    {
        currentAction = id;
        return actions[id];
    }

    /// <summary>None while no option is being played.</summary>
    public SectionAction? GetCurrentAction() => currentAction == None ? null : actions[currentAction];

    public int GetCurrentActionId() => currentAction;

    public int GetPreviousActionId() => previousAction;

    public void ChooseOption() => AmountChoosen++;

    /// <summary>
    /// After option 1 is finished, the current id is -1 and the previous one 1. A second call in a
    /// row would set the previous id to -1 as well.
    /// </summary>
    public void FinishAction()
    {
        previousAction = currentAction;
        currentAction = None;
    }

    /// <summary>
    /// Tells the two forms apart by Current and Previous, as the long form has at least Current.
    /// The options are made anew in both cases, so a player given to the old ones has to be given
    /// again through SetPlayer.
    /// </summary>
    public override void ReadXml(XmlReader reader)
    {
        reader.MoveToContent();
        if (!reader.Has("Current") && !reader.Has("Previous"))
        {
            base.ReadXml(reader);
            SetSections();
            return;
        }
        cardId = reader.GetNumber("Id");
        AmountChoosen = reader.GetNumber("Amount");
        // Must come after the number is read, from which the options are made, and before
        // GetCurrentAction looks one of them up.
        SetSections();
        currentAction = reader.GetNumber("Current");
        previousAction = reader.GetNumber("Previous", None);
        if (GetCurrentAction() is not { } option)
            return;
        foreach (var action in reader.ReadChildren().Where(child => child.Name == "Action"))
            ReadSteps(action, option);
    }

    public override void WriteXml(XmlWriter writer)
    {
        if (currentAction == None && previousAction == None)
        {
            base.WriteXml(writer);
            return;
        }
        writer.WriteNumber("Id", cardId);
        // Written even when it is None: a card whose option 1 is finished has Current -1 and
        // Previous 1.
        writer.WriteNumber("Current", currentAction);
        writer.WriteNumber("Amount", AmountChoosen);
        if (previousAction != None)
            writer.WriteNumber("Previous", previousAction);
        if (GetCurrentAction() is not { } option)
            return;
        writer.WriteStartElement("Action");
        for (var i = 0; i < option.GetNumberOfPayActions(); i++)
            writer.WriteElement("Pay", option.GetPayAction(i));
        for (var i = 0; i < option.GetNumberOfGainActions(); i++)
            writer.WriteElement("Gain", option.GetGainAction(i));
        writer.WriteEndElement();
    }

    /// <summary>
    /// Steps are matched by their order within their kind: the second Gain belongs to gain 1,
    /// wherever the Pay elements stand. Elements beyond the steps that the option has are passed
    /// over.
    /// </summary>
    static void ReadSteps(XmlReader reader, SectionAction option)
    {
        int costs = 0, gains = 0;
        foreach (var step in reader.ReadChildren())
        {
            if (step.Name == "Pay" && costs < option.GetNumberOfPayActions())
                option.GetPayAction(costs++).ReadXml(step);
            else if (step.Name == "Gain" && gains < option.GetNumberOfGainActions())
                option.GetGainAction(gains++).ReadXml(step);
        }
    }

    /// <summary>
    /// Clears first, since ReadXml calls this on a card whose constructor has filled the list
    /// already. Otherwise the ids from 0 on would still lead to the old options.
    /// </summary>
    void SetSections()
    {
        actions.Clear();
        actions.AddRange(new EncounterTable(gameManager).GetOptions(cardId));
    }
}
