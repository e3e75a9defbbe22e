/*
 * Plays the produce action through the signs that stand over the hexes and through the slip that
 * counts what is left. Begin starts a match and Take chooses the action; the tests then click
 * signs or the slip and compare workers and goods with the counts taken beforehand. In these tests
 * a village yields new workers and the farm yields food. With the mouse a sign produces at once,
 * whereas on phones it only selects its hex and the slip's button produces.
 */
namespace Velmor.Tests.ActionInput;

public sealed class ProduceTests : InputTest
{
    /// <summary>
    /// Looks for the first village with one of the person's workers anew at each read. Tests that
    /// move or add workers should keep the result in a variable, since the answer may change.
    /// </summary>
    static GameHex Village => Person.matPlayer.workers.Select(worker => worker.position!).First(hex => hex.hexType == HexType.village);

    /// <summary>
    /// Single fails the test if the hex has no sign or more than one.
    /// </summary>
    static SceneObject SignOver(GameHex hex) => Scenes.FindAll<ProductionGridPresenter>().Single(grid => grid.AttachedHex!.GetGameHexLogic() == hex).Object;

    [Fact]
    public void Each_hex_produces_what_was_not_switched_off()
    {
        Begin();
        GameHex farm = Farm;
        int workers = Person.matPlayer.workers.Count, working = farm.GetOwnerWorkers().Count;
        Take(TopActionType.Produce);
        app.Run(0.5f);
        Assert.StartsWith("Produce: 2 hexes left", app.TextOf("Slips/Produce/Texts/Heading"));

        // Switching off one unit makes the farm yield one food less than it has workers: three
        // workers would bring two.
        app.Click(SignOver(farm).Find("Sized/Plate/Unit1")!);
        app.Click(SignOver(farm).Find("Sized/Plate/Produce")!);
        Assert.Equal(working - 1, farm.resources[ResourceType.food]);
        Assert.StartsWith("Produce: 1 hex left", app.TextOf("Slips/Produce/Texts/Heading"));

        app.Click("Slips/Produce/Button");   // the village is all that is left
        Assert.Equal(workers + 1, Person.matPlayer.workers.Count);
        AssertNothingLeftOpen();
        Assert.True(Person.topActionFinished);
    }

    [Fact]
    public void Seen_from_afar_no_sign_covers_another()
    {
        Begin();
        // Takes the farm and its neighbours, leaving out capitals and lakes, so that the signs
        // stand as close together as the board allows.
        GameHex[] land = [.. Farm.GetNeighboursAll().Where(hex => hex.hexType is not (HexType.capital or HexType.lake)), Farm];
        foreach (GameHex hex in land)
            for (int i = 0; i < 3; i++) Person.matPlayer.workers.Add(new Worker(Match, Person, 1, i) { position = hex });
        // The workers were put on the hexes directly, so ownership is worked out again before the
        // action looks for hexes that can produce.
        foreach (GameHex hex in land) hex.UpdateOwnership();
        Take(TopActionType.Produce);
        app.Run(2);
        CameraControler.Instance.Load(new(-8, 0.8f, 0));
        app.Run(0.5f);
        // Turns each plate into its corners on the screen, since signs that are apart in the world
        // may still overlap in the picture. Corners 0 and 2 are opposite ones and span the
        // rectangle.
        Vector3[][] signs = [.. Scenes.FindAll<ProductionGridPresenter>().Select(sign => sign.Object.Find("Sized/Plate")!.Rect.GetWorldCorners()
            .Select(Camera.Main!.WorldToScreen).ToArray())];
        Assert.NotEmpty(signs);
        // Two rectangles overlap when each begins before the other ends on both axes. A sign
        // overlaps itself, so exactly one match means that it covers no other. The comparison is
        // strict: spans of 0 to 10 and 10 to 20 only touch and do not count.
        foreach (Vector3[] sign in signs)
            Assert.Single(signs, other => other[0].X < sign[2].X && sign[0].X < other[2].X && other[0].Y < sign[2].Y && sign[0].Y < other[2].Y);
    }

    [Fact]
    public void Awards_wait_until_nothing_is_chosen_any_more()
    {
        Begin();
        Button award = app.Canvas.Add<Button>();
        Take(TopActionType.Produce);
        app.Run(0.5f);
        // The notice place refuses the award while hexes are still to be chosen. It accepts the
        // same button after the action has been ended and a moment has passed.
        Assert.False(NoticePlace.Take(award));
        Asking!.OnEndActionConfirmClicked();
        app.Run(1.5f);
        Assert.True(NoticePlace.Take(award));
    }

