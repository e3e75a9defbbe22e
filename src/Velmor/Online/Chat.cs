/*
 * Gives callers inert chats: clearing and scrolling do nothing, MobileChat reports itself
 * unsupported, and ChatLogic reports nothing unread unless a subclass overrides it.
 */
namespace Velmor.UI;

public class Chat : Component
{
    public SceneObject? chatElements;
    public void ClearChat() { }
}

public class MobileChat : SingletonMono<MobileChat>
{
    public static bool IsSupported => false;
    public SceneObject? chatElements;
    public void ClearChat() { }
    public void ResetScroll() { }
}

/// <summary>Receives and keeps the messages of a chat.</summary>
public class ChatLogic : Component
{
    public virtual bool HasUnreadMessages() => false;
}
