using Velmor.Multiplayer.Data;

namespace Velmor.Utils.Extensions;

public static class GuidExtensions
{
    /// <summary>The id that marks a bot's seat in an online game, whatever id it is asked of.</summary>
    public static Guid BotGuid(this Guid id) => PlayerData.BotId;
}
