using System.Globalization;
using System.Xml;
using Velmor.Utilities;

namespace Common.GameSaves;

/// <summary>The two parts of a saved game as texts. The earliest saves have no details of their own.</summary>
public class GameSave
{
    public string? SaveMetadata;
    public string? GameManager;

    /// <summary>Joins the two parts into the text of a save file.</summary>
    public static string CreateGameSave(string saveMetadata, string gameManager)
    {
        using var text = new StringWriter();
        using (var writer = XmlWriter.Create(text, new XmlWriterSettings { OmitXmlDeclaration = true }))
        {
            writer.WriteStartElement(nameof(GameSave));
            CopyRoot(saveMetadata, writer);
            CopyRoot(gameManager, writer);
            writer.WriteEndElement();
        }
        return text.ToString();
    }

    static void CopyRoot(string document, XmlWriter writer)
    {
        using var reader = SafeXml.ReadText(document);
        reader.MoveToContent();
        writer.WriteNode(reader, defattr: false);
    }

    public static GameSave ReadGameSave(string saveData)
    {
        var document = SafeXml.Parse(saveData);
        return new GameSave
        {
            SaveMetadata = document.GetElementsByTagName(nameof(SaveMetadata))[0]?.OuterXml,
            GameManager = document.GetElementsByTagName(nameof(GameManager))[0]?.OuterXml,
        };
    }

    /// <summary>A person has chosen a section of his mat, in this turn or before.</summary>
    public bool HasPersonActed =>
        GameManager != null && SafeXml.Parse(GameManager).SelectSingleNode("/*/Player[@IsHuman='True' and (@LastMat!=-1 or @CurrMat!=-1)]") != null;

    public int Round => int.Parse(GetRootAttribute("TurnCount") ?? "0", CultureInfo.InvariantCulture) + 1;

    /// <summary>Round and player.</summary>
    (string?, string?) Turn => (GetRootAttribute("TurnCount"), GetRootAttribute("CurrentId"));

    /// <summary>Whoever goes back within his match may come to a turn twice, in different ways: the log tells them apart.</summary>
    public bool IsOfSameTurn(GameSave other)
        => Turn == other.Turn && (Log.StartsWith(other.Log, StringComparison.Ordinal) || other.Log.StartsWith(Log, StringComparison.Ordinal));

    string Log => GameManager == null ? "" : SafeXml.Parse(GameManager).SelectSingleNode("/*/ActionLog")?.InnerXml ?? "";

    /// <summary>An attribute at the root of the match, where the earliest saves keep their details.</summary>
    public string? GetRootAttribute(string name) => GameManager == null ? null : SafeXml.RootAttribute(GameManager, name);
}
