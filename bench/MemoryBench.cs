/*
 * Leads the real program through its menu pages, the showroom and its matches and prints the
 * working set of the process after each stop. Run opens the window and starts the routine of a
 * Visitor, which does everything else over many frames. For each visit a new example match is set
 * up, and the visit's panels are opened and closed in turn. The option "only" narrows this to one
 * visit and leaves out the pages and the showroom. When all matches are through, the visitor quits
 * the program.
 */
using System.Diagnostics;
using Velmor.Engine;
using Velmor.Engine.Desktop;
using Velmor.UI;

namespace Velmor.Bench;

/// <summary>
/// The memory of the real program on a way through all of it: each page of the menu, the figures, a match with each of its
/// panels, and the menu again.
/// </summary>
public static class MemoryBench
{
    /// <summary>
    /// Seconds a scene is left alone before its memory is read.
    /// </summary>
    const float Rest = 6;

    public static int Run(BenchOptions options) => DesktopHost.Run(new WindowOptions { Width = 1280, Height = 720, KeepSize = true }, () =>
    {
        Log.Written += (severity, _, _) =>
        {
            if (severity >= Severity.Error) App.Quit();   // whatever comes after an error says nothing
        };
        Startup.Run(options.Get("phone", "no") == "yes");
        Startup.GetReady();
        var visitor = new SceneObject("Visitor").Add<Visitor>();
        // The routine lives on this object and changes scenes itself; it would end with the first
        // scene if the object went with it.
        visitor.Object.SurviveSceneChanges();
        visitor.StartRoutine(visitor.Visit(options.Get("seconds", 2), options.Get("matches", 1), options.Get("only", "")));
    });

    sealed class Visitor : Component
    {
        public System.Collections.IEnumerator Visit(float seconds, int matches, string only)
        {
            // Only asked for so that the list exists before the first number; the value is not
            // needed.
            _ = Gallery.Names;
            yield return Open(SceneController.SCENE_MENU_NAME, Rest);
            if (only == "") yield return VisitPages(seconds);
            IEnumerable<string> visits = only == "" ? PanelVisits.All.Keys : [only];
            for (int match = 0; match < matches; match++)
            {
                foreach (string visit in visits)
                {
                    // Set up anew for each visit, before the scene loads, so that no visit starts
                    // from a board the last one has changed.
                    BattleExample.SetUp((GameLogic.Faction.Varuza, true), (GameLogic.Faction.Dudaror, false), (GameLogic.Faction.Dovida, false));
                    yield return Open(SceneController.SCENE_MAIN_NAME, Rest);
                    // A panel without a close action still gets the second pause.
                    foreach ((_, Action open, Action? close) in PanelVisits.All[visit](GameController.Instance))
                    {
                        open();
                        yield return Wait.RealSeconds(seconds);
                        close?.Invoke();
                        yield return Wait.RealSeconds(seconds);
                    }
                    // Printed after the last panel has closed, so it shows what the visit as a
                    // whole has left behind.
                    Print("  " + visit);
                }
                yield return Open(SceneController.SCENE_MENU_NAME, Rest);
            }
            App.Quit();
        }

        static System.Collections.IEnumerator VisitPages(float seconds)
        {
            // Hidden pages are included, as most would otherwise be missed; each is switched off
            // again before the next one comes on.
            foreach (Page page in Scenes.FindAll<Page>(includeHidden: true))
            {
                page.Object.SetActive(true);
                yield return Wait.RealSeconds(seconds);
                page.Object.SetActive(false);
                Print("  " + page.Object.Name);
            }
            yield return Open(SceneController.SCENE_SHOWROOM_NAME, Rest);
        }

        static System.Collections.IEnumerator Open(string scene, float seconds)
        {
            SceneController.Instance.LoadScene(scene);
            while (Scenes.Active.Name != scene) yield return null;
            // The loading screen waits for a key, once it is ready.
            do
            {
                // A key pressed too early has no effect, so the press is repeated every two
                // seconds until the loading screen is gone. A scene without that screen goes
                // through one round as well. The release belongs to it, so that the next press is
                // a new one.
                yield return Wait.RealSeconds(1);
                Input.Feed(InputEvent.Key(Key.Space, true));
                Input.Feed(InputEvent.Key(Key.Space, false));
                yield return Wait.RealSeconds(1);
            }
            while (SceneController.Instance.MatchScreen.Object.ActiveInHierarchy);
            yield return Wait.RealSeconds(seconds);
            Print(scene);
        }

        static void Print(string place)
        {
            // A Process object keeps the numbers it has read once, so each reading takes a new
            // one. The working set also holds memory outside the managed heap.
            using var program = Process.GetCurrentProcess();
            Console.WriteLine(FormattableString.Invariant($"MB after {place}: {program.WorkingSet64 / 1048576.0:0}"));
        }
    }
}
