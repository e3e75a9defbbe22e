/// <summary>Keeps the handle at one length; the list would fit it to its content.</summary>
public sealed class ScrollbarHandleUpdater : Component
{
    public Scrollbar _scrollbar = null!;
    public float _size = 0.3f;

    protected override void OnLateFrame() => _scrollbar.Size = _size;
}