    [Fact]
    public void A_click_on_the_hex_itself_produces_there()
    {
        Begin();
        GameHex farm = Farm;
        int working = farm.GetOwnerWorkers().Count;
        Take(TopActionType.Produce);
        app.Run(0.5f);
        // Clicks the pixel over the middle of the hex instead of its sign, and the full yield must
        // come without any further step.
        app.Click(TestApp.PixelOf(VectorUtils.Vector2To3D(Hub.GetGameHexPresenter(farm).GetWorldPosition())));
        Assert.Equal(working, farm.resources[ResourceType.food]);
    }

    [Fact]
    public void The_mill_works_once_and_takes_no_hex_of_the_action()
    {
        Begin();
        GameHex farm = Farm;
        BuildMillOn(farm);
        ((GainProduce)Person.matPlayer.GetTopAction(TopActionType.Produce)!.GetGainAction(0)).MillProduce = true;
        int working = farm.GetOwnerWorkers().Count;
        Take(TopActionType.Produce);
        app.Run(0.5f);
        Assert.Contains("and your mill", app.TextOf("Slips/Produce/Texts/Heading"));
        app.Click(SignOver(farm).Find("Sized/Plate/Mill")!);
        // The mill adds one to the yield of the workers, so three workers would bring four food.
        // The farm has then produced, which leaves the village, and the heading no longer mentions
        // the mill.
        Assert.Equal(working + 1, farm.resources[ResourceType.food]);
        Assert.NotNull(Asking);   // the village is left
        Assert.Equal("Produce: 1 hex left", app.TextOf("Slips/Produce/Texts/Heading"));
    }

    [Fact]
    public void The_production_of_a_factory_card_has_no_use_for_the_mill()
    {
        Begin();
        GameHex farm = Farm;
        BuildMillOn(farm);
        int working = farm.GetOwnerWorkers().Count;
        // The step is built by hand and passed straight to the input handler, so no factory card
        // has to be dealt. The factory section is set as the current one before the input starts.
        var step = new GainProduce(Match, 1, 0, true, false);
        step.SetPlayer(Person);
        Person.currentMatSection = MatPlayer.FactorySection;
        HumanInputHandler.Instance.EnableInputForGainAction(step);
        app.Run(0.5f);
        Assert.Equal("Produce: 1 hex left", app.TextOf("Slips/Produce/Texts/Heading"));
        app.Click(SignOver(farm).Find("Sized/Plate/Produce")!);
        // The yield equals the number of workers, without the extra one of the mill, although the
        // mill stands on this hex.
        Assert.Equal(working, farm.resources[ResourceType.food]);
        AssertNothingLeftOpen();
    }

