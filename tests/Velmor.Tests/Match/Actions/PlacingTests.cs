/*
 * Plays the steps that follow a paid bottom action: placing a structure, a mech or a recruit, and
 * also looking at another player's cards. StartAndPay goes through the whole action with its
 * price, while Ask puts a single step before the player, whose fields then tell what was chosen.
 * Most steps take two choices, a piece on the mat and a hex or a bonus, and the first can be
 * changed until the second is made. Where a single piece is left, the step picks it by itself.
 * After a finished action AssertNothingLeftOpen makes sure that no question remains.
 */
using Velmor.GameLogic.Actions;

namespace Velmor.Tests.ActionInput;

public sealed class PlacingTests : BottomActionTest
{
    [Theory]
    [InlineData(BuildingType.Mine)]
    [InlineData(BuildingType.Monument)]
    [InlineData(BuildingType.Armory)]
    [InlineData(BuildingType.Mill)]
    public void Each_structure_can_be_built_where_a_worker_stands(BuildingType type)
    {
        Begin();
        StartAndPay(DownActionType.Build, ResourceType.wood);
        // Another structure is clicked first, and the later click must replace it. The mine is
        // that other one, except when the mine itself is tested; then it is the mill.
        ClickStructure(type == BuildingType.Mine ? BuildingType.Mill : BuildingType.Mine);   // the first thought
        ClickStructure(type);
        app.Run(1);
        ClickOn(Farm);
        Assert.Equal(type, Farm.Building?.buildingType);
        Assert.Equal([Farm.Building!], Person.matPlayer.buildings);
        AssertNothingLeftOpen();
        Assert.Empty(Tests.Match.BoardAgreement.Differences());
    }

    void ClickStructure(BuildingType type)
    {
        // Each section below the factory one carries one structure in its top action, and where it
        // sits depends on the mat. The section is therefore searched by type; First throws if none
        // has it.
        int id = Enumerable.Range(0, MatPlayer.FactorySection)
            .First(id => Person.matPlayer.GetPlayerMatSection(id)!.ActionTop.Structure!.buildingType == type);
        MatPlayerSectionPresenter section = Hub.matPlayer.matSection[id];
        app.Click(section.topActionPresenter.buildingButton.Object);
        app.Run(0.3f);
    }

    [Fact]
    public void A_mech_brings_its_ability_and_a_refused_hex_leaves_the_step_open()
    {
        Begin();
        StartAndPay(DownActionType.Deploy, ResourceType.metal);
        var deploy = (DeployPresenter)Inputs.deployPresenter;
        app.Click(Hub.matFaction.mechButton[1].Object);
        // The second mech replaces the first, so at the end the ability at index 2 is unlocked and
        // the one at index 1 is not.
        app.Click(Hub.matFaction.mechButton[2].Object);
        Assert.Equal([ViewOf(Farm), ViewOf(Village)], deploy.GetAvaliableHexes());
        // The character's hex is not among those offered. Calling the presenter directly gets past
        // the board, so the presenter itself has to refuse it and keep asking.
        deploy.OnHexSelected(ViewOf(Person.character.position!));
        Assert.Same(deploy, Asking);

        app.Run(1);
        ClickOn(Village);
        Assert.Equal([Village], Person.matFaction.mechs.Select(mech => mech.position));
        Assert.Equal([false, false, true, false], Person.matFaction.SkillUnlocked);
        AssertNothingLeftOpen();
        Assert.Empty(Tests.Match.BoardAgreement.Differences());
    }

    [Fact]
    public void The_last_structure_and_the_last_mech_need_only_a_hex()
    {
        Begin();
        foreach (int section in (int[])[0, 1, 3])
        {
            // Sections 0, 1 and 3 count as built, which leaves the structure of section 2. A
            // structure needs its place and owner set as well as its entry in the player's list.
            Building built = Person.matPlayer.GetPlayerMatSection(section)!.ActionTop.Structure!;
            (built.position, built.player) = (Match.gameBoard.factory, Person);
            Person.matPlayer.buildings.Add(built);
        }
        var building = new GainBuilding(Match, 1, 0, false);
        Ask(building);
        app.Run(1);
        ClickOn(Farm);
        Assert.Same(Person.matPlayer.GetPlayerMatSection(2)!.ActionTop.Structure, building.Structure);

        // The same for mechs: with abilities 0 to 2 unlocked, index 3 is the one left, and the
        // click on the village settles both fields.
        foreach (int skill in (int[])[0, 1, 2]) Person.matFaction.SkillUnlocked[skill] = true;
        var deployment = new GainMech(Match, 1, 0, false);
        Ask(deployment);
        app.Run(1);
        ClickOn(Village);
        Assert.Equal((Village, 3), (deployment.DeployField, deployment.SkillIndex));
    }

