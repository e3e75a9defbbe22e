namespace Velmor.BoardPresenter;

/// <summary>A piece that hops when something lands near it.</summary>
public interface ISeismograph
{
    void OnQuakeDetected(Vector3 epicenter, float force, float radius);
}

public static class Seismograph
{
    /// <summary>Everything round a landing hops, and the view shakes.</summary>
    /// <param name="pieceOf">none for what does not take part</param>
    public static void Quake(Vector3 epicenter, float radius, float mass, float height, Func<Collider, ISeismograph?> pieceOf)
    {
        float force = mass * 9.81f * height;
        foreach (Collider near in Colliders.Near(epicenter, radius, Layer.Units | Layer.Resources | Layer.Structures))
            pieceOf(near)?.OnQuakeDetected(epicenter, force, radius);
        CameraControler.Instance?.ShakeCamera(mass);
    }

    /// <summary>The nearer the landing, the higher the hop.</summary>
    public static Tween Hop(Transform piece, float strength, float force, float inertia) => piece.TweenJump(strength * force / inertia, 1, strength * 0.5f);

    /// <summary>1 where it landed, 0 at the edge of the radius and negative beyond.</summary>
    public static float StrengthAt(Vector3 place, Vector3 epicenter, float radius) =>
        (radius - ((epicenter - place) with { Y = epicenter.Y }).Length()) / radius;
}
