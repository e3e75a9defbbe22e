/*
 * Builds the single costs and gains from which the encounter and factory tables put their cards
 * together. A table derives from this class and hands over the match and whether its steps belong
 * to an encounter. The helpers pass both on to the action they make, apart from PayPower and
 * PayCombatCard, which take no encounter flag. Each call makes a new action, so two options that
 * name the same step do not share its state.
 */
using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>The costs and gains that cards are made of. None of them can be upgraded.</summary>
abstract class CardSteps(GameManager? game, bool isEncounter)
{
    /// <summary>
    /// May be null, and is handed to the actions as it is.
    /// </summary>
    protected GameManager? Game => game;

    protected PayAction PayCoin(short amount) => new PayCoin(game, amount, 0, false, isEncounter);
    protected PayAction PayPopularity(short amount) => new PayPopularity(game, amount, 0, false, isEncounter);
    protected PayAction PayPower(short amount) => new PayPower(game, amount, 0, false);
    protected PayAction PayCombatCard() => new PayCombatCard(game, 1, 0, false, payAsResource: false);
    protected PayAction PayAnyResource() => new PayResource(game, differentResources: false, 1, 0, false, isEncounter);
    /// <summary>
    /// The flag is what tells two kinds from two pieces: PayAnyResource asks for 1 with it off,
    /// this one for 2 with it on.
    /// </summary>
    protected PayAction PayTwoKindsOfResource() => new PayResource(game, differentResources: true, 2, 0, false, isEncounter);

    protected GainAction Coin(short amount) => new GainCoin(game, amount, 0, isEncounter, false, false);
    protected GainAction Popularity(short amount) => new GainPopularity(game, amount, 0, isEncounter, false, false);
    protected GainAction Power(short amount) => new GainPower(game, amount, 0, isEncounter, false, false);
    protected GainAction CombatCard(short amount) => new GainCombatCard(game, amount, 0, isEncounter, false, false);
    protected GainAction PeekCombatCards() => new GainPeekCombatCards(game, 1, 0, isEncounter);
    protected GainAction Resource(short amount, ResourceType resource) => new GainResource(game, resource, amount, 0, isEncounter);
    protected GainAction AnyResource(short amount) => new GainAnyResource(game, amount, 0, isEncounter);
    protected GainAction Produce(short territories) => new GainProduce(game, territories, 0, false, isEncounter);
    protected GainAction Worker() => new GainWorker(game, 1, 0, isEncounter);
    protected GainAction Mech() => new GainMech(game, 1, 0, isEncounter);
    protected GainAction Building() => new GainBuilding(game, 1, 0, isEncounter);
    protected GainAction Recruit() => new GainRecruit(game, 1, 0, isEncounter);
    protected GainAction Upgrade() => new GainUpgrade(game, 1, 0, isEncounter);
}
