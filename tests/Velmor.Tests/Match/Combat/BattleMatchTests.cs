/*
 * Plays whole matches at the screen until the closing sequence has run, with battles clicked and
 * the rest of a person's turn left to the computer player. The loop advances one frame at a time,
 * waits while moves of others are being shown, and then either answers a battle, saves and loads,
 * or plays a turn. A seed makes the choices repeatable.
 */
using Common.GameSaves;
using static Velmor.Tests.Combat.BattleAtScreen;

namespace Velmor.Tests.Combat;

/// <summary>Whole matches in which every battle of a person is fought by clicks, whoever began it.</summary>
public sealed class BattleMatchTests
{
    const float Step = 0.05f;

    [Theory]
    [InlineData(1, 4, 7, false, 0)]
    [InlineData(1, 4, 7, false, 20)]
    [InlineData(2, 2, 3, false, 0)]
    [InlineData(1, 3, 5, true, 0)]
    public void People_fight_their_battles_at_the_screen(int people, int bots, int seed, bool phone, int loads)
    {
        const int Random = 7, Hard = 3;
        using var screen = new BattleAtScreen(phone);
        BotMatch.SetUp(people + bots, seed: seed);
        // Seats below the number of people get level 0 and count as persons; the others are bots.
        MatAndFactionSelection.PlayerEntry SeatOf(int seat) => new($"Seat {seat}", seat < people ? 0 : Hard, true, Random, Random, Guid.Empty);
        Rules.Init([.. Enumerable.Range(0, people + bots).Select(SeatOf)], false, true, true);
        screen.App.Load("main_mobile");
        var chance = new Random(seed);
        int fought = 0;
        (int, int, CombatStage, Player?) before = default;
        for (float still = 0; !Hub.endGameSequencePresenter.playedSequence; still += Step)
        {
            screen.App.Frame(Step);
            (int, int, CombatStage, Player?) now = (Rules.TurnCount, Rules.playerCurrentId, Battle.stage, Battle.actualPlayer);
            if (now != before)
            {
                // Reached just when the watched state changes, so a result that stays open does
                // not count again with each frame.
                if (Battle.stage == CombatStage.DeterminatingTheWinner) fought++;
                (before, still) = (now, 0);
            }
            string moment = $"round {Rules.TurnCount + 1}, in the turn of {Rules.PlayerCurrent!.Name}: {Battle.stage}, {Battle.actualPlayer?.Name}";
            // Time stands at zero after each change of turn, player, stage or fighter, so this
            // catches a match that hangs for 60 seconds of its own time, however long it lasts.
            Assert.True(still < 60, $"The match stands still in {moment}");
            if (ShowEnemyMoves.Instance.LeadsToNextTurn || !ShowEnemyMoves.Instance.AllAnimationsFinished()) continue;
            // About one in thirty idle frames of a battle saves and loads at once, until the loads
            // are used up.
            if (Battle.battlefields.Count > 0 && loads > 0 && chance.Next(30) == 0)
            {
                loads--;
                GameSavesManager.SaveGame(0, "In battle", GameController.Game.GetGameId());
                Assert.True(Hub.LoadGame(GameSavesManager.GetSaveSlotName(0)));
            }
            else if (Battle.battlefields.Count > 0) screen.AnswerWhatIsAsked(chance);
            else if (!Rules.GameFinished) PlayTurn(screen);
        }
        Assert.True(fought > 0);
        AssertClean();
    }

    static void PlayTurn(BattleAtScreen screen)
    {
        Player person = Rules.PlayerCurrent!;
        if (!person.PlayerMatSectionSelected())
        {
            AssertClean();
            // The last pieces may still be on their way.
            screen.App.RunUntil(() => !Tests.Match.BoardAgreement.Differences().Any(), 5);
            person.aiPlayer!.PlayTurn();
            HumanInputHandler.Instance.Clear();   // nothing of that is asked any more
            // The turn stays open during the battle. When no battlefield is left, the loop calls
            // this method again, finds the section selected and goes straight on to end the turn.
            if (Rules.combatManager.IsPlayerInCombat()) return;
        }
        Rules.CheckStars();
        if (!Rules.GameFinished) Hub.NextTurn();
    }
}
