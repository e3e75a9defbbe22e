namespace Velmor.BoardPresenter;

/// <summary>A piece that hops when something lands near it.</summary>
public interface ISeismograph
{
    void OnQuakeDetected(Vector3 epicenter, float force, float radius);
}

public static class Seismograph
{
    /// <summary>1 where it landed, 0 at the edge of the radius and negative beyond.</summary>
    public static float StrengthAt(Vector3 place, Vector3 epicenter, float radius) => (radius - ((epicenter - place) with { Y = epicenter.Y }).Length()) / radius;
}
