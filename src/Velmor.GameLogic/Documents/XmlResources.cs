using System.Globalization;
using System.Xml;

namespace Velmor.GameLogic;

/// <summary>Counts of resources as attributes: "R" and the number of the resource.</summary>
static class XmlResources
{
    static readonly string[] Names = ["R0", "R1", "R2", "R3"];

    /// <summary>Adds the counts that are present to those of the map.</summary>
    public static void AddResources(this XmlReader reader, OrderedDictionary<ResourceType, int> resources)
    {
        for (var type = ResourceType.oil; type <= ResourceType.wood; type++)
        {
            if (reader.Has(Names[(int)type]))
                resources[type] += reader.GetNumber(Names[(int)type]);
        }
    }

    /// <summary>The counts that are present, in the order in which they stand there: they are written in it again.</summary>
    public static OrderedDictionary<ResourceType, int> ReadResources(this XmlReader reader, ResourceType last = ResourceType.wood)
    {
        var resources = new OrderedDictionary<ResourceType, int>();
        while (reader.MoveToNextAttribute())
        {
            if (reader.Name is ['R', >= '0' and <= '9' and var digit] && digit - '0' <= (int)last)
                resources[(ResourceType)(digit - '0')] = int.Parse(reader.Value, CultureInfo.InvariantCulture);
        }
        reader.MoveToElement();
        return resources;
    }

    /// <summary>Writes the counts above 0 in the order of the map.</summary>
    public static void WriteResources(this XmlWriter writer, OrderedDictionary<ResourceType, int> resources)
    {
        foreach (var (type, count) in resources)
        {
            if (count > 0)
                writer.WriteNumber(Names[(int)type], count);
        }
    }
}
