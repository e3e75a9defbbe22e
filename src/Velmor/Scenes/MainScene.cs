namespace Velmor;

/// <summary>The match. The hub comes first, then each package adds its panels by a line of its own.</summary>
static class MainScene
{
    public static readonly Action<Scene>[] Steps = [];
}