    /// <summary>
    /// A building is recorded twice, on its hex and in the player's list, and it refers back to
    /// both. All of these links have to agree.
    /// </summary>
    static void BuildMillOn(GameHex hex)
    {
        hex.Building = new(BuildingType.Mill, Match) { player = Person, position = hex };
        Person.matPlayer.buildings.Add(hex.Building);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void One_click_produces_on_every_hex_where_nothing_is_to_be_chosen(bool phone)
    {
        Begin(phone);
        GameHex farm = Farm;
        (int workers, int working) = (Person.matPlayer.workers.Count, farm.GetOwnerWorkers().Count);
        Take(TopActionType.Produce);
        app.Run(0.5f);
        // The slip's button covers the remaining hexes in one go: one new worker from the village
        // and one food for each worker on the farm, with the mouse as on phones.
        app.Click("Slips/Produce/Button");
        Assert.Equal((workers + 1, working), (Person.matPlayer.workers.Count, farm.resources[ResourceType.food]));
        AssertNothingLeftOpen();
    }

    /// <summary>After the village only goods are left.</summary>
    [Fact]
    public void Goods_wait_for_a_click_so_that_some_can_be_switched_off()
    {
        Begin();
        GameHex farm = Farm, village = Village;
        int working = farm.GetOwnerWorkers().Count;
        Take(TopActionType.Produce);
        app.Run(0.5f);
        app.Click(SignOver(village).Find("Sized/Plate/Produce")!);
        // Two seconds pass to show that the farm does not produce by itself, even though it is the
        // last hex. The unit switched off afterwards must still count.
        app.Run(2);
        app.Click(SignOver(farm).Find("Sized/Plate/Unit0")!);
        app.Click("Slips/Produce/Button");
        Assert.Equal(working - 1, farm.resources[ResourceType.food]);
        AssertNothingLeftOpen();
    }

    [Fact]
    public void On_phones_what_is_left_of_a_production_can_be_given_up()
    {
        Begin(phone: true);
        int workers = Person.matPlayer.workers.Count;
        GameHex farm = Farm;
        Take(TopActionType.Produce);
        app.Run(0.5f);
        app.Click(SignOver(farm).Find("Sized/Plate/Produce")!);
        app.Click("Slips/Produce/Button");
        // The farm has produced and the village has not. Closing the slip gives up the village, so
        // the number of workers stays as it was while the food is kept.
        app.Click("Slips/Produce/Close");
        app.Click("EndActionWarning/Content/Answers/Yes");
        Assert.Equal((workers, farm.GetOwnerWorkers().Count), (Person.matPlayer.workers.Count, farm.resources[ResourceType.food]));
        AssertNothingLeftOpen();
    }

    /// <summary>The same button then offers all that is left.</summary>
    [Fact]
    public void On_phones_a_double_tap_produces_on_one_hex()
    {
        Begin(phone: true);
        int workers = Person.matPlayer.workers.Count;
        GameHex farm = Farm;
        Take(TopActionType.Produce);
        app.Run(0.5f);
        app.Click(SignOver(farm).Find("Sized/Plate/Produce")!);
        app.Run(0.5f);
        // The point is kept because both taps must land on the same spot, whatever the button
        // offers by then.
        Vector2 button = TestApp.CentreOf(app.Find("Slips/Produce/Button"));
        app.Click(button);
        // A tenth of a second is short enough for the second tap to count as part of a double tap.
        // Were it taken as a tap of its own, the village would produce too and the number of
        // workers would rise.
        app.Run(0.1f);
        app.Click(button);
        app.Run(0.5f);
        Assert.Equal((workers, farm.GetOwnerWorkers().Count), (Person.matPlayer.workers.Count, farm.resources[ResourceType.food]));
    }

    [Fact]
    public void On_phones_the_slip_asks_how_much_each_tapped_hex_produces()
    {
        Begin(phone: true);
        GameHex farm = Farm, village = Village;
        (int workers, int working) = (Person.matPlayer.workers.Count, farm.GetOwnerWorkers().Count);
        Take(TopActionType.Produce);
        app.Run(0.5f);
        app.Click(SignOver(farm).Find("Sized/Plate/Produce")!);
        Assert.Equal("Produce food", app.TextOf("Slips/Produce/Texts/Heading"));
        // Lowers the farm's amount by one without producing. The choice has to survive the switch
        // to the village and back.
        app.Click("Slips/Produce/More/Less");

        app.Click(SignOver(village).Find("Sized/Plate/Produce")!);
        Assert.StartsWith("1<", app.TextOf("Slips/Produce/More/Counter"));
        Assert.Equal($"{working - 1}", SignOver(farm).Find("Sized/Plate/Produce/Amount")!.Get<Label>()!.Text);   // kept meanwhile
        // The village's amount goes from one to zero, so confirming it brings no worker but still
        // settles that hex.
        app.Click("Slips/Produce/More/Less");
        app.Click("Slips/Produce/Button");
        Assert.Equal(workers, Person.matPlayer.workers.Count);

        app.Click(SignOver(farm).Find("Sized/Plate/Produce")!);
        app.Click("Slips/Produce/Button");
        Assert.Equal(working - 1, farm.resources[ResourceType.food]);
        AssertNothingLeftOpen();
    }

    [Fact]
    public void The_player_says_which_village_gets_the_last_worker()
    {
        Begin();
        // Picks a second village and fills it with workers until a single one is left in the
        // supply. Two villages then compete for the last worker, which forces a choice.
        GameHex village = Village, other = Match.gameBoard.hexMap.OfType<GameHex>().First(hex => hex.hexType == HexType.village && hex != village);
        while (Person.matPlayer.IdleWorkersCount() > 1) Person.matPlayer.workers.Add(new Worker(Match, Person, 1, 0) { position = other });
        other.UpdateOwnership();
        // Moving the farm's workers away leaves the two villages as the only hexes in question.
        Farm.GetOwnerWorkers().ForEach(worker => worker.position = other);
        Take(TopActionType.Produce);
        app.Run(2);
        Assert.Equal("End action", app.Find("Slips/Produce/Button").Get<Button>()!.Label.Text);   // none that produces everywhere
        app.Click(SignOver(other).Find("Sized/Plate/Produce")!);
        // The supply is empty and the first village still has just its one worker, so the new one
        // went to the village that was clicked. With no worker left the action ends by itself.
        Assert.Equal((0, 1), (Person.matPlayer.IdleWorkersCount(), village.GetOwnerWorkers().Count));
        Assert.Null(Asking);
    }
}
