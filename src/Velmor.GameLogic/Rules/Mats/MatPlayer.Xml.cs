/*
 * Saves and restores a player mat on top of the sections that its constructor has built. Workers
 * and buildings are written before the sections, and reading depends on that order: the production
 * costs follow from the number of workers, and a top action is linked to a building already in the
 * list. The factory card comes last, in an element of its own.
 */
using System.Xml;
using System.Xml.Linq;
using System.Xml.Schema;

namespace Velmor.GameLogic;

public partial class MatPlayer
{
    public XmlSchema? GetSchema() => null;

    /// <summary>Reads into a new mat of the same type, whose sections are as printed.</summary>
    public void ReadXml(XmlReader reader)
    {
        reader.MoveToContent();
        UpgradesDone = reader.GetNumber("Upgrades");
        RecruitsEnlisted = reader.GetNumber("Recruits");
        var section = 0;
        foreach (var child in reader.ReadChildren())
        {
            switch (child.Name)
            {
                case "Worker":
                    // Created without an owner, which SetPlayer can assign to the whole list
                    // later.
                    var worker = new Worker(gameManager, null, 1, workers.Count);
                    worker.ReadXml(child);
                    workers.Add(worker);
                    break;
                case "Building":
                    var building = new Building(gameManager);
                    building.ReadXml(child);
                    buildings.Add(building);
                    break;
                // Sections carry no index: the first element fills column 0, the next column 1,
                // and a fifth would be ignored.
                case "Section" when section < Columns:
                    // By now the workers are all read, and the pay actions must exist before the
                    // top action reads its state. Six workers, for example, add power and
                    // popularity.
                    if (section == 0)
                        AddCostsToProduce();
                    ReadSection(child, matPlayerSections[section++]);
                    break;
                case "Factory":
                    ReadFactoryCard(child);
                    break;
            }
        }
    }

    public void WriteXml(XmlWriter writer)
    {
        writer.WriteNumber("Upgrades", UpgradesDone);
        writer.WriteNumber("Recruits", RecruitsEnlisted);
        foreach (var worker in workers)
            writer.WriteElement("Worker", worker);
        foreach (var building in buildings)
            writer.WriteElement("Building", building);
        // Leaves out the factory card at index 4, which gets its own element below.
        foreach (var section in matPlayerSections.Take(Columns))
        {
            writer.WriteStartElement("Section");
            // The flags are attributes of the Section element, so they must be written before any
            // child content.
            writer.WriteFlag("Enlisted", section.ActionDown.IsRecruitEnlisted);
            writer.WriteFlag("OldRecruit", section.ActionDown.OldRecruitValue);
            section.ActionTop.WriteXml(writer);
            section.ActionDown.WriteXml(writer);
            writer.WriteEndElement();
        }
        if (GetPlayerMatSection(FactorySection) is { } factoryCard)
        {
            writer.WriteStartElement("Factory");
            writer.WriteAttributeString("Index", factoryCard.Serialize());
            factoryCard.ActionTop.WriteXml(writer);
            writer.WriteEndElement();
        }
    }

    void ReadSection(XmlReader reader, MatPlayerSection section)
    {
        // Both actions share the element, so each gets a reader of its own.
        XElement element;
        using (var tree = reader.ReadSubtree())
            element = XElement.Load(tree);
        // The OR only ever sets a flag; one that is already true on the section stays true.
        section.ActionDown.IsRecruitEnlisted |= element.Attribute("Enlisted") != null;
        section.ActionDown.OldRecruitValue |= element.Attribute("OldRecruit") != null;
        using (var top = element.CreateReader())
            section.ActionTop.ReadXml(top);
        // Swaps the structure that the action has read for the one of the same type in buildings,
        // so that both refer to a single object. Without a match the action keeps its own.
        if (section.ActionTop.Structure is { } structure)
            section.ActionTop.Structure = GetBuilding(structure.buildingType) ?? structure;
        using (var down = element.CreateReader())
            section.ActionDown.ReadXml(down);
    }

    void ReadFactoryCard(XmlReader reader)
    {
        var card = new FactoryCard(reader.GetNumber("Index"), gameManager);
        matPlayerSections.Add(card);
        // The mat has no owner field, so the owner is taken from the first gain action of column
        // 0.
        card.SetPlayer(matPlayerSections[0].ActionTop.GetGainAction(0).GetPlayer());
        card.ActionTop.ReadXml(reader);
    }
}
