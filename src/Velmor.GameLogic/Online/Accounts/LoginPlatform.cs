namespace Velmor.Multiplayer.AuthApi.Models;

/// <summary>Stores and game services whose players can sign in to the game with their account there.</summary>
public enum LoginPlatform { Undefined, Steam, GameCenter, GooglePlay, Gog }

/// <summary>By what somebody proves who he is. The platforms have the numbers of <see cref="LoginPlatform"/>.</summary>
public enum AuthGrantType { Undefined, Steam, GameCenter, GooglePlay, Gog, RefreshToken, Password }
