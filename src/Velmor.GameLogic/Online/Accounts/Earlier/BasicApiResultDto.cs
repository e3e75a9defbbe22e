namespace Velmor.Multiplayer.AuthApi;

/// <summary>What the account service answered in its earlier form.</summary>
public class BasicApiResultDto
{
    public bool IsSuccesful { get; set; }
    public Guid Id { get; set; }
    public string? Message { get; set; }
    public string? Token { get; set; }
    public string? Login { get; set; }
    public string? Email { get; set; }
    public bool TransferNeeded { get; set; }
    public Errors? errors { get; set; }
}

public class Errors
{
    /// <summary>What is wrong with the password.</summary>
    public List<string>? Password { get; set; }
}
