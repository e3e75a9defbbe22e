/*
 * Gives a player five stars, a power of 15 and one unlocked ability, sends it into a battle and
 * runs on until the sequence at the end of the match has played. The battle must have been counted
 * by then, even where the ability brings the sixth star before the fight is decided.
 */
using static Velmor.Tests.Combat.BattleAtScreen;

namespace Velmor.Tests.Combat;

public sealed class LastBattleTests
{
    /// <summary>An ability may bring it before the blows fall.</summary>
    [Theory]
    [InlineData(Faction.Raruda, 1, true, false, false)]
    [InlineData(Faction.Raruda, 2, false, true, true)]
    [InlineData(Faction.Dovida, 2, true, true, false)]
    public void A_battle_that_brings_the_sixth_star_is_fought_before_the_match_ends(Faction gainer, int ability, bool attacks, bool isPerson, bool phone)
    {
        const Faction other = Faction.Rovuzu;
        using BattleAtScreen screen = new BattleAtScreen(phone).Open((isPerson ? gainer : other, true), (isPerson ? other : gainer, false));
        Player player = Of(gainer), attacker = attacks ? player : Of(other);
        // Power and Combat are kept back, so five other stars are filled and the next one, here
        // that for power, makes six.
        foreach (StarType star in Enum.GetValues<StarType>().Except([StarType.Power, StarType.Combat]).Take(5)) player.stars[star] = 1;
        (player.Power, player.matFaction.SkillUnlocked[ability]) = (15, true);

        Rules.playerCurrentId = Rules.players.IndexOf(attacker);
        if (!attacker.IsHuman)
        {
            // Nobody listens while a bot plays.
            Screen.RemoveDelegater();
            Hub.TurnOffGameEndedListerner();
        }
        // The section with the move is searched for on the attacker's mat; First throws if there
        // is none.
        int moves = Enumerable.Range(0, MatPlayer.FactorySection)
            .First(section => attacker.matPlayer.GetPlayerMatSection(section)!.ActionTop.Type == TopActionType.MoveGain);
        Rules.ChooseSection(moves);
        Rules.actionManager.SetSectionAction(attacker.matPlayer.GetPlayerMatSection(moves)!.ActionTop, attacker.IsHuman ? Hub.matPlayer : null, 0);
        BattleExample.Meet(attacker, attacks ? Of(other) : player, (3, 6), attackersMechs: 0);
        // A person ends the move through the selected presenter. A bot has none, so its action is
        // advanced in the rules and the end of its turn is reported by hand.
        if (attacker.IsHuman) HumanInputHandler.Instance.GetSelectedPresenter()!.OnEndActionConfirmClicked();
        else
        {
            Rules.actionManager.PrepareNextAction();
            ShowEnemyMoves.Instance.OnBotEndTurn(new EndTurnActionInfo { actionOwner = attacker.matFaction.faction, owner = attacker.matFaction.faction });
        }

        var chance = new Random(1);
        screen.App.RunUntil(() =>
        {
            // The ability has to be accepted, so Yes is clicked outright and not left to chance,
            // but only once the panel has stopped sliding, since a click on a moving button could
            // miss.
            bool isStill = !Tweens.IsRunning(Panel.doneButton.Object.Parent!.Parent!.Transform);
            if (Battle.stage == CombatStage.Diversion && Panel.IsOpen && isStill) screen.App.Click("Question/Yes");
            else screen.AnswerWhatIsAsked(chance);
            return Hub.endGameSequencePresenter.playedSequence;
        }, 60);
        // Won and lost are added up because either result will do, as long as exactly one battle
        // was counted.
        Assert.Equal((1, 1), (player.GetNumberOfStars(StarType.Power), player.CombatWon + player.CombatLost));
        screen.App.Run(1);
        Assert.False(Hub.turnInfoPanel.Object.ActiveSelf);
        AssertClean();
    }
}
