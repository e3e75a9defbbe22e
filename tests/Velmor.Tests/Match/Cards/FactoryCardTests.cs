/*
 * The choice of a factory card is tested here from the arrival at the factory to the new section
 * on the mat, along with undo, saving and loading. The tests make their own PersonsTurn, and most
 * of them either arrive by its shortcut or put the character on the factory in the middle of a
 * real move. That second way matters because the cards then open before the move is over, and the
 * bottom action has to wait for the choice. One test only shows what others see of the choice.
 */
using Common.GameSaves;
using static Velmor.Tests.Cards.PersonsTurn;

namespace Velmor.Tests.Cards;

public sealed class FactoryCardTests : IDisposable
{
    PersonsTurn turn = null!;

    public void Dispose() => turn.Dispose();

    static SceneObject Popup => Hub.factoryCardPresenter.Object;
    /// <summary>
    /// Null as long as the mat has no factory section, so it also tells whether a card has been
    /// taken at all.
    /// </summary>
    static int? Taken => Person.matPlayer.GetPlayerMatSection(MatPlayer.FactorySection)?.CardId;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_card_that_is_taken_becomes_the_fifth_section_of_the_mat(bool phone)
    {
        turn = new(phone: phone);
        turn.Arrive(Rules.gameBoard.factory);
        turn.App.Run(0.5f);
        Assert.False(TestApp.CanBeClicked(Popup.Find("Row")!.Transform.GetChild(0).Object));   // the factory is seen first
        turn.App.Run(1.2f);
        // Noted before the choice, as the taken card leaves the list: 4 cards become 3.
        int[] offer = [.. Rules.factoryCards.Select(card => card.CardId)];
        Assert.Equal(4, offer.Length);
        Assert.False(Hub.endTurnButton.Interactable);

        if (!phone) Hub.MinimizePlayerMat();
        turn.App.Run(0.5f);
        turn.App.Click($"FactoryCards/Row/Card{offer[2]}/Sheet/Take");
        // A second choice after the click must be ignored; otherwise only 2 cards would be left
        // and the mat might hold the wrong one.
        Hub.factoryCardPresenter.ChooseCard(0);   // too late
        turn.App.Run(1);
        Assert.Equal(offer[2], Person.matPlayer.GetPlayerMatSection(MatPlayer.FactorySection)!.CardId);
        Assert.Equal(3, Rules.factoryCards.Count);
        Assert.Equal(5, Hub.matPlayer.matSection.Count);
        MatPlayerSectionPresenter factory = Hub.matPlayer.matSection[MatPlayer.FactorySection];
        Assert.InRange(factory.inside.Alpha, 0, 0.5f);   // for the next turn
        Assert.NotEqual(true, factory.downActionPresenter.actionLabel?.ActiveSelf);   // the mat is low
        Assert.False(Popup.ActiveInHierarchy);
        Assert.True(Hub.endTurnButton.Interactable);
        Assert.False(MapDarkness.Instance.pools.IsActive);
        // Nothing of the taken card may stay behind beside the popup.
        Assert.Null(Popup.Parent!.Find($"Card{offer[2]}"));
    }

