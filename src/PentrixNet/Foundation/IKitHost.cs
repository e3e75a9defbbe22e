using PentrixNet.Network.RestApi;

namespace PentrixNet.Foundation;

/// <summary>What the kit needs of the game that carries it. The game sets <see cref="CoreApplication.Host"/> before the kit starts.</summary>
public interface IKitHost
{
    /// <summary>The store that this build was made for; a build without a store has none of them.</summary>
    bool IsSteam { get; }
    bool IsIOS { get; }
    bool IsAndroid { get; }

    /// <summary>At the platform's own game service.</summary>
    bool IsPlayerSignedIn { get; }
    /// <summary>Empty while nobody is signed in there.</summary>
    string PlayerId { get; }
    /// <summary>
    /// The answer proves to a server who the platform's player is. It comes on the main thread, perhaps later, and is empty
    /// without a player.
    /// </summary>
    void GetIdentityVerificationSignature(Action<string> done);
    /// <summary>Under which the platform's sign-in knows this program.</summary>
    string SignInClientId { get; }

    /// <summary>Signs the same person in to the game's own account. The kit does not wait for it and must not be held up.</summary>
    void SignInToGameAccount(string login, string password);

    /// <summary>Exactly one of the two is called, later, on the main thread.</summary>
    void LinkUnlinkMultipleAccounts(PartnerAccount[]? add, PartnerAccount[]? remove, Action onSuccess, Action<string> onError);

    /// <summary>What the player did with recommended games. The game adds what it tells with every event.</summary>
    void LogCrossPromoOpened(string? crossPromoType, Dictionary<string, object?> properties);
    void LogCrossPromoScreenDisplay(Dictionary<string, object?> properties);
    void LogCrossPromoRedirected(Dictionary<string, object?> properties);
    void LogCrossPromoClosed(Dictionary<string, object?> properties);

    /// <summary>The player looks at other games, and is back from there. For the game's own record of its screens.</summary>
    void LogCrossPromoEntered();
    void LogBackFromCrossPromo();
}
