/*
 * Holds the values exchanged when a device signs in or registers directly with the game server,
 * when a player's data could not be removed, and when a game service vouches for a player. The
 * types check nothing; the only decision made here is that a proof succeeds when its error code is
 * 0.
 */
namespace Velmor.Multiplayer.Data;

/// <summary>The sign-in to the game server before there was an account service.</summary>
public class Login
{
    public Login() { }
    /// <summary>
    /// Four of the six arguments before the language are texts, so swapped ones still compile.
    /// PlayerGuid is not among them and stays Guid.Empty until it is set.
    /// </summary>
    public Login(string name, string gameVersion, string email, string thirdPartyPlayerId, int loginPlatform, string currentLanguage)
    {
        Name = name;
        Email = email;
        ThirdPartyPlayerId = thirdPartyPlayerId;
        LoginPlatform = loginPlatform;
        (GameVersion, CurrentLanguage) = (gameVersion, currentLanguage);
    }

    public string Name { get; set; } = "";
    public string GameVersion { get; set; } = "";
    public string Email { get; set; } = "";
    public int LoginPlatform { get; set; }
    public string ThirdPartyPlayerId { get; set; } = "";
    public string CurrentLanguage { get; set; } = "";
    public Guid PlayerGuid { get; set; }
}

public class LoginResponseDTO
{
    /// <summary>
    /// The properties below only read these fields, so a serializer has to handle fields to fill a
    /// reply.
    /// </summary>
    public Guid playerId;
    public string? token;

    public Guid PlayerId => playerId;
    public string? Token => token;
}

public class RegisterData
{
    public RegisterData() { }
    /// <summary>
    /// The password comes before the email here, and the nickname ends up in Name.
    /// </summary>
    public RegisterData(string nickname, string password, string email) => (Name, Password, Email) = (nickname, password, email);

    public string Email { get; set; } = "";
    public string Name { get; set; } = "";
    public string Password { get; set; } = "";
}

/// <summary>Why the data of a player were not removed.</summary>
public class RemoveDataError
{
    public RemoveDataErrorStatus ErrorStatus { get; set; }
}

public enum RemoveDataErrorStatus { PlayerNotFound = 0, UnknownError = 1 }

/// <summary>The proof of a game service's player as texts, or why there is none.</summary>
public class GameCenterVerificationSignature
{
    public string? m_timestamp, m_salt, m_publicKeyUrl, m_signature;
    public GameCenterVerificationSignatureError m_error = new();

    public string? GetTimestamp() => m_timestamp;
    public string? GetSalt() => m_salt;
    public string? GetPublicKeyUrl() => m_publicKeyUrl;
    public string? GetSignature() => m_signature;
    public string? GetErrorMessage() => m_error.GetErrorMessage();
    /// <summary>
    /// Only the code counts, not the texts. The error object must not be null, because this and
    /// GetErrorMessage read through it.
    /// </summary>
    public bool VerificationSuccess() => m_error.GetErrorCode() == 0;
}

public class GameCenterVerificationSignatureError
{
    public string? m_message;
    public int m_code;

    public string? GetErrorMessage() => m_message;
    public int GetErrorCode() => m_code;
}
