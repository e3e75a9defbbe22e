namespace Velmor.UI;

/// <summary>
/// While somebody is asked to take the device, nobody plays for him. Whoever had it may still look round, take his turn back or leave:
/// what tells how the match stands is within the pointer's reach, and what covers the whole match.
/// </summary>
sealed class HandOverGate : Component
{
    protected override void OnEnabled()
    {
        Ui.Filter = Lets;
        BoardGate.Set(static _ => false, static _ => false);
    }

    protected override void OnDisabled()
    {
        Ui.Filter = null;
        BoardGate.Open();
    }

    static bool Lets(SceneObject hit) =>
        Canvas.Of(hit.Transform) is { } canvas && (canvas.Order >= CanvasOrder.HandOver || canvas.Object.Name is "Hud" or "Strip" or "Replay");
}
