namespace PentrixNet.Network;

/// <summary>The error is null when there is a token.</summary>
public delegate void OAuthCallback(OAuthError? error);

/// <summary>Asks for the user's tokens with his login and password.</summary>
public delegate void SSOAuthenticate(string login, string password, OAuthCallback onComplete);
/// <summary>To be called after the request of <see cref="SSOAuthenticate"/> succeeded.</summary>
public delegate void OnSSOSucceeded();
/// <summary>To be called when that request failed or the user gave up.</summary>
public delegate void AbortSSO();

/// <summary>The game's own way to ask a user for login and password. In the end it calls one of the last two, once.</summary>
public delegate void SSOHandler(SSOAuthenticate authenticate, OnSSOSucceeded onSucceeded, AbortSSO abort);
