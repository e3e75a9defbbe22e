/*
 * Plays a whole match through the interface and fails the test as soon as the screen, the rules or
 * the progress of the match go wrong. Play sets the match up, then repeats one pass: check the
 * board once per person's turn, note events, let the InterfacePlayer act, let time go by, and
 * sometimes leave and resume. The loop ends when the match has been left after its scores, or
 * after MostRounds. The app, the diary and the random numbers are shared with the player, so the
 * order of steps decides how a seed plays out.
 */
using Common.GameSaves;
using Velmor.Tests.Match;

namespace Velmor.Tests.Play;

/// <summary>One match played by clicking. After each turn the screen must agree with the rules, and there is always something to do.</summary>
sealed class PlayedMatch : IDisposable
{
    /// <summary>Seconds. Counting the points of a long match takes more than a minute.</summary>
    const float Pause = 0.2f, Longest = 120;
    /// <summary>
    /// The first counts clicks that led on within one turn, the second frames spent outside the
    /// match.
    /// </summary>
    const int MostClicksInTurn = 600, LongestLoad = 1000;
    /// <summary>People alone, who know no aim, might never collect six stars.</summary>
    const int MostRounds = 60;

    readonly PlaySetup setup;
    readonly PlayDiary diary;
    readonly TestApp app;
    readonly Random chance;
    readonly InterfacePlayer player;
    /// <summary>
    /// Has numbers of its own, so that drawing when to leave does not shift what the player draws
    /// from chance.
    /// </summary>
    readonly Random closing;
    /// <summary>
    /// Null when one person plays, as there is nobody to keep secrets from.
    /// </summary>
    readonly SecretsWatch? watch;
    /// <summary>The scores are counted; then they have been left for the menu.</summary>
    bool isOver, isLeft;
    (bool Fights, object? Card, int Option, bool Factory) met;

    public PlayedMatch(PlaySetup setup, PlayDiary diary)
    {
        (this.setup, this.diary) = (setup, diary);
        app = new(setup.Phone);
        (chance, closing) = (new(setup.Seed), new(setup.Seed));
        Clock.UtcNow = new(2025, 4, 3, 14, 5, 9, DateTimeKind.Utc);   // the menu draws its chance from the time
        // The first case that fits wins: a restless match with several people gets 0.2, not 0.1.
        player = new(app, chance, diary) { Curiosity = setup.Restless ? 0.2 : setup.IsWatched ? 0.1 : 0.01 };
        if (setup.IsWatched) watch = SecretsWatch.Begin(diary);
    }

    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;

    public void Dispose() => app.Dispose();

    public void Play()
    {
        setup.SetUp();
        if (setup.FromMenu) EnterFromMenu();
        else app.Load(SceneController.SCENE_MAIN_NAME);
        // Comes after loading, because it also refreshes the board's presenter, and before the
        // diary begins.
        if (setup.BeginsAtFactory) SendToTheFactory();
        diary.Begin();
        int clicks = 0;
        (int, int) turn = default;
        // True until a change of turn asks for a check.
        bool isChecked = true;
        // Here still is the time since the player last did something useful. Each pass adds 0.2,
        // so about 600 idle passes reach Longest; a useful click or a new turn sets it back.
        for (float still = 0; !isLeft && Match.TurnCount < MostRounds; still += Pause)
        {
            if (turn != (Match.TurnCount, Match.playerCurrentId))
            {
                turn = (Match.TurnCount, Match.playerCurrentId);
                still = 0;
                clicks = 0;
                isChecked = false;
                Count("turns");
                player.BeginTurn();
            }
            // The turn of a person often begins while things still move, so the check waits for
            // the first quiet pass and then happens once.
            if (!isChecked && !isOver && IsQuiet)
            {
                isChecked = true;
                Count("turns checked");
                CheckAtTurnStart();
            }
            // Looks before the player acts, so that a state which the next click ends is still
            // noted.
            Watch();
            isOver = Hub.endGameSequencePresenter.playedSequence;
            // Act returns false for clicks made out of mere curiosity, so these do not hide that
            // the match stands still.
            if (player.Act()) (still, clicks) = (0, clicks + 1);
            // Misbehaving takes the place of the pause, which is otherwise five frames of 0.04
            // seconds.
            if (setup.Restless && chance.Next(4) == 0) player.Misbehave();
            else for (int i = 0; i < 5; i++) app.Frame(Pause / 5);
            // Hits once in PausesToClosing passes on average.
            if (closing.Next(PausesToClosing) == 0) LeaveAndResume();
            // A click or LeaveAndResume may have taken the scene away; the next pass needs Hub
            // again, so the match must be back by then or be left for good.
            FollowOutOfTheMatch();
            if (isLeft) break;
            if (still >= Longest)
            {
                string place = $"round {Match.TurnCount + 1} in the turn of {Match.PlayerCurrent!.Name}";
                Assert.Fail($"Nothing to do in {place} {Stand} after {player.LastClicks}\nIt began with {player.TurnSoFar}");
            }
            if (clicks >= MostClicksInTurn)
                Assert.Fail($"Round {Match.TurnCount + 1} does not end: {Stand} {player.LastClicks}\nIt began with {player.TurnSoFar}");
            if (watch?.Fault is { } fault) Assert.Fail($"{fault}, after {player.LastClicks}");
            if (app.HasErrors) Assert.Fail($"An error in round {Match.TurnCount + 1} after {player.LastClicks}");
        }
        diary.Note(isOver ? "matches ended" : "matches left after many rounds");
        diary.End();
    }

