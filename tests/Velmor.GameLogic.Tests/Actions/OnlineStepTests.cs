/*
 * Checks how the steps of an online game are divided among devices: who sends a message, who shows
 * the step as somebody else's, and who asks for cards. Matches.Online builds the match as one
 * device sees it, its first argument being the faction that device plays, or null for none. The
 * tests run gain steps or whole actions on such matches and count the events raised. One test
 * connects two matches so that messages of the first are executed on the second, and the last uses
 * a local match to watch a bot's gain.
 */
using Velmor.GameLogic.Actions;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic.Tests.Actions;

/// <summary>Every device of an online game carries a step out once; one of them reports it, the others show it.</summary>
public sealed class OnlineStepTests
{
    static readonly Faction[] people = [Faction.Dezevez, Faction.Rovuzu];

    /// <summary>
    /// A device reports the turn of its own faction, and a device without a faction reports the
    /// turn of Vuveve, which is not among the people. A person's device shows the turns of others:
    /// Rovuzu's device on Dezevez's turn sends nothing and shows one gain. With no faction on
    /// Dezevez's turn, neither happens.
    /// </summary>
    [Theory]
    [InlineData(Faction.Dezevez, Faction.Dezevez, true, false)]
    [InlineData(Faction.Rovuzu, Faction.Dezevez, false, true)]
    [InlineData(null, Faction.Dezevez, false, false)]
    [InlineData(null, Faction.Vuveve, true, false)]
    [InlineData(Faction.Rovuzu, Faction.Vuveve, false, true)]
    public void A_step_is_reported_by_whoever_plays_it_and_replayed_where_somebody_else_watches(
        Faction? owner, Faction turn, bool reports, bool replays)
    {
        var match = Matches.Online(owner, people, Faction.Vuveve);
        var player = match.Turn(turn);
        var (sent, shown) = (new List<Message>(), 0);
        match.ActionWasSent += sent.Add;
        match.OnEnemyGainStats += _ => shown++;

        var power = player.Power;
        var gain = new GainPower(match, 2, 0, false, false, false);
        gain.SetPlayer(player);
        gain.SetPower(2);
        gain.Execute();

        // Power rises in all five cases, because the step is carried out on each device; only
        // sending and showing depend on the owner.
        Assert.Equal(power + 2, player.Power);
        Assert.Equal(reports ? [typeof(GainPowerMessage)] : Array.Empty<Type>(), sent.Select(message => message.GetType()));
        Assert.Equal(replays ? 1 : 0, shown);
    }

    [Fact]
    public void The_messages_of_one_device_repeat_its_actions_on_another()
    {
        var acting = Matches.Online(Faction.Dezevez, people);
        var watching = Matches.Online(Faction.Rovuzu, people);
        // Messages are executed on the watching match at once, while the acting match is still
        // inside its own step. Those that cannot be executed are passed over by the null check.
        acting.ActionWasSent += message => (message as IExecutableMessage)?.Execute(watching);
        // Both matches get the same coins, oil and recruit. The messages repeat steps, so a
        // different start would lead to different totals below.
        foreach (var match in new[] { acting, watching })
        {
            match.PlayerCurrent!.Coins = 5;
            match.PlayerCurrent.Field().resources[ResourceType.oil] = 3;
            match.players[1].Enlist(DownActionType.Upgrade);
        }

        var player = acting.PlayerCurrent!;
        acting.ChooseSection(0);
        acting.actionManager.SetSectionAction(player.matPlayer.GetPlayerMatSection(0)!.ActionTop, null, 0);
        acting.actionManager.SetSectionAction(player.matPlayer.GetPlayerMatSection(0)!.ActionDown, null, -1);
        acting.Choose<GainUpgrade>(gain => gain.SetPayAndGainActions(
            player.matPlayer.GetTopAction(TopActionType.Trade)!.GetGainAction(1), player.matPlayer.GetDownAction(DownActionType.Build)!.GetPayAction(0)),
            pay => pay.SetResources([new(player.Field(), ResourceType.oil, 3)], null));

        foreach (var match in new[] { acting, watching })
        {
            var actor = match.PlayerCurrent!;
            // Coins go 5 - 1 + 3 = 7: one is paid for the top action and three come with the
            // bottom one. The same sums must hold on the watching match, which received nothing
            // but messages.
            Assert.Equal((5 - 1 + 3, 1, 2 + 2), (actor.Coins, actor.matPlayer.UpgradesDone, actor.Power));
            Assert.Equal(2, actor.matPlayer.GetTopAction(TopActionType.Trade)!.GetGainAction(1).Amount);
            Assert.Equal(0, actor.Field().resources[ResourceType.oil]);
            Assert.Equal(5, match.players[1].Power);
            Assert.True(actor.downActionFinished);
        }
    }

    [Fact]
    public void A_persons_cards_are_asked_for_on_its_own_device_and_never_drawn_here()
    {
        // Two gains run on each device, one plain and one marked as a bonus. Together they raise
        // the deal event once on both devices, but the request for cards once on Dezevez's own
        // device only; the hand stays as it was, since no card is drawn locally.
        foreach (var owner in people)
        {
            var match = Matches.Online(owner, people);
            var player = match.Turn(Faction.Dezevez);
            var (hand, asked, dealt) = (player.combatCards.Count, 0, 0);
            match.GainedCombatCards += (_, _) => asked++;
            match.SendCombatCards += (_, _, _) => dealt++;
            foreach (var isBonus in new[] { false, true })
            {
                var gain = new GainCombatCard(match, 1, 0, false, false, isBonus);
                gain.SetPlayer(player);
                gain.Execute();
            }
            Assert.Equal((hand, owner == Faction.Dezevez ? 1 : 0, 1), (player.combatCards.Count, asked, dealt));
        }
    }

    [Fact]
    public void New_workers_of_a_bot_are_shown_one_by_one()
    {
        var match = Matches.Local([Faction.Rovuzu], [Faction.Dezevez]);
        var bot = match.Turn(Faction.Dezevez);
        var shown = new List<string>();
        match.OnEnemyGainedWorker += record => shown.Add(record.workers.Count.ToString());
        match.OnEnemyGainedWorkerEnds += _ => shown.Add("end");
        var gain = new GainWorker(match, 2, 0, true);
        gain.SetPlayer(bot);
        // The bot's field is refused and its character's hex accepted, so a refused location does
        // not spoil the following attempt.
        Assert.False(gain.SetLocationAndWorkersAmount(bot.Field(), 2));
        Assert.True(gain.SetLocationAndWorkersAmount(bot.character.position, 2));
        gain.Execute();
        // A single gain of 2 workers is reported in two events, with counts 1 and 2, and closed by
        // one end event.
        Assert.Equal(["1", "2", "end"], shown);
    }
}
