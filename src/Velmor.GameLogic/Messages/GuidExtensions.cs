namespace Velmor.Utils.Extensions;

public static class GuidExtensions
{
    static readonly Guid Bot = new("00000000-0000-0000-0000-000000000001");

    /// <summary>The id that marks a bot's seat in an online game, whatever id it is asked of.</summary>
    public static Guid BotGuid(this Guid id) => Bot;
}
