namespace Velmor.Multiplayer;

/// <summary>Somebody known to the publisher.</summary>
public sealed class User
{
    public string? LoginName { get; set; }
    public int UserId { get; set; }
}

/// <summary>The account of the player at the publisher. There is no way to it yet, so nobody is signed in there.</summary>
public sealed class PentrixLogic : Singleton<PentrixLogic>
{
    /// <summary>Null while nobody is signed in.</summary>
    internal User? SignedIn { get; set; }

    public User? GetUser() => SignedIn;
    public string? GetPlayerName() => SignedIn?.LoginName;
}
