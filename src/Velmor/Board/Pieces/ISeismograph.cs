namespace Velmor.BoardPresenter;

/// <summary>A piece that hops when something lands near it.</summary>
public interface ISeismograph
{
    void OnQuakeDetected(Vector3 epicenter, float force, float radius);
}
