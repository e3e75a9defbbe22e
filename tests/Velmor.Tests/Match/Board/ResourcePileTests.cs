/*
 * Checks, in the loaded main_mobile scene, that the resource piles of one hex follow the counts in
 * the rules, at rest and while pieces are produced, paid or exchanged. The constructor waits until
 * ShowEnemyMoves has finished its animations, so a test starts with a quiet board. A test then
 * sets amounts in rules, starts an animation on hex, advances app, and reads the result through
 * Shown (the number on a pile) and Flying (the pieces in the air).
 */
namespace Velmor.Tests.Board;

public sealed class ResourcePileTests : IDisposable
{
    readonly TestApp app = new();
    readonly GameHexPresenter hex;
    readonly GameHex rules;

    public ResourcePileTests()
    {
        app.Load("main_mobile");
        app.RunUntil(ShowEnemyMoves.Instance.AllAnimationsFinished);
        rules = GameController.GameManager.gameBoard.hexMap[3, 3];
        hex = GameController.Instance.GetGameHexPresenter(rules);
    }

    public void Dispose() => app.Dispose();

    ResourcePresenter Pile(ResourceType type) => hex.GetResourcePresenter(type)!;
    /// <summary>
    /// Null stands for a pile that is missing or inactive, which keeps it apart from a visible pile
    /// with any number on it.
    /// </summary>
    string? Shown(ResourceType type) => hex.GetHexResourceData(type) is { resourceObject.ActiveSelf: true } pile ? pile.resourceCountInfo.Text : null;
    /// <summary>
    /// Single throws unless the scene has exactly one pool. The piece that serves as the pile
    /// itself is not among these children.
    /// </summary>
    static int Flying => Scenes.FindAll<ResourcesObjectPoolScript>().Single().Transform.Children.Count(piece => piece.Object.ActiveSelf);

    /// <summary>
    /// The redraw is what brings the amount to the screen. Tests that write to rules.resources
    /// afterwards without it leave the old number on the badge, for the animation to change.
    /// </summary>
    void Lay(ResourceType type, int amount)
    {
        rules.resources[type] = amount;
        GameController.Instance.gameBoardPresenter.UpdateStaticObjects();
    }

    [Fact]
    public void A_pile_shows_what_the_rules_have_and_nothing_when_it_is_empty()
    {
        Lay(ResourceType.oil, 12);
        Assert.Equal(("12", null), (Shown(ResourceType.oil), Shown(ResourceType.food)));
        Lay(ResourceType.oil, 0);
        Assert.Null(Shown(ResourceType.oil));
        Assert.Equal(("ResourceOilBasic", "ResourceOilAdv"), (Pile(ResourceType.oil).InfoBasic(), Pile(ResourceType.oil).InfoAdv()));
    }

    /// <summary>Drawn once without its place, a badge would cover the window.</summary>
    [Fact]
    public void The_number_of_a_pile_shown_in_the_middle_of_a_frame_is_small_at_once()
    {
        ResourcePresenter pile = Pile(ResourceType.metal);
        // The callback shows the pile in the middle of a frame, and RunUntil stops as soon as it
        // is active, before later frames could correct a wrong scale.
        Tweens.After(0.1f, () => pile.UpdateTempResource(2));
        app.RunUntil(() => pile.Object.ActiveSelf);
        Assert.InRange(pile.Object.GetInChildren<PileBadge>()!.Transform.WorldScale.X * PileBadge.Size.X, 0.1f, 3);
    }

    [Fact]
    public void The_first_produced_resource_becomes_the_pile_and_the_others_fall_on_it()
    {
        Vector3 place = Pile(ResourceType.metal).GetDefaultPosition();
        hex.UpdateTempResource(ResourceType.metal, increase: true);
        hex.ProduceAnimation(3, ResourceType.metal, enemyAction: false);
        app.Frame();
        Assert.True(Pile(ResourceType.metal).Transform.Position.Y > place.Y + 1);
        // One of the three is the pile itself, still more than 1 above its place, so 3 - 1 = 2
        // come from the pool.
        Assert.Equal(2, Flying);
        app.Run(1);
        Assert.True(Vector3.Distance(place, Pile(ResourceType.metal).Transform.Position) < 0.001f);
        // The badge reads 1 from the single UpdateTempResource call; the 3 given to
        // ProduceAnimation is not added to it.
        Assert.Equal(("1", 0, 0), (Shown(ResourceType.metal), Flying, hex.spawnResourceIndex));

        hex.UpdateTempResource(ResourceType.metal, increase: false);
        Assert.Null(Shown(ResourceType.metal));
        app.Run(1);
        Assert.Equal(0, Flying);
    }

