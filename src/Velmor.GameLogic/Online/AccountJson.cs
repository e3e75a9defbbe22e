using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.Multiplayer.AuthApi;

/// <summary>The JSON of the account service: names begin small, missing values are written as null, enumerations as texts.</summary>
public static class AccountJson
{
    const int DeepestLevel = 64;

    static readonly JsonSerializerSettings Settings = new() { ContractResolver = new Members(), Converters = { new Names() } };

    /// <summary>A member that cannot be read keeps its default: a service that is newer than the game stays readable.</summary>
    static readonly JsonSerializer Reader = JsonSerializer.Create(new()
    {
        ContractResolver = Settings.ContractResolver,
        Converters = Settings.Converters,
        NullValueHandling = NullValueHandling.Ignore,
        Error = (_, problem) => problem.ErrorContext.Handled = true,
    });

    public static string Write(object record, bool indented = false) =>
        JsonConvert.SerializeObject(record, indented ? Formatting.Indented : Formatting.None, Settings);

    /// <returns>null if the text is no JSON object</returns>
    public static T? Read<T>(string json) where T : class
    {
        try
        {
            using var text = new JsonTextReader(new StringReader(json)) { MaxDepth = DeepestLevel, DateParseHandling = DateParseHandling.None };
            return JToken.ReadFrom(text) is JObject found ? found.ToObject<T>(Reader) : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Records are read without their constructors, which refuse missing values.</summary>
    sealed class Members : CamelCasePropertyNamesContractResolver
    {
        protected override JsonObjectContract CreateObjectContract(Type type)
        {
            JsonObjectContract contract = base.CreateObjectContract(type);
            contract.OverrideCreator = null;
            contract.DefaultCreator = () => RuntimeHelpers.GetUninitializedObject(type);
            return contract;
        }
    }

    sealed class Names() : StringEnumConverter(new ErrorCodes())
    {
        public override object? ReadJson(JsonReader reader, Type type, object? existing, JsonSerializer serializer)
        {
            if (type != typeof(Error))
                return base.ReadJson(reader, type, existing, serializer);
            try
            {
                return base.ReadJson(reader, type, existing, serializer) is Error known && Enum.IsDefined(known) ? known : Error.UnspecifiedError;
            }
            catch (JsonException)
            {
                return Error.UnspecifiedError;
            }
        }
    }

    /// <summary>Between the operation and what went wrong stands a line: "LoginError_TransferNeeded".</summary>
    sealed class ErrorCodes : NamingStrategy
    {
        protected override string ResolvePropertyName(string name) => Regex.Replace(name, "Error(?=[A-Z])", "Error_");
    }
}
