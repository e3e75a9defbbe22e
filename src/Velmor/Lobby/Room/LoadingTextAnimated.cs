/*
 * Shows a text with none to three dots after it, one step every 0.4 seconds of real time, in a
 * routine that runs until StopAnimating or the disabling of the object clears the flag animating.
 */
namespace Velmor.Multiplayer;

/// <summary>"Loading" with dots that come and go, as long as something is on its way.</summary>
public sealed class LoadingTextAnimated : Component
{
    const float SecondsBetweenDots = 0.4f;
    const int MostDots = 3;

    Label text = null!;
    bool animating;

    public static LoadingTextAnimated Make(SceneObject parent, string name = "Loading")
    {
        Label label = Skin.Text(parent, name, size: 12.5f);
        (label.Color, label.Wrap) = (Palette.Faded, false);
        var loading = label.Object.Add<LoadingTextAnimated>();
        loading.text = label;
        label.Object.SetActive(false);
        return loading;
    }

    public void StartAnimating()
    {
        // A second call would otherwise start a second routine that writes to the same label.
        if (animating) return;
        animating = true;
        Object.SetActive(true);
        StartRoutine(Animate());
    }

    public void StopAnimating()
    {
        animating = false;
        Object.SetActive(false);
    }

    /// <summary>
    /// Also covers a parent being hidden. If the flag stayed true, the next StartAnimating would
    /// return at once.
    /// </summary>
    protected override void OnDisabled() => animating = false;

    IEnumerator Animate()
    {
        for (int dots = 0; animating; dots = dots == MostDots ? 0 : dots + 1)
        {
            text.Text = Texts.Get("Lobby/Loading") + new string('.', dots);
            yield return Wait.RealSeconds(SecondsBetweenDots);
        }
    }
}
