using Velmor.Content.Packing;

namespace Velmor.Content.Music;

public static class MusicSet
{
    public static IEnumerable<ContentJob> Jobs => [];
}
