/*
 * Checks the abilities offered before and after a battle, and the notice about one that a bot has
 * used. A test seats people and bots with BattleAtScreen, unlocks abilities by index, lets the
 * armies meet and answers by clicks. The order matters: powers, cards and unlocked abilities are
 * set before Begin, because the questions come up from then on. The table test reads the announced
 * text before it answers and compares the players' real values afterwards.
 */
using static Velmor.Tests.Combat.BattleAtScreen;

namespace Velmor.Tests.Combat;

/// <summary>The abilities that factions use before a battle: what is announced is what happens.</summary>
public sealed class AbilityTests
{
    /// <summary>
    /// Stands for a side whose values the ability leaves alone: Change gives zero for it, and
    /// AssertAnnounced expects no coloured text.
    /// </summary>
    const string None = "";

    /// <summary>Who asks whom, and the changes that both sides read before the choice.</summary>
    public static TheoryData<Faction, bool, string, string> Abilities => new()
    {
        { Faction.Rovuzu, true, "Power -1", "Power -2" },
        { Faction.Rovuzu, false, "Power -1", "Power -2" },
        { Faction.Varuza, true, "CombatCard +1", "CombatCard -1" },
        { Faction.Varuza, false, "CombatCard +1", "CombatCard -1" },
        { Faction.Vuveve, true, None, "Power -2" },
        { Faction.Vuveve, false, None, "Power -2" },
        { Faction.Raruda, true, None, "Power -2" },
        { Faction.Raruda, false, "Power +2", None },
        { Faction.Dovida, true, "Power +2", None },
        { Faction.Dovida, false, "Power +2", None },
    };

    [Theory]
    [MemberData(nameof(Abilities))]
    public void An_ability_changes_what_it_announced(Faction faction, bool attacks, string own, string other)
    {
        // The opponent has to be another faction than the one under test; for the rows of the
        // table that gives Dudaror.
        Faction enemy = faction == Faction.Dudaror ? Faction.Dezevez : Faction.Dudaror;
        // The first seat has the turn and so attacks. When the faction under test defends, the
        // enemy comes first and is a person too, which is why the device changes hands later.
        using var screen = attacks ? new BattleAtScreen().Open((faction, true), (enemy, false)) : new BattleAtScreen().Open((enemy, true), (faction, true));
        Player user = Of(faction), opponent = Of(enemy);
        // Both are unlocked in each case, so one setup serves all rows and the game itself has to
        // offer the fitting ability.
        user.matFaction.SkillUnlocked[1] = user.matFaction.SkillUnlocked[2] = true;
        (user.Power, opponent.Power) = (5, 4);
        // On a tunnel, with a single unit.
        GameHex battlefield = attacks ? BattleExample.Meet(user, opponent, (3, 6), 0, 0) : BattleExample.Meet(opponent, user, (3, 6), 0, 0);
        screen.App.KeyPress(Key.Space);
        screen.Begin();
        screen.ChooseBattlefield(battlefield);
        if (!attacks) screen.App.KeyPress(Key.Space);   // the device is handed over
        screen.App.Run(0.5f);
        Assert.True(Screen.diversionPanel.Asks(user));
        (int, int) before = (user.Power, opponent.Power), cards = (user.combatCards.Count, opponent.combatCards.Count);
        // Both sides are read before the answer, since the label shows the amount as it stands
        // before the change.
        AssertAnnounced(own, Panel.Left, user);
        AssertAnnounced(other, Panel.Right, opponent);
        screen.Answer(yes: true);
        // For Rovuzu the user goes from 5 to 4 and the opponent from 4 to 2. In a row about cards
        // both changes are zero here, so power has to stay at 5 and 4.
        Assert.Equal((before.Item1 + Change(own, "Power"), before.Item2 + Change(other, "Power")), (user.Power, opponent.Power));
        (int, int) cardsAfter = (cards.Item1 + Change(own, "CombatCard"), cards.Item2 + Change(other, "CombatCard"));
        Assert.Equal(cardsAfter, (user.combatCards.Count, opponent.combatCards.Count));
    }

    /// <summary>
    /// The slice starts at the space, which int.Parse accepts before a sign: "CombatCard -1" asked
    /// for "CombatCard" gives -1, and asked for "Power" gives 0.
    /// </summary>
    static int Change(string announced, string what) => announced.StartsWith(what + " ") ? int.Parse(announced[what.Length..]) : 0;

    static void AssertAnnounced(string change, CombatControls side, Player player)
    {
        string shown = side.change.Text;
        if (change == None)
        {
            Assert.DoesNotContain("<color", shown);
            return;
        }
        string[] parts = change.Split(' ');
        Assert.Contains($"<sprite name={parts[0]}> {(parts[0] == "Power" ? player.Power : player.combatCards.Count)}", shown);
        // The label writes a minus as an en dash, so the hyphen of the table is exchanged before
        // the search; a plus stays as it is.
        Assert.Contains(parts[1].Replace('-', '–'), shown);
    }

