/*
 * Shows encounter, factory and objective cards in a match. Each entry goes through AddInTurn,
 * which holds it back until the camera's flight at the start of the turn is over. The helpers put
 * the wanted card into the match's own data first and then let the card presenter show it from
 * there.
 */
namespace Velmor;

public static partial class Gallery
{
    static void AddCards()
    {
        AddInTurn("EncounterBack", hub => MeetEncounter(hub, 5));
        AddInTurn("Encounter", hub =>
        {
            MeetEncounter(hub, 5);
            // Set after the card has got its options, so the texts and colours must be updated for
            // the new number of coins.
            GameController.GameManager.PlayerCurrent!.Coins = 3;
            hub.encounterCardPresenter.UpdateTextAndColors();
            hub.encounterCardPresenter.RevealAnimation();
            hub.encounterCardPresenter.GrayOutOption(0);
        });
        AddInTurn("EncounterSmall", hub =>
        {
            MeetEncounter(hub, 29);
            hub.encounterCardPresenter.Minimize();
        });
        AddInTurn("EncounterPlayed", hub =>
        {
            MeetEncounter(hub, 14);
            hub.encounterCardPresenter.RevealAnimation();
            // The card has to be turned over before an option is chosen.
            hub.encounterCardPresenter.ChooseOption(1);
        });
        AddInTurn("FactoryCards", _ => OfferFactoryCards(5));
        AddInTurn("FactoryCardsEight", _ => OfferFactoryCards(8));
        AddInTurn("FactoryCardBacks", hub =>
        {
            hub.factoryCardPresenter.ShowEmptyCards(4);
            hub.factoryCardPresenter.ShowCard(7, 1);
        });
        AddInTurn("Objective", hub => ShowObjective(hub, 13, ObjectiveCard.ObjectiveStatus.Open));
        AddInTurn("ObjectiveCompleted", hub => ShowObjective(hub, 3, ObjectiveCard.ObjectiveStatus.Completed));
    }

    static void ShowObjective(GameController hub, int card, ObjectiveCard.ObjectiveStatus status)
    {
        Player player = GameController.GameManager.PlayerCurrent!;
        player.objectiveCards[0] = new(GameController.GameManager, card, status);
        // The new card does not know its player yet, and must before slot 0 is shown below.
        player.objectiveCards[0].SetPlayer(player);
        hub.ShowObjectiveCurrentPlayer(0);
    }

    static void OfferFactoryCards(int count)
    {
        GameManager match = GameController.GameManager;
        // Emptied first, so the offer holds only the cards listed here. A count of 5 takes 2, 10,
        // 13, 16 and 8; a count above eight still gives eight.
        match.factoryCards.Clear();
        match.factoryCards.AddRange(((int[])[2, 10, 13, 16, 8, 1, 7, 14]).Take(count).Select(card => new FactoryCard(card, match)));
        GameController.Instance.factoryCardPresenter.SetCards();
    }

    /// <summary>For what flies the camera: not before the turn's own flight is over.</summary>
    static void AddInTurn(string name, Action<GameController> open) => AddInMatch(name, hub => Tweens.After(1.2f, () => open(hub)));

    /// <summary>The current player's character stands on an encounter and has drawn this card.</summary>
    public static void MeetEncounter(GameController hub, int card)
    {
        GameManager match = GameController.GameManager;
        Player player = match.PlayerCurrent!;
        // Cast makes the two-dimensional map searchable, and the pattern also passes over its
        // empty cells. If every encounter has been used, First throws.
        player.character.position = match.gameBoard.hexMap.Cast<GameHex>().First(hex => hex is { hasEncounter: true, encounterUsed: false });
        hub.gameBoardPresenter.UpdateBoard(true, true);
        match.ShowEncounterCard(card, (int)player.matFaction.faction);
        // ShowEncounterCard has to run before this, since LastEncounterCard is read from the match
        // afterwards. The card stays on its back until the caller reveals it.
        hub.encounterCardPresenter.SetOptions(match.LastEncounterCard!);
    }
}
