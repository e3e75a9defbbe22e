/*
 * Turns focus of the field and dragging of the scrollbar into isFocused, scrollbarDragged and
 * BlocksCamera events. FollowInput binds the end of writing and both ends of a drag. The beginning
 * of writing is noticed by OnLateFrame instead, and until then HandleKeys ignores the keys.
 */
using Velmor.Multiplayer.Messages;

namespace Velmor.UI;

/// <summary>Writing and scrolling. While somebody does either, the board stands still.</summary>
public abstract partial class ChatPanel
{
    void HandleKeys()
    {
        if (!isFocused) return;
        if (inputField.IsFocused && Input.LineHasEnded)
        {
            SendChatMessage();
            // Focus is taken again so that the next line can be typed without a click.
            inputField.Activate();
        }
        else if (Input.KeyDown(Key.Escape)) inputField.Deactivate();
    }

    protected void FollowInput()
    {
        inputField.KeepFocusOnReturn = true;
        inputField.MaxLength = ChatMessage.LongestLine;
        inputField.EndEdit.Bind(_ => OnInputFieldEditEnd());
        // Must stay behind the field's bindings, since a list without a vertical bar leaves here.
        if (chatScroll.VerticalBar is not { } bar) return;
        var pointer = bar.Object.GetOrAdd<PointerTrigger>();
        pointer.Down.Bind(_ => OnScrollbarBeginDrag());
        pointer.Up.Bind(_ => OnScrollbarEndingDrag());
    }

    protected override void OnLateFrame()
    {
        // True only until isFocused is set, so the event is raised once and not every frame.
        if (inputField.IsFocused && !isFocused) OnInputFieldEditBegin();
    }

    public void OnInputFieldEditBegin() => NoteWriting(true);
    public void OnInputFieldEditEnd() => NoteWriting(false);
    public void OnScrollbarBeginDrag() => NoteScrolling(true);
    public void OnScrollbarEndingDrag() => NoteScrolling(false);
    public void ChangeCameraMovementState(bool blocked) => BlocksCamera.Raise(blocked);

    void NoteWriting(bool on)
    {
        isFocused = on;
        ChangeCameraMovementState(blocked: on);
    }

    void NoteScrolling(bool on)
    {
        scrollbarDragged = on;
        ChangeCameraMovementState(blocked: on);
    }
}
