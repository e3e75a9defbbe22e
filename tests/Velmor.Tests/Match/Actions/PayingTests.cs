/*
 * Plays the payments of a match: goods taken from hexes, combat cards from the hand, and both
 * mixed. A test starts a whole action with Start or SetSectionAction, or puts a single payment
 * before the player with Ask, and then clicks hexes, kinds, slots or cards. While a payment is
 * open its goods are only set aside, so many tests compare what the board shows with what the hex
 * still holds. Once the price is complete the next presenter takes over, and that is how the tests
 * see that a payment has ended. The last tests break a payment off halfway and look for anything
 * left behind.
 */
using Common.GameSaves;
using Velmor.GameLogic.Actions;

namespace Velmor.Tests.ActionInput;

public sealed class PayingTests : BottomActionTest
{
    static PayResourcePresenter Payment => (PayResourcePresenter)Inputs.payDownActionPresenter;
    static CombatCardsPanelPresenter Hand => Hub.matFaction.combatCardsPresenter;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Goods_are_paid_from_the_board_and_can_be_taken_back(bool phone)
    {
        Begin(phone);
        int cost = ActionOf(DownActionType.Build).GetPayAction(0).Amount;
        Give(Village, ResourceType.wood, 1);   // so there is something to choose
        Start(DownActionType.Build, ResourceType.wood);
        // The order of the offered hexes does not matter here. False sorts before true, so the key
        // puts the farm first.
        Assert.Equal([ViewOf(Farm), ViewOf(Village)], Payment.GetAvaliableHexes().OrderBy(hex => hex != ViewOf(Farm)));

        ClickOn(Farm);
        // One click lowers the player's total from cost + 1 to cost and the shown pile to cost -
        // 1, while the hex itself still holds cost. The hex is charged when the whole price is
        // there.
        Assert.Equal((cost, cost - 1, cost), (Person.Resources(false)[ResourceType.wood], Shown(Farm, ResourceType.wood), Farm.resources[ResourceType.wood]));
        app.Click("Slots/Slot0");
        Assert.Equal((cost + 1, cost), (Person.Resources(false)[ResourceType.wood], Shown(Farm, ResourceType.wood)));

        ClickOn(Village);   // the rest can only come from the farm now
        Assert.Equal(0, Shown(Village, ResourceType.wood));
        if (!phone) Assert.Single(Hub.ChosenSection!.downActionPresenter.actionCost, sign => sign.IsDone);
        // Taking the good back reopens the choice, so the village can be spared and the farm can
        // pay everything below.
        app.Click("Slots/Slot0");
        Assert.Equal((1, cost), (Shown(Village, ResourceType.wood), Shown(Farm, ResourceType.wood)));

        for (int i = 0; i < cost; i++) ClickOn(Farm);
        // The last click completes the price. The hex now really loses its wood, the build step
        // follows, and the temporary counting is switched off.
        Assert.Equal((0, 0), (Farm.resources[ResourceType.wood], Shown(Farm, ResourceType.wood)));
        Assert.Same(Inputs.buildPresenter, Inputs.selectedPresenter);
        Assert.False(Match.TemporaryResourcesEnabled());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_gives_up_a_paid_action_is_told_that_its_price_is_gone(bool phone)
    {
        const string Question = "EndActionWarning/Content";
        Begin(phone);
        Give(Village, ResourceType.metal, 1);   // so the payment waits for a choice
        Start(DownActionType.Deploy, ResourceType.metal);
        // Nothing is paid yet, so the warning has just its first sentence. The same key brings the
        // longer one further down, after the payment.
        Assert.True(Inputs.EndStepByKey());
        Assert.Equal("This action is not finished.", app.TextOf(Question + "/FirstLine"));
        app.Run(1);
        app.Click(Question + "/Answers/No");
        app.Run(0.5f);
        // Clicks until the payment no longer asks, whatever the price is. The limit of 5 keeps a
        // payment that never ends from hanging the test; the assertion on the deploy step then
        // fails instead.
        for (int i = 0; Asking == Payment && i < 5; i++) ClickOn(Farm);
        app.Run(1);
        Assert.Same(Inputs.deployPresenter, Asking);
        Assert.True(Inputs.EndStepByKey());
        Assert.Equal("This action is not finished. You will not get back what you paid.", app.TextOf(Question + "/FirstLine"));
    }

    /// <param name="elsewhere">needed as well; without it the farm alone has more than is asked for</param>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Nobody_clicks_where_nothing_is_to_be_chosen(int elsewhere)
    {
        Begin();
        Give(Village, ResourceType.wood, elsewhere);
        // The farm starts with exactly the price. With 0 elsewhere it gets 2 more, pays alone and
        // keeps 2. With 1 elsewhere it loses 1, so farm and village together hold just the price
        // and both end at 0. Neither case leaves anything to choose.
        Give(Farm, ResourceType.wood, elsewhere == 0 ? 2 : -1);
        Start(DownActionType.Build, ResourceType.wood);
        Assert.Same(Inputs.buildPresenter, Inputs.selectedPresenter);
        Assert.Equal((elsewhere == 0 ? 2 : 0, 0), (Farm.resources[ResourceType.wood], Village.resources[ResourceType.wood]));
    }

    [Fact]
    public void The_log_makes_way_for_piles_that_one_may_pay_with()
    {
        Begin();
        Give(Village, ResourceType.wood, 1);
        for (int i = 0; i < 12; i++)
            Match.actionLog.LogInfoReported(new GainNonboardResourceLogInfo(Match) { Type = LogInfoType.GainCoin, Gained = GainType.Coin, Amount = 1 });
        app.Run(0.5f);
        SceneObject column = ActionLogPresenter.Instance.Object.Find("Column")!;
        // The column has to be in full view first, or the zero at the end would prove nothing.
        Assert.Equal((true, 1), (column.ActiveInHierarchy, column.Get<UiGroup>()!.Alpha));
        Start(DownActionType.Build, ResourceType.wood);
        app.Run(1);
        Vector3[] corners = column.Rect.GetWorldCorners();
        // Drags the board until the farm's wood lies 10 to the left of the column, at half its
        // height. Corner 0 is the lower left one and corner 2 the upper right one.
        app.Drag(TestApp.PixelOf(ViewOf(Farm).GetResourcePosition(ResourceType.wood)), new(corners[0].X - 10, (corners[0].Y + corners[2].Y) / 2));
        app.Frames(2);
        Assert.Equal(0, column.Get<UiGroup>()!.Alpha);
    }

    [Fact]
    public void Two_different_goods_are_never_of_one_kind()
    {
        Begin();
        Give(Farm, ResourceType.food, 2);
        Give(Village, ResourceType.oil, 1);
        var cost = new PayResource(Match, true, 2, 0, false, true);
        Ask(cost);
        ClickOn(Farm);
        // The farm still has a second food, but food is used up as a kind. No hex is offered until
        // another kind is picked, and the button for food is off.
        Assert.Empty(Payment.GetAvaliableHexes());
        Assert.Equal(PlateState.Off, Payment.GetResourceButton(ResourceType.food)!.State);
        app.Click("Kinds/Oil");
        ClickOn(Village);
        Assert.Equal([ResourceType.food, ResourceType.oil], cost.ResourceBundles.Select(bundle => bundle.resourceType));
    }

    [Fact]
    public void Two_different_goods_are_ticked_off_on_the_factory_card()
    {
        Begin();
        Give(Farm, ResourceType.food, 1);
        Give(Village, ResourceType.oil, 1);
        // The card needs its player before it is added to the mat, and the hub is told afterwards
        // so that the section can be seen. The section must be chosen before its action is set.
        var card = new FactoryCard(13, Match);
        card.SetPlayer(Person);
        Person.matPlayer.AddFactoryCard(card);
        Hub.AddFactoryCard();
        Match.ChooseSection(MatPlayer.FactorySection);
        Match.actionManager.SetSectionAction(card.ActionTop, Hub.matPlayer, 0);
        app.Run(1.5f);
        ClickOn(Farm);
        app.Click("Kinds/Oil");
        ClickOn(Village);
        // The card shows three signs. The two goods tick the first and the last, and the one
        // between them stays as it was.
        Assert.Equal([true, false, true], Hub.matPlayer.matSection[MatPlayer.FactorySection].topActionPresenter.actionCost.Select(cost => cost.IsDone));
    }

    [Fact]
    public void On_a_phone_the_tapped_hex_says_what_it_can_give()
    {
        Begin(phone: true);
        Give(Farm, ResourceType.food, 1);
        Give(Farm, ResourceType.oil, 2);
        Give(Village, ResourceType.wood, 1);
        var cost = new PayResource(Match, false, 2, 0, false, true);
        Ask(cost);
        // With one kind on the hex the tap pays at once. The farm holds food and oil, so its tap
        // only opens the choice of kinds.
        ClickOn(Village);   // it holds one kind only
        ClickOn(Farm);
        app.Run(0.2f);
        app.Click("Kinds/Oil");
        Assert.Equal([ResourceType.wood, ResourceType.oil], cost.ResourceBundles.Select(bundle => bundle.resourceType));
    }

    [Fact]
    public void A_combat_card_stands_in_for_one_good()
    {
        Begin();
        Person.combatCards.Clear();
        Person.combatCards.AddRange([new(2), new(2), new(4)]);
        DownAction action = Start(DownActionType.Deploy, ResourceType.metal);
        app.Click("CombatCards/Cards/Card2");
        Assert.False(Hand.Object.ActiveInHierarchy);   // one card for each payment
        app.Click("Slots/Slot0");
        // Taking the card back out of the slot returns it to the hand, which can then be used
        // again for another card.
        Assert.Equal(3, Person.GetCombatCardsCount());
        app.Run(0.3f);
        app.Click("CombatCards/Cards/Card4");
        // Starts at 1 because the card has already paid for one metal. The farm held the full
        // price, so exactly one metal is left there.
        for (int i = 1; i < action.GetPayAction(0).Amount; i++) ClickOn(Farm);
        Assert.Equal([2, 2], Person.combatCards.Select(card => card.CombatBonus));
        Assert.Equal(1, Farm.resources[ResourceType.metal]);
        Assert.Same(Inputs.deployPresenter, Inputs.selectedPresenter);
    }

    [Fact]
    public void Cards_that_are_all_alike_are_paid_without_a_click()
    {
        Begin();
        Person.combatCards.Clear();
        Person.combatCards.AddRange([new(3), new(3), new(3)]);
        var cost = new PayCombatCard(Match, 2, 0, false, false);
        Ask(cost);
        // Whichever two of three equal cards are taken, the result is the same, so the first two
        // go without a question.
        Assert.Equal(Person.combatCards.Take(2), cost.Payment);
        Assert.False(Hand.Object.ActiveInHierarchy);
    }

    [Fact]
    public void Each_combat_card_pays_once()
    {
        Begin();
        Person.combatCards.Clear();
        Person.combatCards.AddRange([new(3), new(3), new(5)]);
        var cost = new PayCombatCard(Match, 2, 0, false, false);
        Ask(cost);
        app.Click("CombatCards/Cards/Card3");
        // Cards are named by their number, so both threes answer to the same path. The second
        // click has to take the other three and not count the first one twice.
        app.Click("CombatCards/Cards/Card3");
        Assert.Equal(Person.combatCards.Take(2), cost.Payment);
        Assert.False(Hand.Object.ActiveInHierarchy);
        var next = new PayCombatCard(Match, 1, 0, false, false);
        Ask(next);
        app.Click("CombatCards/Cards/Card5");
        // The five is still at index 2: these payments note their cards in Payment while the
        // player's list keeps all three.
        Assert.Equal([Person.combatCards[2]], next.Payment);
    }

    [Fact]
    public void A_key_plays_the_card_with_its_number()
    {
        Begin();
        Person.combatCards.Clear();
        Person.combatCards.AddRange([new(2), new(4), new(5)]);
        var cost = new PayCombatCard(Match, 1, 0, false, false);
        Ask(cost);
        app.KeyPress(Key.D3);
        // No card has the number 3, so the question stays open. If keys went by position, this one
        // would have played the five.
        Assert.NotNull(Asking);
        app.KeyPress(Key.D4);
        Assert.Equal(4, Assert.Single(cost.Payment!).CombatBonus);
    }

    [Fact]
    public void Where_people_share_the_device_the_hand_shows_its_backs_first()
    {
        Begin();
        Match.IsHotSeat = true;
        foreach (Player player in Match.GetPlayers()) player.IsHuman = true;
        // The device is handed over after everyone has become human, so that it is Person who
        // holds it when the hand is asked for.
        Hub.device.GiveTo(Person);
        Person.combatCards.AddRange([new(3), new(5)]);
        Ask(new PayCombatCard(Match, 1, 0, false, false));
        Assert.True(Hub.AmmoCardsInvisible());
        app.Click("CombatCards/Cover");
        Assert.False(Hub.AmmoCardsInvisible());
        // Moves the pointer off the hand, which turns the backs up again without another click.
        app.MoveTo(default);
        Assert.True(Hub.AmmoCardsInvisible());   // nobody left them open
    }

    [Fact]
    public void Who_does_not_pay_for_a_top_action_goes_on_with_the_bottom_one()
    {
        Begin();
        Person.combatCards.AddRange([new(2), new(3)]);
        var card = new FactoryCard(3, Match);   // a combat card for popularity
        card.SetPlayer(Person);
        Person.matPlayer.AddFactoryCard(card);
        Hub.AddFactoryCard();
        // Kept for the end: a price that was not paid must not bring the popularity either.
        int popularity = Person.Popularity;
        Match.ChooseSection(MatPlayer.FactorySection);
        Match.actionManager.SetSectionAction(card.ActionTop, Hub.matPlayer, -1);
        app.Run(0.5f);
        app.Click("PayCombatCard/Button");
        app.Run(0.3f);
        app.Click("EndActionWarning/Content/Answers/Yes");
        AssertNothingLeftOpen();
        // The top action counts as finished and none is in progress, so the turn can go on. Both
        // cards are still in the hand.
        Assert.Equal((true, false, popularity, 2), (Person.topActionFinished, Person.ActionInProgress, Person.Popularity, Person.combatCards.Count));
    }

    [Fact]
    public void Who_gives_the_coins_away_before_the_card_is_paid_goes_on_with_the_bottom_action()
    {
        Begin();
        Person.combatCards.AddRange([new(2), new(3)]);
        var card = new FactoryCard(1, Match);   // a coin and a combat card
        card.SetPlayer(Person);
        Person.matPlayer.AddFactoryCard(card);
        Hub.AddFactoryCard();
        Match.ChooseSection(MatPlayer.FactorySection);
        Match.actionManager.SetSectionAction(card.ActionTop, Hub.matPlayer, -1);
        app.Run(0.5f);
        // The coins vanish after the action has begun, when the card is the only thing still asked
        // for. Clicking it completes a price that can no longer be met, so the action ends and the
        // card stays in the hand.
        Person.Coins = 0;
        app.Click("CombatCards/Cards/Card2");
        AssertNothingLeftOpen();
        Assert.Equal((true, false, 2), (Person.topActionFinished, Person.ActionInProgress, Person.combatCards.Count));
    }

    [Theory]
    [InlineData("end")]
    [InlineData("undo")]
    [InlineData("load")]
    public void A_payment_that_is_broken_off_leaves_every_good_where_it_lay(string how)
    {
        Begin();
        Person.combatCards.Add(new(2));
        Start(DownActionType.Build, ResourceType.wood);
        // A click leaves this number alone until the price is complete, so it must be the same
        // after the break.
        int wood = Farm.resources[ResourceType.wood];
        ClickOn(Farm);
        // Each way starts from one wood set aside. Ending keeps the match and can be checked on
        // the farm at once. Undo loads the automatic save between the two calls that prepare and
        // restore the hub, while the last way leaves the whole loading to the hub. The checks
        // below hold for all three.
        switch (how)
        {
            case "end":
                Match.actionManager.BreakSectionAction(false);
                Assert.Equal((wood, wood), (Farm.resources[ResourceType.wood], Shown(Farm, ResourceType.wood)));
                break;
            case "undo":
                Hub.PrepareBeforeUndo();
                GameSavesManager.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE);
                Hub.AfterUndo();
                break;
            default:
                Assert.True(Hub.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE));
                break;
        }
        AssertNothingLeftOpen();
        Assert.False(Hand.Object.ActiveInHierarchy);
        Assert.Empty(Tests.Match.BoardAgreement.Differences());
    }
}
