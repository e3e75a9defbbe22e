/*
 * Carries registration and password reset data as plain objects: null is accepted in each text,
 * and Platform starts as Undefined.
 */
using Velmor.Multiplayer.AuthApi.Models;

namespace Assets.Scripts.Multiplayer;

/// <summary>Somebody who registers, in the service's earlier form.</summary>
public class VelmorUserDto
{
    public string? Login { get; set; }
    public string? Password { get; set; }
    public string? Email { get; set; }
    public LoginPlatform Platform { get; set; }
}

public class PasswordResetDto
{
    public string? NewPassword { get; set; }
    public string? Email { get; set; }
}
