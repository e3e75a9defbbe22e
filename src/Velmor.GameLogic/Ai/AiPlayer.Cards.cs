/*
 * Settles what the character meets where it stands: first an encounter, then a factory card, then
 * a faction token. HandleEncounterAndFactory picks the routine for the bot's difficulty, and both
 * routines share the same helpers. Where cards come from the server, the first call only raises
 * WaitingForCard and sends the request; a later call finds the card and carries on. An option is
 * chosen in the game manager first, then handed to the action manager, and only then are its gains
 * carried out.
 */
using System.Globalization;
using Velmor.GameLogic.Actions;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic;

/// <summary>What the bot's character finds on its way: encounters, factory cards and places for faction tokens.</summary>
public partial class AiPlayer
{
    /// <summary>A device with a seat gets its cards from the server, so its bot has to ask for them and wait.</summary>
    bool GetsCardsFromServer => gameManager is { IsMultiplayer: true, PlayerOwner: not null };

    public void HandleEncounterAndFactory()
    {
        if (IsHard)
            HandleEncounterAndFactoryAdvanced();
        else
            HandleEncounterAndFactoryBasic();
        // This also runs when the routine above has stopped to wait for a card, so placing a token
        // must not depend on the encounter being closed.
        PlaceFactionToken();
    }

    public void HandleEncounterAndFactoryBasic()
    {
        // False means that the card is still to come, and the factory has to wait with it. True
        // with a null card means no encounter, and the factory is next.
        if (!TryGetEncounter(out var card))
            return;
        if (card != null)
        {
            if (gameManager.IsServer)
                ReportEncounter(card);
            TakeFreeOption(card);
            var options = new ResourceOptions(card);
            TakeSecondOption(card, options, prefersLast: true);
            CloseEncounter();
        }
        TakeFactoryCard();
    }

    public void HandleEncounterAndFactoryAdvanced()
    {
        if (!TryGetEncounter(out var card))
            return;
        if (card != null)
        {
            ReportEncounter(card);
            var options = new ResourceOptions(card);
            // Either the paid or the free option is taken as the first one, never both.
            if (!TryPaidOption(card, options))
                TakeFreeOption(card);
            TakeSecondOption(card, options, prefersLast: MatType == PlayerMatType.Agricultural);
            CloseEncounter();
        }
        TakeFactoryCard();
    }

    /// <summary>Whether the gain brings resources that the bot wants and can pay for.</summary>
    public bool CanGetResourcesFromEncounter(SectionAction section, int gainId)
    {
        // FindResourceGain gives -1 when an option brings no resources, so its result can be
        // passed in unchecked.
        if (gainId < 0 || gainId >= section.gainActionsCount)
            return false;
        // A fixed resource must be in demand, while a free choice only needs some resource to be
        // wanted at all; a combat card as highest priority stands for none. Both must be payable,
        // and other kinds of gain do not count.
        return section.GetGainAction(gainId) switch
        {
            GainResource gain => strategicAnalysis.resourceDemandPriority.GetValueOrDefault(gain.ResourceToGain) > 0 && section.CanPlayerPayActions(),
            GainAnyResource => strategicAnalysis.resourceHighestPriority != ResourceType.combatCard && section.CanPlayerPayActions(),
            _ => false,
        };
    }

    /// <summary>
    /// Makes the choices that a gain needs before the action manager can execute it, with
    /// everything placed on the character's hex. Kinds not listed are left as they are.
    /// </summary>
    public void PrepareEncounterAction(GainAction action)
    {
        var hex = player.character.position;
        switch (action)
        {
            case GainStat stat:
                stat.ChooseAmount(stat.Amount);
                break;
            case GainAnyResource any:
                var wanted = strategicAnalysis.resourceHighestPriority;
                // Oil is the fallback when the analysis wants no resource.
                any.AddResourceToField(wanted != ResourceType.combatCard ? wanted : ResourceType.oil, hex, any.Amount);
                break;
            case GainResource resource:
                resource.SetDestinationAmount(hex, resource.Amount);
                break;
            case GainUpgrade upgrade:
                AiActions[0].SetUpgradeActions(this, upgrade);
                break;
            case GainWorker workers:
                // More workers would make every production dearer.
                workers.SetLocationAndWorkersAmount(hex, 0);
                break;
            case GainPeekCombatCards look:
                // Takes the first other player in the list; First throws if there is none.
                look.SetFaction(gameManager.players.First(other => other != player).matFaction.faction);
                break;
        }
    }

