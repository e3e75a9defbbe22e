/*
 * Runs a challenge from the loading of its match to the word that it is won or lost. Begin answers
 * each loaded match, clears what the last one left and starts Watch, which looks at the goals at
 * intervals and calls Win or Lose. Reached goals are kept as bits in the match's own challenge
 * logic, not here, and ShowGoals draws the panel from them. OnLateFrame makes way for the counting
 * of points at the end of the game.
 */
namespace Velmor.UI;

/// <summary>What a challenge asks for: told at its beginning, then always in view and ticked off as soon as it is reached.</summary>
public sealed partial class ChallengesPresenter : Component
{
    const float LookEvery = 0.5f;
    /// <summary>
    /// One bit for each goal, all set: three goals would give 8 - 1 = 7.
    /// </summary>
    const int AllGoals = (1 << ChallengeGoals.Count) - 1;

    /// <summary>The first challenge shuts these actions of the mat.</summary>
    static readonly int[] shutInFirst = [0, 5, 6, 7, 8, 9];

    readonly Subscriptions subscriptions = new();
    readonly List<SceneObject> actionsCovers = [];
    LessonSheet centerPopup = null!;
    SceneObject goalsPanel = null!;
    UiGroup everything = null!;
    (Image Box, Label Text)[] goals = [];
    /// <summary>
    /// Begin sets isWon from the goals, so a save with all of them reached is not won a second
    /// time. It clears isLost, so a save that is already too late is told so again.
    /// </summary>
    bool isWon, isLost;

    static GameManager GameManager => GameController.GameManager;
    static int Challenge => GameManager.challengesLogicStarter.currenChallengeId;
    static int Reached => GameManager.challengesLogicStarter.reachedGoals;

    protected override void OnCreated()
    {
        subscriptions.Follow<GameController.OnGameLoad>(add => GameController.OnGameLoaded += add, remove => GameController.OnGameLoaded -= remove, Begin);
        // A change of language can come in any match; ShowGoals returns at once when it is no
        // challenge.
        subscriptions.Follow<OptionsManager.LanguageChanged>(
            add => OptionsManager.OnLanguageChanged += add, remove => OptionsManager.OnLanguageChanged -= remove, ShowGoals);
        if (PlatformManager.IsStandalone) CanvasHider.Instance.RegisterCanvas(Object.Get<Canvas>()!);
    }

    protected override void OnDestroyed() => subscriptions.Dispose();

    /// <summary>A match stands on the board: a new one, or one that was loaded.</summary>
    void Begin()
    {
        // The scene may outlive a match. A Watch left running would go on beside the new one, and
        // lids left lying would shut actions in a match that is no challenge, so all this comes
        // before the first return.
        StopRoutines();
        DisablePopup();
        HideCovers();
        goalsPanel.SetActive(GameManager.IsChallenge);
        if (!GameManager.IsChallenge) return;
        if (Challenge is < 0 or >= ChallengesMissionPanel.ChallengeCount)
        {
            Log.Warning($"Challenge with this ID: {Challenge} doesn't exist");
            return;
        }
        (isWon, isLost) = (Reached == AllGoals, false);
        ShowGoals();
        if (Challenge == 0) StartChallenge1();
        centerPopup.Teacher = GameManager.players.First(player => player.IsHuman).matFaction.faction;
        string number = $"{Challenge + 1}/{ChallengesMissionPanel.ChallengeCount}";
        centerPopup.MissionProgress.Write(() => string.Format(Texts.Get("ChallengesMenu/Challenge"), number));
        if (PlatformManager.IsMobile) centerPopup.Stand(LessonSheetPlace.AboveMat);   // the goals stay in view
        // A loaded match goes on without the introduction.
        if (!GameController.gameFromSave) centerPopup.Show($"Challenges/FirstPopupChallenge{Challenge + 1}", DisablePopup);
        StartRoutine(Watch());
    }

    public void DisablePopup() => centerPopup.Hide();

    /// <summary>Nothing lies over the counting of the points, and only the sheet over the scores.</summary>
    protected override void OnLateFrame()
    {
        EndGameSequencePresenter end = GameController.Instance.endGameSequencePresenter;
        (everything.Alpha, everything.TakesPointerHits) = (end.IsQuiet ? 0 : 1, !end.IsQuiet);
        if (end.SequencePlayed()) goalsPanel.SetActive(false);
    }

    /// <summary>Twice a second is soon enough, and it does not matter how a goal was reached.</summary>
    IEnumerator Watch()
    {
        // Being lost does not end the watch: goals are still ticked off, and the challenge can
        // still be won. A bit is only ever added here, so a goal stays reached even if its
        // condition no longer holds.
        while (!isWon)
        {
            for (int goal = 0; goal < ChallengeGoals.Count; goal++)
                if (ChallengeGoals.IsReached(Challenge, goal)) GameManager.challengesLogicStarter.reachedGoals |= 1 << goal;
            ShowGoals();
            // Winning is asked first, so the last goal still counts when it is found in the same
            // look as the end of the time.
            if (Reached == AllGoals) Win();
            else if (!isLost && ChallengeGoals.IsTooLate(Challenge)) Lose();
            yield return Wait.RealSeconds(LookEvery);
        }
    }

    void ShowGoals()
    {
        if (!GameManager.IsChallenge) return;
        for (int goal = 0; goal < goals.Length; goal++)
        {
            // The shift binds before the "and". With Reached at 5, binary 101, the first and third
            // goals are ticked and the second is not.
            bool isReached = (Reached & 1 << goal) != 0;
            goals[goal].Text.Text = ChallengesMissionPanel.TextOfGoal(Challenge, goal);
            goals[goal].Text.Color = isReached ? Palette.Faded : Palette.Light;
            goals[goal].Box.Object.SetActive(isReached);
        }
    }

    void Lose()
    {
        // Keeps Watch from showing the sheet again at its next look.
        isLost = true;
        centerPopup.Show("Challenges/Lost", DisablePopup);
    }

    void Win()
    {
        // Ends the loop in Watch, so the mission is reported and the sound played once.
        isWon = true;
        ChallengesMissionPanel.MissionCompleted(Challenge);
        WorldSFXManager.PlaySound(SoundEnum.GuiOjectivesComplitedClick, AudioSourceType.Buttons);
        centerPopup.Show("Challenges/Won", DisablePopup);
    }
}
