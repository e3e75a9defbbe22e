namespace Velmor.UI;

/// <summary>The window of a match is moved by its header, which stays on the screen.</summary>
public sealed partial class Chat
{
    SceneObject windowHeader = null!;

    /// <summary>Where the window may be.</summary>
    RectTransform ChatSpace => chatElements.Parent!.Rect;

    void MakeMovable()
    {
        var pointer = windowHeader.Add<PointerTrigger>();
        pointer.BeginDrag.Bind(_ => OnChatBeginMoved());
        pointer.Drag.Bind(e => Move(e.Delta));
        pointer.EndDrag.Bind(_ => OnChatEndedMove());
    }

    public void OnChatBeginMoved() => ChangeCameraMovementState(true);
    public void OnChatEndedMove() => ChangeCameraMovementState(false);

    /// <summary>The game's window may have been made smaller.</summary>
    protected override void OnRectChanged()
    {
        if (!isLobbyChat) Move(default);
    }

    void Move(Vector2 way)
    {
        way += AdjustChatPosition(way);
        chatElements.Rect.AnchoredPosition += way / Math.Max(1e-3f, chatElements.Transform.Parent!.WorldScale.X);
    }

    /// <summary>What the header lacks to be inside after such a movement.</summary>
    Vector2 AdjustChatPosition(Vector2 way)
    {
        Vector3[] header = windowHeader.Rect.GetWorldCorners(), space = ChatSpace.GetWorldCorners();
        return new(
            Lack(header[0].X + way.X, header[2].X + way.X, space[0].X, space[2].X),
            Lack(header[0].Y + way.Y, header[2].Y + way.Y, space[0].Y, space[2].Y));
    }

    static float Lack(float from, float to, float lowest, float highest) => from < lowest ? lowest - from : to > highest ? highest - to : 0;
}
