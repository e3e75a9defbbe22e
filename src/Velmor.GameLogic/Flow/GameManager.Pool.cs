/*
 * Holds a running tally of resources and combat cards during a payment or trade, which callers
 * fill, adjust by signed amounts and read back; the switch is only stored here and blocks none of
 * these calls.
 */
namespace Velmor.GameLogic;

/// <summary>While the current player picks resources to pay or trade, these counts stand for what the player still has.</summary>
public partial class GameManager
{
    OrderedDictionary<ResourceType, int> temporaryResources = [];
    int temporaryCombatCards;
    bool temporaryResourcesEnabled;

    public void SetTemporaryResources(OrderedDictionary<ResourceType, int> resources) => temporaryResources = resources;
    public OrderedDictionary<ResourceType, int> GetTemporaryResources() => temporaryResources;
    /// <summary>
    /// The type must already be in the dictionary, or reading it throws. The dictionary is the
    /// caller's own object, so it changes too.
    /// </summary>
    public void UpdateTemporaryResource(ResourceType resource, int amount) => temporaryResources[resource] += amount;

    public void SetTemporaryCombatCardsCount(int count) => temporaryCombatCards = count;
    public void UpdateTemporaryCombatCardsCount(int amount) => temporaryCombatCards += amount;
    public int GetTemporaryCombatCardsCount() => temporaryCombatCards;

    public void EnableTemporaryResourcesMechanism(bool running) => temporaryResourcesEnabled = running;
    public bool TemporaryResourcesEnabled() => temporaryResourcesEnabled;
}
