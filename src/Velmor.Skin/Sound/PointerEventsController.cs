/// <summary>Tells when the pointer comes over an object and leaves it; what sounds then is its listeners' affair.</summary>
public sealed class PointerEventsController : Component, IPointerEnter, IPointerExit
{
    public event Action? buttonHoover;
    public event Action? buttonHooverExit;

    public void OnPointerEnter(PointerEvent e) => buttonHoover?.Invoke();

    public void OnPointerExit(PointerEvent e)
    {
        if (e.FullyLeft) buttonHooverExit?.Invoke();
    }
}

/// <summary>Names the sound of some buttons.</summary>
public sealed class SoundButtons : Component
{
    public AudioClip? soundToPlay;
    public List<SceneObject> buttonsForSound = [];
}
