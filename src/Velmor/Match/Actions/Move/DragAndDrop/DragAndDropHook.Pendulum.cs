/*
 * Moves the hanging load as a pendulum. PullUp calls StartSwinging once the load is within the
 * rod's length, which sets the clock, the velocity and both states anew; from the next frame on
 * OnFrame calls Swing. That spends the elapsed time in steps of dt, each of which asks
 * PivotPosition anew where the rod hangs.
 */
namespace Velmor.UI;

/// <summary>The swinging. It runs in fixed steps, so that it looks the same at any frame rate.</summary>
public partial class DragAndDropHook
{
    public float rodLength = 1, damping = 0.7f, mass = 1;
    public float dt = 0.01f;

    Vector3 gravityDirection, tensionDirection, currentVelocity, currentStatePosition, previousStatePosition;
    float gravityForce, tensionForce;
    double currentTime, accumulator;

    void StartSwinging(Vector3 position)
    {
        currentTime = Clock.Time;
        accumulator = 0;
        currentVelocity = default;
        currentStatePosition = previousStatePosition = position;
    }

    void Swing(Transform load)
    {
        accumulator += Clock.Time - currentTime;
        currentTime = Clock.Time;
        while (accumulator >= dt)
        {
            previousStatePosition = currentStatePosition;
            currentStatePosition = Step(load, currentStatePosition);
            accumulator -= dt;
            // Step asks for the pivot, and that can start a new pull: PullUp takes over in the
            // next frame, and StartSwinging drops the time left here.
            if (isSnappingToPivot) return;   // the pivot has jumped
        }
        // With dt 0.01 and 0.025 s to spend, two steps run and 0.005 stays over: the load is drawn
        // halfway between the last two states.
        load.Position = Vector3.Lerp(previousStatePosition, currentStatePosition, (float)(accumulator / dt));
    }

    Vector3 Step(Transform load, Vector3 position)
    {
        Vector3 pivot = PivotPosition();
        HangFrom(pivot, load);
        float gravity = Colliders.Gravity.Length();
        (gravityForce, gravityDirection) = (mass * gravity, Colliders.Gravity / gravity);
        currentVelocity += gravityDirection * gravityForce * dt;

        float distance = Vector3.Distance(pivot, position + currentVelocity * dt);
        if (distance > rodLength || MathF.Abs(rodLength - distance) < 0.000001f * MathF.Max(distance, rodLength))
        {
            tensionDirection = Towards(default, pivot - position, 1);
            float cosine = -Vector3.Dot(tensionDirection, gravityDirection);
            tensionForce = mass * gravity * cosine + mass * currentVelocity.LengthSquared() / rodLength;
            // Gravity is in the velocity already, so with damping 0.7 this leaves 0.3 of tension
            // and gravity together.
            currentVelocity += (tensionDirection * tensionForce - damping * (tensionDirection * tensionForce + gravityDirection * gravityForce)) * dt;
        }
        Vector3 next = position + currentVelocity * dt;
        // As on a string, the load may come nearer to the pivot, but not farther away than
        // rodLength.
        return Towards(pivot, next, MathF.Min(Vector3.Distance(pivot, next), rodLength));
    }

    /// <summary>Its upper side points to the pivot, and it keeps its heading.</summary>
    void HangFrom(Vector3 pivot, Transform load)
    {
        load.LookAt(pivot, -Vector3.UnitZ);
        load.Rotate(new(90, 0, 0), Space.Self);
        load.Rotate(new(0, objectInitialRotation, 0), Space.Self);
    }
}
