namespace Velmor.GameLogic;

static class ResourceCounts
{
    /// <summary>None yet of every resource, in the order in which the board and its documents go through them.</summary>
    public static OrderedDictionary<ResourceType, int> Zero() => new(4)
    {
        [ResourceType.food] = 0,
        [ResourceType.metal] = 0,
        [ResourceType.oil] = 0,
        [ResourceType.wood] = 0,
    };
}
