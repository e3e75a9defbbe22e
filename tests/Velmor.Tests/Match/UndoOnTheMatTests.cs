/*
 * Checks steps back the way a person makes them, with clicks on mat, cards and the Undo button.
 * The first class writes down the visible scene as text, performs an action, takes it back and
 * demands the same text. The second lets the person arrive on a hex with an encounter or on the
 * factory, answers the card and compares card, offer and saved match after the step back. Both
 * write the undo mode to the match and then call UpdateUndoType, since the controller has to be
 * told of the change.
 */
using Common.GameSaves;
using Velmor.Tests.Cards;

namespace Velmor.Tests.Match;

/// <summary>Steps taken back with the mouse, in the midst of a turn.</summary>
public sealed class UndoOnTheMatTests : IDisposable
{
    /// <summary>
    /// Created in the test, because the theory decides between phone and desktop; it has to come
    /// first there, as Dispose uses it in any case.
    /// </summary>
    TestApp app = null!;

    public void Dispose() => app.Dispose();

    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;
    static Player Person => Match.players.First(player => player.IsHuman);
    /// <summary>
    /// Finds the section by its top action and not by its place on the mat. Single throws unless
    /// exactly one section has it.
    /// </summary>
    static MatPlayerSectionPresenter SectionWith(TopActionType type) =>
        Hub.matPlayer.matSection.Single(section => section.topActionPresenter.actionType == type);

