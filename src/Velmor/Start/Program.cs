/*
 * Starts the program from the command line. Main checks the arguments, the data folder and the
 * names of gallery and scene, then claims the folder of saves and hands Start to the desktop host,
 * whose result becomes the exit code. Each failed check shows a notice and ends before a window
 * opens, with 2 for a wrong argument and 1 for missing data or a game already running. Start then
 * readies the game and opens the first panel or scene.
 */
using Reworked.Options;
using Velmor.Engine.Desktop;
using Velmor.Multiplayer;

namespace Velmor;

public static class Program
{
    public static int Main(string[] arguments)
    {
        // Help is recognised only as the first argument; anything may follow it.
        if (arguments is ["--help" or "-h", ..])
        {
            Console.WriteLine(StartOptions.Help);
            Notice.ShowWithoutTerminal(StartOptions.Help);
            return 0;
        }
        if (StartOptions.Read(arguments, out string error) is not { } options)
        {
            Notice.ShowError(error);
            return 2;
        }
        if (!Directory.Exists(Folders.Data))
        {
            Notice.ShowError($"The folder {Folders.Data} is missing: it holds the game's pictures, texts and sounds.");
            return 1;
        }
        if (Startup.FindMissingData() is { } missing)
        {
            Notice.ShowError($"{missing} is missing: the game was copied or unpacked only in part.");
            return 1;
        }
        // Must come before the claim below, so that a second program with a profile of its own
        // claims another folder.
        Folders.UseProfile(options.Profile);
        // Only the part before a colon is checked: for "Name:detail" that is "Name". Gallery.Open
        // later gets the whole text.
        if (options.Gallery != null && !Gallery.Names.Contains(options.Gallery.Split(':')[0]))
        {
            Notice.ShowError($"The gallery has no {options.Gallery}. It has: {string.Join(", ", Gallery.Names)}");
            return 2;
        }
        if (options.Scene != null && !Startup.SceneNames.Contains(options.Scene))
        {
            Notice.ShowError($"There is no scene {options.Scene}. There are: {string.Join(", ", Startup.SceneNames)}");
            return 2;
        }
        using Stream? claim = Folders.Claim(TimeSpan.FromSeconds(3));
        // The claim is held until Main returns, and so for as long as the host runs.
        if (claim == null)
        {
            Notice.ShowError("The game is running already. To run it twice, give the second one saves of its own: --profile NAME");
            return 1;
        }
        var window = new WindowOptions
        {
            Width = options.Width,
            Height = options.Height,
            KeepSize = options.SizeIsGiven || options.Shot != null,
            Quality = options.Quality,
            Shot = options.Shot,
            ShotAfter = options.ShotAfter,
        };
        return DesktopHost.Run(window, () => Start(options));
    }

    static void Start(StartOptions options)
    {
        Startup.Run(options.Phone);
        // Set before GetReady, and only if the command line names a language.
        if (options.Language != null) Texts.Language = options.Language;
        Startup.GetReady();
        ServerEndpoints.Load(options.Server);
        if (PlatformManager.IsStandalone) GraphicSettingsManager.Instance.LoadSettings();   // before the first frame, so that the window opens as it was left
        // The match is set up and played on to the wanted round before its scene loads, so the
        // scene opens on that state.
        if (options.Bots is { } bots)
        {
            BotMatch.SetUp(bots, options.Level, seed: options.Seed);
            BotMatch.PlayUntil(options.Round);
        }
        // A gallery wins over a scene, and a named scene over the match scene that bots would
        // open. With none of them the loader scene comes first.
        if (options.Gallery != null) Gallery.Open(options.Gallery);
        else Scenes.Load(options.Scene ?? (options.Bots != null ? SceneController.SCENE_MAIN_NAME : SceneController.SCENE_ANDROID_LOADER));
    }
}
