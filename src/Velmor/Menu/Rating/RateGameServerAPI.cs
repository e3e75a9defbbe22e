/*
 * Looks up and stores a player's rating through RequestController, with JSON as the format.
 * Results come back through the callbacks: GetReview passes the answer to Read, which turns it
 * into a Review, and SendReview hands over the answer as text.
 */
using System.Text.Json;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Data;

/// <summary>The ratings that the game server keeps.</summary>
public static class RateGameServerAPI
{
    const string Path = "Reviews/";

    /// <param name="onSuccess">told the player's rating, or nothing</param>
    public static void GetReview(Action<Review?> onSuccess, Action<GameServerError> onError) =>
        RequestController.RequestGetCall($"{Uri.EscapeDataString(Path)}Review?reviewerId={Uri.EscapeDataString(GameServiceController.Instance.PlayerId())}",
            body => Read(body, onSuccess, onError), onError);

    static void Read(string body, Action<Review?> onSuccess, Action<GameServerError> onError)
    {
        // An empty answer leaves this null, which tells the caller that there is no rating;
        // unreadable JSON goes to onError instead.
        Review? review = null;
        try
        {
            if (!string.IsNullOrEmpty(body)) review = JsonSerializer.Deserialize<Review>(body);
        }
        catch (JsonException error)
        {
            onError(new(GameServerErrorKind.Failed, error.Message));
            return;
        }
        // It stands outside the try, so a JsonException thrown by the callback itself is not
        // reported as a bad answer.
        onSuccess(review);
    }

    public static void SendReview(int starsAmount, Action<string> onSuccess, Action<GameServerError> onError) =>
        SendReview(starsAmount, "", onSuccess, onError);

    public static void SendReview(int starsAmount, string feedback, Action<string> onSuccess, Action<GameServerError> onError) =>
        RequestController.RequestPostCall(Path + "Review", JsonSerializer.Serialize(new Review(starsAmount, feedback)), asJson: true, onSuccess, onError);
}