    /// <summary>What a person sees of mat, numbers, tabs, slips and log.</summary>
    static string Picture()
    {
        var seen = new System.Text.StringBuilder();
        // A root that is missing or hidden adds nothing to the text, so its coming or going shows
        // up as a difference.
        foreach (string root in (string[])["PlayerMat", "PlayerStats", "EndTurnCorner", "Slips", "PlayerTabs", "Log", "PlayerOrder", "TurnCounter"])
            Describe(Scenes.FindObject(root), 0);
        return seen.ToString();

        void Describe(SceneObject? at, int depth)
        {
            // Floating and GainNotice are left out together with their children, so the comparison
            // does not depend on them.
            if (at is not { ActiveInHierarchy: true } || at.Name is "Floating" or "GainNotice") return;
            seen.Append(' ', depth).Append(at.Name);
            // Each object gives one line, indented by its depth: a label "Trade" on an object
            // Title at depth 2 becomes two spaces, Title and "Trade" in quotes. Sprite name and on
            // or off follow where there is an image or a button.
            if (at.Get<Label>() is { } label) seen.Append(" \"").Append(label.Text).Append('"');
            if (at.Get<Image>() is { } image) seen.Append(' ').Append(image.Sprite?.Name);
            if (at.Get<Button>() is { } button) seen.Append(button.Interactable ? " on" : " off");
            seen.Append('\n');
            foreach (Transform child in at.Transform.Children) Describe(child.Object, depth + 1);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Each_step_back_shows_the_match_as_it_was(bool phone)
    {
        app = new(phone);
        app.Load("main_mobile");
        Match.UndoType = UndoTypes.Unlimited;
        Hub.undoController.UpdateUndoType();
        app.Run(2);
        app.KeyPress(Key.Space);
        // Set before the first picture, so that all pictures show a match with the same setting.
        // The comparison relies on the order of GainType; values after CombatCard stay untouched.
        foreach (GainType gain in Enum.GetValues<GainType>().Where(gain => gain <= GainType.CombatCard)) Person.automaticGain[gain] = true;
        app.Run(1);
        string start = Picture();

        Choose(SectionWith(TopActionType.Bolster), "Bolster0");
        string afterBolster = Picture();
        // Without this the comparison after the step back would also hold if the clicks had done
        // nothing.
        Assert.NotEqual(start, afterBolster);
        app.Click("Undo");
        app.Run(2);
        // The step back brings the banner of the turn again; it must be gone before the picture
        // can equal the first one.
        app.KeyPress(Key.Space);
        app.Run(1);
        Assert.Equal(start, Picture());

        Choose(SectionWith(TopActionType.Trade), "Trade0");
        // Trade stops halfway and waits for input with a presenter selected. The step back has to
        // drop that selection too, not only restore the numbers.
        Assert.NotNull(HumanInputHandler.Instance.GetSelectedPresenter());
        app.Click("Undo");
        app.Run(2);
        app.KeyPress(Key.Space);
        app.Run(1);
        Assert.Null(HumanInputHandler.Instance.GetSelectedPresenter());
        Assert.Equal(start, Picture());
    }

    void Choose(MatPlayerSectionPresenter section, string slip)
    {
        app.Click(section.topActionPresenter.gainActionButton[0].Object);
        // The slip appears only after the click on the mat, so it gets time before its button is
        // clicked.
        app.Run(0.5f);
        app.Click($"{slip}/Button");
        app.Run(1);
    }
}

/// <summary>Encounters and factory cards that are taken back.</summary>
public sealed class UndoOfCardsTests : IDisposable
{
    readonly PersonsTurn turn = new();

    public void Dispose() => turn.Dispose();

    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;
    static Player Person => Match.PlayerCurrent!;

    void Arrive(GameHex hex)
    {
        turn.App.Run(1);
        turn.App.KeyPress(Key.Space);
        Match.UndoType = UndoTypes.Unlimited;
        Hub.undoController.UpdateUndoType();
        turn.Arrive(hex);
        Hub.undoController.PushToStack();   // as the end of the move does
        // Undo stays locked while an encounter card lies open. On the factory there is none, so
        // the button is free at once.
        Hub.undoController.TriggerUndoInteractivityChange(Match.LastEncounterCard == null);
        turn.App.Run(1);
    }

    void Undo()
    {
        Assert.True(Hub.undoController.undoButton.Interactable);
        turn.App.Click("Undo");
        turn.App.Run(2);
    }

    [Fact]
    public void An_encounter_that_was_answered_lies_open_again_with_the_same_card()
    {
        GameHex hex = Match.gameBoard.hexMap.Cast<GameHex>().First(static hex => hex is { hasEncounter: true, encounterUsed: false });
        Arrive(hex);
        int card = Match.LastEncounterCard!.CardId, coins = Person.Coins;
        // Taken while the card lies open and unanswered, which is the state the step back has to
        // reach.
        string before = GameController.Game.SaveToString();
        turn.App.Click("Encounter/Frame/Card/Sheet/Back");
        turn.App.Run(0.5f);
        turn.App.Click("Encounter/Frame/Card/Sheet/Face/Close");
        turn.App.Run(0.1f);
        turn.App.Click("EndEncounter/Content/Answers/Yes");
        turn.App.Run(1);
        Assert.True(Person.character.position!.encounterTaken);
        Hub.SaveGame();   // as a step back to here, or the next turn, does
        Undo();
        Assert.Equal(card, Match.LastEncounterCard!.CardId);
        Assert.Equal(coins, Person.Coins);
        Assert.True(Hub.encounterCardPresenter.Object.ActiveInHierarchy);
        Assert.DoesNotContain(Hub.matPlayer.matSection, section => section.downActionPresenter.actionEnabled[0]);   // the card comes first
        Assert.Equal(before, GameController.Game.SaveToString());

        Assert.True(Hub.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE));   // whoever leaves now finds the beginning of the turn
        turn.App.Run(2);
        // Looks the hex up by its position in the map as loaded; the variable still holds the one
        // found before loading.
        Assert.False(Match.gameBoard.hexMap[hex.posX, hex.posY].encounterTaken);
    }

    [Fact]
    public void A_factory_card_that_was_taken_is_offered_again()
    {
        Arrive(Match.gameBoard.factory);
        turn.App.Run(2);
        // Copied to an array before a card is taken, since the match's own list changes. Taking
        // the second card also checks that it returns to its old place, as the sequences are
        // compared in order.
        int[] offer = [.. Match.factoryCards.Select(card => card.CardId)];
        turn.App.Click($"FactoryCards/Row/Card{offer[1]}/Sheet/Take");
        turn.App.Run(1);
        // The card taken adds a fifth section to the four of the mat, and the step back must
        // remove it.
        Assert.Equal(5, Hub.matPlayer.matSection.Count);
        Undo();
        Assert.Equal(offer, Match.factoryCards.Select(card => card.CardId));
        Assert.Equal(4, Hub.matPlayer.matSection.Count);
        Assert.True(Hub.factoryCardPresenter.Object.ActiveInHierarchy);
    }
}
