/// <summary>Gives the blurred picture of the board to an image, or shows the whole board blurred.</summary>
public sealed class Blur2RT : Component
{
    /// <summary>Receives the blurred picture.</summary>
    public Image? renderTexture;
    /// <summary>The board itself stays sharp.</summary>
    public bool renderTextureOnly = true;

    SceneObject? cover;

    protected override void OnEnabled()
    {
        if (renderTexture.Alive() is { } target) target.Kind = ImageKind.Backdrop;
    }

    protected override void OnFrame()
    {
        if (cover.Alive() != null != renderTextureOnly) return;
        if (renderTextureOnly) Uncover();
        else
        {
            cover = Skin.Canvas("BlurredBoard", order: 0);
            var picture = cover.Add<Image>();
            (picture.Kind, picture.TakesPointerHits) = (ImageKind.Backdrop, false);
        }
    }

    protected override void OnDisabled() => Uncover();

    void Uncover()
    {
        cover?.Destroy();
        cover = null;
    }
}
