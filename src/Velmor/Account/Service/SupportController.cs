/*
 * Passes a player's question on to the support call of the account service, keeping nothing
 * itself.
 */
using Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.Multiplayer;

/// <summary>Hands questions of players to those who answer them.</summary>
public sealed class SupportController : Singleton<SupportController>
{
    /// <summary>
    /// Requires all three actions, though AuthRestAPI would accept null.
    /// </summary>
    public void SendSupportTicket(string authorEmail, string messageBody,
        Action<SendSupportTicketResponse> onSuccess, Action<FailureResponse> onFailure, Action<Exception> onError) =>
        AuthRestAPI.SendSupportTicket(authorEmail, messageBody, onSuccess, onFailure, onError);
}
