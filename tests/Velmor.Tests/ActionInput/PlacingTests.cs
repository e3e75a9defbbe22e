/*
 * Takes the build, deploy and enlist actions from payment to their end. StartAndPay opens and pays
 * for the action, then the test makes its choices through clicks or presenter calls, and
 * AssertNothingLeftOpen checks the end. The tests that place something on a hex also compare the
 * shown board with the match.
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
        // The second click has to replace this choice. Mill is used for Mine and Mine for the
        // rest, so the two differ in each case.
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
        // Finds the section by the structure its top action holds; First throws if none has it.
        MatPlayerSectionPresenter section = Hub.matPlayer.matSection.First(section => Person.matPlayer.GetPlayerMatSection(section.sectionID)!.ActionTop.Structure!.buildingType == type);
        app.Click(section.topActionPresenter.buildingButton.Object);
        app.Run(0.3f);
    }

    [Fact]
    public void A_mech_brings_its_ability_and_a_refused_hex_leaves_the_step_open()
    {
        Begin();
        StartAndPay(DownActionType.Deploy, ResourceType.metal);
        var deploy = (DeployPresenter)Inputs.deployPresenter;
        Assert.True(deploy.OnMechSelected(1));
        // Replaces the choice of 1, which is why only the ability at index 2 is unlocked at the
        // end.
        Assert.True(deploy.OnMechSelected(2));
        Assert.Equal([ViewOf(Farm), ViewOf(Village)], deploy.GetAvaliableHexes());
        // The character's hex is not among the two on offer, so deploy must go on asking.
        deploy.OnHexSelected(ViewOf(Person.character.position!));
        Assert.Same(deploy, Asking);

        app.Run(1);
        ClickOn(Village);
        Assert.Equal([Village], Person.matFaction.mechs.Select(mech => mech.position));
        Assert.Equal([false, false, true, false], Person.matFaction.SkillUnlocked);
        AssertNothingLeftOpen();
        Assert.Empty(Tests.Match.BoardAgreement.Differences());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_recruit_brings_its_bonus_once(bool automatic)
    {
        Begin();
        Person.automaticGain[GainType.Coin] = automatic;
        DownAction action = StartAndPay(DownActionType.Enlist, ResourceType.food);
        // Read after paying, so that the later difference holds only what enlisting brings.
        int coins = Person.Coins;
        app.Click(Hub.matPlayer.matSection[1].downActionPresenter.recruitButton.Object);
        var enlist = (EnlistPresenter)Inputs.enlistPresenter;
        enlist.OnBonusHighlighted((int)GainType.Coin);
        enlist.OnBonusSelected((int)GainType.Coin);
        // Without automatic gain the bonus waits for the person, and the coins must not change
        // before the amount is confirmed.
        if (!automatic)
        {
            app.Run(0.3f);
            Assert.Equal(coins, Person.Coins);
            Inputs.simpleAmountPresenter.OnActionEnded();
        }
        // The bonus is 2 and the action's own coins come on top: with a gain of 1 the total rises
        // by 3. A bonus given twice would show here.
        Assert.Equal(coins + 2 + CoinsOf(action), Person.Coins);
        Assert.True(Person.matPlayer.GetPlayerMatSection(1)!.ActionDown.IsRecruitEnlisted);
        Assert.True(Person.matFaction.OneTimeBonusUsed(GainType.Coin));
        AssertNothingLeftOpen();
    }

    /// <summary>Bottom actions bring coins as well.</summary>
    static int CoinsOf(DownAction action) => Enumerable.Range(0, action.GetNumberOfGainActions()).Select(action.GetGainAction).OfType<GainCoin>().Sum(gain => gain.Amount);
}