    /// <summary>Through the loading screen and the flight over the homes.</summary>
    void EnterFromMenu()
    {
        app.Load(SceneController.SCENE_MENU_NAME);
        SceneController.Instance.LoadScene(SceneController.SCENE_MAIN_NAME);
        app.RunUntil(() => SceneController.Instance.GetSceneToLoad() == "");
    }

    /// <summary>Rivers keep most characters at home for long: here they begin in the middle of the board.</summary>
    static void SendToTheFactory()
    {
        // Lakes and hexes with an encounter are left out, so nobody starts on either.
        GameHex[] places = [.. Match.gameBoard.hexMap.Cast<GameHex>()
            .First(hex => hex.hexType == HexType.factory)
            .GetNeighboursAll()
            .Where(hex => hex.hexType != HexType.lake && !hex.hasEncounter)];
        // Zip gives each person a different hex and stops at the shorter list.
        foreach ((Player person, GameHex place) in Match.players.Where(player => player.IsHuman).Zip(places)) person.character.position = place;
        // Setting a position changes the rules only; owners and the picture have to follow, in
        // this order, or the screen would show the old state.
        Match.gameBoard.UpdateHexOwnerships();
        Hub.gameBoardPresenter.UpdateBoard(true, true);
    }

    /// <summary>A loaded save opens the scene anew, and from the menu people return to their match.</summary>
    void FollowOutOfTheMatch()
    {
        // Does nothing while the match is there. Otherwise it runs frame by frame until both
        // instances exist again, and once the menu has loaded it presses Play and Resume like a
        // person.
        for (int wait = 0; GameController.Instance == null || HumanInputHandler.Instance == null; wait++)
        {
            if (wait > LongestLoad) Assert.Fail($"The match was left for {Scenes.Active.Name} after {player.LastClicks}");
            app.Frame();
            if (Scenes.Active.Name != SceneController.SCENE_MENU_NAME || SceneController.Instance.GetSceneToLoad() != "") continue;
            // Being in the menu after the scores is the end; before them the match has to be
            // resumed.
            isLeft = isOver;
            if (isLeft) return;
            diary.Note("leaves the match and resumes it");
            app.Run(0.5f);
            app.Click("Entries/Play");
            app.Run(0.5f);
            // A button that cannot be pressed means that the menu finds no match to resume.
            if (!app.Get<Button>("PlayLocal/Resume").Interactable) Assert.Fail($"The match was lost in round {Match.TurnCount + 1} after {player.LastClicks}");
            app.Click("PlayLocal/Resume");
        }
    }

    /// <summary>How many pass before a match is left, on average. Whoever resumes one at a shared device may be another person.</summary>
    int PausesToClosing => !setup.IsWatched || GameController.Instance == null ? 1000
        : Hub.turnInfoPanel.IsHandingOver || Hub.Combat.turnInfoPanelCombat.IsHandingOver ? 15
        : Match.combatManager.IsPlayerInCombat() ? 40 : 200;

    /// <summary>Without a question, whatever goes on.</summary>
    void LeaveAndResume()
    {
        // Nothing is left while a scene loads, after the match has finished, or before there is a
        // newest state for undoing.
        if (isOver || SceneController.Instance.GetSceneToLoad() != "" || Match.GameFinished || Hub.undoController.NewestState == null) return;
        Hub.KeepTurn();
        // Only with several people is the number drawn, and then one time in three the save is
        // loaded in place.
        if (setup.IsWatched && closing.Next(3) == 0) LoadInRunningScene();
        else CloseWindow();
    }

