/*
 * Tells the player that the link to the game server is gone and offers the menu as the only
 * answer. One Activate works out the title and the text from a server error, the other takes a
 * ready term for the text. The button only calls the lobby, so the panel stays up until Deactivate
 * is called or its object is hidden from elsewhere.
 */
namespace Velmor.Multiplayer;

/// <summary>The lobby has lost the game server. Only the menu leads on, unless the server is still being tried.</summary>
public sealed class ConnectionProblemPanel : Component
{
    const string NoConnection = "Lobby/NoConnection";

    Label title = null!, errorText = null!;

    public static ConnectionProblemPanel Make(SceneObject parent, Lobby lobby)
    {
        (SceneObject screen, SceneObject window, Label title) = LobbyDialog.Make(parent, "ConnectionProblem", "NoLink", NoConnection);
        var panel = screen.Add<ConnectionProblemPanel>();
        (panel.title, panel.errorText) = (title, LobbyDialog.Text(window));
        LobbyDialog.Answer(Skin.Answers(window), "Menu", "Lobby/ToTheMenu", lobby.OnBackToMainScreen, ButtonKind.Main);
        screen.SetActive(false);
        return panel;
    }

    public void Activate(GameServerError error)
    {
        Object.SetActive(true);
        SetAppropriateErrorText(error);
    }

    /// <param name="reason">a term</param>
    public void Activate(string reason)
    {
        Object.SetActive(true);
        errorText.Term = reason;
    }

    /// <summary>
    /// Being signed in elsewhere is asked first and is the only case with a title of its own. The
    /// other errors share the common title, and only the text tells a timeout from a failed
    /// connection.
    /// </summary>
    public void SetAppropriateErrorText(GameServerError error)
    {
        (title.Term, errorText.Term) = RequestController.IsSignedInElsewhere(error)
            ? (ConnectionProblem.SignedInElsewhere, ConnectionProblem.SignedInElsewhereInfo)
            : (NoConnection, IsPlayerTimedOut(error) ? "Lobby/ConnectionTimedOut" : "Lobby/FailedToConnectEloMessage");
    }

    /// <summary>
    /// No error counts as no authorization error, so callers may pass null.
    /// </summary>
    public static bool IsAuthorizationError(GameServerError? error) => error != null && RequestController.IsAuthorizationError(error);

    /// <summary>The server has signed the player out.</summary>
    public static bool IsPlayerTimedOut(GameServerError? error) => error != null && RequestController.IsPlayerTimedOut(error);

    public void Deactivate() => Object.SetActive(false);
}
