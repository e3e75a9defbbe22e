using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace PentrixNet.Utils;

/// <summary>The one form in which the kit writes and reads JSON: members by their declared names, fields included.</summary>
static class Json
{
    static readonly HashSet<string> secretNames = new(StringComparer.OrdinalIgnoreCase)
    {
        "password", "access_token", "client_secret", "refresh_token", "session_ticket", "token", "partner_extra[token]",
    };

    static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Converters = { new ValueConverter<int>(), new ValueConverter<long>(), new ValueConverter<float>(), new ValueConverter<bool>() },
    };

    public static string Write(object? value) => JsonSerializer.Serialize(value, options);

    /// <summary>The same text. Looking into unknown types takes much at the program's start, and most tables hold only plain values.</summary>
    public static string WriteTable(Dictionary<string, object?> table)
    {
        if (!table.Values.All(static value => value is null or string or bool)) return Write(table);
        using var text = new MemoryStream();
        using (var writer = new Utf8JsonWriter(text, new() { Encoder = options.Encoder }))
        {
            writer.WriteStartObject();
            foreach ((string name, object? value) in table)
            {
                writer.WritePropertyName(name);
                if (value is bool flag) writer.WriteBooleanValue(flag);
                else writer.WriteStringValue(value as string);
            }
            writer.WriteEndObject();
        }
        return Encoding.UTF8.GetString(text.ToArray());
    }

    /// <summary>Null for a text that holds no such record.</summary>
    public static T? Read<T>(string text) where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(text, options);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>A copy that may be logged, however deep its secrets were.</summary>
    public static Dictionary<string, object?> WithoutSecrets(IDictionary table)
    {
        var copy = new Dictionary<string, object?>();
        foreach (DictionaryEntry entry in table)
            if (entry.Key is string name && !secretNames.Contains(name)) copy[name] = Clean(entry.Value);
        return copy;
    }

    static object? Clean(object? value) => value switch
    {
        IDictionary table => WithoutSecrets(table),
        string or null => value,
        IEnumerable list => list.Cast<object?>().Select(Clean).ToList(),
        _ => value,
    };

    /// <summary>A missing value is null in some answers, and a number stands in quotes; neither should spoil the rest.</summary>
    sealed class ValueConverter<T> : JsonConverter<T> where T : struct, IConvertible
    {
        public override bool HandleNull => true;

        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            try
            {
                return reader.TokenType switch
                {
                    JsonTokenType.Null => default,
                    JsonTokenType.Number => Convert(reader.GetDouble()),
                    JsonTokenType.String => Convert(reader.GetString()!),
                    JsonTokenType.True or JsonTokenType.False => Convert(reader.GetBoolean()),
                    _ => throw new JsonException(),
                };
            }
            catch (Exception error) when (error is FormatException or OverflowException)
            {
                throw new JsonException(error.Message, error);
            }
        }

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options)
        {
            if (value is bool flag) writer.WriteBooleanValue(flag);
            else writer.WriteRawValue(value.ToString(CultureInfo.InvariantCulture));
        }

        static T Convert(IConvertible value) => (T)value.ToType(typeof(T), CultureInfo.InvariantCulture);
    }
}
