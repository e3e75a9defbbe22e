using System.Text.Json;

namespace Velmor.UI;

/// <summary>The mailbox for what players write about the game. It stands in the file <c>mail.json</c> beside the preferences and nowhere else.</summary>
sealed record MailSettings(string Host, string Mailbox, string Password)
{
    const string FileName = "mail.json";

    static readonly JsonSerializerOptions reading = new() { PropertyNameCaseInsensitive = true };

    /// <summary>Null when there is no file, or not all of it.</summary>
    public static MailSettings? Read()
    {
        string file = Path.Combine(Folders.Persistent, FileName);
        if (!File.Exists(file)) return null;
        try
        {
            var settings = JsonSerializer.Deserialize<MailSettings>(File.ReadAllText(file), reading);
            if (settings is { Host.Length: > 0, Mailbox.Length: > 0, Password.Length: > 0 }) return settings;
            Log.Warning($"{FileName} needs a host, a mailbox and a password");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Warning($"{FileName} cannot be read ({error.GetType().Name})");   // its text would bring the password into the log
        }
        return null;
    }
}