    /// <summary>Gives the card of an encounter that waits; false while the server still has to deal it.</summary>
    bool TryGetEncounter(out EncounterCard? card)
    {
        card = null;
        // A card already dealt still counts as an open encounter, even if the check on the hex no
        // longer reports one.
        if (!gameManager.CheckEncounter(false) && gameManager.LastEncounterCard == null)
            return true;
        if (!GetsCardsFromServer)
        {
            card = gameManager.GetEncounterCard();
        }
        else if (gameManager.LastEncounterCard == null)
        {
            // First of two calls: the request goes out and the caller stops. The next call finds
            // LastEncounterCard filled and clears the flag.
            WaitingForCard = true;
            gameManager.OnEncounter();
            return false;
        }
        else
        {
            WaitingForCard = false;
            card = gameManager.LastEncounterCard;
        }
        return true;
    }

    void ReportEncounter(EncounterCard card) => gameManager.OnActionSent(new EncounterCardMessage(card.Serialize(), (int)Faction));

    /// <summary>
    /// Takes the first option without checking costs. Destinations are set before the option
    /// reaches the action manager, because its resource gains need a hex by then.
    /// </summary>
    void TakeFreeOption(EncounterCard card)
    {
        var option = card.GetAction(0);
        for (var index = 0; index < option.gainActionsCount; index++)
        {
            if (option.GetGainAction(index) is GainResource gain)
                gain.SetDestinationAmount(player.character.position, gain.Amount);
        }
        gameManager.ChooseEncounterOption(0);
        gameManager.actionManager.SetSectionAction(option, null, 0);
        // The resources have been asked for, and their hex is chosen already.
        if (gameManager.actionManager.SectionActionSelected())
            gameManager.actionManager.PrepareNextAction();
    }

    /// <summary>One mat pays for resources or popularity rather than take what is free.</summary>
    bool TryPaidOption(EncounterCard card, ResourceOptions options)
    {
        // For other combinations of faction and mat this gives false, and the caller takes the
        // free option instead.
        if ((Faction, MatType) is not (Faction.Vuveve, PlayerMatType.Industrial))
            return false;
        var option = card.GetAction(1);
        if (CanGetResourcesFromEncounter(option, options.Second))
        {
            TakeOption(card, 1);
            return true;
        }
        // Without useful resources, the second option is still worth paying for if popularity is
        // its only gain.
        if (option.gainActionsCount != 1 || option.GetGainAction(0) is not GainPopularity || !option.CanPlayerPayActions())
            return false;
        gameManager.ChooseEncounterOption(1);
        gameManager.actionManager.SetSectionAction(option, null, 0);
        return true;
    }

    /// <summary>Wanderers may take two options.</summary>
    void TakeSecondOption(EncounterCard card, ResourceOptions options, bool prefersLast)
    {
        if (player.matFaction.factionPerk != AbilityPerk.Meander || GetsCardsFromServer || MatType == PlayerMatType.Patriotic || gameManager.GameFinished)
            return;
        // The third option wins if it brings resources and the second does not, or if both do and
        // the last is preferred. With resource gains at 0 and 1, prefersLast gives option 2 with
        // gain 1, otherwise option 1 with gain 0. If neither has any, the gain is -1 and the
        // method ends.
        var (index, gain) = options.Third >= 0 && (options.Second < 0 || prefersLast) ? (2, options.Third) : (1, options.Second);
        if (gain < 0)
            return;
        var option = card.GetAction(index);
        if (MatType == PlayerMatType.Industrial && option.GetNumberOfPayActions() > 0 && option.GetPayAction(0) is PayPopularity)
            return;
        // Only the option picked above is tested; if it is unwanted or too dear, the other one is
        // not tried.
        if (CanGetResourcesFromEncounter(option, gain))
            TakeOption(card, index);
    }

