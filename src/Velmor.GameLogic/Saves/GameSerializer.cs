namespace Velmor.Utilities;

/// <summary>Turns objects into text and back: XML for documents and records, JSON for game-server messages.</summary>
public static class GameSerializer
{
    public static string Serialize<T>(T? objectToSerialize) => throw new NotImplementedException();
    public static string Serialize<T>(string filename, T? objectToSerialize) => throw new NotImplementedException();
    public static T? DeserializeObject<T>(string serializedObject) => throw new NotImplementedException();
    public static T? Deserialize<T>(string filename) => throw new NotImplementedException();
    public static string GetInnerTextFromXmlDocument(string document) => throw new NotImplementedException();
    public static string JsonMessageSerializer<T>(T message) => throw new NotImplementedException();
    public static T? JsonMessageDeserializer<T>(string json) => throw new NotImplementedException();
    public static T? JsonMessageDeserializerWithStringDeserialization<T>(string json) => throw new NotImplementedException();
    public static T? JsonObjectDeserializer<T>(string json) => throw new NotImplementedException();
}
