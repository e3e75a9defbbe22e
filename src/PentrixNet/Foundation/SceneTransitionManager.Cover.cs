namespace PentrixNet.Foundation;

public sealed partial class SceneTransitionManager
{
    SceneObject? cover;
    Image? _fadingTexture;

    void StartFadeOut() => (_fadingDirection, _fadingAlpha) = (Covering, _transitionType == TransitionType.FadeIn ? 1 : 0);
    void StartFadeIn() => (_fadingDirection, _fadingAlpha) = (Uncovering, _transitionType is TransitionType.FadeIn or TransitionType.FadeOutIn ? 1 : 0);
    void PauseFade() => (_fadingDirection, _fadingAlpha) = (Holding, 1);
    void StopFade() => (_fadingDirection, _fadingAlpha) = (Holding, 0);

    protected override void OnLateFrame()
    {
        if (!_isTransitioning)
        {
            DropCover();
            return;
        }
        int direction = _fadingDirection;
        // Without a duration the speed is endless, and endless times no time is no number.
        if (direction != Holding) _fadingAlpha += float.IsInfinity(_transitionSpeed) ? 2 * direction : _transitionSpeed * direction * Clock.DeltaTime;
        if (direction == Covering && _fadingAlpha > 1)
        {
            PauseFade();
            FinishLoadingScene(_nextSceneName);
        }
        else if (direction == Holding && IsCurrentScene(_nextSceneName) && Scenes.All.Count == 1) StartFadeIn();
        else if (direction == Uncovering && _fadingAlpha < 0)
        {
            StopFade();
            IsTransitioning = false;
        }
        Draw();
    }

    void Draw()
    {
        if (_transitionType == TransitionType.None) return;
        if (_fadingTexture.Alive() == null)
        {
            cover = new SceneObject("SceneTransitionCover", Object, ui: true);
            cover.Add<Canvas>().Order = CanvasOrder.Top;
            _fadingTexture = new SceneObject("Color", cover).Add<Image>();
            (_fadingTexture.Rect.AnchorMin, _fadingTexture.Rect.AnchorMax, _fadingTexture.Rect.SizeDelta) = (Vector2.Zero, Vector2.One, Vector2.Zero);
        }
        _fadingTexture!.Color = fadingColor with { A = Math.Clamp(_fadingAlpha, 0, 1) };
    }

    void DropCover()
    {
        cover.Alive()?.Destroy();
        (cover, _fadingTexture) = (null, null);
    }
}
