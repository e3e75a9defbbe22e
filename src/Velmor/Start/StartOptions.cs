using System.Globalization;
using Velmor.Multiplayer;

namespace Velmor;

/// <summary>What the command line asks for.</summary>
public sealed record StartOptions
{
    public const string Help = """
        --phone                 the presentation for phones
        --size 1280x720         size of the window
        --quality 0…5           quality of the picture
        --language CODE         the language of the texts, whatever the options say: en, de, zh-CN
        --profile NAME          preferences and saves of its own
        --server ADDRESS        the server of online games, as it names itself at its start
        --bots 2…7              a match of bots at once; with --level Easy|Medium|Hard, --seed NUMBER, --round NUMBER
        --scene NAME            one scene
        --gallery NAME          one panel; an unknown name lists them all
        --shot FILE             save a picture and quit; with --after SECONDS
        """;

    string? profile;

    public bool Phone { get; private set; }
    /// <summary>
    /// An own folder for preferences and saves, so that several programs run side by side. Panels and matches that are opened only to be
    /// looked at have one, too, beside that of the player: they leave his things alone.
    /// </summary>
    public string Profile => (profile, Gallery != null || Scene == SceneController.SCENE_MAIN_NAME) switch
    {
        (null, true) => "Gallery",
        (_, true) => $"{profile}-Gallery",
        _ => profile ?? "",
    };
    /// <summary>Null leaves it to the last one, or to the file that names the servers.</summary>
    public string? Server { get; private set; }
    public int Width { get; private set; } = 1280;
    public int Height { get; private set; } = 720;
    /// <summary>The window has the size named here, whatever the options say.</summary>
    public bool SizeIsGiven { get; private set; }
    /// <summary>0 (lowest) to 5 (ultra); null leaves the choice to the options.</summary>
    public int? Quality { get; private set; }
    public string? Language { get; private set; }
    public string? Scene { get; private set; }
    public string? Gallery { get; private set; }
    /// <summary>Start a match of this many bots.</summary>
    public int? Bots { get; private set; }
    /// <summary>Of all bots; null gives each level in turn.</summary>
    public AIDifficulty? Level { get; private set; }
    /// <summary>The same seed gives the same match of bots.</summary>
    public int? Seed { get; private set; }
    /// <summary>The match of bots is shown from this round on.</summary>
    public int Round { get; private set; } = 1;
    /// <summary>Save a picture to this file and quit.</summary>
    public string? Shot { get; private set; }
    public float ShotAfter { get; private set; }

    /// <returns>null with a message that says what is wrong</returns>
    public static StartOptions? Read(string[] arguments, out string error)
    {
        var options = new StartOptions();
        error = "";
        for (int i = 0; i < arguments.Length && error == ""; i++)
        {
            string name = arguments[i];
            if (name == "--phone")
            {
                options.Phone = true;
                continue;
            }
            if (i + 1 == arguments.Length)
            {
                error = name.StartsWith("--") ? $"{name} needs a value." : $"{name} is no option.";
                break;
            }
            string value = arguments[++i];
            error = options.Set(name, value);
        }
        return error == "" ? options : null;
    }

    /// <summary>It becomes the name of a folder.</summary>
    static bool IsPlainName(string value) =>
        value is not ("" or "." or "..") && value.AsSpan().IndexOfAny(Path.GetInvalidFileNameChars()) < 0 && !value.Contains('/') && !value.Contains('\\');

    string Set(string name, string value)
    {
        switch (name)
        {
            case "--profile":
                if (!IsPlainName(value)) return $"--profile {value}: use a plain name.";
                profile = value;
                return "";
            case "--server":
                if (ServerAddress.Read(value, out ServerProblem problem) is null) return $"--server {value}: {ServerEndpoints.EnglishOf(problem)}";
                Server = value;
                return "";
            case "--size":
                string[] parts = value.Split('x');
                if (parts.Length != 2 || !int.TryParse(parts[0], out int width) || !int.TryParse(parts[1], out int height)
                    || width is < 320 or > 16384 || height is < 240 or > 16384)
                    return $"--size {value}: write it like 1280x720.";
                (Width, Height, SizeIsGiven) = (width, height, true);
                return "";
            case "--quality":
                if (!int.TryParse(value, out int quality) || quality is < 0 or > 5) return $"--quality {value}: it goes from 0 to 5.";
                Quality = quality;
                return "";
            case "--language":
                if (!PlayerLanguage.Codes.Contains(value)) return $"--language {value}: there are {string.Join(", ", PlayerLanguage.Codes)}.";
                Language = value;
                return "";
            case "--scene":
                Scene = value;
                return "";
            case "--gallery":
                Gallery = value;
                return "";
            case "--bots":
                if (!int.TryParse(value, out int bots) || bots < BotMatch.FewestSeats || bots > BotMatch.MostSeats(expansion: true))
                    return $"--bots {value}: it goes from 2 to 7.";
                Bots = bots;
                return "";
            case "--level":
                if (!Enum.TryParse(value, ignoreCase: true, out AIDifficulty level) || !Enum.IsDefined(level))
                    return $"--level {value}: there are {string.Join(", ", Enum.GetNames<AIDifficulty>())}.";
                Level = level;
                return "";
            case "--seed":
                if (!int.TryParse(value, out int seed)) return $"--seed {value}: write a whole number.";
                Seed = seed;
                return "";
            case "--round":
                if (!int.TryParse(value, out int round) || round is < 1 or > 99) return $"--round {value}: it goes from 1 to 99.";
                Round = round;
                return "";
            case "--shot":
                Shot = value;
                return "";
            case "--after":
                if (!float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out float seconds) || !(seconds >= 0))
                    return $"--after {value}: write seconds like 0.5.";
                ShotAfter = seconds;
                return "";
            default:
                return $"{name} is no option.";
        }
    }
}
