/*
 * Runs the content build from the command line. Main reads the options, finds the root of the
 * repository, gathers the jobs of all sets, filters them and hands the rest to ContentBuilder. The
 * options for the contact sheet, the text check and the help end the program without building.
 * Errors go to the error stream, and the exit code tells the caller how it went.
 */
using System.Diagnostics;
using Velmor.Content.Fonts;
using Velmor.Content.Models;
using Velmor.Content.Music;
using Velmor.Content.Packing;
using Velmor.Content.Pictures;
using Velmor.Content.Pictures.Diorama;
using Velmor.Content.Resources;
using Velmor.Content.Sounds;
using Velmor.Content.Texts;

namespace Velmor.Content;

/// <summary>Makes everything the game shows, plays and says into the folder <c>Data</c> at the root of the repository.</summary>
public static class Program
{
    const string Usage = """
        Makes the game's content into the folder Data. Only what changed is made again.
          --only KIND[,KIND]   Fonts, Texts, Resources, Pictures, Models, Sounds, Music
          --name PART          only files whose name contains PART
          --out FOLDER         another folder than Data
          --force              make everything again
          --sheet FOLDER       only photograph all models into that folder
          --check-texts CODE   only tell what is missing or broken in the texts of a language
        """;

    /// <summary>
    /// Returns 0 for success, 1 for a missing root, failed jobs or a failed text check, and 2 for
    /// arguments it can't read. Options are handled from left to right, so one that ends the
    /// program, such as --help, does so before later ones are read.
    /// </summary>
    public static int Main(string[] arguments)
    {
        string? kinds = null, name = null, target = null;
        bool force = false;
        for (int i = 0; i < arguments.Length; i++)
        {
            // Null for the last argument. An option that needs a value then fails its condition
            // and falls to the default case, so a lone "--only" prints the usage and returns 2.
            // Where a value is used, the extra i++ keeps it from being read as an option.
            string? value = i + 1 < arguments.Length ? arguments[i + 1] : null;
            switch (arguments[i])
            {
                case "--only" when value != null: kinds = value; i++; break;
                case "--name" when value != null: name = value; i++; break;
                case "--out" when value != null: target = value; i++; break;
                case "--force": force = true; break;
                case "--sheet" when value != null:
                    ContactSheet.Write(value);
                    return 0;
                case "--check-texts" when value != null && FindRoot() is { } repository:
                    return TextReport.Write(TextsIn(repository), value) ? 0 : 1;
                case "--help":
                    Console.WriteLine(Usage);
                    return 0;
                default:
                    Console.Error.WriteLine(Usage);
                    return 2;
            }
        }

        string? root = FindRoot();
        if (root == null)
        {
            Console.Error.WriteLine("The folder with Velmor.slnx was not found at or above the program's own folder.");
            return 1;
        }

        var watch = Stopwatch.StartNew();
        // The full list is needed even when only some jobs are wanted, for the comparison and for
        // Finish below.
        ContentJob[] all =
        [
            .. FontSet.Jobs, .. TextSet.JobsFrom(TextsIn(root)), .. ResourceSet.Jobs,
            .. PictureSet.Jobs, .. ModelSet.Jobs, .. SoundSet.Jobs, .. MusicSet.Jobs,
        ];
        // Split at commas only, without trimming, so the kinds must be written without spaces
        // between them.
        string[]? wanted = kinds?.Split(',');
        // Both filters ignore case and a job must pass both; a filter that wasn't given lets
        // everything through.
        ContentJob[] chosen = [.. all
            .Where(job => wanted == null || wanted.Contains(job.Kind, StringComparer.OrdinalIgnoreCase))
            .Where(job => name == null || job.Name.Contains(name, StringComparison.OrdinalIgnoreCase))];
        var builder = new ContentBuilder(SourcesIn(root), target ?? Path.Combine(root, "Data"));
        int made = builder.Build(chosen, force);
        // Comparing the counts is enough, because chosen is filtered from all and can't hold
        // anything else.
        bool whole = chosen.Length == all.Length;
        // Only after a run over all jobs without errors; a filtered run knows too little about the
        // rest of the content.
        if (builder.Errors.Count == 0 && whole) builder.Finish(all);
        foreach (string error in builder.Errors) Console.Error.WriteLine("content: error: " + error);
        Console.WriteLine($"content: {made} of {chosen.Length} made in {watch.Elapsed.TotalSeconds:0.0} s");
        return builder.Errors.Count == 0 ? 0 : 1;
    }

    static string SourcesIn(string root) => Path.Combine(root, "src", "Velmor.Content");

    static string TextsIn(string root) => Path.Combine(SourcesIn(root), "Texts");

    /// <summary>
    /// Climbs from the program's own folder, not the current one, so it doesn't matter where the
    /// command is started. The nearest folder that holds the solution file wins, and null means
    /// that the top was reached without finding it.
    /// </summary>
    static string? FindRoot()
    {
        for (DirectoryInfo? folder = new(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (File.Exists(Path.Combine(folder.FullName, "Velmor.slnx"))) return folder.FullName;
        return null;
    }
}