    [Fact]
    public void A_choice_that_is_taken_back_is_made_anew()
    {
        turn = new();
        turn.Arrive(Rules.gameBoard.factory);
        // Stores the state in which the cards lie open, which is the one that Undo returns to.
        Hub.undoController.PushToStack();
        int[] offer = [.. Rules.factoryCards.Select(card => card.CardId)];
        Take(offer[0]);
        Hub.undoController.Undo();
        turn.App.RunUntil(() => !Hub.GameIsLoaded);
        Take(offer[1]);

        void Take(int card)
        {
            Hub.MinimizePlayerMat();
            turn.App.Run(2);
            // On the second call this proves that the undo took the first card off the mat again.
            Assert.Null(Taken);
            turn.App.Click($"FactoryCards/Row/Card{card}/Sheet/Take");
            turn.App.Run(1);
            Assert.Equal(card, Taken);
        }
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(true, true)]
    public void The_way_to_the_factory_is_taken_back_and_nothing_of_the_turn_before(bool phone, bool drivesWorkersAway)
    {
        turn = new(phone: phone);
        turn.App.KeyPress(Key.Space);
        turn.App.Run(2);
        // Makes this turn's state differ from the one before, so an undo that reaches too far back
        // would not match start.
        Person.Coins++;
        Hub.undoController.PushToStack();   // the next turn begins
        string start = GameController.Game.SaveToString();
        turn.App.Click(Hub.matPlayer.matSection.Single(section => section.topActionPresenter.actionType == TopActionType.MoveGain)
            .topActionPresenter.gainActionButton[0].Object);
        turn.App.Run(0.5f);
        turn.App.Click(Scenes.FindAll<Slip>().Single(slip => slip.IsShown).Button.Object);
        turn.App.Run(1);
        Person.character.position = Rules.gameBoard.factory;
        if (drivesWorkersAway)
        {
            Hub.UpdateStats(true, false);   // the cards open in the midst of the move
            // The card is chosen while the move is still running, so no bottom action may be
            // enabled until the move has ended.
            Hub.factoryCardPresenter.ChooseCard(0);
            Assert.DoesNotContain(Hub.matPlayer.matSection, section => section.downActionPresenter.actionEnabled[0]);   // a battle may wait
        }
        HumanInputHandler.Instance.GetSelectedPresenter()!.OnActionEnded();
        turn.App.Run(2);
        // Without workers driven away the cards open only now, at the end of the move. With them
        // the choice is already made, the popup stays closed and a bottom action is free.
        Assert.NotEqual(drivesWorkersAway, Popup.ActiveInHierarchy);
        Assert.Equal(drivesWorkersAway, Hub.matPlayer.matSection.Exists(section => section.downActionPresenter.actionEnabled[0]));
        Hub.KeepTurn();
        string kept = File.ReadAllText(Path.Combine(Folders.Persistent, "Saves", GameSavesManager.AUTOMATIC_SAVE_FILE));
        // The kept file has to contain the present state, with the character at the factory, and
        // yet one undo leads back to start.
        Assert.Contains(GameController.Game.SaveToString(), kept);   // who is cut off before the cards has not lost the way to them
        turn.App.Click("Undo");
        Assert.Equal(start, GameController.Game.SaveToString());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Cards_that_open_in_the_midst_of_a_move_are_chosen_before_the_mat_can_be_used(bool phone)
    {
        turn = new(phone: phone);
        turn.App.KeyPress(Key.Space);
        turn.App.Run(1);
        int section = Enumerable.Range(0, MatPlayer.FactorySection)
            .First(id => Person.matPlayer.GetPlayerMatSection(id)!.ActionTop!.Type == TopActionType.MoveGain);
        Rules.ChooseSection(section);
        Rules.actionManager.SetSectionAction(Person.matPlayer.GetPlayerMatSection(section)!.ActionTop!, Hub.matPlayer, 0);
        Person.character.position = Rules.gameBoard.factory;
        // Opens the cards while the move is still selected; the move is ended right after it with
        // the choice still pending.
        Hub.UpdateStats(true, false);   // as when workers have been driven away there
        HumanInputHandler.Instance.GetSelectedPresenter()!.OnActionEnded();
        turn.App.Run(3);
        Assert.True(Popup.ActiveInHierarchy);
        Assert.False(Hub.ChosenSection!.downActionPresenter.actionEnabled[0]);
        if (phone) Assert.Equal(BottomBar.BottomBarState.Hidden, BottomBar.Instance.State);

        // The choice is what frees the bottom action, and on the phone it also brings the hidden
        // bottom bar back.
        Hub.factoryCardPresenter.ChooseCard(0);
        turn.App.Run(1);
        Assert.True(Hub.ChosenSection!.downActionPresenter.actionEnabled[0]);
        if (phone) Assert.Equal(BottomBar.BottomBarState.Visible, BottomBar.Instance.State);
    }

    [Fact]
    public void A_choice_that_was_open_when_the_match_was_saved_is_open_again_after_loading()
    {
        turn = new();
        turn.Arrive(Rules.gameBoard.factory);
        GameSavesManager.SaveGame(2, "Factory", GameLogic.Services.GameServices.CurrentGame!.GetGameId());
        Assert.True(Hub.LoadGame(GameSavesManager.GetSaveSlotName(2)));
        // The keys are pressed only after loading has finished and the popup is back.
        turn.App.RunUntil(() => !Hub.GameIsLoaded);
        turn.App.Run(1);
        Assert.True(Popup.ActiveInHierarchy);
        // With 4 cards on offer the key for an eighth must do nothing, while the key for the first
        // takes a card.
        turn.App.KeyPress(Key.D8);   // so many do not lie there
        turn.App.KeyPress(Key.D1);
        Assert.NotNull(Person.matPlayer.GetPlayerMatSection(MatPlayer.FactorySection));
        Assert.False(Popup.ActiveInHierarchy);
    }

    [Fact]
    public void Others_see_the_backs_and_then_the_card_that_was_taken()
    {
        turn = new();
        Hub.factoryCardPresenter.ShowEmptyCards(3);
        Hub.factoryCardPresenter.ShowCard(7, 1);
        turn.App.Run(1);
        Assert.NotNull(turn.App.Find("FactoryCards/Row/Card7"));
        // The shown card takes the place of one of the 3 backs and is not added as a fourth.
        Assert.Equal(3, turn.App.Find("FactoryCards/Row").Transform.ChildCount);
        Hub.factoryCardPresenter.Clear();
        Assert.False(Popup.ActiveInHierarchy);
    }
}