    [Fact]
    public void A_replayed_gain_is_counted_when_the_last_piece_has_landed_and_then_the_replay_goes_on()
    {
        Lay(ResourceType.wood, 1);
        rules.resources[ResourceType.wood] = 2;   // one of the three was spent again
        // Three different counts tell where the badge gets its number: 1 was drawn, 2 is in the
        // rules, 3 is in the snapshot. It has to end at 3.
        rules.snapshotResourcesAfterTopAction = new() { [ResourceType.wood] = 3 };
        rules.skipTopActionPresentationUpdate = ShowEnemyMoves.Instance.animationInProgress = true;
        hex.ProduceAnimation(3, ResourceType.wood, enemyAction: true);
        app.Run(0.4f);
        Assert.Equal("1", Shown(ResourceType.wood));
        app.RunUntil(() => !ShowEnemyMoves.Instance.animationInProgress, 1);
        Assert.Equal(("3", 0, false), (Shown(ResourceType.wood), Flying, rules.skipTopActionPresentationUpdate));
    }

    [Fact]
    public void Paid_resources_leave_one_after_the_other()
    {
        Lay(ResourceType.food, 4);
        rules.resources[ResourceType.food] = 1;
        rules.skipDownActionPresentationUpdate = ShowEnemyMoves.Instance.animationInProgress = true;
        hex.PayResourcesAnimation(3, ResourceType.food, enemyAction: true);
        app.Run(1.3f);
        // At 1.3 s the payment is still running and at 1.6 s it is over, with 4 - 3 = 1 left on
        // the badge.
        Assert.True(ShowEnemyMoves.Instance.animationInProgress);
        app.Run(0.3f);
        Assert.Equal(("1", 0), (Shown(ResourceType.food), Flying));
        Assert.False(ShowEnemyMoves.Instance.animationInProgress || rules.skipDownActionPresentationUpdate);
    }

    [Fact]
    public void A_combat_card_that_pays_leaves_all_piles_alone()
    {
        Lay(ResourceType.oil, 3);
        Lay(ResourceType.food, 2);
        ShowEnemyMoves.Instance.animationInProgress = true;
        // Cards have no pile here, yet the call must still clear animationInProgress, or the
        // replay would wait for ever.
        hex.PayResourcesAnimation(1, ResourceType.combatCard, enemyAction: true);
        app.RunUntil(() => !ShowEnemyMoves.Instance.animationInProgress, 1);
        Assert.Equal(("3", "2"), (Shown(ResourceType.oil), Shown(ResourceType.food)));
    }

    [Fact]
    public void Loading_lowers_the_pile_at_once_and_unloading_raises_it_on_arrival()
    {
        Lay(ResourceType.oil, 5);
        rules.resources[ResourceType.oil] = 2;
        hex.ExchangeShowResourceMove(ResourceType.oil, default, fromUnit: false, 3, lastAnimation: false);
        // The badge drops to 5 - 3 = 2 before any frame has run, and a single flying piece stands
        // for all three.
        Assert.Equal(("2", 1), (Shown(ResourceType.oil), Flying));
        app.Run(2);

        rules.resources[ResourceType.oil] = 5;
        hex.ExchangeShowResourceMove(ResourceType.oil, default, fromUnit: true, 3, lastAnimation: false);
        Assert.Equal("2", Shown(ResourceType.oil));
        // Ends the flight without running a frame, so the arrival has to update the badge and
        // release the piece in this very call.
        hex.ForceResourceModelToFinishMove();
        Assert.Equal(("5", 0), (Shown(ResourceType.oil), Flying));
    }
}
