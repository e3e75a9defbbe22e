/*
 * Turns a card number into the section actions that EncounterCard keeps as its options. Each entry
 * joins costs and gains from CardSteps through the four helpers at the end, one for each way to
 * pay: nothing, coins, popularity or two kinds of resource. The table holds no state besides the
 * match, and each call builds new actions, so two cards with one number do not share the progress
 * of a step.
 */
using Velmor.GameLogic.Actions;
using static Velmor.GameLogic.ResourceType;

namespace Velmor.GameLogic;

/// <summary>The three options of every encounter card.</summary>
sealed class EncounterTable(GameManager? game) : CardSteps(game, isEncounter: true)
{
    /// <summary>
    /// The place in the array is the option's id. For card 3, id 0 gives 2 food and 1 popularity
    /// for nothing, id 1 costs 2 coins for a worker and 3 food, and id 2 costs 3 popularity for a
    /// mech. Documents name the current option by this id and its steps by their order, so moving
    /// the options or gains of a card changes how an existing document is read. A number without an
    /// entry gives an empty array, and looking up an option by id then throws.
    /// </summary>
    public SectionAction[] GetOptions(int cardId) => cardId switch
    {
        // The cards of the game.
        1 => [Free(Coin(2), Popularity(1)), ForCoin(2, Resource(4, food)), ForPopularity(2, Building())],
        2 => [Free(CombatCard(1), Popularity(1)), ForCoin(2, Resource(4, wood)), ForPopularity(2, Recruit())],
        3 => [Free(Resource(2, food), Popularity(1)), ForCoin(2, Worker(), Resource(3, food)), ForPopularity(3, Mech())],
        4 => [Free(Resource(2, metal), Popularity(1)), ForCoin(3, Recruit()), ForPopularity(2, Resource(4, metal))],
        5 => [Free(Resource(2, food), Popularity(1)), ForCoin(4, Mech()), ForPopularity(2, Resource(2, food), Resource(2, metal))],
        6 => [Free(Coin(2), Popularity(1)), ForCoin(3, Recruit()), ForPopularity(2, Resource(4, food))],
        7 => [Free(Resource(2, oil), Popularity(1)), ForCoin(2, Upgrade()), ForPopularity(2, Resource(4, oil))],
        8 => [Free(Coin(2), Popularity(1)), ForCoin(2, Resource(4, oil)), ForPopularity(2, Recruit())],
        9 => [Free(Resource(2, oil), Popularity(1)), ForCoin(3, Building()), ForPopularity(2, Resource(4, oil))],
        10 => [Free(Resource(2, oil), Popularity(1)), ForCoin(4, Mech()), ForPopularity(2, Coin(2), AnyResource(2))],
        11 => [Free(Resource(2, food), Popularity(1)), ForCoin(2, Worker(), Resource(3, food)), ForPopularity(2, Building())],
        12 => [Free(Resource(2, food), Popularity(1)), ForCoin(3, Building()), ForPopularity(2, Worker(), Resource(3, wood))],
        13 => [Free(Coin(2), Popularity(1)), ForCoin(2, Power(2), Popularity(2)), ForPopularity(3, AnyResource(5))],
        14 => [Free(Resource(2, food), Popularity(1)), ForCoin(2, AnyResource(3)), ForPopularity(2, Worker(), Resource(3, metal))],
        15 => [Free(Popularity(2)), ForCoin(2, AnyResource(3)), ForPopularity(3, AnyResource(5))],
        16 => [Free(Resource(2, food), Popularity(1)), ForCoin(2, Worker(), AnyResource(2)), ForPopularity(2, Recruit())],
        17 => [Free(CombatCard(1), Popularity(1)), ForCoin(2, Power(2), CombatCard(2)), ForPopularity(3, Mech())],
        18 => [Free(Resource(2, food), Popularity(1)), ForCoin(2, AnyResource(3)), ForPopularity(2, Worker(), Resource(3, wood))],
        19 => [Free(Coin(2), Popularity(1)), ForCoin(2, Resource(4, food)), ForPopularity(2, CombatCard(2), Power(3))],
        20 => [Free(CombatCard(1), Popularity(1)), ForCoin(2, Popularity(3)), ForPopularity(2, Resource(4, wood))],
        21 => [Free(Popularity(2)), ForCoin(4, Mech()), ForPopularity(2, CombatCard(2), Power(3))],
        22 => [Free(Coin(2), Popularity(1)), ForCoin(2, Resource(4, metal)), ForPopularity(2, Building())],
        23 => [Free(Coin(2), Popularity(1)), ForCoin(3, Recruit()), ForPopularity(2, Worker(), Resource(3, food))],
        24 => [Free(CombatCard(1), Popularity(1)), ForCoin(2, AnyResource(3)), ForPopularity(3, Mech())],
        25 => [Free(Power(2), Popularity(1)), ForCoin(2, Power(4)), ForPopularity(2, Upgrade(), AnyResource(2))],
        26 => [Free(Power(2), Popularity(1)), ForCoin(2, Popularity(3)), ForPopularity(2, Building())],
        27 => [Free(Coin(2), Popularity(1)), ForCoin(2, Resource(4, metal)), ForPopularity(3, Mech())],
        28 => [Free(Coin(2), Popularity(1)), ForCoin(2, Worker(), AnyResource(2)), ForPopularity(2, Building())],
        // The promo cards.
        29 => [Free(Coin(2), Popularity(1)), ForCoin(3, Upgrade()), ForPopularity(2, Resource(3, oil), Resource(1, food))],
        30 => [Free(Power(2), Popularity(1)), ForCoin(2, Power(4)), ForPopularity(2, Building())],
        31 => [Free(Resource(2, wood), Popularity(1)), ForCoin(2, Popularity(3)), ForPopularity(2, PeekCombatCards(), CombatCard(3))],
        32 => [Free(Coin(2), Popularity(1)), ForCoin(2, Power(2), CombatCard(2)), ForPopularity(2, Upgrade(), AnyResource(2))],
        33 => [Free(Coin(2), Popularity(1)), ForCoin(2, Power(2), CombatCard(2)), ForPopularity(2, Upgrade(), Resource(2, food))],
        34 => [Free(Coin(2), Popularity(1)), ForCoin(2, Resource(4, metal)), ForPopularity(2, Recruit())],
        35 => [Free(Popularity(2)), ForCoin(2, Resource(4, wood)), ForPopularity(2, Worker(), Resource(3, oil))],
        36 => [Free(Resource(2, oil), Popularity(1)), ForCoin(4, Mech()), ForPopularity(2, Worker(), Resource(3, oil))],
        // These lie in no deck: they can only be made by their numbers.
        37 => [Free(Resource(3, oil)), ForCoin(2, Power(2), CombatCard(1)), ForPopularity(2, Resource(4, food))],
        38 => [Free(Resource(3, oil)), ForTwoKindsOfResource(Mech()), ForPopularity(1, Mech())],
        39 => [Free(Coin(1)), ForCoin(2, Power(2), CombatCard(1)), ForPopularity(2, Resource(4, food))],
        40 => [Free(Resource(4, wood)), ForCoin(2, Resource(4, metal)), ForPopularity(3, Mech())],
        41 => [Free(Coin(2), Popularity(1)), ForCoin(2, Power(2), Popularity(2)), ForPopularity(3, AnyResource(5))],
        _ => [],
    };

    /// <summary>
    /// No cost is passed as null, not as a cost of 0. EncounterCard.CanExecute asks for the number
    /// of costs first, so that it does not look up a cost where there is none.
    /// </summary>
    SectionAction Free(params GainAction[] gains) => new(Game, payAction: null, gains);

    /// <summary>
    /// The gains keep the order in which they are named: ForCoin(2, Worker(), Resource(3, food)) is
    /// one cost of 2 coins, then the worker as gain 0 and the food as gain 1.
    /// </summary>
    SectionAction ForCoin(short amount, params GainAction[] gains) => new(Game, PayCoin(amount), gains);

    /// <summary>
    /// The amount is what the player gives up, unlike in the gain Popularity: ForPopularity(2,
    /// Building()) takes 2 popularity and gives a building.
    /// </summary>
    SectionAction ForPopularity(short amount, params GainAction[] gains) => new(Game, PayPopularity(amount), gains);

    /// <summary>
    /// Needs no amount, since PayTwoKindsOfResource fixes it at 2. Card 38 alone uses it, at id 1,
    /// where the other cards ask for coins.
    /// </summary>
    SectionAction ForTwoKindsOfResource(params GainAction[] gains) => new(Game, PayTwoKindsOfResource(), gains);
}
