/*
 * Plays a match with bots to its end and opens the closing screens at a chosen point. AddAtEnd
 * registers a panel that plays the match without a scene and then starts OpenAtEnd, which loads
 * the main scene, hurries through the last turn and calls the panel's own step. Game speed is held
 * and released under one key, the panels table.
 */
namespace Velmor;

public static partial class Gallery
{
    static void AddEndOfMatch()
    {
        AddAtEnd("EndCountingStart", _ => { });
        AddAtEnd("EndCounting", _ => GameSpeed.Hold(panels, 4));
        AddAtEnd("EndWinner", hub => hub.endGameSequencePresenter.ShowWinner());
        AddAtEnd("EndScores", hub =>
        {
            hub.endGameSequencePresenter.ShowWinner();
            GameSpeed.Hold(panels, 4);
        });
        AddAtEnd("EndScoresRanked", hub =>
        {
            hub.endGameSequencePresenter.ShowWinner();
            GameSpeed.Hold(panels, 4);
            GameController.GameManager.IsRanked = true;
            // Made-up ratings, written before the table is redrawn five seconds later: place 1
            // rises from 1000 to 1120, place 3 stays at 1000 and place 7 falls to 760.
            foreach (PlayerEndGameStats entry in hub.endGameSequencePresenter.EndGameStats) (entry.oldRating, entry.rating) = (1000, 1180 - 60 * entry.place);
            Tweens.After(5, () => hub.endGameSequencePresenter.statsPresenter.UpdateEntries(normal: true, multiplayer: true));
        }, seats: 7);
        AddAtEnd("EndTalk", hub =>
        {
            hub.endGameSequencePresenter.ShowWinner();
            Tweens.After(5, () => hub.chat!.ChangeChatState(true));
        });
        AddAtEnd("EndScoresSeven", hub =>
        {
            hub.endGameSequencePresenter.ShowWinner();
            GameSpeed.Hold(panels, 4);
            Tweens.After(5, () =>
            {
                // Phones go to the scores by turning to the next winner panel, where other
                // platforms update the entries of the table in place.
                if (PlatformManager.IsMobile) hub.endGameSequencePresenter.mobileWinnerPanel!.NextPanelButton();
                else hub.endGameSequencePresenter.statsPresenter.UpdateEntries(normal: false, multiplayer: false);
            });
        }, seats: 7);
        AddAtEnd("EndCountingSeven", _ => { }, seats: 7);
        AddInMatch("ScorePreview", hub => hub.ShowScorePreview());
    }

    /// <summary>Bots have played a match up to its last turn, which is shown fast; then comes the end.</summary>
    static void AddAtEnd(string name, Action<GameController> next, int seats = 4) => panels[name] = _ =>
    {
        BotMatch.SetUp(seats, seed: 3);
        BotMatch.PlayUntil(100);
        var host = new SceneObject("Gallery", ui: false);
        // The routine runs on this object and loads a scene on its way, so the object has to
        // outlive the change.
        host.SurviveSceneChanges();
        host.Add<GalleryHost>().StartRoutine(OpenAtEnd(next));
    };

    static IEnumerator OpenAtEnd(Action<GameController> next)
    {
        yield return Scenes.Load(SceneController.SCENE_MAIN_NAME);
        GameSpeed.Hold(panels, 20);
        yield return Wait.Until(() => GameController.Instance.endGameSequencePresenter.playedSequence);
        // The hurry ends before next is called, because some panels then hold a speed of their own
        // under the same key.
        GameSpeed.Release(panels);
        yield return Wait.Seconds(1.4f);
        next(GameController.Instance);
    }
}
