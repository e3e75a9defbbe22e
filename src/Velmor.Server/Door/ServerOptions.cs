/*
 * Turns the words of the command line into one unchangeable set of options. Read starts from the
 * defaults and puts a changed copy in their place for each option it meets, so of a repeated
 * option the last counts. A null result with an empty problem means that help was asked for.
 */
using System.Globalization;

namespace Velmor.Server;

/// <summary>The command line.</summary>
public sealed record ServerOptions
{
    public const string Help = """
        Velmor.Server: the server for online games.
          --port 5080     the port on this machine
          --data FOLDER   where accounts and matches are kept
          --network       lets other machines in, too, by https
          --memory        keeps nothing on disk
        """;

    /// <summary>Without one the settings say it. 0 takes any that is free.</summary>
    public int? Port { get; init; }
    /// <summary>
    /// DoNotVerify gives the path even where the folder does not exist yet. Without it the result
    /// would then be empty, and the data folder would depend on the current directory.
    /// </summary>
    public string Data { get; init; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "VelmorServer");
    public bool Network { get; init; }
    public bool Memory { get; init; }

    /// <returns>null, with what is wrong, if the words cannot be understood</returns>
    public static ServerOptions? Read(IReadOnlyList<string> words, out string problem)
    {
        var options = new ServerOptions();
        problem = "";
        for (var i = 0; i < words.Count; i++)
        {
            string? Next() => i + 1 < words.Count ? words[++i] : null;
            switch (words[i])
            {
                // Digits only: a sign or a space fails, so no port is below 0.
                case "--port" when int.TryParse(Next(), NumberStyles.None, CultureInfo.InvariantCulture, out var port) && port <= 65535:
                    options = options with { Port = port };
                    break;
                case "--data" when Next() is { Length: > 0 } folder:
                    options = options with { Data = Path.GetFullPath(folder) };
                    break;
                case "--network":
                    options = options with { Network = true };
                    break;
                case "--memory":
                    options = options with { Memory = true };
                    break;
                case "--help":
                    return null;
                default:
                    // Next has already moved i onto a refused value: after "--port abc" it stands
                    // on abc, and the word before tells the option. With nothing after "--port", i
                    // still stands on the option itself.
                    problem = words[i] is "--port" or "--data" || i > 0 && words[i - 1] is "--port" or "--data"
                        ? "--port needs a number up to 65535, --data a folder."
                        : $"\"{words[i]}\" is no option.";
                    return null;
            }
        }
        return options;
    }
}