    [Theory]
    [InlineData(true, 7)]
    [InlineData(false, 6)]
    public void The_winner_keeps_its_popularity_if_it_wants(bool wanted, int popularity)
    {
        using var screen = new BattleAtScreen().Open((Faction.Dezevez, true), (Faction.Dudaror, false));
        Player winner = Of(Faction.Dezevez), loser = Of(Faction.Dudaror);
        winner.matFaction.SkillUnlocked[2] = true;
        winner.Popularity = 7;
        loser.Power = 0;
        GameHex battlefield = BattleExample.Meet(winner, loser, (3, 6));
        loser.combatCards.Clear();
        // This worker is what puts popularity at stake: a refusal costs the winner one point, from
        // 7 to 6, and acceptance leaves it at 7.
        loser.matPlayer.workers[0].position = battlefield;
        screen.Begin();
        screen.ChooseBattlefield(battlefield);
        // The first click fights and the second closes the result; the question about popularity
        // comes after that. The loser has neither power nor cards, so the winner need not bring
        // anything.
        screen.ClickDone();
        screen.ClickDone();
        Assert.Contains("7", Panel.Left.change.Text);
        screen.Answer(wanted);
        Assert.Equal(popularity, winner.Popularity);
        AssertClean();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_person_is_told_what_a_bot_has_used(bool afterOwnAbility)
    {
        using var screen = new BattleAtScreen().Open((Faction.Varuza, true), (Faction.Rovuzu, false));
        Player person = Of(Faction.Varuza), bot = Of(Faction.Rovuzu);
        bot.matFaction.SkillUnlocked[2] = true;
        person.matFaction.SkillUnlocked[2] = afterOwnAbility;
        (person.Power, bot.Power) = (5, 3);
        GameHex battlefield = BattleExample.Meet(person, bot, (3, 6));
        screen.Begin();
        screen.ChooseBattlefield(battlefield);
        if (afterOwnAbility) screen.Answer(yes: true);
        // The bot's ability has taken 2 of the person's 5 power. The person's own ability moves a
        // card and no power, so 3 is right in both cases.
        Assert.Equal((3, true), (person.Power, Screen.preperationPanel.IsOpen));
        Assert.Contains("Artillery", screen.App.TextOf("AbilityInfo"));
        screen.App.Click("AbilityInfo/Close");
        Assert.False(Screen.abilityInformation.Object.ActiveInHierarchy);
        Assert.True(Screen.preperationPanel.IsOpen);
    }

    [Fact]
    public void Whoever_fights_the_second_battle_is_not_told_what_was_used_in_the_first()
    {
        // The first opponent is a bot and the second a person, so there is somebody in the second
        // battle who could wrongly read the notice of the first.
        using var screen = new BattleAtScreen().Open((Faction.Varuza, true), (Faction.Dudaror, false), (Faction.Dovida, true));
        Player attacker = Of(Faction.Varuza), second = Of(Faction.Dovida);
        attacker.matFaction.SkillUnlocked[2] = true;
        GameHex first = BattleExample.Meet(attacker, Of(Faction.Dudaror), (3, 6));
        BattleExample.Meet(attacker, second, (4, 6));
        Hub.turnInfoPanel.ConfirmButton_OnClick();
        screen.Begin();
        screen.ChooseBattlefield(first);
        screen.Answer(yes: true);
        screen.ClickDone();
        screen.ClickDone();
        screen.App.Run(1.5f);
        // Refused this time, so nothing has been used in the second battle and a visible notice
        // could come from nowhere but the first.
        screen.Answer(yes: false);
        screen.ClickDone();
        screen.TakeDevice();
        Assert.Same(second, Screen.preperationPanel.Asked);
        Assert.False(Screen.abilityInformation.Object.ActiveInHierarchy);
    }

    /// <summary>Bots of this faction use its two abilities the other way round.</summary>
    [Fact]
    public void The_notice_says_what_the_shield_of_a_bot_did()
    {
        using var screen = new BattleAtScreen().Open((Faction.Varuza, true), (Faction.Raruda, false));
        Player person = Of(Faction.Varuza), bot = Of(Faction.Raruda);
        bot.matFaction.SkillUnlocked[2] = true;
        (person.Power, bot.Power) = (5, 3);
        GameHex battlefield = BattleExample.Meet(person, bot, (3, 6));
        screen.Begin();
        screen.ChooseBattlefield(battlefield);
        // A defending person of Raruda gains 2 power, as the table says. The defending bot stays
        // at 3 instead, and the person falls from 5 to 3.
        Assert.Equal((3, 3, "Shield was used: you lose 2 power"), (person.Power, bot.Power, screen.App.TextOf("AbilityInfo")));
    }
}
