namespace Velmor;

/// <summary>
/// Its panel takes no click in the first moment after it opened: that would be the second click on what lay there before, by somebody who
/// has not read yet what is asked now. A pane of glass lies in front meanwhile, so keys that press buttons wait as well.
/// </summary>
public sealed class OpensQuietly : Component
{
    /// <summary>On a slow machine the second click comes a few frames later.</summary>
    const int FewestFrames = 3;

    SceneObject? pane;
    double since;
    long firstFrame;

    public bool IsQuiet => Clock.RealTime - since < Ui.DoubleClick || Clock.FrameCount - firstFrame < FewestFrames;

    /// <summary>For a panel that stays and asks the next thing.</summary>
    public void BeginAnew()
    {
        (since, firstFrame) = (Clock.RealTime, Clock.FrameCount);
        pane = pane.Alive() ?? MakePane();
        pane.Transform.SetAsLastSibling();
        pane.SetActive(true);
    }

    protected override void OnEnabled() => BeginAnew();

    protected override void OnLateFrame()
    {
        if (!IsQuiet) pane.Alive()?.SetActive(false);
    }

    SceneObject MakePane()
    {
        SceneObject made = Skin.Group(Object, "QuietPane");
        made.Add<LayoutElement>().Ignore = true;
        made.Add<Image>().Color = Color.Clear;
        made.Add<Glass>();
        return made;
    }

    /// <summary>Or the click would go to whatever the pane lies on.</summary>
    sealed class Glass : Component, IPointerDown, IPointerClick
    {
        public void OnPointerDown(PointerEvent e) { }
        public void OnPointerClick(PointerEvent e) => Ui.ForgetClick();
    }
}
