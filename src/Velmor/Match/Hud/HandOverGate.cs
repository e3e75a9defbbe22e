namespace Velmor.UI;

/// <summary>
/// While somebody is asked to take the device, nobody plays for him. Whoever had it may still look round, take his turn back or leave:
/// what is <see cref="OpenToAll"/> stays within the pointer's reach, and what covers the whole match.
/// </summary>
sealed class HandOverGate : Component
{
    protected override void OnEnabled() => Follow();
    protected override void OnDisabled() => Follow();

    /// <summary>The banner of a battle may come before that of the turn has gone.</summary>
    static void Follow()
    {
        if (SharedDevice.ChangesHands)
        {
            Ui.Filter = Lets;
            BoardGate.Set(static _ => false, static _ => false);
        }
        else
        {
            Ui.Filter = null;
            BoardGate.Open();
        }
    }

    static bool Lets(SceneObject hit) =>
        Canvas.Of(hit.Transform) is { } canvas && (canvas.Order >= CanvasOrder.HandOver || canvas.Object.Get<OpenToAll>() != null);
}

/// <summary>On the canvases that tell how the match stands. Those laid into them have to say so themselves.</summary>
sealed class OpenToAll : Component;
