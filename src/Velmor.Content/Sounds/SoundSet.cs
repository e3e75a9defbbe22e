using Velmor.Content.Packing;

namespace Velmor.Content.Sounds;

public static class SoundSet
{
    public static IEnumerable<ContentJob> Jobs => [];
}
