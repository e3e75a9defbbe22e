namespace Velmor.Server;

/// <summary>The player may not do this, or not now. Nothing has changed.</summary>
sealed class RefusedException(string message, ServerReply reply) : Exception(message)
{
    public RefusedException(string message) : this(message, ServerReply.Refusal(message)) { }

    /// <summary>With a reason that the device reads.</summary>
    public static RefusedException For<T>(T reason) where T : struct, Enum => new(reason.ToString(), ServerReply.Refusal(Convert.ToInt32(reason)));

    public ServerReply Reply { get; } = reply;

    public static void Unless(bool condition, string message)
    {
        if (!condition)
            throw new RefusedException(message);
    }
}