    /// <summary>
    /// Returns without waiting; FollowOutOfTheMatch, which Play calls next, waits for the new
    /// scene.
    /// </summary>
    void LoadInRunningScene()
    {
        diary.Note("loads the match in its scene");
        Hub.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE);
    }

    /// <summary>The program that is started next offers to resume.</summary>
    void CloseWindow()
    {
        // The program itself runs on: only the menu is loaded, and FollowOutOfTheMatch resumes
        // from there.
        diary.Note("closes the window");
        SceneController.Instance.LoadScene(SceneController.SCENE_MENU_NAME);
        app.RunUntil(() => SceneController.Instance.GetSceneToLoad() == "");
    }

    void Count(string met) => diary.Note($"{(setup.Phone ? "phone" : "desktop")}: {met}");

    /// <summary>Notes what the log of the match does not tell.</summary>
    void Watch()
    {
        // Compares the state with that of the last pass and notes only what has just begun, so a
        // battle that lasts fifty passes counts once.
        CombatManager battle = Match.combatManager;
        bool own = Match.PlayerCurrent is { IsHuman: true };
        EncounterCard? card = own ? Match.LastEncounterCard : null;
        (bool Fights, object? Card, int Option, bool Factory) now = (battle.stage == CombatStage.Preparation
            && (battle.attacker is { IsHuman: true } || battle.defender is { IsHuman: true }),
            card, card?.GetCurrentActionId() ?? -1, own && Match.FactoryCardsShown);
        if (now.Fights && !met.Fights) Count("battles");
        if (now.Card != null && now.Card != met.Card) Count("encounters");
        // Without a card the option is -1, so card is not null here. Options are noted from 1:
        // index 0 becomes option 1.
        if (now.Option >= 0 && now.Option != met.Option) diary.Note($"encounter {card!.CardId:00} option {now.Option + 1}");
        if (now.Factory && !met.Factory) Count("factory cards offered");
        met = now;
    }

    /// <summary>A person may begin, and nothing stands still behind the menu.</summary>
    static bool IsQuiet => Match.PlayerCurrent is { IsHuman: true } person && !person.PlayerMatSectionSelected() && !Match.combatManager.IsPlayerInCombat()
        && ShowEnemyMoves.Instance.AllAnimationsFinished() && !Hub.menu.IsMenuElementVisible();

    void CheckAtTurnStart()
    {
        // In seconds of the game: up to about 25 more looks, 0.2 apart, before a difference counts
        // as a failure.
        const float LongestEnd = 5;
        List<string> differences = Differences();
        // A piece may still walk home, the sign of an encounter leave.
        for (float passed = 0; differences.Count > 0 && passed < LongestEnd; passed += Pause)
        {
            app.Run(Pause);
            differences = Differences();
        }
        if (differences.Count > 0) Assert.Fail($"Round {Match.TurnCount + 1}, {string.Join("; ", differences)} after {player.LastClicks}");
    }

    /// <summary>
    /// The first list compares the board with the rules, the second finds what earlier steps left
    /// open.
    /// </summary>
    static List<string> Differences() => [.. BoardAgreement.Differences(), .. LeftOver()];

    /// <summary>Windows and markers of steps that are over.</summary>
    static IEnumerable<string> LeftOver()
    {
        if (HumanInputHandler.Instance.GetSelectedPresenter() is { } input) yield return $"{input.GetType().Name} still asks";
        if (HexChoice.Open != null) yield return "hexes can still be chosen";
        if (Hub.Combat.combatPanel.IsOpen) yield return "the frame of a battle is open";
        if (Hub.encounterCardPresenter.IsActive) yield return "an encounter is open";
        if (Hub.factoryCardPresenter.IsActive) yield return "factory cards are offered";
        if (CameraControler.BlockEverything && !Hub.menu.IsMenuElementVisible()) yield return "the board is blocked";
    }

    /// <summary>
    /// Goes into the messages of failures; it is empty when it is nobody's turn.
    /// </summary>
    static string Stand => Match.PlayerCurrent is not { } now ? "" : $"({string.Join(", ", WhatIsGoingOn(now))})";

    /// <summary>
    /// Parts that may be null are read with ?. and leave a gap in the text, so that describing a
    /// failure does not end in another one.
    /// </summary>
    static IEnumerable<string> WhatIsGoingOn(Player now)
    {
        CombatManager battle = Match.combatManager;
        yield return $"moves {Match.moveManager.selectedUnit} {Match.moveManager.selectedUnit?.MovesLeft}";
        yield return $"section {now.currentMatSection}, before {now.lastMatSection}";
        yield return $"top {now.topActionInProgress} {now.topActionFinished}, bottom {now.bottomActionInProgress} {now.downActionFinished}";
        yield return $"battles {battle.battlefields.Count} {battle.stage} {battle.attacker?.Name} against {battle.defender?.Name}";
        yield return $"acting {battle.actualPlayer?.Name}, asked {Hub.Combat.preperationPanel.Asked?.Name}";
        yield return $"frame {Hub.Combat.combatPanel.IsOpen}, banner {Hub.Combat.turnInfoPanelCombat.IsActive}, mode {GameController.HexSelectionMode}";
        yield return $"input {HumanInputHandler.Instance.GetSelectedPresenter()?.GetType().Name}";
        yield return $"bonus {Match.actionManager.lastBonusAction?.GetType().Name}, encounter {Match.LastEncounterCard?.CardId}";
        yield return $"factory {Match.FactoryCardsShown}, finished {Match.GameFinished}";
        yield return $"replay {!ShowEnemyMoves.Instance.AllAnimationsFinished()}, blocked {CameraControler.CameraMovementBlocked}";
        foreach (Slip slip in Scenes.FindAll<Slip>())
        {
            // Naming what lies in front at the button's centre shows whether something keeps
            // clicks from reaching it.
            Vector2 button = TestApp.CentreOf(slip.Button.Object);
            yield return $"slip {slip.Object.Name} {TestApp.CentreOf(slip.Object)}";
            yield return $"its button {slip.Button.Object.ActiveSelf} {slip.Button.IsUsable} {button} {TestApp.FrontAt(button)?.Object.Name}";
        }
    }
}
