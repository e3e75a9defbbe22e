using System.Text.Json;

namespace Velmor.Multiplayer;

/// <summary>The server says why it refuses something: its message is an object with a number.</summary>
static class Refusal
{
    public static T StatusIn<T>(string message, T whenUnreadable) where T : struct, Enum
    {
        try
        {
            var refusal = JsonSerializer.Deserialize<Data.LobbyErrorData<T>>(message);
            return refusal != null && Enum.IsDefined(refusal.ErrorStatus) ? refusal.ErrorStatus : whenUnreadable;
        }
        catch (JsonException)
        {
            return whenUnreadable;
        }
    }
}