    [Fact]
    public void The_numbers_choose_among_what_the_mats_offer()
    {
        Begin();
        var building = new GainBuilding(Match, 1, 0, false);
        Ask(building);
        Press(Key.D1);
        // Keys count from 1 and sections from 0, so this means section 2. It also replaces the
        // choice made with the key before.
        Press(Key.D3);
        ClickOn(Farm);
        Assert.Same(Person.matPlayer.GetPlayerMatSection(2)!.ActionTop.Structure, building.Structure);

        // With the gain set to automatic the bonus needs no second confirmation, and the step is
        // over after the space bar.
        Person.automaticGain[GainType.Popularity] = true;
        var recruit = new GainRecruit(Match, 1, 0, false);
        Ask(recruit);
        Press(Key.D4);
        // The same row of keys now means the bonuses, since a recruit has been chosen: 4 was
        // section 3, and 2 is popularity.
        Press(Key.D2);
        Press(Key.Space);
        Assert.Equal((Person.matPlayer.GetPlayerMatSection(3)!.ActionDown.Type, GainType.Popularity), (recruit.TypeOfDownAction, recruit.Bonus!.GetGainType()));
        AssertNothingLeftOpen();

        void Press(Key key)
        {
            app.KeyPress(key);
            app.Run(1);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_recruit_brings_its_bonus_once(bool automatic)
    {
        Begin();
        Person.automaticGain[GainType.Coin] = automatic;
        DownAction action = StartAndPay(DownActionType.Enlist, ResourceType.food);
        // Read after the payment and before the bonus, so that the difference holds just what the
        // recruit and the action bring.
        int coins = Person.Coins;
        app.Click(Hub.matPlayer.matSection[1].downActionPresenter.recruitButton.Object);
        app.Run(0.5f);   // the tab of the recruits opens
        app.Click(Hub.matFaction.recruitButton[(int)GainType.Coin].Object);
        // Choosing the bonus does not use it up yet; that takes the confirmation that follows.
        Assert.False(Person.matFaction.OneTimeBonusUsed(GainType.Coin));
        if (automatic) app.KeyPress(Key.Return);   // does not end the turn
        else app.Click(Hub.matFaction.oneTimeBonusAccept!.Object);
        if (!automatic)
        {
            app.Run(0.3f);
            Assert.Equal(coins, Person.Coins);
            // Without the automatic gain the coins wait in a step of their own, and they arrive
            // when that step is ended.
            Inputs.simpleAmountPresenter.OnActionEnded();
        }
        // The bonus is 2 coins, and the bottom action may add its own. If it brings 1, the player
        // ends with coins + 3. A bonus paid twice would show here.
        Assert.Equal(coins + 2 + CoinsOf(action), Person.Coins);
        Assert.True(Person.matPlayer.GetPlayerMatSection(1)!.ActionDown.IsRecruitEnlisted);
        Assert.True(Person.matFaction.OneTimeBonusUsed(GainType.Coin));
        AssertNothingLeftOpen();
    }

    [Fact]
    public void Each_choice_of_a_recruit_shows_the_bonuses()
    {
        Begin();
        StartAndPay(DownActionType.Enlist, ResourceType.food);
        // The first round ends on the tab of the mechs, so the second choice has to bring the
        // recruits back and cannot pass because they were still open.
        foreach (int section in (int[])[0, 1])
        {
            app.Click(Hub.matPlayer.matSection[section].downActionPresenter.recruitButton.Object);
            app.Run(0.5f);
            Assert.True(Hub.tabToggles[(int)PlayerTab.Recruits].IsOn);
            app.Click(Hub.tabToggles[(int)PlayerTab.Mechs].Object);   // has a look at something else
            app.Run(0.5f);
        }
    }

    [Fact]
    public void A_refused_bonus_leaves_the_paid_recruit_to_be_chosen_again()
    {
        Begin();
        Person.automaticGain[GainType.Coin] = Person.automaticGain[GainType.Power] = true;
        StartAndPay(DownActionType.Enlist, ResourceType.food);
        // The coin bonus is marked as used while the step is already open, so choosing it below is
        // refused.
        Person.matFaction.OneTimeBonuses[GainType.Coin] = true;
        var enlist = (EnlistPresenter)Inputs.enlistPresenter;
        enlist.OnRecruitSelected(1);
        enlist.OnBonusSelected((int)GainType.Coin);
        Assert.Same(enlist, Asking);
        app.Run(0.5f);
        // The refusal must not keep hold of section 1. Another recruit is chosen with another
        // bonus, and one recruit is counted in the end, not two.
        app.Click(Hub.matPlayer.matSection[2].downActionPresenter.recruitButton.Object);
        enlist.OnBonusSelected((int)GainType.Power);
        Assert.Equal(1, Person.matPlayer.RecruitsEnlisted);
        AssertNothingLeftOpen();
    }

    /// <summary>Bottom actions bring coins as well.</summary>
    static int CoinsOf(DownAction action) =>
        Enumerable.Range(0, action.GetNumberOfGainActions()).Select(action.GetGainAction).OfType<GainCoin>().Sum(gain => gain.Amount);

    [Fact]
    public void On_a_phone_everything_is_chosen_on_the_slip()
    {
        Begin(phone: true);
        Person.automaticGain[GainType.Popularity] = true;
        var mech = new GainMech(Match, 1, 0, false);
        Ask(mech);
        app.Click("Deploy/More/Choice3");
        app.Run(1);
        ClickOn(Village);
        Assert.Equal((3, Village), (mech.SkillIndex, mech.DeployField));

        var recruit = new GainRecruit(Match, 1, 0, false);
        Ask(recruit);
        app.Click("Enlist/More/Choice0");
        app.Run(0.3f);
        // Closing the slip of bonuses leads back to the recruits, and the first choice is dropped.
        app.Click("EnlistBonus/Close");   // another recruit after all
        app.Run(0.3f);
        app.Click("Enlist/More/Choice2");
        app.Run(0.3f);
        string whenever = Texts.Get($"MatHelp/Recruit{Person.matPlayer.GetPlayerMatSection(2)!.ActionDown.Type}");
        // The text has a place for a value, which is cut out here so that the rest can be found in
        // the note.
        Assert.Contains(whenever.Replace("{0}", ""), app.TextOf("EnlistBonus/Note/Text"));
        // Choices on the slip count from 0, unlike the keys: 1 is popularity here, just as Choice2
        // was section 2.
        app.Click("EnlistBonus/More/Choice1");
        app.Run(0.3f);
        app.Click("EnlistBonus/Button");
        Assert.Equal((Person.matPlayer.GetPlayerMatSection(2)!.ActionDown.Type, GainType.Popularity), (recruit.TypeOfDownAction, recruit.Bonus!.GetGainType()));
        AssertNothingLeftOpen();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_last_recruit_needs_only_its_bonus(bool phone)
    {
        Begin(phone);
        // Only the recruit of section 2 is left, so the step begins with the bonus and fills in
        // the type of the bottom action by itself.
        foreach (int section in (int[])[0, 1, 3]) Person.matPlayer.GetPlayerMatSection(section)!.ActionDown.IsRecruitEnlisted = true;
        var recruit = new GainRecruit(Match, 1, 0, false);
        Ask(recruit);
        Assert.True(((EnlistPresenter)Inputs.enlistPresenter).ChoosesBonus);
        ((EnlistPresenter)Inputs.enlistPresenter).OnBonusSelected((int)GainType.Power);
        Assert.Equal(Person.matPlayer.GetPlayerMatSection(2)!.ActionDown.Type, recruit.TypeOfDownAction);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Only_the_cards_of_one_other_player_are_seen(bool phone)
    {
        Begin(phone);
        Player other = Match.players.First(player => player != Person);
        other.combatCards.Clear();
        other.combatCards.AddRange([new(3), new(3), new(5)]);
        var step = new GainPeekCombatCards(Match, 1, 0, false);
        Ask(step);
        app.Click($"Players/{other.matFaction.faction}");
        app.Run(0.3f);
        // Cards with the same number lie in one pile with a counter, so the two threes show as 02.
        Assert.Equal("02", app.TextOf("PeekCombatCard/More/Cards/Card3/Counter"));
        Assert.Equal(other.matFaction.faction, step.PeekFaction);
        // Find throws when there is no such object. The list of players must be gone, or a second
        // hand could be looked at.
        Assert.Throws<TestFailure>(() => app.Find("Players"));
        Inputs.selectedPresenter!.OnEndActionConfirmClicked();
        AssertNothingLeftOpen();
    }

    [Fact]
    public void What_is_offered_while_a_tab_is_open_is_seen_beside_it()
    {
        Begin();
        Hub.tabToggles[(int)PlayerTab.Mechs].IsOn = true;
        app.Run(1);
        // Every hex with an encounter takes its turn, as each lies elsewhere on the board. The
        // flight gets two seconds to bring it into view before the click.
        foreach (GameHex hex in Match.gameBoard.hexMap.OfType<GameHex>().Where(hex => hex.hasEncounter))
        {
            OfferFlight.To([ViewOf(hex)]);
            app.Run(2);
            ClickOn(hex);   // fails where something covers it
        }
    }
}
