using Newtonsoft.Json;

namespace Velmor.Multiplayer.Messages;

/// <summary>
/// Base of everything the devices of an online game tell each other. All fields travel, public or not; a received
/// message is filled from them alone, without running its constructor.
/// </summary>
[JsonObject(MemberSerialization.Fields)]
public abstract class Message
{
    int counter;

    /// <summary>The number under which the sender's transport queued the message.</summary>
    public int GetCounter() => counter;
    public void SetCounter(int counter) => this.counter = counter;
}
