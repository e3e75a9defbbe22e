using System.Globalization;
using Velmor.GameLogic.Actions;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic;

/// <summary>Encounters and factory cards.</summary>
public partial class GameManager
{
    /// <summary>Whether the current player's character may take the encounter of its hex now.</summary>
    public bool CheckEncounter(bool show)
    {
        if (GameFinished || combatManager.GetBattlefields().Count > 0 || PlayerCurrent is not { } player || moveManager.IsPlayerMoving(player))
            return false;
        if (player.character.position is not { hasEncounter: true, encounterUsed: false })
            return false;
        if (show)
            EncounterGetEnabled?.Invoke();
        return true;
    }

    /// <summary>By ending the turn now the current player would lose an encounter. Online its card may still be on the way.</summary>
    public bool EncounterWaits => PlayerCurrent?.character.position is { hasEncounter: true, encounterTaken: false };

    /// <summary>The card stays for a second option after the one that is being played.</summary>
    public bool EncounterGoesOn => LastEncounterCard is { AmountChoosen: <= 1 } && PlayerCurrent?.matFaction.factionPerk == AbilityPerk.Meander;

    public EncounterCard? GetEncounterCard()
    {
        LastEncounterCard = encounterCards.GetCard();
        LastEncounterCard?.SetPlayer(PlayerCurrent!);
        PlayerCurrent!.EncountersVisited++;
        return LastEncounterCard;
    }

    public void OnEncounter()
    {
        EncounterButtonClicked?.Invoke();
        if (PlayerCurrent?.character.position is { } hex)
            hex.encounterUsed = true;
    }

    public bool CanPlayerDoEncounter(int number) => LastEncounterCard != null && LastEncounterCard.CanExecute(number);

    public bool EncounterIsBeignResolved() => LastEncounterCard != null;

    public void ChooseEncounterOption(int index) => OnActionSent(new EncounterOptionMessage(index));

    /// <summary>A player at another device drew an encounter.</summary>
    public void ShowEncounterCard(int cardId, int faction)
    {
        if (GetPlayerByFaction((Faction)faction) is not { } player)
            return;
        player.EncountersVisited++;
        // It came after the end of the turn, and lies open in nobody else's.
        if (player != PlayerCurrent)
            return;
        LastEncounterCard = new EncounterCard(cardId, this);
        LastEncounterCard.SetPlayer(player);
        ShowEncounter?.Invoke();
    }

    public void EncounterOption(int index) => ChooseOption?.Invoke(index);

    public void ClearLastEncounterCard()
    {
        if (LastEncounterCard == null || PlayerCurrent is not { } player)
            return;
        LastEncounterCard = null;
        if (player.character.position is { } hex)
        {
            hex.encounterTaken = true;
            if (this.ReportsStepsOf(player))
                OnActionSent(new EncounterEndedMessage(hex.posX, hex.posY));
        }
        EncounterClosed?.Invoke();
    }

    /// <summary>Whoever still stands on an encounter when a turn ends has had it.</summary>
    public void TakeEncountersUnderCharacters()
    {
        foreach (var player in players)
        {
            if (player.character.position is not { hasEncounter: true } hex)
                continue;
            hex.encounterUsed = hex.encounterTaken = true;
            hex.encounterAnimated = false;
        }
    }

    /// <summary>Whether the current player may take a factory card now.</summary>
    public bool CheckFactory(bool trigger)
    {
        if (FactoryCardsShown || combatManager.GetBattlefields().Count > 0 || PlayerCurrent is not { } player)
            return false;
        if (player.character.position is not { hexType: HexType.factory } || player.matPlayer.HasFactoryCard)
            return false;
        if (trigger)
        {
            FactoryCardsShown = true;
            FactoryGetEnabled?.Invoke();
        }
        return true;
    }

    public List<FactoryCard> GetFactoryCards() => factoryCards;

    public void OnGainFactoryCards() => GainedFactoryCards?.Invoke();

    /// <summary>Somebody looks at the offer who does not show it to us.</summary>
    public void OnShowEmptyCards(int amount) => ShowedEmptyCards?.Invoke(amount);

    public void FactoryCardChoose(int index) => CardChoosen?.Invoke(index);

    /// <summary>The offer as the server sent it.</summary>
    public void OnShowFactoryCards(List<string> cards)
    {
        var offer = cards.ConvertAll(id => new FactoryCard(int.Parse(id, CultureInfo.InvariantCulture), this));
        factoryCards.Clear();
        factoryCards.AddRange(offer);
        ShowedFactoryCards?.Invoke();
    }

    public void AddFactoryCard(int index)
    {
        FactoryCardsShown = false;
        var card = factoryCards[index];
        GiveFactoryCard(card, PlayerCurrent!);
        ReportFactoryCard(card, PlayerCurrent!);
        factoryCards.RemoveAt(index);
        if (IsMultiplayer && PlayerOwner != null)
            factoryCards.Clear();
    }

    /// <summary>A player at another device took a factory card.</summary>
    public void AddFactoryCard(int cardIndex, int faction, int positionIndex)
    {
        FactoryCardsShown = false;
        if (GetPlayerByFaction((Faction)faction) is not { } player)
            return;
        var card = new FactoryCard(cardIndex, this);
        GiveFactoryCard(card, player);
        CardAdded?.Invoke();
        ReportFactoryCard(card, player);
        if (PlayerOwner != null && (PlayerOwner != PlayerCurrent || SpectatorMode))
            ShowedFactory?.Invoke(cardIndex, positionIndex);
    }

    static void GiveFactoryCard(FactoryCard card, Player player)
    {
        card.SetPlayer(player);
        player.matPlayer.AddFactoryCard(card);
    }

    void ReportFactoryCard(FactoryCard card, Player player) => ReportLog(new FactoryLogInfo(this)
    {
        Type = LogInfoType.FactoryCardGain,
        PlayerAssigned = player.matFaction.faction,
        GainedFactoryCard = card,
        Character = player.character,
    }, true, ActionPositionType.Other);
}
