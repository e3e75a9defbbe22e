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

    public const float CharacterScale = 1.25f, MechScale = 1.15f, WorkerScale = 1.4f;
    public const float StructureScale = 1.15f, ResourceScale = 1.5f, TokenScale = 1.2f, EncounterScale = 1.6f;

    /// <summary>What is left of a mech's size where others of its side stand on the same hex: one has to be able to count them.</summary>
    public static float MechInCompany(int mechs) => mechs switch { <= 1 => 1, 2 => 0.7f, _ => 0.56f };

    // Tall pieces stand at the back and low things in front, so that none hides another. A unit keeps its place for the whole
    // match, whoever else is there: any of these may be taken alone.

    public static readonly Vector2 Character = new(0.10f, -0.06f), EnemyCharacter = new(0.52f, -0.34f);

    public static readonly Vector2[] Mechs = [new(-0.38f, -0.04f), new(-0.10f, -0.54f), new(-0.62f, -0.44f), new(0.42f, -0.52f)];
    public static readonly Vector2[] EnemyMechs = [new(0.60f, -0.02f), new(0.28f, -0.56f), new(0.68f, -0.42f), new(-0.10f, -0.64f)];

    /// <summary>The first four stand in one row: one has to be able to count them. None hides the structure.</summary>
    public static readonly Vector2[] Workers =
        [
            new(-0.03f, 0.36f), new(-0.25f, 0.36f), new(0.18f, 0.36f), new(-0.46f, 0.40f),
            new(0.07f, 0.16f), new(-0.35f, 0.16f), new(-0.14f, 0.16f), new(-0.56f, 0.18f),
        ];
    public static readonly Vector2[] EnemyWorkers =
        [
            new(0.66f, 0.20f), new(0.46f, 0.12f), new(0.74f, -0.04f), new(0.56f, -0.12f),
            new(0.36f, -0.10f), new(0.72f, -0.28f), new(0.50f, -0.34f), new(0.30f, -0.34f),
        ];

    /// <summary>Oil, metal, food, wood: along the edge towards the player.</summary>
    public static readonly Vector2[] Resources = [new(0.20f, 0.74f), new(0.41f, 0.62f), new(0.60f, 0.50f), new(0.76f, 0.36f)];

    public static readonly Vector2 Structure = new(0.58f, -0.06f), Token = new(-0.08f, 0.72f), Encounter = new(-0.64f, 0.12f), Summary = new(0, 0);

    /// <summary>The same place as a way from the hex's middle in the world.</summary>
    public static Vector3 InWorld(Vector2 place, float height = 0) => new(-place.Y * Radius, height, -place.X * Radius);
}
