namespace Assets.Scripts.LocalStore.Model;

/// <summary>Who signed in last on this device. Both tokens are enciphered.</summary>
public sealed record LocalLoggedUserData(Guid Id, string? Token, string? Email, string? Login, string? RefreshToken);
