namespace Velmor.UI;

/// <summary>Where the camera stands in the opening flight. It always looks over the middle of the board.</summary>
public sealed partial class CameraMovementEffects
{
    const float MovementTime = 2, LookAtTargetLoweringTime = 0.5f;
    /// <summary>Behind a home and above it, so that its pieces stand before the whole board.</summary>
    const float BehindHome = 9, AboveHome = 5, LookUnderBoard = -6.5f;

    /// <summary>Arrives early, so that one sees what the caption names.</summary>
    static readonly Curve movementAnimationCurve = new((0, 0), (0.12f, 0.06f), (0.45f, 0.75f), (0.7f, 0.97f), (1, 1));

    /// <param name="focalLength">what is this far away is sharp</param>
    sealed record PresenationCameraTransform(Faction faction, Vector3 position, float focalLength, float focalSize, float lookAtTargetHeight)
    {
        /// <param name="lookShare">the view turns faster than the camera moves</param>
        public static PresenationCameraTransform Between(PresenationCameraTransform a, PresenationCameraTransform b, float share, float lookShare) =>
            new(
                b.faction,
                Around(a.position, b.position, share),
                float.Lerp(a.focalLength, b.focalLength, share),
                float.Lerp(a.focalSize, b.focalSize, share),
                float.Lerp(a.lookAtTargetHeight, b.lookAtTargetHeight, lookShare));

        /// <summary>Round the board, not through its mountains.</summary>
        static Vector3 Around(Vector3 a, Vector3 b, float share)
        {
            float from = MathF.Atan2(a.Z, a.X), turn = MathF.IEEERemainder(MathF.Atan2(b.Z, b.X) - from, MathF.Tau), angle = from + turn * share;
            float distance = float.Lerp(new Vector2(a.X, a.Z).Length(), new Vector2(b.X, b.Z).Length(), share);
            return new(MathF.Cos(angle) * distance, float.Lerp(a.Y, b.Y, share), MathF.Sin(angle) * distance);
        }
    }

    static PresenationCameraTransform Start => new(default, new(-12, 52, 0), 52, 60, 0);
    static PresenationCameraTransform AfterSwoop => new(default, new(-26, 13, 0), 24, 30, 0);

    /// <summary>One for each home on the board, in the order in which one passes them.</summary>
    static IEnumerable<PresenationCameraTransform> MakeViewpoints() =>
        Match.gameBoard.bases.Select(home =>
        {
            Vector3 place = VectorUtils.Vector2To3D(Hub.GetGameHexPresenter(home.Value).GetWorldPosition()), outwards = Vector3.Normalize(place);
            return new PresenationCameraTransform(home.Key, place + outwards * BehindHome + new Vector3(0, AboveHome, 0), BehindHome + 2, 14, LookUnderBoard);
        }).OrderBy(view =>
        {
            float angle = MathF.IEEERemainder(MathF.Atan2(view.position.Z, view.position.X) - MathF.PI, MathF.Tau);
            return angle < 0 ? angle + MathF.Tau : angle;
        });
}
