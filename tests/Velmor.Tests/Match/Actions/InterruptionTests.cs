/*
 * Breaks off each kind of question by an undo, a load or the end of the turn, and checks that
 * nothing of it remains. The test brings the match to an open question, through Take for actions
 * of the mat and through Ask for single steps, and often goes one choice further, so that a
 * half-given answer is interrupted as well.
 */
using Common.GameSaves;
using Velmor.GameLogic.Actions;

namespace Velmor.Tests.ActionInput;

/// <summary>Whatever happens while a person is asked, nothing stays behind.</summary>
public sealed class InterruptionTests : InputTest
{
    public enum Interruption { Undo, Load, EndOfTurn }

    /// <summary>
    /// Each interruption meets each step on both kinds of device: 3 x 10 x 2 makes 60 cases.
    /// </summary>
    public static IEnumerable<TheoryDataRow<Interruption, string, bool>> Cases =>
        from interruption in Enum.GetValues<Interruption>()
        from step in (string[])["Produce", "Trade", "Amount", "Worker", "Move", "Build", "Deploy", "Enlist", "OneTimeBonus", "Peek"]
        from phone in (bool[])[false, true]
        select new TheoryDataRow<Interruption, string, bool>(interruption, step, phone);

    [Theory]
    [MemberData(nameof(Cases))]
    public void Every_question_closes_when_the_match_goes_on_without_an_answer(Interruption interruption, string step, bool phone)
    {
        Begin(phone);
        // Otherwise the power of Amount would be gained at once and there would be no question to
        // interrupt.
        Person.automaticGain[GainType.Power] = false;
        switch (step)
        {
            case "Produce": Take(TopActionType.Produce); break;
            case "Trade": Take(TopActionType.Trade); break;
            case "Move":
                Take(TopActionType.MoveGain);
                GameController.SetFocusUnit(GameController.GetUnitPresenter(Person.matPlayer.workers[0])!);
                break;
            case "Amount": Take(TopActionType.Bolster); break;
            case "Build":
                Ask(new GainBuilding(Match, 1, 0, false));
                ((BuildPresenter)Asking!).OnMineClick();
                break;
            case "Deploy":
                Ask(new GainMech(Match, 1, 0, false));
                ((DeployPresenter)Asking!).OnMechSelected(0);
                break;
            case "Enlist" or "OneTimeBonus":
                Ask(new GainRecruit(Match, 1, 0, false));
                var enlist = (EnlistPresenter)Asking!;
                enlist.OnRecruitSelected(0);
                // OneTimeBonus goes the same way as Enlist and one choice further, so both stages
                // are broken off.
                if (step == "OneTimeBonus") enlist.OnBonusSelected((int)GainType.Power);
                break;
            case "Peek":
                Ask(new GainPeekCombatCards(Match, 1, 0, false));
                ((PeekCombatCardPresenter)Asking!).OnPlayerSelected(Match.players.First(player => player != Person));
                break;
            // Worker is the one step without a case of its own.
            default:
                Ask(new GainWorker(Match, 1, 0, false));
                ((GainWorkerPresenter)Asking!).OptionSelected(1);
                break;
        }
        app.Run(0.5f);
        // Without an open question at this point the checks after the interruption would prove
        // nothing.
        Assert.NotNull(Asking);
        switch (interruption)
        {
            case Interruption.Undo:
                // An undo is a load between two calls: the first clears up before the match is
                // replaced, the second follows once the new one is there.
                Hub.PrepareBeforeUndo();
                GameSavesManager.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE);
                Hub.AfterUndo();
                break;
            case Interruption.Load:
                Assert.True(Hub.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE));
                break;
            default:
                Hub.NextTurn();
                break;
        }
        AssertNothingLeftOpen();
    }

    static void Ask(GainAction step)
    {
        step.SetPlayer(Person);
        Match.ChooseSection(0);
        HumanInputHandler.Instance.EnableInputForGainAction(step);
    }
}
