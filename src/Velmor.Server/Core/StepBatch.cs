using System.Text;
using System.Text.Json;
using System.Xml.Serialization;

namespace Velmor.Server;

/// <summary>The numbered texts that a device posts together. It holds no more of the record than the server may believe.</summary>
[XmlRoot("Action")]
public sealed class StepBatch
{
    public string? RoomId { get; set; }
    public List<string> Actions { get; set; } = [];

    /// <summary>The texts with their numbers; none of them counts when one has no number.</summary>
    public List<(int Number, string Text)> Numbered() => Actions.ConvertAll(text => (NumberOf(text), text));

    static int NumberOf(string text)
    {
        try
        {
            var reader = new Utf8JsonReader(Encoding.UTF8.GetBytes(text));
            while (reader.Read())
                if (reader.TokenType == JsonTokenType.PropertyName && reader.CurrentDepth == 1 && reader.ValueTextEquals("counter"))
                    return reader.Read() && reader.TryGetInt32(out var number) && number >= 0 ? number : throw new JsonException("no number");
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            throw new UnreadableRequestException("A message cannot be read.", e);
        }
        throw new UnreadableRequestException("A message has no number.");
    }
}
