/*
 * Shows a number on a button and keeps it only as the label's text, which the panel reads back to
 * learn whether anything is loaded. Pulsing, showing and hiding all tween the same scale, so a
 * running tween is finished before the next begins.
 */
namespace Velmor.UI;

/// <summary>One kind of load with its number. It pulses when the number changes.</summary>
public class DragAndDropPanelButton : Component
{
    const float AnimationTime = 0.5f;

    public Label amount = null!;
    public Button button = null!;

    public Button GetButton() => button;
    public string GetText() => amount.Text;
    public void SetInteractable(bool interactable) => button.Interactable = interactable;
    public void ForceToFinishAnimation() => Tweens.Complete(Transform);
    public void MoveByDistance(float distance) => Transform.LocalPosition += new Vector3(distance, 0, 0);

    public void SetNumberOfObjects(int count)
    {
        // From 2 to 3 it swells to 1.2, from 3 to 1 it shrinks to 0.8; an equal number or
        // unreadable text gives no pulse.
        if (int.TryParse(amount.Text, out int shown) && shown != count)
        {
            ForceToFinishAnimation();
            Transform.TweenScale(count > shown ? 1.2f : 0.8f, AnimationTime).Ease(EaseKind.Flash);
        }
        amount.Text = $"{count}";
    }

    public void SetActive(bool active)
    {
        if (active == Object.ActiveSelf) return;
        ForceToFinishAnimation();
        if (active)
        {
            Transform.LocalScale = default;
            Object.SetActive(true);
        }
        Tween tween = Transform.TweenScale(active ? 1 : 0, AnimationTime).Ease(EaseKind.QuartInOut);
        // Stays active until it has shrunk.
        if (!active) tween.Done(() => Object.SetActive(false));
    }
}
