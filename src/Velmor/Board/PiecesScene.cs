namespace Velmor;

/// <summary>The units and structures of all factions.</summary>
static class PiecesScene
{
    public static void Build(Scene scene) { }
}
