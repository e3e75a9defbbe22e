namespace Velmor.Multiplayer.Data;

/// <summary>What a player thinks of the game. The server knows the members by these names.</summary>
public sealed class Review
{
    public Review() { }

    public Review(int starsAmount, string feedback)
    {
        GameServiceController service = GameServiceController.Instance;
        (ReviewerId, StarsAmount, Feedback) = (service.PlayerId(), starsAmount, feedback);
        (Version, ReviewerName) = (Device.ProgramVersion, service.DisplayName());
    }

    public string ReviewerId { get; set; } = "";
    public int StarsAmount { get; set; }
    public string Feedback { get; set; } = "";
    public string Version { get; set; } = "";
    public string ReviewerName { get; set; } = "";
}
