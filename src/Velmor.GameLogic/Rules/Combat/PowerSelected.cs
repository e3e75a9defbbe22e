using System.Xml;

namespace Velmor.GameLogic;

/// <summary>What one side commits to a battle. Copied by value; the card list itself is shared.</summary>
public struct PowerSelected
{
    public List<CombatCard>? selectedCards;
    public int selectedPower;
    public int cardsPower;

    public PowerSelected(List<CombatCard>? selectedCards, int selectedPower, int cardsPower)
    {
        this.selectedCards = selectedCards;
        this.selectedPower = selectedPower;
        this.cardsPower = cardsPower;
    }

    /// <summary>Power points and card values together.</summary>
    public readonly int Total => selectedPower + cardsPower;

    /// <summary>Writes the commitment into the element that the caller has opened.</summary>
    internal readonly void WriteXml(XmlWriter writer)
    {
        writer.WriteNumber("SPower", selectedPower);
        writer.WriteNumber("CPower", cardsPower);
        if (selectedCards == null)
            return;
        writer.WriteStartElement("CC");
        foreach (var card in selectedCards)
            card.WriteXml(writer);
        writer.WriteEndElement();
    }

    /// <summary>
    /// Reads the commitment; <paramref name="findCards"/> gives the cards for their ids.
    /// Who was never asked for cards has no list of them.
    /// </summary>
    internal static PowerSelected ReadXml(XmlReader element, Func<List<int>, List<CombatCard>> findCards)
    {
        var power = new PowerSelected(null, element.GetNumber("SPower"), element.GetNumber("CPower"));
        foreach (var child in element.ReadChildren())
        {
            if (child.Name == "CC")
                power.selectedCards = findCards(child.ReadNumbers());
        }
        return power;
    }
}
