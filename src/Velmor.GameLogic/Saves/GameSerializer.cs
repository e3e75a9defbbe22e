using System.Globalization;
using System.Text;
using System.Xml;
using System.Xml.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Velmor.GameLogic;

namespace Velmor.Utilities;

/// <summary>
/// Turns objects into text and back: XML for documents and records, JSON for game-server messages. Whatever cannot be
/// read or written is an error for the caller.
/// </summary>
public static class GameSerializer
{
    static readonly XmlWriterSettings WriterSettings = new() { OmitXmlDeclaration = true };
    static readonly XmlSerializerNamespaces NoNamespaces = new([XmlQualifiedName.Empty]);

    static readonly JsonSerializerSettings MessageSettings = new()
    {
        TypeNameHandling = TypeNameHandling.Objects,
        // The binder's names are short already; otherwise each would be searched for what to leave out.
        TypeNameAssemblyFormatHandling = TypeNameAssemblyFormatHandling.Full,
        SerializationBinder = new DotNetCompatibleSerializationBinder(),
        // Messages travel inside XML, which has no room for control characters and half letters.
        StringEscapeHandling = StringEscapeHandling.EscapeNonAscii,
    };

    /// <summary>Each one looks through its type anew when it is made.</summary>
    static class Xml<T>
    {
        public static readonly XmlSerializer Serializer = new(typeof(T));
    }

    /// <summary>The XML text of an object; empty for none.</summary>
    public static string Serialize<T>(T? objectToSerialize)
    {
        if (objectToSerialize is null)
            return "";
        return SharedText.For(static text => text.ToString(), text =>
        {
            using var writer = XmlWriter.Create(text, WriterSettings);
            Xml<T>.Serializer.Serialize(writer, objectToSerialize, NoNamespaces);
        });
    }

    /// <summary>The same for what writes itself, without ever making a string of it.</summary>
    public static TResult SerializeFor<TResult>(Func<StringBuilder, TResult> use, IXmlSerializable document) =>
        SharedText.For(use, text =>
        {
            using var writer = new PlainXmlWriter(text);
            writer.WriteElement(document.GetType().Name, document);
        });

    /// <summary>The same text, written to a file as well.</summary>
    public static string Serialize<T>(string filename, T? objectToSerialize)
    {
        if (objectToSerialize is null)
            return "";
        var text = Serialize(objectToSerialize);
        WholeFile.Write(filename, Encoding.UTF8.GetBytes(text));
        return text;
    }

    public static T? DeserializeObject<T>(string serializedObject)
    {
        ArgumentNullException.ThrowIfNull(serializedObject);
        SafeXml.CheckNesting(serializedObject);
        using var reader = SafeXml.ReadText(serializedObject);
        return (T?)Xml<T>.Serializer.Deserialize(reader);
    }

    public static T? Deserialize<T>(string filename) => DeserializeObject<T>(File.ReadAllText(filename));

    /// <summary>The text of a server reply that wraps one value in an element.</summary>
    public static string GetInnerTextFromXmlDocument(string document) => SafeXml.Parse(document).DocumentElement!.InnerText;

    /// <summary>A record as JSON, in the same way as <see cref="SerializeFor"/>.</summary>
    public static TResult JsonFor<T, TResult>(Func<StringBuilder, TResult> use, T record, JsonSerializerSettings? settings = null) =>
        SharedText.For(use, text =>
        {
            using var writer = new StringWriter(text, CultureInfo.InvariantCulture);
            JsonSerializer.CreateDefault(settings).Serialize(writer, record);
        });

    /// <summary>A message as JSON, with the name of its class.</summary>
    public static string JsonMessageSerializer<T>(T message) => JsonFor(static text => text.ToString(), message, MessageSettings);

    /// <summary>The message whose class the text names; only the game's own messages can be named.</summary>
    public static T? JsonMessageDeserializer<T>(string json) => JsonConvert.DeserializeObject<T>(json, MessageSettings);

    /// <summary>Reads a record that comes as JSON or as a JSON text that holds JSON.</summary>
    public static T? JsonMessageDeserializerWithStringDeserialization<T>(string json)
    {
        var value = JsonConvert.DeserializeObject<JToken>(json, new JsonSerializerSettings { DateParseHandling = DateParseHandling.None });
        return value == null ? default : JsonObjectDeserializer<T>(value.ToString());
    }

    public static T? JsonObjectDeserializer<T>(string json) => JsonConvert.DeserializeObject<T>(json);
}
