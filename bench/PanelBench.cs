using System.Collections;
using System.Diagnostics;
using Velmor.Engine;
using Velmor.Engine.Desktop;
using Velmor.GameLogic;
using Velmor.UI;

namespace Velmor.Bench;

/// <summary>The longest frame of the real window while each panel of a match opens for the first time.</summary>
public static class PanelBench
{
    public static int Run(BenchOptions options)
    {
        int exitCode = DesktopHost.Run(new WindowOptions { Width = 1280, Height = 720, KeepSize = true }, () =>
        {
            Startup.Run(false);
            Startup.GetReady();
            Display.VSync = false;
            BattleExample.SetUp((Faction.Varuza, true), (Faction.Dudaror, false), (Faction.Dovida, false));
            var watcher = new SceneObject("Watcher").Add<Watcher>();
            watcher.Object.SurviveSceneChanges();
            watcher.StartRoutine(watcher.OpenAll(options.Get("seconds", 2)));
        });
        return exitCode;
    }

    sealed class Watcher : Component
    {
        readonly Stopwatch frame = new();
        double longest;

        static GameController Hub => GameController.Instance;

        protected override void OnFrame()
        {
            longest = Math.Max(longest, frame.Elapsed.TotalMilliseconds);
            frame.Restart();
        }

        public IEnumerator OpenAll(float seconds)
        {
            const float UntilBoardRests = 6;
            yield return Scenes.Load(SceneController.SCENE_MAIN_NAME);
            yield return Wait.RealSeconds(UntilBoardRests);
            foreach ((string name, Action open, Action? close) in Panels())
            {
                yield return Wait.RealSeconds(seconds);
                double resting = Take();
                open();
                yield return Wait.RealSeconds(seconds);
                Console.WriteLine(FormattableString.Invariant($"{name}, ms of the longest frame: {Take():0.#} (before: {resting:0.#})"));
                close?.Invoke();
            }
            App.Quit();
        }

        double Take()
        {
            double taken = longest;
            longest = 0;
            return taken;
        }

        static IEnumerable<(string Name, Action Open, Action? Close)> Panels()
        {
            yield return ("nothing", () => { }, null);
            foreach (Toggle tab in Hub.tabToggles) yield return (tab.Object.Name, () => tab.IsOn = true, () => tab.IsOn = false);
            yield return ("menu", () => Hub.menu.ShowMenu(true), () => Hub.menu.ShowMenu(false));
            yield return ("encounter card", () => Gallery.MeetEncounter(Hub, 5), null);
            yield return ("encounter revealed", Hub.encounterCardPresenter.RevealAnimation, Hub.encounterCardPresenter.Close);
            yield return ("battlefields", BeginBattle, null);
            yield return ("battle", () => Hub.Combat.Choose(Hub.GetGameHexPresenter(GameController.GameManager.combatManager.battlefields[0])), null);
        }

        static void BeginBattle()
        {
            List<Player> players = GameController.GameManager.players;
            BattleExample.Meet(players[0], players[1], (3, 6));
            BattleExample.Begin(Hub);
        }
    }
}
