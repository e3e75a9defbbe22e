/*
 * Checks what a device shows while the player at turn sits at another one and settles an encounter
 * or takes a factory card. The constructor starts an online match of two factions, sees to it that
 * the owner of this device is not the player at turn, and then loads the scene. Each test calls
 * the manager directly for the other player's moves, lets frames pass and looks at the scene
 * objects.
 */
using Velmor.GameLogic.Tests;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Messages;

namespace Velmor.Tests.Cards;

/// <summary>Somebody else decides at another device.</summary>
public sealed class WatchedCardTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    static GameController Hub => GameController.Instance;
    static GameManager Device => GameController.GameManager;

    public WatchedCardTests()
    {
        GameController.Game.CreateNewGameManager();
        Faction[] people = [Faction.Varuza, Faction.Rovuzu];
        Device.StartOnline(people[0], people, Faction.Vuveve);
        // The tests need an onlooker, so if the turn has fallen to the owner, the device goes to
        // the other faction.
        if (Device.PlayerCurrent == Device.PlayerOwner) Device.SetOwnerIdFromFaction(people[1]);
        MultiplayerController.Instance.StartMultiplayer(Device);
        app.Load("main_mobile");
        app.Run(1);
    }

    [Fact]
    public void An_encounter_turns_round_by_itself_shows_what_is_taken_and_leaves()
    {
        Player other = Device.PlayerCurrent!;
        GameHex hex = Device.gameBoard.hexMap.OfType<GameHex>().First(hex => hex.hasEncounter);
        other.character.position = hex;
        Device.ShowEncounterCard(5, (int)other.matFaction.faction);
        app.Run(0.5f);
        Assert.NotNull(app.Find("Encounter/Frame/Card/Sheet/Back"));
        Assert.EndsWith("is choosing", app.TextOf("Slips/Encounter/Texts/Line"));
        app.Run(1);
        for (int option = 1; option <= 3; option++) Assert.False(app.Get<Button>($"Encounter/Frame/Card/Sheet/Face/Option{option}").Interactable);
        // The pattern gives null both for a missing Close and for an inactive one, so either
        // passes.
        Assert.Null(Hub.encounterCardPresenter.Object.Find("Frame/Card/Sheet/Face/Close") is { ActiveInHierarchy: true } close ? close : null);

        Device.EncounterOption(1);
        // Options count from zero here and from one on the card: option 1 puts its tick on
        // Option2.
        Assert.NotNull(app.Find("Encounter/Frame/Card/Sheet/Face/Option2/Tick"));
        other.IsHuman = false;   // he has left, and a bot goes on for him
        new EncounterEndedMessage(hex.posX, hex.posY).Execute(Device);
        app.Frame();
        Assert.False(Hub.playersFactions.blockPassCoins);   // or no coin could be passed in the rest of the match
        Assert.False(Hub.encounterCardPresenter.Object.ActiveSelf);
        Assert.True(hex.encounterTaken);
    }

    [Fact]
    public void Factory_cards_lie_face_down_until_one_is_taken_and_leave_after_a_while()
    {
        SceneObject cards = Hub.factoryCardPresenter.Object;
        Device.OnShowEmptyCards(3);
        app.Run(1);
        Assert.Equal(3, cards.Find("Row")!.Transform.ChildCount);
        Device.AddFactoryCard(7, (int)Device.PlayerCurrent!.matFaction.faction, 1);
        app.Run(1);
        Assert.NotNull(app.Find("FactoryCards/Row/Card7"));
        // A second after it was taken the card still lies there; four more and the row is gone.
        app.Run(4);
        Assert.False(cards.ActiveSelf);
    }
}
