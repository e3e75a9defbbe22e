using System.Xml.Serialization;
using Velmor.Utilities;

namespace Velmor.UI;

/// <summary>The document with the texts of the older campaigns.</summary>
[XmlRoot("Root")]
public sealed class MissionsDescriptions
{
    const string Shipped = "Assets/";

    [XmlArray("MissionsDescriptions")]
    public List<Campaign> Campaigns { get; set; } = [];

    /// <summary>Without any campaign when the file is missing or damaged.</summary>
    /// <param name="path">"Assets/" stands for the folder of shipped files</param>
    public static MissionsDescriptions Read(string path)
    {
        string file = path.StartsWith(Shipped, StringComparison.Ordinal) ? Path.Combine(Folders.Data, path[Shipped.Length..]) : path;
        try
        {
            return GameSerializer.Deserialize<MissionsDescriptions>(file) ?? new();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidOperationException or System.Xml.XmlException)
        {
            Log.Error($"The descriptions of the campaigns cannot be read: {error.Message}");
            return new();
        }
    }
}

public sealed class Campaign
{
    [XmlAttribute("id")]
    public string Id { get; set; } = "";

    [XmlAttribute("label")]
    public string Label { get; set; } = "";

    [XmlElement("Mission")]
    public List<Mission> Missions { get; set; } = [];
}

/// <summary>Each text stands here itself or, so that it follows the language, by its term.</summary>
public sealed class Mission
{
    [XmlAttribute("id")]
    public string Id { get; set; } = "";

    public string Title { get; set; } = "";
    public string Description { get; set; } = "";
    public string Objectives { get; set; } = "";

    public static string Say(string textOrTerm) => Texts.TryGet(textOrTerm, out string text) ? text : textOrTerm;
}