    void TakeOption(EncounterCard card, int index)
    {
        var option = card.GetAction(index);
        gameManager.ChooseEncounterOption(index);
        gameManager.actionManager.SetSectionAction(option, null, 0);
        for (var id = 0; id < option.gainActionsCount; id++)
        {
            var gain = option.GetGainAction(id);
            // The action manager moves on once for each gain prepared here, so a gain that is
            // unavailable or handled automatically must skip that step too.
            if (!gain.GainAvaliable() || player.automaticGain.ContainsKey(gain.GetGainType()))
                continue;
            PrepareEncounterAction(gain);
            gameManager.actionManager.PrepareNextAction();
        }
    }

    void CloseEncounter()
    {
        if (player.character.position is { } hex)
            hex.encounterUsed = hex.encounterTaken = true;
        // A card left behind would count as an open encounter the next time TryGetEncounter is
        // asked.
        gameManager.ClearLastEncounterCard();
    }

    void TakeFactoryCard()
    {
        // While battles are pending the card is left alone; FinishTurnAfterBattle comes back here
        // once they are fought.
        if (player.character.position is not { hexType: HexType.factory } || player.matPlayer.HasFactoryCard
            || gameManager.combatManager.GetBattlefields().Count > 0)
            return;
        if (GetsCardsFromServer)
        {
            // The flag tells the two calls apart: the first raises it, asks for the cards and
            // leaves, the second lowers it and takes one.
            if (!WaitingForCard)
            {
                WaitingForCard = true;
                gameManager.OnGainFactoryCards();
                return;
            }
            WaitingForCard = false;
        }
        // Nothing happens if the list is null or empty. Otherwise the bot takes the first card,
        // hence index 0 below.
        if (gameManager.factoryCards is not [var card, ..])
            return;
        if (GetsCardsFromServer)
        {
            gameManager.OnActionSent(new GetFactoryMessage(OnlineSeats.Current.OwnFaction, 0));
        }
        else if (gameManager.IsServer)
        {
            // The messages go out before AddFactoryCard, so this count still includes the card
            // about to be taken.
            gameManager.OnActionSent(new EmptyCardsMessage(gameManager.factoryCards.Count));
            gameManager.OnActionSent(new FactoryMessage(card.CardId.ToString(CultureInfo.InvariantCulture), (int)Faction, 0));
        }
        gameManager.AddFactoryCard(0);
    }

    void PlaceFactionToken()
    {
        var character = player.character;
        if (gameManager.GameFinished || character.position is not { } hex || !gameManager.tokenManager.HexCondition(character))
            return;
        // Only flags are held back beside that capital; a trap may be placed there.
        var isBesideCapital = hex.GetNeighboursAll().Exists(neighbour => neighbour is { hexType: HexType.capital, factionBase: Faction.Raruda });
        if (gameManager.tokenManager.CanPlaceTrap(hex, character) || (gameManager.tokenManager.CanPlaceFlag(hex, character) && !isBesideCapital))
            gameManager.tokenManager.PlaceToken(hex);
    }

    /// <summary>Where the second and the third option of an encounter bring resources; -1 where they do not.</summary>
    readonly record struct ResourceOptions(int Second, int Third)
    {
        /// <summary>
        /// Holds the index of a gain within each option, not the number of the option. It reads
        /// actions 1 and 2, so the card needs three options.
        /// </summary>
        public ResourceOptions(EncounterCard card) : this(AiAction.FindResourceGain(card.GetAction(1)), AiAction.FindResourceGain(card.GetAction(2))) { }
    }
}
