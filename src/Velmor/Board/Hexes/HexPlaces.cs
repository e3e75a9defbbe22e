namespace Velmor.BoardPresenter;

/// <summary>
/// Where things stand inside a hex, and how large they are. A place is measured in hex radii from the middle: X to the right,
/// Z towards the player. Everything stays within 0.86 of it, so that nothing stands on the neighbour's land.
/// </summary>
public static class HexPlaces
{
    /// <summary>World units per hex radius.</summary>
    public const float Radius = 2.027118f;
    /// <summary>The height of the land; pieces and markers lie just above its bumps.</summary>
    public const float LandHeight = -0.13f;

    public const float CharacterScale = 1.38f, MechScale = 1.28f, WorkerScale = 1.6f;
    public const float StructureScale = 1.25f, ResourceScale = 1.5f, TokenScale = 1.3f, EncounterScale = 1.6f;

    public static readonly Vector2 Character = new(0.16f, 0.02f), EnemyCharacter = new(0.02f, -0.52f);

    /// <summary>The first mech stands beside the character, the others round it.</summary>
    public static readonly Vector2[] Mechs = [new(-0.34f, -0.08f), new(0.56f, -0.12f), new(-0.06f, -0.42f), new(-0.58f, 0.14f)];
    public static readonly Vector2[] EnemyMechs = [new(0.46f, -0.42f), new(-0.40f, -0.50f), new(0.70f, -0.06f), new(-0.68f, -0.20f)];

    /// <summary>Two rows before the large pieces.</summary>
    public static readonly Vector2[] Workers =
        [new(0.02f, 0.40f), new(0.32f, 0.36f), new(-0.27f, 0.38f), new(0.60f, 0.22f), new(-0.52f, 0.26f), new(-0.14f, 0.20f), new(0.18f, 0.20f), new(0.44f, 0.10f)];
    public static readonly Vector2[] EnemyWorkers =
        [new(0.66f, 0.10f), new(0.44f, -0.16f), new(0.70f, -0.22f), new(0.24f, -0.26f), new(0.50f, -0.46f), new(0.02f, -0.34f), new(0.28f, -0.56f), new(-0.20f, -0.40f)];

    /// <summary>Oil, metal, food, wood: along the edge towards the player.</summary>
    public static readonly Vector2[] Resources = [new(-0.20f, 0.68f), new(0.06f, 0.74f), new(0.31f, 0.64f), new(0.54f, 0.48f)];

    public static readonly Vector2 Structure = new(-0.40f, -0.44f), Token = new(0.08f, -0.66f), Encounter = new(0, 0.10f), Summary = new(0, 0);

    /// <summary>The same place as a way from the hex's middle in the world.</summary>
    public static Vector3 InWorld(Vector2 place, float height = 0) => new(-place.Y * Radius, height, -place.X * Radius);
}
