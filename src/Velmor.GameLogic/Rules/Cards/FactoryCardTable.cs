/*
 * Makes the top action of a factory card from its number, out of steps from CardSteps with the
 * encounter flag off. FactoryCard asks for it while it is being constructed and keeps the result.
 */
using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>What the factory cards do; those from 13 on are the promo cards.</summary>
sealed class FactoryCardTable(GameManager? game) : CardSteps(game, isEncounter: false)
{
    /// <summary>
    /// A number outside 1 to 18 gives null. Card 1 is the only one with two costs, a coin and a
    /// combat card.
    /// </summary>
    public TopAction? GetTopAction(int cardId) => cardId switch
    {
        1 => All([PayCoin(1), PayCombatCard()], Produce(2)),
        2 => OneOf([PayPopularity(1)], Recruit(), Upgrade()),
        3 => All([PayCombatCard()], Popularity(2)),
        4 => All([PayCombatCard()], Coin(3)),
        5 => All([PayPower(1)], Popularity(2)),
        6 => All([PayPower(1)], Coin(3)),
        7 => OneOf([PayPopularity(1)], Mech(), Building()),
        8 => All([PayCombatCard()], AnyResource(3)),
        9 => All([PayCoin(2)], Upgrade(), Popularity(1)),
        10 => All([PayCoin(2)], Mech(), Power(1)),
        11 => All([PayCoin(2)], Building(), Popularity(1)),
        12 => All([PayCoin(2)], Recruit(), Power(1)),
        13 => OneOf([PayTwoKindsOfResource()], Mech(), Building()),
        14 => All([PayCombatCard()], Worker(), Coin(2)),
        15 => All([PayAnyResource()], CombatCard(1), Power(2)),
        16 => All([PayAnyResource()], Power(1), Popularity(1), Coin(1)),
        17 => All([PayCombatCard()], Upgrade(), Power(1)),
        18 => OneOf([PayTwoKindsOfResource()], Recruit(), Upgrade()),
        _ => null,
    };

    /// <summary>
    /// The gains belong together: card 9 gives an upgrade and 1 popularity for 2 coins.
    /// </summary>
    TopAction All(PayAction[] costs, params GainAction[] gains) => new(Game, costs, gains, differentGain: false);

    /// <summary>
    /// The gains are alternatives: card 2 offers a recruit or an upgrade for 1 popularity.
    /// </summary>
    TopAction OneOf(PayAction[] costs, params GainAction[] gains) => new(Game, costs, gains, differentGain: true);
}
