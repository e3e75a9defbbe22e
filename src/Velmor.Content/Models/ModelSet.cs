using Velmor.Content.Packing;

namespace Velmor.Content.Models;

public static class ModelSet
{
    public static IEnumerable<ContentJob> Jobs => [];
}
