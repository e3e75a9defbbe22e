namespace Velmor.UI;

/// <summary>An arrow on the screen that bobs towards what it points at.</summary>
public class TutorialArrow : Component
{
    internal const float Size = 44;
    const float Way = 8;
    const double SwingSeconds = 0.8;

    Vector2 tip;
    bool fromBelow;
    /// <summary>Where it would hide what it points at, it is smaller.</summary>
    protected float scale = 1;

    /// <summary>From 0 to 1 and back, the same for everything that moves in a lesson.</summary>
    internal static float Swing => 0.5f - 0.5f * MathF.Cos((float)(Clock.RealTime % SwingSeconds / SwingSeconds * Math.Tau));

    internal static T Make<T>(SceneObject parent, string name) where T : TutorialArrow, new()
    {
        Image picture = Skin.Picture(parent, name, "Pointer").Place(default, new(Size));
        picture.TakesPointerHits = false;
        return picture.Object.Add<T>();
    }

    public void Show() => Object.SetActive(true);
    public void Hide() => Object.SetActive(false);

    /// <summary>From its tip to its end, at its highest.</summary>
    internal const float Reach = Size + Way;

    /// <param name="tip">measured from the lower left corner of the parent</param>
    public void PointAt(Vector2 tip, bool fromBelow = false)
    {
        (this.tip, this.fromBelow) = (tip, fromBelow);
        Animate();
    }

    public void Animate()
    {
        float away = scale * (Size / 2 + Way * Swing);
        Rect.AnchoredPosition = tip + new Vector2(0, fromBelow ? -away : away);
        Rect.LocalScale = new(scale, fromBelow ? -scale : scale, 1);
    }

    protected override void OnLateFrame() => Animate();
}
