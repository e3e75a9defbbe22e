namespace Velmor.Multiplayer.Data;

/// <summary>The body of every refused request.</summary>
public class ErrorDetails
{
    public string Message { get; set; } = "";
}

/// <summary>Why the server does not listen to a player. Its JSON is the message of the refusal.</summary>
public class AuthorizationError
{
    public AuthorizationErrorStatus ErrorStatus { get; set; }
}

public enum AuthorizationErrorStatus
{
    InvalidToken = 0,
    /// <summary>The server has forgotten the session; signing in again helps.</summary>
    PlayerNotLoggedIn = 1,
    SomeoneElseLoggedIntoThisAccount = 2,
}

/// <summary>Why a lobby request was refused. Its JSON is the message of the refusal.</summary>
public class LobbyErrorData<T> where T : struct, Enum
{
    public T ErrorStatus { get; set; }
}

public enum JoinRoomErrorStatus
{
    RoomDoesNotExists = 0,
    GameAlreadyStarted = 1,
    RoomIsFull = 2,
    YouAreAlreadyInThisRoom = 3,
    PlayersAreChoosingMats = 4,
    YourEloIsTooLow = 5,
    YourEloIsTooHigh = 6,
    UnknownError = 7,
}

/// <summary>Why somebody cannot be asked into the own room.</summary>
public enum InvitePlayerErrorStatus
{
    PlayerIsBusy = 0,
    RoomIsFull = 1,
    PlayersAreChoosingMats = 2,
    UnknownError = 3,
}

public enum QuickPlayErrorStatus
{
    YouAreNotInLobby = 0,
    NoGameFound = 1,
    UnknownError = 2,
}

/// <summary>Why a request about friends was refused. Its JSON is the message of the refusal.</summary>
public class FriendResponseErrorStatus<T> where T : struct, Enum
{
    public T ErrorStatus { get; set; }
}

public enum SendInvitationErrorStatus
{
    InvitationAlreadySent = 0,
    InvitationAlreadyReceived = 1,
    InvitationAlreadyAccepted = 2,
    PlayerNotFound = 3,
    CannotAddYourself = 4,
    UnknownError = 5,
}

public enum AcceptInvitationErrorStatus { UnknownError = 0 }
public enum RejectInvitationErrorStatus { UnknownError = 0 }
public enum CancelInvitationErrorStatus { UnknownError = 0 }
public enum SetAsDisplayedErrorStatus { UnknownError = 0 }
public enum RemoveFriendErrorStatus { UnknownError = 0 }
