namespace Velmor;

/// <summary>Piles, flying resources and the signs of what a hex yields.</summary>
static class ResourcesScene
{
    public static void Build(Scene scene) { }
}
